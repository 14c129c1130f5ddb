using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the song event, with tasks and rewards in stages.</summary>
public sealed partial class NewDespacitoPanel : TaskEventPanel
{
    public static NewDespacitoPanel? Inastance => SceneSingleton<NewDespacitoPanel>.Instance;

    /// <summary>Whether the page was opened from a result screen.</summary>
    public static bool isOnEndPanelEnter { get; set; }

    protected override TaskEvent? Event => SongEvent;
    protected override bool IsFromResult => isOnEndPanelEnter;

    // Whether the song can be tried without a video.
    private static bool IsFree => Activities.needUnLockNeme == LevelInAppName.Despacito;
    private static DespacitoActivityController? SongEvent => Activities.getDespactioActivity();

    /// <summary>Shows the tasks of the current stage, or a reward that was not taken yet. Ends the event once all pieces are collected.</summary>
    public void Refresh(int stage)
    {
        if (SongEvent is not { } songEvent) return;
        ShowProgress(songEvent, Activities.GetDespcitoStage());
        if (songEvent.IsTargetReached())
        {
            // After the end of the event, the page keeps its last window, even when a new day begins.
            if (songEvent.eventState == TaskReceivedState.AgreedButNotReceived) Finish(songEvent);
            return;
        }

        foreach (var task in songEvent.tasks.Values)
        {
            task.Refresh();
            if (stage == 3) task.CheckSkinTask();
        }

        if (songEvent.FindUnpaidStage() is > 0 and var unpaid) ShowReward(songEvent, unpaid);
        else ShowTasks<NewDespacitoItem>(songEvent, IsFree && !Activities.IsSpecialEvent ? "Enter" : "Trial", IsFree ? Icon.Play : Icon.Video);
    }

    /// <summary>
    /// Changes to the stage that the collected pieces have reached. While the reward of the previous stage waits, pieces beyond that stage are lost.
    /// </summary>
    public void RefreshChangeTaskList()
    {
        if (SongEvent is not { } songEvent) return;
        var pieces = songEvent.GetCollectedCount();
        var reached = Enumerable.Range(1, DespacitoActivityController.PaidStages).LastOrDefault(stage => pieces >= DespacitoActivityController.EndOf(stage));
        if (reached == 0 && pieces > 0 || songEvent.IsTargetReached()) return;
        Activities.SettDespcitoStage(reached + 1);
        if (reached == 0 || songEvent.IsPaid(reached)) return;
        songEvent.SetCollected(DespacitoActivityController.EndOf(reached));
        SongEventOffer.Report(Actions.UIShow, "DespactioAwardPage");
    }

    /// <summary>Takes the reward of a completed stage.</summary>
    public void CloseAnima()
    {
        if (SongEvent is not { } songEvent || songEvent.FindUnpaidStage() is not (> 0 and var stage)) return;
        songEvent.PayStage(stage, rewardPicture.Transform.Position);
        SongEventOffer.Report(Actions.ButtonClicked, "DespactioAwardPageClick");
        Refresh(Activities.GetDespcitoStage());
    }

    /// <summary>Leaves the page after the event has ended, and starts the next event if there is one.</summary>
    public void CloseThis()
    {
        OnClickBack();
        Activities.RefreshActivityOrder();
        SongEventOffer.Report(Actions.ButtonClicked, "DespactioAwardPageClick");
    }

    /// <summary>Starts a trial of the song, after a video if one is needed.</summary>
    public override void OnClickUnLockTemp()
    {
        if (IsFree) LevelsController.INSTANCE.AseetBundleDetectJumpScene(LevelInAppName.Despacito);
        else watchVideoBtnFinishLevel.WatchVideo();
        SongEventOffer.Report(Actions.ButtonClicked, "DespactioActiyityPageTryClick");
    }

    protected override void Refresh()
    {
        RefreshChangeTaskList();
        Refresh(Activities.GetDespcitoStage());
    }

    protected override void OnStarted()
    {
        SceneSingleton<NewDespacitoPanel>.Register(this);
        if (SongEvent is null)
        {
            base.OnStarted();
            return;
        }

        if (isOnEndPanelEnter) Activities.SetIsBoundleDialogValue(false);
        Report("ActiyityShow", "ActiyityPageTryShow");
        // Must run before the next report, because it can change the stage that the report contains.
        base.OnStarted();
        Report("TaskOneGoShow", "TaskTwoGoShow", "TaskThreeGoShow");

        static void Report(params ReadOnlySpan<string> parts)
        {
            foreach (var part in parts) SongEventOffer.Report(Actions.UIShow, "Despactio" + part);
        }
    }

    protected override void OnLeft()
    {
        if (isOnEndPanelEnter) Activities.SetIsBoundleDialogValue(true);
    }

    protected override void OnDestroyed()
    {
        isOnEndPanelEnter = false;
        base.OnDestroyed();
    }

    protected override void OnTrialVideoWatched() => Activities.StartTrial();

    // Ends the event. Also unlocks the song, unless the song is "Despacito".
    private void Finish(DespacitoActivityController songEvent)
    {
        var song = IsFree ? null : LevelsController.INSTANCE.Level(songEvent.eventLevel).OrNull();
        songEvent.MarkRewardReceived();
        songEvent.PayStages(rewardPicture.Transform.Position);
        if (song != null) songEvent.UnlockEventLevel();
        songEvent.SetCollected(songEvent.needMaxCount);
        SongEventOffer.Report(Actions.UIShow, "DespactioAwardPage");
        if (Activities.IsSpecialEvent) SongEventOffer.Report(Actions.UIShow, "DespactioActivityEndPageShow");
        Activities.EndPlaneBannerActivity = true;
        Activities.SettDespcitoStage(1);
        Activities.SetOrderActivity(Activities.configId, false);
        ShowWindow("songend", song == null ? Rewards.PictureOf(LuckyBoxController.Reward.Fragment) : "", song.OrNull()?.Title ?? "", "OK", CloseThis);
        if (song != null) rewardPicture.Parent!.ShowModel(song, "LuckyBoxPrefabs/Levels");
    }
}
