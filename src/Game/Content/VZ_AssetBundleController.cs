namespace Segno.Game;

/// <summary>Knows which levels are on this machine and fetches the others.</summary>
public sealed partial class VZ_AssetBundleController : Component
{
    private const string bundleStorageKey = "BundleStringAndroid";

    /// <summary>Both packages of a level are here.</summary>
    public static Signal<string> DownloadCompleteEvent = new();

    /// <summary>A package did not come, or nobody waits for it any more.</summary>
    public static Signal DownloadFailEvent = new();

    /// <summary>Nothing was begun, for want of a network.</summary>
    public static Signal DownloadNetworkNotReachable = new();
    public static Signal StartCopyFile = new();

    /// <summary>How much of the level in focus has come, whenever it is more than before.</summary>
    public static Signal<float> UpdateDownLoadProgress = new();

    private string currentLevelName = "";

    public static VZ_AssetBundleController? Instance => SceneSingleton<VZ_AssetBundleController>.Instance;

    public AssetBundleStorage BundleStorage { get; set; } = null!;
    public BundleInfoContainer bundleInfoContainer { get; set; } = null!;

    /// <summary>The level in focus is here.</summary>
    public bool CanStartLevel => IsThere(currentLevelName);

    /// <summary>Where nobody keeps a list, a level is here when its song is.</summary>
    public static bool IsLevelDownloaded(LevelInAppName level) => Instance == null ? LevelPackages.IsShipped(level) : IsLevelDownloaded(level.ToString());

    public static bool IsLevelDownloaded(string levelName) => Instance is { } controller && controller.IsThere(levelName);

    /// <summary>Fetches a level, the one in focus without a name.</summary>
    public static void DownloadODR(bool checkWifi, string levelName) => Instance?.downloadODRWithCheck(checkWifi, levelName);

    public static void DownloadAllODR() => Instance?.DownloadAll();

    /// <summary>Stops waiting for the level in focus. What is on its way is kept when it comes.</summary>
    public static void CancleDownload() => Instance?.Cancel();

    /// <summary>The menu has another level in focus.</summary>
    public static void LevelChange(LevelBase? level)
    {
        if (level != null) Instance?.Follow(level.LevelInAppName);
    }

    /// <summary>Whether a package ships with the game.</summary>
    public bool CheckInBuildBundle(string package) => bundleInfoContainer[package] is { isInBuild: true };

    /// <summary>A download that cannot be used goes, and is to be fetched anew.</summary>
    public void setLevelNoDownload(string package)
    {
        if (CheckInBuildBundle(package)) return;
        Resources.ClosePackage(package);
        DatabaseAssetBundle.DeleteBundle(package);
        BundleStorage.SetNotDownloaded(package);
        SaveStorage();
    }

    protected override void Awake()
    {
        ContentPackages.Instance.AddressOverrides.Add(OverrideDownloadUrl);
        BundleStorage = LevelPackages.MakeStorage();
        bundleInfoContainer = LevelPackages.MakeList(BundleStorage);
        if (Preferences.GetString(bundleStorageKey, "null") is var saved and not "null") BundleStorage.MergeFrom(AssetBundleStorage.FromSavedString(saved));
        OpenDownloaded();
    }

    protected override void Start()
    {
        if (LevelsButtonsController.Instance is { } carousel) Listen(carousel.OnLevelChangedFadeCompletedEvent, LevelChange);
        Listen(LevelUnlockController.UnlockLevelHandler, RefreshDownloadPanel);
        Listen(GameController.Instance.StateChanged, TellOfFailure);
        // Their addresses ask for the list of levels, which needs the settings and the levels that the player has unlocked.
        Listen(Controller.OnGameInited, ResumeDownloads);
    }

    protected override void Update()
    {
        if (!GameUtils.IsInternetReachable && BundleStorage.LevelInProgressCount() > 0) LoseNetwork();
    }

    private void ResumeDownloads()
    {
        foreach (var package in BundleStorage.LevelsInProgress()) RequestBundle(package);
    }

    private bool IsThere(string level) => IsPackageThere(level) && IsPackageThere(level + LevelPackages.SceneSuffix);

    private bool IsPackageThere(string package) => BundleStorage.bundles[package] is { IsDownloaded: true };

    private void SaveStorage() => Preferences.SetString(bundleStorageKey, BundleStorage.ToSavedString());

    // From here on their files answer like those of the game.
    private void OpenDownloaded()
    {
        foreach (var bundle in BundleStorage.bundles)
        {
            if (bundle.IsInBuild || !bundle.IsDownloaded) continue;
            bundle.IsDownloaded = DatabaseAssetBundle.BundleExist(bundle.Name);
            if (bundle.IsDownloaded) Resources.OpenPackage(bundle.Name, DatabaseAssetBundle.GetPathAssetBundle(bundle.Name));
        }
    }

    // None for what ships with the game or belongs to no level of it.
    private string? OverrideDownloadUrl(string package)
    {
        var level = LevelPackages.LevelOf(package);
        var isKnown = LevelsController.INSTANCE.Levels.Any(other => LevelPackages.NameOf(other.LevelInAppName) == level);
        if (!isKnown || CheckInBuildBundle(package)) return null;
        var source = LevelBundleLoader.GetSourceUrl();
        if (source.Length == 0) return null;
        const string folder = ContentPackages.PlatformFolder;
        return LevelBundleLoader.Join(source,
            GameConfigController.Instance is { useNewServer: true } ? folder : $"{folder}/Version_{BundleStorage.GetVersion(package)}");
    }
}
