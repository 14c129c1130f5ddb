using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Its offers for coins, while no ad is there to pay for them.
public sealed partial class LevelStartHintRescueModel
{
    public int HintPrice => 150;
    public int RescuePrice => 150;
    public int EndHintPrice => 200;

    /// <summary>Who has paid for it in this level has it without paying again.</summary>
    internal bool BuyHint() => CoinsController.Instance.TryBuy(HintPrice, ConsumeSources.BuyHint, () =>
    {
        var isNew = !IsHintPaidHere;
        GrantLevelStartHint();
        return isNew;
    });

    /// <summary>They belong to the level in focus: without one nothing is sold, nor while it has all of them.</summary>
    internal bool BuyRescues() => CoinsController.Instance.TryBuy(RescuePrice, ConsumeSources.BuyRescue, () =>
    {
        if (LevelsButtonsController.FocusedLevelName is not { } level || LevelRescues(level) >= GetLevelStartRescueCount()) return false;
        GrantLevelStartRescues();
        return true;
    });

    internal bool BuyEndHint() => CoinsController.Instance.TryBuy(EndHintPrice, ConsumeSources.EndOpenHintPath, () =>
    {
        GrantEndHint();
        return true;
    });
}
