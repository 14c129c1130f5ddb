using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A caterpillar in laced boots, and the bow that is a butterfly. Both have the same head.</summary>
internal sealed class LacedCaterpillar(SpringPaints paints)
{
    /// <summary>Adds a head, 4 units wide. It covers seven layers.</summary>
    /// <param name="notes">The times at which the head nods.</param>
    public void AddHead(SceneObject part, int layer, Mood mood, params double[] notes) => AddHead(part, layer, mood, mood, 0, notes);

    /// <summary>Adds a head whose mood changes at the time `changes`.</summary>
    public void AddHead(SceneObject part, int layer, Mood mood, Mood later, double changes, params double[] notes)
    {
        var head = part.Part("Head", default).Answers(PlayedNote.At(notes), static nod => (nod.turn, nod.release) = (new(0, 0, 7), 0.4f));
        head.Cut(layer + 1, paints, paints.Face, Blob(1, (0, 1.95f), (1.45f, 1.45f), (2.05f, 0.1f), (1.65f, -1.4f), (0, -2), (-1.65f, -1.4f), (-2.05f, 0.1f),
            (-1.45f, 1.45f)));
        if (changes > 0) AddFace(head.Shown(0, changes), layer, mood);
        AddFace(changes > 0 ? head.Shown(changes) : head, layer, later);
    }

    // Adds the eyes, the mouth and the antennae. The antennae lie below the head.
    private void AddFace(SceneObject head, int layer, Mood mood)
    {
        foreach (var side in Pages.Sides)
        {
            var tip = new Vector2(2.2f * side, 2.6f + mood.Feelers);
            head.DrawCurved(layer, paints.SkinShade, Ink.Stroke(Curve(new(0.6f * side, 1.3f, 0.36f), new(0.85f * side, 2.4f, 0.3f),
                new(1.5f * side, 2.9f + 0.4f * mood.Feelers, 0.26f), new(tip, 0.24f))));
            head.DrawCurved(layer, paints.SkinShade, Oval(tip.X, tip.Y, 0.62f, 0.62f));
            AddEye(head, layer + 3, new(0.74f * side, 0.4f), side, mood);
        }

        const float height = -0.95f;
        if (mood.Gasp == 0)
            head.DrawCurved(layer + 3, paints.Ink, Ink.Stroke(Curve(new(-0.62f, height + 0.2f * mood.Smile, 0.1f), new(0, height - 0.16f * mood.Smile, 0.2f),
                new(0.62f, height + 0.2f * mood.Smile, 0.1f))));
        else if (mood.Smile == 0) head.DrawCurved(layer + 3, paints.Ink, Oval(0, height - 0.1f, 0.8f * mood.Gasp, 0.95f * mood.Gasp));
        else
            head.DrawCurved(layer + 3, paints.Ink, Ink.Shape(Smooth(new(-0.7f * mood.Gasp, height + 0.25f), new(-0.42f * mood.Gasp, height - 0.35f),
                new(0, height - 0.55f), new(0.42f * mood.Gasp, height - 0.35f), new(0.7f * mood.Gasp, height + 0.25f))));
    }

    /// <summary>Adds an eye, 1.2 units wide. It covers three layers.</summary>
    public void AddEye(SceneObject part, int layer, Vector2 place, int side, Mood mood)
    {
        const float width = 1.24f, height = 1.5f;
        part.DrawCurved(layer, paints.Lace, Oval(place.X, place.Y, width, height));
        part.DrawCurved(layer + 1, paints.Ink, Oval(place.X + 0.27f * mood.Gaze.X, place.Y + 0.34f * mood.Gaze.Y, 0.62f, 0.74f));
        // The lid is the part of a slightly larger oval above a slanted line.
        const int corners = 64;
        part.Draw(layer + 2, paints.Skin, Ink.Shape(Enumerable.Range(0, corners).Select(static i => MathF.SinCos(MathF.Tau * i / corners))
            .Select(static at => new Vector2(0.56f * width * at.Cos, 0.55f * height * at.Sin))
            .Where(corner => corner.Y > height * (0.5f - mood.Lid) + mood.Slant * side * corner.X)
            .Select(corner => place + corner)));
    }

    /// <summary>Adds a closed eye.</summary>
    public void AddClosedEye(SceneObject part, int layer, Vector2 place) => part.DrawCurved(layer, paints.Ink,
        Ink.Stroke(Curve(new(place.X - 0.62f, place.Y + 0.1f, 0.12f), new(place.X, place.Y - 0.2f, 0.2f), new(place.X + 0.62f, place.Y + 0.1f, 0.12f))));

    /// <summary>Adds a body of overlapping discs along a curve, from its end to its neck. Each disc covers two layers.</summary>
    /// <param name="spine">The curve. The z values are widths.</param>
    public void AddBody(SceneObject part, int layer, int discs, params ReadOnlySpan<Vector3> spine)
    {
        foreach (var (i, disc) in Even(Curve(spine), discs - 1).Index())
            part.Cut(layer + 2 * i, paints, i % 2 == 0 ? paints.Skin : paints.SkinShade, Oval(disc.X, disc.Y, disc.Z, disc.Z));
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
        part.Cut(layer, paints, paints.Lace, Blob(side, (0, -0.8f), (0.3f, 1), (2.4f, 4.2f), (5.6f, 5.9f), (8, 4.7f), (8.1f, 1), (5.4f, -2.2f), (2.2f, -2)));
        // The paper between the strips of the loop.
        part.DrawCurved(layer + 2, paints.LaceShade, Blob(side, (1.5f, 0), (2.1f, 1.4f), (3.6f, 3.5f), (5.7f, 4.6f), (7, 3.7f), (6.9f, 1.2f), (5, -0.8f),
            (2.7f, -0.9f)));
        part.DrawCurved(layer + 2, paints.LaceShade,
            Ink.Stroke(Curve(new(0.6f * side, 0.9f, 0.06f), new(1.6f * side, 2, 0.16f), new(2.6f * side, 3.6f, 0.06f))));
    }

    /// <summary>Adds a loose end of the lace, which hangs from the knot. It covers three layers.</summary>
    public void AddEnd(SceneObject part, int layer, int side)
    {
        part.Lace(layer, paints, new(0.5f * side, -0.6f, 1), new(1.5f * side, -2.6f, 1.15f), new(2 * side, -4.6f, 1.15f), new(3.6f * side, -6.2f, 1));
        part.Draw(layer + 2, paints.Ink, Ink.Stroke(new(3.3f * side, -5.9f, 1), new(4.3f * side, -6.9f, 0.8f)));
    }

    /// <summary>Adds the butterfly: a bow whose loops beat at the notes. It covers 18 layers.</summary>
    public void AddBow(SceneObject part, int layer, Mood mood, double[] notes)
    {
        foreach (var side in Pages.Sides)
        {
            AddEnd(part, layer, side);
            var wing = part.Part("Wing", new(0.6f * side, 0, 0))
                .Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.62f, 1.12f, 1), 0.35f)).Part("Loop", default);
            wing.Transform.LocalScale = new(0.88f, 1.2f, 1);
            AddLoop(wing, layer + 3, side);
        }

        AddKnot(part, layer + 8);
        AddHead(part.Sized(0.78f), layer + 11, mood, notes);
    }

    /// <summary>Adds the knot of a bow. It covers three layers.</summary>
    public void AddKnot(SceneObject part, int layer)
    {
        part.Cut(layer, paints, paints.Lace, Oval(0, 0, 4.5f, 4.2f));
        foreach (var side in Pages.Sides)
            part.DrawCurved(layer + 2, paints.LaceShade,
                Ink.Stroke(Curve(new(-1.7f, 1.1f * side, 0.08f), new(0, 1.6f * side, 0.24f), new(1.7f, 1.1f * side, 0.08f))));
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
