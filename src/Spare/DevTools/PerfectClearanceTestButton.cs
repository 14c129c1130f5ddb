using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Test buttons, for example to change the stored progress. Some of them close the game. Never ship this component.</summary>
public sealed class PerfectClearanceTestButton : Component
{
    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    /// <summary>
    /// The end time that `SaveTime` sets for the drops event. At first, the field shows the end time from an older version of the event.
    /// </summary>
    [Authored] public InputField time = null!;
    [Authored] public SceneObject SaveTimeObj = null!;

    /// <summary>Unlocks the levels and marks them as completed. The level `Fantasy` is left out.</summary>
    [SceneCallable]
    public void PerfectClearance()
    {
        var store = PlayerDataStore.Instance;
        foreach (var level in LevelsController.INSTANCE.Levels.Where(static level => level.LevelInAppName is not (Fantasy or ComingSoon or ScoreMode)))
        {
            var (name, suffix) = (level.DataName, level.DataRemixSuffix);
            level.PercentInfo?.Reached100Percent();
            store.SetInt($"{name}checkpointsReached{suffix}", 10);
            store.SetInt($"{name}_StarsCollectedDataName{suffix}", 3);
            store.SetInt($"PerfectReached_{name}_{suffix}", 1);
            store.SetInt($"LevelCompletedUserDataName{name}{suffix}", 1);
            LevelUnlockController.Instance.UnlockLevel(level);
        }

        Queit();
    }

    [SceneCallable]
    public void ClearAllData()
    {
        CloudSave.ResetValues();
        Preferences.DeleteAll();
        Queit();
    }

    /// <summary>Marks the beginner phase as over.</summary>
    [SceneCallable]
    public void NewbieGuide()
    {
        ActivityController.Instance.AddPlateNumber(15);
        Queit();
    }

    [SceneCallable] public void IncreaseSpecial() => Drops.Increase(1);

    [SceneCallable] public void DecreaseSpecial() => Drops.Decrease(1);

    [SceneCallable]
    public void ClearAllSpecial()
    {
        Drops.Decrease(100);
        Queit();
    }

    [SceneCallable]
    public void SaveTime()
    {
        Preferences.SetString("VZ_DROPWATERENDTIME_6", time.Content);
        Queit();
    }

    [SceneCallable] public void OpenClseObj() => SaveTimeObj.IsActive = !SaveTimeObj.IsActive;

    /// <summary>Adds five pieces to the running song event, if any. For a beginner, ends the beginner phase instead.</summary>
    [SceneCallable]
    public void OnAddStageNumberOfPieces()
    {
        var activities = ActivityController.Instance;
        if (activities.GetPlateNumber() < 15) NewbieGuide();
        else if (activities.GetDespcitoStage() is >= 1 and <= 3) activities.getDespactioActivity()?.AddCollected(5);
    }

    [SceneCallable] public void Open() => GameController.Instance.ChangeState(GameState.DROP_WETER);

    [SceneCallable] public void Queit() => App.Quit();

    protected override void Start() => time.Content = Preferences.GetString("VZ_DROPWATERENDTIME_1", "");
}
