using static Segno.Game.AchievementType;

namespace Segno.Game;

/// <summary>The achievements of single levels: reads them from their tables, and counts the player's progress during runs.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    private const string RedDotKey = "AchievementRedDot";

    /// <summary>Raised when all stored values have been read.</summary>
    public static Signal OnFinishLoad = new();

    /// <summary>Raised in the menu if an achievement of a level is completed but not received yet.</summary>
    public static Signal<LevelInAppName, AchievementState> OnStateChanage = new();

    private readonly OrderedDictionary<LevelInAppName, List<AchievementTaskEvaluator>> entriesByLevel = [];
    private LevelInAppName currentLevel = LevelInAppName.ComingSoon;
    private int heartsAtLevelStart;

    public bool isLoaded { get; private set; }

    /// <summary>-1 puts a red dot on the settings button; 0 does not.</summary>
    public int redDotState { get; private set; } = -1;

    public bool HasRewardToClaim => FirstClaimableTask is not null;

    public AchievementTaskEvaluator? FirstClaimableTask =>
        entriesByLevel.Values.SelectMany(static entries => entries).FirstOrDefault(static entry => entry.GetState() == AchievementState.CompletedNotReceive);

    public void Setup()
    {
        LoadFromConfig();
        // Without achievements there is nothing to mark.
        redDotState = entriesByLevel.Count == 0 ? 0 : Preferences.GetInt(RedDotKey, -1);
        PluginManager.WhenReady(Initialize);
        CloudSave.LoadCompleteHandler += StartReload;
        ActivityController.onFirstShowMainPage += OnFirstShowMainPage;
    }

    public IReadOnlyList<AchievementTaskEvaluator>? GetEntries(LevelInAppName level) => entriesByLevel.GetValueOrDefault(level);

    public void ReloadStates()
    {
        foreach (var entry in entriesByLevel.Values.SelectMany(static entries => entries)) entry.LoadState();
        if (GameController.Instance.CurrentState == GameState.MENU) RaiseStateChanged();
        isLoaded = true;
        OnFinishLoad.Raise();
    }

    private void Initialize()
    {
        HeartsController.Instance.HeartsValueChanged += OnHeartsChanged;
        LevelBase.LevelStarted += OnLevelStarted;
        LevelBase.RunCounted += OnRunCounted;
        LevelUnlockController.UnlockLevelHandler += OnLevelUnlocked;
        StartReload();
    }

    // For each level, only the first row counts that is open (`IsOpen`) and has achievements. The index of an achievement is part of its stored key,
    // so entries that cannot be read still use up an index.
    private void LoadFromConfig()
    {
        var tables = LocalModelManager.Instance;
        foreach (var row in tables.Achievement_Achievement.GetAllBeans())
        {
            if (row.IsOpen != 1 || row.TaskArray.Length == 0) continue;
            var level = (LevelInAppName)row.LevelEnum;
            var entries = TextList.Numbers<int>(row.TaskArray, ";；").Index()
                .Select(task => task.Item is { } id && tables.Achievement_AchievementTask.GetBeanById(id) is { } found
                    ? new AchievementTaskEvaluator(level, task.Index, found)
                    : null);
            entriesByLevel.TryAdd(level, [.. entries.OfType<AchievementTaskEvaluator>()]);
        }
    }

    private void StartReload() => MethodInvoker.Instance.CallAfterFrames(_ => ReloadStates(), 1);

    private void OnFirstShowMainPage(BoundleDialogType dialog)
    {
        if (dialog == BoundleDialogType.NONE_DIALOG) RaiseStateChanged();
    }

    private void RaiseStateChanged()
    {
        if (FirstClaimableTask is { } task) OnStateChanage.Raise(task.level, task.GetState());
    }

    private void OnLevelStarted(LevelBase level)
    {
        currentLevel = level.LevelInAppName;
        if (level.SavePoints.OrNull()?.rescuePoint == null) Evaluate(currentLevel, PlayTime, 1, allowStartReset: true);
        else Evaluate(currentLevel, LevelStartFromResurrection, 1);
        heartsAtLevelStart = HeartsController.Instance.Hearts;
    }

    private void OnRunCounted(LevelBase level)
    {
        Evaluate(level.LevelInAppName, LevelCrownNum, level.StarsCollected, exitCheck: true);
        Evaluate(level.LevelInAppName, LevelDiamond, level.CurrentDiamontsCollected, exitCheck: true);
        Evaluate(level.LevelInAppName, LevelProcess, level.PercentInfo.ActualPercent, exitCheck: true);
        currentLevel = LevelInAppName.ComingSoon;
    }

    private void OnHeartsChanged(int count)
    {
        if (count > heartsAtLevelStart) Evaluate(currentLevel, UseLine, 0, allowStartReset: true);
        heartsAtLevelStart = count;
    }

    private void OnLevelUnlocked(LevelInAppName level)
    {
        foreach (var entry in GetEntries(level) ?? []) entry.SetHaveLevel(1);
    }

    private void Evaluate(LevelInAppName level, AchievementType type, int amount, bool allowStartReset = false, bool exitCheck = false)
    {
        if (currentLevel is LevelInAppName.ComingSoon or LevelInAppName.ScoreMode) return;
        foreach (var entry in GetEntries(level) ?? []) entry.Evaluate(type, amount, allowStartReset, exitCheck);
    }
}
