namespace Segno.Game;

/// <summary>Fades the screen to a colour at its trigger time in the song, and back again.</summary>
public sealed class FadeTimeAnimator : TimeAnimator
{
    [Authored] public float showDuration;
    [Authored] public float hideDuration;
    [Authored] public Color color;

    /// <summary>Raised when the screen is fully covered while the line runs, so that objects can change unseen.</summary>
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
