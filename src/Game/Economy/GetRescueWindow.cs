namespace Segno.Game;

/// <summary>Sells revives for the next run, or after a run the path to tap along.</summary>
public sealed class GetRescueWindow : CoinOffer
{
    /// <summary>It belongs to a result.</summary>
    [Authored] public bool isEndPanel { get; set; }

    internal override int Price => isEndPanel ? Model.EndHintPrice : Model.RescuePrice;

    private static LevelStartHintRescueModel Model => LevelStartHintRescueModel.Instance;

    private protected override bool Buy() => isEndPanel ? Model.BuyEndHint() : Model.BuyRescues();
}
