namespace Segno.Game;

/// <summary>Lets a button yield under the finger and come back, and answer with its sound.</summary>
public sealed class PressMotion : Component, IPointerDown, IPointerUp
{
    private const float PressedScale = 0.94f;

    private Vector3 restScale = Vector3.One;
    private Tween? tween;
    private bool isHeard;

    void IPointerDown.PointerDown(PointerEvent e)
    {
        if (SceneObject.Get<Control>() is not { CanReact: true }) return;
        MoveTo(PressedScale, Style.Quick / 2);
        Answer();
        isHeard = true;
    }

    void IPointerUp.PointerUp(PointerEvent e) => MoveTo(1, Style.Quick);

    protected override void Awake()
    {
        restScale = Transform.LocalScale;
        if (SceneObject.Get<Button>() is { } button) Listen(button.Clicked, OnClicked);
    }

    protected override void OnDisable()
    {
        tween?.Kill();
        Transform.LocalScale = restScale;
    }

    // Keys press without a touch.
    private void OnClicked()
    {
        if (!isHeard) Answer();
        isHeard = false;
    }

    // The main button of a panel goes on, also where the back key presses it.
    private void Answer() => UiSounds.Play(SceneObject.Get<BackButton>() is null || SceneObject.Get<FirstChoice>() is not null ? UiSound.Click : UiSound.Back);

    private void MoveTo(float scale, float seconds)
    {
        tween?.Kill();
        tween = Tween.Scale(this, Transform, restScale * scale, seconds).SetEase(Style.Landing).SetRealTime();
    }
}
