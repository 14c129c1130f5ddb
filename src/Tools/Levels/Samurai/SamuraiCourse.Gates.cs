using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What the line runs through: circles of ink and large gates.
internal sealed partial class SamuraiCourse
{
    // Paints upright circles around the path, through which the line runs.
    private void PaintCircles()
    {
        const float radius = 8.4f;
        const int strokes = 14;
        foreach (var (i, time) in course.Beats(course.Bar(5), course.Bar(6.5), every: 4).Index())
        {
            var circle = new SceneObject("Circle in the air", course.Root);
            circle.Transform.LocalPosition = new(MiddleAt(time), 0.7f * radius, CourseWay.Ahead(time));
            var ring = circle.Part("Splashes", default).Bursts(time + 0.08, 5, 0.45f);
            for (var n = 0; n < strokes; n++)
            {
                Vector3[] spine = [.. Enumerable.Range(0, 5).Select(step => PointAt(n + step * 1.08f / 4))];
                ring.Part("Stroke", default).Grows(time - 5 * beat + 0.05 * n, 0.1f, Ease.OutQuad)
                    .Board(Ink.Stroke(spine), default, 1, 1, 0.05f, i % 2 == 1 ? paints.Dry : paints.Strong);
            }
        }

        // The stroke begins wide and ends thin. The circle is open at the bottom, where the path runs through.
        static Vector3 PointAt(float stroke)
        {
            var (share, angle) = (stroke / strokes, (222 - 264 * stroke / strokes) * Maths.Radians);
            return new(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 1.5f - 1.1f * share + 0.16f * MathF.Sin(9 * share));
        }
    }

    private float MiddleAt(double time) => course.Way.MeanX(course.Beats(time - 3, time + 3));

    // Paints large gates over the path.
    private void PaintGates()
    {
        const float width = 46, height = 33;
        foreach (var time in course.Beats(course.Bar(28.25), course.Bar(31), every: 4))
        {
            var comes = time - 4 * beat;
            var spot = course.OnRaised(time).Straight.Up(-Depth - 1);
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) } };
            foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(0.38f * side * width, 0).Place, 1, 2, time);
            var gate = new SceneObject("Great gate");
            var stand = gate.Part("Stand", default).Leaves(Math.Min(time + 2 * beat, course.Bar(31) - 0.6), new(0, 3 * height, 0), 0.5f);
            stand.Take(Ink.Torii(comes, width, height, paints.Flat));
            // The black bases of the posts.
            foreach (var side in new[] { -1, 1 })
                stand.Part("Shoe", new(0.39f * side * width, 0, 0)).Flows(comes, 0.3f, isUpwards: true)
                    .Solid("Cube", new(0, 0.05f * height, 0), new(0.09f * width, 0.1f * height, 0.09f * width), paints.Strong);
            course.Put(gate, spot);
        }
    }
}
