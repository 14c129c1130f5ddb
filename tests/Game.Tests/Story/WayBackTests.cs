using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class WayBackTests : StoryTest
{
    /// <summary>The buttons of a screen must work even if its texts are missing.</summary>
    [Fact]
    public void EachScreenOverTheMenuIsLeftByTheBackKeyAlsoWithoutTexts()
    {
        Resources.Register("Translator/Localization_Keys", new TextFile("Localization_Keys", []));
        Start();
        Host.RunFor(4);
        // The excluded screens only open during or after a run.
        Assert.All(StatePanel.Known.Except([PAUSE, RESCUE, GAME_OVER, END_SCOREMODE_PANEL, TRIAL_INFO_POP_UP_ONLEVEL, TRIAL_GOTOACTIVITY]), screen =>
        {
            Game.ChangeState(MENU);
            Host.RunFor(1);
            Game.ChangeState(screen);
            // One of the screens cannot be closed during its first seconds.
            Host.RunFor(2.5);
            // Some screens have nothing to show and close by themselves.
            if (State == MENU) return;
            Host.PressKey(Key.Escape);
            Host.RunFor(1.5);
            Assert.NotEqual(screen, State);
        });
    }

    [Fact]
    public void TheBackKeyClosesWhatLiesOverTheResultFirst()
    {
        Start();
        Click("OK");
        StartRun();
        Await(GAME_OVER, 200);
        Host.RunFor(1);
        Assert.NotNull(World.Find<PassEndWindow>());
        Assert.Equal((GAME_OVER, false), PressBack());
        Host.RunFor(3);
        MessageBox.Instance.Show("Enough?", null);
        Await(QUESTION_POP_UP);
        Host.RunFor(1);
        Assert.Equal((GAME_OVER, false), PressBack());
        Assert.False(World.Find<EndPanelNew>()!.OneTimeBG.IsActive);

        (GameState, bool) PressBack()
        {
            Host.PressKey(Key.Escape);
            Host.RunFor(1);
            return (State, World.Find<PassEndWindow>() != null);
        }
    }

    [Fact]
    public void WithoutTextsARunEndsWithItsResult()
    {
        Resources.Register("Translator/Localization_Keys", new TextFile("Localization_Keys", []));
        Start();
        Click("OK");
        Player.IsEnabled = false;
        StartRun();
        Await(GAME_OVER, 20);
        Click("Play again");
        Await(LEVEL_PICK);
    }
}
