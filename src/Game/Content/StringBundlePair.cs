namespace Segno.Game;

/// <summary>Packages in the order in which they were added; of two with one name the first is found.</summary>
public sealed class StringBundlePair : IEnumerable<Bundle>
{
    private readonly List<Bundle> bundleList = [];

    public int Count => bundleList.Count;

    /// <summary>By a name in any letters; null without such a package.</summary>
    public Bundle? this[string name] => bundleList.Find(bundle => string.Equals(bundle.Name, name.ToLowerInvariant(), StringComparison.Ordinal));

    public bool ContainsKey(string name) => this[name] is not null;

    public void Add(Bundle bundle) => bundleList.Add(bundle);

    public IEnumerator<Bundle> GetEnumerator() => bundleList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
