using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sea as a nautical chart: coasts with shallow water, and a compass rose.
internal sealed partial class PlayerGudieCourse
{
    private void ChartTheSea()
    {
        var chart = new SceneObject("Chart");
        var (from, to) = (CourseWay.Ahead(course.Phrase(Sea)) - 12, CourseWay.Ahead(course.Bar(17)) + 6);
        foreach (var side in new[] { -1, 1 })
            foreach (var (height, reach, paint) in new[]
            {
                (0.015f, 7f, paints.Shallows), (0.02f, 3.5f, paints.Shore), (0.036f, 0.9f, paints.Sand), (0.043f, 0, paints.Meadow),
                (0.046f, -8, paints.Upland), (0.049f, -16, paints.Highland), (0.052f, -25, paints.Sand),
            })
                chart.Solid("Sheet " + Coast(side, to - from, reach), new(0, height, from), new(1, 0.001f, 1), paint);
        // Reserves the coasts, so that no ship is placed there.
        foreach (var side in new[] { -1, 1 })
            for (var x = 31; x < 70; x += 12)
                for (var z = from + 6; z < to; z += 12) course.TryTake(new(12 + side * x, -PathHeight, z), 6, 0);
        chart.Part("Rose", new(19.5f, 0.05f, CourseWay.Ahead(course.Bar(14) + beat / 2))).Take(CompassRose(course.Bar(13) - beat, 9.5f));
        course.Put(chart, course.On(course.Phrase(Sea)).Straight with { Place = new(0, -PathHeight, 0) });
        // Less haze, because the camera is high up here.
        course.Put(Moods.Fog(course.Bar(12), 90, 170), course.On(course.Bar(12)));
    }

    // Returns the outline of the coast on one side of the sea, moved `reach` units out to sea.
    private static string Coast(int side, float length, float reach)
    {
        const int corners = 36;
        const float end = 120, near = 25;
        var line = Enumerable.Range(0, corners + 1).Select(i =>
        {
            var along = length * i / corners;
            var bay = 4 * MathF.Sin(along / 9 + side) + 2.2f * MathF.Sin(along / 4.1f + 2 * side);
            // The coast is rounded at both ends.
            var round = 46 * MathF.Pow(MathF.Abs(2f * i / corners - 1), 6);
            return new Vector2(12 + side * (near + bay + round - reach), along);
        });
        Vector2[] outline = [.. line, new(12 + side * end, length), new(12 + side * end, 0)];
        return Ink.Shape(side < 0 ? outline : outline.Reverse());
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
