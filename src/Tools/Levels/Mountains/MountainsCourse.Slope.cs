using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sledge ride down the slope, with its gates and its leap.
internal sealed partial class MountainsCourse
{
    // How quickly a sledge follows its target position. The sledge lags behind by about `Lag` seconds.
    private const float Grip = 9;

    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // Tolerance in seconds for a tap at a gate.
    private const float Window = 0.15f;

    // The direction of the sledge is calculated from its positions at times this many seconds apart.
    private const double Instant = 0.12;

    private const float SeatHeight = 0.55f;

    // Outline of the crevasse.
    private const string Crack =
        "-0.5,0 -0.36,-0.3 -0.2,-0.22 -0.08,-0.5 0.1,-0.34 0.24,-0.46 0.38,-0.16 0.5,0.04 0.34,0.3 0.2,0.24 0.06,0.46 -0.12,0.3 -0.26,0.42 -0.4,0.14";

    // Height of the sledge's leap above the slope, in world units.
    private const float LeapHeight = 8;

    // The top of the sledge points away from this position. It is so far below the course that the sledge always stays upright.
    private static readonly Vector3 Nadir = new(0, -100_000, 0);

    // The times in seconds at which the sledge leaps and lands, shortly after the taps at the start of bars 25 and 26.
    private double Leaps => course.Bar(25) + Window + Lag;

    private double ComesDown => course.Bar(26) + Window + Lag;
    private BezierCamera Flight => course.Root.Find<BezierCamera>()!;

    // Whether the sledge is high in the air, above the crevasse.
    private bool IsInTheAir(double time) => time > Leaps + 0.3 && time < ComesDown - 0.3;

    // Whether the line is close to the leap over the crevasse.
    private bool IsLeap(double time) => time > Leaps - 2.5 && time < ComesDown + 2;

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
        way.CalculatePoints();
        Func<double, Vector3> sledgeAt = time => way.GetPositionByTime((float)(time - Window - Lag));
        SetGates(sledgeAt, taps);
        DrawTrack(sledgeAt);
        PileUpSnow();
    }

    // Adds a slope of snow, between two heaps, that leads the sledge back up to the path.
    private void PileUpSnow()
    {
        const float length = 6, width = 3.6f;
        var spot = course.On(stands);
        var heading = course.Way.Heading(course.Way.LegAt(stands));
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

    // Sets a gate at each tap of the ride. Rings explain the first taps.
    private void SetGates(Func<double, Vector3> sledgeAt, double[] taps)
    {
        const int explained = 4;
        const float room = 3.9f;
        foreach (var (i, tap) in taps.Index())
        {
            var inside = course.Way.Heading(course.Way.LegAt(tap)).X > 0 ? room : -room;
            var paint = i % 2 == 0 ? paints.Gold : paints.Blue;
            var gate = Winter.SlalomGate(tap, 1.5f, paint);
            // The gates are low, so that they do not hide the next bends.
            if (IsInTheAir(tap)) gate = HangUp(tap, gate, paint);
            else gate.Transform.LocalScale = new(1, 0.6f, 1);
            course.Put(gate, new(tap, sledgeAt(tap) + new Vector3(inside, 0, 0), 0));
            if (i < explained) course.CloseRing(tap, sledgeAt(tap), Maths.LookRotation(sledgeAt(tap + Instant) - sledgeAt(tap)), paint);
        }
    }

    // Draws the track of the sledge on the snow. Dots mark the way through the air.
    private void DrawTrack(Func<double, Vector3> sledgeAt)
    {
        const double piecewise = 0.08;
        const float width = 1.8f;
        var trace = new SceneObject("Trace", course.Root);
        var air = new SceneObject("Way through the air", course.Root);
        trace.Add<StaticObjectsContainer>();
        for (var time = slides; time < stands; time += piecewise)
        {
            var from = sledgeAt(time) + Lift(time);
            var to = sledgeAt(time + piecewise) + Lift(time + piecewise);
            if (time > Leaps && time < ComesDown - 0.1)
            {
                // Each dot disappears when the sledge reaches the dot.
                if (time > Leaps + 0.36) air.Solid("Sphere 8", from, new(0.5f), paints.Blue).Leaves(time - 0.1, new(0, -0.4f, 0), 0.1f);
                continue;
            }

            var piece = trace.Solid("Plane", (from + to) / 2, new(width, 0.001f, Vector3.Distance(from, to)), paints.Path);
            // The snow falls towards the far end only, so a track that runs aside has to lean.
            var snow = Vector3.Normalize(new(0, CourseWay.Ahead(Instant), OnSnow(time).Y - OnSnow(time + Instant).Y));
            piece.Transform.LocalRotation = Maths.LookRotation(to - from, snow);
            // Round joints make the bends smooth.
            trace.Solid("Cylinder 16", from, new(width, 0.001f, width), paints.Path).Transform.LocalRotation = piece.Transform.LocalRotation;
        }

        // The track rises gently onto the shadows of the elks, which lie slightly above the snow.
        Vector3 Lift(double time) =>
            new(0, 0.02f + (ShadowRoom + 0.03f) * (float)Math.Clamp(Math.Min(time - course.Bar(27.5), course.Bar(31.4) - time), 0, 1), 0);
    }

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

    // Opens the crevasse that the sledge leaps over. It closes when the sledge is about to land.
    private void OpenTheCrevasse()
    {
        const float length = 46, room = 3;
        var spot = course.On((Leaps + ComesDown) / 2).Straight.Up(0.08f - Depth);
        var way = course.On(ComesDown).Place - course.On(Leaps).Place;
        var piece = new SceneObject("Crevasse");
        var ground = piece.Part("Ground", default, new(MathF.Atan2(-way.Y, way.Z) * Maths.Degrees, 0, 0)).Part("Closes", default)
            .Shrinks(ComesDown - 0.6, new(1, 1, 0.02f), 0.5f);
        foreach (var (i, ice) in new[] { paints.Cap, paints.Depths[0], paints.Depths[2], paints.Depths[3] }.Index())
            ground.Solid("Plate " + Crack, new(0, 0.02f * i, 0.3f * i), new(length * (1 - 0.07f * i), 0.01f, 10.4f - 1.9f * i), ice);
        for (var x = -length / 2; x <= length / 2; x += room) course.TryTake(spot.Place + new Vector3(x, 0, 0), room + 1, 0);
        course.Put(piece, spot);
        course.Put(Moods.Quake(ComesDown, 0.3f), course.On(ComesDown));
        BuildKicker();
    }

    // Builds the ramp from which the sledge leaps, with a track between two red edges.
    private void BuildKicker()
    {
        var ramp = course.Root.Part("Kicker", OnSnow(Leaps), new(0, course.On(Leaps).Yaw - 90, 0)).Leaves(Leaps + 0.8, new(0, -9, 0), 0.5f);
        ramp.Add<Landmark>();
        (float Aside, float Up, float Width, Material Paint)[] layers =
            [(0, 0, 2.6f, paints.Cap), (0, 0.04f, 1.1f, paints.Path), (-1.3f, 0.1f, 0.24f, paints.Red), (1.3f, 0.1f, 0.24f, paints.Red)];
        foreach (var (aside, up, width, paint) in layers)
            ramp.Board("0,0 1,0 1,1 0.75,0.58 0.5,0.26 0.25,0.07", new(0, up - 0.12f, aside), 3, 1, width, paint);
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
}
