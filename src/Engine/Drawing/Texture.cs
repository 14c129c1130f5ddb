using SkiaSharp;

namespace Segno.Engine;

/// <summary>A picture in memory: rows from the top, four bytes (red, green, blue, alpha) a pixel, not premultiplied.</summary>
public class Texture
{
    // Larger ones no graphics card takes, and a damaged or hostile file may claim any size.
    internal const int LargestSide = 8192;

    private static int made;

    private readonly byte[] pixels;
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

    // Without pixels in memory.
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
    public Span<byte> Pixels => pixels;
    public bool IsRepeating { get; set; }
    public bool IsSmooth { get; set; } = true;

    internal int Number { get; } = Interlocked.Increment(ref made);

    /// <summary>Filled by cameras, not from memory.</summary>
    internal bool IsDrawn { get; }

    /// <summary>Holds no colours but how far things are.</summary>
    internal bool IsDepth { get; private protected init; }

    /// <summary>Whether it may be shown much smaller than it is, as loaded pictures are.</summary>
    internal bool IsShrunk { get; private init; }

    /// <summary>The texture that the graphics device keeps for it.</summary>
    internal object? DeviceData { get; set; }

    /// <summary>Tells the graphics device which part has changed.</summary>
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
        var at = (y * Width + x) * 4;
        return new(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f, pixels[at + 3] / 255f);
    }

    /// <summary>Decodes PNG or JPEG; null when it is neither, damaged or too large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: { Width: <= LargestSide, Height: <= LargestSide } size })
            return null;
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        fixed (byte* start = pixels)
            return codec.GetPixels(info, (nint)start) == SKCodecResult.Success ? new(info.Width, info.Height, pixels) { IsShrunk = true } : null;
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The part that has changed since the last call; empty when none has.</summary>
    internal PixelArea TakeChange()
    {
        var area = new PixelArea(changedLeft, changedTop, Math.Max(changedRight - changedLeft, 0), Math.Max(changedBottom - changedTop, 0));
        changedLeft = changedTop = changedRight = changedBottom = 0;
        return area;
    }

    private protected virtual byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }
}
