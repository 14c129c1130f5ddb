/*
 * Writes the price on the card at the start, and passes a click to the Buy of the derived card;
 * OnBought follows if Buy returns true.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>The base of cards that sell something for coins.</summary>
public abstract class CoinOffer : Component
{
    [Authored] public Text price { get; set; } = null!;

    internal abstract int Price { get; }

    [SceneCallable]
    public void OnClickBuy()
    {
        if (Buy()) OnBought();
    }

    [SceneCallable] public virtual void OnClickNo() => SceneObject.Destroy();

    private protected abstract bool Buy();

    protected override void Start() => price.Content = Price.ToString("N0", CultureInfo.CurrentCulture);

    private protected virtual void OnBought() { }
}
