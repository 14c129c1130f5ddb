namespace Segno.Game;

/// <summary>
/// A stretch of time up to a stored end, in which something costs nothing. A clock that is set back, once or again and again, leaves no more of it
/// than there was; nights in which an hour is left out or comes twice change nothing.
/// </summary>
internal sealed class TimeWindow(string key)
{
    private static readonly TimeSpan NotingInterval = TimeSpan.FromMinutes(1);

    // When time was last seen to pass; universal, as is all reckoning here.
    private DateTime? noted;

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
            if ((End ??= DateTime.MinValue) == DateTime.MinValue) return TimeSpan.Zero;
            var (now, end) = (Now, End.Value.ToUniversalTime());
            if (now < noted)
            {
                end = now + (end - noted.Value);
                SetEnd(end.ToLocalTime());
            }
            // No clock brings back a window that is used up.
            else if (noted is null || noted < end && (now - noted >= NotingInterval || end <= now))
            {
                Note(now);
            }

            return end - now;
        }
    }

    private static DateTime Now => GameUtils.GetServerTime().ToUniversalTime();

    private string NotedKey => key + "Noted";

    public void SetEnd(DateTime end)
    {
        End = end;
        PlayerDataStore.Instance.SetDateTime(key, end);
        Note(Now);
    }

    /// <summary>Begins anew, whatever was left.</summary>
    public void Begin(double minutes) => SetEnd(Now.AddMinutes(minutes).ToLocalTime());

    /// <summary>Goes on from the present end while that lies ahead.</summary>
    public void Extend(double minutes) => Begin(MinutesLeft + minutes);

    public void Reload()
    {
        End = PlayerDataStore.Instance.GetDateTime(key);
        noted = PlayerDataStore.Instance.GetDateTime(NotedKey);
    }

    /// <summary>Hours and minutes, as in 1:05.</summary>
    public static string Format(double minutes) => $"{(int)(minutes / 60)}:{(int)(minutes % 60):D2}";

    private void Note(DateTime now)
    {
        noted = now;
        PlayerDataStore.Instance.SetDateTime(NotedKey, now);
    }
}
