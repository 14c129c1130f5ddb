using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells the path to tap along before a run, while no video is there to pay for it.</summary>
public sealed class HintPathWindow : CoinOffer
{
    private protected override (int Price, ConsumeSources Source) Deal => (LevelStartHintRescueModel.Instance.HintPrice, ConsumeSources.BuyHint);

    private protected override bool Give()
    {
        LevelStartHintRescueModel.Instance.GrantLevelStartHint();
        return true;
    }
}

/// <summary>Sells it where there are no ads at all, to whoever has opened it.</summary>
public sealed class HintPathBuyPanel : CoinOffer
{
    /// <summary>The price.</summary>
    [Authored] public int buyPanel = 50;

    private protected override (int Price, ConsumeSources Source) Deal => (buyPanel, ConsumeSources.HintWindow);

    /// <summary>Closes it; who has not bought by then does not buy any more.</summary>
    public override void OnClickNo()
    {
        HintPathSettingController.Instance?.OnBuyHintPathFaile();
        SceneObject.IsActive = false;
    }

    private protected override bool Give() => HintPathSettingController.Instance?.OnBuyHintPathSuceReturn() == true;

    private protected override void OnBought() => OnClickNo();
}
