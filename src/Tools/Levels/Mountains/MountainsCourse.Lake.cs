using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sledge ride over the frozen lake.
internal sealed partial class MountainsCourse
{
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
            var flower = course.Root.Part("Flower of frost", center + new Vector3(0, -0.01f, length * ((i + 0.5f) / flowers - 0.5f)))
                .Grows(course.Bar(44 + i), 0.6f);
            for (var arm = 0; arm < 6; arm++)
                flower.Solid("Sheet " + FrostArm, default, new(0.74f * half, 0.001f, 0.74f * half), paints.Cap, new(0, 60 * arm, 0));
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
