/*
 * Moves a model with two endless tweens, one for its angles and one for its position. Awake stores
 * the pose that both start from; Show swings away from it and Hide glides back to it. Both first
 * kill the running tweens, so that no two of them write to the same value.
 */
namespace Segno.Game;

/// <summary>Lets the model of the focused level float and swing slowly.</summary>
public sealed class PreviewMotion : Component
{
    private const float Swing = 12;
    private const float SwingSeconds = 4.5f;
    private const float Rise = 0.14f;
    private const float RiseSeconds = 2;

    /// <summary>
    /// Read once in Awake. Reading it again in the middle of a swing would shift the rest pose a
    /// little each time.
    /// </summary>
    private Vector3 restAngles;
    private Vector3 restPlace;
    private Tween? turn;
    private Tween? rise;

    [SceneCallable]
    public void Show()
    {
        Stop();
        // Yoyo runs between the rest angle and 12 degrees beyond it, so the model turns to one
        // side only.
        turn = Tween.LocalRotation(this, Transform, restAngles + new Vector3(0, Swing, 0), SwingSeconds)
            .SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
        rise = Tween.LocalPosition(this, Transform, restPlace + new Vector3(0, Rise, 0), RiseSeconds)
            .SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
    }

    [SceneCallable]
    public void Hide()
    {
        Stop();
        turn = Tween.LocalRotation(this, Transform, restAngles, Style.Slow).SetEase(Style.Landing).SetRealTime();
        rise = Tween.LocalPosition(this, Transform, restPlace, Style.Slow).SetEase(Style.Landing).SetRealTime();
    }

    protected override void Awake() => (restAngles, restPlace) = (Transform.LocalEulerAngles, Transform.LocalPosition);

    private void Stop()
    {
        turn?.Kill();
        rise?.Kill();
    }
}
