namespace Segno.Engine;

/// <summary>Keeps the last picture of interface objects, so that they can fade out after they were destroyed. Omits their 3D models.</summary>
public sealed class Echo : Graphic
{
    private readonly DrawList picture = new();

    public bool IsEmpty => picture.IsEmpty;

    internal override Rect DrawnArea => Canvas.Shown.FirstOrDefault()?.OwnArea ?? default;

    /// <summary>Adds the present picture of an object and its children.</summary>
    public void Keep(SceneObject part)
    {
        if (part.FindAbove<Canvas>() is { } canvas) CanvasPainter.PaintPart(part, canvas, picture);
    }

    public void Clear() => picture.Clear();

    protected override void Fill(DrawList list, Color tint) => list.AddFlat(picture, tint.A);
}
