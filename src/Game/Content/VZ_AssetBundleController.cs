namespace Segno.Game;

/// <summary>Knows which levels are on this machine.</summary>
public sealed class VZ_AssetBundleController : Component
{
    public static Signal<string> DownloadCompleteEvent = new();
    public static Signal DownloadFailEvent = new();
    public static Signal StartCopyFile = new();

    public static VZ_AssetBundleController? Instance => SceneSingleton<VZ_AssetBundleController>.Instance;

    public static bool IsLevelDownloaded(LevelInAppName level) => throw new NotImplementedException();
    public static bool IsLevelDownloaded(string levelName) => throw new NotImplementedException();
    public static void DownloadODR(bool checkWifi, string levelName) { }
    public static void LevelChange(LevelBase? level) { }
}
