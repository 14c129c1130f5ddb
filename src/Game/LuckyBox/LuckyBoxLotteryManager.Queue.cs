/*
 * Keeps announced rewards in a list and mirrors it as text in the preferences. `QueueReward`
 * builds an entry with `MakeQueued` and then saves the whole list; `LoadRewardList` turns the text
 * back into entries through `NumberOf` and the same `MakeQueued`. `ValueOf` and `NumberOf` are a
 * pair: a kind must be handled in both to survive saving and loading. `Initialize` replaces the
 * list with the stored one once the platform is ready.
 */
using System.Globalization;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

// Rewards that were announced to the player, stored as "NEW_LEVEL,Africa,False;COINS,50,False;".
public sealed partial class LuckyBoxLotteryManager
{
    private const string QueuedRewardsKey = "LuckyBoxQueuedRewards";

    private List<RewardParams> queuedRewards = [];

    public IReadOnlyList<RewardParams> QueuedRewards => queuedRewards;

    /// <summary>Adds one reward to the queue. If several parameters are set, the last one is used.</summary>
    public void QueueReward(LevelInAppName? level, LineCustomizationNames? skin, int cubes, int coins, int hearts, int gems)
    {
        // The tests run from the last parameter to the first, so 50 coins and 10 cubes queue only
        // the coins. Amounts of 0 or less count as not set.
        queuedRewards.Add(
            gems > 0 ? MakeQueued(Reward.SPECIAL_GEMS_FOR_EVENT, gems)
            : hearts > 0 ? MakeQueued(Reward.HEART_CUBES, hearts)
            : coins > 0 ? MakeQueued(Reward.COINS, coins)
            : cubes > 0 ? MakeQueued(Reward.CUBES, cubes)
            : skin is { } look ? MakeQueued(Reward.LINE_SKIN, (int)look)
            : level is { } song && LevelsController.INSTANCE.Level(song).OrNull() is { } found ? MakeQueued(Reward.NEW_LEVEL, (int)song, found.HideWhenIsLocked)
            : new());
        SaveRewardList(queuedRewards, QueuedRewardsKey);
    }

    /// <summary>
    /// A reward for which `ValueOf` returns null adds no text, so it is not stored.
    /// </summary>
    public static void SaveRewardList(IEnumerable<RewardParams> rewards, string key) =>
        Preferences.SetString(key,
            string.Concat(rewards.Select(static reward => ValueOf(reward) is { } value ? $"{reward.reward},{value},{reward.isSpecialReward};" : "")));

    /// <summary>Reads a list of rewards. Invalid entries are skipped.</summary>
    public static List<RewardParams> LoadRewardList(string key)
    {
        var rewards = new List<RewardParams>();
        // An entry needs exactly three parts. A number of 0 passes, because the pattern rejects
        // only null.
        foreach (var entry in TextList.Words(Preferences.GetString(key, ""), ";"))
            if (entry.Split(',') is [var kind, var value, var special] && TextList.Member<Reward>(kind) is { } reward && NumberOf(reward, value) is { } number
                && bool.TryParse(special, out var isSpecial)) rewards.Add(MakeQueued(reward, number, isSpecial));
            else Log.Error($"There is no reward {entry}");
        return rewards;
    }

    private static RewardParams MakeQueued(Reward kind, int value, bool isSpecial = false)
    {
        var skin = kind == Reward.LINE_SKIN ? new LineUnlockParams((LineCustomizationNames)value, UnlockLineSource.LuckyBox) : null;
        LevelInAppName? level = kind == Reward.NEW_LEVEL ? (LevelInAppName)value : null;
        // For a skin or level, `value` is an enumeration number, so the amount becomes 1; 50 coins
        // stay 50. A temporary skin is special even if `isSpecial` is false.
        return new(kind, skin is null && level is null ? value : 1, skin, level, false, isSpecial || skin is { isTemporary: true }, "");
    }

    /// <summary>
    /// Levels and skins are stored by name, so renaming a member makes its stored entries
    /// unreadable.
    /// </summary>
    private static string? ValueOf(RewardParams reward) => reward.reward switch
    {
        Reward.NEW_LEVEL => $"{reward.currentLevel}",
        Reward.LINE_SKIN => $"{reward.currentLineParams?.type}",
        Reward.CUBES or Reward.HEART_CUBES or Reward.COINS or Reward.SPECIAL_GEMS_FOR_EVENT => reward.currentRewardValue.ToString(CultureInfo.InvariantCulture),
        _ => null,
    };

    /// <summary>
    /// The casts to `int?` keep null for an unknown name, which makes `LoadRewardList` skip the
    /// entry.
    /// </summary>
    private static int? NumberOf(Reward kind, string value) => kind switch
    {
        Reward.NEW_LEVEL => (int?)TextList.Member<LevelInAppName>(value),
        Reward.LINE_SKIN => (int?)TextList.Member<LineCustomizationNames>(value),
        Reward.CUBES or Reward.HEART_CUBES or Reward.COINS or Reward.SPECIAL_GEMS_FOR_EVENT when int.TryParse(value,
            CultureInfo.InvariantCulture, out var amount) => amount,
        _ => null,
    };
}
