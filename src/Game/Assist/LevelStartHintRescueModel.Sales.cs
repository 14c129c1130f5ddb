using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Sells help for coins. `OnCoinsSpent` gives the help after the payment.
public sealed partial class LevelStartHintRescueModel
{
    public int HintPrice => 150;
    public int RescuePrice => 150;
    public int EndHintPrice => 200;

    /// <summary>Buys the hint path for the focused level. Takes no coins if the path is already paid for there.</summary>
    internal bool BuyHint() => CoinsController.Instance.TryBuy(HintPrice, ConsumeSources.BuyHint, () =>
    {
        if (!IsHintPaidHere) return true;
        GrantLevelStartHint();
        return false;
    });

    /// <summary>Buys free revives for the focused level. Takes no coins if no level is in focus or if the level has all its revives.</summary>
    internal bool BuyRescues() => CoinsController.Instance.TryBuy(RescuePrice, ConsumeSources.BuyRescue,
        () => LevelsButtonsController.FocusedLevelName is { } level && LevelRescues(level) < GetLevelStartRescueCount());

    internal bool BuyEndHint() => CoinsController.Instance.TryBuy(EndHintPrice, ConsumeSources.EndOpenHintPath, static () => true);

    private void OnCoinsSpent(ConsumeSources source, int balance)
    {
        switch (source)
        {
            case ConsumeSources.BuyHint:
                GrantLevelStartHint();
                break;
            case ConsumeSources.BuyRescue:
                GrantLevelStartRescues();
                break;
            case ConsumeSources.EndOpenHintPath:
                GrantEndHint();
                break;
        }
    }
}
