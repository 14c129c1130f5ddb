namespace Segno.Game;

/// <summary>The song event in three stages; it does not run.</summary>
public sealed class DespacitoActivityController
{
    public static Signal OnCurrentCountChange = new();

    public bool isOpen => false;
    public bool IsActive() => false;
    public bool IsFinished() => false;
    public bool HasRewardToClaim() => false;
    public void AddCollected(int count) { }
}

/// <summary>The song event before it; it does not run.</summary>
public sealed class FadedActivityController
{
    public static Signal OnCurrentCountChange = new();

    public bool IsActive() => false;
    public int GetCollectedCount() => 0;
}

/// <summary>The World Cup; it is over.</summary>
public sealed class FootballActivityController
{
    public bool activityOpen => false;
    public bool IsTargetReached() => false;
}

/// <summary>The page of the song event.</summary>
public sealed class NewDespacitoPanel : UiAnimation
{
    /// <summary>It was entered from a result, and leads back there.</summary>
    public static bool isOnEndPanelEnter { get; set; }
}

// What the screens behind a run ask the events.
public sealed partial class ActivityController
{
    /// <summary>"-1": all activities are over.</summary>
    public string Order => "-1";
    public int configId => 0;

    /// <summary>Ends the keys that belong to the running event.</summary>
    public int GetActivityLog() => 100 * VersionIterationID + configId;
    public int GetDespcitoStage() => 1;
    public DespacitoActivityController? getDespactioActivity() => null;
    public FadedActivityController? getNewFadedController() => null;
    public FootballActivityController? getFootballActivity() => null;

    /// <summary>What the player has collected for the World Cup.</summary>
    public int getActivityProcess() => 0;
    public void ActivityRefreshUI(Image[] images, UIState state) { }
    public void ActivityRefreshlocalization(Text[] texts, UIState state) { }
}
