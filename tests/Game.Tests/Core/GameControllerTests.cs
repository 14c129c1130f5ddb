/*
 * Drives the game through its states with ChangeState, Back and CloseState and compares where it
 * ends up. The constructor attaches two listeners that write to one list: "A>B" before a change
 * and "B" after it, so the list also shows their order. Some tests clear the list after their
 * preparation, to compare only what follows. The remaining tests restart or pause the game and
 * read its counters.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests the history of game states and the events that listeners receive.</summary>
public class GameControllerTests : GameTest
{
    private readonly List<string> events = [];

    public GameControllerTests()
    {
        PopupGameStates.Instance.Fill();
        Game.StateChanged += (state, _) => events.Add(state.ToString());
        Game.SubscribeStateWillChange((GameState current, GameState next, ref bool _) => events.Add($"{current}>{next}"));
    }

    [Fact]
    public void EachNewDayCountsOnceAlsoAfterAClockThatWasAhead()
    {
        List<int> counts = [Game.LoginDayCount];
        // The steps add up, so the game runs on days 0, 5, 0, 1, 1.1 and 2.1. Day 5 counts, the
        // return to day 0 does not, and day 1 counts again although it lies before day 5.
        foreach (var daysLater in (ReadOnlySpan<double>)[0, 5, -5, 1, 0.1, 1])
        {
            Restart(daysLater);
            counts.Add(Game.LoginDayCount);
        }

        Assert.Equal([1, 1, 2, 2, 3, 3, 4], counts);
    }

    [Fact]
    public void TheMenuForgetsTheWayThere()
    {
        Game.ChangeState(MENU);
        Game.ChangeState(LEVEL_PICK);
        Game.ChangeState(GAMEPLAY);
        Assert.True(Game.InLevelFlow);
        // Changing to the state that is already current raises neither event, so GAMEPLAY appears
        // only once in the expected list.
        Game.ChangeState(GAMEPLAY);
        Game.ChangeState(MENU);

        Assert.False(Game.InLevelFlow);
        Assert.Null(Game.GetPreviousState());
        Assert.Equal(["LAUNCH>MENU", "MENU", "MENU>LEVEL_PICK", "LEVEL_PICK", "LEVEL_PICK>GAMEPLAY", "GAMEPLAY", "GAMEPLAY>MENU", "MENU"], events);
    }

    [Fact]
    public void AStepBackToTheMenuLeavesTheLevelToo()
    {
        Game.ChangeState(MENU);
        Game.ChangeState(LEVEL_PICK);
        Game.ChangeState(SETTINGS);
        // The first step back reaches LEVEL_PICK, which still belongs to the level. The second
        // reaches MENU and ends the level flow, as ChangeState(MENU) does.
        Game.Back();
        Assert.True(Game.InLevelFlow);
        Game.Back();
        Assert.Equal((MENU, false), (State, Game.InLevelFlow));
    }

    [Fact]
    public void APopupIsNoScreenOnTheWayBack()
    {
        Game.ChangeState(MENU);
        Game.ChangeState(SETTINGS);
        events.Clear();

        Game.ChangeState(QUESTION_POP_UP);
        // The popup is the current state, yet the previous one is MENU and not SETTINGS, because
        // the history counts from the screen below the popup. Back therefore exchanges that screen
        // and leaves the popup open.
        Assert.Equal((QUESTION_POP_UP, SETTINGS, MENU), (State, Game.CurrentNonOverlayState, Game.GetPreviousState()));
        Game.Back();

        Assert.Equal((QUESTION_POP_UP, MENU), (State, Game.CurrentNonOverlayState));
        Game.CloseState(NONE, false);
        Assert.Equal(MENU, State);
        Assert.Equal(["QUESTION_POP_UP", "SETTINGS>MENU", "MENU"], events);
    }

    [Fact]
    public void AScreenThatClosesBringsBackTheOneBelow()
    {
        Game.ChangeState(MENU);
        Game.ChangeState(GOLDSALESPROMOTION_PANEL);
        Game.ChangeState(TOWER_TIPS, false);
        events.Clear();
        Game.CloseState(TOWER_TIPS, false);
        // Closing the upper screen is silent here. Closing the one below it brings back MENU with
        // a single event, and no "A>B" comes before it.
        Assert.Empty(events);
        Game.CloseState(GOLDSALESPROMOTION_PANEL, false);
        Assert.Equal((MENU, "MENU"), (State, Assert.Single(events)));
    }

    [Fact]
    public void AListenerPreventsAChangeButNotTheWayBack()
    {
        Game.ChangeState(MENU);
        Game.ChangeState(SETTINGS);
        // This listener refuses each change it is asked about. ChangeState obeys and stays in
        // SETTINGS, but Back goes to MENU regardless.
        Game.SubscribeStateWillChange((GameState _, GameState _, ref bool preventChange) => preventChange = true);

        Game.ChangeState(LEVEL_PICK);
        Assert.Equal(SETTINGS, State);
        Game.Back();
        Assert.Equal(MENU, State);
    }

    [Fact]
    public void LaunchesAndSessionsAreCountedOverRestarts()
    {
        Assert.Equal((true, 1, 2), (Game.IsFirstLaunch, Game.LaunchCount, Game.SessionCount));
        Game.NotifyDestroyed();
        Restart();
        Assert.Equal((false, 2, 3), (Game.IsFirstLaunch, Game.LaunchCount, Game.SessionCount));

        // The limit for a new session lies between these two absences: 59 seconds away continue
        // the session, 61 begin another.
        Leave(59);
        Assert.Equal(3, Game.SessionCount);
        Leave(61);
        Assert.Equal(4, Game.SessionCount);

        void Leave(float seconds)
        {
            Game.SetPaused(true);
            Host.RunFor(seconds);
            Game.SetPaused(false);
        }
    }
}
