namespace Segno.Game;

/// <summary>
/// A stretch of time up to a stored end, in which something costs nothing. A clock that was set back leaves no more of it than there was when it
/// was granted.
/// </summary>
internal sealed class TimeWindow(string key)
{
    private DateTime? since;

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
            var now = GameUtils.GetServerTime();
            if (now < since) SetEnd(now + (End.Value - since.Value));
            // What is used up comes back by no clock.
            else if (since is null || since < End && End <= now) SetSince(now);
            return End.Value - now;
        }
    }

    private string SinceKey => key + "Since";

    public void SetEnd(DateTime end)
    {
        End = end;
        PlayerDataStore.Instance.SetDateTime(key, end);
        SetSince(GameUtils.GetServerTime());
    }

    /// <summary>Goes on from the present end while that lies ahead.</summary>
    public void Extend(double minutes) => SetEnd((IsOpen ? End!.Value : GameUtils.GetServerTime()).AddMinutes(minutes));

    public void Reload() => (End, since) = (PlayerDataStore.Instance.GetDateTime(key), PlayerDataStore.Instance.GetDateTime(SinceKey));

    /// <summary>Hours and minutes, as in 1:05.</summary>
    public static string Format(double minutes) => $"{(int)(minutes / 60)}:{(int)(minutes % 60):D2}";

    private void SetSince(DateTime now)
    {
        since = now;
        PlayerDataStore.Instance.SetDateTime(SinceKey, now);
    }
}
