namespace Segno.Game;

/// <summary>Plays an animation when its popup becomes active, and a second animation before the popup closes.</summary>
public sealed class PopupMotion : Component
{
    private Routine? closing;

    [Authored] public Animator? animationController { get; set; }

    [Authored] public string animationShow { get; set; } = "Show";
    [Authored] public string animationHide { get; set; } = "Hide";

    /// <summary>Returns the length of the closing animation in seconds.</summary>
    public float TimeHide() => animationController.OrNull()?.LengthOf(animationHide) ?? 0;

    public void PlayShow() => animationController.OrNull()?.Play(animationShow);

    public void PlayHide()
    {
        if (animationController.OrNull() is not { } animator) return;
        animator.Play(animationHide);
        closing = Run(ClosePopUP(TimeHide()));
    }

    protected override void OnEnable() => PlayShow();

    protected override void OnDisable() => closing?.Stop();

    private IEnumerator ClosePopUP(float time)
    {
        yield return Wait.Seconds(time);
        SceneObject.IsActive = false;
    }
}
