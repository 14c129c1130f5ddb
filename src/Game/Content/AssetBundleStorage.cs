/*
 * Keeps a record for each package in `bundles` and reads or changes its state by name. Access by
 * name goes through Find, which throws for an unknown package, except that GetVersion logs an
 * error and returns -1, and SetPresence does nothing. Changes stay in memory until ToSavedString
 * turns them into text; MergeFrom later applies such a saved state to the packages that do not
 * ship with the game.
 */
namespace Segno.Game;

/// <summary>Packages of levels, and which of them are on this machine.</summary>
public sealed partial class AssetBundleStorage
{
    public StringBundlePair bundles { get; } = [];

    public int Count => bundles.Count;

    /// <summary>
    /// The initializer runs after the constructor, which sets IsDownloaded to isInBuild, so the
    /// isDownloaded given here wins even for a shipped package.
    /// </summary>
    public void AddBundle(string name, bool isDownloaded, bool isDownloading, float progress, bool isInBuild, uint crc, float size, int version) =>
        bundles.Add(new(name, isInBuild, crc, size) { IsDownloaded = isDownloaded, IsDownloading = isDownloading, Progress = progress, Version = version });

    public bool GetDownloaded(string name) => Find(name).IsDownloaded;

    public bool IsLevelInProgress(string name) => Find(name).IsDownloading;

    public void SetDownloading(string name) => Find(name).IsDownloading = true;

    public void StopDownloading(string name) => Find(name).IsDownloading = false;

    public void SetDownloaded(string name) => SetPresence(name, true);

    public void SetNotDownloaded(string name) => SetPresence(name, false);

    public void SetInBuild(string name)
    {
        var bundle = Find(name);
        // A shipped package needs no download to be present, so both flags are set together.
        bundle.IsInBuild = bundle.IsDownloaded = true;
    }

    public void SetProgress(string name, float progress) => Find(name).Progress = progress;

    public float GetProgress(string name) => Find(name).Progress;

    public uint GetCRC(string name) => Find(name).CRC;

    public float GetSize(string name) => Find(name).Size;

    /// <summary>Returns the version of a package, or -1 if it is unknown.</summary>
    public int GetVersion(string name)
    {
        if (bundles[name] is { } bundle) return bundle.Version;
        Log.Error(NotFound(name));
        return -1;
    }

    public void SetVersion(string name, int version) => Find(name).Version = version;

    public Dictionary<string, int> GetVersions() => bundles.ToDictionary(static bundle => bundle.Name, static bundle => bundle.Version);

    public void SetVersions(IReadOnlyDictionary<string, int> versions)
    {
        // An unknown name throws midway, and the versions set before it stay changed.
        foreach (var (name, version) in versions) SetVersion(name, version);
    }

    public void ClearAllDownloading()
    {
        foreach (var bundle in bundles) bundle.IsDownloading = false;
    }

    public string[] LevelsInProgress() => NamesOf(static bundle => bundle.IsDownloading);

    public string[] LevelsInBuild() => NamesOf(static bundle => bundle.IsInBuild);

    /// <summary>
    /// Counts packages, so a level whose song and course are both on their way gives 2.
    /// </summary>
    public int LevelInProgressCount() => bundles.Count(static bundle => bundle.IsDownloading);

    public int LevelToCopyCount() => bundles.Count(static bundle => bundle.IsInBuild);

    private static string NotFound(string name) => "Not found key: " + name.ToLowerInvariant();

    private Bundle Find(string name) => bundles[name] ?? throw new KeyNotFoundException(NotFound(name));

    private string[] NamesOf(Func<Bundle, bool> isMeant) => [.. bundles.Where(isMeant).Select(static bundle => bundle.Name)];

    private void SetPresence(string name, bool isThere)
    {
        // Either outcome ends the download, so IsDownloading is cleared in both cases, while
        // Progress keeps its last value.
        if (bundles[name] is { } bundle) (bundle.IsDownloaded, bundle.IsDownloading) = (isThere, false);
    }
}
