/*
 * Holds two switches, which other code can read through VideoAdManager.AdsSettings once Init has
 * run.
 */
namespace Segno.Game;

/// <summary>Debug switches for the advertisements.</summary>
public sealed class AdsControllerSettings : Singleton<AdsControllerSettings>
{
    public bool ShowDebugLogs;
    public bool ReportAlwaysSuccesInEditor = true;

    public void Init() => VideoAdManager.AdsSettings = this;
}
