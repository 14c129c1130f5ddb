namespace Segno.Engine;

/// <summary>A picture in memory: rows from the top, four bytes (red, green, blue, alpha) a pixel, not premultiplied.</summary>
public class Texture
{
    public Texture(int width, int height, byte[]? pixels = null) => throw new NotImplementedException();

    public string Name { get; set; } = "";
    public int Width => throw new NotImplementedException();
    public int Height => throw new NotImplementedException();
    public Span<byte> Pixels => throw new NotImplementedException();
    public bool IsRepeating { get; set; }
    public bool IsSmooth { get; set; } = true;

    /// <summary>Tells the graphics device which part has changed.</summary>
    public void MarkChanged(int x, int y, int width, int height) => throw new NotImplementedException();
    public void MarkChanged() => MarkChanged(0, 0, Width, Height);
    public Color PixelAt(int x, int y) => throw new NotImplementedException();

    /// <summary>Decodes PNG or JPEG; null when it is neither.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file) => throw new NotImplementedException();
    public byte[] ToPng() => throw new NotImplementedException();
}

/// <summary>A picture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Copies the drawn picture into memory; slow, for sharing and tests.</summary>
    public Texture Read() => throw new NotImplementedException();
}

/// <summary>A part of a picture, or a vector picture, for images and sprite renderers.</summary>
public sealed class Sprite
{
    public Sprite(Texture texture, Rect? area = null) => throw new NotImplementedException();
    internal Sprite(VectorPicture picture) => throw new NotImplementedException();
    public string Name { get; set; } = "";

    /// <summary>Size in interface units.</summary>
    public System.Numerics.Vector2 Size => throw new NotImplementedException();

    /// <summary>Left, bottom, right and top strips that a sliced image does not stretch.</summary>
    public System.Numerics.Vector4 Border { get; set; }

    /// <summary>The pixels for this size on the screen; vector pictures are drawn anew for it.</summary>
    public Texture TextureFor(float screenPixels) => throw new NotImplementedException();

    /// <summary>Part of the texture in 0 to 1, from its upper left corner.</summary>
    public Rect TextureArea => throw new NotImplementedException();
}
