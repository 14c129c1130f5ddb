namespace Segno.Game;

// The clock of every timer.
public static partial class GameUtils
{
    /// <summary>Local time, corrected by the time service if there is one.</summary>
    public static DateTime GetServerTime() => ServerClock.Instance.GetTime();

    /// <summary>Shifted by the zone once more; only to be compared with values made the same way.</summary>
    public static DateTime GetServerLocalTime()
    {
        var time = GetServerTime();
        return time + TimeZoneInfo.Local.GetUtcOffset(time);
    }

    public static DateTime GetServerDate() => GetServerDate(out _);

    /// <summary>The date of the game's own service; until it has answered that of this machine, in universal time.</summary>
    public static DateTime GetServerDate(out bool success)
    {
        var date = ServerClock.Instance.GetDate();
        success = date is not null;
        return date ?? Clock.UtcNow;
    }

    public static int GetLastServerOffsetSeconds() => ServerClock.Instance.lastServerOffsetSeconds;

    /// <summary>Asks the time service anew after the game was in the background.</summary>
    public static void InvalidateServerTime() => ServerClock.Instance.Invalidate();
}
