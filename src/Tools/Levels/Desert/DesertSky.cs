using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The sky through a whole day, with the sun, the moon, and figures on the horizon.</summary>
internal static class DesertSky
{
    // About how far to the right of the middle the sun sets (`Evening`) and rises (`Dawn`), in world units. Negative values are to the left.
    private const float Evening = 8, Dawn = -9;

    // How far to the right of the middle the moon stands above the lake, in world units. Negative values are to the left.
    private const float Night = -32;

    // The offset of the dunes towards the player, so that the sun and the moon set behind them.
    private static readonly Vector3 Before = new(0, 0, -3);

    // The offset of the sun and the moon away from the player, so that they do not cover the objects on the horizon.
    private static readonly Vector3 Behind = new(0, 0, 8);

    // How far the sun rises at each of the bars 43, 45 and 47, in world units. The king who lifts the sun rises with it.
    private const float Lift = 4.3f;

    // The offset from the middle of the sun or the moon to the feet of the king who carries it.
    private static readonly Vector3 Held = new(0, -17, -6);

    // An offset that hides objects far below the dunes.
    private const float Under = -44;

    public static SceneObject Build(CourseBuilder course, DesertPaints paints, (double Time, Vector3 Angles, float Times, float Seconds)[] views)
    {
        var sky = new SceneObject("Sky");
        sky.Add<Backdrop>();
        // The sky moves up and down with the horizon.
        var (piece, height) = (sky, 0f);
        foreach (var (time, angles, times, seconds) in views.Where(static view => view.Angles.X < 0))
        {
            var end = Views.LandEnd(angles, times);
            piece = Travels(piece, (time, seconds, new(0, end - height, 0)));
            height = end;
        }

        // At the end the camera looks straight ahead, so the sun and the king move to the middle.
        var dawn = piece.ComesAlong([(course.Phrase(8), MathF.Atan2(-Dawn, Distance) * Maths.Degrees)], 3);
        AddSun(dawn, course, paints);
        AddMoon(piece, course, paints);
        AddStars(piece, course, paints.Star);
        AddDunes(piece.ComesAlong(views.Select(static view => (view.Time, view.Angles.Y)), 2.6f), paints.Far);
        // The ends of the sandstorm would be visible in the view from the side.
        var stormy = views.Where(view => view.Time > course.Phrase(5) - 1 && view.Time < course.Phrase(6));
        AddStorm(piece.ComesAlong(stormy.Select(static view => (view.Time, view.Angles.Y)), 1.6f), course, paints.Dust);
        AddCaravan(piece, 0, course.Phrase(5), 7, paints.Far);
        AddCaravan(piece, course.Phrase(7) - 2, course.Song.End + 8, 9, paints.Far);

        // Kings sit on thrones on both sides of the sunset.
        foreach (var side in new[] { -1, 1 })
            piece.Part("Throne", At(Evening + 14.5f * side, -13.6f) + Before, new(0, 90 + 90 * side, 0))
                .Leaves(course.Phrase(5), default, 0.01f).Take(DesertGiants.Throned(19, paints.Far));
        AddKings(piece, course, paints.Far);
        AddCranes(piece, course, paints.Far);

        // The king who lifts the sun stands up behind the dunes. He becomes larger while the line runs to the finish.
        StandsUp(dawn.Part("Horizon", At(Dawn, -14.8f) + 0.7f * Before), course)
            .Comes(course.Phrase(7) - 2.2, new(0, -27, 0), 2.4f, Ease.OutCubic)
            .Part("Nearer", default).Swells(course.Phrase(8), 4.5f, 1, new(1.75f))
            .Take(Bearer(paints, [.. course.Beats(course.Phrase(7), course.Song.End + 6, every: 10.5)], course.Phrase(7) - course.Beat));
        return sky;
    }

    // Adds the sun, which is larger in the evening.
    private static void AddSun(SceneObject piece, CourseBuilder course, DesertPaints paints)
    {
        var (evening, night, storm, morning) = (course.Phrase(3), course.Phrase(4), course.Phrase(5), course.Phrase(7));
        var sun = Travels(piece.Part("Sun", At(Evening, -5) + Behind), (0, (float)evening, new(0, -2, 0)), (evening, (float)(night - evening), new(0, -19, 0)),
            (night, 2, new(0, Under + 28, 0)), (storm + 2, 1, new(Dawn - 1 - Evening, 0, 0)),
            (morning - course.Beat, 1.8f, new(0, 5.6f - Under, 0)));
        // The king who carries the sun sinks with the sun.
        sun.Part("Carrier", Held + new Vector3(0, 4.5f, 0)).Leaves(night + 1, default, 0.01f).Take(Bearer(paints, [.. course.Beats(2, night, every: 14)]));
        var face = StandsUp(sun, course).Part("Size", default).Swells((float)evening - 9, 9, 1, new(2.2f, 2.2f, 1)).Part("Day", default)
            .Swells(storm + 2, 1, 1, new(0.58f, 0.58f, 1)).Part("Nearer", default)
            .Swells(course.Phrase(8), 4.5f, 1, new(1.25f, 1.25f, 1)).Part("Face", default);
        AddSparks(sun, course, paints);
        face.Add<BillBoard>();
        face.Solid("Cylinder 48", default, new(11, 0.1f, 11), paints.Sun, new(-90, 0, 0));
        face.Solid("Cylinder 48", new(0, 0, 1), new(16, 0.1f, 16), paints.Halo, new(-90, 0, 0));
        // Rays appear one after another while the line approaches the finish.
        for (var hour = 1; hour <= 12; hour++)
            face.Part("Hour", new(0, 0, 0.5f), new(0, 0, -30 * hour)).Part("Ray", new(0, 8.8f, 0))
                .Grows(course.Song.End - 1.4 - 2 * course.Beat * (12 - hour), 0.3f).Wedge(hour % 3 == 0 ? 4.6f : 3.2f, 2.4f, paints.Sun, isTipOut: true);
    }

    // Sparks circle around the sun when all its rays have appeared.
    private static void AddSparks(SceneObject sun, CourseBuilder course, DesertPaints paints)
    {
        const int count = 8;
        const float away = 15;
        var holder = sun.Part("Sparks", new(0, 0, -8));
        holder.Add<RotateFlareHolder>();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            holder.Part("Spark", new(away * sin, away * cos, 5 * (i % 2 - 0.5f))).Grows(course.Song.End - 1.4 + 0.1 * i, 0.4f)
                .Solid("Crystal 4", default, new(1.1f, 2.2f, 1.1f), paints.Sun);
        }
    }

    private static void AddMoon(SceneObject piece, CourseBuilder course, DesertPaints paints)
    {
        var (night, storm, dawn) = (course.Phrase(4), course.Phrase(5), course.Phrase(7));
        var moon = Travels(piece.Part("Moon", At(Night, 0) + new Vector3(0, Under, 0) + Behind), (night - 2, 6, new(0, -Under - 3, 0)),
            (storm, 1.6f, new(2 - Night, -4, 0)), (storm + 6.6, 2.4f, new(2, 8, 0)), (storm + 12, 4, new(11, 0, 0)), (dawn - 9, 8, new(0, -26, 0)));
        // The king who carries the moon is away in the storm.
        moon.Part("Carrier", Held + new Vector3(3.7f, -2.5f, 0)).Leaves(course.Bar(28) + 4 * course.Beat, new(0, -26, 0), 0.5f).Part("Stay", default).Comes(night - 2, default, 0.01f)
            .Take(Bearer(paints, [.. course.Beats(night, storm, every: 14)], size: 22));
        // In the quiet after the storm, he stands there again, and then comes to the line as a colossus.
        moon.Part("Carrier", Held - new Vector3(0, 2.5f, 0)).Leaves(course.Phrase(6) + 1.6, new(0, -24, 0), 0.9f).Part("Stands up", default)
            .Comes(course.Phrase(6) - 0.3, new(0, -24, 0), 1.1f, Ease.OutCubic).Take(Bearer(paints, [course.Phrase(6) + 0.4], size: 22));
        var face = moon.Part("Face", default);
        face.Add<BillBoard>();
        // The moon is larger behind the colossus.
        face.Part("Size", default).Swells(storm + 7, 2, 1, new(1.6f, 1.6f, 1)).Part("Far", default).Swells(storm + 13, 3, 1, new(0.7f, 0.7f, 1))
            .Solid("Cylinder 40", default, new(13, 0.1f, 13), paints.Moon, new(-90, 0, 0));
    }

    // Builds the king who carries sun and moon. If `lifts` is 0, his arms are lifted from the start.
    private static SceneObject Bearer(DesertPaints paints, double[] blinks, double lifts = 0, float size = 18.5f) =>
        new DesertKing(paints.FarKing, size, blinks: blinks).Lifts(lifts, seconds: 1.6f).Flatten(0.4f).Piece;

    // Moves the part up in steps during the sunrise.
    private static SceneObject StandsUp(SceneObject part, CourseBuilder course)
    {
        double[] steps = [course.Bar(43), course.Bar(45), course.Bar(47)];
        part = Travels(part, (course.Phrase(5) + 3, 0.5f, new(0, -steps.Length * Lift, 0)));
        foreach (var time in steps) part = Travels(part, (time, 4 * course.Beat, new(0, Lift, 0)));
        return part;
    }

    // Moves the part by each offset in turn.
    private static SceneObject Travels(SceneObject part, params ReadOnlySpan<(double Time, float Seconds, Vector3 By)> ways)
    {
        foreach (var (time, seconds, by) in ways) part = part.Part("Way", default).Floats(time, seconds, 1, by);
        return part;
    }

    // Adds stars that turn around the sky, faster on some beats.
    private static void AddStars(SceneObject piece, CourseBuilder course, Material light)
    {
        // The stars lie behind the moon.
        var turn = piece.Part("Stars", At(0, -12) + 1.5f * Behind, new(0, 90, 0));
        turn.Add<skyWest>(sky =>
        {
            sky.mainRotationSpeed = 1.2f;
            sky.burstMultipler = 14;
            sky.timeTriggers = [.. course.Song.Notes("bass", course.Phrase(4), course.Phrase(7))
                .Where((_, i) => i % 4 == 0)
                .Select(static time => (float)time)];
        });
        List<string> stars = [];
        for (var i = 0; i < 130; i++)
        {
            var (way, angle) = (5 + 62 * MathF.Sqrt(Any(i, 51)), 360 * Any(i, 52) * Maths.Radians);
            AddStar(way * MathF.Cos(angle), way * MathF.Sin(angle), 0.16f + 0.35f * MathF.Pow(Any(i, 53), 4));
        }

        // A band of many small stars shows how the sky turns.
        for (var i = 0; i < 260; i++)
        {
            var (along, across) = (134 * (Any(i, 54) - 0.5f), 13 * (Any(i, 55) + Any(i, 56) - 1));
            AddStar(along - 0.5f * across, 0.5f * along + across, 0.1f + 0.3f * MathF.Pow(Any(i, 57), 3));
        }

        // The name of a mesh has a limited length.
        foreach (var group in stars.Chunk(60)) turn.Solid("Sheets " + string.Join('|', group), new(2, 0, 0), Vector3.One, light, new(0, 0, -90));

        // Adds a star in the shape of a diamond, because all stars together are one mesh.
        void AddStar(float z, float y, float size) =>
            stars.Add(FormattableString.Invariant($"{size - y:0.##},{z:0.##} {-y:0.##},{z + size:0.##} {-size - y:0.##},{z:0.##} {-y:0.##},{z - size:0.##}"));
    }

    private static void AddDunes(SceneObject piece, Material far)
    {
        // The dunes form three rows, to the left, ahead and to the right. The rows meet at their ends.
        var half = (int)(Distance + Before.Z);
        foreach (var side in new[] { -1, 0, 1 })
        {
            var corners = new List<string> { $"{-half},-20" };
            for (var x = -half; x <= half; x += 3)
            {
                var way = x + side * 2 * half;
                var height = Crest(way / 27f + 40.3f) * (2.6f + 1.4f * MathF.Sin(way * 0.07f)) + 0.8f * MathF.Sin(way * 0.05f + 1) + 1;
                corners.Add(FormattableString.Invariant($"{x},{height:0.##}"));
            }

            corners.Add($"{half},-20");
            piece.Part("Side", default, new(0, side * 90, 0)).Board(string.Join(' ', corners), At(0, -13.4f) + Before, 1, 1, 0.1f, far);
        }

        static float Crest(float place) => place % 1 is var share && share < 0.68f ? MathF.Pow(share / 0.68f, 1.5f) : MathF.Pow((1 - share) / 0.32f, 0.8f);
    }

    // A wall of sand rolls in over the horizon.
    private static void AddStorm(SceneObject piece, CourseBuilder course, Material[] dust)
    {
        const int half = 132;
        var (from, until) = (course.Phrase(5), course.Phrase(6) - 2 * course.Beat);
        foreach (var (i, paint) in dust.Index())
        {
            var (height, way) = (17f - 6 * i, 22 * (1 - 2 * i));
            var corners = new List<string> { $"{-half},-12" };
            for (var x = -half; x <= half; x += 2)
            {
                var crest = 0.5f + 0.3f * MathF.Abs(MathF.Sin(x * 0.16f + 2 * i)) + 0.2f * MathF.Abs(MathF.Sin(x * 0.071f + i));
                // The wall of sand becomes lower towards its left and right ends.
                var end = MathF.Sin(Math.Min((half - Math.Abs(x)) / 40f, 1) * MathF.PI / 2);
                corners.Add(FormattableString.Invariant($"{x},{height * crest * end:0.##}"));
            }

            corners.Add($"{half},-12");
            piece.Part("Storm", At(-way / 2, -13.4f) + new Vector3(0, 0, 3 - 1.5f * i)).Leaves(until, new(0, -34, 0), 1.2f)
                .Part("Comes", default).Comes(from + 0.2 + 0.5 * i, new(-2 * half, 0, 0), 2.6f, Ease.OutCubic)
                .Part("Rolls", default).Floats(from, (float)(until - from), 1, new(way, 0, 0), Ease.Linear)
                .Board(string.Join(' ', corners), default, 1, 1, 0.05f, paint);
        }
    }

    // Kings walk on the horizon in the storm.
    private static void AddKings(SceneObject piece, CourseBuilder course, Material shadow)
    {
        var (from, until) = (course.Phrase(5), course.Phrase(6) - 2 * course.Beat);
        var step = 3.5f * course.Beat;
        foreach (var (i, (start, way, size)) in new[] { (-17f, 24f, 31f), (9, 20, 22), (-62, 24, 27) }.Index())
            piece.Part("King", At(start, -18.5f) + Before + new Vector3(0, 0, i)).Leaves(until, new(0, -34, 0), 1.2f).Part("Stay", default)
                .Comes(from, default, 0.01f).Part("Walk", default).Floats(from, (float)(until - from), 1, new(way, 0, 0), Ease.Linear)
                .Take(DesertGiants.Walker(size, from, step, (int)((until - from) / step) + 1, shadow));
    }

    // Cranes fly in front of the low sun.
    private static void AddCranes(SceneObject piece, CourseBuilder course, Material shadow)
    {
        const int half = 4;
        const float size = 2.6f;
        var flock = piece.Part("Cranes", At(Evening - 1, -4) + new Vector3(0, 0, 2)).Passes(course.Phrase(3) + 3, new(-7, 5.4f, 0), 6, 7);
        for (var i = -half; i <= half; i++)
        {
            var crane = flock.Part("Crane", new(3 * Math.Abs(i), 1.7f * i, 0));
            foreach (var side in new[] { -1, 1 })
                crane.Part("Wing", default).Sways(0.3f * course.Beat * Math.Abs(i), 1.75f * course.Beat, -1, new(0, 0, 24 * side))
                    .Board("-0.1,-0.13 0.1,-0.1 0.6,0.16 1.1,0.12 0.6,0.34 0.1,0.12", default, side * size, size, 0.05f, shadow);
        }
    }

    private static void AddCaravan(SceneObject piece, double time, double until, int count, Material far)
    {
        var way = piece.Part("Caravan", At(-17, -13.1f) + Before + new Vector3(0, 0, 0.5f))
            .Leaves(until, default, 0.01f).Part("Stay", default).Comes(time, default, 0.01f);
        way.Part("Walk", default).Floats(time, (float)(until - time), 1, new(44, 0, 0), Ease.Linear).Take(DesertCaravan.Walk(count, 3, far));
    }
}
