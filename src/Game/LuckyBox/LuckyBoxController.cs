namespace Segno.Game;

/// <summary>Rewards of the lucky box with their chances, and its price.</summary>
public sealed partial class LuckyBoxController : Singleton<LuckyBoxController>
{
    public const string TotalLuckyBoxesOpenedDataName = "LuckyBoxController_TotalLuckyBoxesOpened";

    internal const string Session = CloudStringKey.luckyboxSession;

    private const int StandardPrice = 100;
    private const int AllWeights = 1000;

    // Places on the screen of the box, by which the rewards are known.
    private const int Level = 1;
    private const int GoodReward = 5;
    private const int Skin = 8;
    private const int Consolation = 10;

    private readonly List<RewardTen> RewardTenList = [];
    private int luckyBoxLoadedPrice = -1;

    /// <summary>Coins for one box.</summary>
    public int LuckyBoxOpenPrice
    {
        get
        {
            if (luckyBoxLoadedPrice < 0) luckyBoxLoadedPrice = QVXSDKBindings.getRemoteIntValue(Session, CloudStringKey.LuckyBoxOpenPrice, StandardPrice);
            return luckyBoxLoadedPrice < 0 ? luckyBoxLoadedPrice = StandardPrice : luckyBoxLoadedPrice;
        }
    }

    public bool CanOpenLuckyBox => true;

    public int TotalLuckyBoxesOpened
    {
        get => PlayerDataStore.Instance.GetInt(TotalLuckyBoxesOpenedDataName, 0);
        set => PlayerDataStore.Instance.SetInt(TotalLuckyBoxesOpenedDataName, value);
    }

    /// <summary>Rewards of each tenth box.</summary>
    public RewardTen TenthReward => GetRewardByLocation(GoodReward)!;

    /// <summary>Replacement for a reward that cannot be given.</summary>
    public RewardTen FallbackReward => GetRewardByLocation(Consolation)!;

    /// <summary>Rewards that cannot be had now keep their place, but no chance.</summary>
    public IReadOnlyList<RewardTen> GetRewardTens()
    {
        if (RewardTenList.Count == 0) LoadData();
        return RewardTenList;
    }

    /// <summary>Draws a reward; nothing is given yet.</summary>
    public RewardTen openLuckyBox()
    {
        setItemPercent();
        return GetReward();
    }

    public RewardTen? GetRewardByLocation(int location) => GetRewardTens().FirstOrDefault(reward => reward.Location == location);

    public RewardTen? GetRewardByType(Reward type) => GetRewardTens().FirstOrDefault(reward => reward.RewardType == type);

    public RewardTen? GetRewardByType(Reward type, int amount) =>
        GetRewardTens().FirstOrDefault(reward => reward.RewardType == type && reward.Amount == amount);

    /// <summary>A level or skin that there is not gives its chance to the smallest reward.</summary>
    internal void setItemPercent()
    {
        foreach (var reward in GetRewardTens()) reward.WeightTemp = reward.Weight;
        if (LevelUnlockController.Instance.GetLockedLuckyBoxLevels().Count == 0) GiveUp(Level);
        if (!LuckyBoxRewardPicker.Instance.HasSkinReward) GiveUp(Skin);
        RewardTenList.Sort(static (a, b) => a.WeightTemp.CompareTo(b.WeightTemp));
        var sum = 0;
        foreach (var reward in RewardTenList) reward.Percent = sum += reward.WeightTemp;
    }

    protected override void Created() => PluginManager.WhenReady(() => GetRewardTens());

    private RewardTen GetReward()
    {
        var value = Chance.Range(0, AllWeights);
        return RewardTenList.Find(reward => reward.Percent > value) ?? FallbackReward;
    }

    private void GiveUp(int location)
    {
        var reward = GetRewardByLocation(location)!;
        FallbackReward.WeightTemp += reward.Weight;
        reward.WeightTemp = 0;
    }

    private void LoadData()
    {
        var good = VideoAdManager.Instance.AdsAllowedAtStart
            ? (Reward.ADRemoved, 5)
            : (HeartsController.Instance.IsHeartsMode ? Reward.InfiniteHeart : Reward.InfiniteCUBES, 15);
        (Reward Kind, int Weight, int Amount)[] rewards =
        [
            (Reward.NEW_LEVEL, 8, 1), (Reward.HEART_CUBES, 160, 3), (Reward.CUBES, 120, 15), (Reward.HEART_CUBES, 135, 5), (good.Item1, 15, good.Item2),
            (Reward.CUBES, 100, 10), (Reward.COINS, 170, 100), (Reward.LINE_SKIN, 3, 1), (Reward.InfiniteHeart, 30, 5), (Reward.COINS, 259, 25),
        ];
        foreach (var (index, reward) in rewards.Index()) RewardTenList.Add(new(reward.Kind, index + 1, reward.Weight, reward.Amount));
    }
}
