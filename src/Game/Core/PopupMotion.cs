namespace Segno.Game;

/// <summary>Plays an animation when its popup is switched on, and another one before the popup switches itself off.</summary>
public sealed class PopupMotion : Component
{
    private Routine? closing;

    [Authored] public Animator? animationController { get; set; }

    /// <summary>Names of the animations.</summary>
    [Authored] public string animationShow { get; set; } = "Show";
    [Authored] public string animationHide { get; set; } = "Hide";

    /// <summary>Seconds that the popup takes to go.</summary>
    public float TimeHide() => animationController.OrNone()?.LengthOf(animationHide) ?? 0;

    public void PlayShow() => animationController.OrNone()?.Play(animationShow);

    public void PlayHide()
    {
        if (animationController.OrNone() is not { } animator) return;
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
