/*
 * Builds a sideways list of seven items, two of them switched off, and moves it by calls, by
 * dragging and by the wheel. The list reports the item it passes, the item it is heading for and
 * the start of a drag, and each report is written to a shared list of texts. The tests compare
 * these texts and the scroll position, which runs from 0 at the first active item to 1 at the
 * last.
 */
namespace Segno.Game.Tests;

/// <summary>Tests a list that snaps to its items.</summary>
public class ScrollRectHelperTests : GameTest
{
    private readonly List<string> events = [];
    private readonly ScrollRectHelper list;
    private readonly SceneObject content;

    public ScrollRectHelperTests()
    {
        var canvas = MakeCanvas();
        var view = canvas.AddBox("List", Color.White).Sized(400, 400).SceneObject;
        content = view.AddRow(0).At(UiKit.Left).SceneObject;
        for (var i = 0; i < 7; i++) content.AddNode("Item").RectTransform.Size = new(400, 400);
        // Five items are left and are counted from 0 to 4 without gaps, so they lie a quarter
        // apart: index 2 is at 0.5, though it is the child with number 3.
        content.Children[1].IsActive = content.Children[5].IsActive = false;
        view.Add<ScrollView>(scroll =>
        {
            scroll.Content = content.RectTransform;
            scroll.IsHorizontal = true;
            scroll.IsVertical = false;
        });
        list = view.Add<ScrollRectHelper>(helper => helper.snappToItemPos = true);
        list.ChangeIndexEvent += index => events.Add($"at {index}");
        list.EndDragIndexEvent += index => events.Add($"for {index}");
        list.BeginDragValueEvent += _ => events.Add("begin");
        World.Add(canvas);
        Host.Step();
    }

    [Theory]
    [InlineData(2, 0.5f, 2)]
    [InlineData(-3, 0, 0)]
    [InlineData(99, 1, 4)]
    public void OnlyItemsThatAreOnCount(int index, float position, int found)
    {
        list.SetPosition(index, true, false);
        // An index outside the range goes to the nearest end, -3 to 0 and 99 to 4. A jump by call
        // arrives at once and reports nothing.
        Assert.Equal((position, found), (list.normalizedPosition, list.GetCurrentTargetIndex));
        Assert.Empty(events);
    }

    [Fact]
    public void ADragTellsWhatItPassesAndSnapsOnceItIsSlow()
    {
        var middle = new Vector2(360, 640);
        Host.Press(middle);
        for (var i = 1; i <= 10; i++)
        {
            Host.MoveTo(middle - new Vector2(18 * i, 0));
            Host.Step();
        }

        // Holding still lets the speed of the drag die down, so the list settles on the nearest
        // item instead of being carried on by its momentum.
        Host.Step(20);
        Host.Release();
        Host.RunFor(2);
        // "at 1" comes from passing into the next item, "for 1" from the choice of the target
        // after the drag. Each must appear only once, even while the list settles.
        Assert.Equal(["begin", "at 1", "for 1"], events);
        Assert.Equal(0.25f, list.normalizedPosition, 0.002f);
    }

    [Fact]
    public void TheWheelGoesFromItemToItem()
    {
        Host.MoveTo(new(360, 640));
        Host.TurnWheel(new(0, -1));
        Host.Step();
        // A touch pad sends many small scroll steps.
        for (var i = 0; i < 3; i++) Host.TurnWheel(new(0.02f, -0.4f));
        Host.RunFor(2);
        // The full notch moves by one item. The three small steps add up to 1.2 and together move
        // by one more, not by three. The wheel reports only targets, neither a begin nor a
        // passing.
        Assert.Equal(["for 1", "for 2"], events);
        Assert.Equal(0.5f, list.normalizedPosition, 0.002f);
    }

    [Fact]
    public void MaySwitchItselfOffOnArrival()
    {
        // With true as the last argument, the helper disables itself when the scroll has ended. It
        // must not do so earlier, or the list would stop short of 0.75.
        list.SetPosition(3, false, true);
        Host.RunFor(2);
        Assert.False(list.enabled);
        Assert.Equal(0.75f, list.normalizedPosition, 0.002f);
    }

    [Fact]
    public void OneItemAndNone()
    {
        // With a single item there is no distance to scroll, and with none there is nothing to aim
        // at. In both cases the index must fall back to 0, without an error or a report.
        for (var i = 1; i < 7; i++) content.Children[i].IsActive = false;
        list.SetPosition(4, true, false);
        Assert.Equal(0, list.GetCurrentTargetIndex);
        content.Children[0].IsActive = false;
        list.SetPosition(4, false, false);
        list.refreshScrollEnd();
        Assert.Equal(0, list.GetCurrentTargetIndex);
        Assert.Empty(events);
    }
}
