namespace Segno.Game;

/// <summary>The screen of the medal for the first songs: these songs, and the extra reward for all of them.</summary>
public sealed partial class LevelAchievementPanel : UiAnimation
{
    private MedalType medalType;
    private List<LevelInAppName> medalLevels = [];
    private int doneCount;
    private LevelInAppName nextLevel = LevelInAppName.TEMP;

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    private static IEnumerable<MedalType> Marked => Medals.Medals.Where(Medals.IsOpenInMainAchievement);

    /// <summary>Chooses the medal: the last one that the table marks for this screen.</summary>
    public void LoadingBadgeIcons()
    {
        medalLevels = [];
        foreach (var medal in Marked)
        {
            medalType = medal;
            MedalTexts.Report("UI show", "ShowMainAchievementPanel", medal);
            medalLevels = Medals.GetMedalLevels(medal) ?? [];
        }
    }

    public void RefreshState()
    {
        nextLevel = LevelInAppName.TEMP;
        foreach (var medal in Marked)
        {
            var medalDoneCount = 0;
            for (var i = 0; i < medalLevels.Count; i++)
            {
                var isDone = Medals.IsLevelTaskDone(medal, medalLevels[i]);
                if (isDone) medalDoneCount++;
                else if (nextLevel == LevelInAppName.TEMP) nextLevel = medalLevels[i];
                // The songs have the colours of the medal that the screen shows.
                if (medal == medalType) ShowLevel(i, isDone);
            }

            doneCount += medalDoneCount;
            travelButton.IsActive = medalDoneCount != medalLevels.Count;
            receiveButton.IsActive = medalDoneCount == medalLevels.Count && !Medals.HasSongReward();
        }
    }

    public void OnCompleteClick()
    {
        MedalTexts.Report("Click of the button", "ClickMainAchievementPanelTravelBtn", medalType);
        ReportClosed();
        MainPanel.Visit(nextLevel);
    }

    /// <summary>
    /// Opens the window that gives the extra reward. If the medal's own reward has not been taken yet, opens the page of the medals instead. Does nothing
    /// once the extra reward was given.
    /// </summary>
    public void OnCompleteReceiveClick()
    {
        if (Medals.HasSongReward()) return;
        MedalTexts.Report("ClickedRevive", "ClickMainAchievementPanelReceiveBtn", medalType);
        if (Medals.GetMedalTaskState(MedalType.SongMedal) == LevelAchTaskType.Complete)
        {
            GameController.Instance.ChangeState(GameState.ACHIEVEMENT_ACTIVITY_REWARD, false);
            return;
        }

        GameController.Instance.ChangeState(GameState.MATCH);
        if (GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull() is { } panel) panel.goMedal = MedalType.SongMedal;
    }

    public void OpenLevel(int index)
    {
        ReportClosed();
        MainPanel.Visit(medalLevels[index]);
    }

    public void CloseLevelAchievementPanel()
    {
        ReportClosed();
        Medals.Back();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        LoadingBadgeIcons();
        AddLevels();
        RefreshState();
        progress.Content = $"{doneCount}/{medalLevels.Count}";
        var hasSkin = LineCustomizationController.Instance?.IsPermanentUnlocked(LineCustomizationNames.Particle3) == true;
        (RewardObj1.IsActive, RewardObj2.IsActive) = (hasSkin, !hasSkin);
    }

    private void ReportClosed() => MedalTexts.Report("ClosePanel", "CloseMainAchievementPanel", medalType);
}
