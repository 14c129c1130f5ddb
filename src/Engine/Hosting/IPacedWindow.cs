namespace Segno.Engine;

/// <summary>A window that can wait for its screen.</summary>
public interface IPacedWindow
{
    /// <summary>The seconds of a steady clock.</summary>
    double Now { get; }

    /// <summary>The refresh rate of the screen in Hz; 0 if unknown.</summary>
    float RefreshRate { get; }
    bool IsMinimized { get; }

    void Wait(double seconds);

    /// <summary>
    /// Makes <see cref="Present"/> wait for every n-th refresh of the screen; 0 disables waiting. Returns false if that is not possible.
    /// </summary>
    bool WaitForScreen(int pictures);

    /// <summary>Shows the drawn picture.</summary>
    void Present();
}
