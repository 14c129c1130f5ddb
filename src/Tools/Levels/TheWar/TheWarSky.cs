using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The sky, in which giants play chess beyond the horizon.</summary>
internal sealed class TheWarSky
{
    private const float Foot = -16.5f;
    private const float Size = 5.4f;

    // The distance in world units by which the horizon sinks while the camera looks down from high above.
    private const float Lower = 60;

    private const float KingSize = 1.2f * Size;

    // The offset of the red king to the right, in world units.
    private const float Foe = 10;

    // The outlines of the lightning and its branches. The z value of a point is the width there.
    private static readonly string[] bolt =
    [
        Ink.Stroke(new(0, 0, 0.17f), new(-0.3f, -0.8f, 0.16f), new(0.12f, -1.1f, 0.14f), new(-0.2f, -2, 0.12f), new(0.14f, -2.3f, 0.1f), new(-0.1f, -3.3f, 0.06f),
            new(0, -4, 0.02f)),
        Ink.Stroke(new(-0.18f, -1.96f, 0.08f), new(-0.62f, -2.4f, 0.07f), new(-0.5f, -2.7f, 0.05f), new(-0.9f, -3.4f, 0.01f)),
        Ink.Stroke(new(0.1f, -1.1f, 0.09f), new(0.6f, -1.6f, 0.07f), new(0.52f, -1.9f, 0.05f), new(0.92f, -2.5f, 0.01f)),
    ];

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints;
    private readonly double[] strikes;
    private readonly SceneObject sky = new("Sky");

    // The parent of the objects on the horizon.
    private readonly SceneObject horizon;

    // The parent of the moon and the kings, which stay in view when the camera turns aside.
    private readonly SceneObject court;

    private TheWarSky(CourseBuilder course, TheWarPaints paints, double[] strikes, IEnumerable<(double Time, float Angle)> turns, float seconds)
    {
        this.course = course;
        this.paints = paints;
        this.strikes = strikes;
        horizon = sky.Part("Horizon", default)
            .Floats(course.Bar(19.5), 1.4f, 1, new(0, -Lower, 0), Ease.InQuad).Floats(course.Bar(23) - 0.2, 1.2f, 1, default, Ease.OutQuad)
            .Floats(course.Bar(24.25), 1.2f, 1, new(0, -Lower, 0)).Floats(course.Bar(26.5), 1.6f, 1, default);
        Set(horizon);
        court = horizon.ComesAlong(turns, seconds);
    }

    /// <param name="strikes">The times of the lightning.</param>
    /// <param name="turns">The angles of the camera in degrees, and the time at which each turn begins.</param>
    public static SceneObject Build(
        CourseBuilder course, TheWarPaints paints, double[] strikes, IEnumerable<(double Time, float Angle)> turns, float seconds) =>
        new TheWarSky(course, paints, strikes, turns, seconds).SetUp();

    private SceneObject SetUp()
    {
        var storm = course.Bar(15);
        sky.Add<Backdrop>();
        sky.Surround(paints.Sky, Distance + 12);
        // The camera also looks into the corners, where the slanting walls of `Surround` are too far away to be drawn.
        foreach (var yaw in new[] { -45, 45 })
            sky.Part("Side", default, new(0, yaw, 0)).Solid("Quad", new(0, -10, Distance + 12), new(0.84f * Distance, 80, 1), paints.Sky);
        var clouds = sky.Part("Clouds", default);
        Set(clouds);
        for (var i = 0; i < 12; i++)
        {
            var size = 18 + 14 * Any(i, 8);
            clouds.Part("Side", default, new(0, i * 14 - 77, 0)).Part("Cloud", new(0, 9 + 5 * Any(i, 9), Distance + 6))
                .Comes(storm - 0.2 + 0.06 * i, new(0, 34, 0), 1.6f, Ease.OutCubic)
                .Solid("Sphere 12", default, new(size * 1.8f, size * 0.7f, 4), paints.Cloud);
        }

        Twist(storm + 0.2);
        HangMoon();
        Muster(storm + 0.5);
        foreach (var (i, strike) in strikes.Index()) Strike(strike, i % 2 == 0 ? 2 + 2 * i : -16 + 2 * i);

        // The kings leave the horizon when they come to the last board.
        foreach (var (place, paint) in new[] { (-12f, paints.Giant), (Foe, paints.Foe) })
            Stand(court.Part("King", At(place, Foot)).Floats(course.Bar(31.5), 1, 1, new(0, -Lower, 0), Ease.InQuad), course.Bar(15.5), paint);
        return sky;
    }

    // Lets a part of the sky set before the folding board rises, which would touch it. The part is there again when the board falls.
    private void Set(SceneObject part) =>
        part.Floats(course.Bar(28.35), 1, 1, new(0, -Lower, 0), Ease.InOutCubic).Floats(course.Bar(30.75), 0.3f, 1, default);

    // Adds a whirlwind with some pieces caught in it.
    private void Twist(double time)
    {
        const float height = 48;
        var pulse = 1.5f * (float)course.Beat;
        var wanders = course.Bar(21);
        var funnel = sky.Part("Wanders", default).Ticks(wanders, (float)(course.Bar(22) + 1 - wanders), 1, new(0, 33, 0), Ease.InOutSine)
            .Part("Funnel", At(-1, -14) + new Vector3(0, 0, 3)).Leaves(course.Bar(24), new(0, height + 8, 0), 1.6f)
            .Part("Reaches down", default).Comes(time, new(0, height + 8, 0), 2, Ease.OutCubic)
            .Part("Sways", default).Sways(time, 2 * pulse, 10, new(0, 0, 5));
        funnel.Board(Ink.Stroke(Ink.Round([.. Enumerable.Range(0, 9).Select(static i => Spine(i / 8f))])), default, 1, 1, 0.02f, paints.Funnel);
        // Streaks wind around the whirlwind.
        for (var i = 0; i < 9; i++)
        {
            var share = (i + 0.6f) / 9.4f;
            var middle = Spine(share);
            var side = i % 2 == 0 ? 1 : -1;
            var half = middle.Z / 2;
            var streak = Ink.Stroke(Ink.Round(new(-side * 1.02f * half, 0.16f * half, 0.1f), new(-side * 0.4f * half, -0.1f * half, 0.12f * half + 0.2f),
                new(side * 0.3f * half, -0.06f * half, 0.1f * half + 0.2f), new(side * 0.8f * half, 0.14f * half, 0.06f)));
            funnel.Part("Streak", new(middle.X, middle.Y, -0.2f)).Floats(time + 0.1 * i, 0.5f * pulse, 40, new(side * 0.16f * half, 0, 0))
                .Board(streak, default, 1, 1, 0.02f, paints.Dust);
        }

        for (var i = 0; i < 5; i++)
        {
            var middle = Spine(0.16f + 0.17f * i);
            var caught = funnel.Part("Round", new(middle.X, middle.Y, 0), new(6, 72 * i, 0))
                .Ticks(time, (3 + 0.4f * i) * pulse / 3, 60, new(0, -120, 0), Ease.Linear)
                .Part("Caught", new(0.5f * middle.Z + 2.4f, 0, 0), new(0, 0, 40 * i));
            caught.Take(i % 2 == 0 ? BoardPieces.Pawn(1.9f, paints.Giant) : BoardPieces.Rook(1.3f, paints.Foe, paints.Foe));
        }

        static Vector3 Spine(float share) => new(3 * MathF.Sin(5 * share), height * share, 2.4f + 26 * MathF.Pow(share, 1.7f));
    }

    // Adds the moon, which becomes the sun at the end.
    private void HangMoon()
    {
        const float size = 34;
        var silence = course.Bar(26);
        var bar = (float)course.Song.BarLength;
        var moon = court.Part("Moon", At(-1, -2) + new Vector3(0, 0, 2)).Comes(silence - 0.5 * bar, new(0, -42, 0), 1.5f * bar, Ease.OutCubic);
        // Rays turn the moon into the sun.
        const int rays = 14;
        for (var i = 0; i < rays; i++)
            moon.Part("Ray", new(0, 0, 1), new(0, 0, 360f * (i + 0.5f) / rays)).Grows(course.Bar(35) + 0.06 * i, 0.6f)
                .Board("-3.6,20 3.6,20 0,44", default, 1, 1, 0.02f, paints.Ray);
        moon.Part("Swells", default).Swells(course.Bar(32), 3 * bar, 1, new(1.35f, 1.35f, 1))
            .Solid("Cylinder 48", default, new(size, 0.1f, size), paints.Moon, new(-90, 0, 0));
    }

    // Adds armies along the horizon.
    private void Muster(double time)
    {
        const int half = 12;
        const float apart = 6.4f;
        for (var i = -half; i <= half; i++)
        {
            if (i == 0) continue;
            var outline = (Any(i, 3) * 4) switch { < 1 => PieceOutlines.Rook, < 2 => PieceOutlines.Knight, _ => PieceOutlines.Pawn };
            var size = 3.3f + 1.1f * Any(i, 4);
            horizon.Part("Side", default, new(0, i * apart, 0)).Part("Soldier", At(0, -11) + new Vector3(0, 0, 0.5f))
                .Flows(time + 0.07 * Math.Abs(i), 0.6f, isUpwards: true, Ease.OutBack)
                .Board(outline, default, size, size, 0.05f, i < 0 ? paints.Giant : paints.Foe);
        }
    }

    // Adds a bolt of lightning with a glow behind it.
    private void Strike(double time, float place)
    {
        const float size = 11;
        var strike = court.Part("Bolt", At(place, 10) + new Vector3(0, 0, 1)).Leaves(time + course.Beat, default, 0.01f).Part("Strikes", default)
            .Comes(time, default, 0.01f);
        strike.Glow(new(0, -1.6f * size, 1), 9 * size, paints.Glare, new(0.62f, 0.7f, 1, 0.55f), tilt: 0);
        foreach (var branch in bolt) strike.Board(branch, default, (place < 0 ? -1 : 1) * size, size, 0.05f, paints.Flash);
    }

    // Adds a king that stamps with the song.
    private void Stand(SceneObject spot, double time, Material paint)
    {
        var bars = Enumerable.Range(16, 15).Where(bar => bar % 2 == 0 == (paint == paints.Giant));
        spot.Part("Stamps", default)
            .Answers(bars.Select(bar => new PlayedNote(course.Bar(bar), 60, 1)),
                static step =>
                {
                    step.move = new(0, 2.6f, 0);
                    step.attack = 0.14f;
                    step.release = 0.3f;
                })
            .Part("Figure", default).Flows(time, 1.2f, isUpwards: true, Ease.OutBack).Board(PieceOutlines.King, default, KingSize, KingSize, 0.05f, paint);
    }
}
