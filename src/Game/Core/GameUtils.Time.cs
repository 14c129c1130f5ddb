namespace Segno.Game;

// The clock of every timer. No time service is configured, so it is that of the machine.
public static partial class GameUtils
{
    public static DateTime GetServerTime() => Clock.Now;

    /// <summary>Shifted by the zone once more; only to be compared with values made the same way.</summary>
    public static DateTime GetServerLocalTime()
    {
        var time = GetServerTime();
        return time + TimeZoneInfo.Local.GetUtcOffset(time);
    }

    public static DateTime GetServerDate() => GetServerDate(out _);

    public static DateTime GetServerDate(out bool success)
    {
        success = false;
        return Clock.UtcNow;
    }

    public static int GetLastServerOffsetSeconds() => 0;

    /// <summary>Asks the time service anew after the game was in the background.</summary>
    public static void InvalidateServerTime() { }
}
