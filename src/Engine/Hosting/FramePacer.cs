namespace Segno.Engine;

/// <summary>
/// Keeps the game at 60 frames a second. If the refresh rate of the screen is a multiple of 60 Hz, the screen sets the pace. Other screens show
/// interpolated images at their own rate or a fraction of it. A timer sets the pace if waiting for the screen is not possible, or if the machine is
/// too slow for interpolated images.
/// </summary>
public sealed class FramePacer(IPacedWindow window, EngineHost host)
{
    private const double Frame = 1.0 / 60;

    // The number of images per second that is enough. A faster screen skips refreshes as long as at least this many images remain. Screens whose rate
    // is a multiple of 60 Hz ignore this number.
    private const int EnoughPictures = 120;

    // How much earlier than planned an image may begin, in seconds, because screens are slightly inexact. A driver that does not wait for the screen
    // at all is much earlier.
    private const double ScreenTolerance = 0.0015;

    // The largest deviation from the usual frame time that is smoothed, as a share of the time of one image.
    private const double MaxJitter = 0.24;
    private const double ShareOfJitter = 0.1;

    private const double ShareOfDelays = 0.02;

    private double due;
    private double lastStart = window.Now;
    private double owed;
    private float rateSeen = -1;
    private bool isPacedByScreen;
    private bool hasPicture;

    // The seconds from one image to the next.
    private double picture = Frame;

    // The seconds since the last frame of the game, while interpolated images are drawn.
    private double sinceFrame;
    private double delays;

    /// <summary>
    /// How many seconds later than on average this frame starts, because it waits for the screen's next image. Negative if it waits less than on
    /// average.
    /// </summary>
    public double Lateness { get; private set; }

    /// <summary>Shows images until the next frame of the game is due. Returns the seconds by which the game has to advance.</summary>
    public double Next()
    {
        while (!host.DrawsBetween || sinceFrame < Frame)
        {
            host.IsSeen = !window.IsMinimized;
            if (host.DrawsBetween && host.IsSeen) host.Draw((float)(sinceFrame / Frame));
            if (hasPicture && host.IsSeen) window.Present();
            hasPicture = true;
            FollowScreen();
            var seconds = WaitForPicture();
            if (!host.DrawsBetween) return seconds;
            sinceFrame += seconds;
        }

        // Due frames run one by one, because scenery moves frame by frame. Only if three or more are due, one frame covers their whole time.
        var frames = Math.Floor(sinceFrame / Frame);
        var length = frames > 2 ? frames * Frame : Frame;
        sinceFrame -= length;
        Lateness = sinceFrame - picture / 2;
        return length;
    }

    private double WaitForPicture()
    {
        var start = window.Now;
        // If the screen sets the pace, showing the last image has already waited. This deadline only slows down a driver that does not wait.
        due = isPacedByScreen && !window.IsMinimized ? lastStart + picture - ScreenTolerance : due + picture;
        if (start < due)
        {
            window.Wait(due - start);
            start = window.Now;
        }
        else if (start > due + picture)
        {
            due = start;
        }

        // Images appear at even intervals, although their frames start slightly early or late. So frames get nearly equal times, and the difference
        // is added to the next frame.
        var seconds = start - lastStart + owed;
        lastStart = start;
        var usual = host.DrawsBetween ? Math.Max(1, Math.Round(seconds / picture)) * picture : picture;
        var even = Math.Abs(seconds - usual) < MaxJitter * picture ? usual + (seconds - usual) * ShareOfJitter : seconds;
        owed = seconds - even;
        if (host.DrawsBetween) GiveUpIfSlow(usual);
        return even;
    }

    private void FollowScreen()
    {
        var rate = window.RefreshRate;
        if (rate == rateSeen) return;
        rateSeen = rate;
        var pictures = (int)MathF.Round(rate / 60);
        var isMultiple = pictures >= 1 && MathF.Abs(rate - pictures * 60) < pictures;
        if (!isMultiple) pictures = Math.Max(1, (int)(rate / EnoughPictures));
        Begin(rate > 0 && window.WaitForScreen(pictures), isMultiple ? Frame : pictures / rate);
    }

    private void Begin(bool byScreen, double pictureTime)
    {
        isPacedByScreen = byScreen;
        if (!byScreen) window.WaitForScreen(0);
        host.DrawsBetween = byScreen && pictureTime != Frame;
        picture = host.DrawsBetween ? pictureTime : Frame;
        sinceFrame = Frame;
        delays = 0;
        Lateness = 0;
    }

    // Stops waiting for the screen if the machine is too slow for it. Without waiting, the game may still reach 60 frames a second.
    private void GiveUpIfSlow(double pictureTime)
    {
        delays += ((pictureTime > Math.Max(Frame, picture) ? 1 : 0) - delays) * ShareOfDelays;
        if (delays > 0.5) Begin(false, Frame);
    }
}
