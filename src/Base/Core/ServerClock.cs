using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Corrects the time with the answers of web services, if settings name them. Only the start of the game waits for an answer. Later, the last known
/// difference to this machine's clock is used until a new answer arrives.
/// </summary>
internal sealed class ServerClock : Singleton<ServerClock>
{
    private const string OffsetKey = "ServerLocalTimeStampDataName";
    private const int DefaultTimeOut = 1000;

    // The maximum time in milliseconds that the start of the game waits for an answer, whatever the settings say.
    private const int MaxTimeOut = 10_000;

    // The size limit of an answer in bytes.
    private const int MaxAnswer = 1 << 20;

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

    /// <summary>The number of seconds by which the time service was ahead of this machine's clock at its last valid answer.</summary>
    public int lastServerOffsetSeconds { get; private set; }

    /// <summary>Whether the start of the game still waits for the time services. The waiting has a time limit.</summary>
    public bool IsAwaited => Clock.RealTime < waitEnd && (timeRequest is { IsDone: false } || dateRequest is { IsDone: false });

    private static string TimeAddress => GameSettings.Instance.Get(GameUtils.RemoteKeys.ServerSideTimeService);

    private static string DateAddress => GameSettings.Instance.GetLocal("serverDateUrl");

    private static bool IsOn(string name) => bool.TryParse(GameSettings.Instance.Get(name), out var isOn) && isOn;

    /// <summary>Asks the time services that the settings name. Another call asks again only if the address of the time service has changed.</summary>
    public void AskAtStart()
    {
        if (dateRequest is null && DateAddress.Length > 0) AskForDate();
        if (IsOn(GameUtils.RemoteKeys.UseServerSideTimeService) && TimeAddress is { Length: > 0 } address && address != askedAddress) AskForTime();
        waitEnd = Clock.RealTime + Math.Min(TimeOut, MaxTimeOut) / 1000f;
    }

    public DateTime GetTime()
    {
        var now = Clock.Now;
        if (useServerTimeService is null && GameSettings.Instance.IsReady) useServerTimeService = IsOn(GameUtils.RemoteKeys.UseServerSideTimeService);
        if (useServerTimeService != true) return now;
        if (!isAsked) AskForTime();
        return now + (lead ??= TimeSpan.FromSeconds(PlayerDataStore.Instance.GetInt(OffsetKey, 0)));
    }

    /// <summary>Returns the time according to the last answer of the date service; null without a valid answer. Each call can start a new request.</summary>
    public DateTime? GetDate()
    {
        if (dateRequest is null or { IsDone: true }) AskForDate();
        return Clock.UtcNow + dateLead;
    }

    /// <summary>Makes the next call of `GetTime` ask the service again, at most once a second.</summary>
    public void Invalidate()
    {
        if (Math.Abs(Clock.RealTime - lastInvalidateTime) <= 1) return;
        lastInvalidateTime = Clock.RealTime;
        isAsked = false;
    }

    private static int TimeOut =>
        int.TryParse(GameSettings.Instance.Get(GameUtils.RemoteKeys.ServerSideTimeReadTimeOut), CultureInfo.InvariantCulture, out var milliseconds)
        && milliseconds > 0 ? milliseconds : DefaultTimeOut;

    private static WebRequest? Ask(string address, Action<string?> take) =>
        address.Length == 0
            ? null
            : Web.Get(address, answer => take(answer.IsGood ? answer.Text : null), TimeOut / 1000f, MaxAnswer);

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

    private static DateTime? ReadDate(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? NullIfImplausible(date) : null;

    // Reads an answer such as {"data":1700000000000}.
    private static DateTime? ReadMilliseconds(string? text)
    {
        var number = text?.Replace("{\"data\":", "", StringComparison.Ordinal).Replace("}", "", StringComparison.Ordinal);
        return double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var milliseconds)
            && milliseconds >= 0
            && milliseconds < LastMillisecond
            ? NullIfImplausible(DateTime.UnixEpoch.AddSeconds(Math.Round(milliseconds / 1000)).ToLocalTime())
            : null;
    }

    // Returns the time, or null if it is decades off; timers could not calculate with such a time.
    private static DateTime? NullIfImplausible(DateTime time) => Math.Abs((time - Clock.Now).TotalSeconds) < int.MaxValue ? time : null;
}
