namespace Segno.Game;

/// <summary>Lets what is drawn on its object grow fainter and clearer, or larger and smaller, slowly, for ever.</summary>
public sealed class Breathing : Component
{
    private const float Seconds = 1.1f;

    private Vector3 restScale;
    private Tween? tween;

    [Authored] public float FaintAlpha = 0.6f;

    /// <summary>By how much of its size it swells; then its colour stays as it is.</summary>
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
