/*
 * Draws one task of the song event and decides what its button does. RefreshTaskData stores the
 * task and the callback that the other methods read, so it has to run before OnClickButton. A
 * press then goes by the state: an open task leads through GoToTask to a video, a skin or a level,
 * and a completed one goes to Claim. FindLevel serves both the text and the jump, so both search
 * in the same way.
 */
using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

/// <summary>A task of the song event: what to do, how far it is, what it brings, and the way there or the reward.</summary>
public sealed partial class NewDespacitoItem : Component
{
    private ActivityTaskState taskData = null!;
    private Action<TaskType>? onFinishedClick;

    private static DespacitoActivityController SongEvent => ActivityController.Instance.getDespactioActivity()!;

    public void RefreshTaskData(ActivityTaskState task, Action<TaskType> onFinishedClick)
    {
        (taskData, this.onFinishedClick) = (task, onFinishedClick);
        // A task that is over shows its full count whatever currentCount holds: with a maxCount of
        // 3 and a currentCount of 0 it reads "3/3".
        var isOver = task.currentReceivedState is HaveToReceive or AreadyFinish;
        info.Content = Describe(task);
        num.Content = $"{(isOver ? task.maxCount : task.currentCount)}/{task.maxCount}";
        reward.Content = $"+{task.everyTimeGet}";
        ShowState(task.currentReceivedState, HasWay(task.taskType));
    }

    public void OnClickButton()
    {
        // The finished event is checked first, so that even a claimable task then only calls the
        // callback, with which the panel leaves the page. While the event runs, the remaining
        // states make the button do nothing.
        if (SongEvent.IsFinished()) onFinishedClick?.Invoke(taskData.taskType);
        else if (taskData.currentReceivedState == ALackOf) GoToTask();
        else if (taskData.currentReceivedState == AgreedButNotReceived) Claim();
    }

    // Runs count wherever they are played.
    private static bool HasWay(TaskType type) => type is not (Checkpoint or CustomsClearance or CustomsAssignLevel);

    private static LevelBase? FindLevel(TaskType type) => type switch
    {
        CustomsClearanceMostSimple or CompleteCheckpointGetCrown => LevelsButtonsController.Instance?.GetTheMostSimpleNotClearance(type),
        PercentageClearance => LevelsButtonsController.Instance?.PercentageClearance(),
        _ => null,
    };

    private static string Describe(ActivityTaskState task)
    {
        // An open task searches for its level now. In any other state the title comes from what
        // the event has stored, so a new search cannot put another level's name into the text.
        var level = task.currentReceivedState == ALackOf ? FindLevel(task.taskType).OrNone()?.Title ?? "" : task.taskType switch
        {
            PercentageClearance => SongEvent.percentLevelTitle,
            CustomsClearanceMostSimple => SongEvent.lastClearedLevelTitle,
            CompleteCheckpointGetCrown => SongEvent.crownLevelTitle,
            _ => "",
        };
        var name = task.taskType == BuyAssignSkin ? LineCustomizationController.Instance?.GetName(task.assignSkin, true) ?? "" : level;
        // Without a name, for example when no level was found, the text is built from maxCount
        // instead of the placeholder.
        return name.Length > 0 ? Translator.GetString(task.info, ["{0}"], [name]) : Translator.GetCounted(task.info, task.maxCount);
    }

    private static string Scene(TaskType type) => type switch
    {
        WatchTheVideo or WatchAD or WatchAD_3 => "DespactioTaskOne",
        BuyAssignSkin or HowMuchHeartCount0 or HowMuchHeartCount1 => "DespactioTaskTwo",
        CustomsClearanceMostSimple or PercentageClearance or CompleteCheckpointGetCrown => "DespactioTaskThree",
        _ => "",
    };

    private void GoToTask()
    {
        var type = taskData.taskType;
        switch (type)
        {
            case WatchTheVideo or WatchAD or WatchAD_3:
                // Returns instead of breaking, so neither a video nor the "Go" report follows once
                // the target is reached.
                if (SongEvent.IsTargetReached()) return;
                watchVideoBtn.WatchVideo();
                break;
            case UseHeart or HowMuchHeartCount0 or HowMuchHeartCount1:
                SongEvent.ReturnToMenu();
                ActivityController.Instance.ShowOLDLevels();
                break;
            case BuyAssignSkin:
                SongEvent.BuySkinForTask(taskData.assignSkin);
                break;
            case CustomsClearanceMostSimple or CompleteCheckpointGetCrown or PercentageClearance:
                GoToLevel(type);
                break;
        }

        Report("Go");
    }

    private static void GoToLevel(TaskType type)
    {
        // Both values are set before the search, so they change even if no level is found.
        ActivityController.ClickTaskType = type;
        NewGameController.RewardSwitch = false;
        if (FindLevel(type).OrNone() is not { } level) return;
        // An unlocked level opens through the event. A locked one is only shown in the main panel,
        // after the return to the menu.
        if (LevelUnlockController.Instance.IsUnlocked(level))
        {
            SongEvent.ShowActivityLevel(level.LevelInAppName);
            return;
        }

        SongEvent.ReturnToMenu();
        MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    private void Claim()
    {
        // Reported before the claim: if that raises TaskChanged, the panel destroys this row and
        // builds new ones.
        Report("Get");
        SongEvent.ClaimTaskReward(taskData.taskType);
    }

    private void Report(string what)
    {
        // Types without a scene, such as UseHeart, report nothing. WatchAD with "Go" sends
        // "DespactioTaskOneGo".
        if (Scene(taskData.taskType) is { Length: > 0 } scene) SongEventOffer.Report(EventsDataNames.Actions.ButtonClicked, scene + what);
    }
}
