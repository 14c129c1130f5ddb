using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Linocuts of the elephant. He is one dark mass, and cuts show the folds of his skin. Only his eyes and his toenails are white.</summary>
internal sealed partial class ParkElephant(ParkPaints paints)
{
    /// <summary>The width of the folds.</summary>
    public const float Cut = 0.3f;

    // The width of the cut around him.
    private const float Rim = 0.2f;

    private readonly ElephantEye eye = new(paints);

    /// <summary>The joints of a trunk that points up, and of one that holds something, for <see cref="AddHill"/>.</summary>
    public static readonly Vector3[] High = [new(8, 6.2f, 2.1f), new(9.4f, 7, 1.7f), new(9.6f, 9.6f, 1.2f)],
        Curled = [new(8.4f, 5.4f, 2.2f), new(10.2f, 5.4f, 1.7f), new(11, 7, 1.2f)];

    /// <summary>
    /// Draws his head from his right side, and his body as a dark hill that fills the page below it. The coordinates are those of
    /// <see cref="ElephantProfile"/>.
    /// </summary>
    public void AddHill(SceneObject part, ParkMood mood, Vector3[] trunk, Vector2 look = default)
    {
        DrawRimmed(part, 0, ElephantProfile.Hill);
        part.Draw(2, paints.Cut, ElephantProfile.HillFolds);
        AddProfile(part.Part("Head", new(0, 0, -0.1f)), mood, trunk, look);
    }

    private void AddProfile(SceneObject head, ParkMood mood, Vector3[] trunk, Vector2 look)
    {
        DrawRimmed(head, 0, ElephantProfile.Head);
        AddTrunk(head, 0, 1, [new(5.7f, 6.8f, 2.9f), .. trunk]);
        AddSideEar(head.Part("Ear", new(2.7f, 7.2f, 0)));
        eye.Add(head.Part("Eye", new(5.5f, 7.8f, 0)), mood, look);
    }

    /// <summary>Draws him from his right side as he sneaks with lifted knees. The coordinates are those of <see cref="ElephantProfile"/>.</summary>
    public void AddSneaking(SceneObject part, ParkMood mood)
    {
        DrawRimmed(part, 0, ElephantProfile.Body);
        AddLeg(part, new(-3.7f, 6, 4.4f), new(-4.6f, 1, 3.3f), new(-4.1f, -2.4f, 2.6f), new(-4, -5, 3));
        AddLeg(part, new(-2.4f, 5, 3.6f), new(-0.5f, 1.2f, 3), new(-1.1f, -1.4f, 2.4f), new(-1.6f, -3, 2.7f));
        AddLeg(part, new(2.2f, 5.4f, 3.6f), new(2.8f, 1, 3), new(3.1f, -2.4f, 2.5f), new(3.1f, -5, 2.9f));
        AddLeg(part, new(3, 5.4f, 3.8f), new(6.9f, 2.6f, 3), new(7.4f, -0.6f, 2.5f), new(7.9f, -2.4f, 2.8f));
        part.Draw(3, paints.Cut, ElephantProfile.Folds);
        AddProfile(part.Part("Head", new(0, 0, -0.1f)), mood, High, default);
    }

    /// <summary>Draws him as a round balloon, 10 units wide. The origin is at its knot.</summary>
    public void AddBalloon(SceneObject part, ParkMood mood, Vector2 look = default)
    {
        foreach (var side in Pages.Sides)
        {
            AddLeg(part, new(3.6f * side, 3.6f, 2.2f), new(4.9f * side, 2.6f, 2), new(5.8f * side, 2, 2.1f));
            AddLeg(part, new(1.6f * side, 2.4f, 2.2f), new(2.8f * side, 0.6f, 2), new(3.3f * side, -0.2f, 2.1f));
        }

        DrawRimmed(part, 3, Rounded(new(0, 0.2f), new(-3, 1.4f), new(-4.9f, 4.4f), new(-4.4f, 7.8f), new(-2, 9.9f), new(2, 9.9f), new(4.4f, 7.8f),
            new(4.9f, 4.4f), new(3, 1.4f)));
        DrawRimmed(part, 3, [new(-0.8f, -0.6f), new(0.8f, -0.6f), new(0, 1.2f)]);
        part.Draw(5, paints.White, Ink.Stroke(Curve(new(-4, 7.7f, 0.06f), new(-2.9f, 8.9f, 0.5f), new(-1.2f, 9.5f, 0.06f))));
        AddFace(part.Sized(0.75f, new(0, 5, -0.3f)), mood, [new(0, -2.6f, 2.1f), new(0.5f, -4.2f, 1.7f), new(2, -4.2f, 1.3f)], look);
    }

    // Draws a leg with three toenails. The last joint is the sole.
    private void AddLeg(SceneObject part, params Vector3[] joints)
    {
        part.Draw(0, paints.Cut, Ink.Stroke(Curve([.. joints.Select(static joint => joint with { Z = joint.Z + 2 * Rim })])));
        part.Draw(1, paints.Hide, Ink.Stroke(Curve(joints)));
        var (sole, up) = (joints[^1], Vector2.Normalize(Flat(joints[^2] - joints[^1])));
        part.DrawAll(2, paints.White, new[] { -0.32f, 0, 0.32f }.Select(toe => Nail(Flat(sole) + toe * sole.Z * new Vector2(up.Y, -up.X), 0.28f * sole.Z, up)));
    }

    // Draws a dark shape, and the cut around it in the layer `rim`.
    private void DrawRimmed(SceneObject part, int rim, Vector2[] outline)
    {
        part.DrawCurved(rim, paints.Cut, Ink.Shape(Widened(outline, Rim)));
        part.DrawCurved(rim + 1, paints.Hide, Ink.Shape(outline));
    }

    /// <summary>Returns the corners of a closed shape that is smooth at any size.</summary>
    public static Vector2[] Rounded(params Vector2[] points) => Closed(Closed(points));

    private void AddSideEar(SceneObject ear)
    {
        DrawRimmed(ear, 4, ElephantProfile.Ear);
        ear.Draw(6, paints.Cut, ElephantProfile.EarFolds);
    }

    // Draws a trunk with its rings. The cut around it is in the layer `rim`.
    private void AddTrunk(SceneObject part, int rim, int layer, Vector3[] joints, bool hasRings = true)
    {
        part.DrawAll(rim, paints.Cut, Limb([.. joints.Select(static joint => joint with { Z = joint.Z + 2 * Rim })]));
        part.DrawAll(layer, paints.Hide, Limb(joints));
        if (hasRings) part.DrawAll(layer + 1, paints.Cut, Rings(Curve(joints)).Select(static ring => Carving.Row([ring], Cut)));
    }

    // Returns the joints of the rings on a trunk. They begin at one edge, and every second one is shorter.
    private static List<Vector2[]> Rings(Vector3[] spine)
    {
        const float first = 2.4f, apart = 1.1f;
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
    }

    private static Vector2 Flat(Vector3 joint) => new(joint.X, joint.Y);

    // Returns the outline of a toenail, which is a half disc on the sole. The direction `up` leads from the sole to the knee.
    private static string Nail(Vector2 middle, float width, Vector2 up) => Ink.Shape(Enumerable.Range(0, 13).Select(static i => MathF.SinCos(MathF.PI * i / 12))
        .Select(at => middle + width / 2 * at.Cos * new Vector2(up.Y, -up.X) + 0.8f * width * at.Sin * up));
}
