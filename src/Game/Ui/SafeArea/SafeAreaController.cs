using System.Globalization;

namespace Segno.Game;

/// <summary>Detects whether the screen has a notch, and holds the insets that the interface then uses.</summary>
public sealed partial class SafeAreaController : Singleton<SafeAreaController>
{
    private const string IPHONE_X_ORIENTATIONS = "GAME_IPHONE_X_ORIENTATIONS";
    private const string IPHONE_X_STATUSBAR = "GAME_IPHONE_X_STATUSBAR";
    private const string IPHONE_X_HORIZONTAL_PADDING_KEY = "GAME_IPHONE_X_HORIZONTAL_PADDING";
    private const string IPHONE_X_VERTICAL_PADDING_KEY = "GAME_IPHONE_X_VERTICAL_PADDING";
    private const string IPHONE_X_DOWN_SCALE_MULTIPLIER_KEY = "GAME_IPHONE_X_DOWN_SCALE_MULTIPLIER";

    private static readonly char[] splitChars = [';', ':'];

    /// <summary>Raised after an inset or the scale was set.</summary>
    public Signal SafeAreaInitDoneEvent = new();

    public bool IsPhoneWithEars => AndroidUtilitiesManager.Instance.IsHeteromorphismScreen();

    /// <summary>Whether the device is an unusually tall phone. Always false.</summary>
    public bool IsWideDevice => false;

    /// <summary>The left and right inset, in units of the canvas.</summary>
    public Vector2 iPhoneXHorizontalPadding { get; private set; }

    /// <summary>The upper and lower inset, in units of the canvas.</summary>
    public Vector2 iPhoneXVerticalPadding { get; private set; } = new(110);

    /// <summary>How strongly the interface shrinks for its insets; 0 keeps its size.</summary>
    public float DownScaleMultiplier { get; private set; } = 1;

    public void Inits() => PluginManager.WhenReady(Init);

    public void OnDestroyCall() => PluginManager.PluginManagerIsReadyEvent.Remove(Init);

    private void Init()
    {
        PluginManager.PluginManagerIsReadyEvent.Remove(Init);
        AllowOrientations(PluginManager.GetParameter(IPHONE_X_ORIENTATIONS));
        if (bool.TryParse(PluginManager.GetParameter(IPHONE_X_STATUSBAR), out var isStatusBarShown)) NativeScreenHooks.SetStatusBar(isStatusBarShown);

        var horizontal = ReadPadding(IPHONE_X_HORIZONTAL_PADDING_KEY);
        var vertical = IsIphoneXs ? new Vector2(130) : IsIphoneX ? ReadPadding(IPHONE_X_VERTICAL_PADDING_KEY) : null;
        var multiplier = ReadNumber(PluginManager.GetParameter(IPHONE_X_DOWN_SCALE_MULTIPLIER_KEY));
        iPhoneXHorizontalPadding = horizontal ?? iPhoneXHorizontalPadding;
        iPhoneXVerticalPadding = vertical ?? iPhoneXVerticalPadding;
        DownScaleMultiplier = multiplier ?? DownScaleMultiplier;
        if (horizontal is not null || vertical is not null || multiplier is not null) SafeAreaInitDoneEvent.Raise();
    }

    private static void AllowOrientations(string text)
    {
        if (text.Length == 0) return;
        var allowed = ScreenOrientations.None;
        foreach (var name in text.ToLowerInvariant().Split(splitChars, StringSplitOptions.TrimEntries))
            allowed |= name switch
            {
                "portrait" => ScreenOrientations.Portrait,
                "portraitupsidedown" or "portraitud" => ScreenOrientations.PortraitUpsideDown,
                "landscapeleft" => ScreenOrientations.LandscapeLeft,
                "landscaperight" => ScreenOrientations.LandscapeRight,
                _ => ScreenOrientations.None,
            };
        Screen.AllowedOrientations = allowed;
    }

    private static Vector2? ReadPadding(string key) =>
        PluginManager.GetParameter(key).Split(splitChars) is [var first, var second] && ReadNumber(first) is { } x && ReadNumber(second) is { } y
            ? new(x, y)
            : null;

    // Returns the number in the text. Returns null if the text is not a number, or if the number is negative or infinite.
    private static float? ReadNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) && value >= 0 ? value : null;
}
