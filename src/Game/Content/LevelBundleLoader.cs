namespace Segno.Game;

/// <summary>Gets scenes and songs of the levels, and fetches packages that are not on this machine.</summary>
public static class LevelBundleLoader
{
    /// <summary>Smaller steps of a download are not told.</summary>
    private const float ProgressStep = 0.01f;

    private const string LegacyPath = "vermaze/resource/downloadFile/level/";

    private static ContentPackages Packages => ContentPackages.Instance;

    /// <summary>The server for content; the game ships without one.</summary>
    public static string GetBaseUrl() => PluginManager.GetLocalParameter("contentServerUrl");

    /// <summary>Where the packages of levels lie on it.</summary>
    public static string GetSourceUrl()
    {
        var server = GetBaseUrl();
        return server.Length == 0 || GameConfigController.Instance is { useNewServer: true } ? server : Join(server, LegacyPath);
    }

    /// <summary>Loads the scene with this name, such as "LevelPiano"; it always joins the scenes that are there.</summary>
    public static BundleLoadProgress LoadLevelScene(LevelInAppName level, string sceneName, bool additive)
    {
        var loading = World.LoadScene(sceneName);
        Routine.RunForever(Watch(loading, level));
        return new(loading);
    }

    /// <summary>Hands over "Sounds/{level}/{assetName}.mp3" on a later frame; nothing but a log line when there is none.</summary>
    public static void LoadLevelAsset<T>(LevelInAppName level, string assetName, Action<T, string> callback, string message) where T : class
    {
        Resources.LoadLater<T>(SongPath(level, assetName), loading =>
        {
            if (loading.Result is { } asset) callback(asset, message);
            else
            {
                Log.Error($"[{LevelPackages.NameOf(level)}]: asset {assetName} == null");
                VZ_AssetBundleController.Instance?.setLevelNoDownload(LevelPackages.NameOf(level));
            }
        });
    }

    /// <summary>Fetches a package unless it is here. The message comes back with every call; a download that was dropped tells nothing more.</summary>
    public static void DownloadBundle<T>(string name, uint checksum, T message, Action<bool, T>? finished, Action<float, T>? progress) =>
        Routine.RunForever(Download(name.ToLowerInvariant(), checksum, message, finished, progress));

    internal static string SongPath(LevelInAppName level, string asset = "track") => $"Sounds/{level}/{asset}.mp3";

    internal static string Join(string address, string path) => $"{address.TrimEnd('/')}/{path}";

    private static IEnumerator Watch(SceneLoading loading, LevelInAppName level)
    {
        yield return loading;
        if (loading.Error is not null) VZ_AssetBundleController.Instance?.setLevelNoDownload(LevelPackages.NameOf(level) + LevelPackages.SceneSuffix);
    }

    private static IEnumerator Download<T>(string package, uint checksum, T message, Action<bool, T>? finished, Action<float, T>? progress)
    {
        Packages.ClearError(package);
        var operation = Packages.Load(package, checksum);
        var told = 0f;
        while (!operation.IsOver)
        {
            if (operation.Progress > told + ProgressStep) progress?.Invoke(told = operation.Progress, message);
            yield return Wait.NextFrame;
        }

        if (operation.IsDropped) yield break;
        yield return Wait.NextFrame;
        progress?.Invoke(1, message);
        finished?.Invoke(operation.bundleFound, message);
    }
}
