using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A caterpillar in rubber boots, and the butterfly that it becomes. Its feelers wear boots, too, and bend under their weight.</summary>
internal sealed class BootedCreature(SpringPaints paints, float beat)
{
    /// <summary>The outline of the head.</summary>
    public static readonly string Head = Blob(1, (0, 2.8f), (1.7f, 2.4f), (2.4f, 0.9f), (3.3f, -0.9f), (3.2f, -2.6f), (1.7f, -3.5f), (0, -3.6f),
        (-1.7f, -3.5f), (-3.2f, -2.6f), (-3.3f, -0.9f), (-2.4f, 0.9f), (-1.7f, 2.4f));

    private static readonly int[] Sides = [-1, 1];

    /// <summary>
    /// Adds a head that is seen from the front, 6.6 units wide. The boots on the feelers hang 5 units to each side.
    /// </summary>
    /// <param name="calls">The notes at which the mouth opens.</param>
    /// <param name="lids">The share of the eyes that the lids cover.</param>
    /// <param name="gaze">The distance by which the face lies off the middle of the head, because the head is turned.</param>
    public void AddHead(SceneObject part, int layer, IEnumerable<double> calls, float lids = 0.45f, bool hasFeelers = true, Vector2 gaze = default)
    {
        if (hasFeelers) AddFeelers(part, layer);
        part.DrawCurved(layer + 7, paints.FaceShade, Head);
        part.DrawCurved(layer + 8, paints.Face, Blob(1, (0, 2.8f), (1.7f, 2.4f), (2.3f, 0.9f), (3.1f, -0.8f), (2.8f, -2.2f), (1.4f, -2.95f), (0, -3), (-1.7f, -3),
            (-3.1f, -2.2f), (-3.25f, -0.8f), (-2.35f, 0.9f), (-1.7f, 2.4f)));
        var face = part.Part("Face", new(gaze, 0));
        foreach (var side in Sides) AddEye(face.Part("Eye", new(1.05f * side, 0.6f, 0)), layer + 9, lids);
        face.DrawCurved(layer + 9, paints.Ink, Ink.Stroke(Curve(new(-1.1f, -1.5f, 0.06f), new(-0.3f, -1.85f, 0.24f), new(0.7f, -1.7f, 0.24f),
            new(1.6f, -1.1f, 0.06f))));
        // The line of the lips hides the closed mouth, which is tiny.
        var mouth = face.Part("Mouth", new(0.2f, -1.82f, 0))
            .Answers(PlayedNote.At(calls), static call => (call.stretch, call.release) = (new(5, 30, 1), 0.45f)).Part("Closed", default);
        mouth.Transform.LocalScale = new(0.2f, 0.03f, 1);
        mouth.DrawCurved(layer + 10, paints.Ink, Blob(1, (-1.1f, 0.25f), (0, 0.05f), (1.2f, 0.45f), (0.95f, -0.7f), (0.1f, -1.2f), (-0.8f, -0.7f)));
    }

    /// <summary>Adds a head that is seen from behind.</summary>
    public void AddBack(SceneObject part, int layer)
    {
        AddFeelers(part, layer);
        part.DrawCurved(layer + 7, paints.SkinShade, Head);
        part.Sized(0.9f, new(0, 0.2f, 0)).DrawCurved(layer + 8, paints.Skin, Head);
    }

    private void AddFeelers(SceneObject part, int layer)
    {
        foreach (var side in Sides) AddFeeler(part, side, layer);
    }

    private void AddFeeler(SceneObject part, int side, int layer)
    {
        var feeler = part.Part("Feeler", new(0.9f * side, 2.1f, 0)).Sways(side > 0 ? 0.1 : 0.2, 2 * beat, -1, new(0, 0, 3));
        feeler.DrawCurved(layer, paints.Ink, Ink.Stroke(Curve(new(0, -0.4f, 0.34f), new(0.5f * side, 1.5f, 0.3f), new(2 * side, 2.5f, 0.28f),
            new(3.3f * side, 1.6f, 0.28f), new(3.5f * side, 0.2f, 0.28f))));
        feeler.Part("Hangs", new(3.5f * side, 0.5f, 0)).Sways(side > 0 ? 0.2 : 0.3, beat, -1, new(0, 0, 8)).Sized(0.36f * side).AddBoot(layer + 1, paints);
    }

    // Adds an eye with a heavy lid.
    private void AddEye(SceneObject eye, int layer, float lids)
    {
        const float radius = 0.98f;
        eye.Draw(layer, paints.Cream, Oval(0, 0, 2 * radius, 2 * radius));
        eye.Draw(layer + 1, paints.Ink, Oval(0.12f, -0.25f, 0.86f, 0.86f));
        var edge = 1 - 2 * lids;
        var start = MathF.Asin(edge);
        eye.DrawCurved(layer + 2, paints.SkinShade, Ink.Shape(Enumerable.Range(0, 25).Select(i => start + (MathF.PI - 2 * start) * i / 24)
            .Select(static angle => 1.06f * radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)))));
        eye.DrawCurved(layer + 3, paints.Ink, Ink.Stroke(new(-1.15f * radius, edge * radius, 0.17f), new(1.15f * radius, edge * radius, 0.17f)));
    }

    /// <summary>Adds a body with round segments along a curve. The z values of `spine` are widths.</summary>
    /// <param name="shade">The side that lies in the shade: 1 is the left side of the curve, -1 the right one.</param>
    public void AddBody(SceneObject part, int layer, int segments, int shade, params ReadOnlySpan<Vector3> spine)
    {
        const int steps = 18;
        var points = Even(Curve(spine), segments * steps);
        part.DrawCurved(layer, paints.SkinShade, Ink.Stroke([.. points.Select((point, i) => point with { Z = point.Z * Bulge(i) })]));
        // The bright part is narrower, and lies off the middle.
        part.DrawCurved(layer + 1, paints.Skin, Ink.Stroke([.. points.Select((point, i) =>
        {
            var aside = Aside(points, i) * (-0.09f * shade * point.Z);
            return new Vector3(point.X + aside.X, point.Y + aside.Y, point.Z * MathF.Max(Bulge(i) - 0.2f, 0.02f));
        })]));
        for (var i = steps; i < points.Length - steps / 2; i += steps)
        {
            var (across, point) = (Aside(points, i), new Vector2(points[i].X, points[i].Y));
            var along = new Vector2(across.Y, -across.X);
            var half = 0.4f * points[i].Z;
            part.DrawCurved(layer + 2, paints.SkinShade, Ink.Stroke(Curve(Point(-half, 0, 0.05f), Point(0, 0.12f * half, 0.07f * half + 0.08f),
                Point(half, 0, 0.05f))));

            Vector3 Point(float aside, float ahead, float width) => new(point + across * aside + along * ahead, width);
        }

        // Returns the factor for the width at a step. Both ends are round.
        float Bulge(int i)
        {
            var end = MathF.Min(1, MathF.Min(i, segments * steps - i) / (0.7f * steps));
            return (0.84f + 0.16f * MathF.Sqrt(MathF.Abs(MathF.Sin(MathF.PI * i / steps)))) * MathF.Sqrt(MathF.Max(0.02f, 1 - (1 - end) * (1 - end)));
        }
    }

    // Returns the direction to the left of a curve at one of its points.
    private static Vector2 Aside(Vector3[] points, int i)
    {
        var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
        return Vector2.Normalize(new(-way.Y, way.X));
    }

    // Returns points at the same distance from each other on a curve.
    private static Vector3[] Even(Vector3[] curve, int count)
    {
        var lengths = new float[curve.Length];
        for (var i = 1; i < curve.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(new(curve[i].X, curve[i].Y), new(curve[i - 1].X, curve[i - 1].Y));
        var next = 1;
        return [.. Enumerable.Range(0, count + 1).Select(i =>
        {
            var length = lengths[^1] * i / count;
            while (next < curve.Length - 1 && lengths[next] < length) next++;
            return Vector3.Lerp(curve[next - 1], curve[next], Math.Clamp((length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]), 0, 1));
        })];
    }

    /// <summary>Adds a leg that hangs from the origin, with a boot.</summary>
    /// <param name="length">The distance from the origin to the rim of the boot.</param>
    /// <param name="size">The scale of the boot. If it is negative, the toe points to the left.</param>
    /// <param name="isFar">Whether the boot is darker, because others stand in front of it.</param>
    public void AddLeg(SceneObject part, int layer, float length, float size, bool isFar = false)
    {
        var width = 1.5f * MathF.Abs(size);
        part.Draw(layer, paints.SkinShade, Ink.Stroke(new(0, 0.5f * width, width), new(0, -length - 0.6f * MathF.Abs(size), width)));
        part.Sized(size, new(0, -length, 0)).AddBoot(layer + 1, paints, isFar);
    }

    /// <summary>Adds the right wings of the butterfly, 10 units wide, or the left ones if `side` is -1. The origin is at their root.</summary>
    public void AddWings(SceneObject part, int layer, int side)
    {
        part.DrawCurved(layer, paints.Wing, Blob(side, (0, 0), (3.6f, 0.6f), (6.6f, -0.6f), (7.8f, -3.4f), (6.4f, -6.4f), (3.6f, -6.6f), (1.4f, -3.6f)));
        part.DrawCurved(layer + 1, paints.WingLight, Blob(side, (1.6f, -1.1f), (4, -0.6f), (6, -1.6f), (6.5f, -3.6f), (5.3f, -5.3f), (3.6f, -5.1f), (2.2f, -3.2f)));
        part.DrawCurved(layer + 2, paints.Wing, Blob(side, (0, -0.6f), (0.6f, 2.6f), (3, 6.8f), (7, 9), (10, 7.8f), (10.2f, 4.4f), (7.6f, 0.9f), (3.6f, -0.7f)));
        part.DrawCurved(layer + 3, paints.WingLight, Blob(side, (1.4f, 0.9f), (2.2f, 3.4f), (4.2f, 6.2f), (7, 7.6f), (8.8f, 6.8f), (8.7f, 4.4f), (6.6f, 1.9f),
            (3.8f, 0.6f)));
        // The spots are prints of boots.
        part.Part("Spot", new(5.9f * side, 4.4f, 0), new(0, 0, -48 * side)).Sized(0.42f * side).DrawCurved(layer + 4, paints.Cream, Print);
        part.Part("Spot", new(4.4f * side, -3, 0), new(0, 0, -140 * side)).Sized(0.26f * side).DrawCurved(layer + 4, paints.Cream, Print);
    }

    // The outline of a footprint without a heel.
    private static string Print { get; } = Blob(1, (0.2f, 5), (1.9f, 4.1f), (2.3f, 2), (1.5f, -0.6f), (1.5f, -3), (0, -4.4f), (-1.5f, -3), (-1.4f, -0.4f),
        (-2, 2), (-1.5f, 4.1f));
}
