namespace Segno.Game;

/// <summary>The song event before the present one; it does not run.</summary>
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
    public bool IsFinished() => true;
    public bool IsTargetReached() => false;
}

// What the screens behind a run ask the events.
public sealed partial class ActivityController
{
    public void ActivityRefreshUI(Image[] images, UIState state) { }
    public void ActivityRefreshlocalization(Text[] texts, UIState state) { }
}
