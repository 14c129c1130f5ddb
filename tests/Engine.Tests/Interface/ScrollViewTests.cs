/*
 * Scrolls a list by code, keys, finger, wheel and scroll bar, and compares the content's position
 * with the view's normalised position. The constructor builds the same list for every test: a
 * masked window of 400 by 600 with ten entries of 200 in a column. The content is thus 2000 high
 * and can travel 2000 - 600 = 1400 units. It hangs from the top edge, so its Y position is 0 at
 * the start of the list and 1400 at the end, while the normalised Y runs from 1 down to 0.
 */
namespace Segno.Engine.Tests;

public class ScrollViewTests : InterfaceTest
{
    private readonly ScrollView view;
    private readonly RectTransform content;
    private readonly Button entry;
    private int clicks;

    public ScrollViewTests()
    {
        var window = Make<Image>(100, 100, 400, 600).SceneObject;
        window.Add<Mask>();
        content = SceneObject.Rect("content", window).RectTransform;
        // The height of 0 is filled in by the column layout, which fits the content to its
        // entries.
        content.Place(new(0.5f, 1), default, new(400, 0));
        content.SceneObject.Add<ColumnLayout>(static column => column.FitsContent = true);
        for (var i = 0; i < 10; i++) Make<Image>(0, 0, 400, 200, content.SceneObject);
        // The second entry covers 300 to 500 on the screen while the list is at its start, so a
        // press at (300, 400) hits it.
        entry = content.SceneObject.Children[1].Add<Button>();
        entry.Clicked += () => clicks++;
        view = window.Add<ScrollView>(made => made.Content = content);
    }

    [Fact]
    public void PositionsAreWrittenAndReadBackAtOnce()
    {
        Assert.Equal(1, view.NormalizedPosition.Y, 0.001f);
        view.NormalizedPosition = new(0, 0.25f);
        Assert.Equal(0.25f, view.NormalizedPosition.Y, 0.001f);
        Assert.Equal(0.75f * 1400, content.AnchoredPosition.Y, 0.01f);

        // A new entry changes the normalised position at once, while the content itself does not move.
        Make<Image>(0, 0, 400, 600, content.SceneObject);
        // The list is now 2600 high and can travel 2000 units. The content stays at 1050, which
        // makes 1 - 1050 / 2000 = 0.475.
        Assert.Equal(1 - 0.75f * 1400 / 2000, view.NormalizedPosition.Y, 0.001f);
        // The three entries that remain are 600 high together, just as much as the window.
        foreach (var child in content.SceneObject.Children.Skip(3)) child.IsActive = false;

        // Without the hidden entries, the content fits into the view. The normalised position is kept, but has no effect.
        view.NormalizedPosition = new(0, 0.4f);
        Assert.Equal(0.4f, view.NormalizedPosition.Y);
        Host.Step(3);
        Assert.Equal(0, content.AnchoredPosition.Y);
    }

    [Fact]
    public void KeysGoThroughTheWholeListAndItFollows()
    {
        // This button lies above the window, outside the list, and must not draw the selection
        // away.
        Make<Image>(100, 800, 400, 100).SceneObject.Add<Button>();
        // The entry from the constructor already has a button and is left out. ToArray fixes the
        // choice before the added buttons can change what the filter finds.
        var entries = content.SceneObject.Children.Where(static child => child.Get<Button>() == null).Select(static child => child.Add<Button>()).ToArray();
        InterfaceInput.Selected = entry.SceneObject;
        // Eight keys lead from the second entry to the tenth. The second after each gives the
        // content time to follow.
        for (var i = 0; i < 8; i++)
        {
            Host.PressKey(Key.Down);
            Host.RunFor(1);
        }

        Assert.Same(entries[^1].SceneObject, InterfaceInput.Selected);
        Assert.Equal(1400, content.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void AShortPressClicksAndALongWayScrolls()
    {
        // A way of 6 units stays below the drag threshold, so the press is still a click and the
        // list does not move.
        Host.Press(new(300, 400));
        Host.Step();
        Host.MoveTo(new(300, 406));
        Host.Step();
        Host.Release();
        Host.Step();
        Assert.Equal(1, clicks);
        Assert.Equal(0, content.AnchoredPosition.Y);

        Host.Press(new(300, 400));
        Host.Step();
        for (var i = 1; i <= 10; i++)
        {
            Host.MoveTo(new(300, 400 + 30 * i));
            Host.Step();
        }

        // After the first 30 units, which exceed the drag threshold, the content moves with the finger.
        Assert.Equal(270, content.AnchoredPosition.Y, 0.5f);
        Host.Release();
        Host.Step();
        Assert.Equal(1, clicks);
        // The list was let go at 270 and has to glide on past 500 by its own speed. That speed
        // must end at exactly zero.
        Assert.True(view.Velocity.Y > 500);
        Host.RunFor(10);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.True(content.AnchoredPosition.Y > 500);
    }

    [Fact]
    public void BeyondTheEdgeItGivesWayAndComesBack()
    {
        Host.Press(new(300, 600));
        Host.Step();
        Host.MoveTo(new(300, 580));
        Host.Step();
        // The list is already at its start, so a pull of 300 units downwards leads beyond the
        // edge. The content may follow by 200 at most.
        Host.MoveTo(new(300, 280));
        Host.Step();
        Assert.InRange(content.AnchoredPosition.Y, -200, -50);
        Host.Release();
        Host.RunFor(2);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void TheWheelAndTheBarMoveItToo()
    {
        var bar = Make<ScrollBar>(500, 100, 20, 600, fill: static made => made.Handle = SceneObject.Rect("handle", made.SceneObject).RectTransform);
        bar.SceneObject.Add<Image>();
        view.VerticalBar = bar;
        // The original is off so that the copy alone drives the bar. The bar lies outside the
        // view, so the copy keeps the reference to it, while it has content of its own.
        view.SceneObject.IsActive = false;
        var copy = view.Clone(Canvas.SceneObject);
        copy.SceneObject.IsActive = true;
        Host.MoveTo(new(300, 400));
        Host.TurnWheel(new(0, -1));
        Host.RunFor(1);
        Assert.InRange(copy.Content.AnchoredPosition.Y, 100, 300);
        Assert.Equal(copy.NormalizedPosition.Y, bar.Value, 0.001f);
        // The window shows 600 of 2000 units.
        Assert.Equal(0.3f, bar.HandleShare, 0.001f);

        // Drags the handle of the scroll bar to the middle.
        Host.Press(new(510, 700 - 90 - 1));
        Host.MoveTo(new(510, 400));
        Host.Step();
        Assert.InRange(copy.NormalizedPosition.Y, 0.3f, 0.7f);
        Assert.Equal(copy.NormalizedPosition.Y, bar.Value, 0.001f);
    }
}
