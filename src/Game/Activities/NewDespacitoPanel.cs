/*
 * Runs the page of the song event, from its opening to the way back. OnStarted and each changed
 * task call RefreshChangeTaskList, which settles the stage and the count, and then Refresh, which
 * reads them and shows a reward, the tasks or the end. CloseAnima pays a waiting stage and
 * refreshes again, so several unpaid stages are shown one after another. Leaving goes through
 * OnClickBack, which acts only once per page.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the song event: the pieces so far, the rewards on the way, and what brings more pieces.</summary>
public sealed partial class NewDespacitoPanel : UiAnimation
{
    private bool isLeaving;

    public static NewDespacitoPanel? Inastance => SceneSingleton<NewDespacitoPanel>.Instance;

    /// <summary>It was entered from a result, and leads back there.</summary>
    public static bool isOnEndPanelEnter { get; set; }

    private static ActivityController Activities => ActivityController.Instance;
    private static DespacitoActivityController? SongEvent => Activities.getDespactioActivity();

    /// <summary>Shows the tasks of a stage, or the reward that waits before them.</summary>
    public void Refresh(int stage)
    {
        if (SongEvent is not { } songEvent) return;
        ShowProgress(songEvent);
        var unpaid = songEvent.FindUnpaidStage();
        // An unpaid stage comes before the end: with the target reached and a reward still
        // waiting, the reward is shown, and the Refresh after its payment gets here again.
        if (unpaid == 0 && songEvent.IsTargetReached())
        {
            Finish(songEvent);
            return;
        }

        // The tasks are brought up to date before ShowTasks reads their states and counts.
        foreach (var task in songEvent.tasks.Values)
        {
            task.Refresh();
            if (stage == 3) task.CheckSkinTask();
        }

        if (unpaid > 0) ShowReward(songEvent, unpaid);
        else ShowTasks(songEvent);
    }

    /// <summary>Goes on to the stage that the pieces have reached. What came while its reward waited counts no further.</summary>
    public void RefreshChangeTaskList()
    {
        if (SongEvent is not { } songEvent) return;
        var pieces = songEvent.GetCollectedCount();
        // Gives the last of the first two stages whose end is reached, or 0 for none. If they end
        // at 10 and 20, 14 pieces give 1, and the stage set below is 2.
        var reached = Enumerable.Range(1, 2).LastOrDefault(stage => pieces >= DespacitoActivityController.EndOf(stage));
        // With no pieces at all the method goes on and sets stage 1. With a few pieces below the
        // first end it leaves the stage as it is.
        if (reached == 0 && pieces > 0 || songEvent.IsTargetReached()) return;
        Activities.SettDespcitoStage(reached + 1);
        if (reached == 0 || songEvent.IsPaid(reached)) return;
        // Cuts the count back to the end of the unpaid stage: 14 pieces become 10 if that stage
        // ends at 10.
        songEvent.SetCollected(DespacitoActivityController.EndOf(reached));
        SongEventOffer.Report(Actions.UIShow, "DespactioAwardPage");
    }

    /// <summary>Takes the reward of a stage.</summary>
    public void CloseAnima()
    {
        // Without an unpaid stage a press does nothing. The pattern also takes the stage number
        // out of the result.
        if (SongEvent is not { } songEvent || songEvent.FindUnpaidStage() is not (> 0 and var stage)) return;
        // Needs the picture's position, so it comes before Refresh, which may hide the window.
        songEvent.PayStage(stage, rewardPicture.Transform.Position);
        SongEventOffer.Report(Actions.ButtonClicked, "DespactioAwardPageClick");
        Refresh(Activities.GetDespcitoStage());
    }

    /// <summary>Leaves the event, which is over.</summary>
    public void CloseThis()
    {
        OnClickBack();
        Activities.RefreshActivityOrder();
    }

    /// <summary>Plays the song as far as the stage allows.</summary>
    public void OnClickUnLockTemp()
    {
        if (Activities.needUnLockNeme == LevelInAppName.Despacito) LevelsController.INSTANCE.AseetBundleDetectJumpScene(LevelInAppName.Despacito);
        else watchVideoBtnFinishLevel.WatchVideo();
        SongEventOffer.Report(Actions.ButtonClicked, "DespactioActiyityPageTryClick");
    }

    public void OnClickBack()
    {
        if (isLeaving) return;
        // Set before the way back starts, so a further call from a row, the back button or
        // CloseThis returns at once.
        isLeaving = true;
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
        if (isOnEndPanelEnter) Activities.SetIsBoundleDialogValue(true);
        else Activities.ShowOLDLevels();
        // The flag is static and outlives the page. It is cleared after the branch above has read
        // it, or the next page would also count as entered from a result.
        isOnEndPanelEnter = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SceneSingleton<NewDespacitoPanel>.Register(this);
        if (SongEvent is not { } songEvent) return;
        Activities.IsActivityShown = true;
        if (isOnEndPanelEnter) Activities.SetIsBoundleDialogValue(false);
        Listen(songEvent.TaskChanged, OnTaskChanged);
        Listen(songEvent.TrialVideoWatched, Activities.StartTrial);
        songEvent.MarkPageShown();
        SongEventOffer.Report(Actions.UIShow, "DespactioActiyityShow");
        SongEventOffer.Report(Actions.UIShow, "DespactioActiyityPageTryShow");
        // Must come before Refresh, which gets the stage as its argument and shows the count that
        // this call may have cut.
        RefreshChangeTaskList();
        Refresh(Activities.GetDespcitoStage());
        foreach (var task in (ReadOnlySpan<string>)["One", "Two", "Three"]) SongEventOffer.Report(Actions.UIShow, $"DespactioTask{task}GoShow");
    }

    private void OnTaskChanged(TaskType type, bool rewardCollected)
    {
        RefreshChangeTaskList();
        Refresh(Activities.GetDespcitoStage());
        // Comes after the stage has been settled, so the reward of the new stage is the one that
        // moves.
        if (rewardCollected) Pulse();
    }

    private void Finish(DespacitoActivityController songEvent)
    {
        songEvent.MarkFinalRewardReceived();
        SongEventOffer.Report(Actions.UIShow, "DespactioAwardPage");
        if (Activities.IsSpecialEvent) SongEventOffer.Report(Actions.UIShow, "DespactioActivityEndPageShow");
        Activities.EndPlaneBannerActivity = true;
        // Goes back to the first stage. RefreshChangeTaskList returns early while the target is
        // reached, so it does not raise the stage again.
        Activities.SettDespcitoStage(1);
        Activities.SetOrderActivity(Activities.configId, false);
        ShowEnd();
    }
}
