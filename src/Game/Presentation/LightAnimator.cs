namespace Segno.Game.Moments;

/// <summary>Lets the light on its object swell, or go out, at a moment of the song.
/// It keeps a namespace of its own: flickering lights have a type of this name, too.</summary>
public sealed class LightAnimator : TimeAnimator
{
    private Light? _light;
    private Tween? tween;

    [Authored] public float intensityDuration = 1;

    /// <summary>Before the moment, and behind it.</summary>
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
