namespace Segno.Game;

/// <summary>Stores whether a package is built for a release, and whether the package ships with the game.</summary>
public sealed record BundleBuildInfo(string assetBundleName, bool canBuild, bool isInBuild);

/// <summary>
/// The build settings of each package. Keep the two packages of a level together, because `CountLevelsInBuild` counts only every second entry.
/// </summary>
public sealed class BundleInfoContainer
{
    private readonly List<BundleBuildInfo> valueList = [];

    public int Count => valueList.Count;

    public int CountLevelsInBuild => valueList.Where(static (info, i) => i % 2 == 0 && info.isInBuild).Count();

    public int CountBundlesToBuild => valueList.Count(static info => info.canBuild);

    /// <summary>Reads or writes an entry. An index outside the list throws when it is read and is ignored when it is written.</summary>
    public BundleBuildInfo this[int index]
    {
        get => index >= 0 && index < Count ? valueList[index] : throw new KeyNotFoundException($"Not found index: {index}");
        set
        {
            if (index >= 0 && index < Count) valueList[index] = value;
        }
    }

    public BundleBuildInfo? this[string name] => valueList.Find(info => info.assetBundleName == name);

    public void Add(BundleBuildInfo info) => valueList.Add(info);

    public void Insert(int index, BundleBuildInfo info) => valueList.Insert(index, info);

    public void Remove(string name) => valueList.RemoveAll(info => info.assetBundleName == name);

    public void Sort() => valueList.Sort(static (a, b) => string.CompareOrdinal(a.assetBundleName, b.assetBundleName));
}
