namespace Segno.Game;

/// <summary>Lets the model of the focused level swing slowly, so that one sees that it is a solid thing.</summary>
public sealed class PreviewMotion : Component
{
    private const float Swing = 14;
    private const float Seconds = 4;

    private Vector3 restAngles;
    private Tween? tween;

    [SceneCallable]
    public void Show()
    {
        tween?.Kill();
        Transform.LocalEulerAngles = restAngles;
        tween = Tween.LocalRotation(this, Transform, restAngles + new Vector3(0, Swing, 0), Seconds).SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
    }

    [SceneCallable]
    public void Hide()
    {
        tween?.Kill();
        tween = Tween.LocalRotation(this, Transform, restAngles, Style.Slow).SetEase(Style.Landing).SetRealTime();
    }

    protected override void Awake() => restAngles = Transform.LocalEulerAngles;
}
