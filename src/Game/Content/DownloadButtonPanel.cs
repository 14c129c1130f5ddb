namespace Segno.Game;

/// <summary>Shows the progress of a download. The player can stop waiting for the level in focus; its download continues in the background.</summary>
public sealed partial class DownloadButtonPanel : Component
{
    [Authored] public Image progressFill = null!;
    [Authored] public Text progressText = null!;

    /// <summary>A background that appears when the panel opens in a run through a tower of songs.</summary>
    [Authored] public Image? bg;

    public void SetProgress(float progress)
    {
        progressFill.FillAmount = Math.Clamp(progress, 0, 1);
        progressText.Content = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{progressFill.FillAmount * 100:F0}%");
    }

    [SceneCallable] public void ShowProgress() => SetProgress(0);

    [SceneCallable] public void DownloadODR() => VZ_AssetBundleController.DownloadODR(false, "");

    [SceneCallable]
    public void CancleDownload()
    {
        PressGuard.Protect(SceneObject);
        Close();
        VZ_AssetBundleController.CancleDownload();
    }

    protected override void Awake()
    {
        Listen(GameController.Instance.StateChanged, static (_, _) => Close());
        Listen(VZ_AssetBundleController.UpdateDownLoadProgress, SetProgress);
        SetProgress(0);
    }

    protected override void OnEnable()
    {
        if (bg != null && TowerController.Instance.InTowerRun) bg.SceneObject.IsActive = true;
    }

    private static void Close() => GameController.Instance.CloseState(GameState.DOWNLOAD_PANEL, true);
}
