using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Small chalk drawings on the empty paper. Each is coloured in as the line passes.
internal sealed partial class PlayerGudieCourse
{
    // Height of the small drawings, just above the lines of the paper.
    private const float DoodleHeight = 0.067f;

    // The outlines of the drawings. The first point is not repeated at the end.
    private static readonly Vector3[][] Doodles =
    [
        Star(5, 0.45f),
        // A heart.
        Ink.Mirror(new(0, -0.9f, 0), new(0.62f, -0.3f, 0), new(0.95f, 0.28f, 0), new(0.6f, 0.72f, 0), new(0.16f, 0.6f, 0), new(0, 0.34f, 0))[..^1],
        // A fish.
        Ink.Round(new(1, 0, 0), new(0.5f, 0.45f, 0), new(-0.1f, 0.42f, 0), new(-0.55f, 0.08f, 0), new(-1, 0.42f, 0), new(-0.86f, 0, 0), new(-1, -0.42f, 0),
            new(-0.55f, -0.08f, 0), new(-0.1f, -0.42f, 0), new(0.5f, -0.45f, 0), new(0.96f, -0.06f, 0)),
        // A crown. The points in the middle of its sides keep the line around the outer tips from crossing itself.
        [
            new(-0.8f, -0.6f, 0), new(-0.87f, -0.22f, 0), new(-1, 0.5f, 0), new(-0.45f, 0, 0), new(0, 0.75f, 0), new(0.45f, 0, 0), new(1, 0.5f, 0),
            new(0.87f, -0.22f, 0), new(0.8f, -0.6f, 0),
        ],
        // A moon.
        Ink.Round(new(0.3f, 0.95f, 0), new(-0.5f, 0.75f, 0), new(-0.85f, 0, 0), new(-0.5f, -0.75f, 0), new(0.3f, -0.95f, 0), new(-0.12f, -0.5f, 0),
            new(-0.25f, 0, 0), new(-0.12f, 0.5f, 0), new(0.24f, 0.9f, 0)),
        // A flower.
        [.. Enumerable.Range(0, 30).Select(static i => At(i / 30f, 0.72f + 0.26f * MathF.Cos(6 * i * MathF.Tau / 30)))],
        // A musical note.
        Ink.Round(new(0.05f, -0.55f, 0), new(0.05f, 1, 0), new(0.3f, 0.7f, 0), new(0.7f, 0.4f, 0), new(0.6f, 0, 0), new(0.5f, 0.3f, 0), new(0.24f, 0.42f, 0),
            new(0.24f, -0.6f, 0), new(-0.05f, -0.95f, 0), new(-0.5f, -0.9f, 0), new(-0.5f, -0.55f, 0), new(-0.06f, -0.48f, 0)),
    ];

    private static Vector3[] Star(int tips, float inner) =>
        [.. Enumerable.Range(0, 2 * tips).Select(i => At(i / 2f / tips, i % 2 == 0 ? 1 : inner))];

    private static Vector3 At(float turn, float away)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new(away * sin, away * cos, 0);
    }

    private void Doodle()
    {
        Material[] crayons = [paints.Roof, paints.Sun, paints.Water, paints.Leaf, paints.Accent, paints.Wall];
        var drawn = 0;
        var outlines = new SceneObject("Outlines");
        outlines.Add<StaticObjectsContainer>();
        foreach (var (i, time) in course.Beats(beat, course.Song.End, every: 0.75).Index())
        {
            if (time > course.Bar(12) && time < course.Bar(19)) continue;
            var size = 2 + 1.2f * Any(i, 21);
            if (FindPaper(time, i % 2 == 0, size) is not { } spot) continue;
            var outline = Doodles[drawn % Doodles.Length];
            var (turn, stretch) = (40 * Any(i, 22) - 20, new Vector3(size, 0.001f, 1.2f * size));
            var piece = new SceneObject("Doodle");
            piece.Part("Crayon", new(0, DoodleHeight, 0), new(0, turn, 0)).Grows(time, 0.45f)
                .Solid("Sheet " + Ink.Shape(outline), default, stretch, crayons[drawn % crayons.Length]);
            course.Put(piece, spot with { Time = time });
            outlines.Solid("Sheet " + Outline(outline, 0.09f), spot.Place + new Vector3(0, DoodleHeight + 0.009f, 0), stretch, paints.Doodle, new(0, spot.Yaw + turn, 0));
            drawn++;
        }

        course.Put(outlines, course.On(0).Straight with { Place = default });
    }

    // Looks for a free position close to the path for a small drawing. Returns null if the search fails.
    private Spot? FindPaper(double time, bool isLeft, float radius)
    {
        // The ground around the large figures is reserved, but small drawings may still lie on it.
        var isAmongFigures = time > 5 && time < course.Bar(10.5);
        for (var away = radius + 0.6f; away < 15; away += 1)
        {
            var spot = course.OnGround(time, isLeft, away);
            var middle = Flat(spot.Place);
            if (islands.Exists(island => Vector2.Distance(island.Middle, middle) < island.Radius + 1.1f * radius)) continue;
            if (isAmongFigures ? IsNearPath(time, middle, radius) : !course.TryTake(spot.Place, 1.1f * radius, 0)) continue;
            islands.Add((middle, radius));
            return spot;
        }

        return null;
    }

    private bool IsNearPath(double time, Vector2 middle, float radius)
    {
        const double seconds = 3, step = 0.1;
        for (var there = time - seconds; there < time + seconds; there += step)
            if (new[] { course.Way, course.GemWay }.Any(way => Vector2.Distance(Flat(way.At(there)), middle) < radius + course.FloorAt(there).Width / 2 + 0.4f)) return true;
        return false;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    // Returns a line along the outline. Its ends nearly meet within an edge, where the gap is hardly visible, and far from the first corner, whose tip
    // would otherwise cross itself.
    private static string Outline(Vector3[] corners, float width)
    {
        Vector3[] line = [Vector3.Lerp(corners[0], corners[1], 0.8f), .. corners[1..], corners[0], Vector3.Lerp(corners[0], corners[1], 0.77f)];
        for (var i = 0; i < line.Length; i++)
        {
            var (before, behind) = (line[Math.Max(i - 1, 0)], line[Math.Min(i + 1, line.Length - 1)]);
            // The line needs more width at a corner, where it is measured diagonally.
            var bend = i == 0 || i == line.Length - 1 ? 1 : Vector2.Dot(Way(before, behind), Way(before, line[i]));
            line[i].Z = width / Math.Max(MathF.Abs(bend), 0.4f);
        }

        return Ink.Stroke(line);

        static Vector2 Way(Vector3 from, Vector3 to) => Vector2.Normalize(new(to.X - from.X, to.Y - from.Y));
    }
}
