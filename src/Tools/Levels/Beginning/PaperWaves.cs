using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sea in the style of old prints, seen from above: overlapping circles like scales, which appear with the notes.</summary>
internal sealed class PaperWaves(CourseBuilder course, BeginningColors colors, float depth)
{
    private const float Radius = 12;

    // The rings of each circle; radii are shares of the largest one.
    private static readonly string[] Bands = [Band(1, 0.82f), Band(0.64f, 0.46f), Band(0.28f, 0.1f)];

    /// <summary>The height of the water, above all folds of the land.</summary>
    public float Level { get; } = course.FloorAt(course.Phrase(6) + 4).Height - depth + 1.3f;

    public void Spread()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(8));
        var (near, far) = (CourseWay.Ahead(from - 2), CourseWay.Ahead(to + 4));
        var middle = course.On(from + 4).Straight;
        double[] notes = [.. course.Song.Notes("piano", from, to)];
        // The water floods the land.
        Put(near, 0, -0.1f, 0).Flows(from, 2.4f).Solid("Cube", new(0, 0, (far - near) / 2), new(20 * Radius, 0.05f, far - near), colors.Land);
        for (var (row, ahead) = (0, far); ahead > near; row++, ahead -= Radius / 2)
            for (var column = -3; column <= 3; column++)
            {
                var time = notes.Last(note => note <= Math.Max(ahead / CourseWay.Ahead(1) - 9, from));
                var scale = Put(ahead, 2 * Radius * column + row % 2 * Radius, 0, 0.01 * row).Part("Spreads", default).Grows(time, 0.8f, Ease.OutCubic);
                foreach (var band in Bands) scale.Solid("Plate " + band, default, new(Radius, 0.03f, Radius), colors.Hill);
            }

        SceneObject Put(float ahead, float aside, float height, double late)
        {
            var piece = new SceneObject("Waves");
            course.Put(piece, middle with { Place = new(middle.Place.X + aside, Level + height, ahead) });
            return piece.Part("Sinks", default).Leaves(to - 1.2 + late, new(0, -8, 0), 1).Part("Comes", default);
        }
    }

    // Returns the part of a ring that the nearer circles leave visible.
    private static string Band(float outer, float inner)
    {
        const int pieces = 10;
        Vector2[] nearer = [new(1, -0.5f), new(-1, -0.5f), new(0, -1)];
        var corners = Arc(outer).Concat(Arc(inner).Reverse());
        return string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.###},{corner.Y:0.###}")));

        IEnumerable<Vector2> Arc(float radius)
        {
            var lowest = Enumerable.Range(0, 180).Select(static step => MathF.PI / 2 - step * 0.01f)
                .TakeWhile(angle => nearer.All(middle => Vector2.Distance(At(angle), middle) >= 1)).Last();
            return Enumerable.Range(0, pieces + 1).Select(i => At(lowest + (MathF.PI - 2 * lowest) * i / pieces));

            Vector2 At(float angle) => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }
    }
}
