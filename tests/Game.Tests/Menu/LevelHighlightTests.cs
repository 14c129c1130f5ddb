namespace Segno.Game.Tests;

public class LevelHighlightTests : StoryTest
{
    [Fact]
    public void ANewLevelStandsAloneUntilThePlayerTaps()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(1);
        // The scene's own controller has destroyed itself, because it had no new level to present.
        Assert.Null(LevelHighlightController.Instance);
        LevelHighlightController.Make(MainPanel.Instance!.SceneObject.Parent!);
        Host.Step(2);
        LevelHighlightController.Instance!.HighlightLevel(LevelInAppName.Spring);
        Host.RunFor(1);
        var tabs = World.Find<BottomBarButtons>(includeInactive: true)!.SceneObject;
        Assert.Equal((LevelInAppName.Spring, false), (LevelsButtonsController.FocusedLevel!.LevelInAppName, tabs.IsActive));
        // A return to the menu asks for the next level, finds none, and ends the presentation.
        Assert.False(LevelHighlightController.Instance.TryHighlightLevel());
        Host.PressKey(Key.Right);
        Host.RunFor(1);
        Assert.Equal(LevelInAppName.Spring, LevelsButtonsController.FocusedLevel.LevelInAppName);

        Tap();
        Host.RunFor(2);
        Assert.Equal((GameState.MENU, true), (State, tabs.IsActive));
        Assert.Null(LevelHighlightController.Instance);
        Assert.True(PlayerDataStore.Instance.GetBool("LevelHighlightIsShowed_Spring", false));
    }
}
