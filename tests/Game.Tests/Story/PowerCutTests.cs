/*
 * Breaks the game off at chosen moments, starts it again and compares what the player owns with
 * what was earned before. Most tests play to a certain point, remember values from the live level
 * and controllers, call CutAndStart, and then read the same values from the new game. Values must
 * be remembered before the cut, because the restarted game has to rebuild them from stored data.
 * Other tests damage, lock or block preferences.json, or map a level's resources to wrong paths,
 * and check that the player still reaches a usable menu.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests a game that ends without notice, and damaged data or levels.</summary>
public class PowerCutTests : StoryTest
{
    [Theory]
    [InlineData(0.1)]
    [InlineData(1)]
    [InlineData(2.5)]
    public void AStartThatIsBrokenOffIsMadeUpFor(double seconds)
    {
        Start();
        Host.RunFor(seconds);
        CutAndStart();
        // A first start that was cut must still leave the newcomer with 15 cubes, neither fewer
        // nor twice as many.
        Assert.Equal(15, EnergyController.Instance!.Energy);
        // CutAndStart has already confirmed the tutorial if it came. From the menu, a tap is
        // needed to reach the view before the run.
        if (State == MENU) Tap();
        StartRun();
    }

    [Fact]
    public void OnlyTheRunUnderWayIsLost()
    {
        Start();
        Click("OK");
        StartRun();
        // The cut comes after a checkpoint, so the run has verifiably made progress that is then
        // lost.
        Await(() => Level.SavePoints!.rescuePoint != null, "A checkpoint", 200);
        CutAndStart();
        // The cube for the lost run stays spent, 15 - 1 = 14, and no level counts as having
        // reached 1 percent.
        Assert.Equal((14, 0), (EnergyController.Instance!.Energy, LevelsController.INSTANCE.getLevelNumByPercent(1)));

        Tap();
        StartRun();
        Await(GAME_OVER, 200);
        // The missions are completed already, but the result has not paid them yet.
        Host.RunFor(0.3);
        var earned = MissionCoins(Level);
        Assert.True(earned > 0);
        // Added up before the cut: the next start must pay the missions on top of the coins
        // already there.
        var due = CoinsController.Instance.Coins + earned;
        CutAndStart();
        Assert.Equal((due, 100), (CoinsController.Instance.Coins, LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!.Percent));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APausedRunKeepsItsPercentage(bool losesFocus)
    {
        Start();
        Click("OK");
        StartRun();
        Host.RunFor(8);
        // Losing the focus and pressing Escape must both lead to the same pause, which stores the
        // percentage.
        if (losesFocus) Host.SetPaused(true);
        else Host.PressKey(Key.Escape);
        Host.RunFor(0.5);
        Assert.Equal(PAUSE, State);
        var percent = Level.getActualPercent();
        Assert.True(percent > 0);
        CutAndStart();
        Assert.Equal(percent, LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!.Percent);
    }

    /// <summary>
    /// The cut comes either right after the fall or three seconds later, and both must give the
    /// same result.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(3)]
    public void AFallKeepsWhatTheRunHasEarned(double seconds)
    {
        Start();
        Click("OK");
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null && Level.CurrentDiamontsCollected >= 3, "Three diamonds and a checkpoint", 200);
        // The event marks the moment of the fall itself, before any view that follows it, so that
        // the short wait of 0.1 seconds really is short.
        var isOver = false;
        LevelBase.LevelHeroKilled += _ => isOver = true;
        Player.IsEnabled = false;
        Await(() => isOver, "The fall");
        // These are read at the fall. The coins do not contain the missions yet, which is why the
        // check below adds them.
        var (percent, diamonds, coins) = (Level.getActualPercent(), Level.CurrentDiamontsCollected, CoinsController.Instance.Coins);
        Host.RunFor(seconds);
        // The second start must not pay anything again.
        for (var starts = 0; starts < 2; starts++)
        {
            CutAndStart();
            var level = LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!;
            var earned = MissionCoins(level);
            Assert.True(earned > 0);
            // The diamonds are expected twice, in the level's record and in today's count for the
            // tasks. If the second start paid again, the count for today or the coins would exceed
            // these sums.
            Assert.Equal((percent, diamonds, diamonds, coins + earned),
                (level.Percent, level.DiamontsCollected, TaskController.Instance.LoadTaskDiamondToday(), CoinsController.Instance.Coins));
        }
    }

    [Fact]
    public void AContinuedRunIsPaidOnceAndTogether()
    {
        ContinueAfterFall(GameMode.GameMode_Normal);
        // ContinueAfterFall has switched the player off to cause the fall; without this the line
        // would fall again.
        Player.IsEnabled = true;
        StartRun();
        // The missions reached before the fall are still unpaid here, so that the result can pay
        // them together with the later ones.
        Assert.Equal(0, CoinsController.Instance.Coins);
        Await(GAME_OVER, 200);
        Host.RunFor(0.3);
        Assert.Equal(MissionCoins(Level), EndPanelController.Instance.baseCoins);
    }

    [Theory]
    [InlineData(GameMode.GameMode_Normal, MENU)]
    [InlineData(GameMode.GameMode_Score, SCORE_PANEL)]
    public void AContinuedRunThatIsGivenUpIsPaidOnTheNextScreen(GameMode mode, GameState next)
    {
        ContinueAfterFall(mode);
        var earned = MissionCoins(Level);
        Assert.True(earned > 0);
        // Read after the run was continued. Leaving before it goes on must bring one heart more
        // than this.
        var hearts = HeartsController.Instance.Hearts;
        Host.PressKey(Key.Escape);
        Await(next);
        Assert.Equal((earned, hearts + 1), (CoinsController.Instance.Coins, HeartsController.Instance.Hearts));
    }

    /// <summary>
    /// The cases cut the game at the finish, cut it while it is without focus, or leave for the
    /// menu first, in normal and in score mode. All must end with the same records.
    /// </summary>
    [Theory]
    [InlineData(false, false, GameMode.GameMode_Normal)]
    [InlineData(true, false, GameMode.GameMode_Normal)]
    [InlineData(false, true, GameMode.GameMode_Normal)]
    [InlineData(false, true, GameMode.GameMode_Score)]
    public void AWonRunIsKeptFromTheFinishOn(bool losesFocus, bool isLeft, GameMode mode)
    {
        Start();
        Click("OK");
        LevelsController.INSTANCE.setGameMode(mode);
        StartRun();
        // Waits for the finish and not for GAME_OVER, so that the cut can come before the result
        // is shown.
        Await(() => Level.IsRunCompleted, "The finish", 200);
        // The reward for the first completion is paid at once; the missions are paid by the result.
        var (crowns, diamonds, coins) = (Level.CurrentRunStarsCollected, Level.CurrentDiamontsCollected, 0);
        Assert.True(crowns > 0);
        if (losesFocus) Host.SetPaused(true);
        // A player who leaves for the menu receives there what the result would have paid.
        if (isLeft)
        {
            Host.PressKey(Key.Escape);
            Click("Menu");
            Await(MENU);
            Host.RunFor(1);
        }

        // The second start must not pay anything again.
        for (var starts = 0; starts < 2; starts++)
        {
            CutAndStart();
            var (level, wallet, tasks) = (LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!, CoinsController.Instance, TaskController.Instance);
            var earned = MissionCoins(level);
            Assert.True(earned > 0);
            // Only normal mode adds the coins for the first completion. In score mode the missions
            // alone are expected.
            if (mode == GameMode.GameMode_Normal) earned += LevelPassRewardController.Instance.FindReward((int)level.LevelInAppName)!.Rewards
                .Where(static reward => reward.Kind == ItemName.Coin).Sum(static reward => reward.Amount);
            Assert.Equal((100, crowns, diamonds, crowns, diamonds, coins + earned), (level.Percent, level.StarsCollected, level.DiamontsCollected,
                tasks.LoadTaskCrownToday(), tasks.LoadTaskDiamondToday(), wallet.Coins));
            var medals = LevelAchievementController.Instance;
            Assert.Equal((100, diamonds), (medals.GetLevelBestPercent(level.LevelInAppName), medals.GetLevelBestDiamonds(level.LevelInAppName)));
        }
    }

    /// <summary>
    /// Eight or nine numbers are accepted and bring ten diamonds for today and some coins. An entry
    /// with only two numbers is ignored, and the game must still start.
    /// </summary>
    [Theory]
    [InlineData("21,10,10,3,0,0,0,0", true)]
    [InlineData("21,10,10,3,0,0,0,0,0", true)]
    [InlineData("21,10,10,3,0,0,0,0,1", true)]
    [InlineData("21,10", false)]
    public void AWonRunThatAnOlderVersionHasStoredIsPaid(string stored, bool isPaid)
    {
        StartInMenu();
        Preferences.SetString("WonRun", stored);
        Restart();
        StartInMenu();
        Assert.Equal((isPaid ? 10 : 0, isPaid), (TaskController.Instance.LoadTaskDiamondToday(), CoinsController.Instance.Coins > 0));
    }

    /// <summary>
    /// One case is JSON that breaks off, the other holds no JSON at all. Neither may stop the
    /// start: the content is kept under a second name, and the player begins with the tutorial.
    /// </summary>
    [Theory]
    [InlineData("{ \"currentCoins\": 5, ")]
    [InlineData("\0\0\0\0")]
    public void DamagedDataIsSetAsideAndTheGameStarts(string content)
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        File.WriteAllText(file, content);
        // The file was changed while the game was running, so the restart must read it as it is on
        // the disk.
        RestartAfterPowerCut();
        Assert.Equal(content, File.ReadAllText(file + ".damaged"));
        Start();
        Await(TUTORIAL);
    }

    [Fact]
    public void ThePlayerIsToldOnceOfWhatCannotBeReadOrSaved()
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        // The text breaks off inside a key. The complete entries before it are still used, so the
        // 5 coins survive although the player is told of the damage.
        File.WriteAllText(file, "{\n \"DidFirstGameShownDataName\": 1,\n \"coinsIniatializedBefore\": 1,\n \"currentCoins\": 5,\n \"en");
        RestartAfterPowerCut();
        Start();
        AwaitNotice("Progress damaged");
        Assert.Equal(5, CoinsController.Instance.Coins);

        // A folder with the name of the temporary file makes saving fail.
        Directory.CreateDirectory(file + ".new");
        // Spends a coin so that there is a change to save. The visit to the settings then brings
        // the notice.
        CoinsController.Instance.DecreaseCoins(1, default, true);
        Click("Settings");
        Click("Back");
        AwaitNotice("Progress unsaved");
        // The second visit must stay without a notice: three seconds later the menu is still open
        // and no question covers it.
        Click("Settings");
        Click("Back");
        Host.RunFor(3);
        Assert.Equal(MENU, State);
        Directory.Delete(file + ".new");
    }

    [Fact]
    public void ProgressThatAnotherProgramHoldsIsLeftAloneAndThePlayerKnows()
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        File.Copy(ReturningPlayerTests.Stored, file);
        // FileShare.None keeps others from opening the file while the stream is open. The restart
        // at the end of the block also happens under this lock, so neither ending nor starting the
        // game may replace the file.
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            RestartAfterPowerCut();
            Start();
            Await(QUESTION_POP_UP);
            Assert.Equal(Translator.GetString("Progress withheld"), MessageBox.Instance.question);
            Restart();
        }

        // The lock is gone by now, and the content must still equal the stored file.
        Assert.Equal(File.ReadAllText(ReturningPlayerTests.Stored), File.ReadAllText(file));
    }

    [Fact]
    public void ALevelThatCannotBeLoadedLeadsBackToTheMenu()
    {
        Start();
        Click("OK");
        // Goes back to the menu before the path is changed, so that the next tap has to load the
        // level anew.
        Host.PressKey(Key.Escape);
        Await(MENU);
        Host.RunFor(1);
        Resources.Map("LevelBeginning", "levels/nowhere/scene");
        Tap();
        Await(QUESTION_POP_UP);
        Click("OK");
        // The failed load must not cost a cube: there are still 15.
        Assert.Equal((MENU, 15), (State, EnergyController.Instance!.Energy));

        // With the right path back, the same level must start, so the failure has left nothing
        // behind that blocks it.
        Resources.Map("LevelBeginning", "levels/Beginning/scene");
        Host.RunFor(1);
        Tap();
        StartRun();
    }

    /// <summary>
    /// The first path leads to no song, the second to a file that is not one. Both must give the
    /// same message.
    /// </summary>
    [Theory]
    [InlineData("levels/Piano/nothing")]
    [InlineData("levels/Piano/scene.json")]
    public void ALevelWhoseSongCannotBeReadLeadsBackToTheMenu(string song)
    {
        StartInMenu();
        Resources.Map("Sounds/Piano/track.mp3", song);
        LevelUnlockController.Instance.UnlockLevel(LevelInAppName.Piano);
        MainPanel.Instance!.ShowLevel(LevelInAppName.Piano, true);
        Host.RunFor(1);
        Tap();
        Await(QUESTION_POP_UP);
        Assert.Equal(Translator.GetString("Error download"), MessageBox.Instance.question);
        Click("OK");
        Assert.Equal((MENU, 15), (State, EnergyController.Instance!.Energy));

        // A different level must still be playable after the failure.
        MainPanel.Instance.ShowLevel(LevelInAppName.Beginning, true);
        Host.RunFor(1);
        Tap();
        StartRun();
    }

    [Fact]
    public void WhoOnlyLooksAtTheMenuKeepsNoDiskBusy()
    {
        StartWithEvents();
        Restart();
        StartInMenu();
        // Gives the saves that belong to the start time to finish, so that a later difference
        // comes from the idle menu.
        Host.RunFor(5);
        var file = Path.Combine(App.DataFolder, "preferences.json");
        var before = File.ReadAllText(file);
        Host.RunFor(20);
        Assert.Equal(before, File.ReadAllText(file));
    }

    // Falls in the first run after three diamonds, and leads to the view before the run continues.
    private void ContinueAfterFall(GameMode mode)
    {
        Start();
        Click("OK");
        LevelsController.INSTANCE.setGameMode(mode);
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null && Level.CurrentDiamontsCollected >= 3, "Three diamonds and a checkpoint", 200);
        Player.IsEnabled = false;
        Await(RESCUE);
        // Provides the hearts before Continue is pressed.
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(1);
    }

    /// <summary>
    /// Checks the text of the notice as well as its state, because different notices share
    /// QUESTION_POP_UP, and leaves the game in the menu.
    /// </summary>
    private void AwaitNotice(string key)
    {
        Await(QUESTION_POP_UP);
        Assert.Equal(Translator.GetString(key), MessageBox.Instance.question);
        Click("OK");
        Await(MENU);
    }

    /// <summary>
    /// Ends the game without notice and starts it again. Start creates a new scripted player, so
    /// one that was switched off for a fall does not carry over.
    /// </summary>
    private void CutAndStart()
    {
        RestartAfterPowerCut();
        Start();
        Await(() => State is MENU or TUTORIAL, "The game");
        // The state is read again after four seconds, since it may have changed by then. A
        // returning player stays in the menu, while a newcomer's tutorial is confirmed here.
        Host.RunFor(4);
        if (State == TUTORIAL) Click("OK");
    }
}
