using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// The clown of the fair, a long man in a yellow coat. He looks to the right and is about 20 units high. Without his nose, he stands bent like a question
/// mark, and the flower on his hat hangs down. With his nose, he stands upright.
/// </summary>
internal static class SadClown
{
    /// <summary>The position of the nose in the clown's head, and its radius.</summary>
    public static readonly Vector2 Nose = new(3.5f, 2.5f);

    public const float NoseSize = 1.25f;

    // Rotation of the bent and of the upright head in degrees.
    private const float Hangs = -34, Proud = 6;

    /// <summary>Adds the clown with a bent back and hanging arms. Returns his head.</summary>
    public static SceneObject AddBentClown(this SceneObject part, ParkPaints paints)
    {
        part.AddShoes(paints);
        part.Line(4, paints.Yellow, new(-0.4f, 1.6f, 5.6f), new(-1.1f, 6, 5), new(-1.5f, 10.6f, 4.6f), new(-0.7f, 14.4f, 4), new(1.4f, 16.5f, 3), new(3.4f, 16.9f, 2.2f));
        part.AddArm(paints, new(1.2f, 15.2f, 1.9f), new(3, 13.6f, 1.8f), new(3.7f, 10.6f, 1.6f), new(3.8f, 7.4f, 1.5f));
        part.AddGlove(paints, 3.8f, 6.8f, 180);
        AddRuff(part.At(3.4f, 16.6f, 9, turn: -78), paints);
        return part.At(4, 16.6f, 14, Hangs).AddHead(paints, isSad: true);
    }

    /// <summary>Adds the upright clown, who spreads his arms. Returns his head.</summary>
    public static SceneObject AddProudClown(this SceneObject part, ParkPaints paints)
    {
        part.AddShoes(paints);
        part.Line(4, paints.Yellow, new(0, 1.6f, 6.6f), new(0, 6, 5), new(0.1f, 9, 4.3f), new(0.3f, 13, 5), new(0.3f, 15.6f, 4.4f), new(0.2f, 17.4f, 2));
        foreach (var side in new[] { -1, 1 })
        {
            part.AddArm(paints, new(1 * side, 15.2f, 1.9f), new(4 * side, 13.2f, 1.8f), new(6.6f * side, 13.4f, 1.6f), new(8.6f * side, 15.6f, 1.5f));
            part.AddGlove(paints, 8.8f * side, 15.9f, -36 * side);
        }

        for (var i = 0; i < 3; i++) part.Oval(5, paints.Teal, 1.3f, 6.4f + 3 * i, 0.9f, 0.9f);
        AddRuff(part.At(0.2f, 17.4f, 9), paints);
        return part.At(0.2f, 17.6f, 14, Proud).AddHead(paints, isSad: false);
    }

    /// <summary>Adds the clown's head without his nose. It is 6 units high and stands on the origin.</summary>
    public static SceneObject AddHead(this SceneObject head, ParkPaints paints, bool isSad)
    {
        // The hair stands off behind the ear.
        foreach (var (x, y, size) in new[] { (-1.9f, 1.4f, 1.9f), (-2.6f, 2.7f, 2.1f), (-2.3f, 4.1f, 1.8f) }) head.Oval(0, paints.Plum, x, y, size, size);
        head.Blob(1, paints.White, new(-0.6f, 0), new(-2, 1.6f), new(-2.2f, 3.8f), new(-1, 5.7f), new(0.9f, 5.8f), new(2.2f, 4.5f), new(2.4f, 3), new(2.9f, 1.7f),
            new(2.5f, 0.3f), new(1, -0.4f));
        // A heavy lid covers the upper half of the eye.
        head.Oval(2, paints.Plum, 1.3f, 3.5f, 0.8f, 1.3f);
        if (isSad) head.Line(3, paints.Lilac, new(0.5f, 3.7f, 0.5f), new(1.3f, 4, 0.9f), new(2.1f, 3.7f, 0.5f));
        head.Line(4, paints.Plum, new(0.5f, isSad ? 4.3f : 4.8f, 0.1f), new(1.3f, 5, 0.3f), new(2, isSad ? 5.1f : 4.7f, 0.1f));
        if (isSad) head.Line(5, paints.Plum, new(0.9f, 0.3f, 0.08f), new(1.7f, 1.1f, 0.3f), new(2.6f, 1.1f, 0.12f));
        else head.Line(5, paints.Plum, new(0.3f, 1.8f, 0.1f), new(1.2f, 0.7f, 0.36f), new(2.6f, 1, 0.14f));
        AddHat(head.At(-0.5f, 5.4f, 6, 10), paints, isSad);
        return head;
    }

    private static void AddHat(SceneObject hat, ParkPaints paints, bool isSad)
    {
        hat.Flat(2, paints.Plum, new(-1.2f, 0), new(1.2f, 0), new(1.1f, 1.2f), new(0.7f, 1.8f), new(-0.7f, 1.8f), new(-1.1f, 1.2f));
        hat.Line(3, paints.Plum, new(-2, 0.3f, 0.3f), new(0, 0, 0.5f), new(2, 0.3f, 0.3f));
        Vector3[] stem = isSad
            ? [new(-0.6f, 1.4f, 0.24f), new(-0.9f, 3.4f, 0.24f), new(-2.2f, 4, 0.24f), new(-3.3f, 2.8f, 0.24f)]
            : [new(-0.4f, 1.4f, 0.24f), new(-0.5f, 2.6f, 0.24f), new(-1.3f, 3.6f, 0.24f)];
        hat.Line(0, paints.Plum, stem);
        var flower = stem[^1];
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 5);
            hat.Oval(1, paints.Yellow, flower.X + 0.62f * sin, flower.Y + 0.62f * cos, 0.95f, 0.95f);
        }

        hat.Oval(2, paints.White, flower.X, flower.Y, 0.7f, 0.7f);
    }

    private static void AddRuff(SceneObject ruff, ParkPaints paints)
    {
        for (var i = -3; i <= 3; i++) ruff.Oval(i % 2 == 0 ? 0 : 1, paints.Teal, i, -0.05f * i * i, 1.6f, 1.9f);
    }

    private static void AddShoes(this SceneObject part, ParkPaints paints)
    {
        foreach (var (x, turn) in new[] { (-1.6f, 9f), (0.2f, 0) })
            part.At(x, 0, turn > 0 ? 0 : 2, turn).Blob(0, paints.White, new(-1, 0), new(-1, 1.5f), new(0.2f, 2), new(2.4f, 1), new(4.6f, 1.8f), new(5.8f, 1.3f),
                new(5.4f, 0), new(2, -0.1f));
    }

    private static void AddArm(this SceneObject part, ParkPaints paints, params ReadOnlySpan<Vector3> spine) => part.Line(6, paints.Yellow, spine);

    // Adds a glove that points upwards from its wrist.
    private static void AddGlove(this SceneObject part, ParkPaints paints, float x, float y, float turn)
    {
        var glove = part.At(x, y, 7, turn);
        glove.Line(0, paints.White, new(-1.1f, 0, 0.7f), new(1.1f, 0, 0.7f));
        glove.Oval(1, paints.White, 0, 1.3f, 2.3f, 2.4f);
        foreach (var tip in new Vector2[] { new(-0.9f, 3.3f), new(0, 3.6f), new(0.9f, 3.3f), new(1.9f, 1.9f) })
        {
            const float width = 0.84f;
            glove.Line(1, paints.White, new(0, 1.2f, width), new(tip, width));
            glove.Oval(1, paints.White, tip.X, tip.Y, width, width);
        }
    }
}
