/*
 * Opens popups over the started game and presses twice in quick succession, by pointer or by key,
 * where the second press could reach the screen behind. A helper brings the game to the view
 * before a run, opens one popup and returns the buttons that belong to it. The main test goes
 * through these buttons one by one, in an upright and in a wide window, and checks after each pair
 * of presses that no run has begun. The remaining tests cover Enter, the back key and windows that
 * lie over the menu.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests that a press on a popup never starts the run behind it, even if the player presses twice.</summary>
public class HastyPressTests : StoryTest
{
    [Theory]
    [InlineData("HeartHelp")]
    [InlineData(nameof(TUTORIAL))]
    [InlineData(nameof(GET_CUBES))]
    [InlineData(nameof(GET_HEARTS))]
    [InlineData(nameof(COINS_STORE))]
    [InlineData(nameof(QUESTION_POP_UP))]
    [InlineData(nameof(GameState.LevelBoxWindow))]
    public void NoCardLetsAPressThroughToTheRun(string card)
    {
        StartInMenu();
        Advertisements.Instance.Network = new TestAds();
        PopupWindowController.UnregisterHandler(PopupWindowType.TryPlayLevel);
        foreach (var (width, height) in new[] { (720, 1280), (1600, 900) })
        {
            Host.Resize(width, height);
            // The number of buttons is known only once the popup is open, so 1 is just enough to
            // enter the loop. With three buttons, rounds 0 to 2 press them and round 3 presses
            // Enter.
            var count = 1;
            for (var i = 0; i <= count; i++)
            {
                // Opened again in each round, because the presses before may have closed the popup
                // or led elsewhere. The buttons of an earlier round must not be used again.
                var buttons = OpenBeforeARun(card);
                count = buttons.Count;
                Assert.NotEmpty(buttons);
                // The last round presses the Enter key instead of a button.
                Action press = i < count ? () => Host.Press(buttons[i].SceneObject.RectTransform.ScreenCenter) : () => Host.PressKey(Key.Enter);
                var name = i < count ? buttons[i].SceneObject.Name : "Enter";
                PressTwice(press);
                Assert.True(State != GAMEPLAY, $"{width} x {height}: {name} starts the run");
            }
        }
    }

    [Fact]
    public void ADoublePressOfEnterChangesOnlyOneScreen()
    {
        StartInMenu();
        Game.ChangeState(SETTINGS);
        Host.RunFor(2);
        PressTwice(() => Host.PressKey(Key.Enter));
        // The first press opens the choice of language. If the second one counted too, it would
        // already act on that new screen.
        Assert.Equal(SET_LANGUAGE, State);
    }

    [Theory]
    [InlineData(SET_LANGUAGE)]
    [InlineData(QUESTION_POP_UP)]
    public void EachPressOfTheBackKeyLeavesAScreen(GameState screen)
    {
        StartInMenu();
        Game.ChangeState(SETTINGS);
        Host.RunFor(2);
        if (screen == QUESTION_POP_UP) MessageBox.Instance.Show("Really?", null);
        else Game.ChangeState(screen);
        Host.RunFor(2);
        PressTwice(() => Host.PressKey(Key.Escape));
        // Unlike Enter, both quick presses count here: the first returns to SETTINGS, the second
        // to MENU.
        Assert.Equal(MENU, State);
    }

    [Fact]
    public void WhatLiesOverTheMenuLetsNoPressThroughToTheLevel()
    {
        StartInMenu();
        Host.RunFor(4);
        var tip = World.Find<LuckyBoxEntrance>()!.Textbg.SceneObject;
        Await(() => tip.IsActiveInTree, "The tip", 30);
        Host.RunFor(1);
        CloseTwice(tip);
        Assert.False(tip.IsActive);
        Game.ChangeState(DOWNLOAD_PANEL);
        Host.RunFor(1);
        CloseTwice(World.Find<DownloadButtonPanel>()!.SceneObject);

        void CloseTwice(SceneObject window)
        {
            // The position is taken before the presses, since the window may be gone by the second
            // one, which then lands on whatever lies behind the cross.
            var cross = window.FindAll<Button>().Find(static button => button.SceneObject.Name == "Close")!.SceneObject.RectTransform.ScreenCenter;
            PressTwice(() => Host.Press(cross));
            // Checks both states, because a level could begin through the inner state while the
            // outer one still reads MENU.
            Assert.Equal((MENU, GameUIState.LAUNCH), (State, Game.UIState));
        }
    }

    // Opens the popup in the view before a run, and returns its buttons. The level is opened anew each time, so that earlier purchases have no
    // effect.
    private List<Button> OpenBeforeARun(string card)
    {
        Game.ChangeState(MENU);
        Host.RunFor(1);
        CoinsController.Instance.IncreaseCoins(1000, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        Tap();
        LowerPillars();
        Host.RunFor(0.5);
        // Remembers the buttons that exist before the popup opens, so that the difference at the
        // end leaves only those the popup brought.
        var before = World.FindAll<Button>();
        // A name that is not a game state, such as "HeartHelp", is taken as the name of a button
        // to click. A question is opened through the message box, which supplies its text and its
        // answers.
        if (!Enum.TryParse<GameState>(card, out var state)) Click(card);
        else if (state == QUESTION_POP_UP) MessageBox.Instance.Show("Enough?", null, static () => { });
        else Game.ChangeState(state);
        if (state == GameState.LevelBoxWindow) Game.GetPanel<LevelBoxWindow>(state)!.init();
        Host.RunFor(2.5);
        // Leaves out buttons that cannot react or are covered, since a press at their place would
        // test something else.
        return [.. World.FindAll<Button>().Except(before).Where(static button => button.CanReact && !button.IsCovered)];
    }
}
