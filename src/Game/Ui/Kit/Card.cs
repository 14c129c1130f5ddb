namespace Segno.Game;

/// <summary>
/// A popup in the middle of the darkened screen: heading, picture, up to three lines, one filled and one quiet button, each below the last. It is
/// as high as what shows of it, so texts may wrap and parts may be switched off. In a wide window the card is larger, and its picture stands beside
/// the rest. Enter presses the filled button, Esc the one that closes; so does Enter while the filled one rests.
/// <code>
/// [Template("Panel/SkinOfferPanel")]
/// private static SceneObject Make()
/// {
///     var panel = UiKit.MakePanel&lt;SkinOfferPanel&gt;("SkinOfferPanel", GameState.SKIN_GET_WINDOW);
///     var card = new Card(panel, "A new look for your line");
///     card.AddPicture(Icon.Star, Style.Accent);
///     panel.timeText = card.AddText("Yours for a day");
///     card.AddMain("Try it", panel.Try);
///     panel.buyButton = card.AddPrice("Keep it", Icon.Coin, 600, panel.Buy);
///     card.AddClose();
///     return panel.SceneObject;
/// }
/// </code>
/// Whole screens are a <see cref="Page"/>, the smaller parts come from <see cref="UiKit"/>; the template "Bricks" shows them all.
/// </summary>
public sealed class Card
{
    /// <summary>Width of what stands on it.</summary>
    public const float Inner = 720;

    private const float Side = 100;
    private const float ButtonWidth = 700;
    private const float PictureHeight = 300;

    private readonly SceneObject root;
    private readonly CardShape shape;
    private SceneObject? buttons;

    /// <summary>The heading is the key of a text, as all texts here.</summary>
    public Card(Component panel, string? heading = null)
    {
        root = panel.SceneObject;
        PanelShade.Thin(root);
        root.Add<KeyFence>();
        if (root.Get<PressGuard>() == null) root.Add<PressGuard>();
        Sheet = root.AddBody().AddSheet("Card", Inner + 2 * Side, 400, Palette.Current.Card).SceneObject;
        Sheet.Add<RowLayout>(static row =>
        {
            row.Anchor = TextAnchor.MiddleCenter;
            row.FitsContent = row.FollowsReading = true;
            row.Spacing = new(40, 0);
            row.Padding = new(Side, 84, Side, 84);
        });
        shape = Sheet.Add<CardShape>();
        Column = Sheet.AddColumn(28).SceneObject;
        if (heading is null) return;
        // Narrower than the rest, beside the cross.
        Heading = Column.AddParagraph(heading, Inner - 120, Style.Heading, bold: true);
        Heading.SceneObject.Add<LayoutElement>(static element => element.MinSize = new(Inner, 0));
    }

    /// <summary>The shade over the screen behind it.</summary>
    public SceneObject Layer => root;

    /// <summary>The card itself, for what stands at its corners.</summary>
    public SceneObject Sheet { get; }

    /// <summary>Whatever else belongs on the card is added here and takes its turn: rows, bars, grids.</summary>
    public SceneObject Column { get; }

    public Text? Heading { get; }

    // Apart from the texts above them.
    private SceneObject Buttons
    {
        get
        {
            if (buttons != null) return buttons;
            var column = Column.AddColumn(28);
            column.Padding = new(0, 0, 0, 32);
            return buttons = column.SceneObject;
        }
    }

    /// <summary>A card over the rest of its own screen, there while its <see cref="Layer"/> is switched on.</summary>
    public static Card Over(SceneObject screen, string name, string? heading = null)
    {
        var layer = screen.AddBox(name, Style.Ink.WithAlpha(0.86f));
        layer.SceneObject.RectTransform.Stretch();
        return new(layer, heading);
    }

    /// <summary>The card's subject, in its own light.</summary>
    public Image AddPicture(Icon icon, Color color) => AddPicture(AddSubject(PictureHeight), icon, color);

    /// <summary>The same in a place that is there already.</summary>
    public static Image AddPicture(SceneObject space, Icon icon, Color color)
    {
        space.AddPicture("glow", 600, 600, color.WithAlpha(0.3f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        var picture = space.AddIcon(icon, 220, color);
        picture.SceneObject.Add<PopIn>();
        return picture;
    }

    /// <summary>An empty part for the one picture or model that the card is about. In a wide window it stands beside the rest and is larger.</summary>
    public SceneObject AddSubject(float height) => shape.Subject = AddSpace(height);

    /// <summary>An empty part of the full width, for bars and whatever places itself.</summary>
    public SceneObject AddSpace(float height)
    {
        var space = Column.AddNode("Space");
        space.RectTransform.Size = new(Inner, height);
        return space;
    }

    public Text AddText(string text, int size = Style.Body, Color? color = null) => Column.AddParagraph(text, Inner, size, color: color ?? Style.QuietText);

    /// <summary>The filled button, one a card.</summary>
    public Button AddMain(string text, Action clicked, Icon? icon = null) =>
        Buttons.AddButton(text, clicked, icon, main: true, width: ButtonWidth).AsFirstChoice();

    public Button AddQuiet(string text, Action clicked, Icon? icon = null) => Buttons.AddButton(text, clicked, icon, width: ButtonWidth);

    /// <summary>The filled button where it has a price.</summary>
    public PriceButton AddPrice(string text, Icon currency, int price, Action clicked)
    {
        var button = Buttons.AddPriceButton(text, currency, price, clicked, ButtonWidth).AsFirstChoice();
        button.CanBeLeft = true;
        return button;
    }

    /// <summary>The cross at the corner, also for Esc. Without an action of its own it leads to the screen before.</summary>
    public Button AddClose(Action? clicked = null)
    {
        var close = AddFree(Icon.Close, clicked ?? Back).AtCorner(16);
        close.SceneObject.Add<BackButton>();
        close.SceneObject.Add<LastChoice>();
        return close;
    }

    /// <summary>Leads elsewhere, from the corner across.</summary>
    public Button AddAside(Icon icon, Action clicked) =>
        AddFree(icon, clicked).At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft, Translator.rightToLeft ? -16 : 16, -16);

    /// <summary>The one button of a notice, which offers nothing to choose and so has no cross.</summary>
    public Button AddOk(Action? clicked = null)
    {
        var button = AddMain("OK", clicked ?? Back);
        button.SceneObject.Add<BackButton>();
        return button;
    }

    // Takes no turn in the column.
    private Button AddFree(Icon icon, Action clicked)
    {
        var button = Sheet.AddIconButton(icon, clicked, color: Color.Clear);
        button.SceneObject.Add<LayoutElement>(static element => element.IsIgnored = true);
        return button;
    }

    private void Back() => (root.Get<BackToPrevState>() ?? root.Add<BackToPrevState>()).Clicked();
}
