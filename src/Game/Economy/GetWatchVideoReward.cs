namespace Segno.Game;

/// <summary>Shows how much the player gets for watching a video.</summary>
public sealed class GetWatchVideoReward : Component
{
    [Authored] public Text text { get; set; } = null!;

    /// <summary>The text before the number, such as "+".</summary>
    [Authored] public string add { get; set; } = "";
    [Authored] public WatchVideoRewardType RewardType { get; set; }

    protected override void OnEnable()
    {
        if (VideoRewards.AmountOf(RewardType) is { } amount and not -1) text.Content = add + amount;
    }
}
