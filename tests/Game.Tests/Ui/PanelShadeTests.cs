namespace Segno.Game.Tests;

public class PanelShadeTests : StoryTest
{
    [Fact]
    public void APanelLeavesItsShadeBeforeAnyPictureWithoutItIsDrawn()
    {
        Start();
        Click("OK");
        Host.PressKey(Key.Escape);
        Await(GameState.MENU);
        GameController.Instance.ChangeState(GameState.SETTINGS);
        Host.RunFor(1);
        GameController.Instance.Back();
        Assert.True(World.Find<PanelShade.Afterglow>()!.SceneObject.Get<Gradient>()!.Color.A > 0.9f);
    }
}
