namespace Segno.Game;

/// <summary>Loads the scenes and songs of the levels, and downloads missing packages.</summary>
public static class LevelBundleLoader
{
    /// <summary>While a download runs, its progress is reported after each increase by more than this share of the whole download.</summary>
    private const float ProgressStep = 0.01f;

    private const string LegacyPath = "vermaze/resource/downloadFile/level/";

    private static ContentPackages Packages => ContentPackages.Instance;

    /// <summary>Returns the address of the content server; empty by default.</summary>
    public static string GetBaseUrl() => PluginManager.GetLocalParameter("contentServerUrl");

    /// <summary>Returns the address of the packages on the content server.</summary>
    public static string GetSourceUrl()
    {
        var server = GetBaseUrl();
        return server.Length == 0 || GameConfigController.Instance is { useNewServer: true } ? server : Join(server, LegacyPath);
    }

    /// <summary>Loads a scene by name, such as "LevelPiano". The other scenes stay loaded, even if `additive` is false.</summary>
    public static BundleLoadProgress LoadLevelScene(LevelInAppName level, string sceneName, bool additive)
    {
        var loading = World.LoadScene(sceneName);
        Routine.RunForever(Watch(loading, level));
        return new(loading);
    }

    /// <summary>
    /// Loads "Sounds/{level}/{assetName}.mp3" and passes the sound to the callback later. If the file is missing or damaged, calls `failed` instead,
    /// and deletes a downloaded package, so that it can be downloaded again.
    /// </summary>
    public static void LoadLevelAsset<T>(LevelInAppName level, string assetName, Action<T, string> callback, string message, Action? failed = null)
        where T : class
    {
        Resources.LoadLater<T>(SongPath(level, assetName), loading =>
        {
            if (loading.Result is { } asset) callback(asset, message);
            else
            {
                Log.Error($"[{LevelPackages.NameOf(level)}]: asset {assetName} == null");
                VZ_AssetBundleController.Instance?.setLevelNoDownload(LevelPackages.NameOf(level));
                failed?.Invoke();
            }
        });
    }

    /// <summary>Downloads a missing package, and passes `message` to each callback.</summary>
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
