using System.Numerics;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Segno.Engine;

/// <summary>An SVG picture that is drawn anew, sharp, for each size it is shown at.</summary>
internal sealed class VectorPicture
{
    // A soft picture is stretched from here on, which nobody sees; drawing a large one takes longer than a frame.
    private const float LargestSoftWidth = 256;

    private readonly SKPicture picture;

    static VectorPicture()
    {
        // A picture from a package reaches neither files nor the net.
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    private VectorPicture(SKPicture picture, bool isSoft) => (this.picture, LargestWidth) = (picture, isSoft ? LargestSoftWidth : 2048);

    /// <summary>Size in interface units.</summary>
    public Vector2 Size => new(picture.CullRect.Width, picture.CullRect.Height);

    /// <summary>The most pixels that it is drawn with; shown larger, it is stretched.</summary>
    public float LargestWidth { get; }

    /// <summary>Null when the file is no SVG picture. One without edges says so by asking for speed.</summary>
    public static VectorPicture? Decode(byte[] file)
    {
        using var stream = VectorText.Read(file);
        var document = SvgDocument.Open<SvgDocument>(stream);
        return new SKSvg().FromSvgDocument(document) is { CullRect.IsEmpty: false } picture
            ? new(picture, document.ShapeRendering == SvgShapeRendering.OptimizeSpeed)
            : null;
    }

    /// <summary>The picture with so many pixels a unit.</summary>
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

        int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length * scale), 1, Texture.LargestSide);
    }
}
