/*
 * Checks components that change the running game at a given moment or at random. Moments are
 * mostly set off with ForceTrigger instead of waiting for their time, and the tests then compare
 * the state before, during and after the effect. Show prepares a course where a test needs the
 * line, and objects added to the world get their settings in the callback of Add. Several tests
 * interrupt an effect on purpose, since a leftover animation would spoil the next one.
 */
namespace Segno.Game.Tests;

/// <summary>Tests objects that drift at random, and effects that change the line, the light and the image.</summary>
public class ChaosTests : RunTest
{
    [Fact]
    public void CubesComeHomeExactlyAndANewDriftIsNotCutShort()
    {
        var group = new SceneObject("Cubes");
        for (var i = 0; i < 4; i++) new SceneObject("Cube", group).Transform.LocalPosition = new(i, 0, 0);
        var cubes = World.Add(group).Add<ChaosCubesAnim>(static drift => drift.moveDiff = new(0, 8, 0));
        var home = Look();
        cubes.StartAnim();
        Host.RunFor(0.6);
        Assert.All(Look().Zip(home), static pair => Assert.NotEqual(pair.First, pair.Second));
        cubes.StopAnim();
        Host.RunFor(0.3);
        // The new drift starts while the cubes are still on their way home. If the old return went
        // on, it would be over by the next check and the cubes would be at home.
        cubes.StartAnim();
        Host.RunFor(0.4);
        Assert.NotEqual(home, Look());
        cubes.StopAnim();
        Host.RunFor(0.6);
        // The return ends exactly on the first positions and angles, so repeated drifts cannot add
        // up to an error.
        Assert.Equal(home, Look());

        (Vector3, Vector3)[] Look() => [.. group.Children.Select(static cube => (cube.Transform.LocalPosition, cube.Transform.LocalEulerAngles))];
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)]
    public void OneToyAtATimeAndNeverTheSameAgain(int count)
    {
        var table = new SceneObject("Table");
        for (var i = 0; i < count; i++) _ = new SceneObject($"{i}", table);
        var choice = World.Add(table).Add<EnableRandomObjectScript>();
        // Adding the component hides all toys, so none is seen before the first choice.
        Assert.DoesNotContain(table.Children, static toy => toy.IsActive);
        // The step of the loop stores the index just chosen for the next round. It starts at −1,
        // which no toy has.
        for (var (i, last) = (0, -1); i < 30; i++, last = choice.currentIndex)
        {
            choice.EnableRandomObject();
            Assert.Equal(Math.Min(count, 1), table.Children.Count(static toy => toy.IsActive));
            // A single toy has to repeat itself, so the rule holds only from two toys on.
            if (count > 1) Assert.NotEqual(last, choice.currentIndex);
        }
    }

    /// <summary>
    /// The head starts at (1, 0, 5). An offset of 2 gives x = 3, and Trans_X_Y_Z adds (1, 1, 1),
    /// which gives (2, 1, 6). New_X and New_X_Y leave the other axes alone. The undefined type 9
    /// does not move the head, but the direction is still set.
    /// </summary>
    [Theory]
    [InlineData(TeleportType.offset_X, 3, 0, 5)]
    [InlineData(TeleportType.New_X, 7, 0, 5)]
    [InlineData(TeleportType.New_X_Y, 8, 9, 5)]
    [InlineData(TeleportType.New_Position, 1, 2, 3)]
    [InlineData(TeleportType.Trans_X_Y_Z, 2, 1, 6)]
    [InlineData((TeleportType)9, 1, 0, 5)]
    public void ATeleportMovesTheHeadAndSetsItsWay(TeleportType type, float x, float y, float z)
    {
        Show(new TestCourse(9, 8));
        var jump = World.Add(new SceneObject("Jump")).Add<TimePlayerTeleport>(jump =>
        {
            jump.type = type;
            jump.posXoffset = 2;
            jump.newX = 7;
            jump.newXY = new(8, 9);
            jump.newPosition = new(1, 2, 3);
            jump.transXYZ = new(1, 1, 1);
            jump.newDir = GameCharacter.DIRECTION.LEFT;
        });
        Host.Step();
        Line.HeroObject.Transform.Position = new(1, 0, 5);
        jump.ForceTrigger();
        Assert.Equal((new Vector3(x, y, z), GameCharacter.DIRECTION.LEFT, false),
            (Line.HeroObject.Transform.Position, Line.direction, jump.RetriggerOnCheckpoints));
    }

    [Theory]
    [InlineData(3.9f, "reset")]
    [InlineData(4.5f, "init")]
    [InlineData(3, "")]
    public void ARunThatGoesOnHearsWhetherAMomentIsStillToCome(float moment, string expected)
    {
        Show(new TestCourse(9, 8));
        var heard = "";
        var mark = World.Add(new SceneObject("Mark")).Add<TimeResetAnimator>(mark => mark.TriggerTime = moment);
        mark.OnReseted += () => heard += "reset";
        mark.OnInitTriggered += () => heard += "init";
        Host.Step();
        // The run goes on at 4. A moment at 4.5 is still to come and is prepared, one at 3.9 has
        // only just passed and is reset, and one at 3 hears nothing. In no case does the moment
        // count as triggered.
        LevelBase.LevelStartFromSavePosition.Raise(Level, 4);
        Assert.Equal((expected, false), (heard, mark.WasTriggered));
    }

    [Fact]
    public void ALampSwellsAndIsDarkAgainAfterAReset()
    {
        var lamp = World.Add(new SceneObject("Lamp"));
        var light = lamp.Add<Light>();
        var swell = lamp.Add<Moments.LightAnimator>(static swell => (swell.intensity, swell.intensityDuration) = (new(0.2f, 2), 0.5f));
        // The light takes the first value of the range at once, before anything is triggered.
        Assert.Equal(0.2f, light.Intensity);
        swell.ForceTrigger();
        Host.RunFor(0.25);
        Assert.InRange(light.Intensity, 0.5f, 1.9f);
        // The reset comes halfway through the swell. The light has to stay at 0.2 afterwards, so
        // the rest of the swell must not run on.
        swell.ResetAnimation();
        Host.RunFor(0.5);
        Assert.Equal(0.2f, light.Intensity);
    }

    [Fact]
    public void AFadeCoversTheRunAndTellsOnlyWhoeverStillRuns()
    {
        Show(new TestCourse(9, 8));
        Player.IsEnabled = false;
        var fades = new List<GamePlayFade>();
        // The test takes the place of the screen that shows the fade. It receives the request here
        // and calls Hidden itself, which reports that the game is covered.
        LevelsController.gamePlayFadeAnimatorShow += fades.Add;
        var told = 0;
        var fade = World.Add(new SceneObject("Fade")).Add<FadeTimeAnimator>(static fade =>
        {
            fade.showDuration = 0.2f;
            fade.hideDuration = 0.4f;
            fade.color = Color.White;
        });
        fade.onWillHide += () => told++;
        fade.ForceTrigger();
        // No run is being played yet, so the report must not be passed on. After Play the same
        // call counts, which makes told 1.
        fades[0].Hidden!();
        Assert.Equal((0.2f, 0.4f, Color.White, 0), (fades[0].ShowDuration, fades[0].HideDuration, fades[0].Color, told));
        Play();
        fades[0].Hidden!();
        Assert.Equal(1, told);
    }

    [Fact]
    public void EdgesBlendWithTheDepthOfTheLineAndGoWithTheirObject()
    {
        Show(new TestCourse(9, 8));
        var camera = World.Add(new SceneObject("Camera") { Tag = "MainCamera" }).Add<Camera>();
        // The effect fades between the depths 160 and 960, so it is at 50 % at 560.
        var edges = World.Add(new SceneObject("Edges")).Add<EdgeDetScrImport>(static edges =>
        {
            edges.grayScaleAnimEndZ = 1000;
            edges.percentOfRangeForColorToStartAppearing = 0.2f;
            edges.EObgn = 1;
            edges.EOend = 0;
        });
        // Before the range the amount is the start value 1 and behind it the end value 0. In
        // between it is linear: (560 − 160) / 800 = 0.5.
        foreach (var (depth, amount) in new[] { (100f, 1f), (560, 0.5f), (2000, 0) })
        {
            Line.HeroObject.Transform.Position = new(0, 0, depth);
            Host.Step();
            Assert.Equal(amount, camera.SceneObject.Get<EdgeDetection>()!.EdgesOnly, 0.001f);
        }

        // The effect sits on the camera, not on the object that controls it, so it has to be
        // removed when that object is switched off.
        edges.SceneObject.IsActive = false;
        Host.Step();
        Assert.Empty(camera.Effects);
    }
}
