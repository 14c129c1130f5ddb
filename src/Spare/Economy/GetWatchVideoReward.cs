using static Segno.Game.WatchVideoRewardType;

namespace Segno.Game;

/// <summary>Shows how much energy, coins, hearts or gems the player gets for watching a video. For other rewards, the text stays unchanged.</summary>
public sealed class GetWatchVideoReward : Component
{
    [Authored] public Text text { get; set; } = null!;

    /// <summary>The text before the number, such as "+".</summary>
    [Authored] public string add { get; set; } = "";
    [Authored] public WatchVideoRewardType RewardType { get; set; }

    protected override void OnEnable()
    {
        if (RewardType is not (RECHARGE_ENERGY or GET_FREE_COINS or HEARTS or GET_SPECIAL_GEMS or RECHARGE_COINS)) return;
        if (VideoRewards.AmountOf(RewardType) is { } amount and not -1) text.Content = add + amount;
    }
}
