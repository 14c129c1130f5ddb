namespace Segno.Engine;

/// <summary>
/// Keeps the game at 60 frames a second on any screen. If the refresh rate is not a multiple of 60 Hz, the screen can show images that are
/// interpolated between frames.
/// </summary>
public sealed class FramePacer(IPacedWindow window, EngineHost host)
{
    private const double Frame = 1.0 / 60;

    // The number of interpolated images per second that is enough. Screens with at least twice this refresh rate leave out some refreshes.
    private const int EnoughPictures = 120;

    // How many seconds earlier than planned an image may begin, because the refresh rate of screens is slightly inexact.
    private const double ScreenTolerance = 0.0015;

    // The largest difference from the planned frame time that is smoothed. It is a share of the time between two images.
    private const double MaxJitter = 0.24;
    private const double ShareOfJitter = 0.1;

    private const double ShareOfDelays = 0.02;

    private double due;
    private double lastStart = window.Now;
    private double owed;
    private float rateSeen = -1;
    private bool isPacedByScreen;
    private bool hasPicture;

    // The planned time from one image on the screen to the next, in seconds.
    private double picture = Frame;

    // The seconds since the last frame of the game. Used only for interpolated images.
    private double sinceFrame;
    private double delays;

    /// <summary>How much later than on average this frame starts, in seconds; negative if earlier. Always 0 without frame interpolation.</summary>
    public double Lateness { get; private set; }

    /// <summary>Waits until the next frame of the game must run. Returns the length of this frame in seconds.</summary>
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

        // If three or more frames are due, one long frame replaces them.
        var frames = Math.Floor(sinceFrame / Frame);
        var length = frames > 2 ? frames * Frame : Frame;
        sinceFrame -= length;
        Lateness = sinceFrame - picture / 2;
        return length;
    }

    private double WaitForPicture()
    {
        var start = window.Now;
        // This deadline sets the pace if `Present` does not wait for the screen.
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

        // Smooth small differences between frame times, because the screen shows the images at even intervals. The rest is added to the next frame.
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

    // Turns frame interpolation off if the machine is too slow for it.
    private void GiveUpIfSlow(double pictureTime)
    {
        delays += ((pictureTime > Math.Max(Frame, picture) ? 1 : 0) - delays) * ShareOfDelays;
        if (delays > 0.5) Begin(false, Frame);
    }
}
