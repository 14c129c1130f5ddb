/*
 * Scatters ink over the paper beside the path, in time with the song. `SpillInk` chooses the
 * stretches of the level and hands each beat with a running number to `SweepThePaper` or `Spill`.
 * These build an object, time its growth and place it at a point that the line reaches only later,
 * so that the ink is there first. `Wet` and `Stain` draw their outlines from waves that the number
 * shifts, so a number brings back the same shape.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Ink that the brush leaves on the paper beside the path.
internal sealed partial class SamuraiCourse
{
    private void SpillInk()
    {
        var page = course.Bar(19);
        var end = course.Song.End;
        // The pattern leaves out the stretch from bar 20, where `PaintThePhoenix` starts, to
        // `Arrives`.
        course.Pattern(Motifs.Drift, paints.Motif, 0, course.Bar(20), 8, every: 3, height: 0.11f);
        course.Pattern(Motifs.Drift, paints.Motif, Arrives, end + 4, 8, every: 3, height: 0.11f);
        course.CrossCorners(_ => Motifs.Leaf(paints.Shade, paints.Red), course.Bar(3), end);
        // Sweeps and spills stop a second or two before the paper changes, and skip phrases 3 and
        // 4 as well as bar 19 to `Arrives`. The index starts again at 0 in each stretch.
        foreach (var (from, to) in new[] { (course.Phrase(2), course.Phrase(3) - 1), (course.Phrase(5), page - 2), (Arrives, end) })
        {
            SweepThePaper(from, to);
            foreach (var (i, time) in course.Beats(from + 2 * beat, to, every: 5).Index()) Spill(i, time);
        }

        foreach (var (from, to) in new[] { (course.Phrase(2), course.Phrase(3)), (course.Phrase(5), page), (Arrives, end + 4) })
            foreach (var (i, time) in course.Beats(from, to, every: 3).Index())
                course.PutFree(Ink.Grass(i, time - Lead + 0.4, 1.5f, i % 2 == 0 ? paints.Strong : paints.Wash), time, i % 2 == 0, nearest: 1, farthest: 14);
        // A splash of ink marks each tap.
        foreach (var (i, tap) in course.Song.Taps.Index())
            course.Put(Ink.Blot(i, tap, 1.6f + Any(i, 2), paints.Ink), course.Beyond(tap, 1).Turned(360 * Any(i, 3)).Up(0.03f - Depth));
    }

    // A wide, dry brush sweeps over the paper ahead of the line.
    private void SweepThePaper(double from, double to)
    {
        const float length = 46;
        const int hairs = 7;
        foreach (var (i, time) in course.Beats(from, to, every: 4).Index())
        {
            // Even strokes start 23 units to the left and run to the right, odd ones the other
            // way.
            var side = i % 2 == 0 ? 1 : -1;
            var piece = new SceneObject("Broad stroke");
            var stroke = piece.Part("Stroke", new(-side * length / 2, 0, 0), new(0, side * (78 + 14 * Any(i, 41)), 0)).Flows(time, 0.45f, ease: Ease.OutCubic);
            // `hairs / 2` is the whole number 3, so the hairs lie evenly from -2.4 to 2.4.
            for (var hair = 0; hair < hairs; hair++)
            {
                // Each hair of the brush leaves the paper at a different point.
                var aside = 0.8f * (hair - hairs / 2);
                var broad = 0.3f + 0.5f * Any(i + hair, 42);
                var starts = 0.1f * Any(i + hair, 43);
                var ends = 0.66f + 0.34f * Any(i + hair, 44);
                // X is the offset aside, Y a share of the length and Z the width. The shares must
                // rise from point to point; the next step turns them into units.
                Vector3[] spine = [new(aside, starts, 0.1f), new(aside + 0.9f, 0.26f, broad), new(aside + 1.4f, 0.5f, broad), new(aside + 0.5f, ends, 0.04f)];
                stroke.Solid("Plate " + Ink.Stroke(Ink.Round([.. spine.Select(static place => place with { Y = length * place.Y })])), default, new(1, 0.002f, 1),
                    paints.Mist);
            }

            // The wet middle of the stroke bleeds into the paper.
            var wet = piece.Part("Wet", new(0, -0.022f, 0), new(0, side * (74 + 18 * Any(i, 45)), 0));
            wet.Part("Bleeds", default).Grows(time + 0.3, 2.2f, Ease.OutCubic).Solid("Plate " + Wet(i, 5), default, new(1, 0.001f, 1), paints.Mist);
            wet.Part("Heart", new(0, 0.011f, 0)).Grows(time + 0.1, 0.4f, Ease.OutCubic)
                .Solid("Plate " + Wet(i + 3, 1.7f), default, new(1, 0.001f, 1), time > course.Phrase(7) ? paints.Mist : paints.Wash);
            // The line gets here three seconds after the stroke. Raised by 0.092, the hairs lie
            // above the heart at 0.081 and the bleeding stain at 0.07, so the layers never share a
            // plane.
            var spot = course.OnGround(time + 3, true, 0);
            course.Put(piece, spot with { Place = spot.Place with { X = MiddleAt(time + 3), Y = spot.Place.Y + 0.092f } });
        }
    }

    // Returns the outline of a long, uneven stain.
    private static string Wet(int number, float broad)
    {
        const int points = 25;
        return Ink.Stroke([.. Enumerable.Range(0, points).Select(i =>
        {
            var share = i / (points - 1f);
            // At the last point, rounding makes the sine of pi slightly negative, and its root
            // would not be a number without `Max`.
            var width = MathF.Sqrt(MathF.Max(MathF.Sin(MathF.PI * share), 0)) * (1 + 0.16f * MathF.Sin(1.3f * i + number) + 0.1f * MathF.Sin(2.9f * i + 2 * number));
            // The stain runs from -15 to 15, so it grows out of its middle. The added 0.01 keeps
            // the pointed ends from having no width.
            return new Vector3(1.8f * MathF.Sin(0.24f * i + number), 30 * share - 15, broad * width + 0.01f);
        })]);
    }

    // Spills ink at `time` beside the point that the line reaches soon.
    private void Spill(int number, double time)
    {
        const int drops = 7;
        const double ahead = 1.3;
        var size = 2 + Any(number, 51);
        var piece = new SceneObject("Spilt ink");
        // Three heights in turn keep neighbouring spills out of one plane where they overlap.
        var layer = 0.001f * (number % 3);
        piece.Part("Wet", new(0, layer, 0)).Grows(time + 0.1, 2.4f, Ease.OutCubic)
            .Solid("Plate " + Stain(number, 1.7f), default, new(size, 0.001f, size), paints.Mist);
        var splash = piece.Part("Splash", new(0, 0.012f + layer, 0)).Grows(time, 0.16f, Ease.OutCubic);
        splash.Solid("Plate " + Stain(number + 7, 0.74f), default, new(size, 0.001f, size), paints.Dry);
        for (var i = 0; i < drops; i++)
        {
            // The drops fly to one side.
            var turn = 110 * Any(number, 58) + 150 * Any(number + i, 54);
            var broad = size * (0.05f + 0.13f * Any(number + i, 56));
            // The splash reaches at most 0.92 of `size`, so the drops are centred beyond its rim.
            // As parts of the splash, they move outwards while it grows.
            var far = size * (1.1f + 1.5f * Any(number + i, 55));
            splash.Part("Drop", default, new(0, turn, 0))
                .Solid("Plate " + Stain(number + i, 1), new(0, 0, far), new(0.8f * broad, 0.001f, 1.3f * broad), paints.Dry);
        }

        course.Put(piece, course.OnGround(time + ahead, number % 2 == 0, 1.5f + 5 * Any(number, 57)).Up(0.012f));
    }

    // Returns the outline of an uneven round stain.
    private static string Stain(int number, float radius)
    {
        const int corners = 40;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i =>
        {
            var angle = MathF.Tau * i / corners;
            // Whole numbers of waves per turn let the outline close without a step. Together they
            // change the radius by less than 0.245 of itself, so 1.7 stays between about 1.28 and
            // 2.12.
            var uneven = 0.12f * MathF.Sin(2 * angle + number) + 0.08f * MathF.Sin(3 * angle + 2 * number) + 0.045f * MathF.Sin(7 * angle + 3 * number);
            return radius * (1 + uneven) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }));
    }
}
