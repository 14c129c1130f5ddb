using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>A button on a level's banner that starts the level. If the level is locked, the player must first watch a video.</summary>
public sealed class TryButton : Component
{
    [Authored] public LevelInAppName levelInName;
    [Authored] public WatchVideoBtn watchVideoBtn = null!;

    // Shown if the level can start without a video. Otherwise, `watchImgObj` is shown.
    [Authored] public SceneObject goInfoObj = null!;
    [Authored] public SceneObject watchImgObj = null!;

    private bool IsOpen => LevelsButtonsController.CanPlay(levelInName);

    public void OnClickUnLockTemp()
    {
        MainPanel.Instance?.ShowLevel(levelInName, true);
        if (IsOpen)
        {
            LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
            return;
        }

        watchVideoBtn.WatchVideo();
        EventsSender.EventNewActivityReport(
            Actions.ButtonClicked, GameController.Instance.CurrentState == GameState.MENU ? Scenes.DuckMainBannerVideo : Scenes.DuckShopBannerVideo);
    }

    internal static void Add(SceneObject banner, LevelInAppName level, WatchVideoRewardType reward) =>
        banner.AddNode("Try").RectTransform.Sized(84, 84).AtCorner(16).SceneObject.Add<TryButton>(made =>
        {
            var face = made.SceneObject.AddIconButton(Icon.Play, made.OnClickUnLockTemp, size: 84, color: Style.Glass).SceneObject;
            made.levelInName = level;
            made.watchVideoBtn = banner.AddVideo(reward);
            made.goInfoObj = face.Child("play")!;
            made.watchImgObj = face.AddIcon(Icon.Video, 44).SceneObject;
        });

    protected override void OnEnable() => (goInfoObj.IsActive, watchImgObj.IsActive) = (IsOpen, !IsOpen);
}
