using static Segno.Game.TaskReceivedState;

namespace Segno.Game;

/// <summary>An event that is won by tasks: each pays pieces, and all pieces together win a song and a skin.</summary>
public abstract partial class TaskEvent(EventKeys keys)
{
    /// <summary>Pieces have come, or the stage has changed.</summary>
    public static Signal OnCurrentCountChange = new();

    /// <summary>A video has been watched for a try of the event's level.</summary>
    public Signal TrialVideoWatched = new();

    /// <summary>Ends all keys, so that the next event begins anew.</summary>
    protected string log = "";

    public bool activityOpen { get; protected set; }
    public TaskReceivedState receivedState { get; private set; } = ALackOf;

    /// <summary>All pieces that the player has.</summary>
    public int currentCollectedNum { get; private set; }

    /// <summary>Pieces that end the event.</summary>
    public int needMaxCount { get; private set; }

    /// <summary>The results of runs count from then on.</summary>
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

    /// <summary>Pieces from runs, boxes and videos.</summary>
    public void AddCollected(int count)
    {
        Collect(count);
        Save();
        OnCurrentCountChange.Raise();
    }

    /// <summary>The last reward was taken.</summary>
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

    /// <summary>A player who has all of it already has nothing to win.</summary>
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

/// <summary>Keys under which an event stores its progress.</summary>
/// <param name="Collected">The pieces.</param>
/// <param name="State">How far the event has come.</param>
/// <param name="PageShown">The page has been seen.</param>
/// <param name="LevelTitle">The level that was won last for the task that asks for the simplest one.</param>
/// <param name="CountedLevels">The levels that were won for the task that asks for different ones.</param>
public sealed record EventKeys(string Collected, string State, string PageShown, string LevelTitle, string CountedLevels = "");
