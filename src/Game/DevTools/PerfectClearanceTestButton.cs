using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Puts the stored progress into a state that is to be tried out, and ends the game. It never goes into a release.</summary>
public sealed class PerfectClearanceTestButton : Component
{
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

    [SceneCallable] public void Open() => GameController.Instance.ChangeState(GameState.DROP_WETER);

    [SceneCallable] public void Queit() => App.Quit();
}
