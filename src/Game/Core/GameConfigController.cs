namespace Segno.Game;

/// <summary>Switches of the whole game that remote settings can overwrite.</summary>
public sealed class GameConfigController : Component
{
    /// <summary>Seconds between two ads.</summary>
    [Authored] public float adsInterval { get; set; } = 30;

    /// <summary>Only the exact text "true" switches it on.</summary>
    [Authored] public string isUpdatePopupOn { get; set; } = "false";

    /// <summary>The moment from which the music-note activity counts. Without a date each player has a first day of his own.</summary>
    [Authored] public string basicTime { get; set; } = "2020-04-02 02:00:00";
    [Authored] public bool useNewServer { get; set; }
    [Authored] public bool isUseVideoCounter { get; set; }
    [Authored] public bool isUseVideoTime { get; set; }
    [Authored] public bool isMoreGames { get; set; }

    public static GameConfigController? Instance => SceneSingleton<GameConfigController>.Instance;
}
