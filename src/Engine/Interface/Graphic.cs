namespace Segno.Engine;

/// <summary>The base of flat components that a canvas draws, such as images and texts.</summary>
[ForLevels]
public abstract class Graphic : Component
{
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored] public Material? Material { get; set; }

    /// <summary>Whether the graphic takes touches. If false, touches reach the objects behind it.</summary>
    [Authored] public bool TakesTouches { get; set; } = true;

    /// <summary>The tint that shows the state of a control, such as pressed or disabled.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>The control that has set <see cref="StateTint"/>. Several controls may share a graphic.</summary>
    internal Control? TintedBy { get; set; }

    /// <summary>The area that the graphic may cover, in units of its object.</summary>
    internal virtual Rect DrawnArea => SceneObject.RectTransform.Rect;

    internal void Draw(DrawList list, float alpha)
    {
        var tint = Color * StateTint;
        tint = tint.WithAlpha(tint.A * alpha);
        if (tint.A <= 0) return;
        try { Fill(list, tint); }
        catch (Exception exception) { Log.Caught(exception, $"{GetType().Name}.{nameof(Fill)} on {SceneObject.Path}"); }
    }

    /// <summary>Adds the quads for this frame to the list.</summary>
    protected abstract void Fill(DrawList list, Color tint);
}
