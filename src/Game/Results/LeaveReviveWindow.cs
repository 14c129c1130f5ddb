/*
 * Fills a row of slots with what the player has to lose. init hides the slots, then adds the
 * first-completion rewards and after them the special items; Fill puts each into the slot at
 * nextSlot and advances it. Rewards come first, so special items are dropped when the slots run
 * out: with four slots and two rewards, two special items fit.
 */
namespace Segno.Game;

/// <summary>Shows the special items and some rewards of the level to a player who is about to leave a failed run.</summary>
public sealed class LeaveReviveWindow : Component
{
    private int nextSlot;

    [Authored] public SceneObject[] items { get; set; } = [];
    [Authored] public Text[] AmountText { get; set; } = [];
    [Authored] public SceneObject[] Loader { get; set; } = [];

    public void init()
    {
        var level = LevelsController.INSTANCE.CurrentLevel;
        EventsSender.ReviveInterfaceReport(level, "1", "11", false);
        foreach (var item in items) item.IsActive = false;

        var pass = LevelPassRewardController.Instance;
        if (pass.passRewardPending && level != null && pass.FindReward((int)level.LevelInAppName) is { } record)
        {
            ShowReward(record.Rewards[0]);
            /// <summary>
            /// The second reward needs enough progress: with Percent2 at 60, a run of 75 shows it
            /// and one of 59 does not. Without PercentInfo the comparison is false.
            /// </summary>
            if (level.PercentInfo?.ActualPercent >= record.Percent2) ShowReward(record.Rewards[1]);
        }

        ShowItem(ItemName.SPEAd, pass.specialAdFreeMinutes);
        ShowItem(ItemName.SPEInfiCube, pass.specialInfiniteCubeMinutes);
        ShowItem(ItemName.SPECube, pass.specialCubes);
        ShowItem(ItemName.SPEHeart, pass.specialHearts);
    }

    protected override void Start() => init();

    private void ShowReward(PassReward reward)
    {
        var (path, text) = ("", "");
        RewardItemDisplay.Instance.GetItemView(reward.Kind, reward.Amount, ref path, ref text);
        // Builds its own amount, such as "X5min" for infinite hearts or "X10" for coins, and takes
        // only the icon path from the display.
        Fill(path, $"X{reward.Amount}" + (reward.Kind is ItemName.InfiniteHeart or ItemName.InfiniteCube ? "min" : ""));
    }

    private void ShowItem(ItemName kind, int count)
    {
        if (count <= 0 || nextSlot >= items.Length) return;
        var (path, text) = ("", "");
        RewardItemDisplay.Instance.GetSpecialItemView(kind, count, ref path, ref text);
        Fill(path, text);
    }

    private void Fill(string iconPath, string amount)
    {
        // The three arrays are parallel, so AmountText and Loader need an element for each slot
        // used.
        items[nextSlot].IsActive = true;
        AmountText[nextSlot].Content = amount;
        RewardSlot.Load(Loader[nextSlot], iconPath);
        nextSlot++;
    }
}
