using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// An animation of a value. It starts automatically, and reads its start value just before the first change. It ends without callbacks when its owner or
/// target is destroyed.
/// </summary>
public abstract partial class Tween : IWait
{
    private readonly Component? owner;
    private readonly object? target;
    private Ease ease;
    private Curve? curve;
    private int loops = 1;
    private LoopKind loopKind;
    private bool isRealTime;
    private Action? onStart;
    private Action? onPlay;
    private Action? onUpdate;
    private Action? onStep;
    private Action? onComplete;
    private Action? onRewind;
    private Action? onKill;

    private protected Tween(Component? owner, object? target, float seconds)
    {
        this.owner = owner;
        this.target = target;
        Length = seconds > 0 ? seconds : 0;
        IsPlaying = true;
        TweenPass.Add(this);
    }

    // The following methods are settings. Call them before the tween starts to run.
    public Tween SetDelay(float seconds)
    {
        Delay = seconds > 0 ? seconds : 0;
        return this;
    }

    public Tween SetEase(Ease ease)
    {
        this.ease = ease;
        curve = null;
        return this;
    }

    public Tween SetEase(Curve curve)
    {
        this.curve = curve;
        return this;
    }

    /// <summary>Sets the number of loops. -1 is endless, and 0 counts as 1.</summary>
    public Tween SetLoops(int loops, LoopKind kind = LoopKind.Restart)
    {
        this.loops = loops == 0 ? 1 : loops;
        loopKind = kind;
        return this;
    }

    /// <summary>Mixes colours as <see cref="Color.Blend"/> does, so that they do not pass through grey. Only for tweens of colours.</summary>
    public virtual Tween BlendPerceptually() => this;

    public Tween SetRealTime(bool realTime = true)
    {
        isRealTime = realTime;
        return this;
    }

    /// <summary>Starts from this value instead of the current one.</summary>
    public Tween SetFrom(Vector4 value)
    {
        StartFrom(value);
        return this;
    }

    public Tween SetFrom(float value) => SetFrom(new Vector4(value));

    // The following methods set callbacks. A new callback replaces the old one, and null removes it.
    public Tween OnStart(Action? call)
    {
        onStart = call;
        return this;
    }

    /// <summary>Called each time the tween starts or continues.</summary>
    public Tween OnPlay(Action? call)
    {
        onPlay = call;
        return this;
    }

    public Tween OnUpdate(Action? call)
    {
        onUpdate = call;
        return this;
    }

    /// <summary>Called when one or more loops have ended while the tween plays forwards.</summary>
    public Tween OnStep(Action? call)
    {
        onStep = call;
        return this;
    }

    public Tween OnComplete(Action? call)
    {
        onComplete = call;
        return this;
    }

    /// <summary>Called when the tween has returned to its start, by playing backwards or by <see cref="Rewind"/>.</summary>
    public Tween OnRewind(Action? call)
    {
        onRewind = call;
        return this;
    }

    public Tween OnKill(Action? call)
    {
        onKill = call;
        return this;
    }

    // The following methods control the tween. They can also be called in callbacks and after the end. If the tween is part of a sequence, only `KillAll`
    // has an effect.

    /// <summary>Plays or continues the tween forwards.</summary>
    public void Play()
    {
        if (!IsFree) return;
        IsBackwards = false;
        if (IsComplete && position >= Total) return;
        IsComplete = false;
        Resume();
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Plays the tween backwards to its start.</summary>
    public void PlayBackwards()
    {
        if (!IsFree) return;
        Forget();
        IsComplete = false;
        IsBackwards = true;
        Resume();
    }

    /// <summary>Sets the tween to its start and pauses it.</summary>
    public void Rewind(bool withDelay = true)
    {
        if (!IsFree) return;
        var wasAway = position > 0 || IsComplete;
        GoBack(withDelay);
        IsPlaying = false;
        if (wasAway) Call(onRewind);
    }

    public void Restart(bool withDelay = true)
    {
        if (!IsFree) return;
        GoBack(withDelay);
        Resume();
    }

    /// <summary>Sets the tween to a time in seconds after its delay. It pauses there unless `play` is true.</summary>
    public void GoTo(float seconds, bool play = false)
    {
        if (!IsFree) return;
        Forget();
        IsComplete = IsBackwards = false;
        isPastDelay = true;
        placedIn = Clock.FrameCount;
        MoveTo(Math.Clamp(seconds, 0, Total), isSilent: true);
        if (play) Resume();
        else IsPlaying = false;
    }

    /// <summary>Sets the tween to its end and runs the callbacks. Does nothing if <see cref="DurationWithLoops"/> is infinite.</summary>
    public void Complete()
    {
        if (!IsFree || IsComplete || double.IsInfinity(Total)) return;
        IsBackwards = false;
        isPastDelay = true;
        MoveTo(Total, isSilent: false);
        happened |= TweenEvents.Complete;
        Raise();
    }

    /// <summary>Ends the tween. If `complete` is true, calls <see cref="Complete"/> first; otherwise the value stays as it is.</summary>
    public void Kill(bool complete = false)
    {
        if (leader is null) KillNow(complete);
    }

    public bool IsAlive => !isKilled && !IsOrphan;
    public bool IsPlaying { get; private set; }
    public bool IsBackwards { get; private set; }
    public bool IsComplete { get; private set; }

    /// <summary>The elapsed seconds in the current loop, without the delay.</summary>
    public float Elapsed
    {
        get
        {
            LoopAt(position, out var time);
            return (float)time;
        }
    }

    public float Delay { get; private set; }
    public float Duration => (float)Length;

    /// <summary>The length of all loops in seconds. For an endless tween, this is infinite, or 0 if its loops have no length.</summary>
    public float DurationWithLoops => (float)Total;
    public int LoopsDone { get; private set; }

    bool IWait.IsOver => !IsAlive || IsComplete || IsBackwards && !IsPlaying;

    /// <summary>Kills the unfinished tweens of the target.</summary>
    public static void KillAll(object target, bool complete = false)
    {
        if (TweenPass.On(target) is not { } found) return;
        foreach (var tween in found) tween.KillNow(complete);
    }

    /// <summary>Returns the targets of the playing tweens, or of the paused ones, for debugging.</summary>
    public static IEnumerable<object> Targets(bool ofPaused) =>
        TweenPass.All(ofPaused).Where(static tween => tween.IsAlive).Select(static tween => tween.target).OfType<object>();

    public static bool IsAnyOn(object target) => TweenPass.On(target) is not null;
}
