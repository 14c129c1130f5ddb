/*
 * Runs whole levels on one short course and checks what moves or changes with their time: cars on
 * a path, taxis that carry the line, renderers that vanish at the end and a shaking camera.
 * ShowTraffic builds its car into the course before the level is shown, while AddTaxi adds a ride
 * to a world that already has the level. Reach then lets the run go on to a given second, where
 * the tests tap, pause, kill or stop. Several tests do two runs, so that anything left over from
 * the first one shows up in the second.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the traffic, the taxis and the lights of a motorway.</summary>
public class MotorwayTests : RunTest
{
    private const float Grip = 10;

    /// <summary>
    /// The test runner makes a new instance of the class for each test, so crowns and things added
    /// to the course do not reach the other tests.
    /// </summary>
    private readonly TestCourse course = new(9, 1, 2, 3, 4, 5, 7);

    [Fact]
    public void TrafficKeepsStepWithTheRunAndGoesHome()
    {
        var car = ShowTraffic();
        var start = car.Transform.Position;
        // The car skips every other point of its path. It starts halfway between the points at 0 and 2 s.
        Assert.Equal(new(3, 0, 10), start);
        for (var run = 0; run < 2; run++)
        {
            Play();
            Reach(3);
            // The car is 1 s ahead of the run: at 3 s it is where the path is at 4 s, which is z =
            // 40.
            Assert.Equal(40, car.Transform.Position.Z, 0.5f);
            // The points at odd seconds are 50 high. A height of 0 proves that the car skips them.
            Assert.Equal(0, car.Transform.Position.Y, 0.01f);
            App.Paused.Raise(true);
            var place = car.Transform.Position;
            Host.RunFor(1);
            Assert.Equal(place, car.Transform.Position);
            Level.ResumeLevel(0);
            Await(GameState.GAME_OVER, 20);
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
            Assert.Equal(start, car.Transform.Position);
        }

        Level.OnWillBeDisabled.Raise();
        // When the level goes away, the car returns to the place it was built at, not to its start
        // on the path.
        Assert.Equal(new(7, 0, 0), car.Transform.LocalPosition);
    }

    [Fact]
    public void TrafficIsWhereItWasAtTheCrownFromWhichARunGoesOn()
    {
        course.AddCrown(3.5f);
        var car = ShowTraffic();
        Play();
        Reach(4.5f);
        Line.HeroObject.Kill(null);
        Host.RunFor(1);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        var place = car.Transform.Position;
        // The crown lies at 3.5 s and the car is 1 s ahead, so it belongs near z = 45, not near
        // the 55 of the moment of the crash.
        Assert.InRange(place.Z, 41, 49);
        Play();
        Host.RunFor(0.5f);
        // Half a second is worth about 5 units, as the path covers 10 per second.
        Assert.InRange(car.Transform.Position.Z - place.Z, 3, 9);
    }

    [Fact]
    public void TheLineChangesFromTaxiToTaxiAndSteersEachAnew()
    {
        Show(course);
        var (first, second) = (AddTaxi(1.5f, 2.9f), AddTaxi(3, 5.5f));
        var calls = new List<string>();
        first.OnStartPlay.Add(() => calls.Add("start"));
        first.OnStopPlay.Add(() => calls.Add("stop"));
        // A taxi that has not started ignores the call and raises no event.
        first.Finish();
        Assert.Empty(calls);
        // From here on only the test taps, so each turn of a taxi has a known cause.
        Player.IsEnabled = false;
        for (var run = 0; run < 2; run++)
        {
            Play();
            Reach(1);
            Level.InvokeInput(false);
            Reach(1.5f);
            first.Play();
            Assert.True(Line.IsCarried && CameraFollower.NeedFollowByVehicle);
            // The player taps while the line moves into the taxi.
            Level.InvokeInput(false);
            Reach(2.1f);
            // A second start during the ride must not disturb it: the taxi still moves on to the
            // side below.
            first.Play();
            var x = first.HeroFollower.Position.X;
            Reach(2.5f);
            Assert.True(first.HeroFollower.Position.X > x + 2);
            // This tap reverses the sideways direction, so x falls from here on.
            Level.InvokeInput(false);
            x = first.HeroFollower.Position.X;
            Reach(2.85f);
            Assert.True(first.HeroFollower.Position.X < x - 2);
            // The first taxi lets go before the second one starts. The line passes from one to the
            // other without running on its own, so it is carried but not started.
            first.Stop();
            first.ReleaseHero();
            second.Play();
            Assert.Equal((true, false, true), (Line.IsCarried, Line.Started, CameraFollower.NeedFollowByVehicle));
            second.DisableInput = true;
            Reach(3.6f);
            x = second.HeroFollower.Position.X;
            Level.InvokeInput(false);
            Reach(4);
            // With its input disabled the taxi ignores the tap and keeps its direction.
            Assert.True(second.HeroFollower.Position.X > x + 2);
            // The first run leaves the taxi in the regular way, after which the line runs by
            // itself. The second is broken off during the ride, so the line must not start.
            if (run == 0) second.Finish();
            else Level.StopLevel();
            Assert.Equal(run == 0, Line.Started);
            Level.StopLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
            Assert.False(Line.IsCarried || CameraFollower.NeedFollowByVehicle);
            // Each taxi is back where it was placed, ready for the next run.
            Assert.Equal((course.PlaceAt(1.5f), course.PlaceAt(3)), (first.vehicleContainer.Position, second.vehicleContainer.Position));
        }

        Assert.Equal("start", calls[0]);
        Assert.Contains("stop", calls);
    }

    [Fact]
    public void WhatVanishesAtTheEndIsThereInTheNextRun()
    {
        course.Add(0, static thing => thing.Add<RaceEndingSetup>(static ending =>
        {
            ending.TriggerTime = 6;
            // Connects the event to a method of the same component by name, so the ending undoes
            // itself when it is reset.
            ending.OnReseted.Wire(ending, nameof(ending.ResetEnding));
        }));
        Show(course);
        Play();
        Reach(5.9f);
        // Collected while everything is visible. The same renderers are checked again after the
        // end and after the unloading.
        Renderer[] line = [.. Line.HeroObject.Head.FindAll<Renderer>(), .. Line.LiveLines.FindAll<Renderer>()];
        Assert.All(line, static part => Assert.True(part.IsEnabled));
        Reach(6.2f);
        Assert.All(line, static part => Assert.False(part.IsEnabled));
        Level.StopLevel();
        Level.UnloadResources();
        Host.Step(2);
        Assert.All(line, static part => Assert.True(part.IsEnabled));
    }

    [Fact]
    public void ABumpyRoadRocksTheViewWhileTheLineRuns()
    {
        Show(course);
        // The bumpy road gets no reference to this rig, so the rig has to be in the world before
        // the road starts to shake it.
        var rig = World.Add(MainScene.BuildWorld()).Find<CameraHolder>()!;
        var view = rig.CameraContainer.Transform;
        var road = World.Add(new SceneObject("Road")).Add<BumpyRoad>(static road =>
        {
            road.phase1 = new(4, 0, 0);
            road.phase2 = new(6, 0, 0);
            road.duration = 0.2f;
        });
        Play();
        Host.RunFor(0.2f);
        Assert.Equal(4, view.LocalEulerAngles.X, 0.5f);
        // At 0.37 s the second phase is nearly complete, as each one takes 0.2 s. The tolerance
        // covers the rest.
        Host.RunFor(0.17f);
        Assert.Equal(6, view.LocalEulerAngles.X, 0.5f);
        Level.StopLevel();
        var rest = view.LocalRotation;
        Host.RunFor(0.5f);
        Assert.Equal(rest, view.LocalRotation);
        road.StartSequence();
        // The sequence has just started when its road is destroyed, and it has to end with it
        // instead of moving the camera on.
        road.SceneObject.DestroyNow();
        rest = view.LocalRotation;
        Host.RunFor(0.5f);
        Assert.Equal(rest, view.LocalRotation);
    }

    private BezierCars ShowTraffic()
    {
        float[] times = [0, 1, 2, 3, 4, 5, 6];
        course.Add(0, thing =>
        {
            // The height alternates between 0 and 50 from point to point, so a car that used every
            // point would give itself away.
            var way = thing.Part("Way", default).Add<BezierPath>(path =>
                path.points.AddRange(times.Select(static time => new PathPoint { p1 = new(0, time % 2 * 50, time * 10), pointTime = time })));
            thing.Part("Car", new(7, 0, 0)).Add<BezierCars>(car =>
            {
                car.Path = way;
                car.zeroPoint = true;
                car.timeOffset = 1;
                car.Xoffset = 3;
            });
        });
        Show(course);
        return World.Find<BezierCars>()!;
    }

    /// <summary>
    /// Makes a taxi that takes the line at `from` and gives it back at `to`. These are points 0 and
    /// 2 of the path; the others lie 0.5 s after the entry and 1 s after the exit. The path runs
    /// 0.1 s (1 / Grip) ahead of the course.
    /// </summary>
    private LevelVehicleController AddTaxi(float from, float to)
    {
        var ride = World.Add(new SceneObject("Ride"));
        var taxi = ride.Part("Taxi", course.PlaceAt(from));
        var (way, lead, seat) = (Tools.CourseBuilder.Trace(ride.Part("Way", default),
            [from, from + 0.5, to, to + 1], time => course.PlaceAt((float)time + 1 / Grip)),
            ride.Part("Lead", default), taxi.Part("Seat", default));
        return taxi.Add<LevelVehicleController>(made =>
        {
            made.inOutPath = way;
            made.inBezierIndex = 0;
            made.outBezierIndex = 2;
            made.HeroFollower = lead.Transform;
            made.vehicleContainer = taxi.Transform;
            made.HeroPosition = seat.Transform;
            made.SledgeSpeed = Grip;
            made.HeroSpeed = TestCourse.Depth;
            made.lookAtRotSpeed = 8;
            made.SledgeLookAtPos = new(0, -1000, 0);
        });
    }

    /// <summary>
    /// Gives up after 10 s, so a run that died fails with its state in the message instead of
    /// hanging.
    /// </summary>
    private void Reach(float time) => Assert.True(Host.RunUntil(() => Level.CurrentTime >= time, 10), $"{time} s is not reached in {State}");
}
