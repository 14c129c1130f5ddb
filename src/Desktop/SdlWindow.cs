using SDL;
using Segno.Engine;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>The game's window with its OpenGL 3.3 context. By default, it is upright and almost as high as the screen.</summary>
internal sealed unsafe class SdlWindow : IPacedWindow, IDisposable
{
    private const string Title = "Segno";
    private const float ShareOfScreen = 0.88f;
    private const int Samples = 4;
    private const int MinWidth = 270;
    private const int MinHeight = 480;
    private const double NanosecondsPerSecond = 1e9;

    // The names of software renderers. Smooth edges (several samples per pixel) would be too slow with them.
    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    // The minimum length of the window's upper edge that must be on a screen, so that the player can move the window. In units of the operating system.
    private const int Grip = 60;

    private static readonly string[] DisplayVariables = ["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private WindowPlace place;

    private SdlWindow(int width, int height, int samples)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, samples > 0 ? 1 : 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, samples);
        window = SDL_CreateWindow(Title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window is null) throw NoGraphics();
        context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            var problem = NoGraphics();
            SDL_DestroyWindow(window);
            throw problem;
        }

        Gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        var renderer = Gl.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = Array.Exists(SoftwareNames, part => renderer.Contains(part, StringComparison.OrdinalIgnoreCase));
        if (IsSoftware) DriverMemory.Keep();
    }

    public GL Gl { get; }

    /// <summary>Whether the processor draws instead of a graphics card.</summary>
    public bool IsSoftware { get; }

    /// <summary>The size of the window's content in pixels. On some systems, it is 0 while the window is minimised.</summary>
    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (width, height);
        }
    }

    public float PixelDensity => SDL_GetWindowPixelDensity(window);

    /// <summary>An estimate of the screen's resolution in dots per inch, based on the scale factor of the system.</summary>
    public float Dpi => 96 * Math.Max(SDL_GetWindowDisplayScale(window), 1);

    public double Now => SDL_GetTicksNS() / NanosecondsPerSecond;

    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null ? 0 : mode->refresh_rate;
        }
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>The position and size of the window. If it is maximised, minimised or in full screen, these are the values from before.</summary>
    public WindowPlace Place => place with { IsMaximized = Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED), IsFullScreen = IsFullScreen };

    public bool IsMinimized => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public bool TakesText
    {
        set
        {
            if (value) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }
    }

    /// <summary>
    /// Opens the window at its last position, or at the default position if `lastPlace` is null or does not fit the screen. `size` is in units of the
    /// operating system; if it is null, the window gets its last size, or the default size.
    /// </summary>
    public static SdlWindow Open((int Width, int Height)? size, WindowPlace? lastPlace)
    {
        // Without these variables, there is no display, and the system's libraries would print confusing messages.
        if (OperatingSystem.IsLinux() && Array.TrueForAll(DisplayVariables, name => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name))))
            throw new DesktopException("no display: neither DISPLAY nor WAYLAND_DISPLAY is set");
        SDL_SetAppMetadata(Title, App.Version, "segno");
        // Without this setting, Windows flashes the taskbar instead of bringing the game to the front.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD)) throw new DesktopException("no display: " + SDL_GetError());
        var isPlaced = lastPlace is { } last && IsOnScreen(last);
        var (width, height) = size ?? (isPlaced ? (lastPlace!.Value.Width, lastPlace.Value.Height) : UsualSize());
        SdlWindow made;
        try
        {
            made = new(width, height, Samples);
        }
        catch (DesktopException)
        {
            made = new(width, height, samples: 0);
        }

        if (made.IsSoftware)
        {
            made.Close();
            made = new(width, height, samples: 0);
        }

        SDL_SetWindowMinimumSize(made.window, MinWidth, MinHeight);
        if (isPlaced) SDL_SetWindowPosition(made.window, lastPlace!.Value.X, lastPlace.Value.Y);
        made.NotePlace();
        if (lastPlace is { IsMaximized: true }) SDL_MaximizeWindow(made.window);
        if (lastPlace is { IsFullScreen: true }) made.IsFullScreen = true;
        SDL_ShowWindow(made.window);
        return made;
    }

    /// <summary>Opens an invisible window for its OpenGL context. On Linux, this works without a display, too.</summary>
    public static SdlWindow OpenHidden(int width, int height, bool isSmooth)
    {
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new DesktopException("no hidden window: " + SDL_GetError());
        return new(width, height, isSmooth ? Samples : 0);
    }

    /// <summary>Sets the icon of the window. Some systems show none.</summary>
    public void SetIcon(Texture picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, picture.Width * 4);
            if (surface is null) return;
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void Resize(int width, int height) => SDL_SetWindowSize(window, width, height);

    /// <summary>Remembers the current position and size, unless the window is maximised, minimised or in full screen.</summary>
    public void NotePlace()
    {
        if (Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        place = new(x, y, width, height, false, false);
    }

    /// <summary>Brings the window to the front.</summary>
    public void ComeForward()
    {
        if (IsMinimized) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void Wait(double seconds) => SDL_DelayPrecise((ulong)(seconds * NanosecondsPerSecond));

    public void Present() => SDL_GL_SwapWindow(window);

    public bool WaitForScreen(int pictures) => SDL_GL_SetSwapInterval(pictures);

    public void Dispose()
    {
        Close();
        // Only these parts of SDL are closed. Closing its sound would wait for a device that may no longer respond.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    private static DesktopException NoGraphics() =>
        new($"it needs OpenGL 3.3, which comes with the graphics card's driver.\n({SDL_GetError()})");

    private bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;

    private void Close()
    {
        Gl.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }

    // Returns whether the window fits a screen, with enough of its upper edge on it. The screen may have been removed since the last session.
    private static bool IsOnScreen(WindowPlace place)
    {
        var edge = new SDL_Rect { x = place.X, y = place.Y, w = place.Width, h = 1 };
        SDL_Rect screen, seen;
        return SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&edge), &screen) && place.Width <= screen.w && place.Height <= screen.h
            && SDL_GetRectIntersection(&edge, &screen, &seen) && seen.w >= Grip;
    }

    private static (int Width, int Height) UsualSize()
    {
        SDL_Rect screen;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &screen)) return (540, 960);
        var height = Math.Min(screen.h * ShareOfScreen, screen.w * 16 / 9f);
        return ((int)(height * 9 / 16), (int)height);
    }
}

/// <summary>Thrown if the game cannot start, or if a shader is invalid.</summary>
public sealed class DesktopException(string message) : Exception(message)
{
    /// <summary>Whether no message is needed, because the player sees the reason. For example, the running game comes to the front.</summary>
    public bool IsSeen { get; init; }
}
