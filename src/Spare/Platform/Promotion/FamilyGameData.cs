namespace Segno.Game;

/// <summary>Another game of the developers, as their service lists it.</summary>
public sealed record FamilyGameData
{
    public const string SHOW_RED_DOT_SETTING_CARD_ON_VALUE = "1";

    public string button_txt { get; init; } = "";
    public string pro_priority { get; init; } = "";
    public string subtitle { get; init; } = "";
    public string pkg_name { get; init; } = "";
    public string jumpedCount { get; init; } = "";
    public string title { get; init; } = "";
    public string jump_type { get; init; } = "";
    public string icon_url { get; init; } = "";
    public string show_card_red_dot { get; init; } = "";
    public string button_txt2 { get; init; } = "";
    public string pro_id { get; init; } = "";

    /// <summary>Name of the game's image among this game's resources.</summary>
    public string icon_image_path { get; init; } = "";
    public string priority_reddot { get; init; } = "";
    public string showedCount { get; init; } = "";
    public string jump_url { get; init; } = "";

    /// <summary>The whole entry as JSON text, as the service sends it.</summary>
    public string jsonValue { get; init; } = "";

    public bool ShowRedDot => show_card_red_dot == SHOW_RED_DOT_SETTING_CARD_ON_VALUE;
}
