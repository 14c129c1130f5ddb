namespace Segno.Game;

/// <summary>The page of an event that is won by tasks: the pieces so far, the rewards on the way, and what brings more pieces.</summary>
public abstract partial class TaskEventPanel : UiAnimation
{
    private bool isLeaving;

    protected static ActivityController Activities => ActivityController.Instance;

    /// <summary>None once it has gone.</summary>
    protected abstract TaskEvent? Event { get; }

    /// <summary>Plays the song of the event before it is won.</summary>
    public abstract void OnClickUnLockTemp();

    public void OnClickBack()
    {
        if (isLeaving) return;
        isLeaving = true;
        PopupWindowController.SetReturnFlag();
        // First, as the screen below takes its colours from it.
        Activities.ShowOLDLevels();
        GameController.Instance.Back();
        OnLeft();
    }

    /// <summary>Shows the tasks, or what has been won.</summary>
    protected abstract void Refresh();

    protected virtual void OnLeft() { }

    /// <summary>A video was watched for a try of the song.</summary>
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

    // Each day opens the tasks anew, on a page that stays open, too.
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
