/*
 * Schedules how the clock face swells, bursts and is put together again. The methods move nothing
 * themselves: they hang nested parts with timed motions on the shared `face`, in the order `full`,
 * `midnight`, `back`. The burst and the return gather their parts under `During`, whose span has
 * to cover the motions inside it.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Midnight, and the way back.
internal sealed partial class ChaosEater
{
    // The full clock holds its breath, while the music box remembers the end of the tune: its notes appear on the empty dial, at one to five o'clock.
    private void HoldBreath()
    {
        // The number of trembles is rounded down, so that the last one ends by midnight.
        foreach (var side in new[] { -1, 1 })
            face.Load.Part("Full cheek", new(4.6f * side, -2.4f, -2.4f)).Grows(full, 0.5f)
                .Part("Trembles", default).Beats(full + 0.5, 0.18f, (int)((midnight - full - 0.5) / 0.18f), new(1.08f))
                .Solid("Sphere 20", default, new(5, 4.4f, 3.4f), paints.Clock.Blush);
        const float away = 8.1f;
        // Sine for X and cosine for Y count the angle clockwise from twelve. The first note, at 30
        // degrees, lands at about (4.05, 7.01).
        foreach (var (i, time) in course.Song.Notes("music", full, midnight).Index())
        {
            var (sin, cos) = MathF.SinCos((i + 1) * 30 * Maths.Radians);
            face.Load.Part("Memory", new(sin * away, cos * away, -2.4f)).Grows(time, 0.3f).Take(ChaosNote.Build(0.34f, paints.Clock.Gilt));
        }
    }

    // The clock flies apart, and everything that it has eaten flies out.
    private void Burst()
    {
        const int pieces = 36;
        const float seconds = 1.7f, shrink = 0.4f;
        face.Bursts(midnight, seconds);
        var all = face.Piece.During(midnight - 0.1, midnight + seconds + 0.1);
        for (var i = 0; i < pieces; i++)
        {
            // The pieces start 10 degrees apart, and `Any` shifts them so that the ring looks
            // uneven.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f * Any(i, 62)) / pieces);
            var far = 5 + 24 * Any(i, 63);
            // Each motion has its own nested part, so that growing, shrinking and spinning do not
            // disturb each other. Shrinking starts 1.3 seconds after midnight and ends with the
            // flight.
            var piece = all.Part("Flies", new(6 * cos, 6 * sin, -4)).Floats(midnight, seconds, 1, new(cos * far, sin * far, -40 * Any(i, 64)), Ease.OutExpo)
                .Part("Appears", default).Grows(midnight, 0.08f).Part("Vanishes", default).Shrinks(midnight + seconds - shrink, new(0.01f), shrink)
                .Part("Spins", default).Ticks(midnight, seconds, 1, new(0, 0, 300 * Any(i, 65) - 150), Ease.OutQuad);
            // The 36 pieces are 12 cogs, 12 notes and 12 triangular shards.
            if (i % 3 == 0) piece.Take(Works.Cog(0, 1, 0, 2 + 2.4f * Any(i, 66), paints.Clock.Trim, paints.Clock.Case, tilt: 0));
            else if (i % 3 == 1) piece.Take(ChaosNote.Build(0.7f, paints.Clock.Gilt));
            else piece.Board("-3,-2 3.4,-1.4 1,3.4", default, 1, 1, 0.5f, paints.Clock.Skin);
        }

        ChaosFurniture.Move(all);
    }

    // With each bar, an hour flies back to its place around the astonished face, the last one first. At each stroke, the mouth gives a note back.
    private void GiveBack()
    {
        // With twelve hours, the last one lands eleven bars after `back`, which has to fall within
        // these 18 seconds.
        var all = face.Piece.During(back - 1, back + 18);
        // The remainder turns the first step into hour 0, at the top; then come 11, 10 and so on
        // down to 1.
        for (var i = 0; i < ChaosFace.Hours; i++) ReturnHour(all, (ChaosFace.Hours - i) % ChaosFace.Hours, back + i * course.Song.BarLength);
        face.Heals(course.Bar(42) + course.Beat);
        double[] strokes = [.. course.Song.Notes("bell", back, back + 12)];
        face.Sings(0.9f, 0.6f, strokes);
        foreach (var (i, time) in strokes.Index())
        {
            const float seconds = 1.6f;
            var side = i % 2 == 0 ? 1 : -1;
            // The sideways motion slows down while the fall speeds up, which bends the path into
            // an arc.
            all.Part("Given back", MouthPlace).Leaves(time, new(30 * side, 0, -10), seconds, Ease.OutSine)
                .Part("Falls", default).Floats(time, seconds, 1, new(0, -16 + 10 * Any(i, 67), 0), Ease.InSine)
                .Part("Appears", default).Grows(time, 0.3f).Take(ChaosNote.Build(0.7f, paints.Clock.Gilt));
        }

        ChaosFurniture.Move(all);
    }

    /// <summary>
    /// The flight starts 0.6 seconds early, so that the hour arrives exactly at `time`.
    /// </summary>
    private void ReturnHour(SceneObject hours, int hour, double time)
    {
        const float seconds = 0.6f, middle = 6;
        var (sin, cos) = MathF.SinCos(30 * hour * Maths.Radians);
        // The pivot lies 6 units out, in the middle of the piece, so that the piece turns about
        // itself. Hour 3 rests at (6, 0) and comes in from the right.
        var place = hours.Part("Returns", new(sin * middle, cos * middle, 0)).Comes(time - seconds, new(sin * 50, cos * 50, -20), seconds, Ease.InQuad)
            .Part("Turns", default).Unfolds(time - seconds, new(0, 0, 150 - 300 * Any(hour, 68)), seconds, Ease.InQuad)
            .Part("Hour", default, new(0, 0, -30 * hour));
        place.Board(ChaosFace.Sector(ChaosFace.DialRadius, ChaosFace.CaseRadius, middle, 0.1f), default, 1, 1, 1.2f, paints.Clock.Case);
        place.Board(ChaosFace.Sector(0.3f, ChaosFace.DialRadius + 0.3f, middle, 0.1f), default, 1, 1, 0.9f, paints.Clock.Trim);
        // The enamel ends 0.5 short of the trim at both radii, which leaves a visible rim.
        place.Board(ChaosFace.Sector(0.8f, ChaosFace.DialRadius - 0.2f, middle, 0.5f), new(0, 0, -0.5f), 1, 1, 0.2f, paints.Clock.Enamel);
        place.Solid(ChaosNumeral.Shape(hour), new(0, 8 - middle, -0.7f), new(0.26f, 1, 0.26f), paints.Clock.Pen, new(-90, 0, 0));
    }
}
