namespace Segno.Game;

/// <summary>Changes the pace of the game together with that of its physics.</summary>
public sealed class TimeEffects : Singleton<TimeEffects>
{
    public const float FixedTimeProjectConst = 0.02f;

    private Tween? timeScaleTween;

    /// <summary>Length of a physics step at normal pace.</summary>
    public float FixedTimeConst { get; set; } = FixedTimeProjectConst;

    public static TimeEffects INSTANCE => Instance;

    public float timeScale
    {
        get => Clock.TimeScale;
        set
        {
            Clock.TimeScale = value;
            // Nothing steps while the game stands still; the step must be a usable one when it goes on.
            if (value > 0) Clock.PhysicsStep = FixedTimeConst * value;
        }
    }

    public void ScaleTo(float scale) => timeScale = scale;

    /// <summary>The game stands still; a change of pace that is under way must not set it going again.</summary>
    public void Stop()
    {
        timeScaleTween?.Kill();
        timeScaleTween = null;
        timeScale = 0;
    }

    public void ScaleTo(float scale, float duration, Ease ease)
    {
        timeScaleTween?.Kill();
        // Game time that stands still would never bring itself back.
        var isStopped = Clock.TimeScale <= 0;
        timeScaleTween = Tween.Value(null, () => timeScale, value => timeScale = value, scale, duration)
            .SetEase(ease).SetRealTime(isStopped).OnComplete(() => timeScaleTween = null);
    }
}
