using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class TutorialTests : StoryTest
{
    [Fact]
    public void PagesAreTurnedBothWaysAndOneEscLeavesThemButNotTheLevel()
    {
        Start();
        Await(TUTORIAL, 20);
        Host.RunFor(2);
        var tutorial = Game.GetPanel<TutorialContent>(TUTORIAL)!;
        var pages = tutorial.SceneObject.FindAll<TutorialFrameInfo>();
        var preview = HeadPreviewController.Instance!.linePrewiew;
        Assert.Equal((0, 0, true), (Current(), Running(), preview.IsPlaying));
        Assert.False(tutorial.ShowTutorialPreviousPage());

        Host.Click(pages[1].dotImage!.SceneObject);
        Host.RunFor(1);
        Assert.Equal((1, 1, true), (Current(), Running(), preview.IsPlaying));

        tutorial.ShowTutorialPage(9);
        Assert.Equal((pages.Count - 1, false), (Current(), tutorial.ShowTutorialNextPage()));

        Assert.True(tutorial.ShowTutorialPreviousPage());
        Host.PressKey(Key.Escape);
        Host.RunFor(1);
        Assert.Equal((LEVEL_PICK, false, false), (State, Game.HasPanel(TUTORIAL), preview.IsPlaying));

        // Returns the only page that shows the running line.
        int Running() => pages.IndexOf(Assert.Single(pages, static page => page.linePreviewTexture is { IsEnabled: true, Texture: not null }));

        int Current() => pages.FindIndex(static page => page.dotImage!.IsEnabled);
    }
}
