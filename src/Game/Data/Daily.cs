namespace Segno.Game;

/// <summary>Something that there is once a day. A clock that was set back brings it no second time.</summary>
internal sealed class Daily(string key)
{
    private const int MostDaysBack = 7;

    public bool IsDue => IsDueAt(GameUtils.GetServerTime());

    /// <summary>Uses up the day; false when it was used before.</summary>
    public bool TryTake() => TryTake(GameUtils.GetServerTime());

    public bool TryTake(DateTime now)
    {
        if (!IsDueAt(now)) return false;
        PlayerDataStore.Instance.SetDateTime(key, now);
        return true;
    }

    /// <summary>Whether a day is a new one, so many days after the last that counted.</summary>
    public static bool IsNew(int daysSince) => daysSince > 0 || IsFromWrongClock(daysSince);

    /// <summary>Whether the last day was noted so far ahead that its clock must have been wrong: waiting for it would take the days for good.</summary>
    public static bool IsFromWrongClock(int daysSince) => daysSince < -MostDaysBack;

    private bool IsDueAt(DateTime now) => PlayerDataStore.Instance.GetDateTime(key) is not { } last || IsNew((now.Date - last.Date).Days);
}
