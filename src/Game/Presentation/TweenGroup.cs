namespace Segno.Game;

/// <summary>Tweens that make up one change: they begin part-way, may wait for the start of the run, and end together.</summary>
internal sealed class TweenGroup
{
    private readonly List<Tween> tweens = [];
    private Signal? start;

    /// <summary>Seconds that the change has come.</summary>
    public float Elapsed => tweens.Count > 0 ? tweens[0].Elapsed : 0;

    /// <summary>1 while nothing plays.</summary>
    public float Share => tweens.Count > 0 && tweens[0].IsPlaying ? Maths.SafeRatio(tweens[0].Elapsed, tweens[0].Duration) : 1;

    public void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Shows the change as it is after some seconds, and lets it go on now or when the focused level starts.</summary>
    public void Begin(float time, bool startsWithLevel, Action completed)
    {
        if (tweens.Count == 0) return;
        start = startsWithLevel && LevelsButtonsController.FocusedLevel.OrNone() is { } level ? level.OnStart : null;
        foreach (var tween in tweens) tween.GoTo(time, play: start is null);
        start?.Add(Play);

        // A tween without a duration is done, and must not write once more when others have changed the value by then.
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

    /// <summary>Stops everything where it is.</summary>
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
