namespace Segno.Game;

/// <summary>Counts the starts, the sessions and the days on which the game was played.</summary>
internal sealed class LaunchRecord
{
    private const string FirstTimeKey = "firstTimeGameControllerInitialised";
    private const string LaunchCountKey = "launchCountDataName";
    private const string LocalLaunchCountKey = "launchCountLocalDataName";
    private const string SessionCountKey = "sessionCountDataName";
    private const string LastLoginKey = "lastTimeLogInDateTimeDataName";
    private const string LoginDayCountKey = "logInDayCountDataName";

    public bool IsFirstLaunch { get; private set; }
    public int LaunchCount { get; private set; }
    public int SessionCount { get; private set; }
    public int LoginDayCount { get; private set; }
    public bool IsLaunchCountMismatch { get; private set; }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void CountLaunch()
    {
        ReadFirstLaunch();
        var stored = Store.GetInt(LaunchCountKey, 0);
        IsLaunchCountMismatch |= stored != Preferences.GetInt(LocalLaunchCountKey);
        LaunchCount = stored + 1;
        Store.SetInt(LaunchCountKey, LaunchCount);
        Preferences.SetInt(LocalLaunchCountKey, LaunchCount);
    }

    /// <summary>
    /// Adds 1 to `LoginDayCount` if the last call was on an earlier day. Always stores the current time, so that a clock that was once ahead does not
    /// stop the count.
    /// </summary>
    public void CountLoginDay()
    {
        LoginDayCount = Store.GetInt(LoginDayCountKey, 1);
        if (Store.GetDateTime(LastLoginKey) is { } last && Clock.Now.Date > last.Date) LoginDayCount++;
        Store.SetInt(LoginDayCountKey, LoginDayCount);
        Store.SetDateTime(LastLoginKey, Clock.Now);
    }

    public void CountSession()
    {
        SessionCount = Math.Max(Store.GetInt(LaunchCountKey, 0), Store.GetInt(SessionCountKey, 0)) + 1;
        Store.SetInt(SessionCountKey, SessionCount);
    }

    /// <summary>Updates the numbers of starts and days from the stored data, which may have changed. Also counts the current day if it is new.</summary>
    public void ReadAgain()
    {
        CountLoginDay();
        ReadFirstLaunch();
        LaunchCount = Store.GetInt(LaunchCountKey, 0);
    }

    private void ReadFirstLaunch()
    {
        IsFirstLaunch = !Store.GetBool(FirstTimeKey, false);
        Store.SetBool(FirstTimeKey, true);
    }
}
