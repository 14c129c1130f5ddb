using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// A value on its way. It plays by itself from the next tween pass, reads its start value when it first runs, after its delay, and
/// ends silently with its owner or its target. Handles are never used again for another tween.
/// </summary>
public partial class Tween : IWait
{
    // Settings; they may be changed until the tween runs
    public Tween SetDelay(float seconds) => throw new NotImplementedException();
    public Tween SetEase(Ease ease) => throw new NotImplementedException();
    public Tween SetEase(Curve curve) => throw new NotImplementedException();

    /// <summary>-1 loops for ever, 0 counts as 1.</summary>
    public Tween SetLoops(int loops, LoopKind kind = LoopKind.Restart) => throw new NotImplementedException();
    public Tween SetRealTime(bool realTime = true) => throw new NotImplementedException();

    /// <summary>Starts from this value instead of the present one.</summary>
    public Tween SetFrom(Vector4 value) => throw new NotImplementedException();
    public Tween SetFrom(float value) => SetFrom(new Vector4(value));

    // Callbacks; a new one replaces the old, null removes it
    public Tween OnStart(Action? call) => throw new NotImplementedException();

    /// <summary>Each time the tween begins to play or goes on.</summary>
    public Tween OnPlay(Action? call) => throw new NotImplementedException();
    public Tween OnUpdate(Action? call) => throw new NotImplementedException();

    /// <summary>At the end of each loop.</summary>
    public Tween OnStep(Action? call) => throw new NotImplementedException();
    public Tween OnComplete(Action? call) => throw new NotImplementedException();
    public Tween OnRewind(Action? call) => throw new NotImplementedException();
    public Tween OnKill(Action? call) => throw new NotImplementedException();

    // Control; all harmless on a finished tween and inside any callback
    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void PlayBackwards() => throw new NotImplementedException();
    public void Rewind(bool withDelay = true) => throw new NotImplementedException();
    public void Restart(bool withDelay = true) => throw new NotImplementedException();

    /// <summary>Writes the value for a time counted after the delay, at once.</summary>
    public void GoTo(float seconds, bool play = false) => throw new NotImplementedException();

    /// <summary>Jumps to the end and completes; an endless tween stays where it is.</summary>
    public void Complete() => throw new NotImplementedException();

    /// <summary>Stops where it is, without completion.</summary>
    public void Kill(bool complete = false) => throw new NotImplementedException();

    // State
    public bool IsAlive => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
    public bool IsBackwards => throw new NotImplementedException();
    public bool IsComplete => throw new NotImplementedException();

    /// <summary>Seconds into the present loop, without the delay.</summary>
    public float Elapsed => throw new NotImplementedException();
    public float Delay => throw new NotImplementedException();
    public float Duration => throw new NotImplementedException();
    public float DurationWithLoops => throw new NotImplementedException();
    public int LoopsDone => throw new NotImplementedException();

    bool IWait.IsOver => !IsAlive || IsComplete;

    /// <summary>Kills every tween on the target.</summary>
    public static void KillAll(object target, bool complete = false) => throw new NotImplementedException();
    public static bool IsAnyOn(object target) => throw new NotImplementedException();
}

/// <summary>Tweens, pauses and calls one after another or side by side, itself a tween.</summary>
public sealed class Sequence : Tween
{
    public Sequence Append(Tween tween) => throw new NotImplementedException();
    public Sequence Append(Action call) => throw new NotImplementedException();
    public Sequence AppendPause(float seconds) => throw new NotImplementedException();

    /// <summary>Starts together with the last appended one.</summary>
    public Sequence Join(Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float at, Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float at, Action call) => throw new NotImplementedException();
    public Sequence Prepend(Tween tween) => throw new NotImplementedException();
    public Sequence PrependPause(float seconds) => throw new NotImplementedException();
}
