namespace Segno.Game;

/// <summary>Carries the reports to an analytics service; there is none, so it is always ready and sends nothing.</summary>
public sealed class AnalyticsReporter : Singleton<AnalyticsReporter>
{
    public bool IsReady => true;

    public void Initialize() { }
    public void HookPause() { }
    public void NoOp() { }
    public void SubscribeReady(Action listener) { }
    public void UnsubscribeReady(Action listener) { }
}
