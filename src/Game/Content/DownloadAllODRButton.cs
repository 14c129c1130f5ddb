namespace Segno.Game;

/// <summary>Downloads all levels that are not on this machine.</summary>
public sealed class DownloadAllODRButton : Component
{
    [SceneCallable] public void DownloadAllODR() => VZ_AssetBundleController.DownloadAllODR();
}
