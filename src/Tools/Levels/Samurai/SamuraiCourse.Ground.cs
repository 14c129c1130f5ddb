using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Brush strokes on the paper itself, below the path.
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
            course.Put(piece, spot with { Place = spot.Place + new Vector3(56 * Any(i, 23) - 28, 0.01f + 0.004f * (i % 5), 0) });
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

    // Carp swim below the path.
    private void PaintThePond()
    {
        var (from, to) = (course.Phrase(3), course.Bar(17) - 1);
        var shoal = new SceneObject("Shoal", course.Root);
        shoal.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(1.2f, 60, 60), new(0, -Depth - 0.44f, 0)));
        foreach (var (i, (place, size, body, patches)) in new[]
            {
                (new Vector3(-8, 0, 3), 1.25f, paints.Page, paints.Flat), (new(8, 0.06f, 13), 1.1f, paints.Flat, paints.Page),
                (new(-6, 0.12f, 25), 0.9f, paints.Page, paints.Dry),
            }.Index())
        {
            var fish = shoal.Part("Fish", place).Leaves(to + 0.2 * i, new(0, 0, 60), 1.4f)
                .Part("Comes", default).Comes(from + 0.3 * i, new(0, 0, -60), 2.2f, Ease.OutCubic)
                .Part("Swims", default).Floats(from, (6 + i) * beat, 4, new(i == 2 ? 11 : 0, 0, i == 0 ? 9 : -6))
                .Part("Size", default, new(0, i == 2 ? 14 : 0, 0));
            fish.Transform.LocalScale = new(size, 1, size);
            fish.Take(Koi.Build(from, to + 2, beat, body, patches, paints));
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
                // Each hair leaves the paper at a different point.
                var (aside, broad, starts, ends) = (0.8f * (hair - hairs / 2), 0.3f + 0.5f * Any(i + hair, 42), 0.1f * Any(i + hair, 43), 0.66f + 0.34f * Any(i + hair, 44));
                Vector3[] spine = [new(aside, starts, 0.1f), new(aside + 0.9f, 0.26f, broad), new(aside + 1.4f, 0.5f, broad), new(aside + 0.5f, ends, 0.04f)];
                stroke.Solid("Plate " + Ink.Stroke(Ink.Round([.. spine.Select(static place => place with { Y = length * place.Y })])), default, new(1, 0.002f, 1),
                    paints.Mist);
            }

            // The wet middle of the stroke bleeds into the paper.
            var wet = piece.Part("Wet", new(0, -0.01f, 0), new(0, side * (74 + 18 * Any(i, 45)), 0));
            wet.Part("Bleeds", default).Grows(time + 0.3, 2.2f, Ease.OutCubic).Solid("Plate " + Wet(i, 5), default, new(1, 0.001f, 1), paints.Mist);
            wet.Part("Heart", new(0, 0.005f, 0)).Grows(time + 0.1, 0.4f, Ease.OutCubic)
                .Solid("Plate " + Wet(i + 3, 1.7f), default, new(1, 0.001f, 1), time > course.Phrase(7) ? paints.Mist : paints.Wash);
            course.Put(piece, course.OnGround(time + 3, true, 0) with { Place = new(MiddleAt(time + 3), 0.02f - Depth, CourseWay.Ahead(time + 3)), Yaw = 0 });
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

    // Builds a circle on the paper, drawn in one stroke that becomes dry and does not quite close.
    private SceneObject RoundStroke(double time, float radius)
    {
        const int strokes = 20;
        var circle = new SceneObject("Round stroke");
        for (var i = 0; i < strokes; i++)
        {
            var stroke = circle.Part("Stroke", default).Grows(time + 0.05 * i, 0.1f, Ease.OutCubic);
            Add(1, 0);
            // Towards its end the brush parts into hairs.
            if (i < strokes / 2) continue;
            Add(0.22f, 1.05f);
            Add(0.16f, -1);

            void Add(float broad, float aside)
            {
                Vector3[] spine = [.. Enumerable.Range(0, 5).Select(step =>
                {
                    var share = (i + step * 1.06f / 4) / strokes;
                    var width = (0.2f - 0.14f * share + 0.012f * MathF.Sin(23 * share)) * radius;
                    var (sin, cos) = MathF.SinCos((100 - 338 * share) * Maths.Radians);
                    return new Vector3(cos, sin, 0) * (radius + 0.7f * aside * width) + new Vector3(0, 0, broad * width);
                })];
                stroke.Solid("Plate " + Ink.Stroke(spine), default, new(1, 0.001f, 1), paints.Wash);
            }
        }

        return circle;
    }

    // Paints the characters for fire, mountain, forest, river and sword on the ground.
    private void WriteTheBanner(double time, double ends)
    {
        const float size = 10.4f, apart = 26, bold = 1.4f;
        // The points of each brush stroke, from its start; z is the width.
        Vector3[][] fire =
            [
                [new(-0.58f, 0.5f, 0.1f), new(-0.66f, 0.3f, 0.24f), new(-0.84f, 0.06f, 0.06f)],
                [new(0.8f, 0.6f, 0.1f), new(0.7f, 0.36f, 0.2f), new(0.42f, 0.08f, 0.04f)],
                [new(0, 1, 0.12f), new(0.02f, 0.7f, 0.23f), new(-0.04f, 0.14f, 0.2f), new(-0.3f, -0.46f, 0.17f), new(-0.92f, -0.98f, 0.03f)],
                [new(-0.02f, 0.12f, 0.06f), new(0.24f, -0.36f, 0.18f), new(0.6f, -0.78f, 0.3f), new(1.04f, -0.98f, 0.04f)],
            ],
            mountain =
            [
                [new(0, 0.96f, 0.14f), new(0.02f, 0.3f, 0.22f), new(0, -0.7f, 0.2f)],
                [new(-0.82f, 0.3f, 0.12f), new(-0.8f, -0.2f, 0.2f), new(-0.8f, -0.74f, 0.2f)],
                [new(-0.9f, -0.78f, 0.16f), new(0, -0.8f, 0.2f), new(0.9f, -0.76f, 0.18f)],
                [new(0.84f, 0.36f, 0.12f), new(0.82f, -0.2f, 0.2f), new(0.8f, -0.86f, 0.2f)],
            ],
            tree =
            [
                [new(-0.44f, 0.42f, 0.1f), new(0, 0.46f, 0.15f), new(0.44f, 0.5f, 0.12f)],
                [new(0, 1, 0.12f), new(0.02f, 0.2f, 0.17f), new(0, -0.96f, 0.14f)],
                [new(-0.02f, 0.42f, 0.05f), new(-0.2f, -0.04f, 0.13f), new(-0.5f, -0.42f, 0.03f)],
                [new(0.02f, 0.4f, 0.05f), new(0.22f, 0, 0.14f), new(0.5f, -0.36f, 0.05f)],
            ],
            river =
            [
                [new(-0.66f, 0.8f, 0.12f), new(-0.64f, 0.1f, 0.22f), new(-0.92f, -0.9f, 0.04f)],
                [new(0, 0.6f, 0.14f), new(0.02f, 0, 0.22f), new(0, -0.6f, 0.18f)],
                [new(0.74f, 0.86f, 0.14f), new(0.74f, 0, 0.22f), new(0.72f, -0.94f, 0.2f)],
            ],
            sword =
            [
                [new(-0.82f, 0.6f, 0.12f), new(0, 0.66f, 0.16f), new(0.74f, 0.68f, 0.2f), new(0.66f, -0.3f, 0.22f), new(0.4f, -0.92f, 0.2f), new(0, -0.66f, 0.04f)],
                [new(-0.04f, 0.6f, 0.08f), new(-0.18f, 0, 0.22f), new(-0.94f, -0.92f, 0.04f)],
            ];
        var banner = new SceneObject("Banner of an army", course.Root);
        banner.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 60, 60), new(0, 0.03f - Depth - 0.5f, 5)));
        var signs = banner.Part("Leaves", default).Leaves(ends - beat, new(0, 0, -70), 1.2f);
        // A circle in one stroke surrounds each large character.
        foreach (var (i, aside) in new[] { 0, apart, -apart }.Index())
            signs.Part("Circle", new(aside, -0.006f, 0), new(0, 70 * i, 0)).Take(RoundStroke(time + (4 + 2 * i) * beat, 11.8f));
        Write(fire, default, size, 0, 1);
        Write(mountain, new(apart, 0), size, 4, 1);
        Write(tree, new(-apart - 0.5f * size, 0), size, 4, 1);
        Write(tree, new(-apart + 0.5f * size, 0), size, 6, 1.06f);
        // Only these two smaller characters fit beside the first one in an upright window.
        Write(river, new(-6, 18.6f), 4.8f, 3, 1);
        Write(sword, new(6.6f, -16.6f), 4.4f, 6, 1);

        void Write(Vector3[][] strokes, Vector2 middle, float size, int beats, float tall)
        {
            foreach (var (i, stroke) in strokes.Index())
            {
                var start = stroke[0] with { Z = 0 };
                signs.Part("Stroke", new(middle.X + size * start.X, 0.004f * i, middle.Y + size * tall * start.Y), new(0, 180, 0))
                    .Flows(time + (beats + i) * beat, 0.3f, ease: Ease.OutCubic)
                    .Solid("Plate " + Ink.Stroke(Ink.Round([.. stroke.Select(place => new Vector3(start.X - place.X, tall * (start.Y - place.Y), bold * place.Z) * size)])),
                        default, new(1, 0.002f, 1), paints.Flat);
            }
        }
    }
}
