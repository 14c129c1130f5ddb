namespace Segno.Game;

/// <summary>Knows which levels are on this machine.</summary>
public sealed class VZ_AssetBundleController : Component
{
    public static Signal<string> DownloadCompleteEvent = new();
    public static Signal DownloadFailEvent = new();
    public static Signal StartCopyFile = new();

    public static VZ_AssetBundleController? Instance => SceneSingleton<VZ_AssetBundleController>.Instance;

    /// <summary>A level is here when its song is.</summary>
    public static bool IsLevelDownloaded(LevelInAppName level) => Resources.Has(LevelBundleLoader.SongPath(level));

    public static bool IsLevelDownloaded(string levelName) => Enum.TryParse<LevelInAppName>(levelName, ignoreCase: true, out var level) && IsLevelDownloaded(level);

    public static void DownloadODR(bool checkWifi, string levelName) { }
    public static void LevelChange(LevelBase? level) { }
}
