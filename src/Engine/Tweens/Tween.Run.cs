using System.Numerics;

namespace Segno.Engine;

// How a tween advances. Its position starts at 0 after the delay, and counts the seconds over all loops.
public abstract partial class Tween
{
    // A position before the start of the tween. 0 cannot mean this, because a tween without a duration also ends at 0.
    private protected const double BeforeStart = -1;

    private const long NeverRun = -1;

    private static long made;

    internal readonly long CreationNumber = ++made;
    internal bool IsListed;

    private double waited;
    private double position;
    private long placedIn = NeverRun;
    private bool isPastDelay;
    private bool hasStartValue;
    private bool hasStarted;
    private bool isResuming = true;
    private bool isKilled;
    private Sequence? leader;
    private int outerRounds;
    private TweenEvents happened;

    [Flags]
    private enum TweenEvents { Play = 1, Update = 2, Step = 4, Complete = 8, Rewind = 16 }

    /// <summary>The length of one loop in seconds.</summary>
    internal double Length { get; private protected set; }

    /// <summary>The length of all loops in seconds. For an endless tween, this is infinite, or 0 if its loops have no length.</summary>
    internal double Total => loops < 0 && Length > 0 ? double.PositiveInfinity : Length * Math.Max(loops, 1);

    internal bool CanGoOn => leader is null && IsAlive && !IsComplete;

    /// <summary>False if there is nothing to play, as in an empty sequence.</summary>
    private protected virtual bool IsFilled => true;

    private bool IsOrphan => owner is { IsGone: true } || target is SceneEntity { IsGone: true };

    private bool IsFree => leader is null && IsAlive;

    /// <summary>Advances by the time of this frame. The callbacks run later, in <see cref="Raise"/>.</summary>
    internal void Advance()
    {
        if (!IsPlaying) return;
        if (IsOrphan)
        {
            EndSilently();
            return;
        }

        double seconds = isRealTime ? Clock.RealFrameTime : Clock.FrameTime;
        if (seconds <= 0 || !IsFilled) return;

        // The tween does not advance in its first frame, nor in a frame in which it was set to a time.
        if (placedIn == NeverRun) placedIn = Clock.FrameCount;
        if (placedIn == Clock.FrameCount) seconds = 0;

        if (IsBackwards)
        {
            MoveTo(position > seconds ? position - seconds : BeforeStart, isSilent: false);
            if (position <= 0) happened |= TweenEvents.Rewind;
            return;
        }

        if (!isPastDelay)
        {
            waited += seconds;
            if (waited < Delay) return;
            seconds = waited - Delay;
            isPastDelay = true;
        }

        MoveTo(Math.Min(position + seconds, Total), isSilent: false);
        if (position >= Total && !isKilled) happened |= TweenEvents.Complete;
    }

    /// <summary>Runs the callbacks that are due. If a callback rewinds or restarts the tween, the remaining ones are dropped.</summary>
    internal void Raise()
    {
        if (happened == 0) return;
        if (!hasStarted && !IsBackwards)
        {
            hasStarted = true;
            Call(onStart);
        }

        if (Take(TweenEvents.Play)) Call(onPlay);
        RaisePieces();
        if (Take(TweenEvents.Update)) Call(onUpdate);
        if (Take(TweenEvents.Step)) Call(onStep);
        if (Take(TweenEvents.Complete))
        {
            IsPlaying = false;
            IsComplete = true;
            Call(onComplete);
        }

        if (Take(TweenEvents.Rewind))
        {
            IsPlaying = false;
            Call(onRewind);
        }
    }

    internal virtual void CollectOn(object other, ref List<Tween>? found)
    {
        if (IsAlive && !IsComplete && other.Equals(target)) (found ??= []).Add(this);
    }

    internal void KillNow(bool complete)
    {
        if (complete) Complete();
        if (IsAlive) KillPieces();
        if (!IsAlive) return;
        EndSilently();
        if (!IsComplete) Call(onKill);
    }

    internal virtual void EndSilently()
    {
        isKilled = true;
        IsPlaying = false;
        Forget();
        TweenPass.Forget(this);
    }

    // Sequences use `Follow`, `IsFollowing` and `LeadTo` for their parts.

    /// <summary>Makes the tween a part of a sequence. An endless tween plays one loop there.</summary>
    internal void Follow(Sequence sequence)
    {
        leader = sequence;
        IsPlaying = false;
        if (loops < 0) loops = 1;
        Forget();
        TweenPass.Forget(this);
    }

    internal bool IsFollowing => leader is not null;

    internal void LeadTo(double to, int rounds, bool isSilent)
    {
        outerRounds = rounds;
        if (to < Total) IsComplete = false;
        MoveTo(to, isSilent);
        if (to < 0) isResuming = true;
        if (isSilent || isKilled) return;
        if (to >= Total) happened |= TweenEvents.Complete;
        else if (to < 0) happened |= TweenEvents.Rewind;
    }

    /// <summary>Drops all callbacks that are due.</summary>
    internal virtual void Forget() => happened = 0;

    // Derived tweens override some of the following methods.

    private protected abstract void ReadStart();

    /// <summary>
    /// Writes the value. `share` is the eased progress in the current loop. `rounds` is the number of earlier loops whose change is added to the value.
    /// </summary>
    private protected abstract void Write(float share, int rounds);

    private protected virtual void StartFrom(Vector4 value) { }

    private protected virtual void Show(int loop, double time, bool isSilent) => Write(ShareAt(loop, time), RoundsAt(loop));

    private protected virtual void RaisePieces() { }

    private protected virtual void KillPieces() { }

    private protected float ShareAt(int loop, double time)
    {
        if (time < 0) return 0;
        var share = Length > 0 ? (float)(time / Length) : 1;
        if (loopKind == LoopKind.Yoyo && loop % 2 == 1) share = 1 - share;
        return curve is null ? Easing.Apply(ease, share) : curve.At(share);
    }

    private protected int RoundsAt(int loop) => loopKind == LoopKind.Incremental ? loop + outerRounds * Math.Max(loops, 1) : outerRounds;

    private protected void Call(Action? call)
    {
        if (call is null || IsOrphan) return;
        try { call(); }
        catch (Exception exception) { Report(exception); }
    }

    private void Resume()
    {
        if (IsPlaying) return;
        IsPlaying = isResuming = true;
        TweenPass.Add(this);
    }

    private void GoBack(bool withDelay)
    {
        Forget();
        IsComplete = IsBackwards = false;
        MoveTo(BeforeStart, isSilent: true);
        waited = 0;
        isPastDelay = !withDelay;
        isResuming = true;
        if (placedIn != NeverRun) placedIn = Clock.FrameCount;
    }

    private void MoveTo(double to, bool isSilent)
    {
        var loop = LoopAt(to, out var time);
        var done = to >= Total ? Math.Max(loops, 1) : loop;
        var endsLoop = done > LoopsDone;
        position = Math.Max(to, 0);
        LoopsDone = done;
        if (to < 0 && !hasStartValue) return;
        try
        {
            if (!hasStartValue) ReadStart();
            hasStartValue = true;
            Show(loop, time, isSilent);
        }
        catch (Exception exception)
        {
            // The tween ends here, because it could fail again in every frame.
            Report(exception);
            EndSilently();
        }

        if (isSilent || isKilled) return;
        happened |= TweenEvents.Update;
        if (isResuming) happened |= TweenEvents.Play;
        if (endsLoop) happened |= TweenEvents.Step;
        isResuming = false;
    }

    private int LoopAt(double to, out double time)
    {
        time = to;
        if (to <= 0 && Length > 0 || to < 0) return 0;
        var last = loops < 0 ? int.MaxValue : loops - 1;
        if (Length <= 0) return loops < 0 ? 0 : last;
        var loop = (int)Math.Min(to / Length, last);
        time = to - loop * Length;
        return loop;
    }

    private bool Take(TweenEvents one)
    {
        if ((happened & one) == 0) return false;
        happened &= ~one;
        return true;
    }

    private void Report(Exception exception) =>
        Log.Caught(exception, "tween" + (owner is null ? "" : $" of {owner.GetType().Name} on {owner.SceneObject.Path}"));
}
