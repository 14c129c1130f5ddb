using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Linocuts of the elephant. He is one dark mass, and cuts show the folds of his skin. Only his eyes, his tusks and his toenails are white.</summary>
internal sealed partial class ParkElephant(ParkPaints paints)
{
    /// <summary>The width of the folds.</summary>
    public const float Cut = 0.3f;

    // The width of the cut around him.
    private const float Rim = 0.2f;

    private readonly ElephantEye eye = new(paints);

    /// <summary>The joints of a trunk that hangs down, and of one that points up, for <see cref="AddSide"/>.</summary>
    public static readonly Vector3[] Low = [new(7.8f, 5.2f, 2.1f), new(8.3f, 3, 1.6f), new(8.1f, 1, 1.2f)],
        High = [new(8, 6.2f, 2.1f), new(9.4f, 7, 1.7f), new(9.6f, 9.6f, 1.2f)];

    /// <summary>Draws the elephant from his right side, about 10 units high. The origin is on the floor below his belly.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one. The z value of a joint is the width there.</param>
    /// <param name="earTurn">The angle in degrees by which his ear is lifted.</param>
    public void AddSide(SceneObject part, ParkMood mood, Vector3[] trunk, float earTurn = 0)
    {
        AddTail(part);
        foreach (var outline in ElephantProfile.Body) DrawRimmed(part, 1, outline);
        foreach (var cuts in ElephantProfile.Folds) part.Draw(3, paints.Cut, cuts);
        foreach (var x in new[] { -4.6f, -3.7f, -2.8f, 1.7f, 2.7f, 3.7f }) part.Draw(3, paints.White, Nail(x, 0.8f));
        AddTrunk(part, 1, 2, [new(5.7f, 6.8f, 2.9f), .. trunk]);
        AddSideEar(part.Part("Ear", new(2.7f, 7.2f, 0), new(0, 0, earTurn)));
        eye.Add(part.Part("Eye", new(5.5f, 7.8f, 0)), mood);
        part.Draw(5, paints.White, ElephantProfile.Tusk);
    }

    // Draws a dark shape, and the cut around it in the layer `rim`.
    private void DrawRimmed(SceneObject part, int rim, Vector2[] outline)
    {
        part.Draw(rim, paints.Rim, Widened(outline, Rim));
        part.DrawCurved(rim + 1, paints.Hide, Ink.Shape(outline));
    }

    /// <summary>Returns the corners of a closed shape that is smooth at any size.</summary>
    public static Vector2[] Rounded(params Vector2[] points) => Closed(Closed(points));

    private void AddSideEar(SceneObject ear)
    {
        ear.Draw(4, paints.Cut, Widened(ElephantProfile.Ear, Rim));
        ear.Draw(5, paints.Hide, ElephantProfile.Ear);
        ear.Draw(6, paints.Cut, ElephantProfile.EarFolds);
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
        part.AddLimb(rim, paints.Rim, [.. joints.Select(static joint => joint with { Z = joint.Z + 2 * Rim })]);
        part.AddLimb(layer, paints.Hide, joints);
        if (hasRings) part.Draw(layer + 1, paints.Cut, Carving.Row(Rings(Curve(joints)), Cut));
    }

    // Returns the joints of the rings on a trunk. They begin at one edge, and every second one is shorter.
    private static List<Vector2[]> Rings(Vector3[] spine)
    {
        const float first = 2.4f, apart = 0.8f;
        List<Vector2[]> rings = [];
        var length = 0f;
        for (var i = 1; i < spine.Length - 1; i++)
        {
            length += Vector2.Distance(Flat(spine[i]), Flat(spine[i - 1]));
            if (length < first + apart * rings.Count) continue;
            var (middle, way) = (Flat(spine[i]), Vector2.Normalize(Flat(spine[i + 1] - spine[i - 1])));
            var edge = spine[i].Z / 2 * new Vector2(-way.Y, way.X);
            rings.Add([middle + edge, middle + 0.3f * edge + 0.24f * way, middle - (rings.Count % 2 == 0 ? 0.6f : 0.1f) * edge + 0.1f * way]);
        }

        return rings;

        static Vector2 Flat(Vector3 joint) => new(joint.X, joint.Y);
    }

    // Returns the outline of a toenail, which is a half disc on the floor.
    private static string Nail(float x, float width) => Ink.Shape(Enumerable.Range(0, 13).Select(static i => MathF.SinCos(MathF.PI * i / 12))
        .Select(at => new Vector2(x + width / 2 * at.Cos, 0.6f * width * at.Sin)));
}
