namespace Segno.Engine;

/// <summary>Calls a method after some seconds of game time, once or repeatedly.</summary>
public sealed class DelayedCall
{
    private static readonly List<DelayedCall> Waiting = [];

    private readonly Component? owner;
    private readonly Action call;
    private readonly float interval;
    private readonly bool repeats;
    private double due;

    private DelayedCall(Component? owner, float seconds, Action call, bool repeats)
    {
        this.owner = owner;
        this.call = call;
        this.repeats = repeats;
        interval = Math.Max(seconds, 0);
        due = Clock.Time + interval;
        IsPending = true;
    }

    public bool IsPending { get; private set; }

    public void Cancel() => IsPending = false;

    /// <summary>Calls a method after some seconds, for code that is no component. The call always comes after `Start` has returned.</summary>
    public static DelayedCall Start(float seconds, Action call) => Start(null, seconds, call, false);

    /// <summary>Cancels all pending calls of this method by this component.</summary>
    public static void Cancel(Component owner, Action call)
    {
        foreach (var waiting in Waiting)
            if (ReferenceEquals(waiting.owner, owner) && waiting.call.Equals(call)) waiting.Cancel();
    }

    public static void CancelAll(Component owner)
    {
        foreach (var waiting in Waiting)
            if (ReferenceEquals(waiting.owner, owner)) waiting.Cancel();
    }

    public static bool IsWaiting(Component owner, Action call) =>
        Waiting.Exists(waiting => waiting.IsPending && ReferenceEquals(waiting.owner, owner) && waiting.call.Equals(call));

    internal static DelayedCall Start(Component? owner, float seconds, Action call, bool repeats)
    {
        var started = new DelayedCall(owner, seconds, call, repeats);
        Waiting.Add(started);
        return started;
    }

    internal static void RunDue()
    {
        // Reads the count only once, so that calls that are added in this loop wait for the next frame.
        var count = Waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var waiting = Waiting[i];
            if (waiting.owner is { IsGone: true }) waiting.Cancel();
            if (!waiting.IsPending || Clock.Time < waiting.due || waiting.repeats && Clock.FrameTime == 0) continue;
            if (waiting.repeats) waiting.due = Math.Max(waiting.due + waiting.interval, Clock.Time);
            else waiting.IsPending = false;
            try { waiting.call(); }
            catch (Exception exception)
            {
                Log.Caught(exception, "delayed call" + (waiting.owner is { } owner ? $" of {owner.GetType().Name} on {owner.SceneObject.Path}" : ""));
            }
        }

        Waiting.RemoveAll(static waiting => !waiting.IsPending);
    }

    internal static void Reset() => Waiting.Clear();
}
