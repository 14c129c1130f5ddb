namespace Segno.Game;

/// <summary>A pulsing dot that tells the player about something new.</summary>
public sealed class RedDot : Component
{
    private const float Largest = 1.5f;
    private const float Seconds = 0.5f;

    private Tween? pulse;

    protected override void OnEnable() =>
        pulse = Tween.Scale(this, Transform, Largest, Seconds).SetEase(Ease.InSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();

    protected override void OnDisable()
    {
        pulse?.Kill();
        Transform.LocalScale = Vector3.One;
    }
}
