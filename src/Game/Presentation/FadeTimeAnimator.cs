namespace Segno.Game;

/// <summary>Covers the picture of a run with a colour at a moment of the song, and uncovers it again.</summary>
public sealed class FadeTimeAnimator : TimeAnimator
{
    [Authored] public float showDuration;
    [Authored] public float hideDuration;
    [Authored] public Color color;

    /// <summary>All is covered: now things can change unseen.</summary>
    [Authored] public Signal onWillHide { get; set; } = new();

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnEnable();
        LevelsController.INSTANCE.hideGamePlayFadeAnimator(0);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        LevelsController.INSTANCE.showGamePlayFadeAnimator(showDuration, hideDuration, color, WillHide);
    }

    private void WillHide()
    {
        if (GameCharacter.Instance is { Started: true }) onWillHide.Raise();
    }
}
