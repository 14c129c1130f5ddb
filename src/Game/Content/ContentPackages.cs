namespace Segno.Game;

/// <summary>
/// Opens packages of content, and can download missing packages. A package is a folder among the downloads or at the source address.
/// `AddressOverrides` can replace the source address.
/// </summary>
public sealed class ContentPackages : Singleton<ContentPackages>
{
    /// <summary>The folder at the source address that contains the packages. <see cref="LoadManifest"/> searches for a package of this name.</summary>
    public const string PlatformFolder = "Android";

    private const long MaxPackage = 256 << 20;

    private readonly HashSet<string> loaded = [];
    private readonly Dictionary<string, string> errors = [];
    private readonly Dictionary<string, BundleOnlyLoadOperation> running = [];

    /// <summary>Functions that return the address of a package. The first result that is not null is used.</summary>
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
        if (!Open(package)) errors[package] = $"There is no package {package}";
    }

    /// <summary>Opens a package, and downloads it first if it is missing. Simultaneous requests for the same package share one download.</summary>
    public BundleOnlyLoadOperation Load(string package, uint checksum)
    {
        if (running.TryGetValue(package, out var operation)) return operation;
        running[package] = operation = new(package);
        Routine.RunForever(Fetch(operation, checksum));
        return operation;
    }

    /// <summary>Returns the checksum of an archive (CRC-32C), as the list of packages contains it.</summary>
    public static uint ChecksumOf(ReadOnlySpan<byte> archive)
    {
        var sum = uint.MaxValue;
        foreach (var part in archive) sum = BitOperations.Crc32C(sum, part);
        return ~sum;
    }

    public void DropDownloads()
    {
        foreach (var operation in running.Values) operation.IsDropped = true;
        running.Clear();
    }

    public T? LoadAsset<T>(string package, string path) where T : class => IsLoaded(package) ? Resources.Load<T>(path) : null;

    public void Unload(string package)
    {
        if (loaded.Remove(package)) Resources.ClosePackage(package);
    }

    private bool Open(string package)
    {
        if (FindFolder(package) is not { } folder) return false;
        Resources.OpenPackage(package, folder);
        loaded.Add(package);
        return true;
    }

    private IEnumerator Fetch(BundleOnlyLoadOperation operation, uint checksum)
    {
        var package = operation.m_AssetBundleName;
        string? error = null;
        if (!Open(package))
        {
            WebAnswer? answer = null;
            var request = Web.Get($"{AddressOf(package).TrimEnd('/')}/{package}", got => answer = got, largest: LargestOf(package));
            while (answer is null && !operation.IsDropped)
            {
                operation.Advance();
                yield return Wait.NextFrame;
            }

            if (answer is null)
            {
                request.Cancel();
                yield break;
            }

            var keeping = new BackgroundJob<string>(() => Keep(package, answer, checksum));
            yield return keeping;
            error = keeping.Error;
            if (error is null && !Open(package)) error = "it is not where it was put";
        }

        if (operation.IsDropped) yield break;
        running.Remove(package);
        if (error is null)
        {
            operation.bundleFound = true;
            yield break;
        }

        errors[package] = operation.m_DownloadingError = error;
        Log.Error($"The package {package} could not be fetched: {error}");
    }

    // Returns the largest accepted size of an archive in bytes. The list of packages contains rounded sizes, so there is some tolerance.
    private static long LargestOf(string package) =>
        VZ_AssetBundleController.Instance?.BundleStorage?.bundles[package]?.Size is > 0 and var megabytes
            ? Math.Min((long)(megabytes * 1.01e6f) + 4096, MaxPackage)
            : MaxPackage;

    // Checks an archive, unpacks it and returns the name of its package. Throws an exception if one of these steps fails.
    private static string Keep(string package, WebAnswer answer, uint checksum)
    {
        if (!answer.IsGood) throw new IOException(answer.Error ?? $"the server answers {answer.Status}");
        if (ChecksumOf(answer.Body) != checksum) throw new InvalidDataException("its checksum is wrong");
        if (!DatabaseAssetBundle.SaveDownloadedAssetBundle(answer.Body, package)) throw new IOException("it cannot be kept");
        return package;
    }

    private string AddressOf(string package) =>
        AddressOverrides.Select(find => find(package)).FirstOrDefault(static answer => answer is not null) ?? BaseDownloadAddress;

    private string? FindFolder(string package) => FolderIn(DatabaseAssetBundle.GetDirectoryPath(), package) ?? FolderIn(AddressOf(package), package);

    private static string? FolderIn(string place, string package) =>
        place.Length > 0 && SafeFile.Below(place, package.ToLowerInvariant()) is { } folder && Directory.Exists(folder) ? folder : null;
}
