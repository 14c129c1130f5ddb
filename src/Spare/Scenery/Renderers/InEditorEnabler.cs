namespace Segno.Game;

/// <summary>Shows or hides the models in a part of the scene, and writes their names to the log.</summary>
[ForLevels]
public sealed class InEditorEnabler : Component
{
    private MeshRenderer[] meshRenderers = [];

    [Authored] public SceneObject thingToHideFather = null!;

    [SceneCallable]
    public void ManageObjects(bool show)
    {
        meshRenderers = [.. thingToHideFather.FindAll<MeshRenderer>()];
        Log.Info("I am in");
        foreach (var renderer in meshRenderers)
        {
            Log.Info(renderer.SceneObject.Name);
            renderer.IsEnabled = show;
        }
    }
}
