using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the song event before the present one. All pieces together win its song and a skin.</summary>
public sealed class NewFadedPanel : TaskEventPanel
{
    private SceneObject? prize;

    protected override TaskEvent? Event => SongEvent;
    protected override SceneObject? NextReward => prize;

    private static FadedActivityController? SongEvent => Activities.getNewFadedController();
    private static bool IsSongOpen => LevelUnlockController.Instance.IsUnlocked(Activities.needUnLockNeme);

    [Template("Panel/NewFadedPanel")]
    private static SceneObject Make()
    {
        MainPanel.Instance?.ShowLevel(Activities.needUnLockNeme, true);
        var panel = UiKit.MakePanel<NewFadedPanel>("NewFadedPanel", GameState.NEW_FADED);
        panel.Build(Activities.needUnLockNeme, "songskinpieces", WatchVideoRewardType.SPECIAL_EVENT_PAGE, FindName(Activities.needUnlockLine));
        return panel.SceneObject;
    }

    public override void OnClickUnLockTemp()
    {
        if (SongEvent is not { } songEvent) return;
        if (IsSongOpen)
        {
            songEvent.GoToEventLevel();
            return;
        }

        songEvent.trialVideoPending = true;
        watchVideoBtn.WatchVideo();
        Report(Actions.ButtonClicked, "WorldCup temp unlock level");
    }

    protected override void AddRewards(ProgressBar bar) => prize = bar.AddMark(1, Icon.Music);

    protected override void Refresh()
    {
        if (SongEvent is not { } songEvent) return;
        ShowProgress(songEvent);
        if (songEvent.IsTargetReached())
        {
            songEvent.ClaimFinalReward();
            Report(Actions.ButtonClicked, "WorldCup final award page");
            ShowWindow("songend", FindPicture(songEvent.rewardSkin), $"{FindTitle(songEvent.eventLevel)} + {FindName(songEvent.rewardSkin)}", "OK", OnClickBack);
            return;
        }

        foreach (var task in songEvent.tasks.Values)
        {
            task.Refresh();
            task.CheckSkinTask();
        }

        ShowTasks<NewFadedItem>(songEvent, IsSongOpen ? "Play" : "Try once", IsSongOpen ? Icon.Play : Icon.Video);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Report(Actions.UIShow, "WorldCup activity main");
        if (SongEvent is { } songEvent) songEvent.watchVideoTaskArmed = true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (SongEvent is { } songEvent) songEvent.watchVideoTaskArmed = false;
    }

    protected override void OnTrialVideoWatched() => SongEvent?.GoToEventLevel();

    private static void Report(string action, string scene) => EventsSender.EventNewActivityReport(action, scene);
}
