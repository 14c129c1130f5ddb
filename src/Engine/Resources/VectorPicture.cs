using System.Numerics;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Segno.Engine;

/// <summary>An SVG picture that is drawn again for each size, so that it stays sharp.</summary>
internal sealed class VectorPicture
{
    // Blurred pictures are drawn at most this many pixels wide and then enlarged, which is not visible. Larger ones would take longer than a frame.
    private const float MaxSoftWidth = 256;

    private readonly SKPicture picture;

    static VectorPicture()
    {
        // A picture from a package must not read files or use the network.
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    private VectorPicture(SKPicture picture, bool isSoft) => (this.picture, LargestWidth) = (picture, isSoft ? MaxSoftWidth : 2048);

    /// <summary>The size in interface units.</summary>
    public Vector2 Size => new(picture.CullRect.Width, picture.CullRect.Height);

    /// <summary>The largest width in pixels at which the picture is drawn; it is enlarged beyond that.</summary>
    public float LargestWidth { get; }

    /// <summary>
    /// Decodes an SVG file. Returns null if the picture is empty; an invalid file throws an exception. A picture that asks for speed instead of sharp
    /// edges counts as blurred.
    /// </summary>
    public static VectorPicture? Decode(byte[] file)
    {
        using var stream = VectorText.Read(file);
        var document = SvgDocument.Open<SvgDocument>(stream);
        return new SKSvg().FromSvgDocument(document) is { CullRect.IsEmpty: false } picture
            ? new(picture, document.ShapeRendering == SvgShapeRendering.OptimizeSpeed)
            : null;
    }

    /// <summary>Draws the picture with this many pixels in a unit.</summary>
    public Texture Draw(float scale)
    {
        var info = new SKImageInfo(Pixels(Size.X), Pixels(Size.Y), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(info.Width / Size.X, info.Height / Size.Y);
        surface.Canvas.Translate(-picture.CullRect.Left, -picture.CullRect.Top);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* start = pixels)
                image.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)start, info.RowBytes, 0, 0);
        }

        return new(info.Width, info.Height, pixels);

        int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length * scale), 1, Texture.MaxSide);
    }
}
