namespace Segno.Game;

/// <summary>Counts the points in score mode. The player gets points for the completed percentage of the level and for precise taps.</summary>
public sealed class ScoreModeController : Singleton<ScoreModeController>
{
    private const string bestScoreKeyPrefix = "Score_";
    private const string scoreSpritePath = "GuidedLines/PerfectTapScoreMode";
    private const int PointsOfPerfect = 2;
    private const int PointsWithoutRecord = 999;

    /// <summary>Raised when the precision of a tap is known. The argument is the result of the tap.</summary>
    public static Signal<HintResult> ClickRefreshEvent = new();

    private (int Perfect, int Great, int Missed) saved;

    // The result that the current tap already has; `Hint_None` if it has none yet.
    private HintResult tapResult;

    public Sprite? ScoreSprite { get; private set; }
    public int PerfectPoints { get; private set; }
    public int GreatPoints { get; private set; }

    /// <summary>Number of missed taps in this run.</summary>
    internal int MissedTaps { get; private set; }

    internal int PerfectTaps => PerfectPoints / PointsOfPerfect;

    /// <summary>The points of the run, set when the line dies or reaches the finish; 0 until then.</summary>
    public int Score { get; private set; }
    public bool IsNewBest { get; private set; }
    public LevelInAppName LevelId => LevelInAppName.LENGTH;

    /// <summary>Whether taps count in score mode now. They count only before the finish, while the line runs or a vehicle carries the line.</summary>
    internal static bool IsJudging => LevelsController.IsScoreMode && Level.OrNull() is { IsRunCompleted: false } level
        && (level.LiveHaracter() != null || GameCharacter.Instance is { IsCarried: true });

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    public void Initialize() => ScoreSprite = Resources.Load<Sprite>(scoreSpritePath);

    /// <summary>Resets the points for a new run. A run from a checkpoint starts with the points that the player had there.</summary>
    public void ResetRun(bool fromCheckpoint)
    {
        if (!fromCheckpoint) saved = default;
        (PerfectPoints, GreatPoints, MissedTaps) = saved;
        (Score, IsNewBest) = (0, false);
    }

    public void SaveCounters() => saved = (PerfectPoints, GreatPoints, MissedTaps);

    /// <summary>
    /// Counts the first result of a tap. `Hint_MissOrEnd` ends the tap; a tap without an earlier result then counts as missed. Returns false if the
    /// result is ignored, because the tap already has one.
    /// </summary>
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
        if (Level.OrNull() is not { } level) return;
        Score = GetLiveScore();
        if (Score <= GetBestScore(level.LevelInAppName)) return;
        IsNewBest = true;
        PlayerDataStore.Instance.SetInt(KeyOf(level.LevelInAppName), Score);
    }

    /// <summary>Returns `level`. If `level` is <see cref="LevelInAppName.LENGTH"/> (no level), returns the current level if there is one.</summary>
    public LevelInAppName ResolveLevel(LevelInAppName level) =>
        level == LevelInAppName.LENGTH && Level.OrNull() is { } current ? current.LevelInAppName : level;

    public int GetBestScore(LevelInAppName level) => PlayerDataStore.Instance.GetInt(KeyOf(ResolveLevel(level)), 0);

    public int GetPerfectScore(LevelInAppName level) => LevelConfigController.Instance.GetConfig(ResolveLevel(level))?.PerfectScore ?? PointsWithoutRecord;

    /// <summary>Returns `value` as a percentage of the points of a perfect run, 0 to 100.</summary>
    public int GetProgressPercent(int value, LevelInAppName level) =>
        GetPerfectScore(level) is not 0 and var most ? (int)Math.Min(100L * value / most, 100) : 0;

    public int GetLevelPercent() => Level.OrNull()?.getActualPercent() ?? 0;

    public int GetLiveScore() => Level == null ? 0 : GetLevelPercent() + PerfectPoints + GreatPoints;

    public void ShowScoreAnim() => GameController.Instance.ChangeState(GameState.SCORE_ANI);

    public void HideScoreAnim() => GameController.Instance.CloseState(GameState.SCORE_ANI, true);

    private static string KeyOf(LevelInAppName level) => bestScoreKeyPrefix + level;
}
