namespace Segno.Engine;

/// <summary>Runs the game frame by frame. A new host starts a new game, even in the same process.</summary>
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
        LevelBudget.Reset();
        Routine.Reset();
        DelayedCall.Reset();
        Services.Reset(devices, options);
    }

    /// <summary>The number of hosts that were created. Singletons compare it to find out whether their instance belongs to an earlier game.</summary>
    internal static int Generation { get; private set; }

    internal static bool IsHeadless { get; private set; }

    public bool WantsToQuit => App.WantsToQuit;

    /// <summary>Whether frames are drawn.</summary>
    public bool IsSeen { get => Painter.IsSeen; set => Painter.IsSeen = value; }

    /// <summary>Whether frame interpolation is on. Then <see cref="Draw"/> shows the game at moments between two frames.</summary>
    public bool DrawsBetween { get => InBetween.IsOn; set => InBetween.IsOn = value; }

    /// <summary>Runs one frame. `seconds` is the length of the frame, `lateness` the delay with which it starts, in seconds.</summary>
    public void Frame(double seconds, double lateness = 0)
    {
        if (seconds > MaxFrame)
        {
            seconds = DefaultFrame;
            App.Stalled.Raise();
        }

        Clock.Advance(seconds);
        LevelBudget.BeginFrame();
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
        LevelBudget.BeginDrawing();
        Services.Show();
        LevelBudget.EndDrawing();
        Routine.RunEndOfFrame();
        World.FinishDestroyed();
    }

    /// <summary>Shows the game at a moment between the last two frames. 0 is the earlier frame, 1 the later one.</summary>
    public void Draw(float share) => InBetween.Show(share);

    /// <summary>Pauses the game if `paused` is true; otherwise continues it. A pause also saves the preferences.</summary>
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
