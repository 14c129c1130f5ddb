namespace Segno.Game.Moments;

/// <summary>
/// Changes the intensity of the light on its object at its trigger time in the song. It has its own namespace, because another component has the same
/// name.
/// </summary>
public sealed class LightAnimator : TimeAnimator
{
    private Light? _light;
    private Tween? tween;

    [Authored] public float intensityDuration = 1;

    /// <summary>The intensity before the trigger time (X) and after it (Y).</summary>
    [Authored] public Vector2 intensity;

    [SceneCallable]
    public void ChangeIntensity()
    {
        if (_light == null) return;
        tween?.Kill();
        tween = Tween.Intensity(this, _light, intensity.Y, intensityDuration).OnComplete(StopTweens);
    }

    public void StopTweens()
    {
        tween?.Kill();
        tween = null;
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        StopTweens();
        OnEnable();
    }

    protected override void Awake() => _light = SceneObject.Get<Light>();

    protected override void OnEnable()
    {
        if (_light != null) _light.Intensity = intensity.X;
        base.OnEnable();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        ChangeIntensity();
    }
}
