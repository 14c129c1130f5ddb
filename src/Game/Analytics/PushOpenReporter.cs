using System.Globalization;

namespace Segno.Game;

/// <summary>Reports the notification that has opened the game.</summary>
public sealed class PushOpenReporter : Singleton<PushOpenReporter>
{
    private const int Opened = 2;

    public void Initialize() => AnalyticsReporter.Instance.SubscribeReady(OnAnalyticsReady);
    public void OnStart() { }
    public void Unsubscribe() => AnalyticsReporter.Instance.UnsubscribeReady(OnAnalyticsReady);

    public void OnAnalyticsReady() => ReportLaunchNotification();

    public void ReportLaunchNotification()
    {
        if (QVXSDKBindings.QVXGetNotify() is { Length: > 0 } notification) ReportPushOpen(notification);
    }

    /// <summary>Reports the number of the notification; a text that is no number counts as 0.</summary>
    public void ReportPushOpen(string notification) =>
        EventsSender.EventPushReport(int.TryParse(notification, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0, Opened);
}
