using System.Numerics;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Segno.Engine;

/// <summary>An SVG picture. It is drawn again for each size, so that it stays sharp.</summary>
internal sealed class VectorPicture
{
    // The largest width in pixels at which blurred pictures are drawn. They are then enlarged, which is not visible. Drawing them larger would take
    // longer than a frame.
    private const float MaxSoftWidth = 256;

    private readonly SKPicture picture;

    static VectorPicture()
    {
        // A picture from a downloaded level must not read files or use the network.
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    private VectorPicture(SKPicture picture, bool isSoft) => (this.picture, LargestWidth) = (picture, isSoft ? MaxSoftWidth : 2048);

    /// <summary>The size of the picture in interface units.</summary>
    public Vector2 Size => new(picture.CullRect.Width, picture.CullRect.Height);

    /// <summary>The largest width in pixels at which the picture is drawn. Larger images are enlarged.</summary>
    public float LargestWidth { get; }

    /// <summary>
    /// Decodes an SVG file. Returns null if the picture is empty, and throws an exception if the file is invalid. The attribute
    /// shape-rendering="optimizeSpeed" marks blurred pictures.
    /// </summary>
    public static VectorPicture? Decode(byte[] file)
    {
        using var stream = VectorText.Read(file);
        var document = SvgDocument.Open<SvgDocument>(stream);
        return new SKSvg().FromSvgDocument(document) is { CullRect.IsEmpty: false } picture
            ? new(picture, document.ShapeRendering == SvgShapeRendering.OptimizeSpeed)
            : null;
    }

    /// <summary>Draws the picture. `scale` is the number of pixels for each interface unit.</summary>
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
