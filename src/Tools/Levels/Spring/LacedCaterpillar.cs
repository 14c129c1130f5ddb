using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A caterpillar in laced boots, and the bow that is a butterfly. Both have the same head.</summary>
internal sealed class LacedCaterpillar(SpringPaints paints)
{
    private static readonly int[] sides = [-1, 1];

    /// <summary>Adds a head, 4 units wide. Its face consists of two dots.</summary>
    /// <param name="gaze">The offset of the eyes from the middle.</param>
    /// <param name="notes">The times at which the head nods.</param>
    public void AddHead(SceneObject part, int layer, Vector2 gaze = default, params double[] notes)
    {
        var head = part.Part("Head", default).Answers(PlayedNote.At(notes), static nod => (nod.turn, nod.release) = (new(0, 0, 9), 0.4f));
        foreach (var side in sides)
            head.Draw(layer, paints.SkinShade, Ink.Stroke(new(0.7f * side, 1.4f, 0.5f), new(1.1f * side, 2.6f, 0.42f), new(2 * side, 3.3f, 0.5f)));
        head.Cut(layer + 1, paints, paints.Face, Scissors.Disc(0, 0, 4, 3.9f, 1));
        foreach (var side in sides) head.Draw(layer + 3, paints.Ink, Oval(gaze.X + 0.72f * side, gaze.Y, 0.56f, 0.66f));
    }

    /// <summary>Adds a body of overlapping discs along a curve, from its end to its neck. Each disc covers two layers.</summary>
    /// <param name="spine">The curve. The z values are widths.</param>
    public void AddBody(SceneObject part, int layer, int discs, params ReadOnlySpan<Vector3> spine)
    {
        foreach (var (i, disc) in Even(Curve(spine), discs - 1).Index())
            part.Cut(layer + 2 * i, paints, i % 2 == 0 ? paints.Skin : paints.SkinShade, Scissors.Disc(disc.X, disc.Y, disc.Z, disc.Z, i));
    }

    /// <summary>Adds a leg from the origin with a boot. It covers six layers.</summary>
    /// <param name="length">The distance from the origin to the rim of the boot.</param>
    /// <param name="size">The scale of the boot. If it is negative, the toe points to the left.</param>
    public void AddLeg(SceneObject part, int layer, float length, float size)
    {
        part.Draw(layer, paints.SkinShade, Ink.Stroke(new(0, 0.4f, 1.7f * MathF.Abs(size)), new(0, -length - 0.3f, 1.7f * MathF.Abs(size))));
        part.Sized(size, new(0, -length, 0)).AddBoot(layer + 1, paints);
    }

    /// <summary>Adds a loop of lace on one side, 8 units wide. It is half of a bow, and a wing. It covers three layers.</summary>
    public void AddLoop(SceneObject part, int layer, int side)
    {
        Vector2[] edge = Closed(new(0, -0.9f), new(0.2f, 0.9f), new(2.2f, 4), new(5.6f, 6.1f), new(8.2f, 4.6f), new(8, 0.4f), new(5, -2.5f), new(2, -2.1f));
        part.Cut(layer, paints, paints.Lace, Ink.Shape(edge.Select(corner => corner with { X = corner.X * side })));
        // The paper between the strips of the loop.
        part.Draw(layer + 2, paints.LaceShade, Ink.Shape(edge.Select(corner => new Vector2(side * (1.5f + 0.66f * corner.X), 0.55f + 0.66f * corner.Y))));
    }

    /// <summary>Adds a loose end of the lace, which hangs from the knot. It covers three layers.</summary>
    public void AddEnd(SceneObject part, int layer, int side)
    {
        part.Lace(layer, paints, new(0.5f * side, -0.6f, 1), new(1.5f * side, -2.6f, 1.15f), new(2 * side, -4.6f, 1.15f), new(3.6f * side, -6.2f, 1));
        part.Draw(layer + 2, paints.Ink, Ink.Stroke(new(3.3f * side, -5.9f, 1), new(4.3f * side, -6.9f, 0.8f)));
    }

    /// <summary>Adds the butterfly: a bow whose loops beat at the notes. It covers 16 layers.</summary>
    public void AddBow(SceneObject part, int layer, double[] notes)
    {
        foreach (var side in sides)
        {
            AddEnd(part, layer, side);
            AddLoop(part.Part("Wing", new(0.6f * side, 0, 0))
                .Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.62f, 1.12f, 1), 0.35f)), layer + 3, side);
        }

        AddKnot(part, layer + 8);
        AddHead(part.Sized(0.78f), layer + 11);
    }

    /// <summary>Adds the knot of a bow. It covers three layers.</summary>
    public void AddKnot(SceneObject part, int layer)
    {
        part.Cut(layer, paints, paints.Lace, Scissors.Disc(0, 0, 4.4f, 4.2f, 2));
        part.Draw(layer + 2, paints.LaceShade, Ink.Stroke(new(-1.6f, 1.2f, 0.2f), new(1.5f, 1.6f, 0.2f)));
        part.Draw(layer + 2, paints.LaceShade, Ink.Stroke(new(-1.6f, -1.5f, 0.2f), new(1.7f, -1.1f, 0.2f)));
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
}
