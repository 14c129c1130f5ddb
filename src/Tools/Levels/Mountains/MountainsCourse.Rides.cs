using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sledges, and the ride down the slope.
internal sealed partial class MountainsCourse
{
    // How quickly a sledge follows its target position. The sledge lags behind by about `Lag` seconds.
    private const float Grip = 9;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // Tolerance in seconds for a tap at a gate.
    private const float Window = 0.15f;

    // Outline of one of the six arms of a snowflake or of a flower of frost.
    private const string FrostArm = "0,0 0.03,0.05 0.03,0.3 0.19,0.46 0.19,0.53 0.03,0.4 0.03,0.6 0.15,0.72 0.15,0.79 0.03,0.7 0.03,0.9 0,1 "
        + "-0.03,0.9 -0.03,0.7 -0.15,0.79 -0.15,0.72 -0.03,0.6 -0.03,0.4 -0.19,0.53 -0.19,0.46 -0.03,0.3 -0.03,0.05";

    private const float SeatHeight = 0.55f;

    // Height of the sledge's leap above the slope, in world units.
    private const float LeapHeight = 8;

    // The top of the sledge points away from this position. The position is so far below the course that the sledge always stays upright.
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
        way.CalculatePoints();
        SetGates(way, taps);
        DrawTheTrack(way);
        PileUpSnow();
    }

    // Adds a slope of snow, between two heaps, that leads the sledge back up to the path.
    private void PileUpSnow()
    {
        const float length = 6, width = 3.6f;
        var (spot, heading) = (course.On(stands), course.Way.Heading(course.Way.LegAt(stands)));
        for (var along = -length; along <= 2; along += 2) course.KeepFree(spot.Place + along * heading, 3.4f, stands);
        var pile = course.Root.Part("Pile of snow", spot.Place, new(0, spot.Yaw, 0));
        pile.Part("Slope", default, new(0, -90, 0)).Board("-1,-1 0.3,-1 0.3,-0.04 0,-0.04", default, length, Depth, width, paints.Drift);
        var way = pile.Solid("Sheet -0.55,-0.5 0.55,-0.5 1.36,0.5 -1.36,0.5", new(0, -Depth / 2 + 0.03f, -length / 2), new(1, 0.001f, length), paints.Path);
        way.Transform.LocalRotation = Maths.LookRotation(new(0, Depth, length));
        foreach (var side in Pages.Sides)
            pile.Solid("Sphere 12", new(2.9f * side, -Depth, 0.6f), new(4.4f, 1.5f, 7), paints.Drift);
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

    // Returns the position of the sledge at a time, on its way down the slope.
    private static Vector3 SledgeAt(BezierPath way, double time) => way.GetPositionByTime((float)(time - Window - Lag));

    // Sets a gate at each tap of the ride. Rings at the first gates show when the player has to tap.
    private void SetGates(BezierPath way, double[] taps)
    {
        const double step = 0.12;
        const int rings = 4;
        const float room = 3.9f;
        foreach (var (i, tap) in taps.Index())
        {
            var inside = course.Way.Heading(course.Way.LegAt(tap)).X > 0 ? room : -room;
            var gate = BuildPin(tap);
            var place = SledgeAt(way, tap);
            if (IsInTheAir(tap)) gate = OnTallPoles(tap, gate);
            course.Put(gate, new(tap, place + new Vector3(inside, 0, 0), 0));
            if (i < rings) course.CloseRing(tap, place, Maths.LookRotation(SledgeAt(way, tap + step) - place), paints.Needles);
        }
    }

    // Draws the track of the sledge on the snow. Where the sledge leaps, dots mark the way through the air instead.
    private void DrawTheTrack(BezierPath way)
    {
        const double step = 0.12, piecewise = 0.08;
        const float width = 1.8f;
        var (trace, air) = (new SceneObject("Trace", course.Root), new SceneObject("Way through the air", course.Root));
        trace.Add<StaticObjectsContainer>();
        for (var time = slides; time < stands; time += piecewise)
        {
            var (from, to) = (OnTrack(time), OnTrack(time + piecewise));
            if (time > Leaps && time < ComesDown - 0.1)
            {
                // Each dot disappears when the sledge reaches the dot.
                if (time > Leaps + 0.36) air.Solid("Sphere 8", from, new(0.5f), paints.Window).Leaves(time - 0.1, new(0, -0.4f, 0), 0.1f);
                continue;
            }

            var piece = trace.Solid("Plane", (from + to) / 2, new(width, 0.001f, Vector3.Distance(from, to)), paints.Path);
            // The snow falls towards the far end only, so a track that runs aside has to lean.
            var snow = Vector3.Normalize(new(0, CourseWay.Ahead(step), OnSnow(time).Y - OnSnow(time + step).Y));
            piece.Transform.LocalRotation = Maths.LookRotation(to - from, snow);
            // Round joints make the bends smooth.
            trace.Solid("Cylinder 16", from, new(width, 0.001f, width), paints.Path).Transform.LocalRotation = piece.Transform.LocalRotation;
        }

        Vector3 OnTrack(double time) => SledgeAt(way, time) + new Vector3(0, 0.02f, 0);
    }

    // Whether the sledge is high in the air, above the crevasse.
    private bool IsInTheAir(double time) => time > Leaps + 0.3 && time < ComesDown - 0.3;

    // Builds a pin with a round head, which begins to shake at `time`.
    private SceneObject BuildPin(double time)
    {
        const float height = 1.5f;
        var piece = new SceneObject("Pin");
        var pin = piece.Part("Shake", default, new(0, 0, 12)).Sways(time, 0.09f, 6, new(10, 0, 6));
        pin.Solid("Prism 5", new(0, height / 2, 0), new(0.14f, height, 0.14f), paints.Yarn);
        pin.Solid("Sphere 16", new(0, height, 0), new(0.9f), paints.Antlers);
        return piece;
    }

    // Sets a gate on poles that stand in the crevasse. The gate leaves once the sledge has passed.
    private SceneObject OnTallPoles(double tap, SceneObject gate)
    {
        const float length = 12;
        gate.Solid("Prism 5", new(0, -length / 2, 0), new(0.2f, length, 0.2f), paints.Yarn);
        var piece = new SceneObject("Gate in the air");
        piece.Part("Off", default).Leaves(tap + 0.15, new(0, -18, 0), 0.6f).Take(gate);
        return piece;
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
        sledge.Part("Body", default).Take(Winter.Sledge(1.3f, paints.Needles, paints.Wood));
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
