namespace Segno.Game;

/// <summary>Something that there is once a day. A clock that was set back brings it no second time.</summary>
internal sealed class Daily(string key)
{
    private const int MostDaysAhead = 7;

    public bool IsDue => IsDueAt(GameUtils.GetServerTime());

    /// <summary>Uses up the day; false when it was used before.</summary>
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
        if (IsFromWrongClock(daysSince)) Store(now);
        return daysSince > 0;
    }

    /// <summary>
    /// Whether the last day lies so far ahead that its clock must have been wrong. Today takes its place then, since waiting for it would take the
    /// days for good.
    /// </summary>
    public static bool IsFromWrongClock(int daysSince) => daysSince < -MostDaysAhead;

    private void Store(DateTime day) => PlayerDataStore.Instance.SetDateTime(key, day);
}
