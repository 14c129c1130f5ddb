namespace Segno.Game;

/// <summary>Turns a 3D model in the interface slowly from side to side.</summary>
internal sealed class Sway : Component
{
    private const float Angle = 26;
    private const float Seconds = 2.2f;

    private Tween? motion;

    protected override void OnEnable()
    {
        Transform.LocalEulerAngles = new(0, -Angle, 0);
        motion = Tween.LocalRotation(this, Transform, new Vector3(0, Angle, 0), Seconds).SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
    }

    protected override void OnDisable() => motion?.Kill();
}
