namespace Segno.Game;

/// <summary>Manages the rewards of the lucky box, their chances, and the price.</summary>
public sealed partial class LuckyBoxController : Singleton<LuckyBoxController>
{
    public const string TotalLuckyBoxesOpenedDataName = "LuckyBoxController_TotalLuckyBoxesOpened";

    internal const string Session = CloudStringKey.luckyboxSession;

    private const int StandardPrice = 100;
    private const int AllWeights = 1000;

    // The positions of special rewards on the screen. A position also identifies its reward.
    private const int Level = 1;
    private const int GoodReward = 5;
    private const int Skin = 8;
    private const int Consolation = 10;

    private readonly List<RewardTen> RewardTenList = [];
    private int luckyBoxLoadedPrice = -1;

    /// <summary>The price of a box in coins.</summary>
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

    /// <summary>The main reward, which is meant for every tenth box.</summary>
    public RewardTen TenthReward => GetRewardByLocation(GoodReward)!;

    /// <summary>The reward that replaces a reward that cannot be given.</summary>
    public RewardTen FallbackReward => GetRewardByLocation(Consolation)!;

    /// <summary>Returns the ten rewards, including those that are not available at the moment.</summary>
    public IReadOnlyList<RewardTen> GetRewardTens()
    {
        if (RewardTenList.Count == 0) LoadData();
        return RewardTenList;
    }

    /// <summary>Draws a random reward without giving it to the player.</summary>
    public RewardTen openLuckyBox()
    {
        setItemPercent();
        return GetReward();
    }

    public RewardTen? GetRewardByLocation(int location) => GetRewardTens().FirstOrDefault(reward => reward.Location == location);

    public RewardTen? GetRewardByType(Reward type) => GetRewardTens().FirstOrDefault(reward => reward.RewardType == type);

    public RewardTen? GetRewardByType(Reward type, int amount) =>
        GetRewardTens().FirstOrDefault(reward => reward.RewardType == type && reward.Amount == amount);

    /// <summary>
    /// Computes the chances. If the player can win no more levels, the chance of levels goes to <see cref="FallbackReward"/>. The same applies to skins.
    /// </summary>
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
