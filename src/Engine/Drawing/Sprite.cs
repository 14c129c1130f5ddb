using System.Numerics;

namespace Segno.Engine;

/// <summary>A part of a picture, or a vector picture, for images and sprite renderers.</summary>
public sealed class Sprite
{
    // A vector picture is drawn in a few sizes only, so that growing and shrinking does not draw it anew each frame.
    private const float SizeStep = 1.2f;
    private const float SmallestWidth = 16;
    private const float LargestWidth = 2048;
    private const int MostDrawings = 6;

    private readonly Texture? texture;
    private readonly VectorPicture? picture;
    private readonly List<(int Step, Texture Texture)> drawings = [];

    /// <summary>The area counts in pixels from the upper left corner.</summary>
    public Sprite(Texture texture, Rect? area = null)
    {
        this.texture = texture;
        Name = texture.Name;
        Size = area?.Size ?? new(texture.Width, texture.Height);
        if (area is { } part) TextureArea = new(part.X / texture.Width, part.Y / texture.Height, part.Width / texture.Width, part.Height / texture.Height);
    }

    internal Sprite(VectorPicture picture)
    {
        this.picture = picture;
        Size = picture.Size;
    }

    public string Name { get; set; } = "";

    /// <summary>Size in interface units.</summary>
    public Vector2 Size { get; }

    /// <summary>Left, bottom, right and top strips that a sliced image does not stretch.</summary>
    public Vector4 Border { get; set; }

    /// <summary>Part of the texture in 0 to 1, from its upper left corner.</summary>
    public Rect TextureArea { get; } = new(0, 0, 1, 1);

    /// <summary>The pixels for this width on the screen; vector pictures are drawn anew for it.</summary>
    public Texture TextureFor(float screenPixels)
    {
        if (texture is not null) return texture;
        // A hair above a step still takes it: sums of widths are never exact.
        var step = (int)MathF.Ceiling(MathF.Log(Math.Clamp(screenPixels, SmallestWidth, LargestWidth) / SmallestWidth, SizeStep) - 0.01f);
        foreach (var drawing in drawings)
            if (drawing.Step == step) return drawing.Texture;
        if (drawings.Count == MostDrawings) drawings.RemoveAt(0);
        var made = picture!.Draw(SmallestWidth * MathF.Pow(SizeStep, step) / Size.X);
        made.Name = Name;
        drawings.Add((step, made));
        return made;
    }
}
