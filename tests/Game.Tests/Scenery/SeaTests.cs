/*
 * Puts one piece of scenery at a time into a simulated world, moves time on through Host and
 * checks the state that results. Tests that need a running line build a TestCourse, pass it to
 * Show and then call Play. Where a test loops over two runs, the second pass shows that nothing is
 * left over from the first; Retry is one way to get from one run to the next. The eagle, wave and
 * underwater tests build no level and work with World and Host alone.
 */
using static Segno.Game.GameCharacter.DIRECTION;

namespace Segno.Game.Tests;

/// <summary>Tests water and the scenery on and beside it.</summary>
public class SeaTests : RunTest
{
    [Fact]
    public void ABoatTakesTheLinesPlaceAndGivesItBackAtTheNextReset()
    {
        Show(new TestCourse(9, 2, 3, 4).Add(1, thing =>
        {
            // The checks below read world angles, so a boat that set its turn relative to this
            // parent would come out 45 degrees off.
            thing.Transform.LocalEulerAngles = new(0, 45, 0);
            new SceneObject("Boat", thing).Add<YachtController>();
        }));
        var boat = World.Find<YachtController>()!;
        // Taken once, before the first run, so a boat that drifted a little in each run would fail
        // in the second.
        var mooring = boat.Transform.Position;
        Renderer[] Seen() => [.. Line.HeroObject.SceneObject.FindAll<Renderer>().Where(static renderer => renderer.IsEnabled)];
        for (var run = 0; run < 2; run++)
        {
            Play();
            var look = Seen();
            Assert.NotEmpty(look);
            Assert.True(Host.RunUntil(() => Level.CurrentTime > 1.5, 3));
            boat.StartAnimation();
            // The boat keeps the offset it had when it started, so the later check subtracts this
            // instead of expecting it exactly on the line.
            var apart = boat.Transform.Position - Line.GetPosition;
            Assert.Empty(Seen());
            foreach (var (time, turn) in new[] { (1.9, 45), (2.5, -45) })
            {
                Host.RunUntil(() => Level.CurrentTime > time, 3);
                Line.direction = turn > 0 ? RIGHT : LEFT;
                Host.Step(2);
                // DeltaAngle gives a signed turn, so a yaw of 315 compares as -45.
                Assert.Equal(turn, Maths.DeltaAngle(0, boat.Transform.EulerAngles.Y), 0.1f);
                // The boat receives the line's position at the end of each frame, so it can be slightly behind.
                Assert.Equal(0, (boat.Transform.Position - Line.GetPosition - apart).Length(), 0.3f);
            }

            Retry();
            Assert.Equal(look, Seen());
            Assert.Equal(mooring, boat.Transform.Position);
        }

        // Here the level is unloaded with the boat still under way and no reset before it; the
        // line must be visible again all the same.
        boat.StartAnimation();
        Level.UnloadResources();
        Host.Step();
        Assert.NotEmpty(Seen());
    }

    /// <summary>
    /// Assigning the line's direction is what sets off a splash, as no frame passes between the
    /// assignment and the check. The last two rows assign RIGHT twice, so a repeated value must
    /// splash too once splashes are allowed.
    /// </summary>
    [Fact]
    public void TurnsSplashToTheirSideOnlyWhileTheSceneAllowsIt()
    {
        Show(new TestCourse(9, 2)
            .Add(1, thing => thing.Add<WaterSplashEffect>(effect => effect.splashes = [AddSplash(thing, "Left"), AddSplash(thing, "Right")])));
        var effect = World.Find<WaterSplashEffect>()!;
        Play();
        foreach (var (isAllowed, turn, expected) in new[] { (false, LEFT, ""), (true, LEFT, "Left"),
            (true, RIGHT, "Right"), (true, STRAIGHT, ""), (false, RIGHT, ""), (true, RIGHT, "Right") })
        {
            if (isAllowed) effect.AllowSplashes();
            else effect.DisableSplashes();
            // Without this, a splash from the row before would still be playing and would be
            // counted for this turn.
            foreach (var splash in effect.splashes) splash.Stop(clear: true);
            Line.direction = turn;
            Assert.Equal(expected, string.Concat(effect.splashes.Where(static splash => splash.IsPlaying).Select(static splash => splash.SceneObject.Name)));
        }

        Assert.Equal(Line.GetPosition, effect.splashes[1].Transform.Position);
    }

    [Fact]
    public void ConesJumpAtTheirTimesAndCatchUpBehindACrown()
    {
        Show(new TestCourse(9, 2).Add(1, thing => thing.Add<SpeakerMembran>(cone =>
        {
            cone.timings = [0.5f, 1];
            cone.duration = 0.1f;
            cone.endScaleValue = new(2);
        })));
        var cone = World.Find<SpeakerMembran>()!;
        // The level is not being played yet, so a full second, longer than the first timing, must
        // leave the cone at rest.
        Host.RunFor(1);
        Assert.Equal(1, cone.Transform.LocalScale.X);
        for (var run = 0; run < 2; run++)
        {
            Play();
            foreach (var beat in cone.timings)
            {
                Assert.True(Host.RunUntil(() => cone.Transform.LocalScale.X > 1.5f, 2));
                // The jump lasts 0.1 seconds, so the scale must pass 1.5 within about that time
                // after the beat. The wait that follows ends at 0.62 + 0.3 = 0.92 at the latest,
                // give or take a frame, which is still before the second beat at 1.
                Assert.InRange(Level.CurrentTime, beat, beat + 0.12f);
                Host.RunFor(0.3);
                Assert.Equal(1, cone.Transform.LocalScale.X);
            }

            Retry();
        }
    }

    [Fact]
    public void ANoteIsLitFromItsTimeToTheNextReset()
    {
        Material dark = new(Shaders.Diffuse, "Dark"), bright = new(Shaders.Unlit, "Bright");
        Show(new TestCourse(9, 2).Add(1, thing =>
        {
            thing.Dress("Cube", dark);
            thing.Add<Note>(note =>
            {
                note.TriggerTime = 0.5f;
                note._renderer = thing.Get<MeshRenderer>();
                note.disabledMat = dark;
                note.enabledMat = bright;
                note.enabledColor = new(1, 0, 0);
            });
        }));
        var look = World.Find<Note>()!._renderer!;
        Play();
        Assert.Equal(("Dark", Color.Clear), (look.SharedMaterial.Name, look.OwnColor));
        // Runs past the trigger time of 0.5, after which both the material and the renderer's own
        // colour must have changed.
        Host.RunFor(0.8);
        Assert.Equal(("Bright", new Color(1, 0, 0)), (look.SharedMaterial.Name, look.OwnColor));
        Level.StopLevel();
        Level.Reset();
        Assert.Equal("Dark", look.SharedMaterial.Name);
    }

    /// <summary>
    /// With no points the eagles must stay where they are; one and five points cover a single leg
    /// and a longer way.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void AStartledEagleFliesToItsLastPointAndIsBackAtAReset(int count)
    {
        Transform[] points = [.. Enumerable.Range(1, count).Select(static i => World.Add(new SceneObject("Point")).Transform)];
        // The points lie at depths 5, 10, 15 and so on, so the last one is at 5 * count, which is
        // 0 for no points.
        foreach (var (i, point) in points.Index()) point.Position = new(0, 0, 5 * i + 5);
        var group = World.Add(new SceneObject("Group"));
        var eagles = Enumerable.Range(0, 2)
            .Select(_ => new SceneObject("Eagle", group).Add<EagleMovement>(bird => (bird.eagleSpeed, bird.targets) = (10, [.. points]))).ToArray();
        group.Add<EagleTriggerController>();
        // The trigger names just the first eagle; the second must be set off through the group
        // they share.
        var trigger = new SceneObject("Trigger", group).Add<EagleTrigger>(made => made.eagleScript = eagles[0]);
        Host.Step(2);
        for (var flight = 0; flight < 2; flight++)
        {
            trigger.PlayEagle();
            Host.RunFor(0.2);
            // The eagles leave one after the other: after 0.2 seconds the first is on its way and
            // the second still waits.
            Assert.Equal((count > 0, false), (eagles[0].Transform.Position.Z > 0, eagles[1].Transform.Position.Z > 0));
            // The longest way is 25 units, which takes 2.5 seconds at speed 10, so 4 seconds leave
            // room for the late starter.
            Host.RunFor(4);
            Assert.All(eagles, eagle => Assert.Equal(5 * count, eagle.Transform.Position.Z, 0.01f));
            LevelBase.LevelResetedEvent.Raise(null!);
            Host.Step(2);
            Assert.All(eagles, static eagle => Assert.Equal((default, 10), (eagle.Transform.Position, eagle.eagleSpeed)));
        }
    }

    [Fact]
    public void RingsRunOverWaterInFacets()
    {
        var sea = World.Add(new SceneObject("Sea")).Dress("Grid 4", new(Shaders.Water));
        sea.Add<PolyWater>(static water =>
        {
            water.WaveSpeed = 0.5f;
            water.WaveHeight = 0.3f;
            water.WavePattern = 0.8f;
        });
        var still = sea.Get<MeshRenderer>()!.Mesh;
        Host.RunFor(1.3);
        var mesh = sea.Get<MeshRenderer>()!.Mesh;
        // One vertex for each triangle index means that no two triangles share a corner, which
        // gives the flat facets.
        Assert.Equal(still.Triangles.Count, mesh.Vertices.Count);
        var (turned, corner) = (Clock.Time * 0.5, mesh.Vertices[7]);
        var away = Vector3.Distance(corner with { Y = 0 }, new(2, 0, 2));
        // The height is WaveHeight times the sine of a count of full turns: distance from the
        // centre (2, 0, 2) divided by WavePattern, plus time multiplied by WaveSpeed. A corner 0.8
        // units further out is thus one whole ring further on, and a ring repeats every 2 seconds.
        Assert.Equal(0.3f * MathF.Sin((float)((away / 0.8 + turned) * Math.Tau)), corner.Y, 0.001f);
        // The waves must go into a mesh of their own; the one the sea started with stays flat.
        Assert.All(still.Vertices, static vertex => Assert.Equal(0, vertex.Y));
    }

    [Fact]
    public void TheViewIsUnderWaterOnlyWhileTheEffectIsOn()
    {
        var lens = World.Add(new SceneObject("Lens") { Tag = "MainCamera" }).Add<Camera>();
        var dive = World.Add(new SceneObject("Dive")).Add<UnderwaterEffect>(static effect => effect.m_UnderwaterShader = Shaders.Underwater);
        // The effect is given no camera, yet two passes appear on the lens, one offset along each
        // axis.
        Assert.Equal([new(0.3f, 0, 0, 0), new(0, 0.3f, 0, 0)], lens.Effects.Select(static pass => pass.GetVector("offsets")));
        dive.SceneObject.IsActive = false;
        Assert.Empty(lens.Effects);
    }

    private void Retry()
    {
        Level.StopLevel();
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Host.Step(2);
    }

    /// <summary>
    /// Neither starting by itself nor looping, a splash can be playing only because the effect
    /// started it.
    /// </summary>
    private static ParticleSystem AddSplash(SceneObject parent, string name) =>
        new SceneObject(name, parent).Add<ParticleSystem>(static splash => (splash.PlaysOnAwake, splash.IsLooping) = (false, false));
}
