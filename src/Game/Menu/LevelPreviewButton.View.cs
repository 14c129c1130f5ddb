/*
 * Writes the state of the level into the labels, buttons and lock of the entry. RefreshView is the
 * way in, and its order matters: ShowResults first sets the lock and the unlock area by whether
 * the level is locked, then ShowWaysToUnlock overrides both for the free song. ShowScore and the
 * grey state come after that, because they read whether the event badge and the free song are
 * active.
 */
using System.Globalization;

namespace Segno.Game;

// Updates the display of the level.
public sealed partial class LevelPreviewButton
{
    /// <summary>
    /// Does nothing before initFinish has run or while there is no level.
    /// </summary>
    public void RefreshView()
    {
        if (!isInitFinished || Level.OrNull() is not { } level) return;
        RefreshStars(animated: true);
        if (txt_title != null) txt_title.Content = level.Title;
        if (level.LevelInAppName is LevelInAppName.ComingSoon or LevelInAppName.ScoreMode) ShowNoResults();
        else ShowResults(level);
        ShowWaysToUnlock(level);
        ShowScore(level);
        // A locked level keeps its colours while it is the free song, because it can be played
        // then.
        SetGray(IsLocked(level) && !ActivitySongBtn.IsActive);
    }

    private static void Write(Text? text, string content)
    {
        if (text != null) text.Content = content;
    }

    private void ShowNoResults()
    {
        Write(txt_diamonds, "");
        Write(txt_percents, "");
        lockContent.SetActive(false);
        ButtonContent.SetActive(false);
        unlockContent.SetActive(false);
        diamondsContent.SetActive(false);
    }

    private void ShowResults(LevelBase level)
    {
        var isLocked = IsLocked(level);
        diamondsContent.SetActive(true);
        lockContent.SetActive(isLocked);
        Write(txt_diamonds, $"{level.DiamontsCollected}/10");
        Write(txt_percents, $"{level.PercentInfo?.Percent ?? 0}%");
        // The ring takes a share from 0 to 1, so 37 percent fills 0.37 of it. Without PercentInfo,
        // it is empty.
        if (percentRing != null) percentRing.FillAmount = (level.PercentInfo?.Percent ?? 0) / 100f;
        ButtonContent.SetActive(isLocked);
        unlockContent.SetActive(!isLocked);
    }

    // Shows or hides the level's best score and the button for score mode.
    private void ShowScore(LevelBase level)
    {
        var best = ScoreModeController.Instance.GetBestScore(level.LevelInAppName);
        scoreButton.SceneObject.IsActive = level.isSupportScoreMode && level.IsCompleted && !IsLocked(level) && !JoinActivityBtn.IsActive;
        // The parent is the row that also holds the icon, so both disappear when there are no
        // points.
        bestScore.SceneObject.Parent!.IsActive = best > 0;
        bestScore.Content = best.ToString(CultureInfo.CurrentCulture);
    }

    private void ShowWaysToUnlock(LevelBase level)
    {
        var id = level.LevelInAppName;
        TaskController.Instance.LevelIsCanPlayMode(id, out var mode, out var score);
        WatchVedioBtn.IsActive = true;
        // A mode of -1 shows only the task, 0 shows the task and the unlock button, and 1 shows
        // only the button.
        UnlockLevelBtn.IsActive = mode >= 0;
        TaskBG.IsActive = mode < 1;
        openScoreText.Content = mode < 1 ? string.Format(CultureInfo.CurrentCulture, Translator.GetString("UnlockScore"), score) : "";

        var isOfTower = TowerController.Instance.GetTowerOfLevel(id) != TowerName.None;
        JoinActivityBtn.IsActive = isOfTower || id == LevelInAppName.ThirdAnniversary && AnniversaryEventController.Instance.IsOpen();
        ActivitySongBtn.IsActive = !JoinActivityBtn.IsActive && LevelsButtonsController.FreeSongLevel == id;
        // The event badge or the free song takes the place of the price and the video.
        if (JoinActivityBtn.IsActive || ActivitySongBtn.IsActive)
        {
            UnlockLevelBtn.IsActive = false;
            WatchVedioBtn.IsActive = false;
        }

        if (!ActivitySongBtn.IsActive) return;
        // Show the badge only if the player does not own the level.
        freeBadge.IsActive = IsLocked(level);
        ButtonContent.IsActive = true;
        lockContent.IsActive = false;
        TaskBG.IsActive = false;
    }
}
