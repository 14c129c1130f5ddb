using Segno.Engine;

namespace Segno.Desktop;

/// <summary>Draws without a visible window, for games that run faster than real time. Frames are skipped unless `IsWatched` is true.</summary>
public sealed class HiddenGraphics : IGraphicsDevice, IDisposable
{
    private readonly SdlWindow window;
    private readonly GlDevice device;

    /// <summary>Creates a device for images up to this size in pixels. `isSmooth` smooths edges, which is slow without a graphics card.</summary>
    public HiddenGraphics(int width, int height, bool isSmooth = true)
    {
        window = SdlWindow.OpenHidden(width, height, isSmooth);
        device = new(window, Path.Combine(DesktopGame.FindContent(), "shaders"));
    }

    /// <summary>Whether frames are drawn. Drawing into textures always works.</summary>
    public bool IsWatched { get; set; }

    public int Width => Screen.Width;
    public int Height => Screen.Height;
    public int MemoryMegabytes => device.MemoryMegabytes;

    public void Draw(DrawPass pass)
    {
        if (IsWatched || pass.Target is not null) device.Draw(pass);
    }

    public void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended)
    {
        if (IsWatched || target is not null) device.Copy(source, target, area, material, isBlended);
    }

    public void Read(RenderTexture? source, Span<byte> pixels)
    {
        if (source is null) device.ReadWindow(Width, Height, pixels);
        else device.Read(source, pixels);
    }

    public void Dispose() => window.Dispose();
}
