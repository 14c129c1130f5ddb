/*
 * Starts the game, opens the settings from the menu and goes back. Right after that, a copy of the
 * panel must still be visible, and half a second later its content must be gone.
 */
namespace Segno.Game.Tests;

public class PanelShadeTests : StoryTest
{
    [Fact]
    public void APanelFadesOutInsteadOfVanishing()
    {
        Start();
        Click("OK");
        Host.PressKey(Key.Escape);
        Await(GameState.MENU);
        GameController.Instance.ChangeState(GameState.SETTINGS);
        Host.RunFor(1);
        GameController.Instance.Back();
        // Read without a step in between: the afterglow must exist as soon as the call returns, or
        // the panel would be missing for a moment.
        var afterglow = World.Find<PanelShade.Afterglow>()!.SceneObject;
        Assert.True(afterglow.Get<Gradient>()!.Color.A > 0.9f);
        var content = afterglow.Find<Echo>()!;
        Assert.Equal((1, false), (content.Color.A, content.IsEmpty));
        Host.RunFor(0.5);
        Assert.True(content.IsEmpty);
    }
}
