using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells revives for the next run, or after a run the path to tap along.</summary>
public sealed class GetRescueWindow : CoinOffer
{
    /// <summary>It belongs to a result.</summary>
    [Authored] public bool isEndPanel { get; set; }

    private protected override (int Price, ConsumeSources Source) Deal => isEndPanel
        ? (LevelStartHintRescueModel.Instance.EndHintPrice, ConsumeSources.EndOpenHintPath)
        : (LevelStartHintRescueModel.Instance.RescuePrice, ConsumeSources.BuyRescue);
}
