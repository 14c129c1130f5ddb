namespace Segno.Game;

/// <summary>A list of packages in the order of adding. If two have the same name, the first one is found.</summary>
public sealed class StringBundlePair : IEnumerable<Bundle>
{
    private readonly List<Bundle> bundleList = [];

    public int Count => bundleList.Count;

    /// <summary>Returns the package with this name, or null if there is none. Upper and lower case do not matter.</summary>
    public Bundle? this[string name] => bundleList.Find(bundle => string.Equals(bundle.Name, name.ToLowerInvariant(), StringComparison.Ordinal));

    public bool ContainsKey(string name) => this[name] is not null;

    public void Add(Bundle bundle) => bundleList.Add(bundle);

    public IEnumerator<Bundle> GetEnumerator() => bundleList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
