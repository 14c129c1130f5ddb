namespace Segno.Engine;

/// <summary>The size and the content of the window.</summary>
public static class Screen
{
    private const float DefaultDpi = 96;

    private static IPlatform platform = null!;

    public static int Width { get; private set; }
    public static int Height { get; private set; }

    /// <summary>The resolution of the screen in dots per inch. If it is unknown, this is 96.</summary>
    public static float Dpi => platform.Dpi is > 0 and var dpi ? dpi : DefaultDpi;
    public static bool IsFullScreen { get => platform.IsFullScreen; set => platform.IsFullScreen = value; }
    public static Signal SizeChanged = new();

    /// <summary>The orientations that a phone may use. They have no effect on a window.</summary>
    public static ScreenOrientations AllowedOrientations { get; set; }

    /// <summary>
    /// Switches full screen on or off. Outside full screen, also sets the size of the window in pixels, which takes effect in one of the next frames.
    /// </summary>
    public static void SetResolution(int width, int height, bool isFullScreen)
    {
        platform.IsFullScreen = isFullScreen;
        if (!isFullScreen) platform.Resize(Math.Max(width, 1), Math.Max(height, 1));
    }

    /// <summary>Returns a copy of the window's content.</summary>
    public static Texture Read()
    {
        var picture = new Texture(Width, Height);
        Painter.Read(null, picture.Pixels);
        return picture;
    }

    /// <summary>Calls `call` as if the window had another size. Afterwards, the real size applies again.</summary>
    internal static void Measure(int width, int height, Action call)
    {
        var own = (Width, Height);
        (Width, Height) = (width, height);
        try { call(); }
        finally { (Width, Height) = own; }
    }

    internal static void Reset(Devices devices)
    {
        platform = devices.Platform;
        AllowedOrientations = ScreenOrientations.All;
        TakeSize(devices.Graphics);
    }

    /// <summary>Reads the size of the window. If it has changed, updates the canvases and raises <see cref="SizeChanged"/>.</summary>
    internal static void Refresh(IGraphicsDevice graphics)
    {
        if (!TakeSize(graphics)) return;
        Canvas.Resize();
        SizeChanged.Raise();
    }

    // Reads the size of the window. Returns whether it has changed. A minimised window has the size 0, which layouts cannot handle, so it counts as
    // one pixel.
    private static bool TakeSize(IGraphicsDevice graphics)
    {
        var (width, height) = (Math.Max(graphics.Width, 1), Math.Max(graphics.Height, 1));
        if (width == Width && height == Height) return false;
        (Width, Height) = (width, height);
        return true;
    }
}

[Flags]
public enum ScreenOrientations { None = 0, Portrait = 1, PortraitUpsideDown = 2, LandscapeLeft = 4, LandscapeRight = 8, All = 15 }
