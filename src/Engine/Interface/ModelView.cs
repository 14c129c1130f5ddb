namespace Segno.Engine;

/// <summary>
/// Draws a world renderer's object, model or particles, at its place among the interface: put it on a parent of the model. Its colour's
/// alpha and its rectangle count for the whole model.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) => AddRenderers(SceneObject, list, tint.A);

    private static void AddRenderers(SceneObject here, DrawList list, float alpha)
    {
        if (here.IsGone || !here.IsOn) return;
        foreach (var component in here.ComponentList)
            if (component is Renderer { IsRunning: true } renderer) list.AddRenderer(renderer, alpha);
        foreach (var child in here.ChildList)
            if (!IsView(child)) AddRenderers(child, list, alpha);
    }

    // A view inside this one shows its own models.
    private static bool IsView(SceneObject here)
    {
        foreach (var component in here.ComponentList)
            if (component is ModelView { IsRunning: true }) return true;
        return false;
    }
}
