using static Segno.Game.TaskReceivedState;

namespace Segno.Game;

/// <summary>An event with tasks. The player collects pieces by completing tasks. All pieces together usually give a song and a skin.</summary>
public abstract partial class TaskEvent(EventKeys keys)
{
    /// <summary>Raised when a result screen must update the number of pieces.</summary>
    public static Signal OnCurrentCountChange = new();

    /// <summary>Raised when a video was watched for a trial of the event's level.</summary>
    public Signal TrialVideoWatched = new();

    /// <summary>The suffix of the event's storage keys. It lets each event start from zero.</summary>
    protected string log = "";

    public bool activityOpen { get; protected set; }
    public TaskReceivedState receivedState { get; private set; } = ALackOf;

    /// <summary>The number of pieces that the player has.</summary>
    public int currentCollectedNum { get; private set; }

    /// <summary>The number of pieces that completes the event.</summary>
    public int needMaxCount { get; private set; }

    /// <summary>Becomes true when the event's page opens. Some tasks count runs only after that.</summary>
    public bool pageShown { get; private set; }

    protected static ActivityController Activities => ActivityController.Instance;
    protected static PlayerDataStore Store => PlayerDataStore.Instance;

    protected EventKeys Keys { get; } = keys;

    protected abstract GameState Page { get; }

    public bool IsActive() => activityOpen && !IsFinished();

    public bool IsFinished() => receivedState is HaveToReceive or AreadyFinish;

    public bool IsTargetReached() => currentCollectedNum >= needMaxCount;

    public int GetCollectedCount() => currentCollectedNum;

    public void SetCollected(int count) => Store.SetInt(Keys.Collected + log, currentCollectedNum = count);

    /// <summary>Adds pieces that do not come from a task.</summary>
    public void AddCollected(int count)
    {
        Collect(count);
        Save();
        OnCurrentCountChange.Raise();
    }

    /// <summary>Ends the event if the player has all its pieces.</summary>
    public void MarkFinalRewardReceived()
    {
        if (receivedState == AgreedButNotReceived) Finish();
    }

    public void MarkPageShown()
    {
        if (!pageShown) Store.SetBool(Keys.PageShown + log, pageShown = true);
    }

    public void Save()
    {
        Store.SetInt(Keys.Collected + log, currentCollectedNum);
        Store.SetEnum(Keys.State + log, receivedState);
    }

    protected void Load(int target)
    {
        needMaxCount = target;
        currentCollectedNum = Store.GetInt(Keys.Collected + log, 0);
        receivedState = Store.GetEnum(Keys.State + log, None);
        pageShown = Store.GetBool(Keys.PageShown + log, false);
        lastClearedLevelTitle = Store.GetString(Keys.LevelTitle + log, "");
        if (IsTargetReached())
        {
            (currentCollectedNum, receivedState) = (needMaxCount, AgreedButNotReceived);
        }
        else if (receivedState == None)
        {
            receivedState = ALackOf;
            Save();
        }
    }

    protected virtual void Collect(int count)
    {
        currentCollectedNum += count;
        if (IsTargetReached()) (currentCollectedNum, receivedState) = (needMaxCount, AgreedButNotReceived);
    }

    /// <summary>Ends the event if the player already owns both its level and its skin.</summary>
    protected void CheckRewardsOwned()
    {
        if (IsEventLevelOwned && IsSkinOwned && receivedState != HaveToReceive) Finish();
    }

    private void Finish()
    {
        receivedState = HaveToReceive;
        Save();
    }
}

/// <summary>The storage keys of an event's progress.</summary>
/// <param name="Collected">The key of the number of pieces.</param>
/// <param name="State">The key of the event's state.</param>
/// <param name="PageShown">The key of <see cref="TaskEvent.pageShown"/>.</param>
/// <param name="LevelTitle">The key of <see cref="TaskEvent.lastClearedLevelTitle"/>.</param>
/// <param name="CountedLevels">The key of the levels that already count for the task to complete different levels.</param>
public sealed record EventKeys(string Collected, string State, string PageShown, string LevelTitle, string CountedLevels = "");
