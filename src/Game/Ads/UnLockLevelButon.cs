/*
 * Switches between two scene objects, which `Show` always sets to opposite states; enabling the
 * component or calling `RefreshView` brings the offer back, even after a watched video.
 */
namespace Segno.Game;

/// <summary>Offers a video for the focused level. After the video, the button `TryPlay` replaces the offer.</summary>
public sealed class UnLockLevelButon : Component
{
    [Authored] public SceneObject WatchVideo { get; set; } = null!;
    [Authored] public SceneObject TryPlay { get; set; } = null!;

    public void RefreshView() => Show(isWatched: false);

    [SceneCallable]
    public void VideoWatchSuccess()
    {
        Show(isWatched: true);
        // With no focused level, the buttons have already changed, but no level is unlocked or
        // shown.
        if (LevelsButtonsController.FocusedLevel.OrNull() is not { } level) return;
        Controller.Instance?.AddTempUnlockLevelsName(level.LevelInAppName);
        MainPanel.Instance?.ShowLevel(level.LevelInAppName, true);
    }

    protected override void OnEnable() => RefreshView();

    private void Show(bool isWatched)
    {
        WatchVideo.IsActive = !isWatched;
        TryPlay.IsActive = isWatched;
    }
}
