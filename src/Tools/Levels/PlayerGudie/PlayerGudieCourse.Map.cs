using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sea as a nautical chart: coasts with shallow water, and a compass rose.
internal sealed partial class PlayerGudieCourse
{
    // The middle of the sea, in world units to the right of the start.
    private float SeaMiddle => course.Way.MeanX(course.Beats(Scene(Sea), course.Bar(16)));

    private float ChartHeight => PaperAt(CourseWay.Ahead(PadEnd) + 1);

    private void ChartTheSea()
    {
        var chart = new SceneObject("Chart");
        // The chart begins below the drawing pad.
        var (from, to) = (CourseWay.Ahead(PadEnd) - 36, CourseWay.Ahead(course.Bar(16)) + 3);
        foreach (var side in new[] { -1, 1 })
            foreach (var (height, reach, paint) in new[]
            {
                (0.027f, 7f, paints.Shallows), (0.036f, 3.5f, paints.Shore), (0.045f, 0.9f, paints.Sand), (0.054f, 0, paints.Meadow),
            })
                chart.Solid("Sheet " + Coast(side, to - from, reach), new(0, height, from), new(1, 0.001f, 1), paint);
        foreach (var side in new[] { -1, 1 }) Hatch(chart, side, from, to - from);
        SettleCoasts(from, to);
        // Reserves the coasts, so that no ship is placed there.
        foreach (var side in new[] { -1, 1 })
            for (var z = 0f; z < to - from; z += 6)
                for (var inland = 1; inland < 36; inland += 6)
                    course.TryTake(new(SeaMiddle + side * (Bay(side, z, to - from) + inland), ChartHeight, from + z), 2.9f, 0);
        chart.Part("Rose", new(SeaMiddle + 7.5f, 0.09f, CourseWay.Ahead(course.Bar(14) + beat / 2))).Take(CompassRose(course.Bar(13) - beat, 9.5f));
        course.Put(chart, course.On(Scene(Sea)).Straight with { Place = new(0, ChartHeight, 0) });
        // The chart lies in the haze until the line reaches the end of the drawing pad. Then the camera rises and sees farther.
        course.Put(Moods.Fog(course.Bar(8), 42, 100), course.On(course.Bar(8)));
        course.Put(Moods.Fog(course.Bar(10) + beat, 60, 135, 1.5f), course.On(course.Bar(10)));
    }

    // Adds houses, trees and mountains to the coasts. Each becomes real on a beat, before the line passes it.
    private void SettleCoasts(float from, float to)
    {
        const double lead = 2.2;
        const float margin = 12;
        Func<double, SceneObject>[] things =
        [
            t => Town.House(t, 4.6f, 5.6f, paints.Wall, paints.Roof, paints.Sun), t => flora.Tree(t, 7, paints.Leaf),
            t => Garden.Fir(t, beat / 4, 7, paints.Wood, paints.Leaf), t => flora.Tree(t, 6.4f, paints.Sun),
            t => Town.House(t, 3.8f, 5, paints.Wall, paints.Roof, paints.Sun), t => Garden.Fir(t, beat / 4, 6, paints.Wood, paints.Leaf),
        ];
        foreach (var (i, time) in course.Beats(course.Bar(11), course.Bar(16)).Index())
            foreach (var side in new[] { -1, 1 })
            {
                var along = CourseWay.Ahead(time + lead);
                if (along < CourseWay.Ahead(PadEnd) + margin || along > to - margin) continue;
                Settle(things[(i + side + 1) % things.Length](time), 4.5f + 3 * Any(i, 31 + side));
                var back = i % 3 == 0 ? Rocks.Peak(i, 11 + 4 * Any(i, 33), 9 + 4 * Any(i, 34), paints.Rock, paints.White)
                    : things[(i + side + 3) % things.Length](time);
                Settle(back, 17 + 5 * Any(i, 36 + side));

                void Settle(SceneObject thing, float inland) =>
                    course.Put(thing.Drafted(time, paints.Draft, paints.Shade), course.On(time).Straight with
                    {
                        Place = new(SeaMiddle + side * (Bay(side, along - from, to - from) + inland), 0.07f + ChartHeight, along),
                    });
            }
    }

    // Returns the outline of the coast on one side of the sea, moved `reach` units out to sea.
    private string Coast(int side, float length, float reach)
    {
        const int corners = 48;
        const float end = 130;
        var line = Enumerable.Range(0, corners + 1).Select(i =>
        {
            // The outline also extends by `reach` at both ends, so that it follows the coast around the capes.
            var along = float.Lerp(-reach, length + reach, (float)i / corners);
            return new Vector2(SeaMiddle + side * Math.Min(Bay(side, along, length, reach) - reach, end), along);
        });
        return Ink.Shape(side < 0 ? line : line.Reverse());
    }

    // Colours in the land on one side of the sea with the strokes of a crayon.
    private void Hatch(SceneObject chart, int side, float from, float length)
    {
        const float margin = 9, every = 3, angle = 72;
        var strokes = chart.Part("Strokes", default);
        strokes.Add<StaticObjectsContainer>();
        for (var (along, row) = (margin, 0); along < length - margin; along += every, row++)
        {
            var (near, reach) = (Bay(side, along, length) + 4 + 3 * Any(row, 41 + side), 12 + 12 * Any(row, 43 + side));
            foreach (var (inland, size) in new[] { (near + reach / 2, reach), (near + reach + 12, 20) })
                strokes.Solid("Plane", new(SeaMiddle + side * inland, 0.063f, from + along), new(1.2f, 1, size), paints.Stroke, new(0, angle, 0));
        }
    }

    // Returns the distance of the coast from the middle of the sea. At both ends of the sea, the coast turns away to the side.
    private static float Bay(int side, float along, float length, float reach = 0)
    {
        const float near = 25, cape = 110;
        var end = MathF.Abs(2 * along / length - 1) / (1 + 2 * reach / length);
        return near + 4 * MathF.Sin(along / 9 + side) + 2.2f * MathF.Sin(along / 4.1f + 2 * side) + cape * MathF.Pow(end, 7);
    }

    private SceneObject CompassRose(double time, float size)
    {
        var rose = new SceneObject("Compass rose");
        rose.Part("Ring", default).Grows(time, 0.6f).Solid("Cylinder 40", default, new(size * 1.25f, 0.01f, size * 1.25f), paints.Sand);
        rose.Part("Ring", default).Grows(time, 0.6f).Solid("Cylinder 40", new(0, 0.012f, 0), new(size * 1.15f, 0.01f, size * 1.15f), paints.Shore);
        foreach (var (turn, length, height) in new[] { (45f, 0.62f, 0.03f), (0, 1f, 0.045f) })
            for (var i = 0; i < 4; i++)
            {
                var point = rose.Part("Point", new(0, height, 0), new(0, turn + 90 * i, 0)).Grows(time + beat * (turn > 0 ? 1 : 2) + 0.06 * i, 0.5f);
                foreach (var half in new[] { -1, 1 })
                    point.Solid(half < 0 ? "Plate 0,0 0,1 -0.17,0.17" : "Plate 0,0 0.17,0.17 0,1", default, new(size * length, 0.01f, size * length),
                        half < 0 ? paints.White : turn > 0 ? paints.Water : paints.Roof);
            }

        return rose;
    }
}
