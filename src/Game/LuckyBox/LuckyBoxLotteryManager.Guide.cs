namespace Segno.Game;

// When the player enters the skin shop, presents levels that the player can still win. Levels queued by other features come first, then hidden levels.
public sealed partial class LuckyBoxLotteryManager
{
    private const string GuideQueueKey = "LuckyBoxGuideQueuedAnims";
    private const string GuideShownName = "LuckyBoxGuideAnimIsShowed";

    // The maximum number of hidden levels that are presented in one session. Further hidden levels are marked as shown without being shown.
    private const int GuideShowLimit = 3;

    private List<LevelInAppName> queuedGuideLevels = [];
    private int guideShownCount;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Initialize()
    {
        queuedGuideLevels = LoadLevelList(GuideQueueKey);
        // Wait for the platform, because queued skins need the list of skins.
        PluginManager.WhenReady(() => queuedRewards = LoadRewardList(QueuedRewardsKey));
        // The flag without the name of a level stands for `PianoRemix`.
        if (Store.GetBool(GuideShownName, false)) MarkShown(LevelInAppName.PianoRemix);
        GameController.Instance.StateChanged += OnGameStateChanged;
    }

    /// <summary>Opens the page that shows levels which the player can still win. Returns false, and leaves the page closed, if no level waits to be shown.</summary>
    public bool TryShowGuideAnim()
    {
        if (!HasGuideLevel()) return false;
        GameController.Instance.ChangeState(GameState.LUCKY_BOX_GUIDE_ANIM, false);
        return true;
    }

    public void Shutdown() => GameController.Instance.StateChanged -= OnGameStateChanged;

    /// <summary>Adds a level to the queue, unless the queue already contains the level.</summary>
    public void QueueGuideAnim(LevelInAppName level)
    {
        if (queuedGuideLevels.Contains(level)) return;
        queuedGuideLevels.Add(level);
        SaveLevelList(queuedGuideLevels, GuideQueueKey);
    }

    /// <summary>Returns the next level to show, or null, and marks it as shown.</summary>
    internal LevelBase? TakeGuideLevel()
    {
        var next = TakeQueued();
        if (next != null) QueueReward(next.LevelInAppName, null, 0, 0, 0, 0);
        if (next == null && guideShownCount >= GuideShowLimit)
        {
            MarkHiddenLevelsShown();
            return null;
        }

        if (next == null)
        {
            next = FindHidden();
            if (next != null) guideShownCount++;
        }

        if (next != null) MarkShown(next.LevelInAppName);
        return next;
    }

    /// <summary>Reads a list such as "Africa;Park;". Unknown names are skipped.</summary>
    public static List<LevelInAppName> LoadLevelList(string key)
    {
        var levels = new List<LevelInAppName>();
        foreach (var word in TextList.Words(Preferences.GetString(key, ""), ";"))
            if (TextList.Member<LevelInAppName>(word) is { } level) levels.Add(level);
            else Log.Error($"There is no level {word}");
        return levels;
    }

    public static void SaveLevelList(IEnumerable<LevelInAppName> levels, string key) =>
        Preferences.SetString(key, string.Concat(levels.Select(static level => $"{level};")));

    private static string GuideShownKey(LevelInAppName level) => $"{GuideShownName}_{level}";

    private static void MarkShown(LevelInAppName level) => Store.SetBool(GuideShownKey(level), true);

    private static void MarkHiddenLevelsShown()
    {
        foreach (var hidden in LevelUnlockController.Instance.GetLockedHiddenLevels()) MarkShown(hidden);
    }

    private static LevelBase? FindHidden() => LevelUnlockController.Instance.GetLockedHiddenLuckyBoxLevels()
        .Where(static level => !Store.GetBool(GuideShownKey(level), false))
        .Select(LevelsController.INSTANCE.Level)
        .FirstOrDefault(static level => level != null);

    private LevelBase? TakeQueued()
    {
        if (queuedGuideLevels.Count == 0) return null;
        queuedGuideLevels.RemoveAll(LevelUnlockController.Instance.IsUnlocked);
        var level = queuedGuideLevels.Count == 0 ? null : LevelsController.INSTANCE.Level(queuedGuideLevels[0]);
        if (queuedGuideLevels.Count > 0) queuedGuideLevels.RemoveAt(0);
        SaveLevelList(queuedGuideLevels, GuideQueueKey);
        return level;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.HEAD_STORE && !GameController.Instance.IsFirstLaunch) TryShowGuideAnim();
    }

    // Returns whether a level waits to be shown: a queued level, or the first hidden level that the player does not own, unless this level was
    // already shown.
    private bool HasGuideLevel()
    {
        if (queuedGuideLevels.Count > 0)
        {
            queuedGuideLevels.RemoveAll(LevelUnlockController.Instance.IsUnlocked);
            if (queuedGuideLevels.Count > 0 && LevelsController.INSTANCE.Level(queuedGuideLevels[0]) != null) return true;
            SaveLevelList(queuedGuideLevels, GuideQueueKey);
        }

        return LevelUnlockController.Instance.GetLockedHiddenLuckyBoxLevels() is [var first, ..]
            && !Store.GetBool(GuideShownKey(first), false)
            && LevelsController.INSTANCE.Level(first) != null;
    }
}
