using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The two sledge rides: one down the slope, and one over the frozen lake.
internal sealed partial class MountainsCourse
{
    // How quickly a sledge follows its target position. The sledge lags behind by about `Lag` seconds.
    private const float Grip = 9;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // Tolerance in seconds for a tap at a gate.
    private const float Window = 0.15f;

    // Outline of one of the six arms of a flower of frost.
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
        var (spray, sparks) = (AddSpray(sledge), AddSparks(sledge));
        SceneObject[] trails = [AddTrail(sledge, -0.56f), AddTrail(sledge, 0.56f)];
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

    // Adds the snow that flies up behind the sledge when the sledge leaps.
    private ParticleSystem AddSpray(SceneObject sledge) => sledge.Part("Spray", new(0, 0.2f, -1)).Add<ParticleSystem>(flakes =>
    {
        MakeFlakes(flakes, 0, new(0.8f));
        flakes.IsLooping = false;
        flakes.Bursts = [new(0, 26)];
        flakes.Shape = EmitterShape.Hemisphere;
        flakes.StartSpeed = new(2, 6);
        flakes.StartLifetime = new(0.5f, 0.9f);
        flakes.Velocity = default;
    });

    private ParticleSystem AddSparks(SceneObject sledge) => sledge.Part("Sparks", new(0, 0.6f, -1.4f)).Add<ParticleSystem>(stars =>
    {
        stars.SetLook(Mesh.Shape("Crystal 4"), paints.Lamp);
        stars.SetEmitter(EmitterShape.Sphere, new(0.7f));
        stars.PlaysOnAwake = false;
        stars.SetFlow(rate: 30, max: 40);
        stars.SetStart(lifetime: new(0.6f, 1.1f), speed: new(0.2f, 1), size: new(0.1f, 0.34f));
    });

    // Adds the white line that one runner of the sledge leaves on the ice.
    private static SceneObject AddTrail(SceneObject sledge, float right)
    {
        var trail = sledge.Part("Trail", new(right, 0.05f, -0.9f));
        trail.Add<TrailRenderer>(static line =>
        {
            line.Lifetime = 5;
            line.StartWidth = 0.16f;
            line.EndWidth = 0.16f;
            line.IsEnabled = false;
            line.StartColor = Color.White.WithAlpha(0.9f);
        });
        return trail;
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

    // Outline of the lake: nearly a rectangle, with round corners.
    private static string Shore => string.Join(' ', Enumerable.Range(0, 36).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 36);
        var reach = 0.5f / MathF.Pow(MathF.Pow(MathF.Abs(sin), 5) + MathF.Pow(MathF.Abs(cos), 5), 0.2f);
        return FormattableString.Invariant($"{reach * cos:0.###},{reach * sin:0.###}");
    }));

    // Adds a sewn heap of snow.
    private void AddCushion(SceneObject place)
    {
        var round = new Vector3(6, 3, 5);
        place.Solid("Sphere 20", default, round, paints.Cap);
        foreach (var turn in new[] { -50, 0, 50 }) place.Sew(Sewing.Down(round, turn, 0.7f), 0.08f, paints.Needles);
    }

    // Lays the frozen lake. The banks on both sides are obstacles that the sledge must not touch.
    private void LayIce(double from, double to)
    {
        const float half = 10;
        const int cushions = 7;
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

        foreach (var side in Pages.Sides)
        {
            var bank = new SceneObject("Bank");
            bank.Add<BoxCollider>(box => (box.Center, box.Size) = (new(side * 1.5f, 1, 0), new(3, 4, CourseWay.Ahead(to - from))));
            bank.Add<Obstacle>();
            for (var i = 0; i < cushions; i++)
                AddCushion(bank.Part("Cushion", new(side * 2, 0, length * ((i + 0.5f) / cushions - 0.5f)), new(0, 0, 10 * side)));
            for (var z = 4f; z < length; z += 6)
                bank.Part("Lamp", new(side * 0.4f, 0, z - length / 2)).Take(Winter.Lantern(2.2f, paints.Wood, paints.Window, paints.Lamp));
            course.Put(bank, new(from, center + new Vector3(side * half, 0, 0), 0));
        }
    }
}
