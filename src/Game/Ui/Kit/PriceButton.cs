using System.Globalization;

namespace Segno.Game;

/// <summary>
/// A button with what it costs. It is filled while the player has as much, and quiet while he has to get more first. It takes nothing by itself:
/// what it calls pays with <see cref="CoinsController.TryBuy"/>, which also leads to the store.
/// </summary>
public sealed class PriceButton : Component
{
    private int price;

    [Authored] public Button Button = null!;
    [Authored] public Text Label = null!;

    /// <summary>Coin, heart or cube.</summary>
    [Authored] public Icon Currency;
    [Authored] public Text PriceText = null!;

    /// <summary>The way without paying: filled, and first for the keys, while the price is too high.</summary>
    [Authored] public Button? Instead;

    /// <summary>Its screen has a way out: the keys take that while the price is too high, not the way to the store.</summary>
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
        // Closed, it still hears what happens in the same moment.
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
