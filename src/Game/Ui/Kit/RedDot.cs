namespace Segno.Game;

/// <summary>
/// Calls the player to something that waits for him, and beats as long as it is on. Switch its object on only while there is something to collect
/// or to see behind it, and off as soon as he has been there.
/// </summary>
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
