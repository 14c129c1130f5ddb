namespace Segno.Game;

/// <summary>
/// The start button of a run. While the pillars of <see cref="StartAnimation"/> are up, a press lowers them. Otherwise, it starts the run, or offers
/// energy if the player has none.
/// </summary>
public sealed class PlayButton : Component
{
    public void OnClicked()
    {
        if (!ResurrectionPointsModel.ButtonsEnabled || FadeAnimator.HidesScreen) return;
        if (StartAnimation.Instance is { canStartLevel: false } pillars)
        {
            LowerPillars(pillars);
        }
        else if (EnergyController.Instance is not { } energy || energy.Energy < 1 && !energy.InfinityMode)
        {
            GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);
        }
        else
        {
            StartRun();
            if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level || !NewbieGuideController.Instance.IsGuideLevel(level.LevelInAppName)) return;
            EventsSender.Report(ReportedMoment.GuidePlayPressed);
            NewbieGuideController.Instance.ShowStepOn(null, GuideEnum.Guide_None);
        }
    }

    internal static void LowerPillars(StartAnimation pillars)
    {
        ResurrectionPointsModel.ButtonsEnabled = false;
        pillars.PlayAnimationDown();
        GameController.Instance.ChangeState(GameState.LEVEL_PICK);
        CharactersBar.Instance?.ChangeStateUI(true);
    }

    internal static void StartRun()
    {
        LevelsController.INSTANCE.PlayLevel();
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayStart);
        CharactersBar.Instance?.ChangeStateUI(false);
    }

    // Lets touches pass during a run. The first taps must reach the line, although this panel is still fading out above it.
    protected override void Awake()
    {
        Listen(LevelBase.LevelStarted, _ => SetTouchable(false));
        Listen(LevelBase.LevelRestartInit, _ => SetTouchable(true));
    }

    private void SetTouchable(bool isTouchable)
    {
        if (SceneObject.Get<Graphic>() is { } face) face.TakesTouches = isTouchable;
    }
}
