namespace Segno.Engine;

/// <summary>Something that a canvas draws in its rectangle.</summary>
[ForLevels]
public abstract class Graphic : Component
{
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored] public Material? Material { get; set; }

    /// <summary>Whether it stops touches.</summary>
    [Authored] public bool TakesTouches { get; set; } = true;

    /// <summary>The tint that its control gives it: pressed, greyed.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>The control that has set that tint; several may share a graphic.</summary>
    internal Control? TintedBy { get; set; }

    /// <summary>Where it may draw, in its own units.</summary>
    internal virtual Rect DrawnArea => SceneObject.RectTransform.Rect;

    internal void Draw(DrawList list, float alpha)
    {
        var tint = Color * StateTint;
        tint = tint.WithAlpha(tint.A * alpha);
        if (tint.A <= 0) return;
        try { Fill(list, tint); }
        catch (Exception exception) { Log.Caught(exception, $"{GetType().Name}.{nameof(Fill)} on {SceneObject.Path}"); }
    }

    /// <summary>Hands over the quads for the present frame.</summary>
    protected abstract void Fill(DrawList list, Color tint);
}
