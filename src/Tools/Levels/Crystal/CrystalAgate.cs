using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A huge cut stone that the path crosses, with a cat's eye in its middle. Folds of rock lie around the eye.</summary>
internal static class CrystalAgate
{
    // The size of each fold relative to the stone, and the index of its material in `CrystalPaints.Agate`.
    private static readonly (float Share, int Paint)[] Folds =
        [(1.72f, 0), (1.48f, 1), (1.26f, 2), (1.08f, 0), (0.94f, 3), (0.8f, 1), (0.68f, 2), (0.57f, 4), (0.47f, 0)];

    private static readonly string Slit = Ink.Shape(Ink.Round(new(0, -1, 0), new(-0.17f, -0.5f, 0), new(-0.22f, 0, 0), new(-0.17f, 0.5f, 0),
        new(0, 1, 0), new(0.17f, 0.5f, 0), new(0.22f, 0, 0), new(0.17f, -0.5f, 0), new(0, -1, 0)));

    /// <summary>Lays the stone where the line runs from `from` to `to`, and smaller stones beside it.</summary>
    /// <param name="rises">The time at which the stones come up through the floor.</param>
    /// <param name="width">Half the width of the stone in world units.</param>
    /// <param name="hasHalo">Whether the rock around the stone has folds, too.</param>
    public static void Lay(CourseBuilder course, CrystalPaints paints, double from, double to, double rises, float width, bool hasHalo)
    {
        var length = CourseWay.Ahead(to - from) / 2;
        var middle = course.On((from + to) / 2).Straight.Up(0.02f - course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        var stone = Cut(paints, width, length, hasHalo ? 0 : 3);
        var eye = stone.Part("Middle", default);
        eye.Transform.LocalScale = new(width, 1, length);
        AddHeart(eye, course, paints, from, to);
        course.Put(Rise(stone), middle);
        // Keeps crystals and other stones off the eye.
        course.KeepFree(middle.Place, 0.42f * width, (from + to) / 2);
        foreach (var side in new[] { -1, 1 })
            foreach (var (aside, ahead, size) in new[] { (hasHalo ? 2.5f : 1.85f, -0.45f * side, 0.7f), (hasHalo ? 2.3f : 1.7f, 0.6f * side, 0.5f) })
            {
                var spot = middle.Moved(side * aside * width, ahead * length).Turned(70 * side);
                course.KeepFree(spot.Place, size * width, (from + to) / 2);
                course.Put(Rise(Cut(paints, size * width, size * width, 4)), spot);
            }

        // Returns a piece that is hidden until `rises` and then comes up through the floor.
        SceneObject Rise(SceneObject part)
        {
            var piece = new SceneObject("Stone");
            piece.Part("Rise", default).Comes(rises, new(0, -5, 0), 0.9f, Ease.OutCubic).Take(part);
            return piece;
        }
    }

    // Builds a stone from its fold `first` inwards. The folds lie on each other like the lids of an eye.
    private static SceneObject Cut(CrystalPaints paints, float width, float length, int first)
    {
        const float step = 0.1f;
        var stone = new SceneObject("Agate");
        var folds = stone.Part("Folds", default);
        folds.Transform.LocalScale = new(width, 1, length);
        foreach (var (i, (share, paint)) in Folds.Index().Skip(first))
        {
            // The folds are slightly uneven. The rim of folds around the stone is narrower ahead than at the sides, because other stones lie ahead.
            var (bend, ahead) = (0.035f * MathF.Sin(2.3f * i), share > 1 ? 1 + 0.3f * (share - 1) : share);
            folds.Solid(first == 0 ? "Torus 36" : "Torus 20", new(0, step * (i - first), 0), new(2 * share * (1 + bend), 2.4f, 2 * ahead * (1 - bend)), paints.Agate[paint]);
        }

        folds.Solid("Cylinder 40", new(0, step * (Folds.Length - first), 0), new(0.8f, 0.1f, 0.8f), paints.Dark);
        return stone;
    }

    // Adds the eye in the middle of the stone. Its iris pulses with the notes of the call, and its pupil moves to the side to which the line
    // turns.
    private static void AddHeart(SceneObject stone, CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var drops = CrystalRound.Call(course).Where(drop => drop.Time > from && drop.Time < to).ToArray();
        foreach (var (i, share) in new[] { 0.38f, 0.31f, 0.22f }.Index())
            stone.Part("Heart", new(0, 0.9f + 0.1f * i, 0))
                .Answers(drops, heart => (heart.stretch, heart.release) = (new(1.04f + 0.05f * i, 1, 1.04f + 0.05f * i), 0.9f))
                .Solid("Sphere 40", default, new(2 * share, 0.8f, 2 * share), paints.Hearts[i]);

        var pupil = stone.Part("Pupil", new(0, 1.56f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var taps = course.Song.Taps.Where(tap => tap > from && tap < to && course.Way.Heading(course.Way.LegAt(tap)).X * side > 0);
            pupil = pupil.Part("Look", default).Answers(taps.Select(static tap => new PlayedNote(tap, 60, 1)),
                look => (look.move, look.release) = (new(0.05f * side, 0, 0), 1.2f));
        }

        pupil.Solid("Sheet " + Slit, default, new(0.3f, 1, 0.27f), paints.Dark);
        pupil.Solid("Cylinder 20", new(-0.08f, 0.04f, 0.14f), new(0.07f, 0.01f, 0.07f), paints.Pale);
    }
}
