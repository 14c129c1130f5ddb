using static Segno.Game.EventsDataNames.CurrencyFields;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// Gives gifts. The player owns a gift immediately, and then sees it come out of a box. Also draws the contents of lucky boxes.
/// <code>LuckyBoxLotteryManager.Instance.GrantAmountReward(Reward.HEART_CUBES, 4, false, false);</code>
/// For special gifts, see <see cref="DeliverRewards"/>.
/// </summary>
public sealed partial class LuckyBoxLotteryManager : Singleton<LuckyBoxLotteryManager>
{
    private const string LotteryCountKey = "LuckyBoxLotteryCount";
    internal const string GoodRewardsKey = "LuckyBoxGoodRewardTotalCount";

    // The source of a box that the player has won with a video on the result screen.
    private const int FromResult = 4;

    /// <summary>The length of a cycle of boxes. The last box of each cycle is meant for the main reward.</summary>
    public const int LuckCycle = 10;

    /// <summary>The number of boxes opened in the current cycle, below <see cref="LuckCycle"/>.</summary>
    public static int LuckCount => PlayerDataStore.Instance.GetInt(LotteryCountKey, 0) is >= 0 and < LuckCycle and var count ? count : 0;

    /// <summary>Whether the entrance of the lucky box in the menu (`LuckyBoxEntrance`) shows tips.</summary>
    public bool showEntranceTips = true;

    private int opensSinceInterstitial;

    private static int OpensPerInterstitial => QVXSDKBindings.getCloudIntValue(Session, CloudStringKey.LuckyBoxADInterstitial, 3);

    /// <summary>Opens a lucky box and returns its reward. Levels and skins are unlocked here; the caller must give all other rewards.</summary>
    public RewardParams DrawReward(bool viaVideo)
    {
        var store = PlayerDataStore.Instance;
        var count = store.GetInt(LotteryCountKey, 0) + 1;
        if (count > LuckCycle) count = 1;
        store.SetInt(LotteryCountKey, count);

        var box = LuckyBoxController.Instance;
        var drawn = box.openLuckyBox();
        if (count == LuckCycle) drawn = box.TenthReward;
        var needsHearts = drawn.RewardType is Reward.HEART_CUBES or Reward.InfiniteHeart;
        return (drawn.RewardType switch
        {
            Reward.NEW_LEVEL => DrawLevel(viaVideo),
            Reward.LINE_SKIN => DrawSkin(viaVideo),
            _ when needsHearts && !HeartsController.Instance.IsHeartsMode => null,
            _ => Make(drawn, viaVideo),
        }) ?? Make(box.FallbackReward, viaVideo);
    }

    /// <summary>Opens a lucky box and gives its reward to the player.</summary>
    public RewardParams OpenBox(bool viaVideo)
    {
        var reward = DrawReward(viaVideo);
        if (reward.reward is not (Reward.NEW_LEVEL or Reward.LINE_SKIN)) Rewards.Give(reward, SourceOf(reward, 0));
        if (reward.reward == Reward.ADRemoved) PlayerDataStore.Instance.SetInt(GoodRewardsKey, PlayerDataStore.Instance.GetInt(GoodRewardsKey, 0) + 1);
        EventsSender.ReportLuckyBox(0, 0, LuckyBoxController.Instance.GetRewardByType(reward.reward, reward.currentRewardValue)?.Location ?? 0, 0);
        return reward;
    }

    /// <summary>Buys and opens boxes for coins. Returns their rewards, or an empty list if no box was bought.</summary>
    public List<RewardParams> BuyBoxes(int count)
    {
        List<RewardParams> drawn = [];
        var box = LuckyBoxController.Instance;
        if (box.CanOpenLuckyBox) CoinsController.Instance.TryBuy(count * box.LuckyBoxOpenPrice, ConsumeSources.LuckyBox, OpenAll);
        return drawn;

        bool OpenAll()
        {
            while (drawn.Count < count) drawn.Add(OpenBox(viaVideo: false));
            return true;
        }
    }

    /// <summary>Counts how often the player stops opening boxes. After `OpensPerInterstitial` times, tries to show an advertisement.</summary>
    public void CountTowardsInterstitial()
    {
        if (OpensPerInterstitial < 1) return;
        if (++opensSinceInterstitial >= OpensPerInterstitial && VideoAdManager.Instance.TryShowInterstitialFor(AdsType.AD_LuckyBox, 0, 0))
            opensSinceInterstitial = 0;
    }

    /// <summary>
    /// Gives rewards to the player and shows them. With `isSpecialGift`, only shows them, and `DropsWaterGameController` gives them later. Exception: in the
    /// tutorial level, free runs and free revives are always given here.
    /// </summary>
    public void DeliverRewards(List<RewardParams> rewards, bool isSpecialGift, bool showAsPopup, int rewardSource)
    {
        if (isSpecialGift)
        {
            foreach (var reward in rewards) GiveInGuideLevel(reward.reward);
        }
        else
        {
            rewards.RemoveAll(static reward =>
                reward is { reward: Reward.NEW_LEVEL, currentLevel: null } or { reward: Reward.LINE_SKIN, currentLineParams: null });
            if (rewards.Count == 0) return;
            // Give the rewards in reverse order, so that the first level among them counts as the newest.
            foreach (var reward in Enumerable.Reverse(rewards)) Give(reward, rewardSource);
        }

        GameController.Instance.ChangeState(GameState.LUCKY_BOX_ANIMNEW, rewards, isSpecialGift, showAsPopup, rewardSource);
    }

    public void DeliverReward(RewardParams reward, bool isSpecialGift, bool showAsPopup, int rewardSource) =>
        DeliverRewards([reward], isSpecialGift, showAsPopup, rewardSource);

    /// <summary>
    /// Passes several rewards to <see cref="DeliverRewards"/>. The value for a level or a skin is the number of its enumeration member. Leaves out free
    /// revives, time without advertisements, and pieces of an event.
    /// </summary>
    public void GrantRewards(IReadOnlyList<Reward> kinds, IReadOnlyList<int> values, bool isSpecialGift, bool showAsPopup) =>
        DeliverRewards([.. kinds.Zip(values, static (kind, value) => kind == Reward.InfiniteHeart ? null : Make(kind, value, "")).OfType<RewardParams>()],
            isSpecialGift, showAsPopup, 0);

    /// <summary>
    /// Passes several rewards to <see cref="DeliverRewards"/>. Leaves out gems, time without advertisements, and pieces of an event. `texts` can contain a
    /// description for each reward, in the same order.
    /// </summary>
    public void GrantRewardFromTable(IReadOnlyDictionary<Reward, int> rewards, bool isSpecialGift, bool showAsPopup, string[]? texts) => DeliverRewards(
        [.. rewards.Select((entry, i) => entry.Key == Reward.SPECIAL_GEMS_FOR_EVENT ? null : Make(entry.Key, entry.Value, texts?.ElementAtOrDefault(i) ?? ""))
            .OfType<RewardParams>()],
        isSpecialGift, showAsPopup, 0);

    public void GrantLevelReward(LevelInAppName level, bool isSpecialGift, bool showAsPopup) =>
        DeliverReward(new(Reward.NEW_LEVEL, 1, null, level, false, false, ""), isSpecialGift, showAsPopup, 0);

    /// <param name="amount">For a temporary skin, the duration in minutes that the player reads. The settings define the actual duration.</param>
    public void GrantSkinReward(LineCustomizationNames skin, bool isSpecialGift, bool showAsPopup, int amount, string text) =>
        DeliverReward(new(Reward.LINE_SKIN, amount, new(skin, UnlockLineSource.LuckyBox), null, false, false, text), isSpecialGift, showAsPopup, 0);

    /// <summary>Passes cubes, hearts, coins or minutes of free revives to <see cref="DeliverRewards"/>. Ignores all other kinds.</summary>
    public void GrantAmountReward(Reward kind, int amount, bool isSpecialGift, bool showAsPopup)
    {
        if (kind is Reward.CUBES or Reward.HEART_CUBES or Reward.COINS or Reward.InfiniteHeart)
            DeliverReward(new(kind, amount, null, null, false, false, ""), isSpecialGift, showAsPopup, 0);
    }

    /// <summary>Opens a lucky box and passes its reward to <see cref="DeliverRewards"/>.</summary>
    public void GrantRewardKind(bool viaVideo, bool isSpecialGift, bool showAsPopup) =>
        DeliverReward(DrawReward(viaVideo), isSpecialGift, showAsPopup, FromResult);

    private static void Give(RewardParams reward, int rewardSource)
    {
        if (GiveInGuideLevel(reward.reward)) return;
        Rewards.Give(reward, SourceOf(reward, rewardSource));
    }

    private static ProduceSources SourceOf(RewardParams reward, int rewardSource) =>
        rewardSource == FromResult ? ProduceSources.ResultLuckyBoxOpened
        : reward.viaVideo ? ProduceSources.LuckyBoxOpenedByVideo
        : ProduceSources.LuckyBoxOpenedByGems;

    // In the tutorial level, free runs and revives last until the guide ends, not only for some minutes. Returns whether this applies to the reward.
    private static bool GiveInGuideLevel(Reward kind)
    {
        if (kind is not (Reward.InfiniteHeart or Reward.InfiniteCUBES) || !NewbieGuideController.IsInGuideLevel) return false;
        NewbieGuideController.Instance.SetFreePlayFlag(true);
        NewbieGuideController.Instance.SetFreeReviveFlag(true);
        PlayerDataStore.Instance.SetBool(HeartsController.GuideGiftKey, true);
        return true;
    }

    private static RewardParams Make(RewardTen drawn, bool viaVideo) => new(drawn.RewardType, drawn.Amount, null, null, viaVideo, false, "");

    private static RewardParams? Make(Reward kind, int value, string text) => kind switch
    {
        Reward.NEW_LEVEL => new(kind, 1, null, (LevelInAppName)value, false, false, text),
        Reward.LINE_SKIN => new(kind, 1, new((LineCustomizationNames)value, UnlockLineSource.LuckyBox), null, false, false, text),
        Reward.NONE or Reward.Fragment or Reward.ADRemoved => null,
        _ => new(kind, value, null, null, false, false, text),
    };

    private static RewardParams? DrawLevel(bool viaVideo)
    {
        var levels = LevelUnlockController.Instance.GetLockedLuckyBoxLevels();
        if (levels.Count == 0 || LevelsController.INSTANCE.Level(levels[Chance.Range(0, levels.Count)]).OrNull() is not { } level) return null;
        LevelUnlockController.Instance.UnlockLevel(level);
        return new(Reward.NEW_LEVEL, 1, null, level.LevelInAppName, viaVideo, level.HideWhenIsLocked, "");
    }

    private static RewardParams? DrawSkin(bool viaVideo) =>
        LuckyBoxRewardPicker.Instance.PickSkinReward() is { } skin ? new(Reward.LINE_SKIN, 1, skin, null, viaVideo, skin.isTemporary, "") : null;
}
