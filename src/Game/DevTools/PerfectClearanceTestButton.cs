using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Puts the stored progress into a state that is to be tried out, and ends the game. It never goes into a release.</summary>
public sealed class PerfectClearanceTestButton : Component
{
    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    /// <summary>Shows and takes the end of the event of the dropping water.</summary>
    [Authored] public InputField time = null!;
    [Authored] public SceneObject SaveTimeObj = null!;

    /// <summary>Every level is the player's, and he has done all that there is to do in it.</summary>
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

    /// <summary>The next start has all that new players meet after some runs.</summary>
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

    /// <summary>Five pieces of the song event, once there is one.</summary>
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
