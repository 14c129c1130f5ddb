using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>
/// The page of an event without stages. A player who has collected all pieces from the tasks gets the song and a skin.
/// </summary>
public abstract class SingleStagePanel<TRow> : TaskEventPanel where TRow : TaskRow, new()
{
    private SceneObject? prize;

    protected abstract override SingleStageEvent? Event { get; }
    protected override SceneObject? NextReward => prize;

    /// <summary>The key of the text at the end of the event.</summary>
    protected virtual string EndText => "songend";

    /// <summary>The key of the text on the button that leads to the unlocked song.</summary>
    protected virtual string OpenText => "Play";

    public override void OnClickUnLockTemp()
    {
        if (Event is not { } shown) return;
        if (IsSongOpen(shown))
        {
            GoToLevel(shown);
            return;
        }

        shown.trialVideoPending = true;
        watchVideoBtn.WatchVideo();
        Report(Actions.ButtonClicked, Scenes.WorldCupTempUnLockLevel);
    }

    protected override void AddRewards(ProgressBar bar) => prize = bar.AddMark(1, Icon.Music);

    protected override void Refresh()
    {
        if (Event is not { } shown) return;
        ShowProgress(shown);
        if (shown.IsTargetReached())
        {
            ShowFinishReward(shown);
            return;
        }

        foreach (var task in shown.tasks.Values)
        {
            task.Refresh();
            task.CheckSkinTask();
        }

        var isOpen = IsSongOpen(shown);
        ShowTasks<TRow>(shown, isOpen ? OpenText : "Trial", isOpen ? Icon.Play : Icon.Video);
    }

    protected virtual void ShowFinishReward(SingleStageEvent shown)
    {
        shown.ClaimFinalReward();
        ShowPrizes(shown, EndText, OnClickBack);
    }

    protected void ShowPrizes(SingleStageEvent shown, string text, Action clicked)
    {
        ShowWindow(text, FindPicture(shown.rewardSkin), $"{FindTitle(shown.eventLevel)} + {FindName(shown.rewardSkin)}", "OK", clicked);
        ShowSongPrize(shown.eventLevel);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Report(Actions.UIShow, Scenes.WorldCupActivityMain);
        Event?.SetPageOpen(true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Event?.SetPageOpen(false);
    }

    protected override void OnTrialVideoWatched()
    {
        if (Event is { } shown) GoToLevel(shown);
    }

    /// <summary>Leads to the event's song. A locked song is unlocked temporarily.</summary>
    protected virtual void GoToLevel(SingleStageEvent shown) => shown.GoToEventLevel();

    protected static void Report(string action, string scene) => EventsSender.EventNewActivityReport(action, scene);

    private static bool IsSongOpen(SingleStageEvent shown) => LevelsButtonsController.CanPlay(shown.eventLevel);
}
