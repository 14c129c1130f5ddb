using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sea draws back until its ground lies dry, and returns with the next tune.
internal sealed partial class DespacitoCourse
{
    // What was water: ripples, pools, starfish, and boats that have run aground.
    private void LayTheFlats()
    {
        var (from, to) = (draws + 1.5, returns + 2.5);
        foreach (var (i, time) in course.Beats(from - 4, to + 3, every: 0.5).Index())
        {
            var spot = OnFlat(time, 60 * Any(i, 101) - 30);
            course.Put(Ripple(i), spot with { Yaw = 68 + 10 * Any(i, 102) });
            if (i % 3 == 0) course.Put(Pool(i), OnFlat(time, 70 * Any(i, 103) - 35));
            if (i % 2 == 0)
                course.Put(new SceneObject("Starfish"), OnFlat(time, 44 * Any(i, 104) - 22) with { Yaw = 70 * Any(i, 105) })
                    .Solid("Star 5", new(0, 0.2f, 0), new(2.4f + 1.6f * Any(i, 106), 0.35f, 2.4f + 1.6f * Any(i, 106)), i % 4 == 0 ? paint.Coral : paint.Cream);
        }

        course.Depth = Flats;
        foreach (var (i, time) in course.Beats(from, to - 1, every: 1.5).Index())
        {
            // Whoever still lies there when the water comes back floats again.
            var size = 2.2f + 1.2f * Any(i, 107);
            var boat = new SceneObject("Stranded boat");
            boat.Casts(2.4f * size, 1.6f * size, paint.Ripple);
            var lifted = boat.Part("Lift", default).Floats(returns, TideSeconds, 1, new(0, Flood + Flats, 0))
                .Part("Keel", new(0, 0.3f, 0), new(0, 70 * Any(i, 108) - 35, 0)).Unfolds(returns, new(0, 0, i % 2 == 0 ? 32 : -32), TideSeconds);
            Yacht.Fill(lifted, size, i % 2 == 0 ? paint.Cream : paint.Coral, i % 2 == 0 ? paint.Teal : paint.Cream, paint.Cream, paint.Coral);
            course.PutFree(boat, time + 1, i % 2 == 0, 2 * size, 4 * size, 2.5f, 26);
        }

        course.Depth = Depth;
    }

    private Spot OnFlat(double time, float aside) => course.On(Math.Max(time, 0)).Straight.Moved(aside, 0).Up(-Flats);

    private SceneObject Ripple(int number)
    {
        var ripple = new SceneObject("Ripple");
        ripple.Solid("Crystal 4", new(0, 0.04f, 0), new(0.9f + 0.8f * Any(number, 109), 0.01f, 22 + 26 * Any(number, 110)), paint.Ripple);
        return ripple;
    }

    private SceneObject Pool(int number)
    {
        var (pool, size) = (new SceneObject("Pool"), 5 + 6 * Any(number, 111));
        foreach (var (aside, ahead, share) in new[] { (0f, 0f, 1f), (0.5f, 0.2f, 0.6f), (-0.42f, -0.3f, 0.7f) })
            pool.Solid("Cylinder 20", new(aside * size, 0.07f, ahead * size), new(size * share * 1.3f, 0.01f, size * share * 0.8f), paint.Pool);
        return pool;
    }

    // A ship has been lying here for long: the line runs through its ribs.
    private void RaiseTheWreck()
    {
        const float apart = 11, reach = 16;
        var (from, to) = (course.Bar(8.7), returns - 0.3);
        var (first, count) = (course.On(from).Place.Z, (int)(CourseWay.Ahead(to - from) / apart));
        for (var i = 0; i < count; i++)
        {
            var time = from + (to - from) * i / count;
            var middle = course.Beats(time - 3, time + 3, 0.25).Average(near => course.Way.At(near).X);
            var frame = new SceneObject("Frame");
            foreach (var side in new[] { -1, 1 })
            {
                course.TryTake(new(middle + side * reach, -Flats, first + i * apart), 2.5f, 0);
                frame.Board(Rib(side, reach, 17 - 3 * MathF.Abs(2f * i / count - 1)), default, 1, 1, 1.1f, paint.Wood);
            }

            course.Put(frame, new(time, new(middle, -Flats, first + i * apart), 0));
        }
    }

    // From the sand up and over to the middle, ever thinner.
    private static string Rib(int side, float reach, float height)
    {
        const int steps = 7;
        const float end = 64;
        var corners = Enumerable.Range(0, steps + 1).Select(i => Corner(i, 0.5f)).Concat(Enumerable.Range(0, steps + 1).Reverse().Select(i => Corner(i, -0.5f)));
        return string.Join(' ', side > 0 ? corners : corners.Reverse());

        string Corner(int step, float edge)
        {
            var (sin, cos) = MathF.SinCos((end * step / steps - 8) * Maths.Radians);
            var thick = edge * (1.9f - 1.3f * step / steps);
            return FormattableString.Invariant($"{side * (reach + thick) * cos:0.##},{(height + thick) * sin:0.##}");
        }
    }
}
