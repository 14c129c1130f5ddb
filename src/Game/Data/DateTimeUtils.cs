using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Converts between dates and milliseconds since 1970. All dates count as local time, always with the difference to UTC that applied in January 1970.
/// </summary>
public static class DateTimeUtils
{
    public static long NowMilliseconds => (long)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds);

    private static DateTime LocalEpoch => DateTime.UnixEpoch.ToLocalTime();

    public static long ToEpochMilliseconds(DateTime dt) => (dt.Ticks - LocalEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static long DayStartMilliseconds(DateTime dt) => ToEpochMilliseconds(dt.Date);

    /// <summary>Returns the milliseconds until a moment; negative if it has passed.</summary>
    public static long MillisecondsFromNow(long ms) => ms - NowMilliseconds;

    /// <summary>Returns the date and time, limited to the range of <see cref="DateTime"/>.</summary>
    public static DateTime FromEpochMilliseconds(long ms) =>
        LocalEpoch.AddTicks(Math.Clamp(ms, ToEpochMilliseconds(DateTime.MinValue), ToEpochMilliseconds(DateTime.MaxValue)) * TimeSpan.TicksPerMillisecond);

    /// <summary>
    /// Returns 0 for a moment of today, otherwise its distance in milliseconds from the start of today. Values below 1 mean "never" and return a
    /// large negative number.
    /// </summary>
    public static long Difference(long ms) => ms < 1 ? ms - NowMilliseconds : Difference(FromEpochMilliseconds(ms));

    public static long Difference(DateTime dt)
    {
        var today = Clock.Now.Date;
        return dt.Date == today ? 0 : (dt.Ticks - today.Ticks) / TimeSpan.TicksPerMillisecond;
    }

    public static DateTime ParseExact(string text, string format) => DateTime.ParseExact(text, format, CultureInfo.InvariantCulture);
}
