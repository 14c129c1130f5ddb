using SkiaSharp;

namespace Segno.Engine;

/// <summary>A picture. Its pixels are stored in rows from the top, with four bytes (red, green, blue, alpha) each, not premultiplied.</summary>
public class Texture
{
    // The largest width or height of an image file in pixels. Some graphics cards refuse larger textures, and a damaged or hostile file may claim any
    // size.
    internal const int MaxSide = 8192;

    private static int made;

    private readonly byte[] pixels;
    private Task? drawing;
    private int changedLeft, changedTop, changedRight, changedBottom;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(width, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(height, 1);
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"{pixels.Length} bytes are no picture of {width} x {height}.", nameof(pixels));
        (Width, Height) = (width, height);
        this.pixels = pixels ?? new byte[width * height * 4];
        MarkChanged();
    }

    /// <summary>Creates a texture that another thread fills with `draw`. Reading the pixels waits until this is done.</summary>
    internal Texture(int width, int height, Action<byte[]> draw)
        : this(width, height)
    {
        drawing = Task.Run(() => draw(pixels));
    }

    // Creates a texture without pixels in memory: only the graphics device has them.
    private protected Texture(int width, int height, bool isDrawn)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        IsDrawn = isDrawn;
        pixels = [];
    }

    public string Name { get; set; } = "";
    public int Width { get; }
    public int Height { get; }

    public Span<byte> Pixels
    {
        get
        {
            try { drawing?.Wait(); }
            finally { drawing = null; }
            return pixels;
        }
    }

    public bool IsRepeating { get; set; }
    public bool IsSmooth { get; set; } = true;

    /// <summary>The memory for the pixels.</summary>
    internal long ByteCount => 4L * Width * Height;

    internal int Number { get; } = Interlocked.Increment(ref made);

    /// <summary>Whether the graphics device draws into the texture, so that it has no pixels in memory.</summary>
    internal bool IsDrawn { get; }

    /// <summary>Whether the texture holds depths instead of colours.</summary>
    internal bool IsDepth { get; private protected init; }

    /// <summary>
    /// Whether the texture needs smaller copies (mipmaps), because it may appear much smaller than it is. True for PNG and JPEG files.
    /// </summary>
    internal bool IsShrunk { get; private init; }

    /// <summary>The texture that the graphics device keeps.</summary>
    internal object? DeviceData { get; set; }

    /// <summary>Marks a part of the pixels as changed, so that the graphics device uploads them again.</summary>
    public void MarkChanged(int x, int y, int width, int height)
    {
        var isFirst = changedRight <= changedLeft;
        changedLeft = Math.Max(isFirst ? x : Math.Min(changedLeft, x), 0);
        changedTop = Math.Max(isFirst ? y : Math.Min(changedTop, y), 0);
        changedRight = Math.Min(isFirst ? x + width : Math.Max(changedRight, x + width), Width);
        changedBottom = Math.Min(isFirst ? y + height : Math.Max(changedBottom, y + height), Height);
    }

    public void MarkChanged() => MarkChanged(0, 0, Width, Height);

    public Color PixelAt(int x, int y)
    {
        if (x < 0 || y < 0 || x >= Width || y >= Height) throw new ArgumentOutOfRangeException(nameof(x), $"({x}, {y}) lies outside of {Width} x {Height}.");
        if (IsDrawn) return Color.Clear;
        var pixel = Pixels.Slice((y * Width + x) * 4, 4);
        return new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }

    /// <summary>Decodes a PNG or JPEG file. Returns null if the file is of another kind, damaged or too large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: { Width: <= MaxSide, Height: <= MaxSide } size })
            return null;
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        fixed (byte* start = pixels)
            return codec.GetPixels(info, (nint)start) == SKCodecResult.Success ? new(info.Width, info.Height, pixels) { IsShrunk = true } : null;
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Returns the part that has changed since the last call, or an empty area.</summary>
    internal PixelArea TakeChange()
    {
        var area = new PixelArea(changedLeft, changedTop, Math.Max(changedRight - changedLeft, 0), Math.Max(changedBottom - changedTop, 0));
        changedLeft = changedTop = changedRight = changedBottom = 0;
        return area;
    }

    private protected virtual byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), Pixels);
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }
}
