namespace Segno.Game;

/// <summary>Notifies the other features of the events of a run and its course, in a fixed order.</summary>
public sealed class RunAudience : Component
{
    private static ScoreModeController? Scores => LevelsController.IsScoreMode ? ScoreModeController.Instance : null;

    private static bool MeasuresFrames => Controller.Instance is { useFpsCounter: true };

    protected override void Awake()
    {
        Listen(LevelBase.SongStarting, static level => Scores?.ResetRun(level.StartingFromCheckpoint));
        Listen(LevelBase.RunBegun, CountRun);
        Listen(LevelBase.RunBegun, static _ =>
        {
            if (MeasuresFrames) FPS.Instance?.StartCountingFps();
        });
        Listen(LevelBase.LevelHeroKilled, ShowFrameRates);
        Listen(LevelBase.Tapped, JudgeTap);
        Listen(LevelBase.CrownsCounted, static level =>
            ChestCollectController.Instance.AddCollectedItems(level.starsControllerData.CurrentRunStars, ChestCollectType.CROWN));
        Listen(LevelBase.RunCounted, CountResult);
        Listen(GameController.Instance.StateChanged, PayMissions);
        Listen(LevelBase.EndPassed, static _ => EventsSender.ReportUnLockLevelsInfo(2));
        Listen(LevelBase.ResultDue, ChooseResult);
        Listen(LevelBase.RunLeft, Report);
        Listen(SavePosition.Reached, KeepCheckpoint);
        Listen(SavePointsController.Continuing, static () => EventsSender.Report(ReportedMoment.RunContinued));
        Listen(SavePointsController.CrownChosen, static () => SpecialGemsHelper.Instance?.OpenAllSpecialGems());
        Listen(StartAnimation.Moved, static () => ResurrectionPointsModel.ButtonsEnabled = true);
        Listen(ObstacleContainer.Started, static () => NewGameController.RewardSwitch = true);
        Listen(Star.Awoken, SeasonDress.AddSeason);
        Listen(LevelsController.ModeChosen, static _ => Scores?.ResetRun(false));
        Listen(LineCustomizationController.Granted, static (source, name) =>
            EventsSender.LineSkinUnlockReport(source, LineCustomizationController.Instance?.UnlockedHeads.Count ?? 0, name));
    }

    private static void CountRun(LevelBase level)
    {
        if (ActivityController.IsBeginner) ActivityController.Instance.CountRun();
    }

    private static void CountResult(LevelBase level)
    {
        Scores?.FinishRun();
        LevelAchievementController.Instance.RecordRun(level, level.PercentInfo.ActualPercent);
        SpecialGemsController.Instance.Increase(level.SpecialGemsCollected);
        CoinsController.Instance.CompleteMissions(level);
    }

    // The result pays the missions of a run. Players who have left the run before its result are paid on the next screen.
    private static void PayMissions(GameState state, object[] args)
    {
        // A continued run shows its level again, and its result pays all missions together.
        var isContinued = LevelsController.INSTANCE.CurrentLevel.OrNull() is { StartingFromCheckpoint: true };
        if (state is GameState.MENU or GameState.SCORE_PANEL || state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY && !isContinued)
            CoinsController.Instance.PayOwedMissions();
    }

    private static void JudgeTap(LevelBase level, float time)
    {
        if (ScoreModeController.IsJudging) ScoreModeController.Instance.OnHintResult(HintResult.Hint_MissOrEnd, time);
        VibrationSlider.MakeVibration();
    }

    private static void ShowFrameRates(LevelBase level)
    {
        if (!MeasuresFrames || FPS.Instance is not { } rates) return;
        rates.StopCountingFps();
        rates.OpenResultsScreen();
    }

    // Offers the crown as a start point for later runs, and stores the points of the run.
    private static void KeepCheckpoint(SavePosition point)
    {
        if (!ActivityController.IsBeginner && point.currentSavePostion == SavePointsType.Crown && LevelsController.INSTANCE.CurrentLevel.OrNull() is { } level)
        {
            ResurrectionPointPlane.IsInStarPoint = true;
            ResurrectionPointsModel.Instance.SaveIsSavePoint(ResurrectionPointsModel.KeyOf(level));
        }

        Scores?.SaveCounters();
    }

    // Songs of the note event must be played from start to finish, so the player cannot continue them from a checkpoint.
    private static void ChooseResult(LevelBase level)
    {
        if (MusicNoteActivityManager.Instance.isPlayingActivityLevel) level.CanBeRescued = false;
        else if (!level.CanBeRescued) EventsSender.AidsReport(level);
    }

    private static void Report(LevelBase level)
    {
        EventsSender.SendLevelEndReport(level);
        EventsSender.Report(ReportedMoment.RunLeft);
        QVXSDKBindings.FirebaseCustomEvent("VZ_playedNums", $"{{\"LevelName\":\"{level.UnlockINAPPName}\"}}");
        LevelWalkthroughVideoUrls.Instance.exitCount++;
        EventsSender.ReportUnLockLevelsInfo(2);
    }
}
