/*
 * Draws a popup from the game's own interface parts instead of a native dialog. `Initialize` must
 * run first, because it chooses the skin and calculates the rectangles that `ShowPMPopup` later
 * draws with. `screen` holds the visible popup and also serves as the state behind `isShown`. A
 * press goes through `Click`, which frees the touches, removes the popup and then reports the
 * button's text.
 */
namespace Segno.Game;

/// <summary>A message with up to two buttons over the game. Its layout is in pixels from the upper left corner.</summary>
public class PMPopup : Component
{
    private const string SkinPath = "PluginManager/NativeIOS7Skin/NativeIOS7Skin";
    /// <summary>
    /// Both sides of the screen must be larger than this for the large skin; 1000 pixels still
    /// count as small.
    /// </summary>
    private const int MaxSmallScreen = 1000;

    private readonly Rect[] buttonRects = new Rect[2];
    private Rect popupRect;
    private Rect messageRect;
    private Sprite? popupSkin;
    private SceneObject? screen;
    private PopupParams popupParams;

    /// <summary>Raised when the popup opens. <see cref="EnableAllTouchesEvent"/> is raised when the player presses one of the buttons.</summary>
    public Signal DisableAllTouchesEvent = new();
    public Signal EnableAllTouchesEvent = new();

    /// <summary>Raised with the text of the pressed button.</summary>
    public Signal<string> ClickButtonEvent = new();

    public bool isShown => screen != null;

    /// <summary>Calculates the layout from the current screen size.</summary>
    public virtual void Initialize(SceneObject? parent)
    {
        if (parent != null) SceneObject.SetParent(parent);
        PreparePopupParameters();
    }

    public virtual void ShowPMPopup(string title, string message, string[] buttons)
    {
        popupParams = new(title, message, buttons);
        Draw();
        DisableAllTouchesEvent.Raise();
    }

    protected override void OnDestroy() => Hide();

    /// <summary>
    /// Places the parts in pixels. For a popup of 300 x 150 on a screen of 800 x 600, the margin is
    /// 3 and the popup starts at (250, 225). The left button starts at (253, 327) and is 145.5 x
    /// 45, the right one starts at X 401.5, which leaves a gap of 3 between them. The message
    /// starts at (253, 255) and is 297 x 66.
    /// </summary>
    internal static (Rect Popup, Rect Message, Rect Left, Rect Right) PreparePopupRects(float width, float height, int screenWidth, int screenHeight)
    {
        PMLogger.Log("ACHTUNG PreparePopupRects");
        var (middle, margin) = (new Vector2(screenWidth / 2, screenHeight / 2), width * 0.01f);
        var popup = new Rect(middle.X - width / 2, middle.Y - height / 2, width, height);
        var left = new Rect(popup.X + margin, popup.Y + height * 0.7f - margin, width / 2 - 1.5f * margin, height * 0.3f);
        var message = new Rect(popup.X + margin, popup.Y + height * 0.2f, width - margin, height * 0.5f - 3 * margin);
        return (popup, message, left, left with { X = middle.X + margin / 2 });
    }

    private void PreparePopupParameters()
    {
        PMLogger.Log("ACHTUNG PreparePMPopupParameters");
        var usesLargeSkin = Screen.Width > MaxSmallScreen && Screen.Height > MaxSmallScreen;
        var skin = usesLargeSkin ? SkinPath + "_retina" : SkinPath;
        // Without a skin the box keeps the colour of a card, as `Draw` replaces the colour only if
        // there is a sprite.
        popupSkin = Resources.Has(skin) ? Resources.Load<Sprite>(skin) : null;
        var width = usesLargeSkin ? 600 : 300;
        (popupRect, messageRect, buttonRects[0], buttonRects[1]) = PreparePopupRects(width, width / 2, Screen.Width, Screen.Height);
    }

    private void Draw()
    {
        // Remove an open popup first, so that this component shows at most one.
        Hide();
        var canvas = SceneObject.Rect(nameof(PMPopup)).Add<Canvas>(static canvas => canvas.Order = NativeDialog.OverPanels);
        // `pixel` converts screen pixels to canvas units: at a scale factor of 2, a width of 300
        // pixels becomes 150 units.
        var (top, pixel) = (canvas.SceneObject, 1 / canvas.ScaleFactor);
        var box = Place(top.AddSheet("Box", popupRect.Width * pixel, popupRect.Height * pixel, Palette.Current.Card), popupRect);
        if (popupSkin is not null) (box.Sprite, box.Color) = (popupSkin, Color.White);
        // The title fills the space above the message, which is the top fifth of the popup.
        Write(popupParams.title, popupRect with { Height = messageRect.Y - popupRect.Y }, isBold: true);
        Write(popupParams.message, messageRect);
        foreach (var (text, area) in popupParams.buttons.Zip(buttonRects))
        {
            Place(top.AddPill(text, area.Width * pixel, area.Height * pixel), area).MakeButton(() => Click(text));
            Write(text, area, isBold: true);
        }

        // Add the popup to the world only when all its parts are in place.
        screen = World.Add(top);

        void Write(string text, Rect area, bool isBold = false) =>
            Place(top.AddLabel(text, (int)(PMDeviceInfo.GetFontSizeForGUI() * pixel), isBold).Sized(area.Width * pixel, area.Height * pixel), area);

        // Y is negated because the rectangles count downwards from the top, while positions on the
        // canvas count upwards.
        T Place<T>(T part, Rect area) where T : Component => part.At(UiKit.TopLeft, area.X * pixel, -area.Y * pixel);
    }

    private void Click(string text)
    {
        // The popup is gone before the click is reported. A listener can thus open the next popup
        // at once, without it being hidden here.
        EnableAllTouchesEvent.Raise();
        Hide();
        ClickButtonEvent.Raise(text);
    }

    private void Hide()
    {
        if (screen != null) screen.Destroy();
        screen = null;
    }

    /// <summary>Texts of a popup. Only the first two of `buttons` are shown.</summary>
    private readonly record struct PopupParams(string title, string message, string[] buttons);
}
