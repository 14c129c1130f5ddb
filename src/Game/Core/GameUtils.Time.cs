namespace Segno.Game;

// The time of the game, corrected by web services if settings name them.
public static partial class GameUtils
{
    /// <summary>Returns the local time, corrected by the time service if there is one.</summary>
    public static DateTime GetServerTime() => ServerClock.Instance.GetTime();

    /// <summary>Returns a time that is shifted by the time zone once more. Compare it only with values from this method.</summary>
    public static DateTime GetServerLocalTime()
    {
        var time = GetServerTime();
        return time + TimeZoneInfo.Local.GetUtcOffset(time);
    }

    public static DateTime GetServerDate() => GetServerDate(out _);

    /// <summary>Returns the date of the game's own service, or the machine's date in universal time until the service has answered.</summary>
    public static DateTime GetServerDate(out bool success)
    {
        var date = ServerClock.Instance.GetDate();
        success = date is not null;
        return date ?? Clock.UtcNow;
    }

    public static int GetLastServerOffsetSeconds() => ServerClock.Instance.lastServerOffsetSeconds;

    /// <summary>Called after the game was in the background: the next request for the time asks the time service again.</summary>
    public static void InvalidateServerTime() => ServerClock.Instance.Invalidate();
}
