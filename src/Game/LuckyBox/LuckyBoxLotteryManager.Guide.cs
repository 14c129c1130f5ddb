namespace Segno.Game;

// Levels that the box will soon advertise.
public sealed partial class LuckyBoxLotteryManager
{
    private const string GuideQueueKey = "LuckyBoxGuideQueuedAnims";

    private List<LevelInAppName> queuedGuideLevels = [];

    public void Initialize() => queuedGuideLevels = LoadLevelList(GuideQueueKey);

    public void Shutdown() { }

    /// <summary>Each level once.</summary>
    public void QueueGuideAnim(LevelInAppName level)
    {
        if (queuedGuideLevels.Contains(level)) return;
        queuedGuideLevels.Add(level);
        SaveLevelList(queuedGuideLevels, GuideQueueKey);
    }

    /// <summary>Reads "Africa;Park;"; a name that is no level is left out.</summary>
    public static List<LevelInAppName> LoadLevelList(string key)
    {
        var levels = new List<LevelInAppName>();
        foreach (var word in TextList.Words(Preferences.GetString(key, ""), ";"))
            if (Array.Find(Enum.GetNames<LevelInAppName>(), name => name.Equals(word, StringComparison.OrdinalIgnoreCase)) is { } name) levels.Add(Enum.Parse<LevelInAppName>(name));
            else Log.Error($"There is no level {word}");
        return levels;
    }

    public static void SaveLevelList(IEnumerable<LevelInAppName> levels, string key) => Preferences.SetString(key, string.Concat(levels.Select(static level => $"{level};")));
}
