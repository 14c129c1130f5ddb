using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells the path to tap along before a run, while no video is there to pay for it.</summary>
public sealed class HintPathWindow : CoinOffer
{
    internal override int Price => LevelStartHintRescueModel.Instance.HintPrice;

    private protected override bool Buy() => LevelStartHintRescueModel.Instance.BuyHint();
}

/// <summary>Sells it where there are no ads at all, to whoever has opened it.</summary>
public sealed class HintPathBuyPanel : CoinOffer
{
    /// <summary>The price.</summary>
    [Authored] public int buyPanel = 50;

    internal override int Price => buyPanel;

    /// <summary>Closes it; who has not bought by then does not buy any more.</summary>
    public override void OnClickNo()
    {
        HintPathSettingController.Instance?.OnBuyHintPathFaile();
        SceneObject.IsActive = false;
    }

    private protected override bool Buy() => CoinsController.Instance.TryBuy(buyPanel, ConsumeSources.HintWindow,
        static () => HintPathSettingController.Instance?.OnBuyHintPathSuceReturn() == true);

    private protected override void OnBought() => OnClickNo();
}
