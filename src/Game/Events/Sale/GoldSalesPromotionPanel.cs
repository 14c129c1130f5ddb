/*
 * Connects a popup to the countdown of GoldSalesPromotionController, which owns the time and the
 * state of the sale. Make builds the card and assigns the text, OnCreated subscribes to the
 * countdown, and each signal rewrites the text. Both buttons close the popup through OnClickClose.
 */
namespace Segno.Game;

/// <summary>Announces a coin sale and its remaining time. Its button opens the coin store.</summary>
public sealed class GoldSalesPromotionPanel : UiAnimation
{
    private Text goldTime = null!;

    private static GoldSalesPromotionController Sale => GoldSalesPromotionController.Instance;

    [SceneCallable]
    public void OnClickClose()
    {
        GameController.Instance.CloseState(GameState.GOLDSALESPROMOTION_PANEL, true);
        PopupWindowController.PopOpenPopup();
    }

    [SceneCallable]
    public void OnClickOpenGold()
    {
        // Closes this panel's state before the store's state is entered. This also calls
        // PopOpenPopup, exactly as the close button does.
        OnClickClose();
        GameController.Instance.ChangeState(GameState.COINS_STORE);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(Sale.SecondsLeftChanged, OnSecondsLeftChanged);
        // The signal comes only about once a second, so the current value is shown at once.
        OnSecondsLeftChanged(Sale.secondsLeft);
    }

    /// <summary>
    /// Format raises negative values to zero, so the final -1 appears as "00:00:00".
    /// </summary>
    private void OnSecondsLeftChanged(double seconds) => goldTime.Content = GoldSalesPromotionController.Format(seconds);

    [Template("Panel/GoldSalesPromotionPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<GoldSalesPromotionPanel>("GoldSalesPromotionPanel", GameState.GOLDSALESPROMOTION_PANEL);
        var card = new Card(panel, "Coin sale");
        card.AddModel(Icon.Coin, isHeap: true);
        card.AddText("For a short time there is more in the coin store.");
        panel.goldTime = card.AddText("", Style.Heading, Style.Text);
        card.AddMain("Go Button", panel.OnClickOpenGold);
        card.AddClose(panel.OnClickClose);
        return panel.SceneObject;
    }
}
