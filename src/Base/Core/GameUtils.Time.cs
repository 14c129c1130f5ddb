namespace Segno.Game;

// The current date and time, corrected by web services if settings name them.
public static partial class GameUtils
{
    /// <summary>Returns the local time, corrected by the time service if there is one.</summary>
    public static DateTime GetServerTime() => ServerClock.Instance.GetTime();

    /// <summary>Returns the time by which the player's days begin and end. It is the same as <see cref="GetServerTime"/>.</summary>
    public static DateTime GetServerLocalTime() => GetServerTime();

    public static DateTime GetServerDate() => GetServerDate(out _);

    /// <summary>
    /// Returns the time according to the date service. Without a valid answer, `success` is false and the result is this machine's universal time.
    /// </summary>
    public static DateTime GetServerDate(out bool success)
    {
        var date = ServerClock.Instance.GetDate();
        success = date is not null;
        return date ?? Clock.UtcNow;
    }

    public static int GetLastServerOffsetSeconds() => ServerClock.Instance.lastServerOffsetSeconds;

    /// <summary>Makes the next request for the time ask the time service again. Called when the game returns from the background.</summary>
    public static void InvalidateServerTime() => ServerClock.Instance.Invalidate();
}
