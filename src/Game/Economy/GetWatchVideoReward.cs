namespace Segno.Game;

/// <summary>Writes how much a video gives.</summary>
public sealed class GetWatchVideoReward : Component
{
    [Authored] public Text text { get; set; } = null!;

    /// <summary>Stands before the number.</summary>
    [Authored] public string add { get; set; } = "";
    [Authored] public WatchVideoRewardType RewardType { get; set; }

    protected override void OnEnable()
    {
        if (VideoRewards.AmountOf(RewardType) is { } amount and not -1) text.Content = add + amount;
    }
}
