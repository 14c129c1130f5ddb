namespace Segno.Engine;

/// <summary>
/// Runs the game frame by frame. A new host resets the engine's static state, so that a second game can start in the same process.
/// </summary>
public class EngineHost : IDisposable
{
    private const double MaxFrame = 0.5;
    private const double DefaultFrame = 1.0 / 60;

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

    /// <summary>The number of hosts so far. Static state compares it to find out whether it belongs to an earlier game.</summary>
    internal static int Generation { get; private set; }

    internal static bool IsHeadless { get; private set; }

    public bool WantsToQuit => App.WantsToQuit;

    /// <summary>Whether frames are drawn.</summary>
    public bool IsSeen { get => Painter.IsSeen; set => Painter.IsSeen = value; }

    /// <summary>Whether <see cref="Draw"/> shows the frames, with positions interpolated between the last two.</summary>
    public bool DrawsBetween { get => InBetween.IsOn; set => InBetween.IsOn = value; }

    /// <summary>Runs one frame. `seconds` is its length in real time. `lateness` is how many seconds later than planned it starts.</summary>
    public void Frame(double seconds, double lateness = 0)
    {
        if (seconds > MaxFrame)
        {
            seconds = DefaultFrame;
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

    /// <summary>Draws the game at a moment between the last two frames: 0 is the first of them, 1 the second.</summary>
    public void Draw(float share) => InBetween.Show(share);

    /// <summary>Informs the game that its window has lost (true) or regained (false) the focus. The preferences are saved when it is lost.</summary>
    public void SetPaused(bool paused)
    {
        if (App.IsPaused == paused) return;
        App.IsPaused = paused;
        App.Paused.Raise(paused);
        if (paused) Services.Save();
    }

    /// <summary>Pauses the game, destroys all scenes and saves the preferences.</summary>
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
