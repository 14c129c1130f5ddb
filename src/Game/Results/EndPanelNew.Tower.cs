using static Segno.Game.GameState;

namespace Segno.Game;

// The part for runs in the tower of songs, after which the result leads back to the tower.
public sealed partial class EndPanelNew
{
    private const int LevelsToReward = 2;

    private bool towerWindowShown;
    private bool continuePending;

    /// <summary>Shows after a failed run which tickets of the tower are used up.</summary>
    [Authored] public SceneObject? TowerWindow { get; set; }

    /// <summary>Announces the reward for completing two levels of a tower.</summary>
    [Authored] public SceneObject? towerRewardEndPanel { get; set; }

    /// <summary>Appears after the run that completes the last song below the top of a tower.</summary>
    [Authored] public SceneObject? completeChallengeButton { get; set; }

    private static TowerController Towers => TowerController.Instance;

    private static GameState? TowerPanel => Towers.OpenPanel;

    public void ContinueButton()
    {
        if (continuePending || TowerPanel is null) return;
        continuePending = true;
        Run(ContinueTower());
    }

    public void CloseTowerButton()
    {
        if (continuePending) return;
        Sequence.resultPageReadyChanged.Raise(true);
        if (Towers.InTowerRun && TowerPanel is { } panel) GameController.Instance.ChangeState(panel, "FromEndPanelTicket");
        else TowerWindow.SetActive(false);
    }

    public void CompleteChallengeButton()
    {
        if (TowerPanel is { } panel) GameController.Instance.ChangeState(panel);
        else GameController.Instance.ChangeState(TOWER_TIPS, false);
    }

    public void CheckCompleteChallengeButtonShow()
    {
        if (TowerPanel is null) return;
        var isDone = Towers.InTowerRun && Towers.GetRunningLevel(TowerController.CurrentTower) == LevelInAppName.LENGTH && ActualPercent == 100;
        completeChallengeButton.SetActive(isDone);
        nextLevelButton.IsActive = !isDone;
    }

    private IEnumerator ContinueTower()
    {
        yield return Wait.NextFrame;
        continuePending = false;
        if (TowerPanel is null) yield break;
        Sequence.resultPageReadyChanged.Raise(true);
        RepeatLevelWithoutSkinPicker();
    }

    private bool ShowTowerRewardIfDue()
    {
        var isDue = Towers.InTowerRun && TowerPanel is not null && Towers.GetRunningLevelIndex(TowerController.CurrentTower) == LevelsToReward
            && ActualPercent == 100;
        if (isDue) Run(ShowTowerReward());
        return isDue;
    }

    // Shows the reward of the tower after the rewards of the level itself.
    private IEnumerator ShowTowerReward()
    {
        yield return Wait.Until(() => !passEndReward.IsActive);
        towerRewardEndPanel.SetActive(true);
        Sequence.resultPageReadyChanged.Raise(false);
    }

    private void LeaveTower()
    {
        if (TowerPanel is not { } panel)
        {
            TowerTips.LeaveTower();
        }
        else if (towerWindowShown || ActualPercent == 100)
        {
            GameController.Instance.ChangeState(panel);
        }
        else
        {
            towerWindowShown = true;
            TowerWindow.SetActive(true);
            Sequence.resultPageReadyChanged.Raise(false);
        }
    }

    private static void EnterNextTowerLevel()
    {
        var tower = TowerController.CurrentTower;
        if (TowerPanel is null) TowerTips.LeaveTower();
        else if (Towers.GetValidRunningLevelIndex(tower) >= 0) Towers.EnterLevel(Towers.GetRunningLevel(tower), true);
    }
}
