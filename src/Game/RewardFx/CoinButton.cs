/*
 * Opens the coin store on a click and decides whether the red dot shows. The choice is made when
 * the button is enabled; after that, the end of the sale can only turn the dot off.
 */
namespace Segno.Game;

/// <summary>Opens the offers for more coins. During a sale, the button can have a red dot.</summary>
public sealed class CoinButton : Component
{
    private bool clicked;

    [Authored] public SceneObject? RedDot;

    [SceneCallable]
    public void Clicked()
    {
        GameController.Instance.ChangeState(GameState.COINS_STORE);
        CoinsController.Instance.SetRedDotStatus(false);
        // The flag is not reset, so the dot stays off at later enablings too.
        clicked = true;
    }

    protected override void Awake() => Listen(GoldSalesPromotionController.Instance.FinishChanged, OnSaleFinished);

    protected override void OnEnable() => ShowRedDot(!clicked && !GoldSalesPromotionController.Instance.IsFinished);

    private void OnSaleFinished(bool finished)
    {
        if (finished) ShowRedDot(false);
    }

    private void ShowRedDot(bool show)
    {
        if (RedDot != null) RedDot.IsActive = show;
    }
}
