using System.Globalization;
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>A small card that sells one thing for coins. Who hears of the purchase hands it out.</summary>
public abstract class CoinOffer : Component
{
    [Authored] public Text price { get; set; } = null!;

    internal int Price => Deal.Price;

    private protected abstract (int Price, ConsumeSources Source) Deal { get; }

    [SceneCallable]
    public void OnClickBuy()
    {
        if (CoinsController.Instance.TryBuy(Deal.Price, Deal.Source)) OnBought();
    }

    [SceneCallable] public virtual void OnClickNo() => SceneObject.Destroy();

    protected override void Start() => price.Content = Price.ToString("N0", CultureInfo.CurrentCulture);

    private protected virtual void OnBought() { }
}
