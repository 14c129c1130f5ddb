namespace Segno.Game;

/// <summary>Counts the points of runs that are played for them: the percent, and each tap that met its mark.</summary>
public sealed class ScoreModeController : Singleton<ScoreModeController>
{
    private const string bestScoreKeyPrefix = "Score_";
    private const string scoreSpritePath = "GuidedLines/PerfectTapScoreMode";
    private const int PointsOfPerfect = 2;
    private const int PointsWithoutRecord = 999;

    /// <summary>A tap has been judged.</summary>
    public static Signal<HintResult> ClickRefreshEvent = new();

    private (int Perfect, int Great, int Missed) saved;

    // Points of the tap that is not over yet.
    private HintResult tapResult;

    public Sprite? ScoreSprite { get; private set; }
    public int PerfectPoints { get; private set; }
    public int GreatPoints { get; private set; }

    /// <summary>Taps of the run that met no mark.</summary>
    internal int MissedTaps { get; private set; }

    internal int PerfectTaps => PerfectPoints / PointsOfPerfect;

    /// <summary>Of the run that has ended; 0 until then.</summary>
    public int Score { get; private set; }
    public bool IsNewBest { get; private set; }
    public LevelInAppName LevelId => LevelInAppName.LENGTH;

    /// <summary>Taps count while the line runs: neither behind the finish nor between a fall and what follows it.</summary>
    internal static bool IsJudging => LevelsController.IsScoreMode && Level.OrNone() is { IsRunCompleted: false } level
        && (level.LiveHaracter() != null || GameCharacter.Instance is { IsCarried: true });

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    public void Initialize() => ScoreSprite = Resources.Load<Sprite>(scoreSpritePath);

    /// <summary>A run that goes on from a crown has the points that it had there.</summary>
    public void ResetRun(bool fromCheckpoint)
    {
        if (!fromCheckpoint) saved = default;
        (PerfectPoints, GreatPoints, MissedTaps) = saved;
        (Score, IsNewBest) = (0, false);
    }

    public void SaveCounters() => saved = (PerfectPoints, GreatPoints, MissedTaps);

    /// <summary>The first mark that a tap meets counts, until the tap is over. False when it has counted already.</summary>
    public bool OnHintResult(HintResult result, float tapTime)
    {
        if (tapResult != HintResult.Hint_None)
        {
            if (result != HintResult.Hint_MissOrEnd) return false;
            tapResult = HintResult.Hint_None;
            return true;
        }

        if (result == HintResult.Hint_Perfect) PerfectPoints += PointsOfPerfect;
        if (result == HintResult.Hint_Great) GreatPoints++;
        if (result == HintResult.Hint_MissOrEnd) MissedTaps++;
        else tapResult = result;
        ClickRefreshEvent.Raise(result);
        return true;
    }

    public void FinishRun()
    {
        if (Level.OrNone() is not { } level) return;
        Score = GetLiveScore();
        if (Score <= GetBestScore(level.LevelInAppName)) return;
        IsNewBest = true;
        PlayerDataStore.Instance.SetInt(KeyOf(level.LevelInAppName), Score);
    }

    /// <summary>No level stands for the current one, here and below.</summary>
    public LevelInAppName ResolveLevel(LevelInAppName level) =>
        level == LevelInAppName.LENGTH && Level.OrNone() is { } current ? current.LevelInAppName : level;

    public int GetBestScore(LevelInAppName level) => PlayerDataStore.Instance.GetInt(KeyOf(ResolveLevel(level)), 0);

    public int GetPerfectScore(LevelInAppName level) => LevelConfigController.Instance.GetConfig(ResolveLevel(level))?.PerfectScore ?? PointsWithoutRecord;

    /// <summary>Of the points that a perfect run has.</summary>
    public int GetProgressPercent(int value, LevelInAppName level) =>
        GetPerfectScore(level) is not 0 and var most ? (int)Math.Min(100L * value / most, 100) : 0;

    public int GetLevelPercent() => Level.OrNone()?.getActualPercent() ?? 0;

    public int GetLiveScore() => Level == null ? 0 : GetLevelPercent() + PerfectPoints + GreatPoints;

    public void ShowScoreAnim() => GameController.Instance.ChangeState(GameState.SCORE_ANI);

    public void HideScoreAnim() => GameController.Instance.CloseState(GameState.SCORE_ANI, true);

    private static string KeyOf(LevelInAppName level) => bestScoreKeyPrefix + level;
}
