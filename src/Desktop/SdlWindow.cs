using SDL;
using Segno.Engine;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>The game's window with its OpenGL 3.3 context, upright and as tall as the screen comfortably allows.</summary>
internal sealed unsafe class SdlWindow : IPacedWindow, IDisposable
{
    private const string Title = "Segno";
    private const float ShareOfScreen = 0.88f;
    private const int Samples = 4;
    private const int SmallestWidth = 270;
    private const int SmallestHeight = 480;
    private const double NanosecondsPerSecond = 1e9;

    // Drawing without a graphics card: there several samples a pixel cost more than the picture itself.
    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Basic Render"];

    private static readonly string[] DisplayVariables = ["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;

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
        if (window is null) throw new DesktopException("no window: " + SDL_GetError());
        context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            SDL_DestroyWindow(window);
            throw new DesktopException("no OpenGL 3.3: " + SDL_GetError());
        }

        Gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
    }

    public GL Gl { get; }

    /// <summary>Size of the picture in pixels; 0 while minimised on some systems.</summary>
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

    /// <summary>Pixels an inch, by the system's own scale.</summary>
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
        get => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    public bool IsMinimized => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public bool TakesText
    {
        set
        {
            if (value) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }
    }

    /// <summary>Opens the window; the size is in the system's own units, null for the usual one.</summary>
    public static SdlWindow Open((int Width, int Height)? size)
    {
        // Looking for a display that cannot be there, the system's libraries would complain in their own words first.
        if (OperatingSystem.IsLinux() && Array.TrueForAll(DisplayVariables, name => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name))))
            throw new DesktopException("no display: neither DISPLAY nor WAYLAND_DISPLAY is set");
        SDL_SetAppMetadata(Title, App.Version, "segno");
        // Else Windows only lets the task bar blink when the game is to come forward.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD)) throw new DesktopException("no display: " + SDL_GetError());
        var (width, height) = size ?? UsualSize();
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

        SDL_SetWindowMinimumSize(made.window, SmallestWidth, SmallestHeight);
        SDL_ShowWindow(made.window);
        return made;
    }

    /// <summary>A window that is never shown, also where there is no display: only its context counts.</summary>
    public static SdlWindow OpenHidden(int width, int height, bool isSmooth)
    {
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new DesktopException("no hidden window: " + SDL_GetError());
        return new(width, height, isSmooth ? Samples : 0);
    }

    /// <summary>Says why there is no game: on standard error, and in a box where Windows has started the program without one.</summary>
    public static void Tell(string problem, bool isSeen = false)
    {
        Console.Error.WriteLine(problem);
        if (!isSeen && Console.OpenStandardError() == Stream.Null) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, problem, null);
    }

    /// <summary>Shows a picture where the system shows one for a window.</summary>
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

    /// <summary>Shows the window above all others.</summary>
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
        SDL_Quit();
    }

    private bool IsSoftware
    {
        get
        {
            var name = Gl.GetStringS(StringName.Renderer) ?? "";
            return Array.Exists(SoftwareNames, part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
        }
    }

    private void Close()
    {
        Gl.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }

    private static (int Width, int Height) UsualSize()
    {
        SDL_Rect screen;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &screen)) return (540, 960);
        var height = Math.Min(screen.h * ShareOfScreen, screen.w * 16 / 9f);
        return ((int)(height * 9 / 16), (int)height);
    }
}

/// <summary>The machine lacks something that the game cannot do without; the message is for the player.</summary>
public sealed class DesktopException(string message) : Exception(message)
{
    /// <summary>The player sees by himself what has happened.</summary>
    public bool IsSeen { get; init; }
}
