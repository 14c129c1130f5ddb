/*
 * Plays the tower of songs: a lost run costs a ticket, a finished one leads a step up, and the top
 * wins a song for good. Begin starts the game with its events, and Play goes from the tower's page
 * through one run to its result. The outcome of a run is set through the percentage that counts as
 * passed, and Standing then shows the tickets and the step.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class TowerTests : StoryTest
{
    private static TowerController Towers => TowerController.Instance;

    private static (int Tickets, int Step) Standing => (Towers.GetTicketCount(TowerName.Samurai), Towers.GetRunningLevelIndex(TowerName.Samurai));

    [Fact]
    public void ALostRunCostsATicketAndFourFinishedSongsTheTop()
    {
        Begin();
        Player.IsEnabled = false;
        // No run can reach 101 percent, so this one is lost. It costs one of the three tickets and
        // leaves the step at 0.
        World.Find<DebugController>()!.PassLevelPercent = 101;
        Play();
        Assert.Equal((LevelInAppName.Autumn, (2, 0)), (Level.LevelInAppName, Standing));

        // Leaving a run of the tower opens a window. "Continue" returns to the run, and "Tower of songs" leads to the tower.
        Click("Tower of songs");
        Click("Continue");
        Await(() => State == LEVEL_PICK && ResurrectionPointsModel.ButtonsEnabled, "The next attempt");
        CharactersBar.Instance!.BackButtonClick();
        Host.RunFor(1);
        // The second press comes while the first is still being handled, and it must not bring up
        // the start animation.
        PressTwice("Continue");
        Assert.Equal((LEVEL_PICK, false), (State, StartAnimation.Instance!.isShowed));
        CharactersBar.Instance.BackButtonClick();
        Click("Tower of songs");
        Assert.Equal((TOWER_PANEL1, 2), (State, Standing.Tickets));

        // With 0 percent as the limit, every run counts as finished.
        World.Find<DebugController>()!.PassLevelPercent = 0;
        for (var step = 1; step <= 4; step++)
        {
            // Restarting before each song shows that the step is stored. The limit and the
            // switched-off player belong to the running game, so both are set again each time.
            Restart();
            Begin();
            Player.IsEnabled = false;
            World.Find<DebugController>()!.PassLevelPercent = 0;
            Play();
            Assert.Equal((2, step), Standing);
        }

        Restart();
        Begin();
        Game.ChangeState(TOWER_PANEL1, false);
        Click("Claim");
        Await(LEVEL_PICK, 30);
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Samurai));
        // Once the reward is claimed, the tower closes and the player is no longer in a tower run.
        Assert.Equal((TowerName.None, false), (Towers.GetOpenTower(), Towers.InTowerRun));
    }

    [Fact]
    public void WithoutAVideoNewTicketsCostCoins()
    {
        Begin();
        // Replaces the ad network, so that the page offers tickets for coins. The 300 coins are
        // exactly the price, which is why none are left at the end.
        Advertisements.Instance.Network = new TestAds();
        Towers.SetTicketCount(TowerName.Samurai, 0);
        Towers.SetRunningLevelIndex(TowerName.Samurai, 3);
        CoinsController.Instance.IncreaseCoins(300, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        Game.ChangeState(TOWER_PANEL1, false);
        Host.RunFor(1);
        Click("Play");
        Click("New tickets for 300 coins");
        // The player has new tickets, and the climb starts again at the first song.
        Assert.Equal(((3, 0), 0), (Standing, CoinsController.Instance.Coins));
    }

    [Theory]
    [InlineData(1, "Pop Up Describe")]
    [InlineData(0, "Pop Up DescribeFinal")]
    public void WhatIsToldOfALostRunDependsOnTheTicketsLeft(int tickets, string key)
    {
        // The window is built without a run, so the tower and the number of tickets left after the
        // loss have to be set first.
        TowerController.CurrentTower = TowerName.Samurai;
        Towers.SetTicketCount(TowerName.Samurai, tickets);
        var window = TowerEndWindow.AddSheet(World.Add(MakeCanvas()), static () => { }, static () => { });
        Host.Step(3);
        Assert.Contains(window.SceneObject.FindAll<Text>(), text => text.Content == Translator.GetString(key));
        // The lost ticket is still visible, because it is falling.
        Assert.Equal(tickets + 1, window.SceneObject.Find<TowerEndWindow>()!.towerItem.Count(static ticket => ticket.IsActive));
    }

    [Fact]
    public void WithoutTicketsASongLeadsToNewOnesAndTheTopCanStillBeTried()
    {
        Begin();
        Towers.SetTicketCount(TowerName.Samurai, 0);
        Game.ChangeState(TOWER_PANEL1, false);
        Host.RunFor(1);
        Assert.Contains(World.FindAll<Button>(), static button => button.IsInteractable && button.SceneObject.Find<Text>()?.Content == "Try it(5)");
        Click("Windward Wood");
        Click("See a preview");
        // The preview leaves the player on the tower's page and starts no run, because there is no
        // ticket to pay for one.
        Assert.Equal(GameState.TOWER_PANEL1, State);
    }

    [Fact]
    public void TheRewardOfTheSecondSongNamesItsMinutes()
    {
        StartInMenu();
        var panel = World.Add(MakeCanvas()).AddPlace("Reward", TowerRewardEndPanel.Make());
        Host.Step(3);
        Assert.Contains(panel.FindAll<Text>(), static text => text.Content == "Hearts 10 min");
    }

    /// <summary>
    /// Opens the tower's page anew each time, since its button picks the song of the current step.
    /// </summary>
    private void Play()
    {
        Game.ChangeState(TOWER_PANEL1, false);
        Click("Play");
        StartRun();
        Await(GAME_OVER, 30);
        Host.RunFor(1);
    }

    /// <summary>
    /// Gives the events a second to settle before a test reads the tower or opens its page.
    /// </summary>
    private void Begin()
    {
        StartWithEvents();
        Host.RunFor(1);
    }
}
