using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells revives for the next run, or after a run the path to tap along.</summary>
public sealed class GetRescueWindow : CoinOffer
{
    /// <summary>It belongs to a result.</summary>
    [Authored] public bool isEndPanel { get; set; }

    private protected override (int Price, ConsumeSources Source) Deal =>
        isEndPanel ? (Model.EndHintPrice, ConsumeSources.EndOpenHintPath) : (Model.RescuePrice, ConsumeSources.BuyRescue);

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private protected override bool Give()
    {
        if (isEndPanel) Model.GrantEndHint();
        else Model.GrantLevelStartRescues();
        return isEndPanel || Model.HasLevelRescues;
    }
}
