namespace Segno.Game;

/// <summary>Makes its object pulse slowly, in its size or in its opacity.</summary>
public sealed class Breathing : Component
{
    private const float Seconds = 1.1f;

    private Vector3 restScale;
    private Tween? tween;

    [Authored] public float FaintAlpha = 0.6f;

    /// <summary>How much the object grows, as a share of its size. If the value is 0, the opacity pulses instead.</summary>
    [Authored] public float Growth;

    protected override void Awake() => restScale = Transform.LocalScale;

    protected override void OnEnable()
    {
        if (Growth > 0) tween = Tween.Scale(this, Transform, restScale * (1 + Growth), Seconds);
        else if (SceneObject.Get<Graphic>() is { } graphic)
        {
            graphic.Color = graphic.Color.WithAlpha(1);
            tween = Tween.Alpha(this, graphic, FaintAlpha, Seconds);
        }

        tween?.SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
    }

    protected override void OnDisable()
    {
        tween?.Kill();
        Transform.LocalScale = restScale;
    }
}
