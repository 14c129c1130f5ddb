/*
 * Builds the boat ride over the dark sea and what surrounds it: towers, buoys, lanterns, jellyfish
 * and splashes. SetSail moors the boat, starts it through a trigger, calls AddSplashes and lines
 * the way with towers and buoys. LightTheNight calls RaiseJellyfish for two bars, and GreetTheLine
 * calls Greet for each side. Times in seconds, such as `surfaces`, `sails` and `leaps`, decide
 * where things stand and when they move, and `course` turns a time into a place. The methods also
 * share the ground that `course` has reserved, so the order in which they run can decide which
 * object gets a spot.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The night on the sea, and the boat that takes the line on board.
internal sealed partial class DespacitoCourse
{
    private void SetSail()
    {
        var spot = course.On(sails);
        // The boat's parent is turned to the right by 45 degrees, because `YachtController` requires it. It rises with the line on the back of the whale.
        var rises = course.Root.Part("Rising water", default).Floats(leaps, (float)LeapSeconds / 2, 2, new(0, LeapHeight, 0), Ease.OutQuad);
        var harbour = new SceneObject("Harbour", rises);
        (harbour.Transform.LocalPosition, harbour.Transform.LocalEulerAngles) = (spot.Place, new(0, 45, 0));
        var boat = Yacht.Build(harbour, beat, paint);
        // The harbour's 45 degrees and this turn add up to the yaw of the spot, so the boat still
        // points along the path. With a yaw of 90, that is 45 + 45.
        boat.Transform.LocalEulerAngles = new(0, spot.Yaw - 45, 0);

        var quay = new SceneObject("Quay");
        quay.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 0.6f), size: new(5, 3, 0.4f)));
        // The line starts the boat by touching the quay. The controller must sit on the very
        // object that Yacht.Build returns, because it is looked up there.
        quay.Add<Trigger>().Event.Wire(boat.Get<YachtController>()!, nameof(YachtController.StartAnimation));
        course.Put(quay, spot);
        course.Fence(sails + 0.1, course.Song.End - 0.3, LevelBorder.SoundOnKill.WATER);

        // The line leaves a wake while the boat carries it.
        var water = new SceneObject("Wake water", course.Root);
        // The box begins 3 units past the boarding place and ends 60 past the finish. With
        // boarding at Z = 100 and the finish at Z = 300, it runs from 103 to 360, so its centre is
        // 231.5 and its length 257.
        var (from, to) = (spot.Place.Z + 3, course.On(course.Song.End).Place.Z + 60);
        water.Transform.LocalPosition = new(spot.Place.X, 0, (from + to) / 2);
        water.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(400, 2, to - from), true));
        var wake = water.Part("Wake", default);
        wake.Add<TrailRenderer>(static trail =>
        {
            trail.Lifetime = 9;
            trail.StartWidth = 0.8f;
            trail.EndWidth = 1.1f;
            trail.StartColor = trail.EndColor = Color.White;
        });
        wake.IsActive = false;
        water.Add<Water>(touched => touched.TrailOrigin = wake);

        AddSplashes();
        // The pattern repeats every four steps: 0 and 1 are towers, 2 and 3 are buoys, each time
        // first left, then right. Objects stand where the line passes 2 seconds after the time of
        // their step.
        foreach (var (i, time) in course.Beats(surfaces - 2, course.Song.End + 5).Index())
        {
            var isLeft = i % 2 == 0;
            var (boxes, width) = (2 + i % 2, 2.7f + Any(i, 40));
            // At night, no tower stands on the whale below the path. The sunrise has its own towers, in the avenue.
            if (i % 4 < 2 && (time < course.Phrase(7) - 5 || time > course.Phrase(7) - 3)) continue;
            // Only steps from 5 to 3 seconds before phrase 7 arrive here as towers, so the line
            // passes these towers 3 to 1 seconds before that phrase.
            if (i % 4 < 2)
            {
                var tower = Sinks(Beach.Tower(Around(time), boxes, width, i % 2 == 0 ? paint.Hut : paint.OtherHut, 1.6f), time + 2);
                // The height handed on must grow with the boxes. A width of 3 gives 1.6 + 3 *
                // (2.76 + 0.42) = 11.14 for three boxes and 8.38 for two.
                views.PutClear(course, Foams(tower, width, time + 2, flooded: surfaces - 0.7), time + 2, isLeft,
                    0.7f * width, 1.6f + width * (0.92f * boxes + 0.42f), nearest: 12, farthest: 26);
            }
            else
            {
                var nearest = time < course.Phrase(7) - 4 ? 12 : 3;
                course.PutFree(Afloat(Waters.Buoy(0, beat, 1.1f, paint.Coral, paint.Cream, Color.White)), time + 2, isLeft, 1.2f, 1.6f, nearest, 22);
            }
        }
    }

    // Lit houses float on the water, jellyfish rise, and rings of light spread over the sea.
    private void LightTheNight()
    {
        foreach (var bar in new[] { 20, 21 }) RaiseJellyfish(course.Bar(bar));
        foreach (var tap in course.Song.Taps.Where(tap => tap > surfaces && tap < course.Phrase(7) - 1.6))
            SoundRings.Spread(course.Root, course.On(tap).Place with { Y = Flood + Crest + 0.12f }, tap, 13, paint.Sound);
        foreach (var (i, time) in course.Beats(surfaces - 1, course.Phrase(7) - 2, every: 1.5).Index())
        {
            var size = 0.9f + 0.4f * Any(i, 55);
            var flight = new SceneObject("Lantern");
            var house = flight.Part("House", new(0, 0.35f, 0), new(0, 50 * Any(i, 57) - 25, 0));
            // The parts are stacked by their numbers. The raft is 0.24 thick, so its top and the
            // foot of the door lie at 0.12. The lit body reaches from 0.12 to 1.12, where the
            // gable begins. The door lies at -0.52, just in front of the wall at -0.5, or the wall
            // would swallow it.
            house.Solid("Cube", default, new Vector3(1.9f, 0.24f, 1.6f) * size, paint.Cream);
            house.Solid("Cube", new(0, 0.62f * size, 0), new Vector3(1.2f, 1, 1) * size, paint.Lamp);
            house.Board("-0.6,0 0.6,0 0,0.6", new(0, 1.12f * size, 0), size, size, size, paint.Lamp);
            house.Board("-0.14,0 0.14,0 0.14,0.5 -0.14,0.5", new(0, 0.12f * size, -0.52f * size), size, size, 0.04f, paint.Dark);
            // Two slabs that lean 45 degrees to opposite sides form the roof. The gable rises 0.6
            // over a half width of 0.6, which is the same slope, so change both together.
            foreach (var side in new[] { -1, 1 })
                house.Solid("Cube", new Vector3(side * 0.36f, 1.46f, 0) * size, new Vector3(1.1f, 0.14f, 1.3f) * size, i % 2 == 0 ? paint.Coral : paint.Teal,
                    new(0, 0, side * -45));
            flight.Glow(new(0, 0.5f * size, -0.4f), 5 * size, paint.Glow);
            views.PutClear(course, Afloat(flight), time + 1.5, i % 2 == 0, size, 2.4f * size, 10 + 6 * Any(i, 56), 26);
        }
    }

    // A large jellyfish rises on each side of the path when the line surfaces.
    private void GreetTheLine()
    {
        // A negative first number lies to the left of the path. The left jellyfish stays 1.4
        // seconds longer than the right one.
        Greet(-20, 16, 5.5f, -24, surfaces + 2.8);
        Greet(31, 11, 6.4f, 19, surfaces + 1.4);
    }

    private void Greet(float right, float ahead, float size, float yaw, double sinks)
    {
        const float deep = 22;
        var spot = course.On(surfaces + 0.6).Straight.Moved(right, ahead);
        // Unlike in RaiseJellyfish, the result is not checked. The jellyfish appears even if the
        // ground is taken, and the call only reserves it against objects that are placed later.
        course.TryTake(spot.Place with { Y = -Depth }, 1.6f * size, 0);
        // No tower stands in front of the jellyfish on the right.
        if (right > 0) course.KeepFree(spot.Moved(-6, -10).Place, 7, surfaces);
        PlayedNote[] heard = [.. bass.Where(note => note > surfaces - 1 && note < surfaces + 5).Select(static note => new PlayedNote(note, 0, 1))];
        // The outer part brings the jellyfish up from 22 units below at phrase 6, and the inner
        // part takes it down by the same distance at `sinks`. Each move has a part of its own, so
        // neither disturbs the other.
        var piece = course.Root.Part("Greeting", spot.Place with { Y = Flood + 3 }, new(0, yaw, 0)).Comes(course.Phrase(6), new(0, -deep, 0), 0.8f)
            .Part("Sinks", default).Leaves(sinks, new(0, -deep, 0), 1.4f);
        piece.Take(Jellyfish.Build(size, 1, heard, beat, paint.Bell, paint.BellRing, paint.Arms));
        piece.Glow(new(0, 0.4f * size, 0.2f * size), 5 * size, paint.Glow, new(0.3f, 0.9f, 1), tilt: 20);
    }

    /// <summary>
    /// Places up to 16 jellyfish in four rows and two columns on each side of the path. Those that
    /// would come too close to the line or stand on taken ground are left out, so the shoal may
    /// have gaps.
    /// </summary>
    private void RaiseJellyfish(double time)
    {
        const int rows = 4, columns = 2;
        const float apart = 13, width = 13, gap = 9;
        var piece = new SceneObject("Shoal of jellyfish");
        // The shoal is centred on the mean of the path over the next 8 seconds, because the path
        // turns while the line passes. `aside` counts from this middle, so the checks below add
        // the two.
        var middle = course.Beats(time, time + 8, 0.5).Average(near => course.Way.At(near).X);
        PlayedNote[] heard = [.. bass.Where(note => note > time && note < time + 7).Select(static note => new PlayedNote(note, 0, 1))];
        for (var i = 0; i < 2 * rows * columns; i++)
        {
            // The side changes with each number, the column with every second and the row with
            // every fourth. For i = 7, the side is 1, the column 3 % 2 = 1 and the row 3 / 2 = 1.
            var (side, column, row) = (i % 2 * 2 - 1, i / 2 % columns, i / 2 / columns);
            // The start time is part of `number`, so shoals that start in different whole seconds
            // are scattered differently. The size depends on `i` alone and repeats in each shoal.
            var (number, size) = ((int)time * 100 + i, 2 + Any(i, 60));
            var aside = side * (gap + width * (column + 0.7f * Any(number, 61)));
            var ahead = 14 + apart * (row + 0.5f * column + 0.4f * Any(number, 62));
            // Turns the distance ahead into the time at which the line gets there, so that the
            // path is compared with the jellyfish at the right moment.
            var passed = time + ahead / CourseWay.Ahead(1);
            if (course.Beats(passed - 1, passed + 1.5, 0.25).Any(near => MathF.Abs(middle + aside - course.Way.At(near).X) < 6)) continue;
            // Reserves the ground, so that no other object stands there.
            if (!course.TryTake(new(middle + aside, -Depth, course.On(time).Place.Z + ahead), 1.4f * size, 0)) continue;
            // The jellyfish start 0.08 seconds apart, the last possible one 15 * 0.08 = 1.2
            // seconds after the first. They burst together after 5.6 seconds, while each is still
            // in its 6.4 seconds of rising.
            var flight = piece.Part("Flight", new(aside, -6, ahead), new(0, -24, 0))
                .Floats(time + 0.08 * i, 6.4f, 1, new(0, 14 + 7 * Any(number, 63), 5), Ease.InOutSine)
                .Part("Goes out", default).Bursts(time + 5.6, 0.05f, 0.8f);
            flight.Take(Jellyfish.Build(size, 1, heard, beat, i % 3 == 1 ? paint.Arms : paint.Bell, paint.BellRing, paint.Arms));
            flight.Glow(new(0, 0.4f * size, 0.2f * size), 5 * size, paint.Glow, new(0.3f, 0.9f, 1), tilt: 20);
        }

        course.Put(piece, new(time, course.On(time).Place with { X = middle, Y = Flood }, 0));
    }

    // From the dive on, water splashes up at each turn of the line. A fountain rises at the finish.
    private void AddSplashes()
    {
        var piece = new SceneObject("Splashes", course.Root);
        // The array holds the left splash first and the right one second, and each is thrown
        // outwards on its own side. Keep this order, because the effect gets the array as it is.
        var splashes = new[] { -1, 1 }.Select(side =>
        {
            var splash = Beach.Burst(piece.Part("Splash", default), 16, EmitterShape.Hemisphere);
            splash.SetStart(lifetime: new(0.4f, 0.8f), speed: new(2, 5), size: new(0.14f, 0.4f));
            splash.Velocity = new(side * 2.4f, 2.5f, 0);
            splash.Gravity = 1.2f;
            (splash.ParticleMesh, splash.SharedMaterial) = (Mesh.Shape("Sphere 6"), paint.Cream);
            return splash;
        }).ToArray();
        var effect = piece.Add<WaterSplashEffect>(made => made.splashes = splashes);
        // The cue allows splashes from the dive on. The reset has to undo this, or a new run would
        // begin with splashes already allowed.
        var start = piece.Add<TimeAnimator>(cue => cue.TriggerTime = (float)dives);
        start.OnTriggered.Wire(effect, nameof(effect.AllowSplashes));
        start.OnReseted.Wire(effect, nameof(effect.DisableSplashes));

        // The fountain waits 30 units down and does not play on its own. The trigger box at the
        // finish gets its transform, but the cue at the end of the song starts it, and the reset
        // stops it.
        var fountain = piece.Part("Fountain", new(0, -30, 0)).Add<ParticleSystem>(jet =>
        {
            jet.SetLook(Mesh.Shape("Sphere 6"), paint.Cream);
            jet.Shape = EmitterShape.Circle;
            jet.PlaysOnAwake = false;
            jet.Gravity = 1.6f;
            jet.SetFlow(rate: 50, max: 90);
            jet.SetStart(lifetime: new(0.9f, 1.4f), speed: new(2, 3), size: new(0.2f, 0.5f));
            jet.Velocity = new(0, 11, 0);
        });
        var finish = new SceneObject("Arrival");
        finish.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 3), size: new(12, 4, 0.5f)));
        finish.Add<SplashTrigger>(trigger => trigger.splashParticle = fountain.Transform);
        finish.Add<TimeAnimator>(cue => cue.TriggerTime = (float)course.Song.End).OnTriggered.Wire(fountain, nameof(fountain.Play));
        finish.Get<TimeAnimator>()!.OnReseted.Wire(fountain, nameof(fountain.Stop));
        course.Put(finish, course.On(course.Song.End).Straight);
    }
}
