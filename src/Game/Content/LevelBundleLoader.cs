namespace Segno.Game;

/// <summary>Gets scenes and songs out of the packages of the levels.</summary>
public static class LevelBundleLoader
{
    public static bool EnsureInitialized() => true;

    /// <summary>Loads "levels/{level in lower case}/{sceneName}".</summary>
    public static BundleLoadProgress LoadLevelScene(LevelInAppName level, string sceneName, bool additive) => throw new NotImplementedException();

    /// <summary>Hands over "levels/{level in lower case}/{assetName}" on a later frame; nothing but a log line when there is none.</summary>
    public static void LoadLevelAsset<T>(LevelInAppName level, string assetName, Action<T, string> callback, string message) where T : class => throw new NotImplementedException();
}
