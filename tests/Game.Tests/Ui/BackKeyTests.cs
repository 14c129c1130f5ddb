/*
 * Each test puts back buttons on one canvas in the menu state, presses Escape and compares the
 * names that the buttons wrote to a shared list. The canvas carries the handler, so it must be in
 * the world before the first press. Adding a button and pressing the key both advance the host by
 * a step, which keeps the order of screens and presses definite.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests which screen receives the back key.</summary>
public class BackKeyTests : GameTest
{
    private readonly List<string> pressed = [];
    private readonly SceneObject canvas = MakeCanvas();

    public BackKeyTests()
    {
        canvas.Add<BackButtonHandler>();
        World.Add(canvas);
        PopupGameStates.Instance.Fill();
        Game.ChangeState(MENU);
    }

    [Fact]
    public void TheNewestScreenGetsIt()
    {
        var below = Add("below");
        var above = Add("above");
        Press();
        above.SceneObject.IsActive = false;
        Press();
        Assert.Equal(["above", "below"], pressed);

        // No screen is left to close, so the key asks whether to quit the game.
        below.SceneObject.IsActive = false;
        Press();
        Assert.Equal(EXIT_GAME, State);
    }

    [Fact]
    public void AButtonThatDoesNotReactSwallowsIt()
    {
        Add("below");
        // The upper button still claims the key: neither the button below nor the question about
        // quitting may react, so the list stays empty and the state stays MENU.
        Add("above").IsInteractable = false;
        Press();
        Press();
        Assert.Empty(pressed);
        Assert.Equal(MENU, State);
    }

    [Fact]
    public void WhileBlockedOnlyThoseWhoHearEveryPressHearIt()
    {
        Add("panel");
        BackButtonHandler.AddBackEveryOne(Once);
        BackButtonHandler.AddBackEveryOne(() => pressed.Add("always"));
        BackButtonHandler.BlockBackButton();
        Press();
        BackButtonHandler.ActiveBackButton();
        Press();
        // The blocked press reaches only the two listeners, and the first removes itself during
        // the call without making the second miss its turn. The unblocked press reaches the panel
        // and then the remaining listener.
        Assert.Equal(["once", "always", "panel", "always"], pressed);

        void Once()
        {
            pressed.Add("once");
            BackButtonHandler.RemoveBackEveryOne(Once);
        }
    }

    [Fact]
    public void OnePressLeavesAChainOfShops()
    {
        Game.ChangeState(GAME_OVER);
        Game.ChangeState(GET_CUBES);
        Game.ChangeState(COINS_STORE);
        canvas.Add<BackToPrevState>().Clicked();
        // The way back skips GET_CUBES, although it was the state just before COINS_STORE.
        Assert.Equal(GAME_OVER, State);
    }

    private Button Add(string name)
    {
        var button = canvas.AddButton(name, () => pressed.Add(name));
        button.SceneObject.Add<BackButton>();
        Host.Step();
        return button;
    }

    private void Press()
    {
        Host.PressKey(Key.Escape);
        Host.Step();
    }
}
