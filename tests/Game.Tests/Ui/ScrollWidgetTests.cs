/*
 * Drives scroll helpers on a test canvas and checks what they do to alpha, size, rotation, clicks
 * and the drag threshold. Each test first builds its nodes and components, then adds the canvas to
 * the world, so the components are fully set before their first frame. MakeList supplies the
 * ScrollView that the effects measure from; the other tests work without one. Pointer input and
 * time come from the Host, and results are read after a step.
 */
namespace Segno.Game.Tests;

/// <summary>Tests helpers for scroll lists: effects on their items, the scroll bar, and the difference between clicks and drags.</summary>
public class ScrollWidgetTests : GameTest
{
    /// <summary>
    /// xUnit creates a new instance of the class for each case, so no nodes carry over from one
    /// case to the next.
    /// </summary>
    private readonly SceneObject canvas = MakeCanvas();

    // `distance` and `range` are in canvas units, but the effects use world units.
    [Theory]
    [InlineData(0, 200, 1)]
    [InlineData(100, 200, 0.65f)]
    [InlineData(300, 200, 0.3f)]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 0.3f)]
    public void ItemsLookAsFarAsTheyAre(float distance, float range, float expected)
    {
        // The expected value falls in a straight line from 1 at the list to 0.3 at `range` and
        // stays there: 100 of 200 gives 1 - 0.5 * 0.7 = 0.65. With a range of 0, distance 0 still
        // gives 1 and distance 1 already gives 0.3.
        var list = MakeList();
        var item = list.AddNode("Item");
        item.RectTransform.AnchoredPosition = new(distance, 0);
        // The shift in depth appears in no expected value, so the effects must leave Z out of the
        // distance.
        item.Transform.LocalPosition += new Vector3(0, 0, 500);
        item.Add<ScrollFadeItemHelper>(effect => (effect.startValue, effect.distanceToEndValue) = (0.3f, range / Canvas.UnitsPerWorldUnit));
        var size = item.Add<ScrollScaleItemHelper>(effect =>
        {
            effect.startValue = new(30);
            effect.endValue = new(100, 100, 5);
            effect.useRectValue = true;
            effect.distanceToEndValue = range / Canvas.UnitsPerWorldUnit;
        });
        var end = list.AddNode("End").RectTransform;
        end.AnchoredPosition = new(range, 0);
        item.Add<ScrollRotationItemHelper>(effect =>
        {
            // Here the range comes from two transforms, and `startValue` belongs to the near end:
            // 100 degrees at the list, 30 at "End". In the two effects above, `startValue` is the
            // look far away.
            effect.starPosition = list.Transform;
            effect.endPosition = end;
            effect.startValue = new(0, 100, 0);
            effect.endValue = new(0, 30, 0);
        });
        World.Add(canvas);
        Host.Step();
        Assert.Equal(expected, item.Get<CanvasGroup>()!.Alpha, 0.001f);
        Assert.Equal(expected * 100, item.RectTransform.Size.X, 0.1f);
        Assert.Equal(expected * 100, item.Transform.LocalEulerAngles.Y, 0.1f);

        // Switched off, the effect holds its start value of 30 at each distance, even at 0, where
        // it gave 100 before.
        size.SetStatus(false);
        Host.Step();
        Assert.Equal(30, item.RectTransform.Size.X);
    }

    [Fact]
    public void WithoutAListItemsKeepTheirLook()
    {
        var item = canvas.AddNode("Item");
        item.Add<ScrollFadeItemHelper>();
        item.Add<ScrollScaleItemHelper>();
        World.Add(canvas);
        Host.Step();
        Assert.Equal((null, null, Vector3.One), (item.Get<ScrollItemEffect>(), item.Get<CanvasGroup>(), item.Transform.LocalScale));
    }

    [Fact]
    public void APressThatTravelsIsNoClick()
    {
        var clicks = 0;
        canvas.AddBox("Item", Color.White).Sized(1000, 1000).SceneObject.Add<ScrollClickHelper>(helper => helper.clickEvent += () => clicks++);
        World.Add(canvas);
        Host.Step();
        // The count adds up over four gestures: 50 still clicks, 51 and 200 do not, and 0 clicks
        // again.
        Assert.Equal([1, 1, 1, 2], new[] { 50, 51, 200, 0 }.Select(way =>
        {
            Host.Press(new(300, 600));
            Host.Step();
            // The longest movement of the finger happens in the same frame as its release.
            Host.MoveTo(new(300 + way, 600));
            if (way < 100) Host.Step();
            Host.Release();
            Host.Step();
            return clicks;
        }));
    }

    [Fact]
    public void AFingerMayWanderInStatesWithLists()
    {
        InterfaceInput.DragThreshold = 7;
        canvas.Add<ScrollRectTolerance>(tolerance => (tolerance.activeStates, tolerance.factor) = ([GameState.MENU], 0.5f));
        World.Add(canvas);
        Game.ChangeState(GameState.MENU);
        Assert.Equal(MathF.Round(Screen.Dpi / 2), InterfaceInput.DragThreshold);
        // Leaving the state must bring back the 7 from before it, not a value set in the meantime.
        InterfaceInput.DragThreshold = 99;
        Game.ChangeState(GameState.GAMEPLAY);
        Assert.Equal(7, InterfaceInput.DragThreshold);
    }

    [Fact]
    public void TheBarFollowsThePointerAndFadesWhenItRests()
    {
        var face = canvas.AddBox("Bar", Color.White);
        face.SceneObject.RectTransform.Stretch(bottom: 40);
        var control = face.SceneObject.Add<ScrollBar>(bar => bar.Handle = bar.SceneObject.AddNode("Handle").RectTransform);
        var bar = face.SceneObject.Add<scrollBar>();
        control.ValueChanged += _ => bar.onScrollValueChange();
        World.Add(canvas);
        bar.onBeginDrag();
        Host.MoveTo(new(0, 640));
        Host.Step();
        // The result is 620 / 1240 = 0.5. The pointer at 0 below would give less than 0, so the
        // value must stop at 0.
        Assert.Equal((640f - 20) / (1280 - 40), control.Value, 0.0001f);
        Host.MoveTo(default);
        Host.Step();
        Assert.Equal(0, control.Value);
        bar.onEndDrag();

        // The change of value restarts the wait: 1.9 s after it the bar is still opaque, although
        // 3.4 s have passed since the drag. After 3.1 s it is gone, and the next change brings it
        // back within 0.2 s.
        Host.RunFor(1.5);
        control.Value = 0.3f;
        Host.RunFor(1.9);
        Assert.Equal(1, face.Color.A);
        Host.RunFor(1.2);
        Assert.Equal(0, face.Color.A);
        control.Value = 0.4f;
        Host.RunFor(0.2);
        Assert.Equal(1, face.Color.A);
    }

    private SceneObject MakeList()
    {
        var list = canvas.AddNode("List");
        var content = list.AddNode("Content");
        list.Add<ScrollView>(view => view.Content = content.RectTransform);
        return list;
    }
}
