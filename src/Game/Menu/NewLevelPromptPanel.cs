/*
 * Leads from the offer to a playable level: OnClick focuses the newest level and starts the video,
 * and VideoWatchSuccess closes the prompt, unlocks the level and shows it. OnClose also serves the
 * close button, where nothing is unlocked.
 */
namespace Segno.Game;

/// <summary>Offers a video that unlocks the newest level temporarily.</summary>
public sealed partial class NewLevelPromptPanel : UiAnimation
{
    [Authored] public WatchVideoBtn WatchVideoBtn = null!;

    private static LevelInAppName NewLevel => Controller.Instance!.NewLevelName;

    [SceneCallable]
    public void OnClick()
    {
        Report(EventsDataNames.Actions.ButtonClicked, "DespactioNewLevelPromptClcik");
        // The video unlocks the focused level, so focus the newest level first.
        MainPanel.Instance?.ShowLevel(NewLevel, false);
        WatchVideoBtn.WatchVideo();
    }

    public void VideoWatchSuccess()
    {
        OnClose();
        // Takes no level as an argument, so it relies on the focus that OnClick set before the
        // video.
        LevelsButtonsController.Instance?.UnlockLevelTemoporarly();
        MainPanel.Instance?.ShowLevel(NewLevel, false);
    }

    [SceneCallable]
    public void OnClose()
    {
        GameController.Instance.Back();
        PopupWindowController.PopOpenPopup();
    }

    protected override void OnEnable() => Report(EventsDataNames.Actions.UIShow, "DespactioNewLevelPromptShow");

    private static void Report(string action, string scene) => EventsSender.EventActivityAllReport(action, scene, "0", 0);
}
