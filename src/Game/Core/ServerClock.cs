using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The time of services on the web, if they are switched on. They are asked while the loading bar runs, and the start waits for them. Afterwards no
/// frame waits: until a new answer comes, a service is as far ahead of this machine as it was the last time.
/// </summary>
internal sealed class ServerClock : Singleton<ServerClock>
{
    private const string OffsetKey = "ServerLocalTimeStampDataName";
    private const int UsualTimeOut = 1000;

    // Milliseconds; a setting may name more, but the start waits no longer.
    private const int LongestTimeOut = 10_000;

    private static readonly double LastMillisecond = (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds - TimeSpan.MillisecondsPerDay;

    private TimeSpan? lead;
    private string askedAddress = "";
    private bool isAsked;
    private bool? useServerTimeService;
    private double lastInvalidateTime;
    private WebRequest? timeRequest;

    private TimeSpan? dateLead;
    private WebRequest? dateRequest;
    private double waitEnd;

    /// <summary>Seconds by which the service was ahead when it last answered in this run.</summary>
    public int lastServerOffsetSeconds { get; private set; }

    /// <summary>A question of the start has neither an answer nor reached its time-out.</summary>
    public bool IsAwaited => Clock.RealTime < waitEnd && (timeRequest is { IsDone: false } || dateRequest is { IsDone: false });

    private static string TimeAddress => PluginManager.GetParameter(GameUtils.RemoteKeys.ServerSideTimeService);

    private static string DateAddress => PluginManager.GetLocalParameter("serverDateUrl");

    private static bool IsOn(string name) => bool.TryParse(PluginManager.GetParameter(name), out var isOn) && isOn;

    /// <summary>Asks the services that the settings name. Further settings may name another one, which is asked by the next call.</summary>
    public void AskAtStart()
    {
        if (dateRequest is null && DateAddress.Length > 0) AskForDate();
        if (IsOn(GameUtils.RemoteKeys.UseServerSideTimeService) && TimeAddress is { Length: > 0 } address && address != askedAddress) AskForTime();
        waitEnd = Clock.RealTime + Math.Min(TimeOut, LongestTimeOut) / 1000f;
    }

    public DateTime GetTime()
    {
        var now = Clock.Now;
        if (useServerTimeService is null && PluginManager.IsPluginManagerReady) useServerTimeService = IsOn(GameUtils.RemoteKeys.UseServerSideTimeService);
        if (useServerTimeService != true) return now;
        if (!isAsked) AskForTime();
        return now + (lead ??= TimeSpan.FromSeconds(PlayerDataStore.Instance.GetInt(OffsetKey, 0)));
    }

    /// <summary>Null while the service for dates has not answered, and when there is none. Each question asks it anew, for the next one.</summary>
    public DateTime? GetDate()
    {
        if (dateRequest is null or { IsDone: true }) AskForDate();
        return Clock.UtcNow + dateLead;
    }

    /// <summary>The next question goes to the service again, at most once a second.</summary>
    public void Invalidate()
    {
        if (Math.Abs(Clock.RealTime - lastInvalidateTime) <= 1) return;
        lastInvalidateTime = Clock.RealTime;
        isAsked = false;
    }

    private static int TimeOut =>
        int.TryParse(PluginManager.GetParameter(GameUtils.RemoteKeys.ServerSideTimeReadTimeOut), CultureInfo.InvariantCulture, out var milliseconds)
        && milliseconds > 0 ? milliseconds : UsualTimeOut;

    private static WebRequest? Ask(string address, Action<string?> take) =>
        address.Length == 0
            ? null
            : Web.Get(address, answer => take(answer.IsGood ? answer.Text : null), TimeOut / 1000f, XmlLoader.LargestDocument);

    private void AskForTime()
    {
        isAsked = true;
        askedAddress = TimeAddress;
        timeRequest?.Cancel();
        timeRequest = Ask(askedAddress, TakeTime);
    }

    private void AskForDate() => dateRequest = Ask(DateAddress, answer => dateLead = ReadDate(answer) - Clock.UtcNow);

    private void TakeTime(string? answer)
    {
        if ((IsOn(GameUtils.RemoteKeys.UseThirdPartyServer) ? ReadMilliseconds(answer) : ReadDate(answer)) is not { } time) return;
        lead = time - Clock.Now;
        lastServerOffsetSeconds = (int)lead.Value.TotalSeconds;
        PlayerDataStore.Instance.SetInt(OffsetKey, lastServerOffsetSeconds);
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
