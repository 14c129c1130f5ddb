namespace Segno.Game;

/// <summary>Hands the reports to whoever takes them: a file of this machine, if the local parameters name one, else nobody.</summary>
public sealed class AnalyticsReporter : Singleton<AnalyticsReporter>
{
    private const string FileKey = "reportsFile";

    /// <summary>Also writes each report to the log.</summary>
    public bool isDebug;

    /// <summary>Earlier reports are lost.</summary>
    public Signal ReadyEvent = new();

    /// <summary>Takes a table and the fields for it.</summary>
    internal Action<string, string>? Taker;

    public bool IsReady { get; private set; }

    /// <summary>Whether it is any use to put a report together.</summary>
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

    // Reports do not depend on pauses, and need no end.
    public void HookPause() => GameController.Instance.Paused += OnGamePaused;
    public void OnGamePaused(bool paused) { }
    public void NoOp() { }
}
