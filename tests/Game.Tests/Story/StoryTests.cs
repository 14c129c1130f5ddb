/*
 * Plays runs through the game's own screens and checks what the player sees, owns and keeps.
 * `Start` begins a new record of states and level events, `Host` lets time pass in the game, and
 * `Expect` compares the record with a list and empties it. A list therefore covers what happened
 * since the last `Expect` or `TakeEvents`, and moving one of these calls shifts events into
 * another list. `Player` steers the line; disabling it is how the tests cause a death.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests the game from its first start on. The order of game states and events shows what happens.</summary>
public class StoryTests : StoryTest
{
    /// <summary>
    /// Replaces the default limit of 10 in `Await` where a run has to get far into the level or to
    /// its end. It is an upper bound, not a fixed wait.
    /// </summary>
    private const double WholeLevel = 200;

    [Fact]
    public void ANewPlayerPlaysOnFromLevelToLevelAndLosesNothing()
    {
        Start();
        Await(TUTORIAL);
        // The state is already TUTORIAL here, but the list ends with LEVEL_PICK: the tutorial does
        // not show up in the record of state changes.
        Expect("MENU", "loaded", "init", "LEVEL_PICK");
        Assert.Equal((LevelInAppName.Beginning, 15), (Level.LevelInAppName, EnergyController.Instance!.Energy));

        // One call gets through all pages, because `Click` calls itself again as long as the state
        // is still TUTORIAL.
        Click("OK");
        StartRun();
        Await(GAME_OVER, WholeLevel);
        Expect("GAMEPLAY", "started", "reached 100", "exit", "GAME_OVER");
        Host.RunFor(6);
        Assert.Equal((100, 3), (Level.Percent, Level.StarsCollected));
        Assert.True(CoinsController.Instance.Coins > 0 && HeartsController.Instance.Hearts > 0, Belongings);

        var belongings = Belongings;
        // The running game is not closed, so only what it has saved by now can come back. The
        // comparison below fails if coins, hearts, progress or the focused level were still
        // waiting to be written.
        RestartAfterPowerCut();
        Start();
        Await(MENU);
        Host.RunFor(3);
        Expect("MENU");
        Assert.Equal(belongings, Belongings);

        Tap();
        StartRun();
        Await(GAME_OVER, WholeLevel);
        Click("Next level");
        Await(LEVEL_PICK);
        // Starts at "loaded" because the tap in the menu opened the level. The way to the next
        // level passes through MENU, where the old level is reset and unloaded before the new one
        // loads.
        Expect("loaded", "init", "LEVEL_PICK", "GAMEPLAY", "started", "reached 100", "exit",
            "GAME_OVER", "MENU", "reset", "unloaded", "loaded", "init", "LEVEL_PICK");
        // `ElementAt(1)` is the level right after Beginning: if Beginning has index 0 in the list,
        // index 1 is expected.
        Assert.Equal(LevelsController.INSTANCE.Levels.SkipWhile(static level => level.LevelInAppName != LevelInAppName.Beginning).ElementAt(1), Level);

        Player.IsEnabled = false;
        StartRun();
        Await(GAME_OVER);
        Click("Menu");
        Await(MENU);
        Host.RunFor(1);
        Expect("GAMEPLAY", "started", "killed", "exit", "GAME_OVER", "MENU", "reset", "unloaded");

        Tap();
        Player.IsEnabled = true;
        StartRun();
        Expect("loaded", "init", "LEVEL_PICK", "GAMEPLAY", "started");
        Host.RunFor(10);
        // Updates the progress of the run, as the game does when it closes.
        Level.RefreshActualPercent();
        belongings = Belongings;
        // Unlike the power cut above, this closes the game properly, and in the middle of a run,
        // so the progress made so far must survive too.
        Restart();
        Start();
        Await(MENU);
        Host.RunFor(3);
        Assert.Equal(belongings, Belongings);
    }

    [Fact]
    public void ARunIsPausedLostContinuedGivenUpAndPlayedAgain()
    {
        Start();
        Click("OK");
        StartRun();
        Host.RunFor(20);
        Host.PressKey(Key.Escape);
        Host.RunFor(5);
        Expect("MENU", "loaded", "init", "LEVEL_PICK", "GAMEPLAY", "started", "PAUSE", "paused");
        Host.PressKey(Key.Escape);
        Await(GAMEPLAY);
        Expect("GAMEPLAY", "resumed");

        // RESCUE is only expected after a death behind a checkpoint; the runs that die without one
        // go straight to GAME_OVER. The extra second lets the line get past the point.
        Await(() => Level.SavePoints!.rescuePoint != null, "A checkpoint", WholeLevel);
        Host.RunFor(1);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        Expect("killed", "exit", "RESCUE", "LUCKY_BOX_ANIMNEW", "RESCUE");
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(1);
        // The revive resets the level twice before its single "init", and the list holds both
        // resets.
        Expect("revive", "reset", "reset", "init", "LEVEL_PICK", "from checkpoint");

        Player.IsEnabled = true;
        StartRun();
        Host.RunFor(5);
        Assert.Equal((GAMEPLAY, 1), (State, Level.StartedFromCheckpointsCounter));
        Player.IsEnabled = false;
        Await(RESCUE);
        Click("Close");
        Click("Leave");
        Await(GAME_OVER);
        // The second death opens RESCUE without LUCKY_BOX_ANIMNEW, since the gift of hearts comes
        // only at the first revive.
        Expect("GAMEPLAY", "started", "killed", "exit", "RESCUE", "GAME_OVER");

        Click("Play again");
        Await(LEVEL_PICK);
        Expect("reset", "init", "LEVEL_PICK");
        StartRun();
        // "Play again" begins a new run from the start, so the counter that was 1 after the revive
        // is back to 0.
        Assert.Equal(0, Level.StartedFromCheckpointsCounter);
    }

    [Fact]
    public void TheWayIntoTheNextSongLeadsPastTheCoinsOfVideos()
    {
        Start();
        Click("OK");
        StartRun();
        Await(GAME_OVER, WholeLevel);
        Click("Continue");
        Click("Continue");
        Click("Next level");
        // `LowerPillars` and a single tap replace `StartRun`, which would tap up to ten times and
        // so hide a start that ignores the first press.
        LowerPillars();
        Tap();
        Await(GAMEPLAY);
    }

    [Fact]
    public void ATapTooManyAtTheStartCanBeTakenBack()
    {
        Start();
        Click("OK");
        LowerPillars();
        Tap();
        Await(GAMEPLAY);
        // The check comes before the tap, so it judges the tap of the round before. The taps fall
        // about 0.3 and 0.65 seconds after the start, and the line must still be running 10
        // seconds after the second one.
        foreach (var seconds in new[] { 0.3, 0.35, 10 })
        {
            Host.RunFor(seconds);
            Assert.True(GameCharacter.Instance!.Started);
            Tap();
        }
    }

    [Fact]
    public void EachStartAfterTheFirstRunOpensWithTheFreeSong()
    {
        // The first round is the first launch and only finishes a run. The others start on the
        // same day, on the next day, and again on that day.
        foreach (var daysLater in new[] { 0, 0, 1, 0 })
        {
            Restart(daysLater);
            Start(hasSongOfTheDay: true);
            if (Game.IsFirstLaunch)
            {
                Click("OK");
                StartRun();
                Await(GAME_OVER, WholeLevel);
                continue;
            }

            Await(MENU);
            var carousel = LevelsButtonsController.Instance!;
            Assert.Equal(LevelsButtonsController.FreeSongLevel, carousel.CurrentFocusedLevel!.LevelInAppName);
            // Moves the carousel away from the free song, so that the next start cannot pass
            // merely because the last position was kept.
            carousel.ShowLevel(carousel.GetLevel(LevelInAppName.Beginning)!);
        }

        // The page for sound calibration also starts the song of the day, although its level is locked.
        Restart();
        Start(hasSongOfTheDay: true);
        Await(MENU);
        Host.RunFor(2);
        Game.ChangeState(SYNCHRO_ADJUSTMENT);
        Click("Play");
        Await(LEVEL_PICK);
        Assert.Equal(LevelsButtonsController.FreeSongLevel, Level.LevelInAppName);
    }

    [Fact]
    public void ThreePressesAndFourSecondsLeadFromADeathIntoTheNextRun()
    {
        Start();
        Click("OK");
        Player.IsEnabled = false;
        StartRun();
        var death = 0.0;
        // Must be registered before the host runs on, or the death could be missed and `death`
        // would stay 0.
        LevelBase.LevelHeroKilled += _ => death = Clock.RealTime;
        Await(GAME_OVER);
        Click("Play again");
        LowerPillars();
        Tap();
        Await(GAMEPLAY);
        Assert.InRange(Clock.RealTime - death, 0, 4);
    }

    [Fact]
    public void TheTwentiethRunIsLikeTheFirstAndLeavesNothingBehind()
    {
        // The allowed difference in bytes. Levels that stay in memory would exceed it several times.
        const long Noise = 1_000_000;
        Start();
        Click("OK");
        // Enables all events from the first round on, but disables the popups between the rounds.
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
        PopupWindowController.UnregisterHandler(PopupWindowType.ActivityPage);
        PopupWindowController.UnregisterHandler(PopupWindowType.TryPlayLevel);
        PopupWindowController.UnregisterHandler(PopupWindowType.ActivityDropsWaterPage);
        Player.IsEnabled = false;
        // Adds the place of the death to the record, so the comparison of rounds also notices a
        // line that dies somewhere else.
        LevelBase.LevelHeroKilled += _ => Tell($"at {GameCharacter.Instance!.GetPosition.Z:0}");
        List<string> rounds = [];
        List<(int Components, int Listeners, long Bytes)> sizes = [];
        for (var run = 1; run <= 20; run++)
        {
            // Refills the energy, because without it a run does not begin and GET_CUBES opens
            // instead.
            EnergyController.Instance!.Energy = 15;
            StartRun();
            Await(GAME_OVER);
            if (run % 2 == 0)
            {
                Click("Menu");
                Await(MENU);
                Host.RunFor(1);
                Tap();
            }
            else Click("Play again");

            Await(LEVEL_PICK);
            Host.RunFor(1);
            rounds.Add(TakeEvents());
            // The first rounds fill the caches, so the comparison starts later.
            if (run is 4 or 20)
                sizes.Add((World.FindAll<Component>(includeInactive: true).Count, ListenerCount.Take(), GC.GetTotalMemory(forceFullCollection: true)));
        }

        Assert.Equal((sizes[0].Components, sizes[0].Listeners), (sizes[1].Components, sizes[1].Listeners));
        // Only growth can fail here; a smaller memory is accepted, however large the difference.
        Assert.InRange(sizes[1].Bytes - sizes[0].Bytes, long.MinValue, Noise);
        // Odd and even rounds take different ways and are compared separately: index 2 is round 3
        // against round 19, index 1 is round 2 against round 20.
        Assert.Equal((rounds[2], rounds[1]), (rounds[^2], rounds[^1]));
    }

    [Fact]
    public void EachStepOfALevelIsToldInItsOrder()
    {
        Start();
        Click("OK");
        Player.IsEnabled = false;
        // Leaves for the menu first, because `TellMore` listens to the signals of one level object
        // and needs it in focus before it is loaded again.
        Host.PressKey(Key.Escape);
        Await(MENU);
        Host.RunFor(2);
        TellMore(LevelsButtonsController.Instance!.CurrentFocusedLevel!);

        Tap();
        Await(LEVEL_PICK);
        Host.RunFor(3);
        Expect("loaded", "init", "OnInited", "LEVEL_PICK", "OnEnterLevel", "OnLoaded");
        StartRun();
        Expect("OnGamePlayPillarsReadyStartDown", "OnGamePlayPillarsDownCompleted", "GAMEPLAY", "OnStart", "started", "OnGamePlayStart");
        Await(GAME_OVER);
        Expect("killed", "exit", "percent", "crown", "OnStop", "GAME_OVER", "OnExit");
        Click("Menu");
        Await(MENU);
        Expect("MENU", "reset", "OnReseted", "OnUnloaded", "unloaded");
    }

    [Fact]
    public void WhoLeavesOnTheVictoryLapIsPaidForTheFirstTimeToTheEnd()
    {
        Start();
        Click("OK");
        StartRun();
        // The run counts as completed before GAME_OVER appears. Leaving through the pause in
        // between skips the result screen, yet the reward must be paid.
        Await(() => Level.IsRunCompleted, "The end", WholeLevel);
        Host.PressKey(Key.Escape);
        Click("Menu");
        Await(MENU);
        Host.RunFor(1);
        var missions = MissionCoins(LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!);
        // Keeps the next check meaningful: with no completed mission, the sum would prove nothing
        // about mission coins.
        Assert.True(missions > 0);
        Assert.Equal((30 + missions, 1), (CoinsController.Instance.Coins, HeartsController.Instance.Hearts));
    }

    [Fact]
    public void APauseHoldsTheMomentAfterADeath()
    {
        Start();
        Click("OK");
        Player.IsEnabled = false;
        StartRun();
        Await(() => GameCharacter.Instance!.Started == false, "The death");
        Host.Step(5);
        Host.PressKey(Key.Escape);
        Host.RunFor(3);
        // Three seconds would be enough for the result to appear if the pause did not hold it; it
        // may come only after the second Escape.
        Assert.Equal((PAUSE, 0), (State, Clock.TimeScale));
        Host.PressKey(Key.Escape);
        Await(GAME_OVER);
    }

    [Fact]
    public void APauseInTheLastFrameBeforeTheResultHoldsItToo()
    {
        Start();
        Click("OK");
        Player.IsEnabled = false;
        // Tries 28 to 32 frames after the death, to hit the last frame before the result. If that
        // delay changes in the game, the range must move with it.
        for (var frames = 28; frames < 33; frames++)
        {
            StartRun();
            Await(() => GameCharacter.Instance!.Started == false, "The death");
            Host.Step(frames);
            Host.PressKey(Key.Escape);
            Host.RunFor(1);
            // Depending on the frame, Escape either came in time to pause or the result was
            // faster, so the pause is ended only if there is one.
            if (State == PAUSE) Host.PressKey(Key.Escape);
            Await(GAME_OVER);
            Assert.Equal(1, Clock.TimeScale);
            Click("Play again");
        }
    }

    [Fact]
    public void NobodyStartsARunWhileHeLeaves()
    {
        Start();
        Click("OK");
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null, "A checkpoint", WholeLevel);
        Host.RunFor(1);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(2);
        TakeEvents();
        Host.PressKey(Key.Escape);
        Host.Step(5);
        // Space comes five frames after Escape, while the level is being left. The list below has
        // neither GAMEPLAY nor "started", so the key must have no effect.
        Host.PressKey(Key.Space);
        Await(MENU);
        Expect("MENU", "reset", "unloaded");
    }

    [Fact]
    public void WithoutEnergyNoRunBeginsAndThePlayerFindsTheWayBack()
    {
        Start();
        Click("OK");
        EnergyController.Instance!.Energy = 0;
        // `StartRun` cannot be used here, as it waits for GAMEPLAY, which must not come without
        // energy.
        LowerPillars();
        Tap();
        Expect("MENU", "loaded", "init", "LEVEL_PICK", "GET_CUBES");
        Host.PressKey(Key.Escape);
        Host.RunFor(1);
        Assert.Equal(LEVEL_PICK, State);

        Host.PressKey(Key.Escape);
        Host.RunFor(1);
        Host.PressKey(Key.Escape);
        Await(MENU);
        Host.RunFor(2);
        Tap();
        // Opened from the menu, GET_CUBES leads back to MENU; opened from the level above, it led
        // back to LEVEL_PICK.
        Await(GET_CUBES);
        Host.PressKey(Key.Escape);
        Await(MENU);
        EnergyController.Instance!.Energy = 1;
        Host.RunFor(1);
        Tap();
        StartRun();
    }

    /// <summary>
    /// Call it once per start and level, since the handlers stay registered and a second call would
    /// record the names twice. The record is emptied at the end, so the next `Expect` begins after
    /// this call.
    /// </summary>
    private void TellMore(LevelBase level)
    {
        foreach (var (signal, name) in new[]
                 {
                     (level.OnLoaded, "OnLoaded"), (level.OnInited, "OnInited"), (level.OnStart, "OnStart"), (level.OnStop, "OnStop"),
                     (level.OnExit, "OnExit"), (level.OnReseted, "OnReseted"), (level.OnUnloaded, "OnUnloaded"),
                 }) signal.Add(() => Tell(name));
        LevelBase.LevelPercent += _ => Tell("percent");
        LevelBase.LevelCrown += _ => Tell("crown");
        GameStateInfoController.Instance.Subscribe(info => Tell($"{info}"));
        TakeEvents();
    }
}
