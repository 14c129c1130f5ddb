/*
 * Opens the tutorial, turns its pages by dot, drag and direct calls, and reads the open page from
 * the dots and the running preview from the line textures. The host has to run for a while after
 * each input, because the pages need time to turn.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>
/// Both tests wait for TUTORIAL right after Start, without any click, so they depend on a launch
/// that opens it by itself.
/// </summary>
public class TutorialTests : StoryTest
{
    [Fact]
    public void AMissingPictureOfTheRingCausesNoErrors()
    {
        // The mapping must be made before the start, or the ring could load its real picture.
        Resources.Map("pictures/ring", "pictures/nothing");
        Start();
        Await(TUTORIAL, 20);
        Host.RunFor(2);
        Assert.NotNull(World.Find<PreviewRing>());
    }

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
        // The first page has none before it, so the call reports false.
        Assert.False(tutorial.ShowTutorialPreviousPage());

        Host.Click(pages[1].dotImage!.SceneObject);
        Host.RunFor(1);
        Assert.Equal((1, 1, true), (Current(), Running(), preview.IsPlaying));

        // A short drag leaves the page open, a long one turns it.
        foreach (var (share, page) in new[] { (0.05f, 1), (0.4f, 0) })
        {
            // Each drag starts at 30% of the width. A share of 0.05 ends at 35% and stays on page
            // 1, and 0.4 ends at 70% and goes back to page 0.
            Host.Press(new(0.3f * Screen.Width, 0.5f * Screen.Height));
            // The pointer moves in five parts with a frame after each, as a finger would, not in
            // one jump.
            for (var step = 1; step <= 5; step++)
            {
                Host.MoveTo(new((0.3f + share * step / 5) * Screen.Width, 0.5f * Screen.Height));
                Host.Step();
            }

            Host.Release();
            Host.RunFor(1);
            Assert.Equal(page, Current());
        }

        // A number beyond the end opens the last page, from which there is no next one.
        tutorial.ShowTutorialPage(9);
        Assert.Equal((pages.Count - 1, false), (Current(), tutorial.ShowTutorialNextPage()));

        Assert.True(tutorial.ShowTutorialPreviousPage());
        Host.PressKey(Key.Escape);
        Host.RunFor(1);
        // Escape closes the whole tutorial at once, although an inner page is open, and stops the
        // preview.
        Assert.Equal((LEVEL_PICK, false, false), (State, Game.HasPanel(TUTORIAL), preview.IsPlaying));

        // Returns the only page that shows the running line.
        int Running() => pages.IndexOf(Assert.Single(pages, static page => page.linePreviewTexture is { IsEnabled: true, Texture: not null }));

        int Current() => pages.FindIndex(static page => page.dotImage!.IsEnabled);
    }
}
