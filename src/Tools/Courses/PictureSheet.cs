/*
 * Paints frames onto one Skia surface whose size is fixed at construction, so the count must be
 * known before the first Add. Frames may be added in any order, ToPng encodes what has been
 * painted so far, and Dispose must come last.
 */
using Segno.Engine;
using SkiaSharp;

namespace Segno.Tools;

/// <summary>One image with many small frames in rows, each with a label.</summary>
internal class PictureSheet : IDisposable
{
    private const int Gap = 4;

    private readonly int columns;
    private readonly SKSizeI cell;
    private readonly SKSurface surface;
    private readonly SKFont font = new(SKTypeface.FromFile(ProjectFolder.Path("content", "fonts", "Manrope-Bold.ttf")), 15);

    public PictureSheet(int columns, int count, int cellWidth, int cellHeight)
    {
        (this.columns, cell) = (columns, new(cellWidth, cellHeight));
        // Rounds the rows up to make room for a partly filled last one: 10 frames in 4 columns
        // give 13 / 4 = 3 rows.
        surface = SKSurface.Create(new SKImageInfo(columns * cellWidth, (count + columns - 1) / columns * cellHeight));
    }

    /// <summary>Adds a frame; if `area` is null, the whole frame is shown.</summary>
    public void Add(int number, string text, Texture picture, SKRectI? area = null)
    {
        // Numbers start at 0: with 4 columns, number 5 lands in column 1 of row 1.
        var place = SKRect.Create(number % columns * cell.Width, number / columns * cell.Height, cell.Width - Gap, cell.Height - Gap);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
        // The area is stretched to the place, so differing proportions distort it.
        surface.Canvas.DrawImage(image, area ?? new(0, 0, picture.Width, picture.Height),
            place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        // This black copy, offset by one pixel, keeps the white label readable on bright frames.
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
