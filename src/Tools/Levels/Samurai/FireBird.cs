using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A phoenix, painted flat on the paper in brush strokes. It is about 24 units wide and heads straight ahead.</summary>
internal static class FireBird
{
    private const float Layer = 0.009f;

    /// <summary>The outlines of the bird's shadow.</summary>
    public static string Shadow { get; } = string.Join('|',
        Cutout.Line(new(-0.7f, -4.4f, 0.5f), new(0, 1.4f, 3.7f), new(0.5f, 4.4f, 2.7f), new(1.7f, 7.4f, 1.5f), new(6.6f, 11.4f, 1.2f), new(8.8f, 15.9f, 0.9f)),
        Cutout.Loop(new(-0.8f, 4.6f), new(-4.5f, 12.4f), new(-6.8f, 15.6f), new(-11, 15), new(-9.5f, 9), new(-6, 3.4f)),
        Cutout.Loop(new(1.2f, 3.6f), new(6.4f, 6), new(8.8f, 4.6f), new(13, -1), new(8, -2.4f), new(3, -2)),
        Cutout.Line(new(-0.6f, -3, 1), new(-8.2f, -8.2f, 1.8f), new(-9.8f, -12.4f, 1.8f), new(-9.2f, -19.6f, 0.1f)),
        Cutout.Line(new(0, -3, 1), new(7.8f, -8.8f, 1.8f), new(9.6f, -13, 1.8f), new(9.4f, -21, 0.1f)));

    /// <summary>Builds the bird. Its first stroke is drawn at `time`, and its last one nine beats later.</summary>
    /// <param name="isFanned">Whether four more tail feathers reach far to both sides, which fills wide windows.</param>
    public static SceneObject Build(double time, float beat, Material plume, Material shade, SamuraiPaints paints, bool isFanned = false)
    {
        var bird = new SceneObject("Fire bird");
        AddTail(bird, time + 6 * beat, beat, plume, shade, paints.Strong, isFanned);
        AddWing(bird, time + 2 * beat, beat, new(-0.8f, 4.6f), [new(0, 0, 0), new(-1.6f, 4, 0), new(-3.7f, 7.8f, 0), new(-6, 11, 0)], 238, 118, 7, plume, shade, paints.Strong);
        AddWing(bird, time + 4 * beat, beat, new(1.2f, 3.6f), [new(0, 0, 0), new(2.6f, 2.1f, 0), new(5.2f, 2.4f, 0), new(7.6f, 1, 0)], 262, 308, 7.4f, plume, shade, paints.Strong);

        Draw(bird, time, 12, plume, new(-0.7f, -4.4f, 0.5f), new(-0.4f, -1.6f, 2.6f), new(0, 1.4f, 3.7f), new(0.5f, 4.4f, 2.7f), new(1.7f, 7.4f, 1.5f),
            new(4.2f, 9.8f, 1.15f), new(6.6f, 11.4f, 1.15f), new(7.9f, 13.4f, 1.6f), new(8.4f, 14.8f, 2.2f), new(8.8f, 15.9f, 0.9f));
        Draw(bird, time + beat, 13, paints.Strong, new(9.1f, 15.1f, 1.4f), new(10.6f, 15.3f, 0.8f), new(12, 14.3f, 0.06f));
        Draw(bird, time + beat, 14, paints.Page, new(8, 14.9f, 0.1f), new(8.4f, 15.1f, 0.6f), new(8.8f, 15.1f, 0.1f));
        foreach (var (i, (x, y)) in new[] { (4.6f, 16.6f), (5.5f, 18.6f), (7.2f, 19.8f) }.Index())
        {
            var tip = new Vector3(x, y, 0);
            Draw(bird, time + (1 + 0.25 * i) * beat, 11, i == 1 ? paints.Strong : plume, new(8, 14.8f, 0.3f), (new Vector3(8, 14.8f, 0) + tip) / 2 + new Vector3(0.5f, 0.4f, 0.7f),
                tip + new Vector3(0.3f, -0.4f, 1), tip + new Vector3(-0.3f, 0.2f, 0.1f));
        }

        return bird;
    }

    // Adds a wing whose feathers grow out of its front edge `lead`. Their angles in degrees go from `inner` at the shoulder to `outer` at the tip.
    private static void AddWing(SceneObject bird, double time, float beat, Vector2 shoulder, Vector3[] lead, float inner, float outer, float length,
        Material plume, Material shade, Material coverts)
    {
        const int feathers = 10;
        var wing = bird.Part("Wing", new(shoulder.X, 0, shoulder.Y)).Sways(time, 2 * beat, 12, new(0, 4, 0));
        var edge = Ink.Round(lead);
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < feathers; i++)
            {
                var share = i / (feathers - 1f);
                var root = edge[(int)((edge.Length - 1) * share)];
                var (sin, cos) = MathF.SinCos(float.Lerp(inner, outer, share) * Maths.Radians);
                var way = new Vector3(cos, sin, 0);
                var aside = new Vector3(-sin, cos, 0) * (inner > outer ? 1 : -1);
                var far = length * (row == 0 ? 0.78f + 0.3f * MathF.Sin(2.4f * share + 0.3f) : 0.44f);
                var broad = row == 0 ? 1.25f : 0.9f;
                // The feathers bend towards the tip of the wing.
                Draw(wing, time + 0.16 * i * beat + row * beat, 3 + 3 * row + i % 2, row == 1 ? coverts : i % 2 == 0 ? plume : shade,
                    root with { Z = 0.4f * broad }, root + 0.4f * far * way + new Vector3(0, 0, broad), root + 0.8f * far * way - 0.05f * far * aside + new Vector3(0, 0, 0.9f * broad),
                    root + far * way - 0.13f * far * aside + new Vector3(0, 0, 0.06f));
            }

        Draw(wing, time, 9, plume, [.. lead.Select((place, i) => place with { Z = 1.9f - 0.45f * i })]);
    }

    // Adds long tail feathers with jagged edges, as flames have.
    private static void AddTail(SceneObject bird, double time, float beat, Material plume, Material shade, Material rib, bool isFanned)
    {
        Vector3[][] fan =
        [
            [new(-0.8f, -2.8f, 0), new(-5, -5, 0), new(-10.5f, -5.6f, 0), new(-18, -3.6f, 0), new(-25, -6, 0), new(-28, -11.4f, 0), new(-33, -13.4f, 0)],
            [new(0.4f, -2.8f, 0), new(4.6f, -5.4f, 0), new(10.5f, -6.2f, 0), new(18, -4.4f, 0), new(24.6f, -7, 0), new(27, -12.4f, 0), new(32, -14.8f, 0)],
            [new(-13.4f, -5, 0), new(-17, -8.2f, 0), new(-18, -12.6f, 0), new(-16.4f, -17, 0), new(-19, -22, 0)],
            [new(13.4f, -5.6f, 0), new(17, -9, 0), new(17.8f, -13.6f, 0), new(16, -18, 0), new(18.6f, -23, 0)],
        ];
        foreach (var (i, points) in new Vector3[][]
        {
            [new(-0.6f, -3, 0), new(-4, -6.2f, 0), new(-8.2f, -8.2f, 0), new(-9.8f, -12.4f, 0), new(-8.2f, -16.4f, 0), new(-9.2f, -19.6f, 0)],
            [new(0, -3, 0), new(3.4f, -6.6f, 0), new(7.8f, -8.8f, 0), new(9.6f, -13, 0), new(8, -17.2f, 0), new(9.4f, -21, 0)],
            [new(-0.4f, -3, 0), new(-1.6f, -8, 0), new(-4.8f, -12, 0), new(-4.4f, -16.4f, 0), new(-5.6f, -21.6f, 0)],
            [new(-0.2f, -3, 0), new(1.4f, -8.4f, 0), new(4.4f, -12.8f, 0), new(3.8f, -17.4f, 0), new(5.2f, -22.6f, 0)],
        }.Concat(isFanned ? fan : []).Index())
        {
            // The far feathers come first, so that the paper at the sides does not stay empty.
            var begins = time + (i < 4 ? i : 0.5 * i - 5) * beat;
            var sways = bird.Part("Plume", new(points[0].X, 0, points[0].Y)).Sways(time, 2 * beat, 12, new(0, i % 2 == 0 ? 2.5f : -2.5f, 0));
            var spine = Ink.Round([.. points.Select(place => place - points[0])]);
            sways.Part("Stroke", new(0, Layer * (1 + i % 2), 0)).Grows(begins, 0.5f, Ease.OutCubic)
                .Solid("Plate " + Frond(spine, i % 4 < 2 ? 1.75f : 1.3f), default, new(1, 0.001f, 1), i % 4 < 2 ? plume : shade);
            if (i % 4 < 2) Draw(sways, begins + 0.5 * beat, 4, rib, [.. spine.Skip(8).Select((place, n) => place with { Z = 0.42f * MathF.Sin(MathF.PI * (n + 0.2f) / (spine.Length - 7.6f)) })]);
        }
    }

    // Returns the outline of a feather along `spine`. The barbs of the feather point to the end of `spine`.
    private static string Frond(Vector3[] spine, float broad)
    {
        var left = new List<Vector2>();
        var right = new List<Vector2>();
        for (var i = 0; i < spine.Length - 1; i++)
        {
            var place = new Vector2(spine[i].X, spine[i].Y);
            var way = Vector2.Normalize(new(spine[i + 1].X - spine[i].X, spine[i + 1].Y - spine[i].Y));
            var aside = new Vector2(-way.Y, way.X);
            var share = (float)i / (spine.Length - 1);
            var width = broad * (0.2f + 0.8f * MathF.Sin(MathF.PI * MathF.Pow(share, 1.5f)));
            var isBarb = i % 2 == 1 && i > 5;
            var reach = (isBarb ? width : 0.5f * width) * aside;
            var ahead = (isBarb ? 1.1f * width : 0) * way;
            left.Add(place + ahead + reach);
            right.Insert(0, place + ahead - reach);
        }

        return Ink.Shape([.. left, new Vector2(spine[^1].X, spine[^1].Y), .. right]);
    }

    // Adds a brush stroke that grows from the first point of `spine`. The z value of a point is the width of the stroke there.
    private static void Draw(SceneObject part, double time, int layer, Material paint, params ReadOnlySpan<Vector3> spine)
    {
        var start = spine[0] with { Z = 0 };
        var stroke = new Vector3[spine.Length];
        for (var i = 0; i < spine.Length; i++) stroke[i] = spine[i] - start;
        part.Part("Stroke", new(start.X, Layer * layer, start.Y)).Grows(time, 0.35f, Ease.OutCubic)
            .Solid("Plate " + Ink.Stroke(Ink.Round(stroke)), default, new(1, 0.001f, 1), paint);
    }
}
