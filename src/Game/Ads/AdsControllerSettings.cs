namespace Segno.Game;

/// <summary>Switches for developers of the advertisements.</summary>
public sealed class AdsControllerSettings : Singleton<AdsControllerSettings>
{
    public bool ShowDebugLogs;
    public bool ReportAlwaysSuccesInEditor = true;

    public void Init() => VideoAdManager.AdsSettings = this;
}
