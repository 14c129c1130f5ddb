namespace Segno.Game;

// The pillars come down by themselves once the level is seen, so that one tap is enough for a run.
public sealed partial class CharactersBar
{
    // The player has yet to see them come down.
    private bool isEntered;
    private bool areDownByThemselves;
    private bool isStartAwaited;

    // Pillars that move by themselves hold nobody up.
    private bool CanLeave =>
        ResurrectionPointsModel.ButtonsEnabled || areDownByThemselves && FadeAnimator.Instance is not { IsAwaited: true };

    /// <summary>A tap came before the line stood ready: it counts then.</summary>
    internal void StartWhenReady() => isStartAwaited = GameController.Instance.CurrentState == GameState.LEVEL_PICK;

    private void AwaitPillars(bool isEntered) => (this.isEntered, areDownByThemselves, isStartAwaited) = (isEntered, false, false);

    private void FollowPillars()
    {
        if (!isEntered && !isStartAwaited || !ResurrectionPointsModel.ButtonsEnabled || scrollRectAnim.IsShowed
            || GameController.Instance.CurrentState != GameState.LEVEL_PICK || FadeAnimator.Instance is { IsShowed: true }
            || StartAnimation.Instance is not { } pillars || SceneObject.Find<PlayButton>() is not { } play)
            return;
        if (!pillars.canStartLevel)
        {
            (areDownByThemselves, isEntered) = (isEntered, false);
            play.OnClicked();
        }
        else
        {
            var isStart = isStartAwaited;
            isEntered = isStartAwaited = false;
            if (isStart) play.OnClicked();
        }
    }
}
