using System.Globalization;
using Segno.Engine;
using SkiaSharp;

namespace Segno.Tools;

/// <summary>The pictures of a whole run on one, each with its moment: how a level is judged as a whole.</summary>
internal sealed class ContactSheet : IDisposable
{
    private const int Width = 1600;
    private const int Gap = 4;

    private readonly int columns;
    private readonly SKSizeI cell;
    private readonly SKSurface surface;
    private readonly SKFont font;

    public ContactSheet((int Width, int Height) size, double end)
    {
        // Wide pictures need the room of two.
        var isWide = size.Width > size.Height;
        columns = isWide ? 4 : 9;
        var step = isWide ? 7 : 3.5;
        Times = [.. Enumerable.Range(0, (int)(end / step) + 1).Select(i => i * step)];
        var width = Width / columns;
        cell = new(width, width * size.Height / size.Width);
        surface = SKSurface.Create(new SKImageInfo(columns * width, (Times.Count + columns - 1) / columns * cell.Height));
        font = new(SKTypeface.FromFile(ProjectFolder.Path("content", "fonts", "Manrope-Bold.ttf")), 15);
    }

    /// <summary>Seconds of the song.</summary>
    public IReadOnlyList<double> Times { get; }

    public void Add(double time, Texture picture)
    {
        var number = Times.Index().First(entry => entry.Item == time).Index;
        var place = SKRect.Create(number % columns * cell.Width, number / columns * cell.Height, cell.Width - Gap, cell.Height - Gap);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
        surface.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        var text = time.ToString("0.0", CultureInfo.InvariantCulture);
        surface.Canvas.DrawText(text, place.Left + 7, place.Top + 20, SKTextAlign.Left, font, paint);
        paint.Color = SKColors.White;
        surface.Canvas.DrawText(text, place.Left + 6, place.Top + 19, SKTextAlign.Left, font, paint);
    }

    public byte[] ToPng()
    {
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    public void Dispose()
    {
        surface.Dispose();
        font.Dispose();
    }
}
