using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// The packages of all levels. Levels that ship with the game are always available. For other levels, the text file "levels/packages" can contain the
/// checksum, size and version, in the format of <see cref="AssetBundleStorage.ToSavedString"/>.
/// </summary>
public static class LevelPackages
{
    public const string SceneSuffix = "_scene";

    private const string ListPath = "levels/packages";

    public static string NameOf(LevelInAppName level) => level.ToString().ToLowerInvariant();

    /// <summary>Returns the name of the level to which a package belongs.</summary>
    public static string LevelOf(string package) => package.EndsWith(SceneSuffix, StringComparison.Ordinal) ? package[..^SceneSuffix.Length] : package;

    public static bool IsShipped(LevelInAppName level) => Resources.Has(LevelBundleLoader.SongPath(level));

    public static AssetBundleStorage MakeStorage()
    {
        var storage = Resources.Has(ListPath) ? AssetBundleStorage.FromSavedString(Resources.Load<TextFile>(ListPath)!.Text) : new();
        foreach (var level in Enum.GetValues<LevelInAppName>())
        {
            if (level is ComingSoon or ScoreMode or LENGTH) continue;
            var isShipped = IsShipped(level);
            foreach (var package in (ReadOnlySpan<string>)[NameOf(level), NameOf(level) + SceneSuffix])
            {
                if (!storage.bundles.ContainsKey(package)) storage.bundles.Add(new(package, isShipped));
                else if (isShipped) storage.SetInBuild(package);
            }
        }

        return storage;
    }

    public static BundleInfoContainer MakeList(AssetBundleStorage storage)
    {
        var list = new BundleInfoContainer();
        foreach (var bundle in storage.bundles) list.Add(new(bundle.Name, true, bundle.IsInBuild));
        return list;
    }
}
