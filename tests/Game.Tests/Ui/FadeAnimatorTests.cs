/*
 * Drives a full-screen cover with simulated time and counts the callbacks it makes. A fade takes
 * about half a second unless a duration is given, so the tests look shortly before or shortly
 * after that moment. Where several callbacks compete, each adds a different amount to the shared
 * counter, and the sum tells which of them ran.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the cover that hides a change of the screen, and the calls that run behind it.</summary>
public class FadeAnimatorTests : GameTest
{
    private readonly FadeAnimator fade;
    private int calls;

    public FadeAnimatorTests()
    {
        var canvas = MakeCanvas();
        fade = canvas.AddBox("Fade", Color.Clear).SceneObject.Add<FadeAnimator>();
        World.Add(canvas);
        Host.Step();
    }

    [Fact]
    public void CoversCallsBackAndUncovers()
    {
        Assert.False(fade.IsShowed);
        Assert.Same(fade, FadeAnimator.Instance);
        fade.Show(new Color(1, 0, 0, 0), () => calls++);
        Host.RunFor(0.45);
        Assert.Equal(0, calls);
        Host.RunFor(0.1);
        Assert.Equal((1, 1f), (calls, fade.Alpha));
        fade.Hide();
        Host.RunFor(0.55);
        Assert.Equal((1, false), (calls, fade.IsShowed));
    }

    [Fact]
    public void ARunSinksIntoOneColourAfterTheOther()
    {
        FogScreenEffect.Add(World.Add(MakeCanvas()));
        Host.Step();
        var fog = FogScreenEffect.INSTANCE!;
        fog.Show(0.5f, new(1, 0, 0, 0), () => calls++);
        Host.RunFor(0.6);
        fog.Show(1, new(0, 0, 1), () => calls++);
        Host.RunFor(0.5);
        // The second call is only halfway, so just the first callback has run. The cover stays
        // opaque while its colour moves from red to blue, which leaves red near 0.5.
        Assert.Equal((1, 1f), (calls, fog.Alpha));
        Assert.InRange(fog.SceneObject.Get<Image>()!.Color.R, 0.4f, 0.6f);
        fog.Hide(0.5f, () => calls += 10);
        Host.RunFor(0.6);
        // 1 from the first colour and 10 from hiding. The second colour was interrupted at its
        // half, so its callback adds nothing.
        Assert.Equal((11, false), (calls, fog.IsShowed));
    }

    [Fact]
    public void TheCallbackMayStartTheNextFade()
    {
        fade.Show(() => fade.Show(() => calls++));
        // Enough for two fades in a row, the second of which starts inside the callback of the
        // first.
        Host.RunFor(1.1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void AnInterruptedFadeCallsNobody()
    {
        fade.Show(() => calls += 10);
        Host.RunFor(0.2);
        fade.Show(() => calls++);
        Host.RunFor(0.6);
        fade.Show(() => calls += 100);
        fade.Hide();
        Host.RunFor(0.6);
        // Only the second fade was left to finish, so 1 is the whole sum. A 10 or a 100 in it
        // would come from an interrupted fade.
        Assert.Equal((1, false), (calls, fade.IsShowed));
        // Keys reach the screen again.
        Assert.False(FadeAnimator.HidesScreen);
    }

    [Fact]
    public void OnlyComesWhileTheGameRuns()
    {
        Clock.TimeScale = 0;
        fade.Show(() => calls++);
        Host.RunFor(1);
        Assert.Equal(0, calls);
        Clock.TimeScale = 1;
        Host.RunFor(0.6);
        Assert.Equal(1, calls);
        // Uncovering must work while the game stands still, unlike covering, which waited above
        // until time ran again.
        Clock.TimeScale = 0;
        fade.Hide();
        Host.RunFor(0.6);
        Assert.False(fade.IsShowed);
    }
}
