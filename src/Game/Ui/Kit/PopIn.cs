namespace Segno.Game;

/// <summary>Makes its object pop up each time it appears.</summary>
public sealed class PopIn : Component
{
    private Vector3 restScale;
    private Tween? tween;

    /// <summary>The delay in seconds after the object has appeared.</summary>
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
