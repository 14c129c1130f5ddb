namespace Segno.Game;

/// <summary>The strip along a level's way that shows what completing it would still pay.</summary>
public sealed class PassItem : Component
{
    /// <summary>One for each of the three rewards, like the other two.</summary>
    [Authored] public RectTransform[] itemRects { get; set; } = [];
    [Authored] public Text[] AmountText { get; set; } = [];
    [Authored] public SceneObject[] Loader { get; set; } = [];

    public void init(LevelPassRewardRecord? record)
    {
        if (record is null)
        {
            SceneObject.IsActive = false;
            return;
        }

        foreach (var (index, reward) in record.Rewards.Index())
        {
            RewardSlot.Show(Loader[index], AmountText[index], reward);
            itemRects[index].AtShare(reward.Percent / 100f);
        }

        foreach (var text in AmountText) text.SceneObject.IsActive = false;
    }
}
