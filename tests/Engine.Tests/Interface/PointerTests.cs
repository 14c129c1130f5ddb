/*
 * Drives the interface with simulated presses and keys and checks which buttons count a click and
 * which input is left over as a tap. A test places buttons with MakeButton, queues input on the
 * Host and calls Step, because presses and keys take effect in that step. Coordinates grow to the
 * right and upwards, so a button made at (100, 100) has its centre at (150, 150). Selection,
 * suggestions and locks go through the static InterfaceInput and belong to no single button.
 */
namespace Segno.Engine.Tests;

public class PointerTests : InterfaceTest
{
    [Fact]
    public void AClickReachesEveryTakerAndIsNoTapOnTheCourse()
    {
        var (button, clicks) = MakeButton(100, 100);
        var ear = button.SceneObject.Add<Ear>();
        Host.Press(new(150, 150));
        Host.Step();
        // The button takes this press, so the pointer is down but there is no tap. A click needs
        // the release too, which is why the counter is still 0.
        Assert.False(Input.TapDown);
        Assert.True(Input.PointerDown);
        Assert.Equal(0, clicks());
        Host.Release();
        Host.Step();
        Assert.Equal(1, clicks());
        Assert.Equal(["down", "up", "click"], ear.Heard);

        // No button lies at (600, 600), so this press is left over and becomes a tap.
        Host.Press(new(600, 600));
        Host.Step();
        Assert.True(Input.TapDown);
    }

    /// <summary>
    /// The first host is not ended when the second one starts. Its button lies under (150, 150),
    /// yet the second host must not offer it the press, so the press is a tap there and the counter
    /// stays 0.
    /// </summary>
    [Fact]
    public void WhatAHostShowedThatNeverEndedTakesNoTouches()
    {
        var (_, clicks) = MakeButton(100, 100);
        var next = new HeadlessHost(new() { ContentFolder = Folder, DataFolder = Folder }, 1080, 1920);
        next.Press(new(150, 150));
        next.Step();
        Assert.True(Input.TapDown);
        next.Release();
        next.Step();
        Assert.Equal(0, clicks());
    }

    /// <summary>
    /// The cases spoil one condition at a time of a click that would otherwise succeed at the
    /// centre of the button.
    /// </summary>
    [Theory]
    [InlineData("moved away")]
    [InlineData("greyed")]
    [InlineData("group greyed")]
    [InlineData("covered")]
    [InlineData("group lets touches through")]
    [InlineData("masked")]
    [InlineData("scaled to nothing")]
    [InlineData("locked")]
    [InlineData("switched off while pressed")]
    public void NoClick(string why)
    {
        // The area takes no touches itself, so it cannot be what swallows the press. It gives the
        // groups, the mask and the scale a parent to act on.
        var area = Make<Image>(0, 0, 1000, 1000, fill: static image => image.TakesTouches = false).SceneObject;
        var (button, clicks) = MakeButton(100, 100, area);
        var (place, end) = (new Vector2(150, 150), new Vector2(150, 150));
        IDisposable? hold = null;
        switch (why)
        {
            // The release at (500, 500) is outside the button, which ends at 200.
            case "moved away": end = new(500, 500); break;
            case "greyed": button.IsInteractable = false; break;
            case "group greyed": area.Add<CanvasGroup>().IsInteractable = false; break;
            // The image is a later sibling and spans 0 to 400, so it lies above the whole button.
            case "covered": Make<Image>(0, 0, 400, 400, area); break;
            case "group lets touches through": area.Add<CanvasGroup>().BlocksTouches = false; break;
            // With 140 units left, the press at 150 falls outside the mask, though it is within
            // the button's own 100 to 200.
            case "masked":
                area.Add<Mask>();
                area.RectTransform.Size = new(140, 140);
                break;
            case "scaled to nothing": area.Transform.LocalScale = Vector3.Zero; break;
            case "locked": hold = InterfaceInput.Lock(); break;
        }

        Host.Press(place);
        Host.Step();
        // This has to come between press and release, so that the button has already taken the
        // press when it goes.
        if (why == "switched off while pressed") area.IsActive = false;
        Host.MoveTo(end);
        Host.Release();
        Host.Step();
        Assert.Equal(0, clicks());
        hold?.Dispose();
    }

    [Fact]
    public void LocksAddUp()
    {
        var (button, clicks) = MakeButton(100, 100);
        var first = InterfaceInput.Lock();
        var second = InterfaceInput.Lock();
        // The second Dispose of the same lock must count for nothing. Otherwise it would use up
        // the other lock, and the click below would get through.
        first.Dispose();
        first.Dispose();
        Host.Click(button.SceneObject);
        Host.Step();
        Assert.Equal(0, clicks());
        second.Dispose();
        Host.Click(button.SceneObject);
        Host.Step();
        Assert.Equal(1, clicks());
    }

    [Fact]
    public void TheTopmostCanvasAndTheLastSiblingTakeTheTouch()
    {
        var (low, lowClicks) = MakeButton(100, 100);
        var (high, highClicks) = MakeButton(100, 100);
        // Click aims at the place of the object, not at the object itself. Both buttons share that
        // place, so the one made later, which is on top, gets the click.
        Host.Click(low.SceneObject);
        Host.Step();
        Assert.Equal((0, 1), (lowClicks(), highClicks()));
        low.SceneObject.MoveToLast();
        // A second press at once would be ignored, as after a double press that opens a window.
        Host.RunFor(0.5);
        Host.Click(low.SceneObject);
        Host.Step();
        Assert.Equal((1, 1), (lowClicks(), highClicks()));

        // The order of -1 puts this canvas beneath the other one, so its button gets nothing
        // although it was made last.
        var lower = SceneObject.Rect("lower").Add<Canvas>(static canvas => canvas.Order = -1);
        World.Add(lower.SceneObject);
        var (_, hidden) = MakeButton(100, 100, lower.SceneObject);
        Host.RunFor(0.5);
        Host.Click(high.SceneObject);
        Host.Step();
        Assert.Equal((2, 1, 0), (lowClicks(), highClicks(), hidden()));
    }

    /// <summary>
    /// The backdrop lies to the right of the first button and must be passed over by the Right
    /// keys. The fence then holds the selection on the first button, so Down does not reach the one
    /// below and Enter cannot click it.
    /// </summary>
    [Fact]
    public void ArrowKeysStayWithinAFenceAndPassBackdrops()
    {
        var (backdrop, _) = MakeButton(500, 600);
        backdrop.IsBackdrop = true;
        var (first, _) = MakeButton(100, 1000);
        var (_, below) = MakeButton(100, 200);
        Host.PressKey(Key.Right);
        Host.PressKey(Key.Right);
        Host.PressKey(Key.Enter);
        Host.Step();
        first.SceneObject.Add<KeyFence>();
        Host.PressKey(Key.Down);
        Host.PressKey(Key.Enter);
        Host.Step();
        Assert.Equal((first.SceneObject, 0), (InterfaceInput.Selected, below()));
    }

    [Fact]
    public void KeysMoveTheSelectionAndClickIt()
    {
        var (_, left) = MakeButton(100, 1000);
        var (upperRight, right) = MakeButton(600, 1000);
        var (_, below) = MakeButton(600, 200);
        // Nothing is selected yet, so no button takes the space key and it counts as a tap.
        Host.PressKey(Key.Space);
        Host.Step();
        Assert.True(Input.TapDown);
        // Keys pressed before a step are handled in their order within it. The two Right keys end
        // on the upper right button and Enter clicks it, so Enter may count neither as a tap nor
        // as Submit.
        Host.PressKey(Key.Right);
        Host.PressKey(Key.Right);
        Host.PressKey(Key.Enter);
        Host.Step();
        Assert.False(Input.TapDown || Input.ButtonDown("Submit"));
        Host.PressKey(Key.Down);
        Host.PressKey(Key.Joystick0);
        Host.Step();
        Assert.Equal((0, 1, 1), (left(), right(), below()));

        // When the selected button is hidden, the space key is a tap again.
        InterfaceInput.Selected!.IsActive = false;
        Host.PressKey(Key.Space);
        Host.Step();
        Assert.True(Input.TapDown);

        // The arrow keys continue from the position of the hidden button.
        Host.PressKey(Key.Down);
        Host.Step();
        // Nothing lies below (600, 200), yet a button is found. The upper right one is 800 units
        // away, the left one about 943.
        Assert.Same(upperRight.SceneObject, InterfaceInput.Selected);
    }

    [Fact]
    public void WhoPlaysWithKeysSeesWhatAScreenSuggests()
    {
        var (first, _) = MakeButton(100, 1000);
        var (next, _) = MakeButton(600, 1000);
        // This key shows that the player uses keys, so the suggestion below gets a frame at once.
        Host.PressKey(Key.Enter);
        Host.Step();
        InterfaceInput.Suggest(first.SceneObject);
        Assert.Equal(first.SceneObject, InterfaceInput.Framed);
        // An image covers the suggested button, so the button has no frame.
        var cover = Make<Image>(100, 1000, 300, 300).SceneObject;
        // No step has run since the cover was made, so Framed has to notice it when it is read.
        Assert.Null(InterfaceInput.Framed);
        cover.IsActive = false;
        // A click with the pointer ends the play with keys. The next suggestion is still selected,
        // but without a frame.
        Host.Click(next.SceneObject);
        Host.Step();
        InterfaceInput.Suggest(next.SceneObject);
        Assert.Null(InterfaceInput.Framed);
        Assert.Equal(next.SceneObject, InterfaceInput.Selected);
    }

    /// <summary>
    /// Returns the count as a function, because the handler and the function share one variable. A
    /// plain number in the tuple would stay at 0.
    /// </summary>
    private (Button Button, Func<int> Clicks) MakeButton(float x, float y, SceneObject? parent = null)
    {
        var clicks = 0;
        var button = Make<Image>(x, y, 100, 100, parent).SceneObject.Add<Button>();
        button.Clicked += () => clicks++;
        return (button, () => clicks);
    }

    /// <summary>
    /// Within this test class, the name hides the public Ear of the namespace, which records
    /// contacts instead of pointer events.
    /// </summary>
    private sealed class Ear : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Heard { get; } = [];
        public void PointerDown(PointerEvent e) => Heard.Add("down");
        public void PointerUp(PointerEvent e) => Heard.Add("up");
        public void PointerClick(PointerEvent e) => Heard.Add("click");
    }
}
