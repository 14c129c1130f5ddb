using System.Collections;

namespace Segno.Engine;

/// <summary>
/// A coroutine: a method that can run in steps over several frames. It can yield null to wait for the next frame, a <see cref="Wait"/>, another
/// routine or any <see cref="IWait"/>.
/// </summary>
public sealed class Routine : IWait
{
    private static readonly List<Routine> All = [];
    private static long endOfFramePass;

    private readonly Component? owner;
    private readonly IEnumerator steps;
    private IWait? wait;

    // The nested routine for which this routine waits. It is stopped together with this one.
    private Routine? inner;
    private bool isStepping;
    private bool waitsForEndOfFrame;
    private long waitingSince;

    private Routine(Component? owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; }

    bool IWait.IsOver => !IsRunning;

    /// <summary>Ends the routine. Its finally and using blocks still run.</summary>
    public void Stop()
    {
        IsRunning = false;
        inner?.Stop();
        if (!isStepping) Release();
    }

    public static void StopAll(Component owner)
    {
        if (owner.Routines is null) return;
        foreach (var routine in owner.Routines) routine.Stop();
        owner.Routines.Clear();
    }

    /// <summary>Starts a routine that belongs to no component. It runs until it is over or is stopped.</summary>
    public static Routine RunForever(IEnumerator steps) => Start(null, steps);

    internal static Routine Start(Component? owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner is not null)
        {
            if (owner.IsGone || !owner.SceneObject.IsOn) return routine;
            owner.Routines ??= [];
            owner.Routines.RemoveAll(static other => !other.IsRunning);
            owner.Routines.Add(routine);
        }

        routine.IsRunning = true;
        All.Add(routine);
        routine.Step();
        return routine;
    }

    internal static void RunDue()
    {
        for (var i = 0; i < All.Count; i++)
            if (!All[i].waitsForEndOfFrame && Clock.FrameCount > All[i].waitingSince) All[i].Step();
        All.RemoveAll(static routine => !routine.IsRunning);
    }

    internal static void RunEndOfFrame()
    {
        endOfFramePass++;
        for (var i = 0; i < All.Count; i++)
            if (All[i].waitsForEndOfFrame && endOfFramePass > All[i].waitingSince) All[i].Step();
    }

    internal static void Reset()
    {
        All.Clear();
        endOfFramePass = 0;
    }

    private void Step()
    {
        if (owner is { IsGone: true }) Stop();
        if (!IsRunning) return;
        bool goesOn;
        try
        {
            // The condition can be any code of the game, so its exceptions are caught, too.
            if (wait is { IsOver: false }) return;
            isStepping = true;
            goesOn = steps.MoveNext();
        }
        catch (Exception exception)
        {
            Tell(exception);
            goesOn = false;
        }

        isStepping = false;
        if (!goesOn) IsRunning = false;
        if (!IsRunning)
        {
            Release();
            return;
        }

        inner = steps.Current is IEnumerator next ? Start(owner, next) : null;
        wait = inner ?? steps.Current as IWait;
        waitsForEndOfFrame = ReferenceEquals(wait, Wait.EndOfFrame);
        waitingSince = waitsForEndOfFrame ? endOfFramePass : Clock.FrameCount;
    }

    private void Release()
    {
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception exception) { Tell(exception); }
    }

    private void Tell(Exception exception) =>
        Log.Caught(exception, "routine" + (owner is null ? "" : $" of {owner.GetType().Name} on {owner.SceneObject.Path}"));
}
