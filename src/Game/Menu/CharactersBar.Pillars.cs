namespace Segno.Game;

// The pillars come down by themselves once the level is seen, so that one tap is enough for a run.
public sealed partial class CharactersBar
{
    private bool areDownByThemselves;
    private bool isStartAwaited;

    // Pillars that move by themselves hold nobody up.
    private bool CanLeave =>
        ResurrectionPointsModel.ButtonsEnabled || areDownByThemselves && FadeAnimator.Instance is not { IsAwaited: true };

    /// <summary>The level has been entered, and its pillars have yet to come down.</summary>
    internal bool IsArriving { get; private set; }

    /// <summary>A tap came before the line stood ready: it counts then.</summary>
    internal void StartWhenReady() => isStartAwaited = GameController.Instance.CurrentState == GameState.LEVEL_PICK;

    private void AwaitPillars(bool isArriving) => (IsArriving, areDownByThemselves, isStartAwaited) = (isArriving, false, false);

    private void FollowPillars()
    {
        if (!IsArriving && !isStartAwaited || !ResurrectionPointsModel.ButtonsEnabled || scrollRectAnim.IsShowed
            || GameController.Instance.CurrentState != GameState.LEVEL_PICK || FadeAnimator.Instance is { Alpha: 1 }
            || StartAnimation.Instance is not { } pillars || SceneObject.Find<PlayButton>() is not { } play)
            return;
        areDownByThemselves |= IsArriving;
        IsArriving = false;
        // The one lowers them, the other starts the run.
        if (!pillars.canStartLevel) play.OnClicked();
        else if (isStartAwaited)
        {
            isStartAwaited = false;
            play.OnClicked();
        }
    }
}
