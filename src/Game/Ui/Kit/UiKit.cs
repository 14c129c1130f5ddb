namespace Segno.Game;

/// <summary>
/// Builds the parts that screens and panels are made of; each call adds a child in the middle of its parent. A popup begins with a
/// <see cref="Card"/>, a screen with a <see cref="Page"/>, rows and tiles come from <see cref="Lists"/>.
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

    /// <summary>
    /// The root of a panel that shows itself in the given states. It fills the window behind a shade; its content is a <see cref="Card"/>, a
    /// <see cref="Page"/>, or belongs into <see cref="AddBody"/>, which is never cut at any shape of the window.
    /// </summary>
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

    /// <summary>The part of a panel that every window shows whole: 1080 x 1920 units around the middle.</summary>
    public static SceneObject AddBody(this SceneObject parent)
    {
        var body = parent.AddNode("Body");
        body.RectTransform.Size = Canvas.Reference;
        return body;
    }

    /// <summary>An empty rectangle.</summary>
    public static SceneObject AddNode(this SceneObject parent, string name) => SceneObject.Rect(name, parent);

    /// <summary>An empty rectangle with this in its middle; the thing may be switched off, and on again by itself.</summary>
    public static SceneObject AddPlace(this SceneObject parent, string name, SceneObject thing)
    {
        var place = parent.AddNode(name);
        thing.SetParent(place, keepWorldPose: false);
        return place;
    }

    /// <summary>A plain box that stops touches.</summary>
    public static Image AddBox(this SceneObject parent, string name, Color color) => parent.AddNode(name).Add<Image>(image => image.Color = color);

    /// <summary>A box with large round corners.</summary>
    public static Image AddSheet(this SceneObject parent, string name, float width, float height, Color? color = null) =>
        parent.AddShape(name, "card", 60, width, height, color ?? Style.Surface);

    /// <summary>A box with fully round ends; as high as wide it is a disc.</summary>
    public static Image AddPill(this SceneObject parent, string name, float width, float height, Color? color = null)
    {
        var pill = parent.AddShape(name, "round", 95, width, height, color ?? Style.Surface);
        if (width == height) pill.Kind = ImageKind.Simple;
        return pill;
    }

    /// <summary>Says at the foot of the screen what a tap does now.</summary>
    public static SceneObject AddTapHint(this SceneObject parent, string text)
    {
        var hint = parent.AddPill("Hint", 640, 112, Style.Glass).At(Bottom, 0, 260);
        hint.TakesTouches = false;
        hint.SceneObject.AddLabel(text, Style.Body, bold: true).Within(560).SceneObject.Add<Breathing>();
        return hint.SceneObject;
    }

    /// <summary>The arrow that leads on, by the direction of reading.</summary>
    public static Icon Onward => Translator.rightToLeft ? Icon.Back : Icon.Next;

    public static Icon Backward => Translator.rightToLeft ? Icon.Next : Icon.Back;

    public static Image AddIcon(this SceneObject parent, Icon icon, float size = 64, Color? color = null) =>
        parent.AddPicture(icon.ToString().ToLowerInvariant(), size, size, color);

    /// <summary>A picture from the folder of the interface, which lets touches through.</summary>
    public static Image AddPicture(this SceneObject parent, string name, float width, float height, Color? color = null)
    {
        var image = parent.AddBox(name, color ?? Style.Text).Sized(width, height);
        image.Sprite = Picture(name);
        image.TakesTouches = false;
        return image;
    }

    /// <summary>
    /// The text of a key, or what is given where there is no such key. It stands in one line of its own width, for rows; give it a size to let
    /// it wrap.
    /// </summary>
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

    /// <summary>A text that wraps at a width and is as high as it becomes.</summary>
    public static Text AddParagraph(this SceneObject parent, string text, float width, int size = Style.Body, bool bold = false, Color? color = null)
    {
        var label = parent.AddLabel(text, size, bold, color).Within(width);
        label.SceneObject.RectTransform.Size = new(width, size);
        return label.Wrapped();
    }

    /// <summary>Shrinks a line that would become wider.</summary>
    public static Text Within(this Text label, float width)
    {
        label.MaxWidth = width;
        return label;
    }

    /// <summary>A pill with a text and, in front of it, an icon. The main one of a panel has the accent's colour.</summary>
    public static Button AddButton(this SceneObject parent, string text, Action clicked, Icon? icon = null, bool main = false, float width = 560)
    {
        var ink = main ? Style.Ink : Style.Text;
        var button = parent.AddPill(text, width, Style.ButtonHeight, main ? Style.Accent : Style.Surface).MakeButton(clicked);
        var row = button.SceneObject.AddRow(20);
        if (icon is { } picture) row.SceneObject.AddIcon(picture, 56, ink);
        row.SceneObject.AddLabel(text, Style.Body, bold: true, ink).Within(width - (icon is null ? 80 : 156));
        return button;
    }

    /// <summary>A button that names its price.</summary>
    public static PriceButton AddPriceButton(this SceneObject parent, string text, Icon currency, int price, Action clicked, float width = 560) =>
        PriceButton.Make(parent, text, currency, price, clicked, width);

    /// <summary>The dark end of a filled button that names how much of something it takes or gives.</summary>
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

    /// <summary>A disc with an icon.</summary>
    public static Button AddIconButton(this SceneObject parent, Icon icon, Action clicked, bool main = false, float size = Style.Touch, Color? color = null)
    {
        var button = parent.AddPill(icon.ToString(), size, size, color ?? (main ? Style.Accent : Style.Surface)).MakeButton(clicked);
        button.SceneObject.AddIcon(icon, size * 0.5f, main ? Style.Ink : Style.Text);
        return button;
    }

    /// <summary>A field to type into, which says what belongs there while it is empty.</summary>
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

    /// <summary>A press anywhere counts, unless it meets what is added later; so do Enter and Esc.</summary>
    public static Button AddTapArea(this SceneObject panel, Action clicked)
    {
        var area = panel.AddBox("Tap", Color.Clear).SceneObject;
        area.RectTransform.Stretch();
        area.Add<BackButton>(static back => back.StaysAfterPress = true);
        return area.Add<Button>(button => button.Clicked += clicked).AsFirstChoice();
    }

    /// <summary>Makes something drawn a thing to press, which yields a little under the finger.</summary>
    public static Button MakeButton(this Graphic face, Action clicked)
    {
        face.SceneObject.Add<PressMotion>();
        return face.SceneObject.Add<Button>(button =>
        {
            button.TargetGraphic = face;
            button.Clicked += clicked;
        });
    }

    /// <summary>Children side by side in the direction of the language, the row as large as they are.</summary>
    public static RowLayout AddRow(this SceneObject parent, float gap = Style.Gap) => parent.AddNode("Row").Add<RowLayout>(row =>
    {
        row.Spacing = new(gap, 0);
        row.Anchor = TextAnchor.MiddleCenter;
        row.FitsContent = row.FollowsReading = true;
    });

    /// <summary>Children one below the other, the column as large as they are.</summary>
    public static ColumnLayout AddColumn(this SceneObject parent, float gap = Style.Gap) => parent.AddNode("Column").Add<ColumnLayout>(column =>
    {
        column.Spacing = new(0, gap);
        column.Anchor = TextAnchor.MiddleCenter;
        column.FitsContent = true;
    });

    /// <summary>A thin round bar; the answer is the part whose fill amount tells the progress.</summary>
    public static Image AddBar(this SceneObject parent, float width, float height = 16, Color? color = null)
    {
        var track = parent.AddPicture("bar", width, height, Style.Surface);
        return track.SceneObject.AddFill(width, height, color ?? Style.Accent);
    }

    /// <summary>The same as a ring, which fills from the top.</summary>
    public static Image AddRing(this SceneObject parent, float size, Color color)
    {
        var fill = parent.AddPicture("ring", size, size, Style.Surface).SceneObject.AddPicture("ring", size, size, color);
        fill.Kind = ImageKind.FilledCircle;
        return fill;
    }

    /// <summary>A part of a bar that grows in the direction of the language.</summary>
    public static Image AddFill(this SceneObject track, float width, float height, Color color)
    {
        var fill = track.AddPicture("bar", width, height, color);
        (fill.Kind, fill.FillAmount) = (ImageKind.FilledRight, 0);
        if (Translator.rightToLeft) fill.Transform.LocalScale = new(-1, 1, 1);
        return fill;
    }

    /// <summary>A bar that goes past marks.</summary>
    public static ProgressBar AddProgress(this SceneObject parent, float width) => ProgressBar.Make(parent, width);

    /// <summary>The time until a moment, with a clock.</summary>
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

    /// <summary>A dot at the parent's corner, off until something waits behind the parent.</summary>
    public static SceneObject AddRedDot(this SceneObject parent, float inset = 0)
    {
        // About its own middle, so that it grows to all sides.
        var place = parent.AddNode("RedDotPlace").RectTransform.Sized(28, 28).AtCorner(inset).SceneObject;
        var dot = place.AddPill("RedDot", 28, 28, Style.Heart).SceneObject;
        dot.Add<RedDot>();
        dot.IsActive = false;
        return dot;
    }

    /// <summary>A place relative to a corner, an edge or the middle of the parent, which is also the pivot.</summary>
    public static T At<T>(this T part, Vector2 anchor, float x = 0, float y = 0) where T : Component
    {
        var rectangle = part.SceneObject.RectTransform;
        rectangle.Place(anchor, new(x, y), rectangle.Size);
        return part;
    }

    /// <summary>The place of a share from 0 to 1 along the parent, as its bar fills.</summary>
    public static T AtShare<T>(this T part, float share) where T : Component
    {
        var rectangle = part.SceneObject.RectTransform;
        rectangle.AnchorMin = rectangle.AnchorMax = new(Translator.rightToLeft ? 1 - share : share, 0.5f);
        rectangle.AnchoredPosition = default;
        return part;
    }

    /// <summary>A fixed size; text then wraps inside it.</summary>
    public static T Sized<T>(this T part, float width, float height) where T : Component
    {
        part.SceneObject.RectTransform.Size = new(width, height);
        if (part is Text text) (text.Wrapped().FitsContent, text.BestFit) = (false, true);
        return part;
    }

    /// <summary>Takes its colour from the menu colours of the level in focus.</summary>
    public static T InMenuColor<T>(this T part, MenuColorSet.MenuItem role, float alpha = 1) where T : Component
    {
        part.SceneObject.Add<MenuColorComponent>(color => (color.ItemType, color.endAlphaScaler) = (role, alpha));
        return part;
    }

    /// <summary>Enter, Space and the gamepad act on it from the moment it shows.</summary>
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

    private static Image AddShape(this SceneObject parent, string name, string picture, float border, float width, float height, Color color)
    {
        var image = parent.AddBox(name, color).Sized(width, height);
        image.Sprite = Picture(picture);
        image.Kind = ImageKind.Sliced;
        if (image.Sprite is { } sprite) sprite.Border = new(border);
        return image;
    }
}
