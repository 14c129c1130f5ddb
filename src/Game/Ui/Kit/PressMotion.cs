namespace Segno.Game;

/// <summary>Makes a button grow under the mouse and shrink while it is pressed, and plays the sound of the button.</summary>
public sealed class PressMotion : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private const float PressedScale = 0.94f;
    private const float HoveredScale = 1.04f;

    private Vector3 restScale = Vector3.One;
    private Tween? tween;
    private bool isHeard;
    private bool isHovered;

    private bool CanReact => SceneObject.Get<Control>() is { CanReact: true };

    void IPointerDown.PointerDown(PointerEvent e)
    {
        if (!CanReact) return;
        MoveTo(PressedScale, Style.Quick / 2);
        Answer();
        isHeard = true;
    }

    void IPointerUp.PointerUp(PointerEvent e) => MoveTo(isHovered ? HoveredScale : 1, Style.Quick);

    void IPointerEnter.PointerEnter(PointerEvent e)
    {
        isHovered = CanReact;
        if (isHovered) MoveTo(HoveredScale, Style.Quick);
    }

    void IPointerExit.PointerExit(PointerEvent e)
    {
        if (isHovered) MoveTo(1, Style.Quick);
        isHovered = false;
    }

    protected override void Awake()
    {
        restScale = Transform.LocalScale;
        if (SceneObject.Get<Button>() is { } button) Listen(button.Clicked, OnClicked);
    }

    protected override void OnDisable()
    {
        tween?.Kill();
        isHovered = false;
        Transform.LocalScale = restScale;
    }

    // Also called after a press with a key, for which `PointerDown` has played no sound.
    private void OnClicked()
    {
        if (!isHeard) Answer();
        isHeard = false;
    }

    // Plays the sound of the button. Back buttons have a sound of their own, unless they are the first choice of a panel.
    private void Answer() => UiSounds.Play(SceneObject.Get<BackButton>() is null || SceneObject.Get<FirstChoice>() is not null ? UiSound.Click : UiSound.Back);

    private void MoveTo(float scale, float seconds)
    {
        tween?.Kill();
        tween = Tween.Scale(this, Transform, restScale * scale, seconds).SetEase(Style.Landing).SetRealTime();
    }
}
