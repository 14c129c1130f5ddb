namespace Segno.Game;

/// <summary>Lets a button download all levels that are not on this machine.</summary>
public sealed class DownloadAllODRButton : Component
{
    [SceneCallable] public void DownloadAllODR() => VZ_AssetBundleController.DownloadAllODR();
}
