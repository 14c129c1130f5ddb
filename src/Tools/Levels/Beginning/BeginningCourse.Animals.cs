using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Animals of folded paper that move with the line, and clouds below the path.
internal sealed partial class BeginningCourse
{
    // The outline of a cloud, like a paper cut-out.
    private static readonly string Cloud = Ink.Shape(Enumerable.Range(0, 42).Select(static i => i * MathF.Tau / 42)
        .Select(static angle => (0.76f + 0.24f * MathF.Abs(MathF.Sin(3.5f * angle))) * new Vector2(1.5f * MathF.Cos(angle), MathF.Sin(angle))));

    // Adds a paper fox that runs over the land with the line, to the right of the path. Flowers open where the fox lands.
    private void LeadTheFox(double from, float seconds, float size, Vector3 aside)
    {
        const float exit = 1.6f;
        var leaps = (int)(seconds / beat / 2);
        var flight = FlyAlong(from, seconds, 0, 0, 0.1f - Depth, new(0, 0, -26), default, flock =>
        {
            var fox = flock.Part("Leaves", aside).Leaves(from + seconds - exit, new(40, 0, 14), exit).Part("Fox", default, new(0, -16, 0));
            var runner = fox.Part("Leaps", new(0, 0.66f * size, 0)).Floats(from, beat, 2 * leaps, new(0, 0.36f * size, 0), Ease.OutSine).Scaled(0.32f * size);
            AddPaper(runner, Folds(from - 2 * beat, from + seconds, PaperForms.Crane.Up, PaperForms.Fox), new(colors.Coral, colors.Red, colors.Back, colors.BackShade));
            fox.Part("Shadow", new(0, 0.1f, 0)).Swells(from, beat, 2 * leaps, new(0.8f, 1, 0.8f))
                .Solid("Cylinder 12", default, new(1.9f * size, 0.02f, 0.6f * size), colors.Dusk);
        });
        var way = flight.Piece.Get<BezierPath>()!;
        way.UpdatePointsSpace();
        way.CalculatePoints();
        for (var i = 1; i < leaps; i++)
        {
            var time = from + 2 * beat * i;
            var place = way.GetPositionByTime(2 * beat * i) + aside;
            PaperFolds.Lotus(flight.Piece.Part("Flower", place, new(0, 50 * i, 0)), time, 3.2f, colors.Bloom, colors.Paper, colors.Accent);
            PaperFolds.Lotus(flight.Piece.Part("Flower", place + new Vector3(i % 2 == 0 ? 6 : -4, 0, -3.4f), new(0, 70 * i, 0)), time + beat, 1.9f, colors.Paper, colors.Accent);
        }

        course.Put(flight.Piece, flight.Spot);
    }

    // Creates an object that flies with the line from the time `from` on. The object is `ahead` units ahead of the line, and `aside` units beside the path:
    // on the left if `aside` is negative, and along the middle of the path if `aside` is 0. `comes` and `leaves` move the first and the last point of the flight.
    private (SceneObject Piece, Spot Spot) FlyAlong(double from, float seconds, float aside, float ahead, float high, Vector3 comes, Vector3 leaves,
        Action<SceneObject> fill)
    {
        const int steps = 9;
        // The object waits here, invisible, until the flight begins.
        var start = course.On(from).Straight.Moved(2 * aside, 0);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var middle = Enumerable.Range(-10, 21).Average(step => aside != 0 ? Rim(from + later + 0.08 * step) : At(from + later + 0.12 * step));
            var away = MathF.Max(3 * i / (float)steps - 2, 0);
            way[i] = (new Vector3(middle - start.Place.X + aside, 0, CourseWay.Ahead(later) + ahead) + away * away * leaves, new(0, 0, 2.5f));
        }

        way[0].Place += comes;
        return (Garden.Flight("Red sheet", from, seconds, 1, way, fill), start.Up(high));

        float At(double time) => course.Way.At(Math.Clamp(time, 0, course.Song.End)).X;

        // Returns the outermost x position of the path in the next 1.4 seconds: on the left if `aside` is negative, otherwise on the right.
        float Rim(double time) => Math.Sign(aside) * Enumerable.Range(0, 15).Max(step => Math.Sign(aside) * At(time + 0.1 * step));
    }

    // Adds clouds below the path.
    private void SpreadClouds(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from - 1, to + 3, every: 2).Index())
        {
            var size = 7 + 4 * Any(i, 70);
            var cloud = new SceneObject("Cloud");
            var drifts = cloud.Part("Sinks", default).Leaves(to - 0.6, new(0, -6, 0), 1.2f).Part("Comes", default).Grows(Math.Max(from - 0.3, time - 5), 0.8f, Ease.OutCubic)
                .Part("Drifts", default).Floats(from, 4, 4, new(i % 2 == 0 ? 3 : -3, 0, 0));
            drifts.Sheet(Cloud, default, size, 0.1f, colors.Peak);
            drifts.Sheet(Cloud, new(0.12f * size, 0.6f, 0.16f * size), 0.74f * size, 0.1f, colors.Cloud);
            course.Put(cloud, course.Side(time, i % 2 == 0, i % 4 < 2 ? 5 + 4 * Any(i, 71) : 22 + 9 * Any(i, 71)).Up(0.8f - Depth).Straight);
        }
    }

    // Paper cranes fly beside the path.
    private void LeadTheCranes(double time, float seconds)
    {
        var bar = (float)course.Song.BarLength;
        (float Aside, float Ahead)[] places = [(9, 14), (-21, 9), (20, 6), (-29, 3)];
        foreach (var (i, (aside, ahead)) in places.Index())
        {
            var late = (i + 1) * bar / 2;
            LeadTheCrane(time + late, seconds - late, aside, ahead, 0.36f, i % 2 == 0 ? new(colors.Accent, colors.Flame) : colors.RedCrane);
        }
    }

    private void LeadTheCrane(double time, float seconds, float aside, float ahead, float size, FlatCrane drawing)
    {
        const float high = 2.5f;
        var (beats, side) = ((int)(seconds / beat) + 1, Math.Sign(aside));
        var flight = FlyAlong(time, seconds, aside, ahead, high, new(side * 10, 0, -34), new(1.8f * aside, 6, 34), flock =>
        {
            flock = flock.Part("Leaves", default).Leaves(time + seconds - 1, new(side * 40, 16, 30), 1.6f);
            var crane = flock.Part("Leans", default, new(0, 0, -16 * side)).Sways(time, 4 * beat, beats, new(0, 0, 8)).Part("Crane", default);
            var shadow = flock.Part("Shadow", new(-3, 1.8f - high - Depth, 5));
            foreach (var part in new[] { crane, shadow }) part.Transform.LocalScale = new(size);
            drawing.Draw(crane, time, beat, beats);
            new FlatCrane(colors.Hill, colors.Hill).Draw(shadow, time, beat, beats);
        });
        flight.Piece.Trail(time + 0.3, seconds, 10, 1.6f, high + 4, colors.Accent, colors.Paper);
        course.Put(flight.Piece, flight.Spot);
    }
}
