using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>
/// A popup that advertises the song event. The game never opens this popup. Its button opens the event's page, or starts a trial of the event's level
/// after a video.
/// </summary>
public sealed class TryPlayPanel : UiAnimation
{
    private const string Scene = "DespactioMainPromoteShow";

    private static readonly Vector2 PhotoSize = new(600, 257);

    // The scale of the photo in a wide window, where the card enlarges its image.
    private const float WidePhoto = 0.65f;

    private Image[] ActivityTryImage = [];
    private Text[] ActivityTryText = [];
    private SceneObject[] ActivityTrySpecialObject = [];
    private WatchVideoBtn watchVideoBtn = null!;

    // The title and the text for the level `TheWar` while the tower `towerName` is open. They replace the event's text.
    private Text TextTitle = null!;
    private Text TextDesc = null!;

    [Authored] public TowerName towerName = TowerName.Samurai;

    private static ActivityController Activities => ActivityController.Instance;

    private static TaskEvent? SongEvent =>
        Activities.getNewFadedController() is { } faded && faded.IsActive() ? faded
        : Activities.getDespactioActivity() is { } despacito && despacito.IsActive() ? despacito
        : null;

    public void GoActivityThree()
    {
        if (SongEvent is not { } songEvent) return;
        MainPanel.Instance?.ShowLevel(songEvent.eventLevel, true);
        if (songEvent is FadedActivityController faded)
        {
            faded.trialVideoPending = true;
            EventsSender.EventNewActivityReport(Actions.ButtonClicked, "OpenScreenPlayTry");
        }
        else
        {
            SongEventOffer.Report(Actions.ButtonClicked, Scene);
        }

        if (songEvent.eventLevel != LevelInAppName.Despacito)
        {
            watchVideoBtn.WatchVideo();
            return;
        }

        OnClose();
        GameController.Instance.ChangeState(GameState.NEW_DESPACITO);
    }

    public void OnClose()
    {
        PopupWindowController.PopOpenPopup();
        GameController.Instance.Back();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (SongEvent is { } songEvent) Listen(songEvent.TrialVideoWatched, OnActivityChanged);
        Activities.ActivityRefreshUI(ActivityTryImage, UIState.TRYPLAY);
        Activities.ActivityRefreshlocalization(ActivityTryText, UIState.TRYPLAY);
        Activities.ActivityRefreshSpecialObject(ActivityTrySpecialObject, UIState.TRYPLAY);
        var isOfTower = Activities.GetActivityLevelName() == LevelInAppName.TheWar && TowerController.Instance.IsTowerOpen(towerName);
        TextTitle.SceneObject.IsActive = TextDesc.SceneObject.IsActive = isOfTower;
        ActivityTryText[0].SceneObject.IsActive = !isOfTower;
        if (Activities.getIsShowActivity()) SongEventOffer.Report(Actions.UIShow, Scene);
    }

    private void OnActivityChanged()
    {
        OnClose();
        if (GameController.Instance.CurrentState != GameState.MENU || SongEvent is not { } songEvent)
        {
            Activities.StartTrial();
            return;
        }

        // A requested level starts when the menu opens. Here the menu is open already, so start the level directly.
        Controller.Instance?.AddTempUnlockLevelsName(songEvent.eventLevel);
        songEvent.ShowActivityLevel();
        songEvent.StartLevelNextFrame();
    }

    [Template("Panel/TryPlayPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TryPlayPanel>("TryPlayPanel", GameState.TRYPLAY_PANEL);
        var level = LevelsController.INSTANCE.Level(Activities.needUnLockNeme);
        var card = new Card(panel, level.OrNull()?.Title ?? "");
        var photo = card.AddSubject(370).AddNode("Place").Aside(0, size: WidePhoto).AddPhoto(PhotoSize.X, PhotoSize.Y);
        panel.ActivityTryImage = [photo.SceneObject.AddPicture("card", PhotoSize.X, PhotoSize.Y)];
        panel.TextTitle = card.AddText("Tower of songs", Style.Heading, Style.Text);
        panel.TextDesc = card.AddText("Pic Describe");
        panel.ActivityTryText = [card.AddText("")];
        panel.watchVideoBtn = panel.SceneObject.AddVideo(WatchVideoRewardType.TRY_PLAY_TEMP_UNLOCK);
        var way = card.AddMain("", panel.GoActivityThree, Icon.Video).SceneObject.Child("Row")!;
        panel.ActivityTrySpecialObject = [way.Find<Image>()!.SceneObject, way.Find<Text>()!.SceneObject];
        card.AddClose(panel.OnClose);
        return panel.SceneObject;
    }
}
