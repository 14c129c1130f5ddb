namespace Segno.Game;

/// <summary>Changes the speed of the game and adapts the physics step.</summary>
public sealed class TimeEffects : Singleton<TimeEffects>
{
    public const float FixedTimeProjectConst = 0.02f;

    private Tween? timeScaleTween;

    /// <summary>The duration of a physics step in seconds at normal speed.</summary>
    public float FixedTimeConst { get; set; } = FixedTimeProjectConst;

    public static TimeEffects INSTANCE => Instance;

    public float timeScale
    {
        get => Clock.TimeScale;
        set
        {
            Clock.TimeScale = value;
            // At speed 0 no physics steps run, so their last duration is kept.
            if (value > 0) Clock.PhysicsStep = FixedTimeConst * value;
        }
    }

    public void ScaleTo(float scale) => timeScale = scale;

    /// <summary>Stops the game. Also cancels a running change of speed, which would start the game again.</summary>
    public void Stop()
    {
        timeScaleTween?.Kill();
        timeScaleTween = null;
        timeScale = 0;
    }

    public void ScaleTo(float scale, float duration, Ease ease)
    {
        timeScaleTween?.Kill();
        // While the game time is stopped, a tween based on it would never advance. Use real time instead.
        var isStopped = Clock.TimeScale <= 0;
        timeScaleTween = Tween.Value(null, () => timeScale, value => timeScale = value, scale, duration)
            .SetEase(ease).SetRealTime(isStopped).OnComplete(() => timeScaleTween = null);
    }
}
