using Segno.Engine;

namespace Segno.Desktop;

/// <summary>Draws without a visible window, for hosts that run faster than the clock. Only frames whose picture is needed are drawn.</summary>
public sealed class HiddenGraphics : IGraphicsDevice, IDisposable
{
    private readonly SdlWindow window;
    private readonly GlDevice device;

    /// <summary>
    /// Reserves space for the largest picture; smaller ones use its lower left corner. Smooth edges are slow without a graphics card.
    /// </summary>
    public HiddenGraphics(int width, int height, bool isSmooth = true)
    {
        window = SdlWindow.OpenHidden(width, height, isSmooth);
        device = new(window, Path.Combine(DesktopGame.FindContent(), "shaders"));
    }

    /// <summary>Whether the picture of the present frame is needed.</summary>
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
