using System.Globalization;

namespace Segno.Game;

/// <summary>A period with a stored end, such as a period of free runs.</summary>
internal sealed class TimeWindow(string key)
{
    // The offset of the stored end from UTC, in minutes. Earlier versions did not store the offset.
    private readonly string offsetKey = key + "Offset";

    /// <summary>The stored end. If it is null or <see cref="DateTime.MinValue"/>, no period is known.</summary>
    public DateTime? End { get; private set; }

    public bool IsOpen => Left > TimeSpan.Zero;

    public double MinutesLeft => Math.Max(Left.TotalMinutes, 0);

    /// <summary>The remaining time; negative after the end, 0 without a period.</summary>
    public TimeSpan Left
    {
        get
        {
            if (End is null) Reload();
            // Compare in UTC, because an hour of local time occurs twice when daylight saving ends.
            return (End ??= DateTime.MinValue) == DateTime.MinValue ? TimeSpan.Zero : End.Value.ToUniversalTime() - Now;
        }
    }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private static DateTime Now => GameUtils.GetServerTime().ToUniversalTime();

    public void SetEnd(DateTime end)
    {
        End = end;
        Store.SetDateTime(key, end);
        var offset = end == DateTime.MinValue ? "" : TimeZoneInfo.Local.GetUtcOffset(end).TotalMinutes.ToString(CultureInfo.InvariantCulture);
        Store.SetString(offsetKey, offset);
    }

    /// <summary>Starts a new period now, which replaces the old one.</summary>
    public void Begin(double minutes) => SetEnd(Now.AddMinutes(Math.Min(minutes, (DateTime.MaxValue - Now).TotalMinutes - 1)).ToLocalTime());

    /// <summary>Extends the current period, or starts a new one if none is open.</summary>
    public void Extend(double minutes) => Begin(MinutesLeft + minutes);

    public void Reload()
    {
        End = Store.GetDateTime(key);
        if (!(End > DateTime.MinValue) || !int.TryParse(Store.GetString(offsetKey, ""), CultureInfo.InvariantCulture, out var offset)) return;
        var ticks = Math.Clamp(End.Value.Ticks - offset * TimeSpan.TicksPerMinute, 0, DateTime.MaxValue.Ticks);
        End = new DateTime(ticks, DateTimeKind.Utc).ToLocalTime();
    }

    /// <summary>Formats minutes as hours and minutes, such as "1:05".</summary>
    public static string Format(double minutes) => $"{(int)(minutes / 60)}:{(int)(minutes % 60):D2}";
}
