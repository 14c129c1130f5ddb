namespace Segno.Game;

/// <summary>
/// Changes <see cref="Quality.ShadowDistance"/> from its trigger time in the song until the component is disabled. This has no visible effect,
/// because the engine draws no shadows.
/// </summary>
public sealed class ShadowDistanceAnimator : TimeAnimator
{
    private float savedShadowDistance;

    /// <summary>Seconds by which the change comes earlier if <see cref="TimeAnimator.OffsetDuration"/> is set.</summary>
    [Authored] public float duration;
    [Authored] public float finalShadowDistance;

    protected override void OnEnable()
    {
        if (EnvColorEffect.INSTANCE is { } colors) savedShadowDistance = colors.initShadowDistance;
        delayDuration = duration;
        base.OnEnable();
    }

    // Passes `false`, so that the base class informs its listeners immediately.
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
