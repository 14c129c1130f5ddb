namespace Segno.Engine;

/// <summary>
/// Runs the frames. Making one resets everything static, so that a second game in the same process begins like the first.
/// </summary>
public class EngineHost : IDisposable
{
    private const double LongestFrame = 0.5;
    private const double UsualFrame = 1.0 / 60;

    private readonly Devices devices;
    private bool isClosed;

    public EngineHost(Devices devices, HostOptions options)
    {
        this.devices = devices;
        Generation++;
        IsHeadless = this is HeadlessHost;
        TypeTable.Register(typeof(EngineHost).Assembly);
        foreach (var assembly in options.Assemblies) TypeTable.Register(assembly);
        App.Reset(devices.Platform, options.DataFolder);
        Clock.Reset(options.StartTime);
        Chance.Reset(options.Seed);
        World.Reset();
        Routine.Reset();
        DelayedCall.Reset();
        Services.Reset(devices, options);
    }

    /// <summary>Grows with each host; what is static compares it to know that it belongs to an ended one.</summary>
    internal static int Generation { get; private set; }

    internal static bool IsHeadless { get; private set; }

    public bool WantsToQuit => App.WantsToQuit;

    /// <summary>Off, frames go on without being drawn.</summary>
    public bool IsSeen { get => Painter.IsSeen; set => Painter.IsSeen = value; }

    /// <summary>Whether frames leave their picture to <see cref="Draw"/>, which shows everything on its way from the frame before.</summary>
    public bool DrawsBetween { get => InBetween.IsOn; set => InBetween.IsOn = value; }

    /// <summary>One frame of the given real length; where frames do not begin at even times, it says by how much it is late.</summary>
    public void Frame(double seconds, double lateness = 0)
    {
        if (seconds > LongestFrame)
        {
            seconds = UsualFrame;
            App.Stalled.Raise();
        }

        Clock.Advance(seconds);
        Services.ReadInput(devices, lateness);
        World.ContinueLoading();
        Services.StepPhysics();
        World.RunPendingStarts();
        World.RunUpdates();
        World.RunPendingStarts();
        Services.AdvanceTweens();
        Routine.RunDue();
        DelayedCall.RunDue();
        World.RunLateUpdates();
        World.RunPendingStarts();
        Services.Show();
        Routine.RunEndOfFrame();
        World.FinishDestroyed();
    }

    /// <summary>Draws a picture between the last two frames: at 0 everything stands as in the first of them, at 1 as in the second.</summary>
    public void Draw(float share) => InBetween.Show(share);

    /// <summary>Tells the game that its window went to the back or came forward.</summary>
    public void SetPaused(bool paused)
    {
        if (App.IsPaused == paused) return;
        App.IsPaused = paused;
        App.Paused.Raise(paused);
        if (paused) Services.Save();
    }

    /// <summary>Pause notice, end of all scenes, preferences written.</summary>
    public void Close()
    {
        if (isClosed) return;
        isClosed = true;
        SetPaused(true);
        App.Quitting.Raise();
        World.Close();
        SoundOutput.Stop();
        Services.Save();
    }

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}
