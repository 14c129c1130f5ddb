using System.Numerics;

namespace Segno.Engine;

/// <summary>A flat picture: a part of a texture, or a vector picture.</summary>
public sealed class Sprite
{
    // Vector pictures are drawn in sizes that differ by this factor, so that a growing or shrinking sprite is not redrawn in every frame.
    private const float SizeStep = 1.2f;
    private const float MinWidth = 16;
    private const int DrawingsKept = 6;
    private const int FramesKept = 120;

    private readonly Texture? texture;
    private readonly VectorPicture? picture;
    private readonly List<(int Step, Texture Texture, long SeenIn)> drawings = [];

    /// <summary>Creates a sprite; `area` is in pixels from the upper left corner, and null is the whole texture.</summary>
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

    /// <summary>The size in interface units.</summary>
    public Vector2 Size { get; }

    /// <summary>The widths of the left, bottom, right and top edges that a sliced image does not stretch.</summary>
    public Vector4 Border { get; set; }

    /// <summary>The width in units of the strip around a sliced picture that lies outside its rectangle, for shadows.</summary>
    public float Bleed { get; set; }

    /// <summary>
    /// Whether the right half of a sliced picture contains the light and the shade of the left half. Both halves are drawn over each other. Only the
    /// left half takes the colour of the image.
    /// </summary>
    public bool HasShading { get; set; }

    /// <summary>The part of the texture, 0 to 1, from its upper left corner.</summary>
    public Rect TextureArea { get; } = new(0, 0, 1, 1);

    /// <summary>The memory for the pixels. For a vector picture, this is the memory for half of its largest width, because few are shown larger.</summary>
    internal long ByteCount => texture?.ByteCount ?? (long)picture!.LargestArea;

    /// <summary>The number of pixels that are painted for the largest drawing. 0 if the sprite is no vector picture.</summary>
    internal double PaintedArea => picture?.PaintedArea ?? 0;

    /// <summary>Returns a texture for a sprite that is this many pixels wide on the screen. Vector pictures are redrawn if necessary.</summary>
    public Texture TextureFor(float screenPixels) => TextureFor(screenPixels, 1);

    /// <summary>
    /// Returns a texture for a sprite that often changes its size. Only every `coarseness`-th size is drawn, so the texture can be larger than
    /// needed.
    /// </summary>
    internal Texture TextureFor(float screenPixels, int coarseness)
    {
        if (texture is not null) return texture;
        // The small tolerance absorbs rounding errors, which would choose the next larger size.
        var step = (int)MathF.Ceiling((MathF.Log(Math.Clamp(screenPixels, MinWidth, picture!.LargestWidth) / MinWidth,
            SizeStep) - 0.01f) / coarseness) * coarseness;
        for (var i = 0; i < drawings.Count; i++)
        {
            if (drawings[i].Step != step) continue;
            drawings[i] = drawings[i] with { SeenIn = Clock.FrameCount };
            return drawings[i].Texture;
        }

        // Sizes that were used recently are kept, because a sprite can be visible both near and far.
        if (drawings.Count >= DrawingsKept) drawings.RemoveAll(static drawing => Clock.FrameCount - drawing.SeenIn > FramesKept);
        var made = picture.Draw(MinWidth * MathF.Pow(SizeStep, step) / Size.X);
        made.Name = Name;
        drawings.Add((step, made, Clock.FrameCount));
        return made;
    }
}
