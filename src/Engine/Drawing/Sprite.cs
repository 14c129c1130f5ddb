using System.Numerics;

namespace Segno.Engine;

/// <summary>A part of a picture, or a vector picture, for images and sprite renderers.</summary>
public sealed class Sprite
{
    // A vector picture is drawn in a few sizes only, so that growing and shrinking does not draw it anew each frame.
    private const float SizeStep = 1.2f;
    private const float SmallestWidth = 16;
    private const int DrawingsKept = 6;
    private const int FramesKept = 120;

    private readonly Texture? texture;
    private readonly VectorPicture? picture;
    private readonly List<(int Step, Texture Texture, long SeenIn)> drawings = [];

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
    public Texture TextureFor(float screenPixels) => TextureFor(screenPixels, 1);

    /// <summary>The same for what comes nearer and goes away: it takes every n-th size only, and is a little finer than needed.</summary>
    internal Texture TextureFor(float screenPixels, int coarseness)
    {
        if (texture is not null) return texture;
        // A hair above a step still takes it: sums of widths are never exact.
        var step = (int)MathF.Ceiling((MathF.Log(Math.Clamp(screenPixels, SmallestWidth, picture!.LargestWidth) / SmallestWidth,
            SizeStep) - 0.01f) / coarseness) * coarseness;
        for (var i = 0; i < drawings.Count; i++)
        {
            if (drawings[i].Step != step) continue;
            drawings[i] = drawings[i] with { SeenIn = Clock.FrameCount };
            return drawings[i].Texture;
        }

        // Sizes in use stay, however many: one picture may be seen near and far at once.
        if (drawings.Count >= DrawingsKept) drawings.RemoveAll(static drawing => Clock.FrameCount - drawing.SeenIn > FramesKept);
        var made = picture.Draw(SmallestWidth * MathF.Pow(SizeStep, step) / Size.X);
        made.Name = Name;
        drawings.Add((step, made, Clock.FrameCount));
        return made;
    }
}
