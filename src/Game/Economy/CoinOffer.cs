using System.Globalization;
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>A small card that sells one thing for coins.</summary>
public abstract class CoinOffer : Component
{
    [Authored] public Text price { get; set; } = null!;

    internal int Price => Deal.Price;

    private protected abstract (int Price, ConsumeSources Source) Deal { get; }

    [SceneCallable]
    public void OnClickBuy()
    {
        if (CoinsController.Instance.TryBuy(Deal.Price, Deal.Source, Give)) OnBought();
    }

    [SceneCallable] public virtual void OnClickNo() => SceneObject.Destroy();

    /// <summary>Hands it out; false when there is nobody to have it.</summary>
    private protected abstract bool Give();

    protected override void Start() => price.Content = Price.ToString("N0", CultureInfo.CurrentCulture);

    private protected virtual void OnBought() { }
}
