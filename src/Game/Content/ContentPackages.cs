namespace Segno.Game;

/// <summary>Opens packages of content. Each is a folder that lies on this machine, below the source address or where an override leads.</summary>
public sealed class ContentPackages : Singleton<ContentPackages>
{
    /// <summary>Packages lie in a folder of this name; that of the list of all packages is called like it.</summary>
    public const string PlatformFolder = "Android";

    private readonly HashSet<string> loaded = [];
    private readonly Dictionary<string, string> errors = [];

    /// <summary>Asked in order for the address of a package; the first answer counts.</summary>
    public List<Func<string, string?>> AddressOverrides { get; } = [];
    public string BaseDownloadAddress { get; private set; } = "";
    public bool HasManifest { get; private set; }

    public void SetSourceAddress(string address) => BaseDownloadAddress = $"{address.TrimEnd('/')}/{PlatformFolder}/";

    public IEnumerator LoadManifest()
    {
        yield return Wait.NextFrame;
        HasManifest = FindFolder(PlatformFolder) is not null;
    }

    public void ClearError(string package) => errors.Remove(package);

    public string? ErrorOf(string package) => errors.GetValueOrDefault(package);

    public bool IsLoaded(string package) => loaded.Contains(package);

    public IEnumerator Load(string package)
    {
        yield return Wait.NextFrame;
        if (FindFolder(package) is { } folder)
        {
            Resources.OpenPackage(package, folder);
            loaded.Add(package);
        }
        else
        {
            errors[package] = $"There is no package {package}";
        }
    }

    public T? LoadAsset<T>(string package, string path) where T : class => IsLoaded(package) ? Resources.Load<T>(path) : null;

    public void Unload(string package)
    {
        if (loaded.Remove(package)) Resources.ClosePackage(package);
    }

    private string? FindFolder(string package)
    {
        var address = AddressOverrides.Select(find => find(package)).FirstOrDefault(static answer => answer is not null) ?? BaseDownloadAddress;
        return address.Length > 0 && SafeFile.Below(address, package.ToLowerInvariant()) is { } folder && Directory.Exists(folder) ? folder : null;
    }
}
