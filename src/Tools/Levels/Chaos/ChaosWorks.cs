using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The works of a clock on the ground, which are visible through an opening in its face, and wheels below the path.</summary>
internal sealed class ChaosWorks(ChaosPaints paints, double begin, float beat, int beats)
{
    /// <summary>The radius of the opening in the clock face for which the works are built, in world units.</summary>
    public const float Opening = 25.4f;

    // The distance between neighbouring teeth of a cogwheel.
    private const float Pitch = 3.8f;

    // Each cogwheel consists of this many equal sectors, and each sector has a spoke.
    private const int Sectors = 6;

    /// <summary>Adds a chain of wheels deep below the path of one storey.</summary>
    /// <param name="storey">The parent of the wheels.</param>
    /// <param name="way">Returns a position in the middle of the path at a time in seconds.</param>
    /// <param name="from">The time in seconds at which the line passes the first wheel.</param>
    /// <param name="to">The latest time in seconds at which the line passes a wheel of the chain.</param>
    public void BuildBelow(SceneObject storey, Func<double, Vector3> way, double from, double to)
    {
        const float below = 12.5f, aside = 9;
        var works = storey.Part("Works", default);
        var first = way(from);
        var wheel = AddWheel(works, first + new Vector3(-aside, -below, 0), 24, 0, 1, paints.Steel);
        for (var i = 1; ; i++)
        {
            // The chain is a zigzag around the path, so that the wheels are visible on both sides.
            var (teeth, side) = (i % 2 == 0 ? 24 : 18, i % 2 == 0 ? -1 : 1);
            var reach = RadiusOf(wheel.Teeth) + RadiusOf(teeth);
            var time = from + (wheel.Place.Z + 0.8f * reach - first.Z) / CourseWay.Ahead(1);
            if (time > to) return;
            var sin = float.Clamp((way(time).X + side * aside - wheel.Place.X) / reach, -0.85f, 0.85f);
            wheel = AddNext(works, wheel, MathF.Asin(sin) / Maths.Radians, teeth, i % 2 == 0 ? paints.Steel : paints.Brass);
            // Larger wheels turn on the other side, further below.
            AddWheel(works, way(time) + new Vector3(-20 * side, -below - 5, 0), 30, 0, side, paints.Rise);
        }
    }

    /// <param name="dial">The parent of the works, with its origin in the middle of the clock face.</param>
    /// <param name="radius">The radius of the opening.</param>
    /// <param name="lit">The time in seconds during which lamps light the works.</param>
    public void Build(SceneObject dial, float radius, (double From, double To) lit)
    {
        var works = dial.Part("Works", default);
        // Lamps make each pixel of a picture more expensive, so they burn only while the line is near.
        var lamps = works.During(lit.From - 0.1, lit.To);
        lamps.Take(Blocks.Lamp(lit.From, new(0, 3, 0), 1.3f * radius, new(1, 0.72f, 0.4f)));
        // A second lamp between the upper and the lower wheels lights the lower ones.
        lamps.Take(Blocks.Lamp(lit.From, new(8, -2.6f, -5), 1.1f * radius, new(1, 0.4f, 0.5f)));

        // Neighbouring wheels rotate in opposite directions, so that their teeth interlock.
        var large = AddWheel(works, new(-13, -1.9f, -8), 24, 0, 1, paints.Gold);
        var small = AddNext(works, large, 40, 12, paints.Gold);
        AddNext(works, small, 125, 18, paints.Gold);
        AddNext(works, small, -50, 12, paints.Gold);
        var low = AddNext(works, AddWheel(works, new(10, -4.6f, -14), 30, 0, -1, paints.Rise), -47.5f, 24, paints.Rise);
        AddNext(works, low, 77, 24, paints.Rise);
        AddBalance(works, new(12.2f, -1.9f, 18.2f));
        AddBridge(works, radius);
    }

    // Adds a wheel that interlocks with another one. The angle `yaw` is the direction from the other wheel in degrees.
    private Wheel AddNext(SceneObject works, Wheel wheel, float yaw, int teeth, Material metal)
    {
        var (sin, cos) = MathF.SinCos(yaw * Maths.Radians);
        var place = wheel.Place + new Vector3(sin, 0, cos) * (RadiusOf(wheel.Teeth) + RadiusOf(teeth));
        // A tooth of the new wheel is between two teeth of the other one.
        var start = yaw + 180 - 360f / teeth * ((wheel.Start - yaw) * wheel.Teeth / 360 + 0.5f);
        return AddWheel(works, place, teeth, start, -wheel.Way, metal);
    }

    private static float RadiusOf(int teeth) => teeth * Pitch / MathF.Tau;

    // Returns the outline of one sector of a cogwheel. If the sector has an even number of teeth, there is a gap at its middle.
    private static string Sector(int teeth)
    {
        const float depth = 0.75f, rim = 2.6f;
        var (radius, tooth, count) = (RadiusOf(teeth), MathF.Tau / teeth, teeth / Sectors);
        var corners = new List<string>();
        for (var i = 0; i < count; i++)
            foreach (var (angle, away) in new[] { (0, -depth), (0.26f, -depth), (0.36f, depth), (0.64f, depth), (0.74f, -depth), (1, -depth) })
                if (angle < 1 || i == count - 1) Add((i + angle - count / 2f) * tooth, radius + away);
        for (var i = count; i >= 0; i--) Add((i - count / 2f) * tooth, radius - rim);
        return string.Join(' ', corners);

        void Add(float angle, float away) =>
            corners.Add(FormattableString.Invariant($"{away * MathF.Sin(angle):0.###},{away * MathF.Cos(angle):0.###}"));
    }

    private Wheel AddWheel(SceneObject works, Vector3 place, int teeth, float start, int way, Material metal)
    {
        var wheel = works.Part("Wheel", place, new(0, start, 0)).Part("Ticks", default);
        wheel.Ticks(begin, beat, beats, new(0, way * 360f / teeth, 0));
        var (plates, radius) = (wheel.Part("Plates", default), RadiusOf(teeth));
        plates.Add<StaticObjectsContainer>();
        // The sectors are turned so that each wheel has a tooth at the angle 0.
        var shift = teeth / Sectors % 2 == 0 ? 180f / teeth : 0;
        for (var i = 0; i < Sectors; i++)
        {
            var sector = plates.Part("Sector", default, new(0, 360f / Sectors * i + shift, 0));
            sector.Solid("Plate " + Sector(teeth), default, Vector3.One, metal);
            sector.Solid("Cube", new(0, 0, radius / 2), new(1.3f, 0.8f, radius - 2), metal);
        }

        plates.Solid("Cylinder 24", new(0, 0.2f, 0), new(0.5f * radius, 1, 0.5f * radius), metal);
        plates.Solid("Cylinder 16", new(0, 0.5f, 0), new(0.24f * radius, 1, 0.24f * radius), metal == paints.Steel ? paints.Brass : metal == paints.Brass ? paints.Steel : paints.Deep);
        return new(place, teeth, start, way);
    }

    // Adds the balance wheel, which swings to and fro with the beat.
    private void AddBalance(SceneObject works, Vector3 place)
    {
        const float radius = 6.8f;
        var balance = works.Part("Balance", place).Part("Sways", default).Sways(begin, beat, beats, new(0, 70, 0)).Part("Plates", default);
        balance.Add<StaticObjectsContainer>();
        ChaosDial.AddRing(balance, (radius - 1.3f) / ChaosDial.Radius, radius / ChaosDial.Radius, 0.9f, 0.4f, paints.Face);
        // The spring of the wheel.
        foreach (var coil in new[] { 2.6f, 3.9f })
            ChaosDial.AddRing(balance, (coil - 0.3f) / ChaosDial.Radius, coil / ChaosDial.Radius, 0.3f, 0.5f, paints.Gold);
        balance.Solid("Cube", default, new(1, 0.7f, 2 * radius), paints.Face);
        balance.Solid("Cylinder 20", new(0, 0.3f, 0), new(3, 0.8f, 3), paints.Gold);
        for (var i = 0; i < 8; i++)
            balance.Part("Screw", default, new(0, 45 * i, 0)).Solid("Cube", new(0, 0, radius + 0.4f), new(1, 0.9f, 1.1f), paints.Gold);
    }

    // Adds three arms, which hold the axle of the hands.
    private void AddBridge(SceneObject works, float radius)
    {
        const string shape = "Plate -0.1,0 0.1,0 0.045,0.45 0.05,0.8 0.12,1.02 -0.12,1.02 -0.05,0.8 -0.045,0.45";
        var bridge = works.Part("Bridge", default);
        bridge.Add<StaticObjectsContainer>();
        for (var i = 0; i < 3; i++)
        {
            var arm = bridge.Part("Arm", default, new(0, 75 + 120 * i, 0));
            arm.Solid(shape, new(0, -0.5f, 0), new(radius, 0.8f, radius), paints.Face);
            arm.Solid("Cylinder 16", new(0, 0, 0.93f * radius), new(1.8f, 0.3f, 1.8f), paints.Gold);
        }

        bridge.Solid("Cylinder 40", new(0, -0.5f, 0), new(0.4f * radius, 0.9f, 0.4f * radius), paints.Face);
    }

    private readonly record struct Wheel(Vector3 Place, int Teeth, float Start, int Way);
}
