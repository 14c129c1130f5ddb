using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Linocuts of the elephant. He is one dark mass, and cuts show the folds of his skin. Only his eyes, his tusks and his toenails are white.</summary>
internal sealed partial class ParkElephant(ParkPaints paints)
{
    // The width of the folds, and of the cut around him.
    private const float Cut = 0.3f, Rim = 0.2f;

    /// <summary>The outlines of his body and of his head from the right side. The floor is at height 0.</summary>
    public static readonly Vector2[][] Side =
    [
        Rounded(new(-5.2f, 3), new(-6, 5.6f), new(-5, 8.6f), new(-2.6f, 10.2f), new(0.4f, 10.3f), new(3, 9.4f), new(5, 7), new(4.4f, 3.4f),
            new(2.5f, 2.6f), new(-0.4f, 2.3f), new(-3.4f, 2.6f)),
        [new(-5.2f, 0), new(-1.9f, 0), new(-1.8f, 2), new(-1.4f, 4), new(-5.75f, 4.6f), new(-5.5f, 2)],
        [new(1.1f, 0), new(4.4f, 0), new(4.3f, 2), new(4.6f, 4.4f), new(0.8f, 4), new(1, 2)],
        Rounded(new(2.6f, 8.2f), new(4, 9.9f), new(5.8f, 9.9f), new(7, 8.5f), new(7.3f, 6.6f), new(6.6f, 4.8f), new(5.6f, 4.2f), new(4.2f, 4.8f)),
    ];

    /// <summary>The outline of his ear around its middle.</summary>
    public static readonly Vector2[] Ear =
        Closed(new(-1.4f, 2.1f), new(0.6f, 2.2f), new(1.5f, 0.6f), new(1, -1.9f), new(-0.1f, -3.3f), new(-1.9f, -1.9f), new(-2.4f, 0.4f));

    /// <summary>The outlines of the folds on his body and his legs, and of the folds on his ear.</summary>
    public static readonly string[] SideCuts =
    [
        Carving.Cuts(13, Cut, [new(-6.1f, 4.8f), new(-4.8f, 5), new(-3.7f, 4.4f)], [new(-5.6f, 7.8f), new(-4.4f, 7.2f), new(-3.3f, 5.9f)],
            [new(-3.4f, 10), new(-2.8f, 8.6f), new(-2.1f, 7.1f)], [new(-0.6f, 10.6f), new(-0.6f, 9.5f), new(-0.3f, 8.5f)],
            [new(1.9f, 10), new(1.7f, 9.7f), new(1.6f, 9.5f)]),
        Carving.Cuts(3, Cut, [new(-2.2f, 3.6f), new(-0.4f, 3.5f), new(1.2f, 3.9f)], [new(-2.4f, 5), new(-0.8f, 4.8f), new(0.4f, 5)]),
        Carving.Cuts(4, Cut, [new(-5.6f, 3.4f), new(-4.6f, 3.1f), new(-3.4f, 3.4f)], [new(-5.3f, 1.2f), new(-4.5f, 1), new(-3.6f, 1.2f)]),
        Carving.Cuts(4, Cut, [new(4.3f, 3.4f), new(3.4f, 3.1f), new(2.2f, 3.4f)], [new(4.4f, 1.2f), new(3.6f, 1), new(2.6f, 1.2f)]),
    ];

    public static readonly string EarCuts = Carving.Cuts(9, Cut, [new(-1.5f, 2), new(-0.6f, 1.7f), new(0.3f, 1.5f)],
        [new(-2.4f, 0.4f), new(-1.2f, 0.5f), new(0, 0.9f)], [new(-1.9f, -1.8f), new(-1.1f, -0.7f), new(0, 0.3f)],
        [new(0.2f, -3.2f), new(0.2f, -1.9f), new(0.4f, -0.5f)]);

    public static readonly string Tusk = Ink.Stroke(Curve(new(5.3f, 6.1f, 0.04f), new(5.6f, 5.3f, 0.6f), new(6.6f, 4.1f, 0.5f), new(8.2f, 3.7f, 0.04f)));

    /// <summary>The joints of a trunk that hangs down, and of one that points up, for <see cref="AddSide"/>.</summary>
    public static readonly Vector3[] Low = [new(7.8f, 5.2f, 2.1f), new(8.3f, 3, 1.6f), new(8.1f, 1, 1.2f)],
        High = [new(8, 6.2f, 2.1f), new(9.4f, 7, 1.7f), new(9.6f, 9.6f, 1.2f)];

    /// <summary>Draws the elephant from his right side, about 10 units high. The origin is on the floor below his belly.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one. The z value of a joint is the width there.</param>
    /// <param name="earTurn">The angle in degrees by which his ear is lifted.</param>
    public void AddSide(SceneObject part, ParkMood mood, Vector3[] trunk, float earTurn = 0)
    {
        AddTail(part);
        foreach (var outline in Side) DrawRimmed(part, 1, outline);
        foreach (var cuts in SideCuts) part.Draw(3, paints.Cut, cuts);
        foreach (var x in new[] { -4.6f, -3.7f, -2.8f, 1.7f, 2.7f, 3.7f }) part.Draw(3, paints.White, Nail(x, 0.8f));
        AddTrunk(part, 1, 2, [new(5.7f, 6.8f, 2.9f), .. trunk]);
        AddSideEar(part.Part("Ear", new(2.7f, 7.2f, 0), new(0, 0, earTurn)));
        AddEye(part.Part("Eye", new(5.5f, 7.8f, 0)), mood);
        part.Draw(5, paints.White, Tusk);
    }

    // Draws a dark shape, and the cut around it in the layer `rim`.
    private void DrawRimmed(SceneObject part, int rim, Vector2[] outline)
    {
        part.Draw(rim, paints.Rim, Widened(outline, Rim));
        part.DrawCurved(rim + 1, paints.Hide, Ink.Shape(outline));
    }

    private static Vector2[] Rounded(params Vector2[] points) => Closed(Closed(points));

    private void AddSideEar(SceneObject ear)
    {
        ear.Draw(4, paints.Cut, Widened(Ear, Rim));
        ear.Draw(5, paints.Hide, Ear);
        ear.Draw(6, paints.Cut, EarCuts);
    }

    // Draws a thin tail with a tuft at its end.
    private void AddTail(SceneObject part)
    {
        part.AddLimb(2, paints.Hide, new(-5.6f, 6.8f, 0.6f), new(-6.9f, 5.4f, 0.4f), new(-7, 3.8f, 0.34f));
        part.AddLimb(2, paints.Hide, new(-7, 3.9f, 0.4f), new(-7, 3, 1), new(-7.1f, 2.1f, 0.1f));
    }

    // Draws a trunk with its rings. The cut around it is in the layer `rim`.
    private void AddTrunk(SceneObject part, int rim, int layer, Vector3[] joints, bool hasRings = true)
    {
        const float apart = 0.8f;
        part.AddLimb(rim, paints.Rim, [.. joints.Select(static joint => joint with { Z = joint.Z + 2 * Rim })]);
        part.AddLimb(layer, paints.Hide, joints);
        if (!hasRings) return;
        var spine = Curve(joints);
        List<Vector2[]> rings = [];
        var length = -1.6f;
        for (var i = 1; i < spine.Length - 1; i++)
        {
            length += Vector2.Distance(Flat(spine[i]), Flat(spine[i - 1]));
            if (length < apart) continue;
            length -= apart;
            var way = Vector2.Normalize(Flat(spine[i + 1] - spine[i - 1]));
            var aside = spine[i].Z / 2 * new Vector2(-way.Y, way.X);
            var inner = rings.Count % 2 == 0 ? 0.6f : 0.1f;
            rings.Add([Flat(spine[i]) + aside, Flat(spine[i]) + 0.3f * aside + 0.24f * way, Flat(spine[i]) - inner * aside + 0.1f * way]);
        }

        if (rings.Count > 0) part.Draw(layer + 1, paints.Cut, Carving.Row(rings, Cut));

        static Vector2 Flat(Vector3 joint) => new(joint.X, joint.Y);
    }

    // Draws an eye around the origin, with its brow and the folds below it. The nose is on the right side.
    private void AddEye(SceneObject eye, ParkMood mood)
    {
        const int layer = 8;
        var (from, middle, to) = mood switch
        {
            ParkMood.Sad => (new Vector3(-1, 0.2f, 0.08f), new Vector3(-0.1f, 0.95f, 0.34f), new Vector3(0.8f, 1.4f, 0.08f)),
            ParkMood.Shocked => (new(-0.9f, 1, 0.08f), new(0, 1.5f, 0.34f), new(0.9f, 1, 0.08f)),
            _ => (new(-0.9f, 0.6f, 0.08f), new(0, 1.15f, 0.34f), new(0.9f, 0.6f, 0.08f)),
        };
        eye.Draw(layer, paints.Cut, Ink.Stroke(Curve(from, middle, to)));
        if (mood is ParkMood.Glad)
        {
            eye.Draw(layer, paints.White, Ink.Stroke(Curve(new(-0.85f, -0.4f, 0.2f), new(-0.5f, 0.1f, 0.34f), new(0, 0.3f, 0.4f), new(0.5f, 0.1f, 0.34f), new(0.85f, -0.4f, 0.2f))));
            return;
        }

        eye.Carve(layer, paints.Cut, 2, 0.24f, [new(-0.8f, -0.5f), new(0, -0.9f), new(0.8f, -0.5f)], [new(-0.7f, -1), new(0.1f, -1.4f), new(0.9f, -0.9f)]);

        var size = mood is ParkMood.Shocked ? 1.3f : 0.8f;
        eye.Draw(layer, paints.White, Oval(0, 0, size, size));
        if (mood is ParkMood.Shocked) eye.Draw(layer + 1, paints.Hide, Oval(0, 0, 0.44f, 0.44f));
    }

    // Returns the outline of a toenail, which is a half disc on the floor.
    private static string Nail(float x, float width) => Ink.Shape(Enumerable.Range(0, 13).Select(static i => MathF.SinCos(MathF.PI * i / 12))
        .Select(at => new Vector2(x + width / 2 * at.Cos, 0.6f * width * at.Sin)));
}
