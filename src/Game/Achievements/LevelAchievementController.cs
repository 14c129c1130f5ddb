namespace Segno.Game;

/// <summary>
/// The medals. Each one needs a certain result in one or more levels, and gives its reward once. Whether a medal is finished is not stored, but
/// calculated from the stored results.
/// </summary>
public sealed partial class LevelAchievementController : Singleton<LevelAchievementController>
{
    private readonly SortedList<MedalType, MedalInfo> medals = [];

    /// <summary>Raised when the medals have been read.</summary>
    public Signal onInitComplete = new();

    public static bool IsLoaded { get; private set; }

    /// <summary>All medals, in the order of <see cref="MedalType"/>.</summary>
    public IList<MedalType> Medals => medals.Keys;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Initialize()
    {
        foreach (var row in LocalModelManager.Instance.LevelAchievement_LevelAchievement.GetAllBeans())
            if (LevelAchievementTable.LoadMedal(row.Id) is { } medal) medals.TryAdd((MedalType)medal.Id, medal);
        LevelBase.RunCounted += static level =>
        {
            if (level.IsPerfectOnCurrentRun) Instance.SetLevelPerfect(level.LevelInAppName, true);
        };
        IsLoaded = true;
        onInitComplete.Raise();
    }

    /// <summary>Returns the levels of a medal, or null if there is no such medal.</summary>
    public List<LevelInAppName>? GetMedalLevels(MedalType medal) =>
        Find(medal) is { } info ? [.. TextList.Numbers<int>(info.CorrespondLevels, "|").OfType<int>().Select(static level => (LevelInAppName)level)] : null;

    /// <summary>Returns the first medal for which a level counts, or `NONE`.</summary>
    public MedalType GetMedalOfLevel(LevelInAppName level) => medals.Keys.FirstOrDefault(medal => GetMedalLevels(medal)!.Contains(level));

    /// <summary>Returns whether the level has the result that the medal needs.</summary>
    public bool IsLevelTaskDone(MedalType medal, LevelInAppName level) =>
        Find(medal) is { } info && GetMedalLevels(medal)!.Contains(level) && info.TaskId switch
        {
            1 => GetLevelPerfect(level),
            2 => IsLevelUnlockedPermanently(level) && GetLevelBestPercent(level) == 100,
            3 => IsLevelUnlockedPermanently(level) && GetLevelPerfect(level),
            4 => ClownNumbersCollected == ClownNumbers,
            _ => false,
        };

    /// <summary>
    /// Returns how many levels the medal needs, and how many of them are done. For the jester's medal, it counts roads instead of levels.
    /// </summary>
    public void GetMedalProgress(MedalType medal, out int total, out int done)
    {
        var levels = GetMedalLevels(medal) ?? [];
        (total, done) = medal == MedalType.SkinClown
            ? (ClownNumbers, ClownNumbersCollected)
            : (levels.Count, levels.Count(level => IsLevelTaskDone(medal, level)));
    }

    /// <summary>Returns whether any finished medal has a reward that the player has not taken yet.</summary>
    public bool HasMedalToClaim() => medals.Keys.Any(CanClaim);

    public bool CanClaim(MedalType medal)
    {
        GetMedalProgress(medal, out var total, out var done);
        return Find(medal) is not null && done == total && GetMedalTaskState(medal) != LevelAchTaskType.Complete;
    }

    /// <summary>
    /// Gives the reward of a finished medal, multiplied by `multiplier`. Returns the amount, or null if the reward cannot be taken.
    /// </summary>
    internal int? Claim(MedalType medal, int multiplier)
    {
        if (!CanClaim(medal)) return null;
        SetMedalTaskState(medal, LevelAchTaskType.Complete);
        var amount = GetRewardCount(medal) * multiplier;
        Rewards.Give(GetRewardItem(medal), amount, EventsDataNames.CurrencyFields.ProduceSources.LevelAchievemntRewards);
        return amount;
    }

    /// <summary>Returns the number of medals whose reward was taken.</summary>
    public int CountCompletedMedals() => Enum.GetValues<MedalType>().Count(medal => GetMedalTaskState(medal) == LevelAchTaskType.Complete);

    public LevelAchTaskType GetMedalTaskState(MedalType medal) =>
        medal == MedalType.NONE ? LevelAchTaskType.None : Store.GetEnum<LevelAchTaskType>($"{medal}_Task");

    public void SetMedalTaskState(MedalType medal, LevelAchTaskType state) => Store.SetEnum($"{medal}_Task", state);

    public bool IsOpenInMainAchievement(MedalType medal) => Find(medal) is { OpenMainAchievement: 1 };

    public string GetBadgeName(MedalType medal) => Find(medal)?.BadgeName ?? "";

    public string GetBadgeDescribe(MedalType medal) => Find(medal)?.BadgeDescribe ?? "";

    public string? GetMedalIconPath(MedalType medal) => Find(medal) is { } info ? $"AchievementIcon/{medal}/MedalIcon/{info.BadgePath}" : null;

    /// <summary>Returns the kind of the reward, a value of <see cref="AchRewardType"/>.</summary>
    public int GetRewardType(MedalType medal) => GetReward(medal, 0);

    internal ItemName GetRewardItem(MedalType medal) => (AchRewardType)GetRewardType(medal) switch
    {
        AchRewardType.HEARTS => ItemName.Heart,
        AchRewardType.REMOVEAd => ItemName.Ad,
        AchRewardType.InfiniteHEARTS => ItemName.InfiniteHeart,
        _ => ItemName.Unknown,
    };

    public int GetRewardCount(MedalType medal) => GetReward(medal, 1);

    public string GetRewardIconPath(MedalType medal) => GetRewardType(medal) is not 0 and var type ? $"AchievementIcon/RewardIcon/reward_{type}" : "";

    /// <summary>Returns from a page of the medals to the previous screen.</summary>
    public void Back() => GameController.Instance.Back();

    private MedalInfo? Find(MedalType medal) => medals.GetValueOrDefault(medal);

    private int GetReward(MedalType medal, int part) => TextList.Numbers<int>(Find(medal)?.Reward ?? "", "|").ElementAtOrDefault(part) ?? 0;
}
