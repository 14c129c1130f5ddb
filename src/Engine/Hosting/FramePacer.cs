namespace Segno.Engine;

/// <summary>
/// Keeps the game at a fixed rate of 60 frames a second: by the screen where that shows a multiple of 60 pictures. Any other screen gets its own rate of
/// pictures, drawn between the last two frames; without a screen that makes us wait, a timer serves.
/// </summary>
public sealed class FramePacer(IPacedWindow window, EngineHost host)
{
    private const double Frame = 1.0 / 60;

    // More pictures than that nobody can tell apart.
    private const int EnoughPictures = 120;

    // Screens are never quite exact; a driver that does not wait for them at all is much further off.
    private const double ScreenTolerance = 0.0015;

    // In shares of a picture's time.
    private const double LargestJitter = 0.24;
    private const double ShareOfJitter = 0.1;

    private const double ShareOfDelays = 0.02;

    private double due;
    private double lastStart = window.Now;
    private double owed;
    private float rateSeen = -1;
    private bool isPacedByScreen;
    private bool hasPicture;

    // From one picture to the next.
    private double picture = Frame;

    // From the moment of the last frame to now, while pictures are drawn in between.
    private double sinceFrame;
    private double delays;

    /// <summary>Seconds by which the frame begins later than others after its moment: it waits for a picture of the screen.</summary>
    public double Lateness { get; private set; }

    /// <summary>Shows pictures and waits until the next frame is due; answers how much time the game has to go on by.</summary>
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

        // Scenery moves by frames, so each one runs; only a stall is made up for at once.
        var frames = Math.Floor(sinceFrame / Frame);
        var length = frames > 2 ? frames * Frame : Frame;
        sinceFrame -= length;
        Lateness = sinceFrame - picture / 2;
        return length;
    }

    private double WaitForPicture()
    {
        var start = window.Now;
        // By the screen, the wait has happened while the last picture was shown: then this only holds back a driver that does not wait.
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

        // The pictures appear evenly though their frames start a little early or late: they get nearly even times, and what is left over
        // goes to the next ones.
        var seconds = start - lastStart + owed;
        lastStart = start;
        var usual = host.DrawsBetween ? Math.Max(1, Math.Round(seconds / picture)) * picture : picture;
        var even = Math.Abs(seconds - usual) < LargestJitter * picture ? usual + (seconds - usual) * ShareOfJitter : seconds;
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

    // A machine that cannot draw 60 pictures a second by this screen may do so without waiting for it.
    private void GiveUpIfSlow(double pictureTime)
    {
        delays += ((pictureTime > Math.Max(Frame, picture) ? 1 : 0) - delays) * ShareOfDelays;
        if (delays > 0.5) Begin(false, Frame);
    }
}
