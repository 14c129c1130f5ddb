/*
 * Builds the sledge ride between the times `skates` and `lands`, together with the lake around it.
 * CrossTheLake starts it all: it traces the route, gives the sledge's controller its route, seat
 * and effects, and schedules the calls that drive it. LayIce then fixes the middle and length of
 * the lake, from which the frost, skaters and banks take their places, while LightTheWay lays the
 * track straight from the tap times. Some times here are fixed bars and others depend on `skates`
 * and `lands`, so a change to one kind must keep both aligned.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sledge ride over the frozen lake.
internal sealed partial class MountainsCourse
{
    // The distance from the middle of the lake to its banks, in world units.
    private const float LakeWidth = 10;

    // Outline of the lake: nearly a rectangle, with round corners.
    private static string Shore => string.Join(' ', Enumerable.Range(0, 36).Select(static i =>
    {
        // Steps of 10 degrees on a superellipse with exponent 5. Along an axis the reach is 0.5;
        // on a diagonal it is about 0.616, which gives 0.435 for x and y where a circle would give
        // 0.354. Both coordinates stay within -0.5 and 0.5, so the scale of a plate is its full
        // width and length.
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 36);
        var reach = 0.5f / MathF.Pow(MathF.Pow(MathF.Abs(sin), 5) + MathF.Pow(MathF.Abs(cos), 5), 0.2f);
        return FormattableString.Invariant($"{reach * cos:0.###},{reach * sin:0.###}");
    }));

    private void CrossTheLake()
    {
        // These two times lie inside the ride. They are knots of the traced route, and LayIce uses
        // them for the middle of the lake and the length of the colliders.
        var from = course.Bar(44.8);
        var to = course.Bar(46.75);
        var ride = new SceneObject("Lake", course.Root);
        // The route is sampled `Lag` later than the line's own time, and runs one second past the
        // landing.
        var way = CourseBuilder.Trace(ride.Part("Way", default), [skates, from, to, lands, lands + 1], time => course.On(time + Lag).Place);
        var (sledge, seat) = AddSledge(ride, course.On(skates).Place, course.On(skates).Yaw);
        var lead = ride.Part("Lead", sledge.Transform.LocalPosition);
        var snow = ride.Part("Snow", sledge.Transform.LocalPosition + new Vector3(0, 9, 8))
            .Add<ParticleSystem>(flakes => MakeFlakes(flakes, 50, new(26, 2, 30)));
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
            control.startJumpSnow = AddSpray(sledge);
            control.starsParticles = AddSparks(sledge);
            control.trails = [AddTrail(sledge, -0.56f), AddTrail(sledge, 0.56f)];
            control.SledgeSpeed = Grip;
            control.HeroSpeed = CourseWay.Ahead(1);
            control.lookAtRotSpeed = 9;
            control.CamLookAtSpeed = 6;
        });
        // The small offsets give each call its own moment, so that Play comes before ShowTrails
        // and the change of direction, and LastJump before Finish.
        ride.CallsOnce(skates, control, nameof(control.Play));
        ride.CallsOnce(skates + 0.02, control, nameof(control.ShowTrails));
        // The sledge starts to the right by default, so change its direction if the path leads to the left.
        if (course.On(from).Yaw < 0) ride.CallsOnce(skates + 0.04, control, nameof(control.ChangeDirection));
        ride.CallsOnce(lands + 0.2, control, nameof(control.LastJump));
        ride.CallsOnce(lands + 0.22, control, nameof(control.Finish));
        LayIce(from, to);
        LightTheWay();
    }

    // Adds the snow that the sledge throws up when it starts.
    private ParticleSystem AddSpray(SceneObject sledge) => sledge.Part("Spray", new(0, 0.2f, -1)).Add<ParticleSystem>(flakes =>
    {
        // MakeFlakes goes first, because the assignments below must override what it sets. They
        // leave one burst of 26 flakes at the start, without a loop.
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
        // At 30 stars a second that live for 1.1 seconds at most, about 33 exist at once, which
        // stays below the maximum of 40.
        stars.SetFlow(rate: 30, max: 40);
        stars.SetStart(lifetime: new(0.6f, 1.1f), speed: new(0.2f, 1), size: new(0.1f, 0.34f));
    });

    // Adds the white trail of a runner.
    private static SceneObject AddTrail(SceneObject sledge, float aside)
    {
        var trail = sledge.Part("Trail", new(aside, 0.05f, -0.9f));
        trail.Add<TrailRenderer>(static line =>
        {
            line.Lifetime = 5;
            line.StartWidth = 0.16f;
            line.EndWidth = 0.16f;
            // The trail starts switched off, and the controller receives it for ShowTrails, which
            // is called just after Play.
            line.IsEnabled = false;
            line.StartColor = Color.White.WithAlpha(0.9f);
        });
        return trail;
    }

    // Adds a track on the frozen lake. A ring at each corner shows when the player has to tap.
    private void LightTheWay()
    {
        const float width = 1.9f;
        // Tracks join neighbouring corners, so the taps must be in order of time. The strict
        // comparisons keep a tap at either end from doubling a corner, which would leave a track
        // without length or direction. Two taps give four corners, three tracks and two rings, as
        // the landing gets none.
        double[] corners = [skates, .. course.Song.Taps.Where(tap => tap > skates && tap < lands), lands];
        for (var i = 1; i < corners.Length; i++)
        {
            var start = course.On(corners[i - 1]).Place;
            var end = course.On(corners[i]).Place;
            // The extra `width` in the length carries each track 0.95 beyond both corners, so that
            // neighbours overlap and leave no notch at the bend.
            var track = course.Root.Solid("Plane", (start + end) / 2 + new Vector3(0, 0.03f, 0),
                new(width, 0.001f, Vector3.Distance(start, end) + width), paints.Path);
            track.Transform.LocalRotation = Maths.LookRotation(end - start);
            if (corners[i] < lands) course.CloseRing(corners[i], end, Quaternion.Identity, paints.Window);
        }

        // A round end where the path begins again.
        course.Root.Solid("Cylinder 24", course.On(lands + 0.06).Place + new Vector3(0, 0.03f, 0), new(4.6f, 0.001f, 4.6f), paints.Path);
    }

    // Lays the frozen lake. Snow surrounds it and slopes down to the land.
    private void LayIce(double from, double to)
    {
        var start = course.On(skates - 0.2).Place;
        var end = course.On(lands + 0.1).Place;
        var length = end.Z - start.Z;
        // The path zigzags, so the lake is centred on the average X of 40 samples rather than on
        // either end.
        var middle = Enumerable.Range(0, 40).Average(i => course.On(from + (to - from) * i / 40).Place.X);
        var lake = course.Root.Part("Frozen lake", new(middle, start.Y, (start.Z + end.Z) / 2));
        // Each wider plate lies lower, so only its rim shows around the one above. The ice is 22
        // wide, one unit beyond `LakeWidth` on both sides, and its top is 0.02 below the path.
        foreach (var (low, wider, paint) in new[] { (0.02f, 0, paints.Ice), (0.06f, 2.5f, paints.Cap), (0.45f, 5, paints.Drift), (0.85f, 8, paints.Drift) })
            lake.Solid("Plate " + Shore, new(0, -low - 0.25f, 0), new(2 * LakeWidth + 2 + wider, 0.5f, length + wider), paint);
        GrowFrost(lake, length);
        SkateOnTheLake(lake, length);
        foreach (var side in new[] { -1, 1 }) PileUpBank(lake.Transform.LocalPosition, side, length, from, to);
    }

    // Flowers of frost open on the ice, one in each bar, ahead of the sledge.
    private void GrowFrost(SceneObject lake, float length)
    {
        const int flowers = 3;
        const float size = 0.74f * LakeWidth;
        for (var i = 0; i < flowers; i++)
        {
            // The flowers sit in the middle of equal thirds of the length. Their height of -0.01
            // is between the ice at -0.02 and the track at 0.03, which keeps the surfaces from
            // flickering.
            var flower = lake.Part("Flower of frost", new(0, -0.01f, length * ((i + 0.5f) / flowers - 0.5f))).Grows(course.Bar(44 + i), 0.6f);
            for (var arm = 0; arm < 6; arm++) flower.Solid("Sheet " + FrostArm, default, new(size, 0.001f, size), paints.Cap, new(0, 60 * arm, 0));
        }
    }

    // Snowmen skate in circles on both sides of the track.
    private void SkateOnTheLake(SceneObject lake, float length)
    {
        foreach (var (i, share) in new[] { 0.24f, 0.42f, 0.62f, 0.8f }.Index())
        {
            var side = i % 2 == 0 ? 1 : -1;
            var skater = Winter.Snowman(i, 1.25f, paints.Cap, paints.Dark, paints.Red).Within(skates - 4, lands + 1);
            skater.Solid("Cylinder 10", new(0, 1.36f, 0), new(0.64f, 0.17f, 0.64f), paints.Red);
            // The offset of 0.9 from the turning part makes the circle. A turn of 45 degrees per
            // beat closes it in 8 beats, so 24 ticks give three rounds. The centre is 7.2 from the
            // middle, so the skater's path stays between 6.3 and 8.1, off the middle and short of
            // the bank.
            lake.Part("Skater", new(side * 0.72f * LakeWidth, 0, length * (share - 0.5f)))
                .Part("Turns", default).Ticks(skates - 4, course.Beat, 24, new(0, 45 * side, 0), Ease.InOutSine).Part("Skates", new(0.9f, 0, 0)).Take(skater);
        }
    }

    // Adds a bank with lanterns, which the sledge must not touch. `side` is -1 for the left and 1 for the right.
    private void PileUpBank(Vector3 lake, int side, float length, double from, double to)
    {
        const int drifts = 7;
        var bank = new SceneObject("Bank");
        bank.Add<BoxCollider>(box =>
        {
            // The box reaches from 0 to 3 outwards, so its inner face is exactly `LakeWidth` from
            // the middle. Its length is the travel between `from` and `to`, whereas drifts and
            // lamps follow the length of the lake.
            box.Center = new(side * 1.5f, 1, 0);
            box.Size = new(3, 4, CourseWay.Ahead(to - from));
        });
        bank.Add<Obstacle>();
        for (var i = 0; i < drifts; i++)
            bank.Part("Drift", new(side * 2, -0.5f, length * ((i + 0.5f) / drifts - 0.5f))).Take(Rocks.Boulder(i + (side > 0 ? 20 : 0), 4.2f, paints.Cap));
        // Counts from the near end and shifts by half the length, as the bank is centred. A length
        // of 60 gives 10 lamps, from -26 to 28.
        for (var z = 4f; z < length; z += 6)
            bank.Part("Lamp", new(side * 0.4f, 0, z - length / 2)).Take(Winter.Lantern(2.2f, paints.Wood, paints.Window, paints.Lamp));
        course.Put(bank, new(from, lake + new Vector3(side * LakeWidth, 0, 0), 0));
    }
}
