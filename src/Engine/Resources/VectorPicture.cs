using System.Numerics;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Segno.Engine;

/// <summary>An SVG picture. It can be drawn again for a larger size, so that it stays sharp.</summary>
internal sealed class VectorPicture
{
    private const float MaxWidth = 2048;

    // Several threads draw a large picture. Each thread draws at least about this many pixels.
    private const int PixelsPerStrip = 1 << 15;

    private readonly SKPicture picture;

    static VectorPicture()
    {
        // A picture from a downloaded level must not read files or use the network.
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    private VectorPicture(SKPicture picture, bool isSoft, double layers)
    {
        this.picture = picture;
        LargestWidth = isSoft ? picture.CullRect.Width : MaxWidth;
        LargestArea = LargestWidth * Math.Min(LargestWidth * Size.Y / Size.X, Texture.MaxSide);
        PaintedArea = LargestArea * layers;
    }

    /// <summary>The size of the picture in interface units.</summary>
    public Vector2 Size => new(picture.CullRect.Width, picture.CullRect.Height);

    /// <summary>The largest width on the screen, in pixels, for which the picture is drawn. For larger sizes, the drawn image is enlarged.</summary>
    public float LargestWidth { get; }

    /// <summary>The number of pixels of the largest drawing.</summary>
    public double LargestArea { get; }

    /// <summary>The number of pixels that are painted for the largest drawing. Each shape counts, even if others cover it.</summary>
    public double PaintedArea { get; }

    /// <summary>
    /// Decodes an SVG file. Returns null if the picture is empty, and throws an exception if the file is invalid. Pictures with the attribute
    /// shape-rendering="optimizeSpeed" are not drawn again for larger sizes than in the file.
    /// </summary>
    public static VectorPicture? Decode(byte[] file)
    {
        using var stream = VectorText.Read(file);
        var document = SvgDocument.Open<SvgDocument>(stream);
        var svg = new SKSvg();
        return svg.FromSvgDocument(document) is { CullRect.IsEmpty: false } picture
            ? new(picture, document.ShapeRendering == SvgShapeRendering.OptimizeSpeed, svg.Model is { } model ? PaintedLayers.Of(model) : 1)
            : null;
    }

    /// <summary>Returns a texture into which other threads draw the picture. `scale` is the number of pixels for each interface unit.</summary>
    public Texture Draw(float scale)
    {
        var (width, height) = (Pixels(Size.X), Pixels(Size.Y));
        return new(width, height, pixels =>
        {
            var strips = Math.Clamp(width * height / PixelsPerStrip, 1, Environment.ProcessorCount);
            Parallel.For(0, strips, i => Draw(pixels, width, height, height * i / strips, height * (i + 1) / strips));
        });

        int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length * scale), 1, Texture.MaxSide);
    }

    // Draws the rows from `top` to `end`.
    private unsafe void Draw(byte[] pixels, int width, int height, int top, int end)
    {
        var info = new SKImageInfo(width, end - top, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(0, -top);
        surface.Canvas.Scale(width / Size.X, height / Size.Y);
        surface.Canvas.Translate(-picture.CullRect.Left, -picture.CullRect.Top);
        surface.Canvas.DrawPicture(picture);
        fixed (byte* start = &pixels[top * info.RowBytes])
            surface.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)start, info.RowBytes, 0, 0);
    }
}
