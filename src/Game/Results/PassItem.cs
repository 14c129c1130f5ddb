namespace Segno.Game;

/// <summary>Shows the rewards for the first completion of a level along its progress bar.</summary>
public sealed class PassItem : Component
{
    /// <summary>The three rewards on the progress bar. <see cref="AmountText"/> and <see cref="Loader"/> contain their amounts and icons in the same order.</summary>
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
