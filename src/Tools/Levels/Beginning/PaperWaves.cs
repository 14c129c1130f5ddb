using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sea in the style of old prints, seen from above: overlapping circles like scales.</summary>
internal sealed class PaperWaves(CourseBuilder course, BeginningColors colors, float depth)
{
    /// <summary>The seconds that the sea needs to spread by one unit (`Pace`), and to cover all of the land (`Folding`).</summary>
    public const float Pace = 0.024f, Folding = 3.2f;

    private const float Radius = 12;

    // The outlines of the rings of each circle. Their radii are relative to the radius of the circle.
    private static readonly string[] Bands = [Band(1, 0.82f), Band(0.64f, 0.46f), Band(0.28f, 0.1f)];

    /// <summary>The height of the water.</summary>
    public float Level { get; } = course.FloorAt(course.Phrase(6) + 4).Height - depth + 1.3f;

    /// <summary>Returns the time in seconds at which the sea has reached a position.</summary>
    public double Reaches(Vector3 place)
    {
        var way = place - course.On(course.Phrase(6)).Place;
        return course.Phrase(6) + Pace * new Vector2(way.X, way.Z).Length();
    }

    public void Spread()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(8));
        var (near, far) = (CourseWay.Ahead(from - 2), CourseWay.Ahead(to + 4));
        var middle = course.On(from + 4).Straight;
        double[] notes = [.. course.Song.Notes("piano", from, to)];
        BreakOut(from);
        // A flat surface covers the land below the waves.
        Put(near, 0, -0.1f, 0).Flows(from + Folding - 1.4, 1.4f).Solid("Cube", new(0, 0, (far - near) / 2), new(20 * Radius, 0.05f, far - near), colors.Land);
        for (var (row, ahead) = (0, far); ahead > near; row++, ahead -= Radius / 2)
            for (var column = -3; column <= 3; column++)
            {
                var note = notes.Last(note => note <= Math.Max(ahead / CourseWay.Ahead(1) - 9, from));
                var time = Math.Max(note, Reaches(middle.Place with { X = middle.Place.X + 2 * Radius * column, Z = ahead }) + 0.6);
                var scale = Put(ahead, 2 * Radius * column + row % 2 * Radius, 0, 0.01 * row).Part("Spreads", default).Grows(time, 0.8f, Ease.OutCubic);
                // The innermost rings have a lighter colour.
                foreach (var (i, band) in Bands.Index()) scale.Solid("Plate " + band, default, new(Radius, 0.03f, Radius), i == 2 ? colors.Peak : colors.Hill);
            }

        SceneObject Put(float ahead, float aside, float height, double late)
        {
            var piece = new SceneObject("Waves");
            course.Put(piece, middle with { Place = new(middle.Place.X + aside, Level + height, ahead) });
            return piece.Part("Sinks", default).Leaves(to - 1.2 + late, new(0, -8, 0), 1).Part("Comes", default);
        }
    }

    // A ring of waves with foam on their crests spreads from the line.
    private void BreakOut(double from)
    {
        const int waves = 40;
        const float radius = 112, height = 5.4f, start = 0.05f;
        const string crest = "-1.1,-1 -1.1,0.5 -0.8,0.56 -0.5,0.74 -0.1,0.96 0.35,1 0.75,0.84 0.54,0.7 0.66,0.56 1.1,0.5 1.1,-1";
        var piece = new SceneObject("Breaking sea");
        course.Put(piece, course.On(from).Straight with { Place = course.On(from).Place with { Y = Level } });
        var ring = piece.Part("Gone", default).Leaves(from + radius * Pace, new(0, -height, 0), 0.3f)
            .Part("Rises", default).Flows(from, 0.7f, isUpwards: true, Ease.OutQuad).Part("Grows", default);
        ring.Transform.LocalScale = new(start, 1, start);
        ring.Swells(from, radius * Pace, 1, new(1 / start, 1, 1 / start), Ease.Linear);
        for (var i = 0; i < waves; i++)
        {
            var (turn, tall) = (ring.Part("Turn", default, new(0, 360f / waves * i, 0)), height * (0.8f + 0.2f * MathF.Sin(2.4f * i)));
            foreach (var (row, paint) in new[] { colors.Foam, colors.Swell }.Index())
                turn.Part("Wave", new(0, -1.4f * row, radius - 2.4f * row)).Board(crest, default, MathF.PI * radius / waves, tall, 0.1f, paint);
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
