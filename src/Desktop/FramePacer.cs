using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Keeps the game at 60 updates a second: by the screen where that shows a multiple of 60 pictures, else by a timer.</summary>
internal sealed class FramePacer(SdlWindow window)
{
    private const double Frame = 1.0 / 60;
    private const double NanosecondsPerSecond = 1e9;

    // Screens are never quite exact; a driver that does not wait for them at all is much further off.
    private const double ScreenTolerance = 0.0015;

    private const double LargestJitter = 0.004;
    private const double ShareOfJitter = 0.1;

    private double due;
    private double lastStart = Now;
    private double owed;
    private float rateSeen = -1;
    private bool isPacedByScreen;

    private static double Now => SDL_GetTicksNS() / NanosecondsPerSecond;

    /// <summary>Waits until the next frame is due and answers how much time the game has to go on by.</summary>
    public double Next()
    {
        FollowScreen();
        var start = Now;
        // By the screen, the wait has happened while the last picture was shown: then this only holds back a driver that does not wait.
        due = isPacedByScreen && !window.IsMinimized ? lastStart + Frame - ScreenTolerance : due + Frame;
        if (start < due)
        {
            SDL_DelayPrecise((ulong)((due - start) * NanosecondsPerSecond));
            start = Now;
        }
        else if (start > due + Frame)
        {
            due = start;
        }

        // The pictures appear evenly though their frames start a little early or late: they get nearly even times, and what is left over
        // goes to the next ones.
        var seconds = start - lastStart + owed;
        lastStart = start;
        var even = Math.Abs(seconds - Frame) < LargestJitter ? Frame + (seconds - Frame) * ShareOfJitter : seconds;
        owed = seconds - even;
        return even;
    }

    private void FollowScreen()
    {
        var rate = window.RefreshRate;
        if (rate == rateSeen) return;
        rateSeen = rate;
        var pictures = (int)MathF.Round(rate / 60);
        isPacedByScreen = pictures >= 1 && MathF.Abs(rate - pictures * 60) < pictures && window.WaitForScreen(pictures);
        if (!isPacedByScreen) window.WaitForScreen(0);
    }
}
