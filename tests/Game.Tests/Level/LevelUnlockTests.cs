/*
 * Tests which levels are open to a new player, and how permanent and temporary unlocks are
 * announced and kept. Start builds the levels and loads the stored unlocks, so it must run at the
 * beginning and again after Restart.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

public class LevelUnlockTests : GameTest
{
    private static LevelUnlockController Unlocks => LevelUnlockController.Instance;

    [Fact]
    public void ANewPlayerHasSomeLevelsThatNobodyAnnounces()
    {
        Start();
        // Sorting by enum value makes the comparison independent of the order in which the
        // controller lists the levels.
        Assert.Equal([Piano, Beginning, Spring, PlayerGudie], Unlocks.GetUnlockedLevels().Order());
        Assert.Equal([Seasons], Unlocks.GetLockedLevels());
        Assert.Null(Unlocks.GetLastNewlyUnlockedLevel());
    }

    [Fact]
    public void AnUnlockStaysForGoodAndATemporaryOneForTheNextPlay()
    {
        Start();
        var told = new List<LevelInAppName>();
        LevelUnlockController.UnlockLevelHandler += told.Add;
        Unlocks.UnlockLevel(Seasons);
        Unlocks.UnlockLevel(Seasons);
        Unlocks.UnlockTemporarily(Storm);
        // The repeated unlock and the temporary one are not announced.
        Assert.Equal([Seasons], told);
        Assert.Equal(Seasons, Unlocks.GetLastNewlyUnlockedLevel()!.LevelInAppName);
        Assert.True(Unlocks.IsUnlocked(Storm));

        Host.Step(2);
        Restart();
        Start();
        Assert.True(Unlocks.IsUnlockedPermanently(Seasons));
        Assert.Empty(Unlocks.GetLockedLevels());
        // A level that was unlocked before the restart is no longer new, although it stays open.
        Assert.Null(Unlocks.GetLastNewlyUnlockedLevel());
        Assert.False(Unlocks.IsUnlocked(Storm));
    }

    private static void Start()
    {
        var root = new SceneObject("Main");
        RunObjects.BuildLine(root);
        RunObjects.BuildLevels(root, Piano, Beginning, Spring, Seasons);
        World.Add(root);
        PlayerDataStore.Instance.EnableSaving();
        Unlocks.Load();
    }
}
