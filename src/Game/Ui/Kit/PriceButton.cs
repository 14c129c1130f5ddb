using System.Globalization;

namespace Segno.Game;

/// <summary>
/// A button with a price. It is filled while the player can afford the price. The button takes no payment. Its action does that, for coins with <see
/// cref="CoinsController.TryBuy"/>, which also leads to the store.
/// </summary>
public sealed class PriceButton : Component
{
    private int price;

    [Authored] public Button Button = null!;
    [Authored] public Text Label = null!;

    /// <summary>The currency: <c>Coin</c>, <c>Heart</c> or <c>Cube</c>.</summary>
    [Authored] public Icon Currency;
    [Authored] public Text PriceText = null!;

    /// <summary>
    /// An alternative without payment; null if there is none. While the price is too high, the alternative is filled and selected first.
    /// </summary>
    [Authored] public Button? Instead;

    /// <summary>
    /// Whether the player can leave the screen with another button. While the price is too high, keys then select that button instead of this button,
    /// which would open the store.
    /// </summary>
    [Authored] public bool CanBeLeft;

    public int Price
    {
        get => price;
        set
        {
            price = value;
            Show();
        }
    }

    public bool IsAffordable => price <= Balance;

    private int Balance => Currency switch
    {
        Icon.Coin => CoinsController.Instance.Coins,
        Icon.Heart => HeartsController.Instance.Hearts,
        _ => EnergyController.Instance?.Energy ?? 0,
    };

    protected override void OnEnable()
    {
        Listen(CoinsController.Instance.CoinsCounterChangeEvent, _ => Show());
        Listen(HeartsController.Instance.HeartsValueChanged, _ => Show());
        if (EnergyController.Instance is { } energy) Listen(energy.OnEnergyChangedEvent, _ => Show());
        Show();
    }

    internal static PriceButton Make(SceneObject parent, string text, Icon currency, int price, Action clicked, float width)
    {
        var button = parent.AddButton(text, clicked, main: true, width: width);
        var row = button.SceneObject.Child("Row")!;
        return button.SceneObject.Add<PriceButton>(made =>
        {
            made.Button = button;
            made.Label = row.Find<Text>()!.Within(width - 300);
            made.Currency = currency;
            made.price = price;
            made.PriceText = row.AddAmount(currency);
        });
    }

    private void Show()
    {
        // A destroyed button still receives signals that are raised in the same frame.
        if (this == null) return;
        PriceText.Content = price.ToString("N0", CultureInfo.CurrentCulture);
        Fill(Button, IsAffordable);
        Label.Color = IsAffordable ? Style.Ink : Style.Text;
        if (CanBeLeft) Button.SceneObject.Get<FirstChoice>()!.IsEnabled = IsAffordable;
        if (Instead == null) return;
        Fill(Instead, !IsAffordable);
        foreach (var part in Instead.SceneObject.Child("Row")!.FindAll<Graphic>()) part.Color = IsAffordable ? Style.Text : Style.Ink;
        Instead.SceneObject.Get<FirstChoice>()!.IsEnabled = !IsAffordable;
    }

    private static void Fill(Button button, bool isMain) => button.TargetGraphic!.Color = isMain ? Style.Accent : Style.Surface;
}
