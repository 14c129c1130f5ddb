namespace Segno.Game;

/// <summary>The page of an event with tasks: shows the collected pieces, the rewards and the tasks that give more pieces.</summary>
public abstract partial class TaskEventPanel : UiAnimation
{
    private bool isLeaving;

    protected static ActivityController Activities => ActivityController.Instance;

    /// <summary>The event that the page shows; null if there is none.</summary>
    protected abstract TaskEvent? Event { get; }

    /// <summary>Whether the page was opened from a result screen. The menu then keeps its focused level.</summary>
    protected virtual bool IsFromResult => false;

    /// <summary>Leads to the event's song. A video may come first.</summary>
    public abstract void OnClickUnLockTemp();

    public void OnClickBack()
    {
        if (isLeaving) return;
        isLeaving = true;
        PopupWindowController.SetReturnFlag();
        // If a level is stored in `OLDInAppName`, focus it first, because the next screen takes its colours from the focused level.
        if (!IsFromResult) Activities.ShowOLDLevels();
        GameController.Instance.Back();
        OnLeft();
    }

    /// <summary>Updates the page to show the tasks or an earned reward.</summary>
    protected abstract void Refresh();

    protected virtual void OnLeft() { }

    /// <summary>Called after the player has watched a video for a trial of the song.</summary>
    protected abstract void OnTrialVideoWatched();

    protected override void OnStarted()
    {
        base.OnStarted();
        if (Event is not { } shown) return;
        Activities.IsActivityShown = true;
        shown.MarkPageShown();
        Listen(shown.TaskChanged, OnTaskChanged);
        Listen(shown.TrialVideoWatched, OnTrialVideoWatched);
        Refresh();
        Run(FollowDays());
    }

    // Refreshes the page at midnight, because some tasks then become available again.
    private IEnumerator FollowDays()
    {
        while (true)
        {
            var today = Clock.Now.Date;
            yield return Wait.Until(() => Clock.Now.Date != today);
            Refresh();
        }
    }

    private void OnTaskChanged(TaskType type, bool rewardCollected)
    {
        Refresh();
        if (rewardCollected) Pulse();
    }
}
