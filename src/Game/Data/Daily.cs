namespace Segno.Game;

/// <summary>Limits something to once a day, such as a free gift.</summary>
internal sealed class Daily(string key)
{
    private const int MaxDaysAhead = 7;

    private string LaterDayKey => key + "Later";

    public bool IsDue => IsDueAt(GameUtils.GetServerTime());

    /// <summary>Uses up the current day. Returns false if <see cref="IsDue"/> is false.</summary>
    public bool TryTake() => TryTake(GameUtils.GetServerTime());

    public bool TryTake(DateTime now)
    {
        if (!IsDueAt(now)) return false;
        Store(now);
        return true;
    }

    public bool IsDueAt(DateTime now)
    {
        if (PlayerDataStore.Instance.GetDateTime(key) is not { } last) return true;
        var daysSince = (now.Date - last.Date).Days;
        if (IsFromWrongClock(daysSince))
        {
            // The clock may be wrong only now. Then the stored day can come again, so remember that it is used up.
            PlayerDataStore.Instance.SetDateTime(LaterDayKey, last);
            Store(now);
        }

        return daysSince > 0 && PlayerDataStore.Instance.GetDateTime(LaterDayKey)?.Date != now.Date;
    }

    /// <summary>
    /// Whether the stored day lies so far in the future that the clock was wrong then or is wrong now. `daysSince` counts the days from the stored
    /// day until today.
    /// </summary>
    public static bool IsFromWrongClock(int daysSince) => daysSince < -MaxDaysAhead;

    private void Store(DateTime day) => PlayerDataStore.Instance.SetDateTime(key, day);
}
