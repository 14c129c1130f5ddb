using System.Numerics;

namespace Segno.Engine;

/// <summary>Something that a canvas draws in its rectangle.</summary>
public abstract class Graphic : Component
{
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored] public Material? Material { get; set; }

    /// <summary>Whether it stops touches.</summary>
    [Authored] public bool TakesTouches { get; set; } = true;

    /// <summary>Hands over the quads for the present frame.</summary>
    protected abstract void Fill(DrawList list, Color tint);
}

/// <summary>A picture in a rectangle; without one a plain box.</summary>
public sealed class Image : Graphic
{
    [Authored] public Sprite? Sprite { get; set; }
    [Authored] public ImageKind Kind { get; set; } = ImageKind.Simple;
    [Authored] public float FillAmount { get; set; } = 1;

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    [Authored] public bool KeepsShape { get; set; }

    /// <summary>Makes the rectangle as large as the picture.</summary>
    public void SetNativeSize() => throw new NotImplementedException();
    protected override void Fill(DrawList list, Color tint) => throw new NotImplementedException();
}

/// <summary>How an image fills its rectangle.</summary>
public enum ImageKind { Simple, Sliced, FilledRight, FilledUp, FilledCircle }

/// <summary>Shows any texture, above all what a camera has drawn.</summary>
public sealed class TextureImage : Graphic
{
    [Authored] public Texture? Texture { get; set; }
    [Authored] public Rect TextureArea { get; set; } = new(0, 0, 1, 1);
    protected override void Fill(DrawList list, Color tint) => throw new NotImplementedException();
}

/// <summary>Draws a world renderer's object, model or particles, at its place among the interface: put it on a parent of the model.</summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) => throw new NotImplementedException();
}
