namespace Segno.Game;

/// <summary>Lets a button yield under the finger and come back.</summary>
public sealed class PressMotion : Component, IPointerDown, IPointerUp
{
    private const float PressedScale = 0.94f;

    private Vector3 restScale = Vector3.One;
    private Tween? tween;

    void IPointerDown.PointerDown(PointerEvent e)
    {
        if (SceneObject.Get<Control>() is { CanReact: true }) MoveTo(PressedScale, Style.Quick / 2);
    }

    void IPointerUp.PointerUp(PointerEvent e) => MoveTo(1, Style.Quick);

    protected override void Awake() => restScale = Transform.LocalScale;

    protected override void OnDisable()
    {
        tween?.Kill();
        Transform.LocalScale = restScale;
    }

    private void MoveTo(float scale, float seconds)
    {
        tween?.Kill();
        tween = Tween.Scale(this, Transform, restScale * scale, seconds).SetEase(Style.Landing).SetRealTime();
    }
}
