using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The two sledge rides: one down the slope, and one over the frozen lake.
internal sealed partial class MountainsCourse
{
    // How quickly a sledge follows its target position. The sledge lags behind by about `Lag` seconds.
    private const float Grip = 9;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // Tolerance in seconds for a tap at a gate.
    private const float Window = 0.15f;

    // Outlines of a mogul, which is a bump on a ski slope: the lit top, and the shadow, which extends below it.
    private const string MogulLight = "-1.5,0.1 -1.15,0.58 -0.5,0.88 0.5,0.88 1.15,0.58 1.5,0.1 0.6,0.34 -0.6,0.34";
    private const string MogulShade = "-1.5,0.1 -0.5,0.5 0.5,0.5 1.5,0.1 1.3,-0.16 0.85,-0.48 0.25,-0.68 -0.35,-0.66 -0.9,-0.46 -1.32,-0.14";

    // Outline of one of the six arms of a flower of frost.
    private const string FrostArm = "0,0 0.03,0.05 0.03,0.3 0.19,0.46 0.19,0.53 0.03,0.4 0.03,0.6 0.15,0.72 0.15,0.79 0.03,0.7 0.03,0.9 0,1 "
        + "-0.03,0.9 -0.03,0.7 -0.15,0.79 -0.15,0.72 -0.03,0.6 -0.03,0.4 -0.19,0.53 -0.19,0.46 -0.03,0.3 -0.03,0.05";

    private const float SeatHeight = 0.55f;

    // Distance from a skier to the point ahead at which the skis point, in world units.
    private const float Look = 9;

    // Height of the sledge's leap above the slope, in world units.
    private const float LeapHeight = 8;

    // The top of the sledge points away from this position. It is so far below the course that the sledge always stays upright.
    private static readonly Vector3 Nadir = new(0, -100_000, 0);

    // The times in seconds at which the sledge leaps and lands, shortly after the taps at the start of bars 25 and 26.
    private double Leaps => course.Bar(25) + Window + Lag;
    private double ComesDown => course.Bar(26) + Window + Lag;

    private BezierCamera Flight => course.Root.Find<BezierCamera>()!;

    // Returns the position of the sledge at a time: on the snow, or in the air above the crevasse.
    private Vector3 OnSnow(double time)
    {
        const double step = 0.6;
        var low = (float)Math.Clamp(Math.Min(time - slides, stands - time) / step, 0, 1);
        var leap = (float)Math.Clamp((time - Leaps) / (ComesDown - Leaps), 0, 1);
        return course.On(time).Place + new Vector3(0, LeapHeight * (1 - MathF.Cos(leap * MathF.Tau)) / 2 - low * (Depth - 0.06f), 0);
    }

    private void RideTheSlope()
    {
        double[] taps = [.. course.Song.Taps.Where(tap => tap > slides && tap < stands)];
        var ride = new SceneObject("Slalom", course.Root);
        var way = CourseBuilder.Trace(ride.Part("Way", default), [slides - Window, .. taps, stands, stands + 1.5], time => OnSnow(time + Window + Lag));
        var (sledge, seat) = AddSledge(ride, OnSnow(slides), course.On(slides).Yaw);

        var edge = ride.Part("Edge", new(0, -300, 0));
        var control = sledge.Add<SledgeController>(control =>
        {
            control.bezierCamera = Flight;
            control.sledgeContainer = sledge.Transform;
            control.HeroPosition = seat;
            control.SledgeLookAtPos = Nadir;
            control.path = way;
            control.killPathContainer = edge.Transform;
            control.killPathLeft = AddFall(edge, -1);
            control.killPathRight = AddFall(edge, 1);
            control.TapTimeOffset = Window;
            control.timeOffset = -Window;
            control.MinTapPointIndex = 1;
            control.MaxTapPointIndex = taps.Length;
            control.sledgeSpeed = Grip;
            control.lookAtRotSpeed = 7;
        });
        ride.CallsOnce(slides, control, nameof(control.Play));
        ride.CallsOnce(stands + 0.2, control, nameof(control.Finish));
        SetGates(way, taps);
        PileUpSnow();
    }

    // Adds a slope of snow, between two heaps, that leads the sledge back up to the path.
    private void PileUpSnow()
    {
        const float length = 6, width = 3.6f;
        var (spot, heading) = (course.On(stands), course.Way.Heading(course.Way.LegAt(stands)));
        for (var along = -length; along <= 2; along += 2) course.KeepFree(spot.Place + along * heading, 3.4f, stands);
        var pile = course.Root.Part("Pile of snow", spot.Place, new(0, spot.Yaw, 0));
        pile.Part("Slope", default, new(0, -90, 0)).Board("-1,-1 0.3,-1 0.3,-0.04 0,-0.04", default, length, Depth, width, paints.Cap);
        var way = pile.Solid("Sheet -0.55,-0.5 0.55,-0.5 1.36,0.5 -1.36,0.5", new(0, -Depth / 2 + 0.03f, -length / 2), new(1, 0.001f, length), paints.Path);
        way.Transform.LocalRotation = Maths.LookRotation(new(0, Depth, length));
        foreach (var side in new[] { -1, 1 })
            pile.Solid("Sphere 12", new(2.9f * side, -Depth, 0.6f), new(4.4f, 1.5f, 7), paints.Cap);
    }

    // Adds a path on which the sledge is thrown off the slope, in an arc into the snow. `side` is -1 for the left and 1 for the right.
    private static BezierPath AddFall(SceneObject edge, int side)
    {
        var fall = edge.Part("Fall", default);
        Vector3[] arc = [default, new(side * 6, 1.6f, 5), new(side * 13, -1.5f, 9), new(side * 18, -9, 11)];
        fall.Add<BezierPath>(path =>
        {
            path.PointsSpace = BezierPath.CoordinateSpace.Self;
            for (var i = 0; i < arc.Length; i++)
            {
                var pull = (arc[Math.Min(i + 1, arc.Length - 1)] - arc[Math.Max(i - 1, 0)]) / 6;
                path.points.Add(new() { p1 = edge.Transform.Position + arc[i], h1 = pull, pointTime = 0.35f * i });
            }
        });
        edge.Part("Snow", arc[2] + new Vector3(side * 1.5f, -1, 0)).Add<BoxCollider>(static box => box.Size = new(4, 7, 7));
        return fall.Get<BezierPath>()!;
    }

    // Sets a gate at each tap of the ride, and draws the track of the sledge on the snow.
    private void SetGates(BezierPath way, double[] taps)
    {
        const double step = 0.12, piecewise = 0.08;
        const int explained = 4;
        const float room = 3.9f, width = 1.8f;
        way.CalculatePoints();
        foreach (var (i, tap) in taps.Index())
        {
            var inside = course.Way.Heading(course.Way.LegAt(tap)).X > 0 ? room : -room;
            var paint = i % 2 == 0 ? paints.Red : paints.Blue;
            var gate = Winter.SlalomGate(tap, 1.5f, paint);
            // The gates are low, so that they do not hide the next bends.
            if (!IsInTheAir(tap)) gate.Transform.LocalScale = new(1, 0.6f, 1);
            if (IsInTheAir(tap)) gate = HangUp(tap, gate, paint);
            course.Put(gate, new(tap, SledgeAt(tap) + new Vector3(inside, 0, 0), 0));
            if (i < explained) course.CloseRing(tap, SledgeAt(tap), Ahead(tap), paint);
        }

        // There is no track on the snow where the sledge leaps. Dots mark the way through the air instead.
        var (trace, air) = (new SceneObject("Trace", course.Root), new SceneObject("Way through the air", course.Root));
        trace.Add<StaticObjectsContainer>();
        for (var time = slides; time < stands; time += piecewise)
        {
            var (from, to) = (SledgeAt(time) + Lift(time), SledgeAt(time + piecewise) + Lift(time + piecewise));
            if (time > Leaps && time < ComesDown - 0.1)
            {
                // Each dot disappears when the sledge reaches the dot.
                if (time > Leaps + 0.36) air.Solid("Sphere 8", from, new(0.5f), paints.Blue).Leaves(time - 0.1, new(0, -0.4f, 0), 0.1f);
                continue;
            }

            var piece = trace.Solid("Plane", (from + to) / 2, new(width, 0.001f, Vector3.Distance(from, to)), paints.Path);
            // The snow falls towards the far end only, so a track that runs aside has to lean.
            var snow = Vector3.Normalize(new(0, CourseWay.Ahead(step), OnSnow(time).Y - OnSnow(time + step).Y));
            piece.Transform.LocalRotation = Maths.LookRotation(to - from, snow);
            // Round joints make the bends smooth.
            trace.Solid("Cylinder 16", from, new(width, 0.001f, width), paints.Path).Transform.LocalRotation = piece.Transform.LocalRotation;
        }

        // The track rises gently onto the shadows of the elks, which lie slightly above the snow.
        Vector3 Lift(double time) =>
            new(0, 0.02f + (ShadowRoom + 0.03f) * (float)Math.Clamp(Math.Min(time - course.Bar(27.5), course.Bar(31.4) - time), 0, 1), 0);

        Quaternion Ahead(double time) => Maths.LookRotation(SledgeAt(time + step) - SledgeAt(time));
        Vector3 SledgeAt(double time) => way.GetPositionByTime((float)(time - Window - Lag));
    }

    // A snowman on skis rides down the slope beside the sledge. He looks back at the player, leaps over the crevasse, too, and then turns off.
    private void RaceTheSnowman()
    {
        const float size = 3, aside = 9;
        const double ahead = 0.75;
        var (from, to) = (slides - 1.8, course.Bar(24.7));
        // The skis lie along the slope, also during the leap.
        SkiAlong(from, to, size, ahead, Lane, time => course.On(time + Look / CourseWay.Ahead(1)).Place.Y - course.On(time).Place.Y)
            .Part("Turns off", default).Leaves(to, new(34, 0, 6), 1.6f).Part("Joins", default).Comes(from, new(26, 0, -8), 1.4f, Ease.OutCubic)
            // In the air, the snowman keeps away from the sledge.
            .Part("Keeps away", default).Floats(Leaps - 0.6, 1.2f, 2, new(3, 0, 0))
            .Part("Carves", default).Sways(slides, 2 * course.Beat, -1, new(0, 0, 13))
            .Take(SkiingSnowman(size)).Part("Shadow", default).Grows(ComesDown, 0.2f).Casts(0.8f * size, 1.2f * size, paints.Deep);

        // The snowman is on the snow before the sledge is.
        Vector3 Lane(double time) => (time < slides + 0.6 ? course.On(time).Up(0.06f - Depth).Place : OnSnow(time)) with
        {
            X = course.Way.MeanX(time, 4, 0.2) + aside + MathF.Sin((float)(time / course.Beat) * MathF.PI / 2),
        };
    }

    // The snowman skis through the village, too, in the open snow to the left of the path.
    private void SkiThroughTheVillage()
    {
        const float size = 2.8f, aside = 9;
        const double behind = 0.3;
        var (from, to) = (course.Bar(33), course.Bar(36.1));
        SkiAlong(from, to, size, -behind, Lane, static _ => 0)
            .Part("Turns off", default).Leaves(to, new(-24, 0, -6), 1.2f).Part("Out of the snow", default).Grows(from)
            .Casts(0.8f * size, 1.2f * size, paints.Deep)
            .Part("Carves", default).Sways(from, 2 * course.Beat, 16, new(0, 0, 11)).Take(SkiingSnowman(size).Within(from, to + 1));

        Vector3 Lane(double time) => course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 5, 0.2) - aside };
    }

    // Returns a part that moves along a lane beside the line, `ahead` seconds before the line. `fall` is the difference in height between the
    // lane at a time and the lane `Look` units farther on.
    private SceneObject SkiAlong(double from, double to, float size, double ahead, Func<double, Vector3> lane, Func<double, float> fall)
    {
        foreach (var time in course.Beats(from - 1.6, to + 2, 0.25)) course.KeepFree(lane(time), 0.67f * size, time);
        return RunAlong("Skiing snowman", from, to, ahead, lane, 0.5 * course.Beat, time => lane(time) + new Vector3(0, fall(time), Look));
    }

    // Returns a part that moves along a lane, `ahead` seconds before the line, and looks at the path `view`. Without `view`, it looks along the lane.
    private SceneObject RunAlong(string name, double from, double to, double ahead, Func<double, Vector3> lane, double step, Func<double, Vector3>? view = null)
    {
        const float glance = 0.08f;
        var ride = new SceneObject(name, course.Root);
        double[] times = [.. Enumerable.Range(0, (int)((to - from + 6 + ahead) / step)).Select(i => from - 2 + i * step)];
        var way = CourseBuilder.Trace(ride.Part("Way", default), times, lane);
        var sight = view is null ? null : CourseBuilder.Trace(ride.Part("View", default), times, view);
        var runner = ride.Part("Runner", lane(from + ahead));
        runner.Add<BezierLookAtPath>(run =>
        {
            run.path = way;
            run.playMode = true;
            run.timeOffset = (float)ahead;
            run.lookAtPath = sight;
            run.lookAtPathTimeOffset = glance;
            run.goToPathSpeed = 2000;
            run.lookAtRotSpeed = 8;
        });
        return runner;
    }

    private SceneObject SkiingSnowman(float size)
    {
        var body = Winter.Snowman(3, size, paints.Cap, paints.Dark, paints.Red);
        body.Solid("Cylinder 12", new(0, 1.08f * size, 0), new Vector3(0.5f, 0.13f, 0.5f) * size, paints.Red);
        body.Part("Scarf", new Vector3(0.1f, 1.08f, 0.2f) * size).Sways(slides, 0.5f * course.Beat, -1, new(0, 14, 0))
            .Solid("Cube", new Vector3(0, 0, 0.4f) * size, new Vector3(0.05f, 0.15f, 0.8f) * size, paints.Red);
        foreach (var side in new[] { -0.24f, 0.24f })
            body.Solid("Cube", new Vector3(side, 0.02f, 0.1f) * size, new Vector3(0.16f, 0.04f, 2.3f) * size, paints.Blue);
        return body;
    }

    // Draws ski tracks that cross each other along the course, and moguls (bumps) on the slope.
    private void CarveTheSlope()
    {
        const double stretch = 0.22, row = 0.85;
        const float apart = 15, room = 3.6f, swing = 3.6f, width = 0.7f;
        var carved = new SceneObject("Carved snow", course.Root);
        carved.Add<StaticObjectsContainer>();
        float[] lanes = [-8.5f, 8.5f];
        Ski(course.Bar(5) + 1, Leaps, lanes);
        Ski(ComesDown, course.Bar(28), lanes);
        Ski(course.Bar(28), stands + 4, lanes[0]);
        for (var number = 0; number < (stands - slides - 1) / row; number++)
            for (var column = -3; column <= 3; column++)
            {
                var kind = 20 * number + column;
                var time = slides + 0.6 + row * (number + 0.3 * Any(kind, 94));
                var aside = apart * (column + 0.5f * (number % 2)) + 3 * Any(kind, 91) - 1.5f;
                // Few moguls, so that the snow does not look spotted.
                if (Any(kind, 93) > 0.34f || IsSplit(time) || IsShadow(time, aside) || MathF.Abs(aside + Middle(time) - OnSnow(time).X) < room) continue;
                var (size, place) = (3 + 1.4f * Any(kind, 92), OnSnowAt(time, aside) + new Vector3(0, 0.07f, 0));
                var fall = OnSnowAt(time + stretch, aside) - OnSnowAt(time, aside);
                Draw("Sheet " + MogulShade, place, new(size, 0.001f, size), paints.Lee, fall);
                Draw("Sheet " + MogulLight, place + new Vector3(0, 0.02f, 0), new(size, 0.001f, size), paints.Cap, fall);
            }

        void Ski(double start, double end, params float[] lanes)
        {
            for (var time = start; time < end; time += stretch)
                foreach (var (i, lane) in lanes.Index())
                    foreach (var side in new[] { -1, 1 })
                    {
                        var (from, to) = (TrackAt(time), TrackAt(time + stretch));
                        // Draw no track where the sledge leaps, none in the gorge, and none over a step in the ground.
                        if (IsSplit(time) || IsSplit(time + stretch) || IsGorge(time) || from.Y - to.Y > 0.8f) continue;
                        course.TryTake(from, 0.7f, 0, time);
                        Draw("Plane", (from + to) / 2, new(width, 0.001f, Vector3.Distance(from, to) + 0.3f), paints.Lee, to - from);

                        Vector3 TrackAt(double time) => OnSnowAt(time, lane + side * swing * MathF.Sin(2.1f * (float)time + i));
                    }
        }

        void Draw(string shape, Vector3 place, Vector3 size, Material material, Vector3 ahead) =>
            carved.Solid(shape, place, size, material).Transform.LocalRotation = Maths.LookRotation(ahead);

        // The tracks follow the general direction of the course, not each of its turns.
        float Middle(double time) => course.Way.MeanX(time, 12, 0.2);
        Vector3 OnSnowAt(double time, float aside) =>
            new(Middle(time) + aside, course.FloorAt(time).Height - Depth + 0.045f, CourseWay.Ahead(time));
        // The shadows of the elks need plain snow.
        bool IsShadow(double time, float aside) => time > course.Bar(28) && time < course.Bar(32) && aside is > -8 and < 24;
        bool IsSplit(double time) => time > Leaps - 0.3 && time < ComesDown + 0.5;
    }

    // Whether the sledge is high in the air, above the crevasse.
    private bool IsInTheAir(double time) => time > Leaps + 0.3 && time < ComesDown - 0.3;

    // Hangs a gate on balloons, which carry the gate off once the sledge has passed.
    private static SceneObject HangUp(double tap, SceneObject gate, Material paint)
    {
        foreach (var (i, side) in new[] { -0.7f, 0, 0.7f }.Index())
        {
            var height = 3.1f + 0.5f * (i % 2);
            gate.Solid("Sphere 12", new(side * 1.3f, height, 0), new(0.9f, 1.1f, 0.9f), paint);
            gate.Solid("Cube", new(side, (height + 1.6f) / 2, 0), new(0.06f, height - 1.6f, 0.06f), paint, new(0, 0, -12 * side));
        }

        var piece = new SceneObject("Gate in the air");
        piece.Part("Off", default).Leaves(tap + 0.15, new(2, 18, 5), 0.8f).Take(gate);
        return piece;
    }

    // Adds a ramp and the crevasse that the sledge leaps over.
    private void OpenTheCrevasse()
    {
        const float length = 46, room = 3;
        var middle = (Leaps + ComesDown) / 2;
        var spot = course.On(middle).Straight.Up(0.08f - Depth);
        var (before, behind) = (course.On(Leaps).Place, course.On(ComesDown).Place);
        var slope = MathF.Atan2(before.Y - behind.Y, behind.Z - before.Z) * Maths.Degrees;
        var piece = new SceneObject("Crevasse");
        // The crevasse closes when the sledge is about to land.
        var ground = piece.Part("Ground", default, new(slope, 0, 0)).Part("Closes", default).Shrinks(ComesDown - 0.6, new(1, 1, 0.02f), 0.5f);
        foreach (var (i, ice) in new[] { paints.Cap, paints.Depths[0], paints.Depths[2], paints.Depths[3] }.Index())
            ground.Solid("Plate -0.5,0 -0.36,-0.3 -0.2,-0.22 -0.08,-0.5 0.1,-0.34 0.24,-0.46 0.38,-0.16 0.5,0.04 0.34,0.3 0.2,0.24 0.06,0.46 -0.12,0.3 -0.26,0.42 -0.4,0.14",
                new(0, 0.02f * i, 0.3f * i), new(length * (1 - 0.07f * i), 0.01f, 10.4f - 1.9f * i), ice);
        for (var x = -length / 2; x <= length / 2; x += room) course.TryTake(spot.Place + new Vector3(x, 0, 0), room + 1, 0);
        course.Put(piece, spot);
        // The ramp, with a track between two red edges.
        var ramp = course.Root.Part("Kicker", OnSnow(Leaps), new(0, course.On(Leaps).Yaw - 90, 0)).Leaves(Leaps + 0.8, new(0, -9, 0), 0.5f);
        ramp.Add<Landmark>();
        foreach (var (aside, up, width, paint) in new[] { (0, 0, 2.6f, paints.Cap), (0, 0.04f, 1.1f, paints.Path), (-1.3f, 0.1f, 0.24f, paints.Red), (1.3f, 0.1f, 0.24f, paints.Red) })
            ramp.Board("0,0 1,0 1,1 0.75,0.58 0.5,0.26 0.25,0.07", new(0, up - 0.12f, aside), 3, 1, width, paint);
        course.Put(Moods.Quake(ComesDown, 0.3f), course.On(ComesDown));
    }

    private void CrossTheLake()
    {
        var (from, to) = (course.Bar(44.8), course.Bar(46.75));
        var ride = new SceneObject("Lake", course.Root);
        Vector3 Way(double time) => course.On(time + Lag).Place;
        var way = CourseBuilder.Trace(ride.Part("Way", default), [skates, from, to, lands, lands + 1], Way);
        var (sledge, seat) = AddSledge(ride, course.On(skates).Place, course.On(skates).Yaw);
        var lead = ride.Part("Lead", sledge.Transform.LocalPosition);

        var snow = ride.Part("Snow", sledge.Transform.LocalPosition + new Vector3(0, 9, 8))
            .Add<ParticleSystem>(flakes => MakeFlakes(flakes, 50, new(26, 2, 30)));
        var spray = sledge.Part("Spray", new(0, 0.2f, -1)).Add<ParticleSystem>(flakes =>
        {
            MakeFlakes(flakes, 0, new(0.8f));
            flakes.IsLooping = false;
            flakes.Bursts = [new(0, 26)];
            flakes.Shape = EmitterShape.Hemisphere;
            flakes.StartSpeed = new(2, 6);
            flakes.StartLifetime = new(0.5f, 0.9f);
            flakes.Velocity = default;
        });
        var sparks = sledge.Part("Sparks", new(0, 0.6f, -1.4f)).Add<ParticleSystem>(stars =>
        {
            stars.SetLook(Mesh.Shape("Crystal 4"), paints.Lamp);
            stars.SetEmitter(EmitterShape.Sphere, new(0.7f));
            stars.PlaysOnAwake = false;
            stars.SetFlow(rate: 30, max: 40);
            stars.SetStart(lifetime: new(0.6f, 1.1f), speed: new(0.2f, 1), size: new(0.1f, 0.34f));
        });
        var trails = new[] { -0.56f, 0.56f }.Select(side =>
        {
            var trail = sledge.Part("Trail", new(side, 0.05f, -0.9f));
            trail.Add<TrailRenderer>(static line =>
            {
                line.Lifetime = 5;
                line.StartWidth = 0.16f;
                line.EndWidth = 0.16f;
                line.IsEnabled = false;
                line.StartColor = Color.White.WithAlpha(0.9f);
            });
            return trail;
        }).ToArray();
        var control = sledge.Add<SledgeController2>(control =>
        {
            control.bezierCamera = Flight;
            control.sledgeContainer = sledge.Transform;
            control.HeroPosition = seat;
            control.SledgeLookAtPos = Nadir;
            control.inOutPath = way;
            control.inBezierIndex = 0;
            control.outBezierIndex = 2;
            control.HeroFollower = lead.Transform;
            control.snow = snow.SceneObject.Add<ChristmassSnow>(made => made.snowParticles = snow);
            control.startJumpSnow = spray;
            control.starsParticles = sparks;
            control.trails = trails;
            control.SledgeSpeed = Grip;
            control.HeroSpeed = CourseWay.Ahead(1);
            control.lookAtRotSpeed = 9;
            control.CamLookAtSpeed = 6;
        });
        ride.CallsOnce(skates, control, nameof(control.Play));
        ride.CallsOnce(skates + 0.02, control, nameof(control.ShowTrails));
        // The sledge starts to the right by default, so change its direction if the path leads to the left.
        if (course.On(from).Yaw < 0) ride.CallsOnce(skates + 0.04, control, nameof(control.ChangeDirection));
        ride.CallsOnce(lands + 0.2, control, nameof(control.LastJump));
        ride.CallsOnce(lands + 0.22, control, nameof(control.Finish));
        LayIce(from, to);
        LightTheWay();
    }

    // Adds a track on the frozen lake. A ring at each corner shows when the player has to tap.
    private void LightTheWay()
    {
        const float width = 1.9f;
        double[] corners = [skates, .. course.Song.Taps.Where(tap => tap > skates && tap < lands), lands];
        for (var i = 1; i < corners.Length; i++)
        {
            var (start, end) = (course.On(corners[i - 1]).Place, course.On(corners[i]).Place);
            var track = course.Root.Solid("Plane", (start + end) / 2 + new Vector3(0, 0.03f, 0),
                new(width, 0.001f, Vector3.Distance(start, end) + width), paints.Path);
            track.Transform.LocalRotation = Maths.LookRotation(end - start);
            if (corners[i] < lands) course.CloseRing(corners[i], end, Quaternion.Identity, paints.Window);
        }

        // A round end where the path begins again.
        course.Root.Solid("Cylinder 24", course.On(lands + 0.06).Place + new Vector3(0, 0.03f, 0), new(4.6f, 0.001f, 4.6f), paints.Path);
    }

    private void MakeFlakes(ParticleSystem flakes, float rate, Vector3 room)
    {
        flakes.SetLook(Mesh.Shape("Crystal 4"), paints.Flake);
        flakes.SetEmitter(EmitterShape.Box, room);
        flakes.PlaysOnAwake = false;
        flakes.SetFlow(rate, max: 140);
        flakes.SetStart(lifetime: new(2.6f, 3.4f), speed: new(0, 0), size: new(0.1f, 0.26f));
        (flakes.Velocity, flakes.Flutter) = (new(-0.8f, -4, 0), 0.5f);
    }

    private (SceneObject Sledge, Transform Seat) AddSledge(SceneObject ride, Vector3 place, float yaw)
    {
        var sledge = ride.Part("Sledge", place, new(0, yaw, 0));
        sledge.Part("Body", default).Take(Winter.Sledge(1.3f, paints.Red, paints.Wood));
        sledge.Part("Plume", new(0, 0.1f, -1.2f)).Add<ParticleSystem>(snow =>
        {
            MakeFlakes(snow, 0, new(0.9f));
            snow.PlaysOnAwake = true;
            snow.RateOverDistance = 2.2f;
            snow.Shape = EmitterShape.Hemisphere;
            snow.Gravity = 5;
            snow.Flutter = 0;
            snow.SetStart(lifetime: new(0.4f, 0.9f), speed: new(1, 3), size: new(0.15f, 0.5f));
            snow.Velocity = new(0, 1.6f, 0);
        });
        return (sledge, sledge.Part("Seat", new(0, SeatHeight, 0)).Transform);
    }

    // Outline of the lake: nearly a rectangle, with round corners.
    private static string Shore => string.Join(' ', Enumerable.Range(0, 36).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 36);
        var reach = 0.5f / MathF.Pow(MathF.Pow(MathF.Abs(sin), 5) + MathF.Pow(MathF.Abs(cos), 5), 0.2f);
        return FormattableString.Invariant($"{reach * cos:0.###},{reach * sin:0.###}");
    }));

    // Lays the frozen lake. The banks on both sides are obstacles that the sledge must not touch.
    private void LayIce(double from, double to)
    {
        const float half = 10;
        var (start, end) = (course.On(skates - 0.2).Place, course.On(lands + 0.1).Place);
        var middle = Enumerable.Range(0, 40).Average(i => course.On(from + (to - from) * i / 40).Place.X);
        var (length, center) = (end.Z - start.Z, new Vector3(middle, start.Y, (start.Z + end.Z) / 2));
        // Snow surrounds the lake and slopes down to the land.
        foreach (var (low, wider, paint) in new[] { (0.02f, 0, paints.Ice), (0.06f, 2.5f, paints.Cap), (0.45f, 5, paints.Drift), (0.85f, 8, paints.Drift) })
            course.Root.Solid("Plate " + Shore, center - new Vector3(0, low + 0.25f, 0), new(2 * half + 2 + wider, 0.5f, length + wider), paint);
        // Flowers of frost open on the ice, one in each bar, ahead of the sledge.
        const int flowers = 3;
        for (var i = 0; i < flowers; i++)
        {
            var flower = course.Root.Part("Flower of frost", center + new Vector3(0, -0.01f, length * ((i + 0.5f) / flowers - 0.5f))).Grows(course.Bar(44 + i), 0.6f);
            for (var arm = 0; arm < 6; arm++) flower.Solid("Sheet " + FrostArm, default, new(0.74f * half, 0.001f, 0.74f * half), paints.Cap, new(0, 60 * arm, 0));
        }

        // Snowmen skate in circles on both sides of the track.
        foreach (var (i, share) in new[] { 0.24f, 0.42f, 0.62f, 0.8f }.Index())
        {
            var side = i % 2 == 0 ? 1 : -1;
            var skater = course.Root.Part("Skater", center + new Vector3(side * 0.72f * half, 0, length * (share - 0.5f)))
                .Part("Turns", default).Ticks(skates - 4, course.Beat, 24, new(0, 45 * side, 0), Ease.InOutSine).Part("Skates", new(0.9f, 0, 0));
            skater.Take(Winter.Snowman(i, 1.25f, paints.Cap, paints.Dark, paints.Red).Within(skates - 4, lands + 1))
                .Solid("Cylinder 10", new(0, 1.36f, 0), new(0.64f, 0.17f, 0.64f), paints.Red);
        }

        foreach (var side in new[] { -1, 1 })
        {
            var bank = new SceneObject("Bank");
            bank.Add<BoxCollider>(box => (box.Center, box.Size) = (new(side * 1.5f, 1, 0), new(3, 4, CourseWay.Ahead(to - from))));
            bank.Add<Obstacle>();
            for (var i = 0; i < 7; i++)
                bank.Part("Drift", new(side * 2, -0.5f, length * ((i + 0.5f) / 7 - 0.5f))).Take(Rocks.Boulder(i + (side > 0 ? 20 : 0), 4.2f, paints.Cap));
            for (var z = 4f; z < length; z += 6)
                bank.Part("Lamp", new(side * 0.4f, 0, z - length / 2)).Take(Winter.Lantern(2.2f, paints.Wood, paints.Window, paints.Lamp));
            course.Put(bank, new(from, center + new Vector3(side * half, 0, 0), 0));
        }
    }
}
