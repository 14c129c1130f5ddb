using System.Globalization;

namespace Segno.Game;

/// <summary>Dates as milliseconds since 1970, read as local time whatever their kind.</summary>
public static class DateTimeUtils
{
    public static long NowMilliseconds => (long)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds);

    private static DateTime LocalEpoch => DateTime.UnixEpoch.ToLocalTime();

    public static long ToEpochMilliseconds(DateTime dt) => (dt.Ticks - LocalEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static long DayStartMilliseconds(DateTime dt) => ToEpochMilliseconds(dt.Date);

    /// <summary>Negative for moments that have passed.</summary>
    public static long MillisecondsFromNow(long ms) => ms - NowMilliseconds;

    public static DateTime FromEpochMilliseconds(long ms) => LocalEpoch.AddTicks(ms * TimeSpan.TicksPerMillisecond);

    /// <summary>0 for a moment of today, else the distance from this day's start; below 1 counts as never.</summary>
    public static long Difference(long ms) => ms < 1 ? ms - NowMilliseconds : Difference(FromEpochMilliseconds(ms));

    public static long Difference(DateTime dt)
    {
        var today = Clock.Now.Date;
        return dt.Date == today ? 0 : (dt.Ticks - today.Ticks) / TimeSpan.TicksPerMillisecond;
    }

    public static DateTime ParseExact(string text, string format) => DateTime.ParseExact(text, format, CultureInfo.InvariantCulture);
}
