/*
 * At the start, points the package system at the data folder and tries to get a package list,
 * falling back to a folder inside the game. The class does not start its other routines itself.
 * Two of them load the test package, one to time it and one to request an asset from it.
 * `Progress` is a plain timer that is not connected to any loading.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Tests whether content packages can be opened, and how long that takes.</summary>
public sealed class AssetBundle_test : Component
{
    private const string TestPackage = "test";

    [Authored] public float progressInterval = 0.1f;
    [Authored] public float progressStep = 0.03f;

    public float Progress { get; private set; }

    private static ContentPackages Packages => ContentPackages.Instance;

    /// <summary>Loads the list of content packages. `fromStreamingAssets` replaces the source address by a folder inside the game.</summary>
    public IEnumerator InitializeManifest(bool fromStreamingAssets)
    {
        // The override is registered only while this one load runs, so it must be removed again
        // after the wait.
        if (fromStreamingAssets) Packages.AddressOverrides.Add(OverrideManifestURLByStreamingAssets);
        yield return Run(Packages.LoadManifest());
        Log.Warning($"Manifest downloaded {(Packages.HasManifest ? "succesfully" : "failed")} fromStreamingAssets {fromStreamingAssets}");
        if (fromStreamingAssets) Packages.AddressOverrides.Remove(OverrideManifestURLByStreamingAssets);
    }

    public IEnumerator TestLoading()
    {
        Packages.ClearError(TestPackage);
        var start = Clock.RealTime;
        yield return Run(Packages.Load(TestPackage));
        // Must be read before the package is unloaded below.
        var isLoaded = Packages.IsLoaded(TestPackage);
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"{TestPackage}{(isLoaded ? " was" : " was not")} loaded successfully in {Clock.RealTime - start} seconds"));
        Packages.Unload(TestPackage);
    }

    public IEnumerator TestAsset()
    {
        yield return Run(Packages.Load(TestPackage));
        Packages.LoadAsset<Texture>(TestPackage, "assetName");
    }

    public IEnumerator TickProgress()
    {
        // The step must be positive, or the loop never ends. The defaults give 34 waits of 0.1
        // seconds, about 3.4 seconds, and leave `Progress` near 1.02 rather than at 1.
        for (Progress = 0; Progress < 1; Progress += progressStep) yield return Wait.Seconds(progressInterval);
    }

    public void UnloadBundles() => Packages.Unload("BUNDLENAME");

    protected override void Start() => Run(StartUp());

    private IEnumerator StartUp()
    {
        Packages.SetSourceAddress(App.DataFolder + "/");
        // Packages of the operating system ("odr://") have no list to load.
        if (!Packages.BaseDownloadAddress.StartsWith("odr://", StringComparison.OrdinalIgnoreCase)) yield return Run(InitializeManifest(false));
        if (!Packages.HasManifest) yield return Run(InitializeManifest(true));
    }

    private static string? OverrideManifestURLByStreamingAssets(string name)
    {
        Log.Error($"OverrideManifestURLByStreamingAssets {name} platformname {ContentPackages.PlatformFolder}");
        return name == ContentPackages.PlatformFolder ? $"{Resources.Folder}/internalBundles/{name}" : null;
    }
}
