namespace Segno.Game;

/// <summary>
/// A popup in the middle of the screen. Its height follows its visible parts, so texts may wrap and parts may be hidden. In a wide window,
/// the image stands beside the texts.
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
/// A <see cref="Page"/> fills the whole screen. <see cref="UiKit"/> contains the smaller parts. The template "Bricks" shows many of them.
/// </summary>
public sealed class Card
{
    /// <summary>The width of the card's content in units.</summary>
    public const float Inner = 720;

    /// <summary>The width of the card in an upright window, in units.</summary>
    internal const float Width = Inner + 2 * Side;

    /// <summary>The distance from the upper edge of the card to its content, in units.</summary>
    internal const float Top = 84;

    private const float Side = 100;
    private const float ButtonWidth = Inner - 20;
    private const float PictureHeight = 300;
    private const float ModelHeight = 380;

    private readonly SceneObject root;
    private readonly CardShape shape;
    private SceneObject? buttons;

    /// <summary>Creates a card in a panel. The heading is translated if it is a text key. If `heading` is null, the card has no heading.</summary>
    public Card(Component panel, string? heading = null)
    {
        root = panel.SceneObject;
        PanelShade.Fill(root);
        root.Add<KeyFence>();
        if (root.Get<PressGuard>() == null) root.Add<PressGuard>();
        Sheet = root.AddBody().AddSheet("Card", Width, 400, Palette.Current.Card).SceneObject;
        Sheet.Add<RowLayout>(static row =>
        {
            row.Anchor = TextAnchor.MiddleCenter;
            row.FitsContent = row.FollowsReading = true;
            row.Spacing = new(40, 0);
            row.Padding = new(Side, Top, Side, Top);
        });
        shape = Sheet.Add<CardShape>();
        Column = Sheet.AddColumn(28).SceneObject;
        Column.Add<Cascade>();
        if (heading is null) return;
        // The heading is narrower than the other texts, to leave room for the close button.
        Heading = Column.AddParagraph(heading, Inner - 120, Style.Heading, bold: true).Raised();
        Heading.SceneObject.Add<LayoutElement>(static element => element.MinSize = new(Inner, 0));
    }

    /// <summary>The object that contains the card and covers the screen behind it.</summary>
    public SceneObject Layer => root;

    /// <summary>The card itself, without the shade. It is the parent of the buttons in the corners.</summary>
    public SceneObject Sheet { get; }

    /// <summary>
    /// The parent object for further content, such as rows, bars and grids. The content is stacked in the order in which it is added.
    /// </summary>
    public SceneObject Column { get; }

    public Text? Heading { get; }

    // The column with the buttons of the card. It is separate, to keep the buttons at a distance from the texts above.
    private SceneObject Buttons
    {
        get
        {
            if (buttons != null) return buttons;
            var column = Column.AddColumn(36);
            column.Padding = new(0, 0, 0, 32);
            return buttons = column.SceneObject;
        }
    }

    /// <summary>Creates a card in front of `screen`. The card is visible while its <see cref="Layer"/> is active.</summary>
    public static Card Over(SceneObject screen, string name, string? heading = null)
    {
        var layer = screen.AddBox(name, Style.Ink.WithAlpha(0.86f));
        layer.SceneObject.RectTransform.Stretch();
        return new(layer, heading);
    }

    /// <summary>Adds a large icon with a glow behind it, to show what the card is about.</summary>
    public Image AddPicture(Icon icon, Color color) => AddPicture(AddSubject(PictureHeight), icon, color);

    /// <summary>Adds a 3D model with a glow behind it, to show what the card is about. `isHeap` adds smaller items beside the model.</summary>
    public ItemModel AddModel(Icon item, bool isHeap = false)
    {
        var space = AddSubject(ModelHeight);
        var color = item switch
        {
            Icon.Infinity => Style.Heart,
            Icon.Heart or Icon.Coin or Icon.Cube => Style.Of(item),
            _ => Style.Crown,
        };
        space.AddPicture("glow", 480, 480, color.WithAlpha(0.4f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        if (isHeap) ItemModel.AddHeap(space, item);
        // The shadow on the ground below the floating model.
        space.AddPicture("glow", 240, 56, Color.Black.WithAlpha(0.5f)).At(UiKit.Middle, 0, isHeap && item == Icon.Coin ? -142 : -160);
        return ItemModel.Add(space, item, item == Icon.Infinity ? 300 : 230);
    }

    /// <summary>Adds a present or a chest with a glow behind it, to show what the card is about.</summary>
    public GiftBox AddGift(bool isChest = false)
    {
        const float size = 190;
        var space = AddSubject(ModelHeight);
        space.AddPicture("glow", 520, 520, Style.Crown.WithAlpha(0.35f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        var box = GiftBox.Add(space, size, isChest);
        box.SceneObject.RectTransform.AnchoredPosition = new(0, -0.6f * size);
        return box;
    }

    /// <summary>Adds an area with turning rays of light, for something that the player wins.</summary>
    public SceneObject AddAward(float height = ModelHeight)
    {
        var space = AddSubject(height);
        // The rays must not reach beyond the edges of a low card in a wide window.
        const float reach = 1.2f;
        space.AddPicture("rays", reach * height, reach * height, Style.Crown.WithAlpha(0.3f)).SceneObject.Add<RotationUi>(static rays => rays.rotationSpeed = 6);
        return space;
    }

    /// <summary>Adds an icon in front of a glow to an existing object.</summary>
    public static Image AddPicture(SceneObject space, Icon icon, Color color)
    {
        space.AddPicture("glow", 600, 600, color.WithAlpha(0.3f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        var picture = space.AddIcon(icon, 220, color);
        picture.SceneObject.Add<PopIn>();
        return picture;
    }

    /// <summary>Adds an empty area for a large image or model. In a wide window, the area stands beside the texts.</summary>
    public SceneObject AddSubject(float height) => shape.Subject = AddSpace(height);

    /// <summary>Makes a part of the card stand below the large image or model in a wide window, instead of among the texts.</summary>
    public SceneObject AsDetail(SceneObject part)
    {
        shape.Details.Add(part);
        return part;
    }

    /// <summary>Adds an empty area with the full width of the card. Its content can have fixed positions.</summary>
    public SceneObject AddSpace(float height)
    {
        var space = Column.AddNode("Space");
        space.RectTransform.Size = new(Inner, height);
        return space;
    }

    public Text AddText(string text, int size = Style.Body, Color? color = null) => Column.AddParagraph(text, Inner, size, color: color ?? Style.QuietText);

    /// <summary>Adds a highlighted button, for the main action of the card.</summary>
    public Button AddMain(string text, Action clicked, Icon? icon = null) =>
        Buttons.AddButton(text, clicked, icon, main: true, width: ButtonWidth).AsFirstChoice();

    public Button AddQuiet(string text, Action clicked, Icon? icon = null) => Buttons.AddButton(text, clicked, icon, width: ButtonWidth);

    /// <summary>Adds a button with a price. It is highlighted only while the player can afford the price.</summary>
    public PriceButton AddPrice(string text, Icon currency, int price, Action clicked)
    {
        var button = Buttons.AddPriceButton(text, currency, price, clicked, ButtonWidth).AsFirstChoice();
        button.CanBeLeft = true;
        return button;
    }

    /// <summary>Adds the close button in the corner, which also reacts to Esc. If `clicked` is null, the button opens the previous screen.</summary>
    public Button AddClose(Action? clicked = null)
    {
        var close = AddFree(Icon.Close, clicked ?? Back).AtCorner(16);
        close.SceneObject.Add<BackButton>();
        close.SceneObject.Add<LastChoice>();
        return close;
    }

    /// <summary>Adds a button in the upper corner opposite the close button.</summary>
    public Button AddAside(Icon icon, Action clicked) =>
        AddFree(icon, clicked).At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft, Translator.rightToLeft ? -16 : 16, -16);

    /// <summary>Adds an OK button, which also reacts to Esc. If `clicked` is null, the button opens the previous screen.</summary>
    public Button AddOk(Action? clicked = null)
    {
        var button = AddMain("OK", clicked ?? Back);
        button.SceneObject.Add<BackButton>();
        return button;
    }

    // Adds a button with a fixed position, which the layout of the card ignores.
    private Button AddFree(Icon icon, Action clicked)
    {
        var button = Sheet.AddIconButton(icon, clicked, color: Color.Clear);
        button.SceneObject.Add<LayoutElement>(static element => element.IsIgnored = true);
        return button;
    }

    private void Back() => (root.Get<BackToPrevState>() ?? root.Add<BackToPrevState>()).Clicked();
}
