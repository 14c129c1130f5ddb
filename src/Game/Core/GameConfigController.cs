namespace Segno.Game;

/// <summary>Settings of the game that a downloaded file can change.</summary>
public sealed class GameConfigController : Component
{
    /// <summary>The minimum time between two interstitials, in seconds.</summary>
    [Authored] public float adsInterval { get; set; } = 30;

    /// <summary>The text "true" enables the update popup. Any other text disables it.</summary>
    [Authored] public string isUpdatePopupOn { get; set; } = "false";

    /// <summary>The start date of the music-note event. Without a valid date, each player has a separate start date.</summary>
    [Authored] public string basicTime { get; set; } = "2020-04-02 02:00:00";
    [Authored] public bool useNewServer { get; set; }
    [Authored] public bool isUseVideoCounter { get; set; }
    [Authored] public bool isUseVideoTime { get; set; }
    [Authored] public bool isMoreGames { get; set; }

    public static GameConfigController? Instance => SceneSingleton<GameConfigController>.Instance;
}
