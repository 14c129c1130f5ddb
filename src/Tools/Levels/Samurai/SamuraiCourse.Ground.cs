using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Broad strokes of the brush that lie flat on the paper.
internal sealed partial class SamuraiCourse
{
    // Long blue strokes of water lie below the path.
    private void PaintWater(double from, double to)
    {
        const double apart = 0.55;
        for (var i = 0; from + i * apart < to; i++)
        {
            var (time, length, broad) = (from + i * apart, 16 + 16 * Any(i, 21), 1 + 1.2f * Any(i, 22));
            Vector3[] spine = [.. Enumerable.Range(0, 8).Select(n => new Vector3(0.7f * MathF.Sin(1.7f * n + i), length * n / 7, broad * MathF.Sin(0.2f + n / 2.6f)))];
            var piece = new SceneObject("Water");
            piece.Part("Stroke", new(-length / 2, 0, 0), new(0, 90, 0)).Flows(time - 3.6, 0.9f, ease: Ease.OutSine)
                .Sheet(Ink.Stroke(Ink.Round(spine)), default, 1, 0.004f, i % 3 == 0 ? paints.Stream : paints.Ripple);
            var spot = course.OnGround(time, true, 0);
            course.Put(piece, spot with { Place = spot.Place + new Vector3(56 * Any(i, 23) - 28, 0.01f + 0.009f * (i % 7), 0) });
        }
    }

    // Broad strokes of red ink cover more and more of the paper, from both sides, until the tune breaks off.
    private void PaintThePageRed()
    {
        const float length = 70;
        const int hairs = 9;
        foreach (var (i, time) in course.Beats(course.Phrase(6), course.Bar(26.3), every: 1).Index())
        {
            if (i is 5 or 7) continue;
            // The second stroke lies behind the line, the others lie ahead of the line.
            var (side, broad, place) = (i % 3 == 0 ? 1 : -1, 6 + 0.3f * i, time + (i == 1 ? -1.3 : Math.Min(0.4 + 0.5 * i, 2.8)));
            var bow = 5 + 4 * Any(i, 64);
            var (piece, ink) = (new SceneObject("Red stroke"), new SceneObject("Ink"));
            ink.Add<StaticObjectsContainer>();
            // The stroke begins far beside the path and runs towards it.
            var stroke = piece.Part("Stroke", new(-side * length * 0.8f, 0.002f * (i % 5), 0), new(0, side * (84 + 12 * Any(i, 61)), 0)).Flows(time, 0.4f, ease: Ease.OutCubic);
            for (var hair = 0; hair < hairs; hair++)
            {
                var (aside, ends) = (broad * (hair / (hairs - 1f) - 0.5f), length * (0.86f + 0.14f * Any(9 * i + hair, 62)));
                var width = broad / hairs * (1.5f + 0.4f * Any(9 * i + hair, 63));
                Vector3[] spine = [new(aside, 0, width), new(aside + 0.2f * bow, 0.4f * length, width), new(aside - 0.4f * bow, 0.72f * length, width), new(aside - bow, ends, 0.05f)];
                ink.Solid("Plate " + Ink.Stroke(Ink.Round(spine)), default, new(1, 0.001f, 1), paints.Cover);
            }

            stroke.Take(ink);
            course.Put(piece, course.OnGround(place, true, 0) with { Place = new(course.Way.MeanX(place, 3, 1), 0.05f - Depth, CourseWay.Ahead(place)), Yaw = 0 });
        }
    }
}
