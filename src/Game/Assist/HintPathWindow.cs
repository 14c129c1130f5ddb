using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells the hint path for coins before a run, if no advertisement is ready.</summary>
public sealed class HintPathWindow : CoinOffer
{
    internal override int Price => LevelStartHintRescueModel.Instance.HintPrice;

    private protected override bool Buy() => LevelStartHintRescueModel.Instance.BuyHint();
}

/// <summary>
/// Sells the hint path for coins in the edition "cn" while no interstitial is available. The current screens do not contain this panel.
/// </summary>
public sealed class HintPathBuyPanel : CoinOffer
{
    /// <summary>The price in coins.</summary>
    [Authored] public int buyPanel = 50;

    internal override int Price => buyPanel;

    /// <summary>Closes the offer, with or without a purchase.</summary>
    public override void OnClickNo()
    {
        HintPathSettingController.Instance?.OnBuyHintPathFaile();
        SceneObject.IsActive = false;
    }

    private protected override bool Buy() => CoinsController.Instance.TryBuy(buyPanel, ConsumeSources.HintWindow,
        static () => HintPathSettingController.Instance?.OnBuyHintPathSuceReturn() == true);

    private protected override void OnBought() => OnClickNo();
}
