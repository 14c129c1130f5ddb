namespace Segno.Game;

/// <summary>Switches of the game that remote settings can change.</summary>
public sealed class GameConfigController : Component
{
    /// <summary>The minimum time between two interstitials, in seconds.</summary>
    [Authored] public float adsInterval { get; set; } = 30;

    /// <summary>Only the exact text "true" enables the update popup.</summary>
    [Authored] public string isUpdatePopupOn { get; set; } = "false";

    /// <summary>The start of the music-note activity. Without a valid date, the activity has a different start for each player.</summary>
    [Authored] public string basicTime { get; set; } = "2020-04-02 02:00:00";
    [Authored] public bool useNewServer { get; set; }
    [Authored] public bool isUseVideoCounter { get; set; }
    [Authored] public bool isUseVideoTime { get; set; }
    [Authored] public bool isMoreGames { get; set; }

    public static GameConfigController? Instance => SceneSingleton<GameConfigController>.Instance;
}
