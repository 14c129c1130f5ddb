/*
 * Checks that the game's own screens have no layout faults, and that ScreenCheck finds those that
 * tests build on purpose. These tests place a few controls on an empty canvas, let a frame pass
 * and compare the kinds of faults in order.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>
/// An empty list of faults passes, and Assert.Empty shows the faults it finds when it fails.
/// </summary>
public class ScreensTests
{
    /// <summary>German and Russian have long texts, and Arabic (SA) is written from right to left.</summary>
    [Fact]
    public void EveryScreenHasRoomForItsTexts() => Assert.Empty(ScreensCommand.Check([], "DE", "RU", "SA"));
}

/// <summary>Tests which layout errors the check of the screens reports.</summary>
public class ScreenCheckTests : GameTest
{
    /// <summary>
    /// The canvas on which each test places its controls. The constructor runs anew for each test,
    /// so none sees the controls of another.
    /// </summary>
    private readonly SceneObject page;

    public ScreenCheckTests() => page = World.Add(MakeCanvas());

    [Fact]
    public void NamesTextsWithoutRoom()
    {
        page.AddPill("Narrow", 200, 100).SceneObject.AddLabel("Much too long for this");
        page.AddLabel("Beyond the edge").At(UiKit.TopLeft, -40, 0);
        page.AddLabel("Small print", 20).At(UiKit.Bottom, 0, 300);
        page.AddLabel("More small print", 30).Sized(60, 40).At(UiKit.Bottom, 0, 100);
        // The two labels start only 40 apart, so they overlap. The pair is reported once.
        page.AddLabel("One").At(UiKit.Left, 100);
        page.AddLabel("Another").At(UiKit.Left, 140);
        Assert.Equal(["leaves its box by", "is cut by", "shrinks to", "lies over a text"], Run());
    }

    [Fact]
    public void NamesControlsOverEachOtherUnlessAPanelHidesThem()
    {
        page.AddButton("1", static () => { });
        // Only 100 units separate this button from the first, so they overlap. The third sticks
        // out over the right edge.
        page.AddButton("2", static () => { }).At(UiKit.Middle, 0, 100);
        page.AddButton("3", static () => { }).At(UiKit.Right, 100, -400);
        Assert.Equal(["lies over a control", "is cut by"], Run());
        // The panel is added last and fills the page, so it hides the buttons and their faults no
        // longer count.
        page.AddBox("Panel", Color.Black).SceneObject.RectTransform.Stretch();
        Assert.Empty(Run());
    }

    [Fact]
    public void NamesTextsBehindControlsAndModels()
    {
        var title = page.AddLabel("A long title for a page", Style.Title);
        page.AddIconButton(Icon.Close, static () => { }).At(UiKit.Middle, 300);
        Assert.Equal(["is hidden by a control"], Run());
        // The title moves away from the button first, so that the model is the only thing that
        // hides it.
        title.At(UiKit.Middle, 0, 600);
        ItemModel.Add(page, Icon.Heart, 200).At(UiKit.Middle, -200, 600);
        // The model grows when it appears.
        Host.RunFor(1);
        Assert.Equal(["is hidden by a model"], Run());
    }

    [Fact]
    public void NamesTextsThatHardlyDifferFromTheirBackground()
    {
        // On this grey of 0.3, the label of 0.5 is too close to its background, while the white
        // one is not reported.
        var box = page.AddBox("Box", new(0.3f, 0.3f, 0.3f)).Sized(900, 900).SceneObject;
        box.AddLabel("Grey on grey", color: new(0.5f, 0.5f, 0.5f)).At(UiKit.Top, 0, -100);
        box.AddLabel("White on grey").At(UiKit.Bottom, 0, 100);
        Assert.Equal(["hardly differs from its background"], Run());
    }

    /// <summary>
    /// Lets one frame pass so that the layout is up to date, then returns only the kind of each
    /// fault, without the object concerned.
    /// </summary>
    private string[] Run()
    {
        Host.Step();
        return [.. ScreenCheck.Run().Select(static fault => fault.What)];
    }
}

/// <summary>Tests that the check of the screens protects the view of the line.</summary>
public class ScreenCheckLineTests : RunTest
{
    [Fact]
    public void NamesWhatCoversTheLineBeforeARun()
    {
        Show(new TestCourse());
        var camera = World.Add(new("Camera") { Tag = "MainCamera" }).Add<Camera>();
        // The camera stands 30 above the line and 30 behind it. Tilted down by 45 degrees, it
        // looks straight at the line.
        camera.Transform.Position = Line.GetPosition + new Vector3(0, 30, -30);
        camera.Transform.LocalEulerAngles = new(45, 0, 0);
        var page = World.Add(MakeCanvas());
        var box = page.AddBox("Box", Color.Black).Sized(100, 100);
        Host.Step();
        Assert.Equal(["covers the line"], ScreenCheck.Run().Select(static fault => fault.What));
        // Away from the middle, the same box no longer covers the line.
        box.At(UiKit.Bottom, 0, 100);
        Host.Step();
        Assert.Empty(ScreenCheck.Run());
    }
}
