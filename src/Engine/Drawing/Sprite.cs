using System.Numerics;

namespace Segno.Engine;

/// <summary>A part of a texture, or a vector picture, for images and sprite renderers.</summary>
public sealed class Sprite
{
    // Vector pictures are drawn only in steps of this factor, so that a growing or shrinking sprite is not redrawn in every frame.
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

    /// <summary>The left, bottom, right and top strips that a sliced image does not stretch.</summary>
    public Vector4 Border { get; set; }

    /// <summary>The part of the texture, 0 to 1, from its upper left corner.</summary>
    public Rect TextureArea { get; } = new(0, 0, 1, 1);

    /// <summary>Returns a texture for this width on the screen, in pixels. Vector pictures are redrawn for it.</summary>
    public Texture TextureFor(float screenPixels) => TextureFor(screenPixels, 1);

    /// <summary>
    /// Returns a texture for a sprite that changes its size often. Only every `coarseness`-th size step is drawn, so the texture is slightly finer
    /// than needed.
    /// </summary>
    internal Texture TextureFor(float screenPixels, int coarseness)
    {
        if (texture is not null) return texture;
        // The small tolerance absorbs rounding errors in widths that are just above a step.
        var step = (int)MathF.Ceiling((MathF.Log(Math.Clamp(screenPixels, MinWidth, picture!.LargestWidth) / MinWidth,
            SizeStep) - 0.01f) / coarseness) * coarseness;
        for (var i = 0; i < drawings.Count; i++)
        {
            if (drawings[i].Step != step) continue;
            drawings[i] = drawings[i] with { SeenIn = Clock.FrameCount };
            return drawings[i].Texture;
        }

        // Sizes that are in use are kept, since a picture can be seen near and far at the same time.
        if (drawings.Count >= DrawingsKept) drawings.RemoveAll(static drawing => Clock.FrameCount - drawing.SeenIn > FramesKept);
        var made = picture.Draw(MinWidth * MathF.Pow(SizeStep, step) / Size.X);
        made.Name = Name;
        drawings.Add((step, made, Clock.FrameCount));
        return made;
    }
}
