using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A huge cut stone that the path crosses, with a cat's eye in its middle. Lines between its bands flash with each turn.</summary>
internal static class CrystalAgate
{
    // The size of each band as a share of the stone, and the index of its material in `CrystalPaints.Agate`.
    private static readonly (float Share, int Paint)[] Bands =
        [(1, 0), (0.95f, 3), (0.9f, 1), (0.81f, 2), (0.77f, 4), (0.69f, 1), (0.6f, 3), (0.55f, 2), (0.47f, 1), (0.38f, 4), (0.33f, 0)];

    // The bands of rock around the stone, from the outermost to the innermost.
    private static readonly (float Share, int Paint)[] Halo = [(1.72f, 1), (1.6f, 0), (1.56f, 1), (1.36f, 2), (1.31f, 1), (1.17f, 3), (1.13f, 1)];

    private static readonly string Slit = Ink.Shape(Ink.Round(new(0, -1, 0), new(-0.17f, -0.5f, 0), new(-0.22f, 0, 0), new(-0.17f, 0.5f, 0),
        new(0, 1, 0), new(0.17f, 0.5f, 0), new(0.22f, 0, 0), new(0.17f, -0.5f, 0), new(0, -1, 0)));

    /// <summary>Lays the stone where the line runs from `from` to `to`, and smaller stones beside it.</summary>
    /// <param name="width">Half the width of the stone in world units.</param>
    /// <param name="hasHalo">Whether the rock around the stone has bands, too.</param>
    public static void Lay(CourseBuilder course, CrystalPaints paints, double from, double to, float width, bool hasHalo)
    {
        var length = CourseWay.Ahead(to - from) / 2;
        var middle = course.On((from + to) / 2).Straight.Up(0.02f - course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        var stone = Cut(paints, width, length, 1);
        if (hasHalo)
            foreach (var (i, (share, paint)) in Halo.Index())
                AddBand(stone.Child("Bands")!, share, i + 1 < Halo.Length ? Halo[i + 1].Share : 1, 0.01f * (i - Halo.Length), paints.Agate[paint]);
        var eye = stone.Part("Middle", default);
        eye.Transform.LocalScale = new(width, 1, length);
        AddHeart(eye, course, paints, from, to);
        course.Put(stone, middle);
        foreach (var side in new[] { -1, 1 })
            foreach (var (aside, ahead, size) in new[] { (hasHalo ? 2.5f : 1.85f, -0.45f * side, 0.7f), (hasHalo ? 2.3f : 1.7f, 0.6f * side, 0.5f) })
                course.Put(Cut(paints, size * width, size * width, 2), middle.Moved(side * aside * width, ahead * length).Turned(70 * side));
    }

    // Builds a stone that has only every `every`-th band.
    private static SceneObject Cut(CrystalPaints paints, float width, float length, int every)
    {
        var stone = new SceneObject("Agate");
        var flat = stone.Part("Bands", default);
        flat.Transform.LocalScale = new(width, 1, length);
        flat.Add<StaticObjectsContainer>();
        foreach (var (i, (share, paint)) in Bands.Index().Where(band => band.Index % every == 0))
        {
            AddBand(flat, share, i + every < Bands.Length ? Bands[i + every].Share : 0, 0.012f * i, paints.Agate[paint]);
            if (every > 1 ? i % 4 == 0 : i % 2 == 1)
                flat.Solid("Sheet " + Ink.Stroke(Edge(share, 0.012f)), new(0, 0.012f * i + 0.2f, 0), Vector3.One, paints.Glimmer);
        }

        return stone;
    }

    // Adds a band between two edges, made of two halves. A full disc would also fill the area of the inner bands, which takes longer to draw.
    private static void AddBand(SceneObject stone, float outer, float inner, float height, Material paint)
    {
        const float overlap = 0.97f;
        var (around, within) = (Edge(outer), inner > 0 ? Edge(inner) : []);
        var half = around.Length / 2;
        if (inner == 0) stone.Solid("Sheet " + Ink.Shape(around), new(0, height, 0), Vector3.One, paint);
        else
            foreach (var from in new[] { 0, half })
            {
                int[] corners = [.. Enumerable.Range(from, half + 1).Select(i => i % around.Length)];
                var outline = Ink.Shape([.. corners.Select(i => around[i]), .. corners.Reverse().Select(i => overlap * within[i])]);
                stone.Solid("Sheet " + outline, new(0, height, 0), Vector3.One, paint);
            }
    }

    // Adds the eye in the middle of the stone. Its iris of crystals pulses with the notes of the voice "drops", and its pupil follows the line.
    private static void AddHeart(SceneObject stone, CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var drops = course.Song.Played("drops").Where(drop => drop.Time > from && drop.Time < to).ToArray();
        foreach (var (i, share) in new[] { 0.35f, 0.3f, 0.23f }.Index())
        {
            const int points = 26;
            var heart = stone.Part("Heart", new(0, 0.16f + 0.02f * i, 0), new(0, 10 * i, 0))
                .Answers(drops, heart => (heart.stretch, heart.release) = (new(1.1f + 0.1f * i, 1, 1.1f + 0.1f * i), 0.9f));
            heart.Solid("Sheet " + Ink.Shape([.. Enumerable.Range(0, 2 * points).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.PI / points);
                return new Vector3(sin, cos, 0) * share * (i == 0 ? 0.97f : corner % 2 == 0 ? 1 : 0.84f);
            })]), default, Vector3.One, paints.Hearts[i]);
        }

        var pupil = stone.Part("Pupil", new(0, 0.24f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var taps = course.Song.Taps.Where(tap => tap > from && tap < to && course.Way.Heading(course.Way.LegAt(tap)).X * side > 0);
            pupil = pupil.Part("Look", default).Answers(taps.Select(static tap => new PlayedNote(tap, 60, 1)),
                look => (look.move, look.release) = (new(0.05f * side, 0, 0), 1.2f));
        }

        pupil.Solid("Sheet " + Slit, default, new(0.3f, 1, 0.27f), paints.Dark);
        pupil.Solid("Cylinder 20", new(-0.08f, 0.04f, 0.14f), new(0.07f, 0.01f, 0.07f), paints.Pale);
    }

    // Returns a wavy closed curve, the edge of a band.
    private static Vector3[] Edge(float share, float thickness = 0)
    {
        const int corners = 72;
        return [.. Enumerable.Range(0, corners).Select(i =>
        {
            var angle = i * MathF.Tau / corners;
            var bend = 0.07f * MathF.Sin(3 * angle + 1) + 0.045f * MathF.Sin(5 * angle + 2.4f * share) + 0.02f * MathF.Sin(11 * angle + 5 * share);
            var (sin, cos) = MathF.SinCos(angle);
            return new Vector3(sin, cos, 0) * share * (1 + bend) + new Vector3(0, 0, thickness);
        })];
    }
}
