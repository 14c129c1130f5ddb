namespace Segno.Game;

// Opens the activities to new players after a number of runs.
public sealed partial class ActivityController
{
    private const string GamePlateNumberFlag = "GamePlateNumber8";

    private int gamePlateNumber = 15;
    private bool taskSwitching;

    /// <summary>The number of runs after which the activities open.</summary>
    public static int GamePlateNumber { get => Instance.gamePlateNumber; set => Instance.gamePlateNumber = value; }

    /// <summary>Whether the activities are open for this player.</summary>
    public static bool TaskSwitching => Instance.taskSwitching;

    /// <summary>Whether the number of counted runs is still too low for the activities.</summary>
    public static bool IsBeginner => Instance.GetPlateNumber() < GamePlateNumber;

    /// <summary>Returns the number of counted runs. Counting stops when the activities open.</summary>
    public int GetPlateNumber()
    {
        var runs = PlayerDataStore.Instance.GetInt(GamePlateNumberFlag, 0);
        // The local value and the one in the cloud can differ. `GetInt` returns the larger one, so store it in both places.
        PlayerDataStore.Instance.SetInt(GamePlateNumberFlag, runs);
        return runs;
    }

    /// <summary>
    /// Sets the number of counted runs. If `count` is 0, adds one run instead, but not in the guide level or after the activities have opened.
    /// </summary>
    public void AddPlateNumber(int count)
    {
        var store = PlayerDataStore.Instance;
        if (count != 0) store.SetInt(GamePlateNumberFlag, count);
        else if (GetPlateNumber() is var runs && runs < GamePlateNumber && !NewbieGuideController.IsInGuideLevel) store.SetInt(GamePlateNumberFlag, runs + 1);
        RefreshState();
    }

    /// <summary>Counts a run that begins, but not in the guide level or after the activities have opened.</summary>
    public void CountRun() => AddPlateNumber(0);

    public void RefreshState() => taskSwitching = !IsBeginner;
}
