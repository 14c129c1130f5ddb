using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Seen from high above at night the motorway is two rivers of light, and the way between them runs through rings of it.
internal sealed partial class RaceCourse
{
    private const float RingRadius = 14.5f;

    private double[] Rings => [course.Bar(15), course.Bar(18.5)];

    // Where the rivers leave room for the way.
    private bool IsAmongRivers(double time) => time > course.Phrase(3) && time < boards - 1.5;

    private void PourTheLights()
    {
        const float strip = 9.6f, lane = 3.1f;
        var (from, to) = (CourseWay.Ahead(course.Phrase(3) - 3), CourseWay.Ahead(boards + 1));
        // On the left they come towards the player.
        foreach (var (middle, way) in new[] { (10.7f, -1), (37.6f, 1) })
        {
            scenery.Solid("Plane", new(middle, 0.013f - Depth, (from + to) / 2), new(strip, 0.001f, to - from), paints.Deck);
            for (var i = -1; i <= 1; i++)
            {
                var bed = new SceneObject("River", course.Root);
                bed.Transform.LocalPosition = new(middle + i * lane, 0.05f - Depth, CourseWay.Ahead(course.Phrase(3)));
                Pour(bed, from - bed.Transform.LocalPosition.Z, to - bed.Transform.LocalPosition.Z, way * (17 + 5 * i), 3 * way + i);
            }
        }

        LightTheStreets(from, to);
        foreach (var time in Rings) CloseRing(course.Way.At(time) with { X = 24, Y = -Depth });
    }

    // The town beside the rivers, as one sees it from the air: lamps along its streets, and a lit roof here and there.
    private void LightTheStreets(float from, float to)
    {
        const float block = 13, reach = 78;
        foreach (var side in new[] { -1, 1 })
        {
            var edge = side < 0 ? 2 : 46;
            for (var (row, z) = (0, from); z < to; (row, z) = (row + 1, z + block))
            {
                Light(edge + side * reach / 2, z, reach, 0.4f);
                for (var column = 0; column < reach / block; column++)
                {
                    var x = edge + side * (column + 0.5f) * block;
                    if (Any(row, column + 47) < 0.7f) Light(x - side * block / 2, z + block / 2, 0.4f, block);
                    if (Any(row, column + 57) is < 0.3f and var lit)
                        scenery.Solid("Plane", new(x, 0.006f - Depth, z + block / 2), new(block * (0.35f + lit), 0.001f, block * 0.5f), paints.Deck);
                }
            }
        }

        void Light(float x, float z, float width, float length) =>
            scenery.Solid("Plane", new(x, 0.008f - Depth, z), new(width, 0.001f, length), paints.Street);
    }

    // Drawn out like stars on a photograph that took its time. They shoot out from the line, and rush off when the phrase is over.
    private void Pour(SceneObject bed, float from, float to, float speed, int number)
    {
        const float apart = 13;
        var (begins, seconds) = (course.Phrase(3), (float)(boards - course.Phrase(3)));
        var way = speed * seconds;
        var lights = bed.Part("Rushes off", default).Leaves(boards - 0.6, new(0, 0, 10 * speed), 1.4f)
            .Part("Shoots out", default).Grows(begins, 0.9f, Ease.OutCubic)
            .Part("Flows", default).Passes(begins, new(0, 0, speed), 0, seconds + 2);
        lights.Add<StaticObjectsContainer>();
        var last = Math.Max(to, to - way);
        for (var at = Math.Min(from, from - way) + 5 * Any(number, 45); at < last; at += apart)
            lights.Solid("Plane", new(0, 0, at + 3 * Any((int)at, 43)), new(0.6f, 0.001f, 5 + 6 * Any((int)at, 41)), speed > 0 ? paints.Tail : paints.Lamp);
    }

    // A road that meets itself: lights go round on it, the outer ones the other way.
    private void CloseRing(Vector3 middle)
    {
        const float broad = 6;
        const int lights = 7;
        Lay(RingRadius, broad, 0.06f, paints.Deck);
        foreach (var edge in new[] { -broad / 2, broad / 2 }) Lay(RingRadius + edge, 0.35f, 0.075f, paints.Rail);
        foreach (var turn in new[] { -1, 1 })
        {
            var ring = new SceneObject("Ring", course.Root);
            ring.Transform.LocalPosition = middle + new Vector3(0, 0.09f, 0);
            var round = ring.Part("Rushes off", default).Leaves(boards - 0.6, new(0, 0, -200), 1.4f)
                .Part("Shoots out", default).Grows(course.Phrase(3), 0.9f, Ease.OutCubic)
                .Part("Turns", default).Ticks(course.Phrase(3), course.Beat, 34, new(0, 26 * turn, 0), Ease.Linear);
            round.Add<StaticObjectsContainer>();
            for (var i = 0; i < lights; i++)
                round.Part("Light", default, new(90, 360f * i / lights, 0))
                    .Board(Arc(RingRadius + 1.4f * turn, 0.6f, 180 - 10 - 6 * Any(i, 44)), default, 1, 1, 0.01f, turn > 0 ? paints.Tail : paints.Lamp);
        }

        void Lay(float radius, float width, float height, Material paint) =>
            scenery.Part("Ring", middle + new Vector3(0, height, 0), new(90, 0, 0)).Board(Circle(radius, width), default, 1, 1, 0.01f, paint);
    }

    // All but closed, so that it has an outline.
    private static string Circle(float radius, float width) => Arc(radius, width, 0.1f);

    // Open below, by so many degrees to each side.
    private static string Arc(float radius, float width, float open)
    {
        var corners = Math.Max((int)(40 * (180 - open) / 180), 5);
        return Ink.Stroke([.. Enumerable.Range(0, corners + 1)
            .Select(i => Maths.Radians * (open - 90 + (360 - 2 * open) * i / corners))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}
