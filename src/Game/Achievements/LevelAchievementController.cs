namespace Segno.Game;

/// <summary>
/// The medals: each asks something of a group of levels, and pays once when all of them have it. Whether one is finished is worked out from the
/// best results whenever it is asked; only what was claimed is kept.
/// </summary>
public sealed partial class LevelAchievementController : Singleton<LevelAchievementController>
{
    private readonly SortedList<MedalType, MedalInfo> medals = [];

    /// <summary>The medals are there.</summary>
    public Signal onInitComplete = new();

    public static bool IsLoaded { get; private set; }

    /// <summary>The medals that there are, in their order.</summary>
    public IList<MedalType> Medals => medals.Keys;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Initialize()
    {
        foreach (var row in LocalModelManager.Instance.LevelAchievement_LevelAchievement.GetAllBeans())
            if (LevelAchievementTable.LoadMedal(row.Id) is { } medal) medals.TryAdd((MedalType)medal.Id, medal);
        // Not only with the result, which may never be seen.
        LevelBase.LevelExit += level =>
        {
            if (level.IsPerfectOnCurrentRun) SetLevelPerfect(level.LevelInAppName, true);
        };
        IsLoaded = true;
        onInitComplete.Raise();
    }

    /// <summary>None for a medal that there is not.</summary>
    public List<LevelInAppName>? GetMedalLevels(MedalType medal) =>
        Find(medal) is { } info ? [.. TextList.Numbers<int>(info.CorrespondLevels, "|").OfType<int>().Select(static level => (LevelInAppName)level)] : null;

    /// <summary>The first medal that a level counts for.</summary>
    public MedalType GetMedalOfLevel(LevelInAppName level) => medals.Keys.FirstOrDefault(medal => GetMedalLevels(medal)!.Contains(level));

    /// <summary>The level has what the medal asks for.</summary>
    public bool IsLevelTaskDone(MedalType medal, LevelInAppName level) =>
        Find(medal) is { } info && GetMedalLevels(medal)!.Contains(level) && info.TaskId switch
        {
            1 => GetLevelPerfect(level),
            2 => IsLevelUnlockedPermanently(level) && GetLevelBestPercent(level) == 100,
            3 => IsLevelUnlockedPermanently(level) && GetLevelPerfect(level),
            4 => ClownNumbersCollected == ClownNumbers,
            _ => false,
        };

    /// <summary>How many levels count for it, and how many are done.</summary>
    public void GetMedalProgress(MedalType medal, out int total, out int done)
    {
        var levels = GetMedalLevels(medal) ?? [];
        (total, done) = medal == MedalType.SkinClown
            ? (ClownNumbers, ClownNumbersCollected)
            : (levels.Count, levels.Count(level => IsLevelTaskDone(medal, level)));
    }

    /// <summary>A finished medal waits for the player.</summary>
    public bool HasMedalToClaim() => medals.Keys.Any(CanClaim);

    public bool CanClaim(MedalType medal)
    {
        GetMedalProgress(medal, out var total, out var done);
        return Find(medal) is not null && done == total && GetMedalTaskState(medal) != LevelAchTaskType.Complete;
    }

    /// <summary>Gives the reward of a finished medal, so many times; answers how much it was, null when it was claimed before.</summary>
    internal int? Claim(MedalType medal, int multiplier)
    {
        if (!CanClaim(medal)) return null;
        SetMedalTaskState(medal, LevelAchTaskType.Complete);
        var amount = GetRewardCount(medal) * multiplier;
        Rewards.Give(GetRewardItem(medal), amount, EventsDataNames.CurrencyFields.ProduceSources.LevelAchievemntRewards);
        return amount;
    }

    /// <summary>How many were claimed.</summary>
    public int CountCompletedMedals() => Enum.GetValues<MedalType>().Count(medal => GetMedalTaskState(medal) == LevelAchTaskType.Complete);

    public LevelAchTaskType GetMedalTaskState(MedalType medal) =>
        medal == MedalType.NONE ? LevelAchTaskType.None : Store.GetEnum<LevelAchTaskType>($"{medal}_Task");

    public void SetMedalTaskState(MedalType medal, LevelAchTaskType state) => Store.SetEnum($"{medal}_Task", state);

    public bool IsOpenInMainAchievement(MedalType medal) => Find(medal) is { OpenMainAchievement: 1 };

    public string GetBadgeName(MedalType medal) => Find(medal)?.BadgeName ?? "";

    public string GetBadgeDescribe(MedalType medal) => Find(medal)?.BadgeDescribe ?? "";

    public string? GetMedalIconPath(MedalType medal) => Find(medal) is { } info ? $"AchievementIcon/{medal}/MedalIcon/{info.BadgePath}" : null;

    /// <summary>A value of <see cref="AchRewardType"/>.</summary>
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

    /// <summary>From a screen of the medals to the one before.</summary>
    public void Back() => GameController.Instance.Back();

    private MedalInfo? Find(MedalType medal) => medals.GetValueOrDefault(medal);

    private int GetReward(MedalType medal, int part) => TextList.Numbers<int>(Find(medal)?.Reward ?? "", "|").ElementAtOrDefault(part) ?? 0;
}
