namespace Segno.Game;

/// <summary>
/// Creates the parts of screens and popups, such as buttons and texts. Begin a popup with a <see cref="Card"/> and a full screen with a <see
/// cref="Page"/>.
/// </summary>
public static class UiKit
{
    public static readonly Vector2 Middle = new(0.5f, 0.5f);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 TopRight = new(1, 1);
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 BottomRight = new(1, 0);

    /// <summary>Creates a panel that is visible in the given states of the game.</summary>
    public static T MakePanel<T>(string name, params ReadOnlySpan<GameState> states) where T : Component, new()
    {
        var root = SceneObject.Rect(name);
        root.RectTransform.Stretch();
        var made = root.Add<T>();
        var panel = root.Get<UiAnimation>() ?? root.Add<UiAnimation>();
        panel.ShowGameStates.AddRange(states);
        panel.UseGameStateToShowHide = true;
        panel.SetFade(from: new(0, -60), Style.Normal);
        PanelShade.Add(panel);
        root.Add<PressGuard>();
        return made;
    }

    public static UiAnimation MakePanel(string name, params ReadOnlySpan<GameState> states) => MakePanel<UiAnimation>(name, states);

    /// <summary>Adds an area of 1080 x 1920 units in the middle of the parent. Every window has room for an area of this size.</summary>
    public static SceneObject AddBody(this SceneObject parent)
    {
        var body = parent.AddNode("Body");
        body.RectTransform.Size = Canvas.Reference;
        return body;
    }

    /// <summary>Adds an empty rectangle.</summary>
    public static SceneObject AddNode(this SceneObject parent, string name) => SceneObject.Rect(name, parent);

    /// <summary>Adds an empty rectangle as the parent of `thing`, and returns the rectangle.</summary>
    public static SceneObject AddPlace(this SceneObject parent, string name, SceneObject thing)
    {
        var place = parent.AddNode(name);
        thing.SetParent(place, keepWorldPose: false);
        return place;
    }

    /// <summary>Adds a plain box that blocks touches.</summary>
    public static Image AddBox(this SceneObject parent, string name, Color color) => parent.AddNode(name).Add<Image>(image => image.Color = color);

    /// <summary>Adds a box with large round corners and a soft shadow, for example the background of a card.</summary>
    public static Image AddSheet(this SceneObject parent, string name, float width, float height, Color? color = null) =>
        parent.AddShape(name, "sheet", 60, width, height, color ?? Style.Surface, bleed: 60);

    /// <summary>Adds the white frame of a photo that lies slightly askew. The picture inside is `width` x `height` units large.</summary>
    public static Image AddPhoto(this SceneObject parent, float width, float height)
    {
        const float frame = 26, tilt = 2;
        var photo = parent.AddSheet("Photo", width + 2 * frame, height + 2 * frame, Color.White);
        photo.Transform.LocalEulerAngles = new(0, 0, tilt);
        photo.SceneObject.Add<PopIn>();
        return photo;
    }

    /// <summary>
    /// Adds the background of a button or a row, which looks like a block. `isHigh` makes the block look thicker, for the main button of a panel.
    /// </summary>
    public static Image AddBlock(this SceneObject parent, string name, float width, float height, Color? color = null, bool isHigh = false) =>
        parent.AddShape(name, isHigh ? "block" : "slab", 40, width, height, color ?? Style.Surface, bleed: 40);

    /// <summary>Adds a flat, dark box with round corners, for content that cannot be pressed.</summary>
    public static Image AddTray(this SceneObject parent, string name, float width, float height)
    {
        var tray = parent.AddShape(name, "card", 60, width, height, Palette.Current.Ground.WithAlpha(0.4f));
        tray.TakesTouches = false;
        return tray;
    }

    /// <summary>Adds a box with fully round ends. If width and height are equal, the box is a circle.</summary>
    public static Image AddPill(this SceneObject parent, string name, float width, float height, Color? color = null)
    {
        var pill = parent.AddShape(name, "round", 95, width, height, color ?? Style.Surface);
        if (width == height) pill.Kind = ImageKind.Simple;
        return pill;
    }

    /// <summary>
    /// Adds a text at the bottom of the screen that explains what a tap does. If `main` is true, the text is larger and moves, and its background has the
    /// accent colour.
    /// </summary>
    public static SceneObject AddTapHint(this SceneObject parent, string text, bool main = false)
    {
        var hint = main
            ? parent.AddBlock("Hint", 700, 148, Style.Accent, isHigh: true).At(Bottom, 0, 130)
            : parent.AddPill("Hint", 640, 112, Style.Glass).At(Bottom, 0, 110);
        hint.TakesTouches = false;
        if (!main)
        {
            hint.SceneObject.AddLabel(text, Style.Body, bold: true).Within(560).SceneObject.Add<Breathing>();
            return hint.SceneObject;
        }

        // A hand taps beside the text: it lifts and fades, and comes down again.
        var row = hint.SceneObject.AddRow(24).SceneObject;
        var place = row.AddNode("HandPlace");
        place.RectTransform.Size = new(76, 90);
        var hand = place.AddPicture("hand", 90, 90, Style.Ink).SceneObject;
        row.AddLabel(text, 60, bold: true, Style.Ink).Within(530);
        hand.Add<TapToStart>(invitation =>
        {
            invitation.RectT = hand.RectTransform;
            invitation.CanvasG = hand.Add<CanvasGroup>();
            invitation.upY = 24;
            invitation.speed = 0.4f;
        });
        return hint.SceneObject;
    }

    /// <summary>The arrow for "next", which points to the left in languages that are read from right to left.</summary>
    public static Icon Onward => Translator.rightToLeft ? Icon.Back : Icon.Next;

    public static Icon Backward => Translator.rightToLeft ? Icon.Next : Icon.Back;

    public static Image AddIcon(this SceneObject parent, Icon icon, float size = 64, Color? color = null) =>
        parent.AddPicture(icon.ToString().ToLowerInvariant(), size, size, color);

    /// <summary>Adds an image by its file name. Touches reach the objects behind it.</summary>
    public static Image AddPicture(this SceneObject parent, string name, float width, float height, Color? color = null)
    {
        var image = parent.AddBox(name, color ?? Style.Text).Sized(width, height);
        image.Sprite = Picture(name);
        image.TakesTouches = false;
        return image;
    }

    /// <summary>Adds a text in one line, with its translation if there is one. Call `Sized` to let the text wrap.</summary>
    public static Text AddLabel(this SceneObject parent, string text, int size = Style.Body, bool bold = false, Color? color = null) =>
        parent.AddNode("Label").Add<Text>(label =>
        {
            label.Content = text;
            label.FontSize = size;
            label.IsBold = bold;
            label.Color = color ?? Style.Text;
            label.Wraps = false;
            label.FitsContent = true;
            label.MaxWidth = Canvas.Reference.X - 2 * Style.Margin;
            label.TakesTouches = false;
            if (Translator.HasKey(text)) label.SceneObject.Add<TextTranslator>(translator => translator.key = text);
        });

    /// <summary>Adds a text that wraps at `width`. Its height adapts to the number of lines.</summary>
    public static Text AddParagraph(this SceneObject parent, string text, float width, int size = Style.Body, bool bold = false, Color? color = null)
    {
        var label = parent.AddLabel(text, size, bold, color).Within(width);
        label.SceneObject.RectTransform.Size = new(width, size);
        return label.Wrapped();
    }

    /// <summary>Limits the width of a line of text. A longer text shrinks.</summary>
    public static Text Within(this Text label, float width)
    {
        label.MaxWidth = width;
        return label;
    }

    /// <summary>Makes the letters of a heading look like blocks, with sides in a darker accent colour.</summary>
    public static Text Raised(this Text label)
    {
        label.Depth = MathF.Round(label.FontSize * 0.08f);
        label.SideColor = Color.Lerp(Style.Accent, Palette.Current.Ground, 0.35f);
        return label;
    }

    /// <summary>Adds a button with a text, and an icon if `icon` is not null. If `main` is true, the button has the accent colour.</summary>
    public static Button AddButton(this SceneObject parent, string text, Action clicked, Icon? icon = null, bool main = false, float width = 560)
    {
        var ink = main ? Style.Ink : Style.Text;
        var button = parent.AddBlock(text, width, Style.ButtonHeight, main ? Style.Accent : Style.Surface, main).MakeButton(clicked);
        var row = button.SceneObject.AddRow(20);
        if (icon is { } picture) row.SceneObject.AddIcon(picture, 56, main ? ink : Style.Of(picture));
        row.SceneObject.AddLabel(text, Style.Body, bold: true, ink).Within(width - (icon is null ? 80 : 156));
        return button;
    }

    /// <summary>Adds a button that shows its price.</summary>
    public static PriceButton AddPriceButton(this SceneObject parent, string text, Icon currency, int price, Action clicked, float width = 560) =>
        PriceButton.Make(parent, text, currency, price, clicked, width);

    /// <summary>Adds a dark box with an icon and an amount, for example for the price on a button.</summary>
    public static Text AddAmount(this SceneObject row, Icon collected)
    {
        var badge = row.AddPill("Amount", 200, 84, Style.Ink).SceneObject;
        badge.Add<RowLayout>(static layout =>
        {
            layout.Anchor = TextAnchor.MiddleCenter;
            layout.Spacing = new(12, 0);
            layout.Padding = new(20, 14, 28, 14);
            layout.FitsContent = layout.FollowsReading = true;
        });
        badge.AddIcon(collected, 52, Style.Of(collected));
        return badge.AddLabel("", bold: true);
    }

    /// <summary>Adds a square button with an icon.</summary>
    public static Button AddIconButton(this SceneObject parent, Icon icon, Action clicked, bool main = false, float size = Style.Touch, Color? color = null)
    {
        var paint = color ?? (main ? Style.Accent : Style.Surface);
        var button = parent.AddBlock(icon.ToString(), size, size, paint, main).MakeButton(clicked);
        button.SceneObject.AddIcon(icon, size * 0.5f, main ? Style.Ink : Style.Text);
        return button;
    }

    /// <summary>Adds an input field. `purpose` is the text that is shown while the field is empty.</summary>
    public static InputField AddInput(this SceneObject parent, string purpose, float width)
    {
        const float inset = 56;
        var field = parent.AddPill(purpose, width, Style.ButtonHeight, Style.Ink);
        var hint = field.SceneObject.AddLabel(purpose, color: Style.QuietText).Within(width - 2 * inset).AtStart(inset);
        var label = field.SceneObject.AddLabel("", bold: true).Within(width - 2 * inset).AtStart(inset);
        return field.SceneObject.Add<InputField>(input =>
        {
            input.Label = label;
            input.Placeholder = hint;
            input.TargetGraphic = field;
        });
    }

    /// <summary>Adds an invisible button that covers the whole panel. Enter and Esc can press it, too. Buttons that are added later still work.</summary>
    public static Button AddTapArea(this SceneObject panel, Action clicked)
    {
        var area = panel.AddBox("Tap", Color.Clear).SceneObject;
        area.RectTransform.Stretch();
        area.Add<BackButton>(static back => back.StaysAfterPress = true);
        return area.Add<Button>(button => button.Clicked += clicked).AsFirstChoice();
    }

    /// <summary>Turns a graphic into a button, which shrinks slightly while it is pressed.</summary>
    public static Button MakeButton(this Graphic face, Action clicked)
    {
        face.SceneObject.Add<PressMotion>();
        return face.SceneObject.Add<Button>(button =>
        {
            button.TargetGraphic = face;
            button.Clicked += clicked;
        });
    }

    /// <summary>Adds a row, whose children stand side by side. It adapts its size to the children.</summary>
    public static RowLayout AddRow(this SceneObject parent, float gap = Style.Gap) => parent.AddNode("Row").Add<RowLayout>(row =>
    {
        row.Spacing = new(gap, 0);
        row.Anchor = TextAnchor.MiddleCenter;
        row.FitsContent = row.FollowsReading = true;
    });

    /// <summary>Adds a column, whose children are stacked from top to bottom. It adapts its size to the children.</summary>
    public static ColumnLayout AddColumn(this SceneObject parent, float gap = Style.Gap) => parent.AddNode("Column").Add<ColumnLayout>(column =>
    {
        column.Spacing = new(0, gap);
        column.Anchor = TextAnchor.MiddleCenter;
        column.FitsContent = true;
    });

    /// <summary>Adds a thin progress bar. Set the fill amount of the returned image to show the progress.</summary>
    public static Image AddBar(this SceneObject parent, float width, float height = 16, Color? color = null)
    {
        var track = parent.AddPicture("bar", width, height, Style.Track);
        return track.SceneObject.AddFill(width, height, color ?? Style.Accent);
    }

    /// <summary>Adds a progress ring. Set the fill amount of the returned image to show the progress.</summary>
    public static Image AddRing(this SceneObject parent, float size, Color color)
    {
        var fill = parent.AddPicture("ring", size, size, Style.Surface).SceneObject.AddPicture("ring", size, size, color);
        fill.Kind = ImageKind.FilledCircle;
        return fill;
    }

    /// <summary>Adds the coloured part of a progress bar.</summary>
    public static Image AddFill(this SceneObject track, float width, float height, Color color)
    {
        var fill = track.AddPicture("bar", width, height, color);
        (fill.Kind, fill.FillAmount) = (ImageKind.FilledRight, 0);
        if (Translator.rightToLeft) fill.Transform.LocalScale = new(-1, 1, 1);
        return fill;
    }

    /// <summary>Adds a progress bar that can have marks.</summary>
    public static ProgressBar AddProgress(this SceneObject parent, float width) => ProgressBar.Make(parent, width);

    /// <summary>Adds a countdown to the time `end`, with the icon of a clock.</summary>
    public static Countdown AddCountdown(this SceneObject parent, DateTime end, string key = "")
    {
        var row = parent.AddRow(16).SceneObject;
        row.AddIcon(Icon.Clock, 44, Style.QuietText);
        var label = row.AddLabel("", color: Style.QuietText);
        return row.Add<Countdown>(countdown =>
        {
            countdown.Label = label;
            countdown.Key = key;
            countdown.End = end;
        });
    }

    /// <summary>Adds an inactive red dot in the corner of the parent. Activate the dot to show that there is something new.</summary>
    public static SceneObject AddRedDot(this SceneObject parent, float inset = 0)
    {
        // The dot gets a parent of its own, so that it can grow around its middle.
        var place = parent.AddNode("RedDotPlace").RectTransform.Sized(28, 28).AtCorner(inset).SceneObject;
        var dot = place.AddPill("RedDot", 28, 28, Style.Heart).SceneObject;
        dot.Add<RedDot>();
        dot.IsActive = false;
        return dot;
    }

    /// <summary>Places the part relative to the point `anchor` of its parent, which is a corner, an edge or the middle.</summary>
    public static T At<T>(this T part, Vector2 anchor, float x = 0, float y = 0) where T : Component
    {
        var rectangle = part.SceneObject.RectTransform;
        rectangle.Place(anchor, new(x, y), rectangle.Size);
        return part;
    }

    /// <summary>Places the part on a progress bar. `share` is the position on the bar, 0 to 1.</summary>
    public static T AtShare<T>(this T part, float share) where T : Component
    {
        var rectangle = part.SceneObject.RectTransform;
        rectangle.AnchorMin = rectangle.AnchorMax = new(Translator.rightToLeft ? 1 - share : share, 0.5f);
        rectangle.AnchoredPosition = default;
        return part;
    }

    /// <summary>Sets a fixed size. Texts wrap inside it.</summary>
    public static T Sized<T>(this T part, float width, float height) where T : Component
    {
        part.SceneObject.RectTransform.Size = new(width, height);
        if (part is Text text) (text.Wrapped().FitsContent, text.BestFit) = (false, true);
        return part;
    }

    /// <summary>Gives the part one of the menu colours for the level in focus.</summary>
    public static T InMenuColor<T>(this T part, MenuColorSet.MenuItem role, float alpha = 1) where T : Component
    {
        part.SceneObject.Add<MenuColorComponent>(color => (color.ItemType, color.endAlphaScaler) = (role, alpha));
        return part;
    }

    /// <summary>Selects the part for players with keys or a gamepad as soon as it appears.</summary>
    public static T AsFirstChoice<T>(this T part) where T : Component
    {
        part.SceneObject.Add<FirstChoice>();
        return part;
    }

    public static Sprite? Picture(string name) => Resources.Load<Sprite>("pictures/" + name);

    public static Sprite? Picture(Icon icon) => Picture(icon.ToString().ToLowerInvariant());

    private static Text Wrapped(this Text label)
    {
        label.Wraps = true;
        if (label.SceneObject.Get<TextTranslator>() is { } translator) translator.wrapMode = WrapMode.WrapAllowed;
        return label;
    }

    private static Image AddShape(this SceneObject parent, string name, string picture, float corner, float width, float height, Color color, float bleed = 0)
    {
        var image = parent.AddBox(name, color).Sized(width, height);
        image.Sprite = Picture(picture);
        image.Kind = ImageKind.Sliced;
        if (image.Sprite is { } sprite) (sprite.Border, sprite.Bleed, sprite.HasShading) = (new(corner + bleed), bleed, bleed > 0);
        return image;
    }
}
