using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Paintings of the carousel pig. It is of white lacquer with a red saddle and painted flowers, and its tail hangs down straight.</summary>
internal sealed partial class ParkPig(PigPaint paints)
{
    // The width of the gap around each part.
    private const float Gap = 0.13f;

    public static readonly Vector2[] Ear = Closed(new(-0.5f, -0.3f), new(-1.1f, 0.9f), new(-0.9f, 2), new(-0.1f, 3), new(0.5f, 2.1f), new(0.8f, 0.8f),
        new(0.5f, -0.3f));

    private readonly PigEye eye = new(paints);

    private void AddEar(SceneObject ear, int layer, Material paint)
    {
        DrawPart(ear, layer, paint, Ear);
        ear.Dab(layer + 2, paints.Snout, 0.8f, new(-0.05f, 0.6f), new(-0.25f, 1.5f), new(-0.15f, 2.6f));
    }

    // Draws a leg with its golden hoof.
    private void AddLeg(SceneObject part, int layer, Material paint, Vector3[] joints)
    {
        DrawLimb(part, layer, paint, joints);
        var (knee, end) = (joints[^2].AsVector2(), joints[^1].AsVector2());
        var way = Vector2.Normalize(end - knee);
        var across = joints[^1].Z * new Vector2(-way.Y, way.X);
        part.Draw(layer + 2, paints.Gleam, end - 0.56f * across, end + 0.56f * across, end + 0.95f * way + 0.74f * across, end + 0.95f * way - 0.74f * across);
    }

    // Draws the tail with a bow at its end.
    private void AddTail(SceneObject part, int layer, params Vector2[] joints)
    {
        DrawLimb(part, layer, paints.White, [.. joints.Select((joint, i) => new Vector3(joint, 0.66f - 0.28f * i / (joints.Length - 1)))]);
        AddBow(part.Part("Bow", new(joints[^1], 0)), layer + 2);
    }

    /// <summary>Draws a bow around the origin.</summary>
    public void AddBow(SceneObject bow, int layer)
    {
        bow.DabBoth(layer, paints.Flower, 0.72f, new(1, 0.3f), new(0.6f, 0.2f), new(-0.2f, 0));
        bow.DabBoth(layer, paints.Flower, 0.4f, new(0.5f, -0.95f), new(0.3f, -0.5f), new(0, 0));
        bow.Draw(layer + 1, paints.Gleam, Oval(0, 0, 0.46f, 0.46f));
    }

    // Draws a flower of comma strokes around the origin.
    private void AddFlower(SceneObject part, int layer, Material paint, float radius, bool hasLeaves = true)
    {
        if (hasLeaves)
            part.DabBoth(layer, paints.Leaf, 0.4f * radius, new Vector2(1.35f, -0.5f) * radius, new Vector2(1, -1.1f) * radius,
                new Vector2(0.1f, -1.1f) * radius);
        part.DrawAll(layer + 1, paint, Commas.Petals(7, radius, 0.62f * radius));
        part.Draw(layer + 2, paints.Gleam, Oval(0, 0, 0.5f * radius, 0.5f * radius));
    }

    // Draws a collar of leaves around the middle of the head, between two angles in degrees.
    private void AddCollar(SceneObject part, int layer, Vector2 head, float radius, float from, float to)
    {
        const float apart = 22;
        part.DrawAll(layer, paints.Leaf, Enumerable.Range(0, (int)((to - from) / apart) + 1).Select(i => from + apart * i).Select(angle =>
            Commas.Comma(0.62f, head + Commas.At(angle, radius), head + Commas.At(angle + 5, radius - 0.6f), head + Commas.At(angle + 16, radius - 1.4f))));
    }

    // Draws a part of the pig and the gap around it.
    private void DrawPart(SceneObject part, int layer, Material paint, Vector2[] outline)
    {
        part.DrawCurved(layer, paints.Gap, Ink.Shape(Widened(outline, Gap)));
        part.DrawCurved(layer + 1, paint, Ink.Shape(Closed(outline)));
    }

    // Draws a limb and the gap around it. The z value of a joint is the width there.
    private void DrawLimb(SceneObject part, int layer, Material paint, Vector3[] joints)
    {
        part.AddLimb(layer, paints.Gap, [.. joints.Select(static joint => joint with { Z = joint.Z + 2 * Gap })]);
        part.AddLimb(layer + 1, paint, joints);
    }
}
