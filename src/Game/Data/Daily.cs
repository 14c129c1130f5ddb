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
            // Remember that the stored day is used up. If the clock is wrong only now, that day can come again.
            PlayerDataStore.Instance.SetDateTime(LaterDayKey, last);
            Store(now);
        }

        return daysSince > 0 && PlayerDataStore.Instance.GetDateTime(LaterDayKey)?.Date != now.Date;
    }

    /// <summary>
    /// Whether the stored day is so far ahead of today that the clock was or is wrong. `daysSince` is the number of days from the stored day until today.
    /// </summary>
    public static bool IsFromWrongClock(int daysSince) => daysSince < -MaxDaysAhead;

    private void Store(DateTime day) => PlayerDataStore.Instance.SetDateTime(key, day);
}
