namespace Segno.Game;

// New players meet the activities after some runs.
public sealed partial class ActivityController
{
    private const string GamePlateNumberFlag = "GamePlateNumber8";

    private int gamePlateNumber = 15;
    private bool taskSwitching;

    /// <summary>Runs after which a player meets the activities.</summary>
    public static int GamePlateNumber { get => Instance.gamePlateNumber; set => Instance.gamePlateNumber = value; }

    /// <summary>Whether the player has come so far.</summary>
    public static bool TaskSwitching => Instance.taskSwitching;

    /// <summary>Has not yet done the first runs, after which activities, start points and offers open.</summary>
    public static bool IsBeginner => Instance.GetPlateNumber() < GamePlateNumber;

    /// <summary>Runs of this player, counted until there are enough.</summary>
    public int GetPlateNumber() => PlayerDataStore.Instance.GetInt(GamePlateNumberFlag, 0);

    /// <summary>0 counts one more run until there are enough; any other number becomes the count.</summary>
    public void AddPlateNumber(int count)
    {
        var store = PlayerDataStore.Instance;
        if (count != 0) store.SetInt(GamePlateNumberFlag, count);
        else if (GetPlateNumber() is var runs && runs < GamePlateNumber && !NewbieGuideController.IsInGuideLevel) store.SetInt(GamePlateNumberFlag, runs + 1);
        RefreshState();
    }

    /// <summary>One more run.</summary>
    public void CountRun() => AddPlateNumber(0);

    public void RefreshState()
    {
        // The local and the cloud copy can differ; both keep the larger count.
        PlayerDataStore.Instance.SetInt(GamePlateNumberFlag, GetPlateNumber());
        taskSwitching = !IsBeginner;
    }
}
