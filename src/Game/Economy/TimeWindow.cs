namespace Segno.Game;

/// <summary>
/// A stretch of time up to a stored end, in which something costs nothing. The window follows the clock: a clock that is set back makes it longer.
/// </summary>
internal sealed class TimeWindow(string key)
{
    /// <summary>Null until it is first asked for, the earliest date when there has been none.</summary>
    public DateTime? End { get; private set; }

    public bool IsOpen => Left > TimeSpan.Zero;

    public double MinutesLeft => Math.Max(Left.TotalMinutes, 0);

    /// <summary>Below zero once it is over.</summary>
    public TimeSpan Left
    {
        get
        {
            if (End is null) Reload();
            // Universal, as an hour of a night may come twice.
            return (End ??= DateTime.MinValue) == DateTime.MinValue ? TimeSpan.Zero : End.Value.ToUniversalTime() - Now;
        }
    }

    private static DateTime Now => GameUtils.GetServerTime().ToUniversalTime();

    public void SetEnd(DateTime end)
    {
        End = end;
        PlayerDataStore.Instance.SetDateTime(key, end);
    }

    /// <summary>Begins anew, whatever was left.</summary>
    public void Begin(double minutes) => SetEnd(Now.AddMinutes(minutes).ToLocalTime());

    /// <summary>Goes on from the present end while that lies ahead.</summary>
    public void Extend(double minutes) => Begin(MinutesLeft + minutes);

    public void Reload() => End = PlayerDataStore.Instance.GetDateTime(key);

    /// <summary>Hours and minutes, as in 1:05.</summary>
    public static string Format(double minutes) => $"{(int)(minutes / 60)}:{(int)(minutes % 60):D2}";
}
