using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The fish and the jellyfish of the lake.</summary>
internal static class CrystalShoal
{
    private static readonly string Bell = Ink.Shape([.. Ink.Round(new(-1, 0, 0), new(-0.94f, 0.5f, 0), new(-0.5f, 1, 0), new(0, 1.12f, 0), new(0.5f, 1, 0),
        new(0.94f, 0.5f, 0), new(1, 0, 0)), new(0.75f, -0.14f, 0), new(0.5f, 0, 0), new(0.25f, -0.14f, 0), default, new(-0.25f, -0.14f, 0), new(-0.5f, 0, 0),
        new(-0.75f, -0.14f, 0)]);

    private static readonly string Thread = Ink.Stroke(Ink.Round(new(0, 0, 0.1f), new(0.12f, -0.5f, 0.09f), new(-0.1f, -1.1f, 0.07f), new(0.1f, -1.7f, 0.05f),
        new(-0.04f, -2.2f, 0.01f)));

    /// <summary>Adds jellyfish that rise beside the path.</summary>
    public static void Rise(CourseBuilder course, CrystalPaints paints)
    {
        foreach (var (i, time) in course.Beats(course.Bar(19), course.Phrase(5) + 1, every: 3).Index())
        {
            var size = 1.5f + 0.9f * Any(i, 80);
            var one = new SceneObject("Jellyfish");
            one.Part("Rise", new(0, 3.4f * size, 0)).Comes(time - 3 + Any(i, 81), new(0, -5 * size, 0), 2.6f, Ease.OutSine).Take(Build(course, paints, size));
            course.PutFree(one, time, i % 2 == 0, size * 1.2f, size * 4.6f, 3 + 4 * Any(i, 82), 26);
        }
    }

    /// <summary>Adds fish that swim along with the line.</summary>
    public static void Follow(CourseBuilder course, CrystalPaints paints)
    {
        // The path turns aside at the end, so a second shoal swims there.
        const double change = 1.8;
        Swim(course, paints, course.Bar(19) + 0.6, course.Phrase(5) - 0.8, 0, [(8, -13, 5.4f), (1, -20, 2.6f), (15, -19, 3), (16, -5, 2.2f)]);
        var (from, to) = (course.Phrase(5) - change, course.Phrase(5));
        Swim(course, paints, from, to, (course.Way.At(to).X - course.Way.At(from).X) / (float)change, [(9, -11, 4.6f), (3, -17, 2.4f), (16, -13, 2.8f)]);
    }

    /// <param name="aside">The speed of the fish to the right, in world units per second.</param>
    /// <param name="shoal">The positions of the fish relative to the line, and their sizes.</param>
    private static void Swim(CourseBuilder course, CrystalPaints paints, double comes, double goes, float aside, (float Right, float Ahead, float Size)[] shoal)
    {
        var (middle, half) = ((comes + goes) / 2, (float)(goes - comes) / 2 + 0.5f);
        foreach (var (i, (x, z, size)) in shoal.Index())
        {
            var fish = new SceneObject("Fish");
            // The fish swim a little faster than the line.
            Build(fish.Part("Swim", default).Passes(middle, new(aside + 0.3f * (i % 2), 0, CourseWay.Ahead(1) + 0.5f + 0.3f * i), half, half)
                .Part("Dives", default).Leaves(goes, new(0, -0.5f * size, 0), 0.5f).Part("Comes", default).Grows(comes + 0.2 * i, 0.6f), paints, size, course.Beat);
            course.Put(fish, course.On(middle).Straight.Moved(x, z).Up(0.1f - course.Depth));
        }
    }

    /// <summary>Adds fish that swim around the cat in the lake. The line reaches the cat at `from` and leaves it at `to`.</summary>
    public static void Circle(CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var middle = course.On((from + to) / 2).Straight.Up(-0.3f - course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        foreach (var (turn, radius, count) in new[] { (-8, 0.46f, 7), (-5, 0.72f, 11) })
        {
            var ring = new SceneObject("Circle");
            var swims = ring.Part("Comes", default).Comes(from - 0.8, new(0, -4, 0), 0.8f, Ease.OutCubic).Part("Swims", default);
            swims.Add<SimpleRotate>(around => around.DegPerSec = turn);
            for (var i = 0; i < count; i++)
            {
                var side = swims.Part("Side", default, new(0, 360f / count * (i + 0.5f * Any(i, count)), 0));
                var away = CourseWay.Ahead(to - from) * (radius + 0.06f * Any(i, 83));
                Build(side.Part("Fish", new(away, 0, 0)), paints, 2 + 1.6f * Any(i, 84), course.Beat);
            }

            course.Put(ring, middle);
        }
    }

    private static void Build(SceneObject fish, CrystalPaints paints, float size, float beat)
    {
        fish.Solid("Sphere 28", default, new Vector3(0.96f, 0.7f, 2.2f) * size, paints.Scales);
        // The dorsal fin.
        fish.Solid("Sphere 16", new Vector3(0, 0.32f, -0.1f) * size, new Vector3(0.1f, 0.4f, 0.8f) * size, paints.Fins, new(-14, 0, 0));
        var tail = fish.Part("Tail", new(0, 0, -0.9f * size)).Sways(0, beat, 200, new(0, 26, 0));
        foreach (var side in new[] { -1, 1 })
        {
            AddFin(tail, new(0.24f * side, 0.06f, -0.4f), 1, -28 * side);
            AddFin(fish, new(0.58f * side, 0.04f, 0.2f), 0.84f, -42 * side);
            fish.Solid("Sphere 16", new Vector3(0.27f * side, 0.2f, 0.7f) * size, new Vector3(0.16f, 0.16f, 0.16f) * size, paints.Gleam);
            fish.Solid("Sphere 16", new Vector3(0.3f * side, 0.22f, 0.73f) * size, new Vector3(0.1f, 0.12f, 0.12f) * size, paints.Pupil);
        }

        void AddFin(SceneObject part, Vector3 place, float length, float turn) =>
            part.Solid("Sphere 20", place * size, new Vector3(0.34f, 0.14f, length) * size, paints.Fins, new(0, turn, 0));
    }

    /// <summary>Builds giant jellyfish in front of the walls of the hall.</summary>
    public static SceneObject Far(CourseBuilder course, CrystalPaints paints)
    {
        var shoal = new SceneObject("Shoal");
        var silence = course.Phrase(5);
        foreach (var (i, (x, height, size)) in new[] { (0.5f, 14f, 3.6f), (-13, 15, 2.6f), (13.5f, 12, 2.4f), (-34, 13, 4.6f), (34, 12, 5) }.Index())
            shoal.Part("Gone", new(x, height, -0.4f * i)).Leaves(silence - 1.4, new(0, 46, 0), 1.6f)
                .Part("Rise", default).Comes(course.Bar(18) + 0.5 * i, new(0, -height - 6, 0), 7, Ease.OutSine).Take(Build(course, paints, size));
        return shoal;
    }

    private static SceneObject Build(CourseBuilder course, CrystalPaints paints, float size)
    {
        var piece = new SceneObject("Jellyfish");
        var strokes = course.Song.Played("choir").Where(note => note.Time > course.Bar(18) && note.Time < course.Phrase(5)).ToArray();
        var body = piece.Part("Swim", default).Answers(strokes, swim => (swim.move, swim.release) = (new(0, 0.4f * size, 0), 0.9f));
        var bell = body.Part("Bell", default).Answers(strokes, static bell => (bell.stretch, bell.release) = (new(0.8f, 1.16f, 1), 0.8f));
        bell.Face(Bell, default, size, size, paints.Bell);
        bell.Face(Bell, new(0, 0.16f * size, -0.1f), 0.62f * size, 0.66f * size, paints.Bell);
        foreach (var i in new[] { -1, 0, 1 })
            body.Part("Thread", new(0.5f * i * size, 0, 0.1f), new(0, 0, 5 * i)).Sways(course.Bar(18) + 0.3 * i, 1.4f, 12, new(0, 0, 7))
                .Face(Thread, default, size, size * (i == 0 ? 1.2f : 0.9f), paints.Thread);
        return piece;
    }
}
