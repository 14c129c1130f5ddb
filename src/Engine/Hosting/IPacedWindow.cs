namespace Segno.Engine;

/// <summary>A window whose drawing can wait for the screen.</summary>
public interface IPacedWindow
{
    /// <summary>The time in seconds from a clock that never jumps.</summary>
    double Now { get; }

    /// <summary>The refresh rate of the screen in Hz; 0 if unknown.</summary>
    float RefreshRate { get; }
    bool IsMinimized { get; }

    void Wait(double seconds);

    /// <summary>
    /// Makes <see cref="Present"/> wait until the screen has refreshed `pictures` times; 0 disables waiting. Returns false if waiting is not possible.
    /// </summary>
    bool WaitForScreen(int pictures);

    /// <summary>Shows the drawn image in the window.</summary>
    void Present();
}
