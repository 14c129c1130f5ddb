namespace Segno.Game;

/// <summary>A card that advertises another game.</summary>
public sealed class PromoCardData
{
    public const string SHOW_RED_DOT_SETTING_CARD_ON_VALUE = "1";
    public const string DONT_SHOW_RED_DOT_SETTING_CARD_ON_VALUE = "0";

    /// <summary>Path of the image file.</summary>
    public string icon_image_path = "";
    public string title = "";
    public string subtitle = "";
    public string show_red_dot_setting_card = "";

    /// <summary>The whole card as JSON text, as the service sends it.</summary>
    public string jsonValue = "";

    public bool ShowRedDot => show_red_dot_setting_card == SHOW_RED_DOT_SETTING_CARD_ON_VALUE;

    public void ResetRedDot() => show_red_dot_setting_card = DONT_SHOW_RED_DOT_SETTING_CARD_ON_VALUE;
}
