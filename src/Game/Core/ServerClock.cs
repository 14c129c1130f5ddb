using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The time of services on the web, if they are switched on. Nobody waits for an answer: until it comes, a service is as far ahead of this machine
/// as it was the last time.
/// </summary>
internal sealed class ServerClock : Singleton<ServerClock>
{
    private const string OffsetKey = "ServerLocalTimeStampDataName";
    private const int UsualTimeOut = 1000;

    private static readonly double LastMillisecond = (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds - TimeSpan.MillisecondsPerDay;

    private TimeSpan? lead;
    private bool isAsked;
    private bool? useServerTimeService;
    private double lastInvalidateTime;

    private TimeSpan? dateLead;
    private bool isAskingForDate;

    /// <summary>Seconds by which the service was ahead when it last answered in this run.</summary>
    public int lastServerOffsetSeconds { get; private set; }

    public DateTime GetTime()
    {
        var now = Clock.Now;
        if (useServerTimeService is null && PluginManager.IsPluginManagerReady)
            useServerTimeService = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.UseServerSideTimeService, false);
        if (useServerTimeService != true) return now;
        if (!isAsked)
        {
            isAsked = true;
            Ask(GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ServerSideTimeService, ""), TakeTime);
        }

        return now + (lead ??= TimeSpan.FromSeconds(PlayerDataStore.Instance.GetInt(OffsetKey, 0)));
    }

    /// <summary>Null while the service for dates has not answered, and when there is none. Each question asks it anew, for the next one.</summary>
    public DateTime? GetDate()
    {
        if (!isAskingForDate)
        {
            isAskingForDate = true;
            Ask(PluginManager.GetLocalParameter("serverDateUrl"), TakeDate);
        }

        return Clock.UtcNow + dateLead;
    }

    /// <summary>The next question goes to the service again, at most once a second.</summary>
    public void Invalidate()
    {
        if (Math.Abs(Clock.RealTime - lastInvalidateTime) <= 1) return;
        lastInvalidateTime = Clock.RealTime;
        isAsked = false;
    }

    private static void Ask(string address, Action<string?> take)
    {
        if (address.Length == 0)
        {
            take(null);
            return;
        }

        var timeOut = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ServerSideTimeReadTimeOut, UsualTimeOut);
        Web.Get(address, answer => take(answer.IsGood ? answer.Text : null), (timeOut > 0 ? timeOut : UsualTimeOut) / 1000f, XmlLoader.LargestDocument);
    }

    private void TakeTime(string? answer)
    {
        var isThirdParty = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.UseThirdPartyServer, false);
        if ((isThirdParty ? ReadMilliseconds(answer) : ReadDate(answer)) is not { } time) return;
        lead = time - Clock.Now;
        lastServerOffsetSeconds = (int)lead.Value.TotalSeconds;
        PlayerDataStore.Instance.SetInt(OffsetKey, lastServerOffsetSeconds);
    }

    private void TakeDate(string? answer)
    {
        isAskingForDate = false;
        dateLead = ReadDate(answer) - Clock.UtcNow;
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
