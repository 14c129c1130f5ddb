namespace Segno.Engine;

/// <summary>The interface to a graphics card.</summary>
public interface IGraphicsDevice
{
    int Width { get; }
    int Height { get; }

    /// <summary>The memory of the graphics device in megabytes, or only its free memory on some devices; 0 if unknown.</summary>
    int MemoryMegabytes { get; }

    /// <summary>Draws one render pass. The pass object is reused, so the device must not keep any of its data.</summary>
    void Draw(DrawPass pass);

    /// <summary>
    /// Draws `source` over `area` of `target`, or of the window if `target` is null. The shader of `material`, if given, changes the image.
    /// </summary>
    void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended);

    /// <summary>
    /// Reads the drawn pixels of a texture, or of the window if `source` is null: rows from the top, four bytes per pixel, not premultiplied.
    /// </summary>
    void Read(RenderTexture? source, Span<byte> pixels);
}
