namespace Segno.Game;

/// <summary>Writes reports to a file on this machine if the local settings name a file in the game's data folder.</summary>
public sealed class AnalyticsReporter : Singleton<AnalyticsReporter>
{
    private const string FileKey = "reportsFile";

    /// <summary>Whether each report is also logged.</summary>
    public bool isDebug;

    /// <summary>Raised when reports can be sent.</summary>
    public Signal ReadyEvent = new();

    /// <summary>Receives the table and the fields of each report; null if there is no file.</summary>
    internal Action<string, string>? Taker;

    public bool IsReady { get; private set; }

    /// <summary>Whether reports are stored or logged. If not, no report needs to be created.</summary>
    public bool IsHeard => IsReady && (Taker is not null || isDebug);

    public void Initialize()
    {
        if (PluginManager.GetLocalParameter(FileKey) is { Length: > 0 } name) Taker = ReportFile.Open(name);
        MarkReady();
    }

    public void MarkReady()
    {
        IsReady = true;
        EventsSender.Report(ReportedMoment.ReportsReady);
        ReadyEvent.Raise();
    }

    public void SubscribeReady(Action listener) => ReadyEvent.Add(listener);
    public void UnsubscribeReady(Action listener) => ReadyEvent.Remove(listener);

    public void SendReport(string category, ReportFields fields)
    {
        if (!IsReady || fields.Joined is not { } data) return;
        QVXSDKBindings.QVXReportData(category, data);
        if (!isDebug) return;
        Log.Info("[!!!] SendEvent to QUORVIX: ");
        Log.Info($"category: {category} data: {data}");
    }

    public void HookPause() => GameController.Instance.Paused += OnGamePaused;
    public void OnGamePaused(bool paused) { }
    public void NoOp() { }
}
