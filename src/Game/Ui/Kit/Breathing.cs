namespace Segno.Game;

/// <summary>Lets what is drawn on its object grow fainter and clearer, slowly, for ever.</summary>
public sealed class Breathing : Component
{
    private const float Seconds = 1.1f;

    private Tween? tween;

    [Authored] public float FaintAlpha = 0.6f;

    protected override void OnEnable()
    {
        if (SceneObject.Get<Graphic>() is not { } graphic) return;
        graphic.Color = graphic.Color.WithAlpha(1);
        tween = Tween.Alpha(this, graphic, FaintAlpha, Seconds).SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
    }

    protected override void OnDisable() => tween?.Kill();
}
