using System.Globalization;

namespace Segno.Game;

/// <summary>The time of a service on the web, if one is switched on: asked for once, then carried on by the clock of this machine.</summary>
internal sealed class ServerClock : Singleton<ServerClock>
{
    private const string OffsetKey = "ServerLocalTimeStampDataName";
    private const int UsualTimeOut = 1000;

    private static readonly double LastMillisecond = (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds - TimeSpan.MillisecondsPerDay;

    private DateTime? serverTime;
    private DateTime localTimeAtFetch;
    private bool? useServerTimeService;
    private double lastInvalidateTime;

    /// <summary>Seconds by which the service was ahead when it last answered in this run.</summary>
    public int lastServerOffsetSeconds { get; private set; }

    public DateTime GetTime()
    {
        var now = Clock.Now;
        if (useServerTimeService is null && PluginManager.IsPluginManagerReady)
            useServerTimeService = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.UseServerSideTimeService, false);
        if (useServerTimeService != true) return now;
        if (serverTime is null) Fetch(now);
        return serverTime!.Value + (now - localTimeAtFetch);
    }

    /// <summary>Null when there is no service for dates or it gives none.</summary>
    public static DateTime? GetDate() => ReadDate(Ask(PluginManager.GetLocalParameter("serverDateUrl")));

    /// <summary>The next question goes to the service again, at most once a second.</summary>
    public void Invalidate()
    {
        if (Math.Abs(Clock.RealTime - lastInvalidateTime) <= 1) return;
        lastInvalidateTime = Clock.RealTime;
        serverTime = null;
    }

    private void Fetch(DateTime now)
    {
        localTimeAtFetch = now;
        var answer = Ask(GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ServerSideTimeService, ""));
        if ((GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.UseThirdPartyServer, false) ? ReadMilliseconds(answer) : ReadDate(answer)) is { } time)
        {
            serverTime = time;
            lastServerOffsetSeconds = (int)(time - now).TotalSeconds;
            PlayerDataStore.Instance.SetInt(OffsetKey, lastServerOffsetSeconds);
        }
        else
        {
            // Out of reach it is as far ahead as it was the last time.
            serverTime = now.AddSeconds(PlayerDataStore.Instance.GetInt(OffsetKey, 0));
        }
    }

    // Callers need the time at once, so the game stands still until the answer is there.
    private static string? Ask(string address)
    {
        if (address.Length == 0) return null;
        var timeOut = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ServerSideTimeReadTimeOut, UsualTimeOut);
        var answer = Web.GetNow(address, (timeOut > 0 ? timeOut : UsualTimeOut) / 1000f);
        return answer.IsGood ? answer.Text : null;
    }

    private static DateTime? ReadDate(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? Believe(date) : null;

    // {"data":1700000000000}
    private static DateTime? ReadMilliseconds(string? text)
    {
        var number = text?.Replace("{\"data\":", "", StringComparison.Ordinal).Replace("}", "", StringComparison.Ordinal);
        return double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var milliseconds)
            && milliseconds >= 0
            && milliseconds < LastMillisecond
            ? Believe(DateTime.UnixEpoch.AddSeconds(Math.Round(milliseconds / 1000)).ToLocalTime())
            : null;
    }

    // No clock is wrong by a lifetime; timers could not be reckoned from the ends of the calendar.
    private static DateTime? Believe(DateTime time) => Math.Abs((time - Clock.Now).TotalSeconds) < int.MaxValue ? time : null;
}
