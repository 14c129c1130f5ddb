namespace Segno.Game;

/// <summary>Notifies the other features of the events of a run, in a fixed order.</summary>
public sealed class RunAudience : Component
{
    private static ScoreModeController? Scores => LevelsController.IsScoreMode ? ScoreModeController.Instance : null;

    protected override void Awake()
    {
        Listen(LevelBase.SongStarting, static level => Scores?.ResetRun(level.StartingFromCheckpoint));
        Listen(LevelBase.RunBegun, CountRun);
        Listen(LevelBase.Tapped, JudgeTap);
        Listen(LevelBase.CrownsCounted, static level =>
            ChestCollectController.Instance.AddCollectedItems(level.starsControllerData.CurrentRunStars, ChestCollectType.CROWN));
        Listen(LevelBase.RunDecided, Decide);
        Listen(LevelBase.EndPassed, static _ => EventsSender.ReportUnLockLevelsInfo(2));
        Listen(LevelBase.RunStored, Store);
        Listen(LevelBase.ResultDue, ChooseResult);
        Listen(LevelBase.RunLeft, Report);
    }

    private static void CountRun(LevelBase level)
    {
        if (ActivityController.IsBeginner) ActivityController.Instance.CountRun();
    }

    private static void Decide(LevelBase level)
    {
        Scores?.FinishRun();
        if (!level.IsRunCompleted) return;
        // Record the run now. The result screen also records it, but the program may end before that screen opens.
        LevelAchievementController.Instance.RecordRun(level, 100);
        WonRun.Instance.Keep(level);
    }

    private static void Store(LevelBase level)
    {
        SpecialGemsController.Instance.Increase(level.SpecialGemsCollected);
        WonRun.Instance.MarkCounted();
    }

    private static void JudgeTap(LevelBase level, float time)
    {
        if (ScoreModeController.IsJudging) ScoreModeController.Instance.OnHintResult(HintResult.Hint_MissOrEnd, time);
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
