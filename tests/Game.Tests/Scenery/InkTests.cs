/*
 * Builds cameras, figures and mirrors on the stage that the base class sets up, lets the host run,
 * and checks where things appear and which state is left. The camera tests compare the same world
 * point before and after an effect, or record values in `BeforeDrawing`, since some settings hold
 * only while a camera draws. The figure and piece tests set a starting state, play for a known
 * time and compare the result with numbers worked out from the clip lengths or angles. Several
 * tests also undo the effect and expect the first state again.
 */
namespace Segno.Game.Tests;

/// <summary>Tests a split view of the world, figures that move with the song, and scenery in the style of ink drawings.</summary>
public class InkTests : StageTest
{
    /// <summary>
    /// The rectangle is clipped to the screen: x from -0.25 with a width of 0.5 leaves 0 to 0.25,
    /// and 0.5 with a width of 1 leaves 0.5 to 1. In the last row nothing would remain, as the cut
    /// begins at the right edge, so the camera keeps the whole screen.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1, 0, 0, 1, 1)]
    [InlineData(-0.25f, 0, 0.5f, 1, 0, 0, 0.25f, 1)]
    [InlineData(0.5f, 0.5f, 1, 1, 0.5f, 0.5f, 0.5f, 0.5f)]
    [InlineData(1, 0, 0.5f, 1, 0, 0, 1, 1)]
    public void ACutLeavesEverythingWhereItWas(float x, float y, float width, float height, float left, float low, float wide, float high)
    {
        var camera = Camera.Main!;
        var thing = camera.Transform.Position + camera.Transform.Forward * 20 + new Vector3(3, 2, 0);
        var before = camera.WorldToScreen(thing);
        offsetCam.SetScissorRect(camera, new(x, y, width, height));
        Assert.Equal(new(left, low, wide, high), camera.Viewport);
        // A smaller viewport alone would squeeze the picture into it, so the projection has to
        // change with it for the point to stay in place.
        Assert.True(Vector3.Distance(before, camera.WorldToScreen(thing)) < 0.02f);
    }

    [Fact]
    public void AMirroredCameraIsItselfAgainAfterwards()
    {
        var camera = Camera.Main!;
        // A point in the middle of the view has 1 - x equal to x and could not show a mirrored
        // picture, so this one is moved along x.
        var thing = camera.Transform.Position + camera.Transform.Forward * 20 + new Vector3(3, 0, 0);
        var before = camera.WorldToViewport(thing);
        var effect = camera.SceneObject.Add<offsetCam>(static effect => effect.mirror = true);
        Host.Step();
        Assert.Equal(1 - before.X, camera.WorldToViewport(thing).X, 0.001f);
        effect.IsEnabled = false;
        Assert.Equal(before, camera.WorldToViewport(thing));
    }

    [Fact]
    public void OneCameraSeesItsOwnFogAndTheOthersThatOfTheWorld()
    {
        SceneLook.IsFogOn = true;
        SceneLook.FogStart = 10;
        SceneLook.FogEnd = 90;
        var seen = new List<(bool, float)>();
        var other = World.Add(new SceneObject("Other")).Add<Camera>(static camera => camera.Order = 1);
        other.SceneObject.Add<CameraRenderSettings>(static look => look.fogEndDistance = 30);
        // The fog settings are shared by all cameras, so they are read at the moment when each
        // camera is about to draw. `Order` puts the second camera after the main one, which fixes
        // the order of the list.
        foreach (var camera in new[] { Camera.Main!, other }) camera.BeforeDrawing += () => seen.Add((SceneLook.IsFogOn, SceneLook.FogEnd));
        Host.Step();
        Assert.Equal([(true, 90), (false, 30)], seen);
        // The second camera drew last, so its fog would remain here if the shared values were not
        // put back.
        Assert.Equal((true, 10, 90), (SceneLook.IsFogOn, SceneLook.FogStart, SceneLook.FogEnd));
    }

    [Fact]
    public void ASplitPictureIsWholeForPanelsAndOnceTheCutHasGone()
    {
        var main = CameraHolder.INSTANCE!.MainCamera;
        var cut = World.Add(new SceneObject("Cut"));
        cut.Add<Camera>();
        cut.Add<SplitView>(static split => split.Kept = new(0, 0, 0.5f, 1));
        var drawn = 0f;
        main.BeforeDrawing += () => drawn = main.Viewport.Width;
        Host.Step(2);
        Assert.Equal(0.5f, drawn);
        // The narrow viewport is used only while the camera draws. Otherwise it covers the whole screen, because other components use it to find
        // positions there.
        Assert.Equal(1, main.Viewport.Width);

        // While the picture is blurred, the main camera draws at full width and the camera of the
        // cut is off. Sharpening has to bring back both halves.
        var blur = main.SceneObject.Get<BlurEffect>()!;
        blur.Blur(0);
        Host.Step(2);
        Assert.Equal((1, false), (drawn, cut.Get<Camera>()!.IsEnabled));
        blur.Sharpen(0);
        Host.Step(2);
        Assert.True(main.SceneObject.Get<offsetCam>()!.IsEnabled && cut.Get<Camera>()!.IsEnabled);

        // The main camera's `offsetCam` is there for the cut, so it has to go when the cut is
        // destroyed.
        cut.Destroy();
        Host.Step(2);
        Assert.Equal(1, drawn);
        Assert.Null(main.SceneObject.Get<offsetCam>());
    }

    /// <summary>
    /// The clips last 1, 2 and 0.5 seconds, 3.5 together, and one extra loop makes 7. In the third
    /// row, 5 seconds are 1.5 into the second pass, so "Two" has played 0.5 of its 2 seconds, a
    /// share of 0.25. In the last row, 4 is past the end, so the last clip stands at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 3.5f, 0.5f, "One", 0.5f)]
    [InlineData(0, 3.5f, 1.5f, "Two", 0.25f)]
    [InlineData(1, 7, 5, "Two", 0.25f)]
    [InlineData(0, 3.5f, 4, "Three", 1)]
    public void AFigureThatComesLateStandsWhereTheSongIs(int loops, float length, float late, string state, float share)
    {
        var figure = World.Add(new SceneObject("Figure"));
        var animator = figure.Add<Animator>(static made =>
            made.States = Clips.States(Clips.Once("One", 1), ("play", 1, Clips.Once("Two", 2)), ("play", 2, Clips.Once("Three", 0.5f))));
        var play = figure.Add<TimeVireoAnimator>(made =>
        {
            made.TriggerTime = 10;
            made.loopCount = loops;
            made.animParams = [.. new[] { "One", "Two", "Three" }.Select(static name => new TimeVireoAnimator.AnimParams { animName = name })];
        });
        var ends = 0;
        play.OnAnimEnded.Add(() => ends++);
        var level = new SceneObject("Level").Add<LevelBase>();
        play.Init(level);
        play.UpdateTime(10 + late, initTrigger: true);
        // The level has not started yet, so these 0.4 seconds must not move the figure on from the
        // place that `UpdateTime` gave it.
        Host.RunFor(0.4);
        Assert.Equal((length, state, share), (play.animDuration, animator.CurrentState, animator.NormalizedTime));
        Assert.Equal(late > length ? 1 : 0, ends);

        // Once the level starts, the figure plays what is left. The end is counted once in total,
        // also for the figure that came after its end.
        level.OnStart.Raise();
        Host.RunFor(length - late + 0.1);
        Assert.Equal(("Three", 1, false), (animator.CurrentState, ends, play.isPlaying));
        play.ResetAnimation();
        Assert.Equal(("One", 1), (animator.CurrentState, animator.Speed));
    }

    /// <summary>
    /// A single number starts no fade, so alpha stays at 1. A part that is not a number does not
    /// spoil the others: "0,x,1" ends like "0,1".
    /// </summary>
    [Theory]
    [InlineData("0.5", 1, 1)]
    [InlineData("0,x,1", 0, 1)]
    [InlineData("0,1", 0, 1)]
    public void AFadeInOneTextNeedsTwoNumbers(string text, float alpha, float usual)
    {
        var picture = World.Add(new SceneObject("Picture")).Add<SpriteRenderer>();
        var fade = picture.SceneObject.Add<SpriteRendererExtended>();
        fade.PlaySpriteAlphaTween(text);
        Host.RunFor(1.1);
        Assert.Equal(alpha, picture.Color.A);
        fade.ResetTweens();
        Assert.Equal(usual, picture.Color.A);
    }

    [Fact]
    public void TwistedPiecesTurnBackIntoTheirPose()
    {
        var path = World.Add(new SceneObject("Path"));
        var twist = path.Add<TwistedPathController>();
        var piece = new SceneObject("Piece", path).Add<LocalRotAnimator>(static turn =>
        {
            turn.Local = true;
            turn.EndValueType = AnimationEndValueType.NEW;
            turn.RotateModeValue = RotateMode.Fast;
            turn.ReinitOnStart = true;
            turn.duration = 0.2f;
        });
        piece.Transform.LocalEulerAngles = new(30, 45, 10);
        Host.Step();
        // The end state is taken while the piece still has its pose. The start state then negates
        // x and z and keeps y: 30 becomes 330 and 10 becomes 350.
        twist.SetEndState();
        twist.SetStartState();
        Assert.True(Vector3.Distance(new(330, 45, 350), piece.Transform.LocalEulerAngles) < 0.1f);
        piece.StartAnimation();
        Host.RunFor(0.3);
        Assert.True(Vector3.Distance(new(30, 45, 10), piece.Transform.LocalEulerAngles) < 0.1f);
    }

    [Fact]
    public void AMirrorRidesWithTheCameraAndIsHomeAfterEachRun()
    {
        var home = World.Add(new SceneObject("Home"));
        var mirror = new SceneObject("Mirror", home);
        var material = new Material(Shaders.Far);
        var eye = new SceneObject("Eye", home).Add<Camera>();
        var rides = mirror.Add<CameraMirror>(made =>
        {
            made.MirrorCamera = eye;
            made.MirrorMat = material;
            made.TextureSize = 256;
        });
        Host.Step();
        Assert.Equal((256, 51), (eye.Target!.Width, eye.Target.Height));
        Assert.Same(eye.Target, material.Texture);

        rides.RestartObstacle();
        Assert.Same(home, mirror.Parent);
        // The fog changes before the start, which is when the mirror's camera takes it as its
        // background.
        SceneLook.FogColor = Color.White;
        rides.StartObstacle();
        Assert.Same(CameraHolder.INSTANCE!.CameraContainer, mirror.Parent);
        Assert.Equal(Color.White, eye.Background);
        LevelBase.LevelUnloadedEvent.Raise(new SceneObject("Level").Add<LevelBase>());
        Assert.Same(home, mirror.Parent);
    }
}
