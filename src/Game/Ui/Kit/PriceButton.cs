using System.Globalization;

namespace Segno.Game;

/// <summary>
/// A button that shows a price. It is highlighted while the player can afford the price. The action of the button must take the payment.
/// </summary>
public sealed class PriceButton : Component
{
    private int price;

    [Authored] public Button Button = null!;
    [Authored] public Text Label = null!;

    /// <summary>The currency of the price: <c>Coin</c>, <c>Heart</c> or <c>Cube</c>.</summary>
    [Authored] public Icon Currency;
    [Authored] public Text PriceText = null!;

    /// <summary>The button for a free alternative; null if there is none. It is highlighted while the price is too high.</summary>
    [Authored] public Button? Instead;

    /// <summary>Whether players with keys start at another button, such as the close button, while the price is too high.</summary>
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
        // Signals can still call a button that was destroyed in this frame.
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
