using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Paintings that lie flat on the paper.
internal sealed partial class SamuraiCourse
{
    // Blue strokes of water cover the paper below the path.
    private void PaintWater(double from, double to)
    {
        const double apart = 0.11;
        for (var i = 0; from + i * apart < to; i++)
        {
            var (time, length, broad) = (from + i * apart, 7 + 9 * Any(i, 21), 0.5f + 0.9f * Any(i, 22));
            Vector3[] spine = [.. Enumerable.Range(0, 6).Select(n =>
                new Vector3(0.5f * MathF.Sin(1.7f * n + i), length * n / 5, broad * MathF.Sin(0.3f + n / 2f)))];
            var piece = new SceneObject("Water");
            piece.Part("Stroke", new(-length / 2, 0, 0), new(0, 90, 0))
                .Flows(time - 3.6, 0.9f, ease: Ease.OutSine)
                .Solid("Plate " + Ink.Stroke(Ink.Round(spine)), default, new(1, 0.004f, 1), i % 3 == 0 ? paints.Stream : paints.Ripple);
            var spot = course.OnGround(time, true, 0);
            course.Put(piece, spot with { Place = spot.Place + new Vector3(56 * Any(i, 23) - 28, 0.01f + 0.009f * (i % 7), 0) });
        }
    }

    // Wavy lines, as in raked sand, cover the paper below the path.
    private void RakeTheSand(double from, double to)
    {
        const float half = 56, apart = 1.7f;
        const int together = 3;
        Vector3[] spine = [.. Enumerable.Range(0, 75).Select(static i => new Vector3(1.1f * MathF.Sin(0.42f * i), half * i / 37, 0.36f))];
        var line = "Plate " + Ink.Stroke(spine);
        var (start, count) = (CourseWay.Ahead(from), (int)(CourseWay.Ahead(to - from) / apart / together));
        for (var i = 0; i < count; i++)
        {
            var place = start + i * together * apart;
            var time = place / CourseWay.Ahead(1);
            var (piece, lines) = (new SceneObject("Raked sand"), new SceneObject("Lines"));
            lines.Add<StaticObjectsContainer>();
            for (var n = 0; n < together; n++) lines.Solid(line, new(-n * apart, 0, 0), new(1, 0.004f, 1), paints.Mist);
            piece.Part("Rake", new(-half, 0, 0), new(0, 90, 0)).Flows(time - 3.6, 0.9f, ease: Ease.OutSine).Take(lines);
            course.Put(piece, course.OnGround(time, true, 0) with { Place = new(course.Way.At(from).X, 0.01f - Depth, place) });
        }
    }

    // Two carps swim below the path along with the line.
    private void PaintThePond()
    {
        var (from, to) = (course.Phrase(3), Rises);
        var shoal = course.Root.Part("Shoal", new(0, -4, 0));
        // The carps keep their height, because a destroyed line falls and would pull them below the paper.
        shoal.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(1.2f, 0, 60), new(0, -Depth - 0.38f, 0)));
        foreach (var (i, (place, turn, size)) in new[] { (new Vector3(7, 0, 22), -24, 3.4f), (new(-9, 0, -3), 28, 2.1f) }.Index())
        {
            var carp = Comes(i, place).Part("Swims", default).Floats(from, 6 * beat, 4, new(0, 0, 5)).Part("Turned", default, new(0, turn, 0)).Part("Size", default);
            carp.Transform.LocalScale = new(size, 1, size);
            carp.Take(Koi.Build(from, to + 2, beat, paints.Foam, i == 0 ? paints.Flat : paints.Strong, paints.Strong));
        }

        SceneObject Comes(int number, Vector3 place) => shoal.Part("Swimmer", place).Leaves(to + 0.2 * number, new(0, 0, 60), 1.4f)
            .Part("Comes", default).Comes(from + 0.3 * number, new(0, 0, -60), 2.2f, Ease.OutCubic);
    }

    // A wide, dry brush sweeps over the paper ahead of the line.
    private void SweepThePaper(double from, double to)
    {
        const float length = 46;
        const int hairs = 7;
        foreach (var (i, time) in course.Beats(from, to, every: 4).Index())
        {
            var (side, piece) = (i % 2 == 0 ? 1 : -1, new SceneObject("Broad stroke"));
            var stroke = piece.Part("Stroke", new(-side * length / 2, 0, 0), new(0, side * (78 + 14 * Any(i, 41)), 0)).Flows(time, 0.45f, ease: Ease.OutCubic);
            for (var hair = 0; hair < hairs; hair++)
            {
                // Each hair of the brush leaves the paper at a different point.
                var (aside, broad, starts, ends) = (0.8f * (hair - hairs / 2), 0.3f + 0.5f * Any(i + hair, 42), 0.1f * Any(i + hair, 43), 0.66f + 0.34f * Any(i + hair, 44));
                Vector3[] spine = [new(aside, starts, 0.1f), new(aside + 0.9f, 0.26f, broad), new(aside + 1.4f, 0.5f, broad), new(aside + 0.5f, ends, 0.04f)];
                stroke.Solid("Plate " + Ink.Stroke(Ink.Round([.. spine.Select(static place => place with { Y = length * place.Y })])), default, new(1, 0.002f, 1),
                    paints.Mist);
            }

            // The wet middle of the stroke bleeds into the paper.
            var wet = piece.Part("Wet", new(0, -0.022f, 0), new(0, side * (74 + 18 * Any(i, 45)), 0));
            wet.Part("Bleeds", default).Grows(time + 0.3, 2.2f, Ease.OutCubic).Solid("Plate " + Wet(i, 5), default, new(1, 0.001f, 1), paints.Mist);
            wet.Part("Heart", new(0, 0.011f, 0)).Grows(time + 0.1, 0.4f, Ease.OutCubic)
                .Solid("Plate " + Wet(i + 3, 1.7f), default, new(1, 0.001f, 1), time > course.Phrase(7) ? paints.Mist : paints.Wash);
            course.Put(piece, course.OnGround(time + 3, true, 0) with { Place = new(MiddleAt(time + 3), 0.092f - Depth, CourseWay.Ahead(time + 3)), Yaw = 0 });
        }
    }

    // Returns the outline of a long, uneven stain.
    private static string Wet(int number, float broad)
    {
        const int points = 25;
        return Ink.Stroke([.. Enumerable.Range(0, points).Select(i =>
        {
            var share = i / (points - 1f);
            var width = MathF.Sqrt(MathF.Max(MathF.Sin(MathF.PI * share), 0)) * (1 + 0.16f * MathF.Sin(1.3f * i + number) + 0.1f * MathF.Sin(2.9f * i + 2 * number));
            return new Vector3(1.8f * MathF.Sin(0.24f * i + number), 30 * share - 15, broad * width + 0.01f);
        })]);
    }

    // Each second tap leaves the stroke of a blade on the paper.
    private void StrikeThePaper(double from, double to)
    {
        const float length = 46;
        var blade = Ink.Stroke(Ink.Round(new(0, 0, 0.02f), new(0.4f, 0.3f * length, 0.4f), new(0.5f, 0.7f * length, 0.7f), new(0, length, 0.03f)));
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > from && tap < to).Where(static (_, i) => i % 2 == 0).Index())
        {
            var (side, piece) = (i % 2 == 0 ? 1 : -1, new SceneObject("Stroke of a blade"));
            piece.Part("Stroke", new(-side * length / 2, 0.002f * (i % 4), 0), new(0, side * (62 + 40 * Any(i, 61)), 0)).Flows(tap, 0.12f, ease: Ease.OutCubic)
                .Solid("Plate " + blade, default, new(1, 0.001f, 1), paints.Edge);
            course.Put(piece, course.OnGround(tap + 0.6, true, 0) with { Place = new(MiddleAt(tap + 0.6), 0.12f - Depth, CourseWay.Ahead(tap + 0.6)), Yaw = 0 });
        }
    }
}
