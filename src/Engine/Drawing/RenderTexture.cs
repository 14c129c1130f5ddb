using SkiaSharp;

namespace Segno.Engine;

/// <summary>A texture that the graphics card can draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height, isDrawn: true)
{
    private const int FramesKept = 120;

    private static readonly List<RenderTexture> Free = [];

    private long returned;

    /// <summary>The number of samples for each pixel. More than one smooths the edges of objects. The graphics card may have a lower limit.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Copies the drawn pixels into memory. This is slow.</summary>
    public Texture Read()
    {
        var copy = new Texture(Width, Height);
        Painter.Read(this, copy.Pixels);
        return copy;
    }

    /// <summary>
    /// Draws `source` over the whole of `target`, or of the window if `target` is null. The shader of `material`, if given, changes the image.
    /// </summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null) =>
        Painter.Copy(source, target, Painter.WholeOf(target), material, isBlended: false);

    /// <summary>Returns a temporary texture with undefined content. Call <see cref="Return"/> when it is no longer needed.</summary>
    public static RenderTexture Borrow(int width, int height)
    {
        Free.RemoveAll(static free => Clock.FrameCount - free.returned > FramesKept || Clock.FrameCount < free.returned);
        var index = Free.FindIndex(free => free.Width == width && free.Height == height);
        if (index < 0) return new(width, height);
        var texture = Free[index];
        Free.RemoveAt(index);
        return texture;
    }

    public void Return()
    {
        returned = Clock.FrameCount;
        Free.Add(this);
    }

    /// <summary>Frees the memory on the graphics device at once, instead of when the texture is collected. Do not use the texture afterwards.</summary>
    public void Release()
    {
        (DeviceData as IDisposable)?.Dispose();
        DeviceData = null;
    }

    private protected override byte[] Encode(SKEncodedImageFormat format, int quality) =>
        format == SKEncodedImageFormat.Png ? Read().ToPng() : Read().ToJpeg(quality);
}
