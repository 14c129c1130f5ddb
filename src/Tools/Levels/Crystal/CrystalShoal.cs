/*
 * Builds the fish and jellyfish of the crystal level from simple solids and flat inked shapes. One
 * builder makes the fish both for the group that keeps pace with the line and for the rings that
 * turn around a point on the path. Another makes the jellyfish, which stroke with the singer's
 * long notes. Movements are set up in advance as nested parts, each adding its motion to that of
 * its parent. Fish are put into the course here, while the jellyfish are returned for the caller
 * to place.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The fish and the jellyfish of the lake.</summary>
internal static class CrystalShoal
{
    /// <summary>
    /// The curve goes from the left rim over the top to the right rim, and the points after it lead
    /// back along the lower edge, where four tips hang down by 0.14. Keep this order, or the
    /// outline crosses itself.
    /// </summary>
    private static readonly string Bell = Ink.Shape([.. Ink.Round(new(-1, 0, 0), new(-0.94f, 0.5f, 0), new(-0.5f, 1, 0), new(0, 1.12f, 0), new(0.5f, 1, 0),
        new(0.94f, 0.5f, 0), new(1, 0, 0)), new(0.75f, -0.14f, 0), new(0.5f, 0, 0), new(0.25f, -0.14f, 0), default, new(-0.25f, -0.14f, 0), new(-0.5f, 0, 0),
        new(-0.75f, -0.14f, 0)]);

    /// <summary>
    /// The thread hangs down from the origin, so that turning its part swings it from the top.
    /// </summary>
    private static readonly string Thread = Ink.Stroke(Ink.Round(new(0, 0, 0.1f), new(0.12f, -0.5f, 0.09f), new(-0.1f, -1.1f, 0.07f), new(0.1f, -1.7f, 0.05f),
        new(-0.04f, -2.2f, 0.01f)));

    /// <summary>Adds fish that swim along with the line. A young cat rides on the largest one.</summary>
    public static void Follow(CourseBuilder course, CrystalPaints paints)
    {
        // The time in seconds in which the fish turn aside at the end of the lake.
        const float turn = 2;
        var (comes, goes) = (CrystalCourse.Shore(course) + 0.6, course.Phrase(8) - 0.3);
        var (turns, middle) = (goes - turn, (comes + goes - turn) / 2);
        // The mean sideways speed up to `turns`. With the midpoints in time and X below, the
        // straight swim meets the averaged path at both `comes` and `turns`.
        var aside = (X(turns) - X(comes)) / (float)(turns - comes);
        var place = course.On(middle).Straight.Up(0.1f - course.Depth);
        place = place with { Place = place.Place with { X = (X(turns) + X(comes)) / 2 } };
        foreach (var (i, (x, z, size)) in new[] { (9f, -20f, 5.4f), (0, -22, 2.6f), (20, -8, 2.2f) }.Index())
        {
            // The float at `turns` corrects the straight drift, which goes on. If `aside` is 1,
            // X(turns) 10 and X(goes) 4, the drift alone would end at 12, so the float adds 4 - 10
            // - 2 = -8.
            var piece = new SceneObject("Fish");
            // The fish swim a little faster than the line.
            var fish = piece.Part("Swim", default)
                .Passes(middle, new(aside, 0, CourseWay.Ahead(1) + 0.5f + 0.1f * i), (float)(middle - comes) + 0.5f, (float)(goes - middle) + 0.5f)
                .Part("Turns aside", default).Floats(turns, turn, 1, new(X(goes) - X(turns) - aside * turn, 0, 0), Ease.InOutSine)
                .Part("Stays behind", default).Leaves(goes - 0.5, new(0, 0, -40), 0.9f)
                .Part("Turns", default).Ticks(turns + 0.1 * i, 0.8f, 1, new(0, 36, 0), Ease.InOutSine).Part("Comes", default).Grows(comes + 0.2 * i, 0.6f);
            Build(fish, paints, size, course.Beat, hasRider: i == 0);
            // The fish looks ahead, but its rider is turned to the camera.
            if (i == 0)
                fish.Part("Back", new Vector3(0, 0.3f, 0.1f) * size, new(0, CrystalCourse.LakeView.Y, 0))
                    .Take(new CrystalYoung(course, paints).Rider(0.3f * size, comes));
            course.Put(piece, place.Moved(x, z));
        }

        float X(double time) => course.Way.MeanX(time, 2, 0.4);
    }

    /// <summary>Adds fish that swim around the cat in the lake. The line reaches the cat at `from` and leaves it at `to`.</summary>
    public static void Circle(CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var middle = course.On((from + to) / 2).Straight.Up(-0.3f - course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        // The radius is a share of the distance that the line covers from `from` to `to`. Both
        // rings swim about equally fast, as 8 * 0.46 = 3.68 and 5 * 0.72 = 3.6.
        foreach (var (turn, radius, count) in new[] { (-8, 0.46f, 7), (-5, 0.72f, 11) })
        {
            var ring = new SceneObject("Circle");
            var swims = ring.Part("Comes", default).Comes(from - 0.8, new(0, -4, 0), 0.8f, Ease.OutCubic).Part("Swims", default);
            swims.Add<SimpleRotate>(around => around.DegPerSec = turn);
            for (var i = 0; i < count; i++)
            {
                // Each fish has an equal slot, 360 / 7 = 51.4 degrees in the inner ring, and a
                // shift scaled to half a slot. Placed along x and looking along z, it swims along
                // the circle.
                var side = swims.Part("Side", default, new(0, 360f / count * (i + 0.5f * Any(i, count)), 0));
                var away = CourseWay.Ahead(to - from) * (radius + 0.06f * Any(i, 83));
                Build(side.Part("Fish", new(away, 0, 0)), paints, 2 + 1.6f * Any(i, 84), course.Beat);
            }

            course.Put(ring, middle);
        }
    }

    private static void Build(SceneObject fish, CrystalPaints paints, float size, float beat, bool hasRider = false)
    {
        fish.Solid("Sphere 20", default, new Vector3(0.96f, 0.7f, 2.2f) * size, paints.Scales);
        // This reaches 0.12 + 0.28 = 0.4 below the centre and the body only 0.35, so it shows as a
        // belly.
        fish.Solid("Sphere 20", new Vector3(0, -0.12f, 0.06f) * size, new Vector3(1, 0.56f, 1.9f) * size, paints.Fins);
        // The dorsal fin, which would go through a rider.
        if (!hasRider)
            fish.Solid("Sphere 10", new Vector3(0, 0.32f, -0.1f) * size, new Vector3(0.1f, 0.4f, 0.8f) * size, paints.Fins, new(-14, 0, 0));
        // 200 beats outlast the song, whose 30 bars have 150.
        var tail = fish.Part("Tail", new(0, 0, -0.9f * size)).Sways(0, beat, 200, new(0, 26, 0));
        foreach (var side in new[] { -1, 1 })
        {
            // These fins hang from the tail and sway with it, while the next pair stays with the
            // body.
            AddFin(tail, new(0.34f * side, 0.06f, -0.46f), 1.2f, -34 * side);
            AddFin(fish, new(0.58f * side, 0.04f, 0.2f), 0.84f, -42 * side);
            fish.Solid("Sphere 10", new Vector3(0.27f * side, 0.2f, 0.7f) * size, new Vector3(0.16f, 0.16f, 0.16f) * size, paints.Gleam);
            fish.Solid("Sphere 10", new Vector3(0.3f * side, 0.22f, 0.73f) * size, new Vector3(0.1f, 0.12f, 0.12f) * size, paints.Pupil);
        }

        void AddFin(SceneObject part, Vector3 place, float length, float turn) =>
            part.Solid("Sphere 14", place * size, new Vector3(0.34f, 0.14f, length) * size, paints.Fins, new(0, turn, 0));
    }

    /// <summary>Builds giant jellyfish in front of the walls of the hall.</summary>
    public static SceneObject Far(CourseBuilder course, CrystalPaints paints)
    {
        var shoal = new SceneObject("Shoal");
        // Phrase 8 begins 16.7 seconds after bar 16. The last jellyfish starts 2 seconds late and
        // rises for 7, so it has arrived before all leave at 15.3 seconds.
        var silence = course.Phrase(8);
        // The first jellyfish hangs in front of the great cat.
        foreach (var (i, (x, height, near, size)) in new[] { (0.5f, 15f, 9f, 2.8f), (-15, 17, 0, 2.6f), (13.5f, 17, 0.4f, 2.4f), (-34, 13, 1, 4.6f), (34, 12, 1.4f, 5) }.Index())
            shoal.Part("Gone", new(x, height, -near)).Leaves(silence - 1.4, new(0, 46, 0), 1.6f)
                .Part("Rise", default).Comes(course.Bar(16) + 0.5 * i, new(0, -height - 6, 0), 7, Ease.OutSine).Take(Build(course, paints, size, isLamp: i == 0));
        return shoal;
    }

    // Builds a jellyfish. If `isLamp` is true, a soft light surrounds its threads.
    private static SceneObject Build(CourseBuilder course, CrystalPaints paints, float size, bool isLamp)
    {
        var piece = new SceneObject("Jellyfish");
        // In bar 16, the singer's g/2 lasts two beats and gives a stroke, but the c5/4. lasts only
        // 1.5, below the limit of 1.8.
        var strokes = CrystalRound.LongNotes(course).Where(note => note.Time > course.Bar(16) && note.Time < course.Phrase(8)).ToArray();
        var body = piece.Part("Swim", default).Answers(strokes, swim => (swim.move, swim.release) = (new(0, 0.4f * size, 0), 0.9f));
        var bell = body.Part("Bell", default).Answers(strokes, static bell => (bell.stretch, bell.release) = (new(0.8f, 1.16f, 1), 0.8f));
        bell.Face(Bell, default, size, size, paints.Bell);
        bell.Face(Bell, new(0, 0.16f * size, -0.1f), 0.62f * size, 0.66f * size, paints.Bell);
        if (isLamp) bell.Glow(new(0, -1.4f * size, 0.3f), 8 * size, paints.Bell, tilt: 0);
        // The threads belong to the body, so they rise with each stroke but aren't squeezed with
        // the bell. Their 12 sways of 1.4 seconds last 16.8 seconds, just over the six bars.
        foreach (var i in new[] { -1, 0, 1 })
            body.Part("Thread", new(0.5f * i * size, 0, 0.1f), new(0, 0, 5 * i)).Sways(course.Bar(16) + 0.3 * i, 1.4f, 12, new(0, 0, 7))
                .Face(Thread, default, size, size * (i == 0 ? 1.2f : 0.9f), paints.Thread);
        return piece;
    }
}
