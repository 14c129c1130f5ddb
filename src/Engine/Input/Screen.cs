namespace Segno.Engine;

/// <summary>The window's picture.</summary>
public static class Screen
{
    private const float UsualDpi = 96;

    private static IPlatform platform = null!;

    public static int Width { get; private set; }
    public static int Height { get; private set; }

    /// <summary>Never 0.</summary>
    public static float Dpi => platform.Dpi is > 0 and var dpi ? dpi : UsualDpi;
    public static bool IsFullScreen { get => platform.IsFullScreen; set => platform.IsFullScreen = value; }
    public static Signal SizeChanged = new();

    /// <summary>Ways round in which a device may show the picture when it is turned; a window never turns.</summary>
    public static ScreenOrientations AllowedOrientations { get; set; }

    /// <summary>The size in pixels holds from one of the next frames on; it is the window's, and a full screen has its own.</summary>
    public static void SetResolution(int width, int height, bool isFullScreen)
    {
        platform.IsFullScreen = isFullScreen;
        if (!isFullScreen) platform.Resize(Math.Max(width, 1), Math.Max(height, 1));
    }

    /// <summary>The picture that the window shows.</summary>
    public static Texture Read()
    {
        var picture = new Texture(Width, Height);
        Painter.Read(null, picture.Pixels);
        return picture;
    }

    /// <summary>For the time of the call everything is measured as in a window of another size.</summary>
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

    /// <summary>The size holds for a whole frame.</summary>
    internal static void Refresh(IGraphicsDevice graphics)
    {
        if (!TakeSize(graphics)) return;
        Canvas.Resize();
        SizeChanged.Raise();
    }

    // A minimised window has no size; sums and shapes go on with one pixel.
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
