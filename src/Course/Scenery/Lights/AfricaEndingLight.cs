namespace Segno.Game;

/// <summary>
/// Fades in the light on its object at the trigger time in the song. If the trigger time is 0 or below, the light is on from the start.
/// </summary>
public sealed class AfricaEndingLight : TimeAnimator
{
    private Light? endingLight;
    private Tween? intensityTween;

    [Authored] public float ChangeDuration = 1;
    [Authored] public float finalIntensity;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnEnable();
    }

    public void ChangeIntensity()
    {
        ClearIntensityTween();
        if (endingLight != null) intensityTween = Tween.Intensity(this, endingLight, finalIntensity, ChangeDuration);
    }

    public void ClearIntensityTween() => intensityTween?.Kill();

    protected override void Awake()
    {
        endingLight = SceneObject.Get<Light>();
        base.Awake();
    }

    protected override void OnEnable()
    {
        ClearIntensityTween();
        if (endingLight != null) endingLight.Intensity = TriggerTime <= 0 ? finalIntensity : 0;
        base.OnEnable();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        ChangeIntensity();
    }
}
