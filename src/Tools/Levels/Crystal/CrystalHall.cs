using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The walls and the roof of the cave in the distance, with the great cat in front of them.</summary>
internal static class CrystalHall
{
    // The elevation of the foot of the cave's walls, in degrees as seen from the camera.
    private const float Foot = -14;
    private const int Rows = 3;

    // The elevation of the foot of the hills outside the cave, in degrees as seen from the camera.
    private const float Outside = -14;

    // The average distance between neighbouring stalactites, in world units.
    private const float Step = 5.5f;

    /// <summary>The distance of the great cat from the camera in the mouth of the cave, in world units.</summary>
    public const float DawnDistance = 78;

    /// <summary>The size of the great cat in the mouth of the cave, as <see cref="CrystalListener"/> uses it.</summary>
    public const float DawnUnit = CatSize * DawnSize;

    // The size of the great cat at the start (`CatSize`), and the factor by which this size changes in the mouth of the cave (`DawnSize`).
    private const float CatSize = 10.5f, DawnSize = 0.85f;

    public static SceneObject Build(CourseBuilder course, CrystalPaints paints)
    {
        var far = new SceneObject("Hall");
        far.Add<Backdrop>();
        // The far end has many sides, because the corners of a square would be too far away to be drawn.
        const float end = Distance + 8.5f, angle = 22.5f;
        for (var side = -5; side <= 5; side++)
            far.Part("Side", default, new(0, side * angle, 0)).Solid("Quad", new(0, -10, end), new(0.4f * end, 80, 1), paints.Depths);
        var (dawn, outside) = (CrystalCourse.Dawn(course) - 0.15, course.Phrase(10));
        var hall = StayOnGround(far, course);
        for (var row = 0; row < Rows; row++)
        {
            var away = Distance - 1 - row;
            // These walls go at daybreak, behind an eyelid.
            AddWall(hall.Part("Floor", default).Leaves(dawn, default, 0.02f), row, away, isRoof: false, paints);
            AddWall(hall.Part("Roof", default).Leaves(dawn, default, 0.02f), row, away, isRoof: true, paints);
        }

        // Mist hides the end of the floor.
        for (var side = -2; side <= 2; side++)
        {
            var mist = hall.Part("Side", default, new(0, side * 45, 0)).Part("Mist", new(0, -19.4f, Distance)).Leaves(outside, default, 0.02f);
            mist.Transform.LocalScale = new(5, 1, 1);
            mist.Glow(default, 56, paints.Mist, tilt: 90);
        }

        AddDay(hall, course, paints);
        CrystalDawn.Open(hall, course, paints, Foot);
        hall.Part("Side", default, new(0, CrystalCourse.OrganView.Y, 0)).Take(CrystalOrgan.Build(course, paints, Foot));
        // Puts the jellyfish into the view along the lake.
        hall.Part("Side", default, new(0, CrystalCourse.LakeView.Y, 0)).Part("Shoal", At(0, Foot) * 0.76f).Take(CrystalShoal.Far(course, paints));
        // The cat is nearer than the walls, so that it covers them.
        const float near = 0.7f, size = CatSize;
        var listener = new CrystalListener(course, paints, size);
        var ground = At(0, Foot) * near;
        (double Time, Vector3 Move, float Times)[] leans =
        [
            // The cat comes close and shows one eye.
            (course.Phrase(3) - 0.4, new(-11.6f, 3.4f, 0), 2.4f), (course.Phrase(4) - 0.4, new(11.6f, -3.4f, 0), 1 / 2.4f),
            (course.Phrase(8) - 0.4, new(0, 1, 0), 1.3f),
            // The cat lies farther away, in the mouth of the cave.
            (dawn, new(0, -1, 0), DawnSize / 1.3f),
        ];
        // The cat sinks when the camera turns to the giant crystals, and comes up again behind the lake.
        var dive = new Vector3(0, -60, 0);
        var den = hall.Part("Sinks", default).Floats(course.Phrase(4) - 0.4, 1.1f, 1, dive, Ease.InQuad)
            .Part("Comes up", default).Floats(course.Phrase(8) - 1.2, 1, 1, -dive, Ease.OutCubic)
            .ComesAlong([(course.Phrase(5) + 1, CrystalCourse.LakeView.Y), (course.Phrase(8) - 0.4, 0)], 2.5f);
        // Outside, another cat takes the place of this one.
        var cat = den.Part("Goes", default).Leaves(outside, default, 0.02f);
        var backLeans = leans.TakeLast(2);
        var bed = den.Part("Bed", default).Leaves(dawn, default, 0.02f).Part("Rises", default).Floats(course.Phrase(8) - 0.4, 2.2f, 1, new(0, 2.2f, 0));
        Lean(bed.Part("Back", At(0, Foot) * 0.69f), backLeans).Take(listener.Bed(isBack: true));
        Lean(bed.Part("Head", At(0, Foot) * 0.685f), leans).Take(listener.Bed(isBack: false));
        Lean(LieDown(cat.Part("Body", ground + new Vector3(0, 0, 1)), CrystalListener.BackHeight, 1, 1.6f)
            .Floats(course.Phrase(8) - 0.4, 2.2f, 1, new(0, 1.6f, 0)), backLeans).Take(listener.Body());
        Lean(LieDown(cat.Part("Paws", At(0, Foot) * 0.665f), CrystalListener.PawHeight, -3, 0), leans).Take(listener.Paws());
        Lean(LieDown(cat.Part("Listener", ground), CrystalListener.HeadHeight, 0, 2.4f)
            .Floats(course.Phrase(8) + course.Beat, 1.6f, 1, new(0, 2.4f, 0)), leans).Take(listener.Head());
        return far;

        // Moves a part of the cat onto the floor at the mouth of the cave. `raised` is the height by which the part has been raised before.
        SceneObject LieDown(SceneObject part, float height, float behind, float raised)
        {
            var place = new Vector3(0, CrystalDawn.Floor + height * size * DawnSize - raised, DawnDistance + behind);
            return part.Floats(dawn, 0.05f, 1, place - part.Transform.LocalPosition).Part("Lies", default);
        }
    }

    // Returns a part of the backdrop that sinks when the camera rises, so that the walls do not hover.
    private static SceneObject StayOnGround(SceneObject hall, CourseBuilder course)
    {
        // The approximate height of the camera above the path in the views along the floor.
        const float flat = 21;
        var sunk = 0f;
        foreach (var (time, angles, distance) in CrystalCourse.Views(course))
        {
            var height = distance * StageObjects.CameraPlace.Length() * MathF.Sin((StageObjects.CameraAngles.X + angles.X) * Maths.Radians);
            // In views from above, the hall must not be visible at the upper edge of the screen.
            var next = angles.X > 15 ? height + 80 : height > flat + 5 ? height - flat : 0;
            // The hall sinks at once behind an eyelid (`CrystalFrame`).
            var (start, seconds) = CrystalCourse.Blinks(course).Contains(time) ? (time - 0.15, 0.1f) : (time - 0.4, 2.3f);
            if (next != sunk) hall = hall.Part("Sinks", default).Floats(start, seconds, 1, new(0, sunk - next, 0));
            sunk = next;
        }

        return hall;
    }

    // Moves and scales a part of the cat when the cat comes close or moves back.
    private static SceneObject Lean(SceneObject part, IEnumerable<(double Time, Vector3 Move, float Times)> leans)
    {
        foreach (var (time, move, _) in leans) part = part.Part("Lean", default).Floats(time, Seconds(time), 1, move);
        foreach (var (time, _, times) in leans) part = part.Part("Near", default).Swells(time, Seconds(time), 1, new(times, times, 1));
        return part;

        // The last move happens behind an eyelid.
        float Seconds(double time) => time == leans.Last().Time ? 0.05f : 2.2f;
    }

    // Adds a curtain of rock with stalactites if `isRoof` is true, otherwise with stalagmites.
    private static void AddWall(SceneObject part, int row, float away, bool isRoof, CrystalPaints paints)
    {
        // The heights of the roof and the floor in this row, and the lengths of stalactites and stalagmites.
        var (roof, hangs, floor, rises) = new[] { (20f, 9f, 0.6f, 5f), (24, 10, -2, 1), (27, 11, -3, 1) }[row];
        // The wall consists of sides of an octagon around the camera.
        const float half = 0.4142f * Distance;
        var size = away / Distance;
        for (var side = -2; side <= 2; side++)
        {
            var outside = isRoof ? 60 : -16;
            var corners = new List<string> { Corner(-half, outside) };
            foreach (var way in Places(side))
            {
                var column = row == 0 ? 0 : Column(way, row == 1 ? 47 : 64);
                var wave = 2.5f * MathF.Sin(0.11f * way + 2 * row);
                corners.Add(Corner(way - 2 * side * half,
                    isRoof ? (roof + wave) * (1 - column) - hangs * Spike(way) * (1 - column) : floor + 5 * column + rises * Spike(way)));
            }

            corners.Add(Corner(half, outside));
            var (outline, wall) = (string.Join(' ', corners), part.Part("Side", default, new(0, side * 45, 0)));
            var place = At(0, Foot) * size;
            wall.Face(outline, place, size, size, paints.Walls[row]);
            if (row > 0 && isRoof) wall.Face(outline, place + new Vector3(0, -0.3f, 0.6f), size, size, paints.Edge);
        }

        static string Corner(float x, float y) => FormattableString.Invariant($"{x:0.##},{y:0.##}");

        // Returns the positions of the outline's corners along the walls. The corners are closer together near the tips.
        IEnumerable<float> Places(int side)
        {
            var (from, to) = ((2 * side - 1) * half, (2 * side + 1) * half);
            yield return from;
            for (var i = (int)MathF.Floor(from / Step) - 1; Tip(i) < to; i++)
                foreach (var share in new[] { 0, 0.05f, 0.14f, 0.3f, 0.7f, 0.86f, 0.95f })
                    if (float.Lerp(Tip(i), Tip(i + 1), share) is var way && way > from + 0.1f && way < to - 0.1f) yield return way;
            yield return to;
        }

        // Returns 1 inside a column, and 0 in the middle of the arch between two columns.
        static float Column(float way, float every)
        {
            const float width = 7;
            var aside = MathF.Abs(way / every - MathF.Round(way / every)) * every;
            return 1 - MathF.Sqrt(Math.Max(1 - MathF.Pow(2 * aside / (every - width), 4), 0));
        }

        float Tip(int number) => (number + 0.6f * Any(number + 300, 31 + row + (isRoof ? 5 : 0))) * Step;

        // Returns the length of the spike at a position, from 0 to 1.
        float Spike(float way)
        {
            var number = (int)MathF.Floor(way / Step);
            if (Tip(number) > way) number--;
            var share = (way - Tip(number)) / (Tip(number + 1) - Tip(number));
            return Side(number, share) + Side(number + 1, 1 - share);
        }

        float Side(int number, float share) =>
            (0.16f + 0.84f * MathF.Pow(Any(number + 300, 41 + row), 2)) * MathF.Pow(Math.Max(1 - 3.4f * share, 0), 1.5f);
    }

    // Returns the outline of half a ring.
    private static string Band(float radius, float width)
    {
        const int steps = 32;
        return Ink.Shape([.. Enumerable.Range(0, steps + 1).Select(i => Point(i, radius)),
            .. Enumerable.Range(0, steps + 1).Select(i => Point(steps - i, radius - width))]);

        static Vector3 Point(int step, float away) => new(away * MathF.Cos(MathF.PI * step / steps), away * MathF.Sin(MathF.PI * step / steps), 0);
    }

    // Adds daylight, the sun, a rainbow and hills.
    private static void AddDay(SceneObject hall, CourseBuilder course, CrystalPaints paints)
    {
        var day = hall.Part("Day", At(0, -9.5f) + new Vector3(0, 0, 6));
        // Outside, the sun stands small above the hills, and a rainbow grows behind the great cat.
        hall.Part("Sun", At(0, -6) + new Vector3(0, -11, 3)).Floats(course.Phrase(10) - 0.3, 1.4f, 1, new(-17, 50, 0))
            .Part("Shrinks", default).Swells(course.Phrase(10) - 0.3, 1, 1, new(0.22f, 0.22f, 1))
            .Part("Rises", default).Comes(CrystalCourse.Dawn(course), new(0, -26, 0), 7, Ease.OutSine)
            .Solid("Cylinder 48", default, new(42, 0.1f, 42), paints.Sun, new(-90, 0, 0));
        day.Part("Light", default).Grows(course.Phrase(10) - 2.6, 2.8f, Ease.InQuad)
            .Solid("Cylinder 40", default, new(190, 0.1f, 190), paints.Day, new(-90, 0, 0));
        const float band = 1.9f;
        var rises = course.Phrase(10) + course.Beat;
        var rainbow = hall.Part("Rainbow", At(0, Outside) + new Vector3(0, 0, 2)).Unfolds(rises, new(0, 0, 175), 3 * course.Beat, Ease.InOutSine);
        foreach (var (i, paint) in paints.Rainbow.Index())
            rainbow.Part("Appears", default).Comes(rises, default, 0.02f).Face(Band(40 - band * i, band), default, 1, 1, paint);
        for (var row = 0; row < 2; row++)
            for (var side = -2; side <= 2; side++)
            {
                // The hills stand on the sides of an octagon, because the corners of a square would lie behind the sky.
                var valley = hall.Part("Valley", default, new(0, side * 45, 0));
                valley.Transform.LocalScale = new(0.4142f, 1, 1);
                valley.Part("Hills", default).Comes(course.Phrase(10) - course.Beat + 0.2 * row, new(0, -50, 0), 1.4f, Ease.OutCubic)
                    .AddHills(Outside, 11 - 4 * row, row, paints.Hills[row]);
            }
    }
}
