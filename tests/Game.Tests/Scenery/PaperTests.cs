/*
 * Checks props that turn, roll or unfold like paper, along with a ball, an arch and a lamp from
 * the same scenery. Most tests build a few parts, start the component by a call or by a level time
 * and compare angles and positions with a time at which some parts are done and others have not
 * begun. Many of them then reset the prop and repeat the steps, since a run can be played again
 * and each fold has to begin at the stored start. Only the background and the lamp need a shown
 * level.
 */
using static Segno.Game.PaperCutBackground;

namespace Segno.Game.Tests;

/// <summary>Tests scenery that folds like paper.</summary>
public class PaperTests : RunTest
{
    /// <summary>
    /// Short of 180 degrees, so the shortest way to it has one clear direction and the angle reads
    /// back as 170.
    /// </summary>
    private static readonly Quaternion Folded = Maths.FromEuler(new(0, 0, 170));

    [Fact]
    public void AGroundTurnsOverInAWaveThatALateStartCatchesUpWith()
    {
        var ground = new SceneObject("Ground");
        // The wave depends only on the horizontal distance, so the height of the triangles does not matter.
        var (near, far) = (ground.Part("Triangle near", new(10, 5, 0)).Transform, ground.Part("Triangle far", new(0, 0, -40)).Transform);
        // Its name lacks the prefix given below, so the wave must leave it alone.
        var frame = ground.Part("Frame", new(1, 0, 0)).Transform;
        var wave = World.Add(ground).Add<PaperGround>(static made =>
        {
            made.animationHolderName = "Triangle";
            made.TriggerTime = 7;
            made.moveY = 2;
            made.endRotQuaternion = Folded;
        });
        for (var run = 0; run < 2; run++)
        {
            // The call comes 2.5 s after the trigger time. The near triangle, 10 units away, must
            // be well into its turn at once, while the far one, 40 units away, still waits.
            wave.UpdateTime(9.5f, false);
            Host.Step();
            // `moveY` is the height to reach, not a distance to add: the near triangle goes from 5
            // to 2, not to 7.
            Assert.Equal((2f, 0f), (near.LocalPosition.Y, far.LocalPosition.Y));
            Assert.InRange(near.LocalEulerAngles.Z, 60, 160);
            Host.RunFor(4);
            Assert.Equal((2f, 170f), (far.LocalPosition.Y, MathF.Round(far.LocalEulerAngles.Z)));
            wave.ResetAnimation();
            Assert.Equal((new Vector3(10, 5, 0), Quaternion.Identity, new Vector3(1, 0, 0)), (near.LocalPosition, near.LocalRotation, frame.LocalPosition));
        }
    }

    [Fact]
    public void ABackgroundFoldsPartByPartUntilTheFirstOneLies()
    {
        Show(new TestCourse(9, 2, 4).Add(0, static place =>
        {
            PaperCutPart[] parts = [.. new[] { 1f, 1.2f, 8 }
                .Select(time => new PaperCutPart(place.Part("Paper", default).Transform, time, Folded, Quaternion.Identity))];
            place.Add<PaperCutBackground>(made =>
            {
                made.TriggerTime = 0.5f;
                made.RotationPartSpeed = 8;
                made.paperParts = parts;
            });
        }));
        var paper = World.Find<PaperCutBackground>()!;
        Assert.False(paper.isPlaying);
        Play();
        Assert.True(Host.RunUntil(() => Level.CurrentTime > 0.9f, 3));
        // The background plays from 0.5 s on, but its first part has its turn only at 1 s.
        Assert.Equal((true, "0 0 0"), (paper.isPlaying, Angles()));
        Assert.True(Host.RunUntil(() => !paper.isPlaying, 3));
        // Playing ends when the first part lies flat. The second, 0.2 s behind, is still a little
        // short of that, and the third would start only at 8 s.
        Assert.Matches("^1(69|70) 1[4-7]. 0$", Angles());
        Level.StopLevel();
        Level.Reset();
        Assert.Equal("0 0 0", Angles());

        // Simulates a run that continues after this moment.
        paper.UpdateTime(1.1f, true);
        // 1.1 s lies between the times of the first two parts, so only the first one is given an
        // angle.
        Assert.Matches("^1[4-6]. 0 0$", Angles());

        string Angles() => string.Join(' ', paper.paperParts.Select(static part => MathF.Round(part.transform.EulerAngles.Z)));
    }

    [Fact]
    public void AStripRollsOverPartByPart()
    {
        var strip = new SceneObject("Strip");
        for (var i = 0; i < 3; i++) strip.Part("Sheet", new(0, 0, i)).Part("Fold", default);
        var roll = World.Add(strip).Add<PaperGroundRoll>(static made =>
        {
            made.animationHolderName = "Sheet";
            made.triggerTime = 10;
            made.rotateDuration = 0.5f;
            made.startRotQuaternion = Folded;
        });
        roll.Init();
        // Each sheet starts when the one before it has finished: 10, 10.5 and 11 with a duration
        // of 0.5.
        Assert.Equal([10, 10.5f, 11], strip.FindAll<LocalRotAnimator>().Select(static part => part.TriggerTime));
        Assert.All(strip.Children, static sheet => Assert.Equal(Folded, sheet.Transform.LocalRotation));
    }

    [Theory]
    [InlineData(0, false, 1)]
    [InlineData(1, true, 0.5f)]
    [InlineData(7, true, 1)]
    public void ATrailUnfoldsBehindWhatPassesIt(float ahead, bool isShown, float size)
    {
        var line = new SceneObject("Line");
        line.Solid("Cube", default, Vector3.One, new(Shaders.Diffuse)).Add<PaperPiece>(static piece => piece.endQuaternion = Maths.FromEuler(new(0, 0, 90)));
        var bird = World.Add(new SceneObject("Bird")).Transform;
        bird.Position = new(0, 0, ahead);
        var trail = World.Add(line).Add<PaperLine>(made => made.target = bird);
        trail.StartLine();
        Host.Step();
        var piece = line.Children[0];
        Assert.Equal((isShown, new Vector3(size)), (piece.Get<MeshRenderer>()!.IsEnabled, piece.Transform.LocalScale));
        // Angle and size grow together: at half size the piece stands at 45 of its 90 degrees.
        if (isShown) Assert.Equal(90 * size, piece.Transform.LocalEulerAngles.Z, 0.1f);
        trail.ClearLine();
        Host.Step();
        Assert.False(piece.Get<MeshRenderer>()!.IsEnabled);
    }

    [Fact]
    public void FlapsOpenOneAfterTheOtherAndEachTimeFromTheStart()
    {
        var row = new SceneObject("Row");
        var flaps = Enumerable.Range(0, 2).Select(_ => row.Part("Flap", default).Transform).ToArray();
        var opening = row.Add<PaperLineOpening>(made => made.parts = [.. flaps.Select(static flap => new PaperLineOpening.PaperPart(flap, Folded, 1))]);
        World.Add(row);
        for (var run = 0; run < 2; run++)
        {
            // In the second pass the flaps are still open from the first one. The same angles come
            // out only if the call puts them back first.
            opening.Play();
            Host.RunFor(1.4);
            Assert.Equal(170, flaps[0].LocalEulerAngles.Z, 0.1f);
            // The first flap is done, the second is on its way.
            Assert.InRange(flaps[1].LocalEulerAngles.Z, 20, 150);
        }

        opening.Restart();
        Assert.All(flaps, static flap => Assert.Equal(Quaternion.Identity, flap.LocalRotation));
    }

    [Fact]
    public void AnArchOpensOnlyOnce()
    {
        var arch = World.Add(new SceneObject("Arch"));
        var animator = arch.Add<Animator>(static made =>
            made.States = new() { Default = "idle", States = { new("idle", new()), new("Open", new()), new("Opened", new()) } });
        var paper = arch.Add<PaperArc>(made => made.animator = animator);
        Expect(paper.Stop, "idle 0");
        Expect(paper.SetToEndAnimationState, "Opened 2");
        // An arch that is already open ignores the call. Only after a stop does it open with its
        // animation again.
        Expect(paper.Play, "Opened 2");
        Expect(paper.Stop, "idle 0");
        Expect(paper.Play, "Open 1");

        // Checks the animator's state together with the number behind it: 0 for idle, 1 for
        // opening and 2 for opened.
        void Expect(Action call, string expected)
        {
            call();
            Assert.Equal(expected, $"{animator.CurrentState} {animator.GetInt("playState")}");
        }
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.005f)]
    public void ABallFliesAsFastAtEveryPhysicsStep(float step)
    {
        Clock.PhysicsStep = step;
        var thing = World.Add(new SceneObject("Ball"));
        thing.Transform.Position = new(1, 2, 3);
        var body = thing.Add<Body>(static body => (body.UsesGravity, body.Mass) = (false, 2));
        var ball = thing.Add<PaperBall>(static made => made.force = new(0, 0, 500));
        Host.RunFor(0.2);
        Assert.Equal(3, thing.Transform.Position.Z);
        ball.Play();
        Host.RunFor(0.2);
        // The force works like one step of 0.02 s, whatever the real step is: 500 * 0.02 / 2 = 5.
        // Applied for a single step of 0.005 s it would give only 1.25.
        Assert.Equal(5, body.Velocity.Z, 0.01f);
        ball.Stop();
        Host.RunFor(0.2);
        Assert.Equal(new Vector3(1, 2, 3), thing.Transform.Position);
    }

    [Fact]
    public void ALampShinesOverTheHeadUntilItIsPutBack()
    {
        Show(new TestCourse(9, 2));
        var lamp = new SceneObject("Lamp");
        var light = lamp.Part("Light", new(7, 0, 0)).Add<Light>();
        var holder = World.Add(lamp).Add<PaperHeadLight>(made =>
        {
            made.pointLight = light;
            made.LightPower = 3;
            made.LightPowerUpDuration = 0.5f;
        });
        for (var run = 0; run < 2; run++)
        {
            Assert.Equal((0f, new Vector3(7, 0, 0)), (light.Intensity, light.Transform.LocalPosition));
            holder.Play();
            Host.RunFor(1);
            // After 1 s the power-up of 0.5 s is over. The light has left its place in the lamp
            // and hangs 2 units above the line.
            Assert.Equal((3f, Line.GetPosition + new Vector3(0, 2, 0)), (light.Intensity, light.Transform.Position));
            // The next pass begins by checking that the light is dark and back in its place.
            holder.Reset();
        }
    }
}
