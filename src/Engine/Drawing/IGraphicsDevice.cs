namespace Segno.Engine;

/// <summary>Draws what the engine hands over, at once and in the order of the calls; knows nothing of scenes.</summary>
public interface IGraphicsDevice
{
    int Width { get; }
    int Height { get; }

    /// <summary>Its own memory; 0 when it does not tell.</summary>
    int MemoryMegabytes { get; }

    /// <summary>Draws one camera's picture. The pass is reused: nothing of it may be kept.</summary>
    void Draw(DrawPass pass);

    /// <summary>Fills an area of a picture, or of the window where none is given, with another picture, changed by the material's shader.</summary>
    void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended);

    /// <summary>The pixels that have been drawn, in the window where no picture is given: rows from the top, four bytes a pixel, not premultiplied.</summary>
    void Read(RenderTexture? source, Span<byte> pixels);
}
