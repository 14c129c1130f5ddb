namespace Segno.Game;

/// <summary>Changes the distance up to which shadows are drawn, from a moment of the song until the component is disabled. A reset keeps the distance.</summary>
public sealed class ShadowDistanceAnimator : TimeAnimator
{
    private float savedShadowDistance;

    /// <summary>With <see cref="TimeAnimator.OffsetDuration"/> the change comes by so many seconds earlier.</summary>
    [Authored] public float duration;
    [Authored] public float finalShadowDistance;

    protected override void OnEnable()
    {
        if (EnvColorEffect.INSTANCE is { } colors) savedShadowDistance = colors.initShadowDistance;
        delayDuration = duration;
        base.OnEnable();
    }

    // What hangs on the moment acts at once, also while the level is being arranged.
    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        Apply(finalShadowDistance);
    }

    protected override void OnDisable()
    {
        Apply(savedShadowDistance);
        base.OnDisable();
    }

    private static void Apply(float distance)
    {
        if (EnvColorEffect.INSTANCE is { } colors) colors.initShadowDistance = distance;
        Quality.ShadowDistance = distance;
    }
}
