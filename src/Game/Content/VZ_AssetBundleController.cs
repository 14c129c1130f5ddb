namespace Segno.Game;

/// <summary>Reports which levels are on this machine, and downloads the others.</summary>
public sealed partial class VZ_AssetBundleController : Component
{
    private const string bundleStorageKey = "BundleStringAndroid";

    /// <summary>Raised after a download if both packages of the level are now available.</summary>
    public static Signal<string> DownloadCompleteEvent = new();

    /// <summary>Reports that a download has failed, or that the player has cancelled it. Not every failure is reported.</summary>
    public static Signal DownloadFailEvent = new();

    /// <summary>Raised when a download does not start because there is no network, or because the caller demands Wi-Fi and there is none.</summary>
    public static Signal DownloadNetworkNotReachable = new();
    public static Signal StartCopyFile = new();

    /// <summary>Raised when the progress bar of a download must move. The value is the new position, 0 to 1.</summary>
    public static Signal<float> UpdateDownLoadProgress = new();

    private string currentLevelName = "";

    public static VZ_AssetBundleController? Instance => SceneSingleton<VZ_AssetBundleController>.Instance;

    public AssetBundleStorage BundleStorage { get; set; } = null!;
    public BundleInfoContainer bundleInfoContainer { get; set; } = null!;

    /// <summary>Whether the level in focus is on this machine.</summary>
    public bool CanStartLevel => IsThere(currentLevelName);

    /// <summary>Returns whether a level is available. Without a controller, only levels that ship with the game are.</summary>
    public static bool IsLevelDownloaded(LevelInAppName level) => Instance == null ? LevelPackages.IsShipped(level) : IsLevelDownloaded(level.ToString());

    public static bool IsLevelDownloaded(string levelName) => Instance is { } controller && controller.IsThere(levelName);

    /// <summary>Downloads a level; an empty name means the level in focus.</summary>
    public static void DownloadODR(bool checkWifi, string levelName) => Instance?.downloadODRWithCheck(checkWifi, levelName);

    public static void DownloadAllODR() => Instance?.DownloadAll();

    /// <summary>Stops waiting for the level in focus. Its packages are still stored when they arrive.</summary>
    public static void CancleDownload() => Instance?.Cancel();

    /// <summary>Shows the download progress of this level from now on.</summary>
    public static void LevelChange(LevelBase? level)
    {
        if (level != null) Instance?.Follow(level.LevelInAppName);
    }

    /// <summary>Returns whether a package ships with the game.</summary>
    public bool CheckInBuildBundle(string package) => bundleInfoContainer[package] is { isInBuild: true };

    /// <summary>Deletes an unusable download, so that it can be downloaded again.</summary>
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
        // Resume the downloads when the game is ready. Their addresses need the list of levels, which depends on the settings and the unlocked
        // levels.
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

    // Opens all downloaded packages, so that their files are found like those of the game.
    private void OpenDownloaded()
    {
        foreach (var bundle in BundleStorage.bundles)
        {
            if (bundle.IsInBuild || !bundle.IsDownloaded) continue;
            bundle.IsDownloaded = DatabaseAssetBundle.BundleExist(bundle.Name);
            if (bundle.IsDownloaded) Resources.OpenPackage(bundle.Name, DatabaseAssetBundle.GetPathAssetBundle(bundle.Name));
        }
    }

    // Returns the address of the folder on the content server that contains a package. Returns null without a server, and for packages that ship with
    // the game or belong to none of its levels.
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
