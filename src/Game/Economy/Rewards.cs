using static Segno.Game.EventsDataNames.CurrencyFields;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// Gives rewards. Flying icons and counters only show a reward. Let a manager give a prize in the same call that marks the prize as taken, and let
/// the screen only animate the prize:
/// <code>
/// if (Medals.Claim(medal, 1) is { } amount) Rewards.Fly(Reward.HEART_CUBES, amount, button.Position);
/// </code>
/// Gifts that the player unpacks from a box go through <see cref="LuckyBoxLotteryManager"/>.
/// </summary>
public static class Rewards
{
    /// <summary>Gives a reward. For a skin or a level, `amount` is its enumeration value.</summary>
    public static void Give(ItemName kind, int amount, ProduceSources source = ProduceSources.None, Vector3? from = null)
    {
        if (kind == ItemName.Music) MusicNoteActivityManager.Instance.AddNotes(amount);
        else Give(KindOf(kind), amount, source, from);
    }

    /// <inheritdoc cref="Give(ItemName, int, ProduceSources, Vector3?)"/>
    public static void Give(Reward kind, int amount, ProduceSources source = ProduceSources.None, Vector3? from = null)
    {
        switch (kind)
        {
            case Reward.COINS: CoinsController.Instance.IncreaseCoins(amount, source, true); break;
            case Reward.HEART_CUBES: HeartsController.Instance.AddHearts(amount); break;
            case Reward.CUBES: EnergyController.Instance?.AddEnergy(amount); break;
            case Reward.InfiniteHeart: HeartsController.Instance.AddInfiniteMinutes(amount); break;
            case Reward.InfiniteCUBES: EnergyController.Instance?.AddInfiniteMinutes(amount); break;
            case Reward.ADRemoved: EnergyController.Instance?.ExtendAdFreePeriod(amount); break;
            case Reward.SPECIAL_GEMS_FOR_EVENT: SpecialGemsController.Instance.Increase(amount); break;
            case Reward.Fragment when ActivityController.Instance.getIsShowActivity():
                ActivityController.Instance.getDespactioActivity()?.AddCollected(amount);
                break;
            case Reward.NEW_LEVEL: GiveLevel((LevelInAppName)amount); break;
            case Reward.LINE_SKIN: LineCustomizationController.Instance?.Unlock((LineCustomizationNames)amount, SkinSource(source)); break;
        }

        if (from is { } place) Fly(kind, amount, place);
    }

    /// <summary>Gives the skin or the level that the reward names. For other rewards, such as coins, gives their amount.</summary>
    public static void Give(RewardParams reward, ProduceSources source)
    {
        if (reward.currentLineParams is { } skin) LineCustomizationController.Instance?.Unlock(skin.type, skin.unlockLineSource);
        else if (reward.currentLevel is { } level) GiveLevel(level);
        else Give(reward.reward, reward.currentRewardValue, source);
    }

    /// <summary>Shows a reward flying to its counter. The player must already have it. Only coins, hearts and cubes have an animation.</summary>
    public static void Fly(Reward kind, int amount, Vector3 from)
    {
        var flights = RewardAnimController.Instance;
        if (kind == Reward.COINS) flights.ShowCoinsAnim(from, amount);
        else if (kind == Reward.CUBES) flights.ShowCubesAnim(from, amount);
        else if (kind == Reward.HEART_CUBES) flights.ShowHeartsAnim(from, amount, default, false);
    }

    /// <summary>Returns the path of the template that shows the icon for a kind of reward; empty if there is none.</summary>
    public static string PictureOf(Reward kind) => kind switch
    {
        Reward.COINS => "LuckyBoxPrefabs/Coins",
        Reward.HEART_CUBES => "LuckyBoxPrefabs/HeartCubes",
        Reward.CUBES => "LuckyBoxPrefabs/Cubes",
        Reward.InfiniteHeart => "LuckyBoxPrefabs/InfiniteHeart",
        Reward.InfiniteCUBES => "LuckyBoxPrefabs/InfiniteCubes",
        Reward.ADRemoved => "LuckyBoxPrefabs/RemoveAd",
        Reward.SPECIAL_GEMS_FOR_EVENT => "LuckyBoxPrefabs/SpecialGems",
        Reward.Fragment => "LuckyBoxPrefabs/Fragment",
        Reward.NEW_LEVEL => "LuckyBoxPrefabs/Level",
        Reward.LINE_SKIN => "LuckyBoxPrefabs/Skin",
        _ => "",
    };

    public static Reward KindOf(ItemName item) => item switch
    {
        ItemName.Coin => Reward.COINS,
        ItemName.Heart => Reward.HEART_CUBES,
        ItemName.Cube => Reward.CUBES,
        ItemName.InfiniteHeart => Reward.InfiniteHeart,
        ItemName.InfiniteCube => Reward.InfiniteCUBES,
        ItemName.Ad => Reward.ADRemoved,
        ItemName.Line => Reward.LINE_SKIN,
        ItemName.Level => Reward.NEW_LEVEL,
        _ => Reward.NONE,
    };

    public static Reward KindOf(TaskReward reward) => reward switch
    {
        TaskReward.Coin => Reward.COINS,
        TaskReward.Heart => Reward.HEART_CUBES,
        TaskReward.Cube => Reward.CUBES,
        TaskReward.InfiniteHeart => Reward.InfiniteHeart,
        TaskReward.InfiniteCube => Reward.InfiniteCUBES,
        TaskReward.Line => Reward.LINE_SKIN,
        TaskReward.LevelCoin or TaskReward.LevelInApp => Reward.NEW_LEVEL,
        _ => Reward.NONE,
    };

    /// <summary>Returns `NONE` for rewards that only the anniversary has.</summary>
    public static Reward KindOf(AnniReward reward) => reward switch
    {
        AnniReward.Heart => Reward.HEART_CUBES,
        AnniReward.Cube => Reward.CUBES,
        AnniReward.InfiniteHeart => Reward.InfiniteHeart,
        AnniReward.InfiniteCube => Reward.InfiniteCUBES,
        AnniReward.Line => Reward.LINE_SKIN,
        _ => Reward.NONE,
    };

    private static void GiveLevel(LevelInAppName level)
    {
        if (LevelsController.INSTANCE.Level(level).OrNull() is { } found) LevelUnlockController.Instance.UnlockLevel(found);
    }

    private static UnlockLineSource SkinSource(ProduceSources source) => source switch
    {
        ProduceSources.LevelAchievemntRewards => UnlockLineSource.LevelAchievement,
        ProduceSources.ChestCollect => UnlockLineSource.ChestCollect,
        ProduceSources.TaskSystem => UnlockLineSource.TaskSystem,
        ProduceSources.ThreeStageActivity => UnlockLineSource.NewDespacito,
        _ => UnlockLineSource.LuckyBox,
    };
}
