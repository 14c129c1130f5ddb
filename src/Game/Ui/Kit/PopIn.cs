namespace Segno.Game;

/// <summary>Lets its object spring up when it comes to be seen.</summary>
public sealed class PopIn : Component
{
    private Vector3 restScale;
    private Tween? tween;

    /// <summary>Seconds after that.</summary>
    [Authored] public float Delay;

    protected override void Awake() => restScale = Transform.LocalScale;

    protected override void OnEnable()
    {
        Transform.LocalScale = Vector3.Zero;
        tween = Tween.Scale(this, Transform, restScale, Style.Normal).SetEase(Ease.OutBack).SetDelay(Delay).SetRealTime();
    }

    protected override void OnDisable()
    {
        tween?.Kill();
        Transform.LocalScale = restScale;
    }
}
