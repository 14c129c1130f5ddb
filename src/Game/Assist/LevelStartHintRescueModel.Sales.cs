using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// What of it can be had for coins, while no ad is there to pay for it.
public sealed partial class LevelStartHintRescueModel
{
    public int HintPrice => 150;
    public int RescuePrice => 150;
    public int EndHintPrice => 200;

    internal bool BuyHint() => CoinsController.Instance.TryBuy(HintPrice, ConsumeSources.BuyHint, () =>
    {
        GrantLevelStartHint();
        return true;
    });

    /// <summary>They belong to the level in focus: without one nothing is sold.</summary>
    internal bool BuyRescues() => CoinsController.Instance.TryBuy(RescuePrice, ConsumeSources.BuyRescue, () =>
    {
        GrantLevelStartRescues();
        return HasLevelRescues;
    });

    internal bool BuyEndHint() => CoinsController.Instance.TryBuy(EndHintPrice, ConsumeSources.EndOpenHintPath, () =>
    {
        GrantEndHint();
        return true;
    });
}
