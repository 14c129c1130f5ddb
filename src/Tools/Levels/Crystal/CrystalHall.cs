using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The walls and the roof of the cave up to the horizon. Their edges flash with each turn, and daylight waits behind them.</summary>
internal static class CrystalHall
{
    // The height at which the walls seem to stand in the mist, from the camera's point of view.
    private const float Foot = -16.5f;
    private const int Rows = 3;

    public static SceneObject Build(CourseBuilder course, CrystalPaints paints)
    {
        var hall = new SceneObject("Hall");
        hall.Add<Backdrop>();
        hall.Surround(paints.Depths, Distance + 10);
        var outside = course.Phrase(7);
        for (var row = 0; row < Rows; row++)
        {
            var away = Distance - 2 - 8 * row;
            // The wall moves away while the camera looks down, and disappears at daybreak.
            AddWall(hall.Part("Floor", default).Leaves(course.Bar(30) - 0.4, new(0, 46, 0), 1.4f)
                .Part("Up", default).Floats(course.Phrase(4) - 0.4, 1.2f, 1, new(0, 36, 0))
                .Part("Down", default).Floats(course.Bar(19), 1.6f, 1, new(0, -36, 0)), row, away, isRoof: false, paints);
            AddWall(hall.Part("Roof", default).Leaves(course.Bar(30) - 0.4, new(0, 46, 0), 1.4f), row, away, isRoof: true, paints);
        }

        AddDay(hall, course, paints);
        // The jellyfish rise in the direction in which the camera looks then.
        hall.Part("Side", default, new(0, CrystalCourse.LakeView.Y, 0)).Part("Shoal", At(0, Foot) * 0.76f).Take(CrystalShoal.Far(course, paints));
        // The cat sits in front of all walls.
        const float near = 0.7f, size = 15 * near;
        var listener = new CrystalListener(course, paints, size);
        var ground = At(0, Foot) * near;
        // When the camera is low, the land reaches up to the horizon, so the cat has to move up.
        (double Time, Vector3 Move, float Times)[] leans =
        [
            (course.Phrase(2) - 0.4, new(0, 11, 0), 1.8f), (course.Bar(6) - 0.4, new(0, -11, 0), 1 / 1.8f),
            (course.Phrase(3) - 0.4, new(-5.5f, 10.5f, 0), 1.5f), (course.Bar(12) - 0.4, new(5.5f, -3.5f, 0), 1 / 1.5f),
            (course.Phrase(4) - 0.4, new(0, -7, 0), 1),
            (course.Phrase(5) - 0.4, new(0, 7.5f, 0), 1.35f), (course.Phrase(6) - 0.4, new(0, -7.5f, 0), 1 / 1.35f),
            // Outside the cave the whole cat is visible.
            (outside - 0.8, default, 0.66f),
        ];
        // The paws stay under the chin.
        (double Time, Vector3 Move, float Times)[] steps =
        [
            (course.Phrase(2) - 0.4, new(0, 6, 0), 1.3f), (course.Bar(6) - 0.4, new(0, -6, 0), 1 / 1.3f),
            (course.Phrase(3) - 0.4, new(-4, 8, 0), 1.3f), (course.Bar(12) - 0.4, new(4, -3, 0), 1 / 1.3f),
            (course.Phrase(4) - 0.4, new(0, -5, 0), 1), .. leans.TakeLast(3),
        ];
        Lean(hall.Part("Body", ground + new Vector3(0, 0, 1)), leans.TakeLast(3)).Take(listener.Body());
        // The paws lie on the ground, and later on the hill in front of the cat. In between they are hidden, because the cat plays with them.
        Lean(hall.Part("Paws", At(0, Foot) * 0.665f).Floats(outside - 1, 1.6f, 1, new(0, 2.6f, 0))
            .Part("Away", default).Floats(course.Phrase(6), 0.5f, 1, new(0, -14, 0)).Part("Back", default).Floats(course.Bar(30), 1, 1, new(0, 14, 0)), steps)
            .Take(listener.Paws());
        Lean(hall.Part("Listener", ground).Floats(course.Phrase(5) + course.Beat, 1.6f, 1, new(0, 2.4f, 0))
            .Part("Climb", default).Floats(outside - 1, 1.6f, 1, new(0, 1.6f, 0)), leans).Take(listener.Head());
        return hall;
    }

    // The face comes closer and moves back again.
    private static SceneObject Lean(SceneObject part, IEnumerable<(double Time, Vector3 Move, float Times)> leans)
    {
        const float seconds = 2.2f;
        foreach (var (time, move, _) in leans) part = part.Part("Lean", default).Floats(time, seconds, 1, move);
        foreach (var (time, _, times) in leans.Where(static lean => lean.Times != 1)) part = part.Part("Near", default).Swells(time, seconds, 1, new(times, times, 1));
        return part;
    }

    // A wall of rock needles that meet at the corners. The wall is low in the direction of the path.
    private static void AddWall(SceneObject part, int row, float away, bool isRoof, CrystalPaints paints)
    {
        var (size, half) = (away / Distance, (int)Distance);
        foreach (var side in new[] { -1, 0, 1 })
        {
            var corners = new List<string> { $"{-half},{(isRoof ? 60 : -16)}" };
            for (var x = -half; x <= half; x += 3)
            {
                // In some places the wall has deep gaps.
                var way = x + side * 2 * half;
                var number = way + 997 * row + (isRoof ? 77 : 0);
                var closed = 0.5f - 0.5f * MathF.Cos(way * 0.105f + 0.5f * MathF.Sin(way * 0.04f + row));
                var needle = (x + half) % 2 == 0 ? 2 + 13 * MathF.Pow(Any(number, 31), 3) : 0.8f * Any(number, 32);
                var height = isRoof
                    ? 26 - (9 - 2 * row) * closed - needle * (0.5f + 0.5f * closed)
                    : 1 + (7 - 2 * row) * closed + needle * (0.2f + 0.8f * closed);
                corners.Add(FormattableString.Invariant($"{x + (Math.Abs(x) < half ? 1.6f * Any(number, 33) - 0.8f : 0):0.##},{height:0.##}"));
            }

            corners.Add($"{half},{(isRoof ? 60 : -16)}");
            var (outline, wall) = (string.Join(' ', corners), part.Part("Side", default, new(0, side * 90, 0)));
            var place = At(0, Foot) * size;
            wall.Board(outline, place, size, size, 0.1f, paints.Walls[row]);
            // A darker board behind the edge makes the rock look thick.
            wall.Board(outline, place + new Vector3(0, isRoof ? 5 : -3, -0.3f), size, size, 0.1f, paints.Walls[row + 1]);
            wall.Board(outline, place + new Vector3(0, isRoof ? -0.4f : 0.4f, 0.6f), size, size, 0.1f, paints.Edge);
        }
    }

    // Daylight that shines behind the cat, and comes in when the line leaves the walls behind.
    private static void AddDay(SceneObject hall, CourseBuilder course, CrystalPaints paints)
    {
        var day = hall.Part("Day", At(0, Foot + 7) + new Vector3(0, 0, 6));
        // The sun stands right behind the head of the cat.
        hall.Part("Sun", At(0, -6) + new Vector3(0, 0, 3)).Comes(course.Phrase(7) - course.Beat, new(0, -26, 0), 2.4f, Ease.OutCubic)
            .Solid("Cylinder 48", default, new(42, 0.1f, 42), paints.Sun, new(-90, 0, 0));
        day.Part("Light", default).Grows(course.Phrase(7) - 2.6, 2.8f, Ease.InQuad)
            .Solid("Cylinder 40", default, new(190, 0.1f, 190), paints.Day, new(-90, 0, 0));
        for (var row = 0; row < 2; row++)
            foreach (var side in new[] { -1, 0, 1 })
                hall.Part("Valley", default, new(0, side * 90, 0)).Part("Hills", default)
                    .Comes(course.Phrase(7) - course.Beat + 0.2 * row, new(0, -50, 0), 1.4f, Ease.OutCubic)
                    .AddHills(Foot, 13 - 5 * row, row, paints.Hills[row]);

        // The hill over which the cat looks.
        hall.Part("Hill", At(0, Foot) * 0.68f).Comes(course.Phrase(7) - 0.2, new(0, -44, 0), 1.4f, Ease.OutCubic)
            .Board("-90,-0.8 -90,1 -60,2 -34,0.9 -16,2 -4,2.5 9,2 24,0.8 48,1.9 90,1 90,-0.8", default, 1, 1, 0.1f, paints.Hills[2]);
    }
}
