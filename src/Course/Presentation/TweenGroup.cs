namespace Segno.Game;

/// <summary>Tweens that form one change. They can begin at a later position, and can wait for the start of the run.</summary>
internal sealed class TweenGroup
{
    private readonly List<Tween> tweens = [];
    private Signal? start;

    /// <summary>Position of the change in seconds; 0 without tweens.</summary>
    public float Elapsed => tweens.Count > 0 ? tweens[0].Elapsed : 0;

    /// <summary>Progress of the change, 0 to 1; 1 while nothing plays.</summary>
    public float Share => tweens.Count > 0 && tweens[0].IsPlaying ? Maths.SafeRatio(tweens[0].Elapsed, tweens[0].Duration) : 1;

    public void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Shows the change at `time` seconds. Then continues it immediately, or when the focused level starts.</summary>
    public void Begin(float time, bool startsWithLevel, Action completed)
    {
        if (tweens.Count == 0) return;
        start = startsWithLevel && LevelsController.Focus.OrNull() is { } level ? level.OnStart : null;
        foreach (var tween in tweens) tween.GoTo(time, play: start is null);
        start?.Add(Play);

        // A change without a duration is already at its end. Complete it now, so that its tweens do not overwrite newer values later.
        if (tweens[0].Duration > 0) tweens[0].OnComplete(completed);
        else completed();
    }

    public void Play()
    {
        foreach (var tween in tweens) tween.Play();
        Forget();
    }

    public void Pause()
    {
        foreach (var tween in tweens) tween.Pause();
    }

    /// <summary>Stops all tweens and keeps the current values.</summary>
    public void Kill()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
        Forget();
    }

    private void Forget()
    {
        start?.Remove(Play);
        start = null;
    }
}
