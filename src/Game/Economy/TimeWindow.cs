namespace Segno.Game;

/// <summary>A stretch of time up to a stored end, in which something costs nothing.</summary>
internal sealed class TimeWindow(string key)
{
    /// <summary>Null until it is first asked for, the earliest date when there has been none.</summary>
    public DateTime? End { get; private set; }

    public bool IsOpen => GameUtils.GetServerTime() < (End ??= Stored ?? DateTime.MinValue);

    public double MinutesLeft => IsOpen ? (End!.Value - GameUtils.GetServerTime()).TotalMinutes : 0;

    private DateTime? Stored => PlayerDataStore.Instance.GetDateTime(key);

    public void SetEnd(DateTime end)
    {
        End = end;
        PlayerDataStore.Instance.SetDateTime(key, end);
    }

    /// <summary>Goes on from the present end while that lies ahead.</summary>
    public void Extend(double minutes) => SetEnd((IsOpen ? End!.Value : GameUtils.GetServerTime()).AddMinutes(minutes));

    public void Reload() => End = Stored;

    /// <summary>Hours and minutes, as in 1:05.</summary>
    public static string Format(double minutes) => $"{(int)(minutes / 60)}:{(int)(minutes % 60):D2}";
}
