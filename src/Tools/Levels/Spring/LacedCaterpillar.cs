using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A yellow caterpillar in pink boots. Its eyes are two slits, and its feelers are the ends of a lace.</summary>
internal sealed class LacedCaterpillar(SpringPaints paints, float beat)
{
    // Width of the gap between two discs of a body.
    private const float Gap = 0.22f;

    /// <summary>Adds a caterpillar along a curve, from its tail to its head. Returns the next free layer.</summary>
    /// <param name="boots">The number of boots. They stand on the right side of the curve.</param>
    /// <param name="gaze">The place of the eyes.</param>
    /// <param name="feelers">The height of the feelers: 1 if they stand up, -1 if they hang.</param>
    /// <param name="spine">The curve. The z values are widths.</param>
    public int Add(SceneObject part, int layer, int boots, Gaze gaze, float feelers, params ReadOnlySpan<Vector3> spine)
    {
        AddLegs(part, layer, boots, spine);
        var next = AddBody(part, layer + 12, spine);
        AddHead(part.Sized(spine[^1].Z / 3.1f, new(spine[^1].X, spine[^1].Y, 0)), next, gaze, feelers);
        return next + 5;
    }

    /// <summary>Adds legs with boots at equal distances along a curve. They walk with the beat, and cover twelve layers.</summary>
    public void AddLegs(SceneObject part, int layer, int boots, params ReadOnlySpan<Vector3> spine)
    {
        var places = Even(Curve(spine), 2 * boots);
        for (var i = 0; i < boots; i++)
        {
            var (place, way) = (places[2 * i + 1], places[2 * i + 2] - places[2 * i]);
            var leg = part.Part("Leg", new(place.X, place.Y, 0), new(0, 0, MathF.Atan2(way.Y, way.X) / Maths.Radians));
            AddLeg(leg.Part("Walks", default).Sways(0, beat, -1, new(0, 0, i % 2 == 0 ? 9 : -9)), layer + 6 * (i % 2), 0.56f * place.Z, 0.23f * place.Z);
        }
    }

    /// <summary>Adds a body of overlapping discs along a curve, from its end to its neck. Returns the next free layer.</summary>
    public int AddBody(SceneObject part, int layer, params ReadOnlySpan<Vector3> spine)
    {
        const float apart = 0.52f;
        var curve = Curve(spine);
        var length = curve.Zip(curve[1..]).Sum(static step => Vector2.Distance(Flat(step.First), Flat(step.Second)) / ((step.First.Z + step.Second.Z) / 2));
        foreach (var disc in Even(curve, (int)(length / apart)))
        {
            part.DrawCurved(layer++, paints.Page, Oval(disc.X, disc.Y, disc.Z + 2 * Gap, disc.Z + 2 * Gap));
            part.DrawCurved(layer++, paints.Skin, Oval(disc.X, disc.Y, disc.Z, disc.Z));
        }

        return layer;
    }

    /// <summary>Adds a head, 4 units wide. It covers five layers.</summary>
    public void AddHead(SceneObject part, int layer, Gaze gaze, float feelers)
    {
        foreach (var side in Pages.Sides)
            part.AddEnd(layer, paints, new(0.5f * side, 1.4f, 0.44f), new(0.8f * side, 2.6f, 0.44f), new(1.6f * side, 3 + 0.5f * feelers, 0.44f),
                new(2.5f * side, 2.7f + 1.3f * feelers, 0.44f));
        part.DrawCurved(layer + 2, paints.Page, Oval(0, 0, 4 + 2 * Gap, 4 + 2 * Gap));
        part.Draw(layer + 3, paints.Skin, Oval(0, 0, 4, 4));
        AddEyes(part, layer + 4, gaze);
    }

    /// <summary>Adds two narrow eyes.</summary>
    public void AddEyes(SceneObject part, int layer, Gaze gaze)
    {
        foreach (var side in Pages.Sides)
        {
            var apart = gaze.Slant < 45 ? 0.44f : 0.7f;
            part.Part("Eye", new(gaze.X + apart * side, gaze.Y, 0), new(0, 0, gaze.Slant * side)).DrawCurved(layer, paints.Ink, Oval(0, 0, 0.36f, 1.1f));
        }
    }

    /// <summary>Adds a leg from the origin with a boot. It covers six layers.</summary>
    /// <param name="length">The distance from the origin to the rim of the boot.</param>
    /// <param name="size">The scale of the boot. If it is negative, the toe points to the left.</param>
    public void AddLeg(SceneObject part, int layer, float length, float size)
    {
        part.Draw(layer, paints.Skin, Ink.Stroke(new(0, 0, 2 * MathF.Abs(size)), new(0, -length - 0.1f, 2 * MathF.Abs(size))));
        part.Sized(size, new(0, -length, 0)).AddBoot(layer + 1, paints);
    }

    /// <summary>Adds a ball of lace, 9 units wide. The eyes of the caterpillar look out. It covers three layers.</summary>
    public void AddBall(SceneObject ball, int layer)
    {
        ball.DrawCurved(layer, paints.Lace, Oval(0, 0, 9.4f, 9.4f));
        ball.DrawCurved(layer + 1, paints.Skin, Blob(1, (-3.5f, 0.5f), (-1.8f, 1.7f), (1.8f, 1.8f), (3.5f, 0.6f), (1.9f, -0.8f), (-1.8f, -0.9f)));
        AddEyes(ball.Sized(1.4f), layer + 2, new(0, 0.3f));
        foreach (var (from, middle, to) in new (Vector2, Vector2, Vector2)[]
            {
                (new(-3.8f, 2), new(-0.5f, 3.3f), new(3.3f, 2.7f)), (new(-4.2f, -0.8f), new(-1, -2), new(4, -1)),
                (new(-3.2f, -2.6f), new(0, -3.6f), new(3, -3)),
            })
            ball.DrawCurved(layer + 2, paints.Page, Ink.Stroke(Curve(new(from, 0.1f), new(middle, 0.3f), new(to, 0.1f))));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    // Returns points at equal distances on a curve.
    private static Vector3[] Even(Vector3[] curve, int count)
    {
        var lengths = new float[curve.Length];
        for (var i = 1; i < curve.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(Flat(curve[i]), Flat(curve[i - 1]));
        var next = 1;
        return [.. Enumerable.Range(0, count + 1).Select(i =>
        {
            var length = lengths[^1] * i / count;
            while (next < curve.Length - 1 && lengths[next] < length) next++;
            return Vector3.Lerp(curve[next - 1], curve[next], Math.Clamp((length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]), 0, 1));
        })];
    }
}
