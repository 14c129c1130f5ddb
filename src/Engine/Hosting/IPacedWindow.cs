namespace Segno.Engine;

/// <summary>A window in its screen's time.</summary>
public interface IPacedWindow
{
    /// <summary>Seconds of a clock that runs evenly.</summary>
    double Now { get; }

    /// <summary>Pictures a second that the screen shows, 0 when nobody knows.</summary>
    float RefreshRate { get; }
    bool IsMinimized { get; }

    void Wait(double seconds);

    /// <summary>Makes presenting wait for every n-th picture of the screen, if it can; 0 lets it not wait at all.</summary>
    bool WaitForScreen(int pictures);

    /// <summary>Shows what has been drawn.</summary>
    void Present();
}
