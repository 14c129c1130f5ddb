using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The rivers of light: motorways full of car lights, seen from high above at night.
internal sealed partial class RaceCourse
{
    private const float RingRadius = 14.5f;

    private double[] Rings => [course.Bar(15), course.Bar(18.5)];

    // Whether the rivers of light, which are two busy motorways, lie beside the path at this time.
    private bool IsAmongRivers(double time) => time > course.Phrase(3) && time < boards - 1.5;

    private void PourTheLights()
    {
        const float strip = 9.6f, lane = 3.1f, tip = 20;
        var (from, to) = (CourseWay.Ahead(course.Phrase(3) - 3), CourseWay.Ahead(boards));
        // The cars on the left come towards the player.
        foreach (var (middle, way) in new[] { (10.7f, -1), (37.6f, 1) })
        {
            // The road surface tapers at both ends.
            scenery.Sheet(FormattableString.Invariant($"{-strip / 2},{from + tip} 0,{from} {strip / 2},{from + tip} {strip / 2},{to - tip} 0,{to} {-strip / 2},{to - tip}"),
                new(middle, 0.013f - Depth, 0), 1, 0.001f, paints.Deck);
            for (var i = -1; i <= 1; i++)
            {
                var bed = new SceneObject("River", course.Root);
                bed.Transform.LocalPosition = new(middle + i * lane, 0.05f - Depth, CourseWay.Ahead(course.Phrase(3)));
                Pour(bed, from - bed.Transform.LocalPosition.Z, to - bed.Transform.LocalPosition.Z, way * (15 + 4 * i), 3 * way + i);
            }
        }

        BuildBlocks(from, to);
        foreach (var time in Rings) CloseRing(course.Way.At(time) with { X = 24, Y = -Depth });
    }

    // Builds the town beside the motorways, with lit streets and roofs.
    private void BuildBlocks(float from, float to)
    {
        const float block = 13, reach = 78;
        foreach (var side in new[] { -1, 1 })
        {
            var edge = side < 0 ? 2 : 46;
            for (var (row, z) = (0, from); z < to - block; (row, z) = (row + 1, z + block))
            {
                Light(edge + side * reach / 2, z, reach, 0.5f);
                for (var column = 0; column < reach / block; column++)
                {
                    var (x, number) = (edge + side * (column + 0.5f) * block, 2 * row + 61 * column + (side + 1) / 2);
                    Light(x - side * block / 2, z + block / 2, 0.5f, block);
                    AddRoof(number, new(x, -Depth, z + block / 2), 9.4f, 3 + 13 * MathF.Pow(Any(number, 47), 2));
                }
            }
        }

        void Light(float x, float z, float width, float length) =>
            scenery.Solid("Plane", new(x, 0.008f - Depth, z), new(width, 0.001f, length), paints.Street);
    }

    private void AddRoof(int number, Vector3 place, float width, float height)
    {
        var top = place + new Vector3(0, height, 0);
        scenery.Solid("Cube", place + new Vector3(0, height / 2, 0), new(width, height, width), paints.Roof);
        // Rows of lit windows on some floors.
        for (var floor = 1.4f; floor < height - 1; floor += 2.6f)
            if (Any(number, 48 + (int)floor) is > 0.4f and var lit)
                scenery.Solid("Quad", place + new Vector3((lit - 0.7f) * 0.6f * width, floor, -width / 2 - 0.03f), new(lit * 0.62f * width, 0.9f, 1), paints.Windows[number % 2]);
        switch (number % 5)
        {
            case 0:
                // A helicopter landing pad.
                scenery.Part("Pad", top + new Vector3(0, 0.04f, 0), new(90, 0, 0)).Board(Circle(3, 0.4f), default, 1, 1, 0.01f, paints.Windows[0]);
                foreach (var x in new[] { -0.9f, 0.9f }) scenery.Solid("Plane", top + new Vector3(x, 0.04f, 0), new(0.4f, 0.001f, 2.6f), paints.Windows[0]);
                scenery.Solid("Plane", top + new Vector3(0, 0.04f, 0), new(1.8f, 0.001f, 0.4f), paints.Windows[0]);
                break;
            case 1:
                scenery.Solid("Plane", top + new Vector3(0.6f, 0.04f, 0.4f), new(5.4f, 0.001f, 3), paints.Windows[1]);
                goto case 4;
            case 4:
                scenery.Solid("Cube", top - new Vector3(0, 0.4f, 0), new(width + 0.5f, 0.3f, width + 0.5f), paints.Windows[number % 3]);
                break;
            case 2 or 3:
                scenery.Solid("Cube", top + new Vector3(number % 3 - 1, 0.8f, 1), new(4, 1.6f, 3.4f), paints.Roof);
                scenery.Solid("Quad", top + new Vector3(number % 3 - 1, 0.8f, -0.75f), new(3, 0.8f, 1), paints.Windows[2]);
                break;
        }
    }

    // Adds a lane of traffic as in a photograph with a long exposure.
    private void Pour(SceneObject bed, float from, float to, float speed, int number)
    {
        var begins = course.Phrase(3);
        var seconds = (float)(boards - begins);
        var way = speed * seconds;
        var lights = bed.Part("Rushes off", default).Leaves(boards - 0.6, new(0, 0, 10 * speed), 1.4f)
            .Part("Shoots out", default).Grows(begins, 0.9f, Ease.OutCubic)
            .Part("Flows", default).Passes(begins, new(0, 0, speed), 0, seconds + 2);
        lights.Add<StaticObjectsContainer>();
        Material[] colors = speed > 0 ? [paints.Tail, paints.Tubes[0], paints.Tail] : [paints.Head, paints.Lamp, paints.Windows[0]];
        var last = Math.Max(to, to - way);
        for (var (at, i) = (Math.Min(from, from - way), 0); at < last; i++)
        {
            var (length, width) = (7 + 17 * Any(i, 40 + number), 0.16f + 0.34f * MathF.Pow(Any(i, 50 + number), 2));
            var (aside, color) = (1.5f * Any(i, 60 + number) - 0.75f, colors[i % colors.Length]);
            // Both lamps of a vehicle leave a trail.
            foreach (var lamp in new[] { -0.42f, 0.42f })
                lights.Solid("Plane", new(aside + lamp, 0, at + length / 2), new(width, 0.001f, length), color);
            at += length + 1 + 7 * Any(i, 70 + number);
        }
    }

    // Builds a ring road above the motorways. The lights on its two lanes run in opposite directions.
    private void CloseRing(Vector3 middle)
    {
        const float broad = 6.4f, height = 1;
        const int trails = 11;
        Lay(RingRadius, broad, height, paints.Deck);
        foreach (var edge in new[] { -broad / 2, broad / 2 }) Lay(RingRadius + edge, 0.4f, height + 0.1f, paints.Rail);
        foreach (var turn in new[] { -1, 1 })
        {
            var ring = new SceneObject("Ring", course.Root);
            ring.Transform.LocalPosition = middle + new Vector3(0, height + 0.1f, 0);
            var round = ring.Part("Rushes off", default).Leaves(boards - 0.6, new(0, 0, -200), 1.4f)
                .Part("Shoots out", default).Grows(course.Phrase(3), 0.9f, Ease.OutCubic)
                .Part("Turns", default).Ticks(course.Phrase(3), course.Beat, 34, new(0, 22 * turn, 0), Ease.OutCubic);
            round.Add<StaticObjectsContainer>();
            for (var i = 0; i < trails; i++)
            {
                var (radius, half) = (RingRadius + turn * (1 + 1.1f * Any(i, 42 + turn)), 5 + 9 * Any(i, 44 + turn));
                round.Part("Trail", default, new(90, 360f * i / trails, 0))
                    .Board(Arc(radius, 0.3f + 0.4f * Any(i, 46 + turn), 180 - half), default, 1, 1, 0.01f, paints.Tubes[turn > 0 && i % 3 == 0 ? 0 : 2]);
            }
        }

        void Lay(float radius, float width, float height, Material paint)
        {
            for (var quarter = 0; quarter < 4; quarter++)
                scenery.Part("Ring", middle + new Vector3(0, height, 0), new(90, 90 * quarter, 0))
                    .Board(Arc(radius, width, 134.5f), default, 1, 1, 0.01f, paint);
        }
    }

    // Outline of a ring. It has a tiny gap, because a closed ring would have no outline.
    private static string Circle(float radius, float width) => Arc(radius, width, 0.1f);

    // Outline of an arc that is open at the bottom, by `open` degrees to each side.
    private static string Arc(float radius, float width, float open)
    {
        var corners = Math.Max((int)(40 * (180 - open) / 180), 5);
        return Ink.Stroke([.. Enumerable.Range(0, corners + 1)
            .Select(i => Maths.Radians * (open - 90 + (360 - 2 * open) * i / corners))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}
