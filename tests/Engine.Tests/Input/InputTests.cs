/*
 * Checks how presses, keys and touches given to the Host turn into the state that Input shows for
 * a frame. Events wait until Host.Step, so several of them can fall into one frame. The flags for
 * down, up and tap last a single frame, while the held ones stay until the release.
 */
namespace Segno.Engine.Tests;

public class InputTests : EngineTest
{
    [Fact]
    public void APressIsATapUntilSomebodyTakesIt()
    {
        Host.Press(new(10, 20));
        Host.Step();
        Assert.True(Input.PointerDown && Input.PointerHeld && Input.TapDown);
        Assert.Equal(new(10, 20), Input.PointerPosition);
        // Taking the press ends the tap for everybody who asks later in this frame. PointerDown
        // stays true, as it only tells what the finger did.
        Input.TakePress();
        Assert.False(Input.TapDown);
        Assert.True(Input.PointerDown);

        Host.Step();
        Assert.False(Input.PointerDown || Input.TapDown);
        Assert.True(Input.PointerHeld);

        Host.Release();
        Host.Step();
        Assert.True(Input.PointerUp);
        Assert.False(Input.PointerHeld);
    }

    [Theory]
    [InlineData(Key.Space, "Submit")]
    [InlineData(Key.Enter, "Submit")]
    [InlineData(Key.Joystick0, "Joystick0")]
    public void ButtonsTapOnceHoweverLongTheyAreHeld(Key key, string button)
    {
        Host.HoldKey(key);
        Host.Step();
        Assert.True(Input.TapDown && Input.ButtonDown(button) && Input.KeyDown(key));
        // The key is reported as held again before the second step. Only ButtonHeld may stay true,
        // so a key held down counts as one tap.
        Host.HoldKey(key);
        Host.Step();
        Assert.False(Input.TapDown || Input.ButtonDown(button));
        Assert.True(Input.ButtonHeld(button));
    }

    [Fact]
    public void AFingerThatComesAndGoesWithinAFrameBeginsBeforeItEnds()
    {
        Host.Press(new(1, 1), finger: 3);
        // The release comes before any step. The pointer flags show beginning and end in the same
        // frame, but a touch has only one phase at a time, so Ended follows a frame later and the
        // touch is gone in the third.
        Host.Release(3);
        Host.Step();
        Assert.True(Input.PointerDown && Input.PointerUp && Input.PointerHeld);
        Assert.Equal([new(3, new(1, 1), TouchPhase.Began)], Input.Touches);
        Host.Step();
        Assert.Equal([new(3, new(1, 1), TouchPhase.Ended)], Input.Touches);
        Host.Step();
        Assert.Empty(Input.Touches);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TwoTapsWithinAFrameLeaveNothingPressed(int finger)
    {
        // With multi-touch off, a finger wrongly remembered as pressed would block the next one.
        // The press at the end must therefore still tap. The two taps share a frame and show as
        // one touch that begins once.
        Input.IsMultiTouch = false;
        for (var tap = 0; tap < 2; tap++)
        {
            Host.Press(new(1, 1), finger);
            Host.Release(finger);
        }

        Host.Step();
        Assert.True(Input.TapDown && Input.PointerUp);
        Assert.Equal([new(finger, new(1, 1), TouchPhase.Began)], Input.Touches);
        Host.Step(2);
        Assert.Empty(Input.Touches);
        Host.Press(new(2, 2));
        Host.Step();
        Assert.True(Input.TapDown);
    }

    [Fact]
    public void AlternatingFingersAllTapUnlessMultiTouchIsOff()
    {
        // Finger 1 stays down to the end of the test. It is Stationary when finger 2 begins, and
        // the second finger still taps.
        Host.Press(new(1, 1), finger: 1);
        Host.Step();
        Host.Press(new(2, 2), finger: 2);
        Host.Step();
        Assert.True(Input.TapDown);
        Assert.Equal([TouchPhase.Stationary, TouchPhase.Began], Input.Touches.Select(touch => touch.Phase));

        Host.Release(2);
        // Two steps let the Ended touch of finger 2 run out. When it comes back with multi-touch
        // off, finger 1 is still down, so there is no tap and finger 1 remains the only touch.
        Host.Step(2);
        Input.IsMultiTouch = false;
        Host.Press(new(2, 2), finger: 2);
        Host.Step();
        Assert.False(Input.TapDown);
        Assert.Single(Input.Touches);
    }

    [Fact]
    public void TheWindowsSizeChangesOncePerFrame()
    {
        var changes = 0;
        Screen.SizeChanged += () => changes++;
        Host.Resize(1000, 500);
        // The new size waits for the next step, so it cannot change in the middle of a frame. The
        // second step must not raise the event again.
        Assert.Equal(720, Screen.Width);
        Host.Step(2);
        Assert.Equal((1000, 500, 1), (Screen.Width, Screen.Height, changes));
    }
}
