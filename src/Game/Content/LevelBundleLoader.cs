namespace Segno.Game;

/// <summary>Gets scenes and songs of the levels, which lie ready in the content.</summary>
public static class LevelBundleLoader
{
    public static bool EnsureInitialized() => true;

    /// <summary>Loads the scene with this name, such as "LevelPiano"; it always joins the scenes that are there.</summary>
    public static BundleLoadProgress LoadLevelScene(LevelInAppName level, string sceneName, bool additive) => new(World.LoadScene(sceneName));

    /// <summary>Hands over "Sounds/{level}/{assetName}.mp3" on a later frame; nothing but a log line when there is none.</summary>
    public static void LoadLevelAsset<T>(LevelInAppName level, string assetName, Action<T, string> callback, string message) where T : class
    {
        Resources.LoadLater<T>(SongPath(level, assetName), loading =>
        {
            if (loading.Result is { } asset) callback(asset, message);
            else Log.Error($"[{level.ToString().ToLowerInvariant()}]: asset {assetName} == null");
        });
    }

    internal static string SongPath(LevelInAppName level, string asset = "track") => $"Sounds/{level}/{asset}.mp3";
}
