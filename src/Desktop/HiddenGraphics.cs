using Segno.Engine;

namespace Segno.Desktop;

/// <summary>
/// Draws where nobody watches, for hosts that run ahead of the clock: what the window would show costs time only in the frames whose picture
/// is wanted.
/// </summary>
public sealed class HiddenGraphics : IGraphicsDevice, IDisposable
{
    private readonly SdlWindow window = SdlWindow.OpenHidden();
    private readonly GlDevice device;
    private RenderTexture? picture;

    public HiddenGraphics() => device = new(window, Path.Combine(DesktopGame.FindContent(), "shaders"));

    /// <summary>Whether the present frame's picture is wanted.</summary>
    public bool IsWatched { get; set; }

    public int Width => Screen.Width;
    public int Height => Screen.Height;

    // Stands for the window.
    private RenderTexture Picture
    {
        get
        {
            if (picture is null || picture.Width != Width || picture.Height != Height) picture = new(Width, Height);
            return picture;
        }
    }

    public void Draw(DrawPass pass)
    {
        if (pass.Target is not null)
        {
            device.Draw(pass);
        }
        else if (IsWatched)
        {
            pass.Target = Picture;
            device.Draw(pass);
            pass.Target = null;
        }
    }

    public void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended)
    {
        if (target is not null || IsWatched) device.Copy(source, target ?? Picture, area, material, isBlended);
    }

    public void Read(RenderTexture? source, Span<byte> pixels)
    {
        device.Read(source ?? Picture, pixels);
        if (source is not null) return;
        // A window has nothing behind it.
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
    }

    public void Dispose() => window.Dispose();
}
