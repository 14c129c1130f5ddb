namespace Segno.Game;

/// <summary>Sells revives for the focused level. On a result screen, it instead sells hints that show where to tap.</summary>
public sealed class GetRescueWindow : CoinOffer
{
    /// <summary>Whether the offer is on a result screen.</summary>
    [Authored] public bool isEndPanel { get; set; }

    internal override int Price => isEndPanel ? Model.EndHintPrice : Model.RescuePrice;

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private protected override bool Buy() => isEndPanel ? Model.BuyEndHint() : Model.BuyRescues();
}
