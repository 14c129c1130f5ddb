using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Paintings that lie flat on the paper.
internal sealed partial class SamuraiCourse
{
    // Outline of a maple leaf with five lobes and a bent stem. The longest lobe is 10 units long.
    private static readonly string MapleLeaf = Ink.Shape(new[] { (-112, 6.4f), (-56, 9), (0, 10f), (56, 8.8f), (112, 6.8f) }
        .SelectMany(static lobe => new[] { At(lobe.Item1 - 28, 4.1f), At(lobe.Item1 - 15, 0.66f * lobe.Item2), At(lobe.Item1, lobe.Item2), At(lobe.Item1 + 15, 0.66f * lobe.Item2) })
        .Concat([At(140, 3.6f), At(172, 2.6f), At(168, 5), At(157, 7.6f), At(160, 7.9f), At(174, 5.2f), At(186, 2.6f), At(220, 3.6f)]));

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
            course.Put(piece, course.OnGround(time + 3, true, 0) with { Place = new(MiddleAt(time + 3), course.FloorAt(time + 3).Height + 0.092f - Depth, CourseWay.Ahead(time + 3)), Yaw = 0 });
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

    // Large maple leaves lie on the paper beside the path.
    private void DropLeaves(double from, double to, bool isLeft = false)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 2).Index())
        {
            var size = 2.2f + 1.6f * Any(i, 71);
            DropLeaf(i, time, size, course.OnGround(time, isLeft, 1.2f * size + 3.5f * Any(i, 73)));
        }
    }

    private void DropLeaf(int number, double time, float size, Spot spot)
    {
        var leaf = new SceneObject("Maple leaf");
        // In phrase 6, the leaves must differ from the red strokes below them.
        var isDark = number % 3 == 1 || course.PhraseAt(time) == 6;
        var lies = leaf.Part("Lies", default, new(0, (number % 2 == 0 ? 1 : -1) * (65 + 60 * Any(number, 72)), 0)).Grows(time - 4 * beat, 0.4f);
        lies.Solid("Plate " + MapleLeaf, default, new(size / 10, 0.001f, size / 10), isDark ? paints.Shade : paints.Flat);
        course.Put(leaf, spot.Up(0.15f));
    }

    private static Vector2 At(float angle, float far) => far * new Vector2(MathF.Sin(angle * Maths.Radians), MathF.Cos(angle * Maths.Radians));

    // Paints a phoenix below the path, stroke by stroke. The phoenix flies off ahead shortly before the time `ends`.
    private void PaintTheFireBird(double time, double ends)
    {
        var flight = course.Root.Part("Flight", new(0, -5, 0));
        flight.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 0, 60), new(0, 0.16f - Depth - 0.5f, 3.5f)));
        flight.Part("Leaves", default).Leaves(ends - beat, new(0, 0, 90), 1.4f)
            .Take(FireBird.Build(time, beat, paints.Flat, paints.Shade, paints, isFanned: true));
    }
}
