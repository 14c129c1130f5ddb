namespace Segno.Game;

/// <summary>Something that there is once a day. A clock that was set back brings it no second time.</summary>
internal sealed class Daily(string key)
{
    public bool IsDue => IsDueAt(GameUtils.GetServerTime());

    /// <summary>Uses up the day; false when it was used before.</summary>
    public bool TryTake() => TryTake(GameUtils.GetServerTime());

    public bool TryTake(DateTime now)
    {
        if (!IsDueAt(now)) return false;
        PlayerDataStore.Instance.SetDateTime(key, now);
        return true;
    }

    private bool IsDueAt(DateTime now) => PlayerDataStore.Instance.GetDateTime(key) is not { } last || now.Date > last.Date;
}
