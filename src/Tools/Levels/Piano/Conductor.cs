using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

/// <summary>Flat parts of the giant conductor: his hands, his hair and his face.</summary>
internal static class Conductor
{
    // The fingers of a hand that holds a baton, and its thumb. Each is a chain of joints; the z value of a joint is the width there.
    private static readonly Vector3[][] fingers =
    [
        [new(3.9f, -0.9f, 1.4f), new(4.9f, 1.6f, 1.14f), new(6, 3.6f, 0.86f)],
        [new(3.1f, -0.6f, 1.5f), new(3.6f, 2.6f, 1.22f), new(4.1f, 5.3f, 0.94f)],
        [new(2.2f, -0.6f, 1.5f), new(2, 2.8f, 1.24f), new(1.7f, 5.7f, 0.96f)],
        [new(1.7f, -0.9f, 1.5f), new(0.9f, 1.3f, 1.24f), new(-0.2f, 2.1f, 1.16f), new(-1.1f, 0.6f, 0.9f)],
        [new(2.4f, -3, 1.7f), new(0.8f, -2.2f, 1.34f), new(-0.3f, -1.2f, 1.16f), new(-1.15f, 0.1f, 0.86f)],
    ];

    /// <summary>Draws a hand that holds a baton between thumb and index finger. The baton points to the left; the fingertips meet at the origin.</summary>
    public static void AddHand(this SceneObject place, int layer, Material skin)
    {
        var hand = place.Part("Hand", new(1.2f, -0.3f, 0));
        hand.Draw(layer, skin, Blob(1, (1.1f, -1), (2.6f, 0.1f), (4.2f, -0.4f), (4.7f, -2.4f), (4.3f, -4.3f), (2.9f, -4.3f), (1.9f, -3.2f)));
        foreach (var finger in fingers) hand.AddLimb(layer, skin, finger);
        hand.Draw(layer, skin, "1.9,-4.9 5.3,-4.9 5.6,-8 1.7,-8");
    }

    /// <summary>Draws a limb with round ends.</summary>
    public static void AddLimb(this SceneObject part, int layer, Material paint, params Vector3[] joints)
    {
        part.Draw(layer, paint, Ink.Stroke(Curve(joints)));
        foreach (var end in new[] { joints[0], joints[^1] }) part.Draw(layer, paint, Oval(end.X, end.Y, end.Z, end.Z));
    }

    /// <summary>Draws wild hair around the origin.</summary>
    public static void AddHair(this SceneObject head, int layer, Material hair)
    {
        const int locks = 9;
        const float from = -30, step = 240f / locks;
        var outline = new List<Vector3>();
        for (var i = 0; i < locks; i++)
        {
            var angle = from + step * i;
            var tip = At(angle + 0.7f * step, 9 + 2.6f * Parts.Any(i, 5));
            outline.AddRange(Ink.Round(At(angle, 5.4f), At(angle + 0.1f * step, 7), tip));
            outline.AddRange(Ink.Round(tip, At(angle + 0.8f * step, 7), At(angle + step, 5.4f)));
        }

        head.Draw(layer, hair, Ink.Shape([.. outline]));

        static Vector3 At(float angle, float away) => new(away * MathF.Cos(angle * Maths.Radians), away * MathF.Sin(angle * Maths.Radians), 0);
    }

    /// <summary>Draws the face from the front: hair, brows, a moustache and eyes that open at a time. The origin is between the eyes.</summary>
    public static void AddFace(this SceneObject head, Material hair, Material skin, double opens)
    {
        head.AddHair(0, hair);
        head.Draw(1, skin, Blob(1, (-4.4f, 1.6f), (-2.6f, 4.3f), (0, 4.8f), (2.6f, 4.3f), (4.4f, 1.6f), (4.5f, -2), (3, -6), (0, -8), (-3, -6), (-4.5f, -2)));
        foreach (var side in new[] { -1, 1 })
        {
            head.Draw(2, hair, Ink.Stroke(Curve(new(0.7f * side, 1.6f, 0.9f), new(2.2f * side, 2.6f, 1.3f), new(4 * side, 1.7f, 0.2f))));
            head.Draw(2, hair, Ink.Stroke(Curve(new(1 * side, -0.2f, 0.1f), new(2.1f * side, -0.8f, 0.36f), new(3.2f * side, -0.2f, 0.1f))));
            var eye = head.Part("Eye", new(2.1f * side, -0.3f, 0)).Grows(opens, 0.2f);
            eye.Draw(3, hair, Oval(0, 0, 2, 2));
            eye.Draw(4, skin, Oval(0.2f, -0.2f, 0.9f, 0.9f));
            head.Draw(2, hair, Ink.Shape([.. Curve(new(0, -2.6f, 0), new(1.4f * side, -2.4f, 0), new(3.2f * side, -3.6f, 0), new(5.6f * side, -2.8f, 0)),
                .. Curve(new(4.8f * side, -4.6f, 0), new(2.8f * side, -5.2f, 0), new(0.9f * side, -4.4f, 0), new(0, -3.7f, 0))]));
        }
    }

    /// <summary>Draws the head from its right side. The origin is the middle of the head.</summary>
    /// <param name="line">The colour of the lines inside the head.</param>
    public static void AddProfile(this SceneObject head, Material skin, Material line, Material eye)
    {
        var hair = head.Part("Hair", new(1, 0.4f, 0), new(0, 0, -64));
        hair.AddHair(0, skin);
        head.Draw(0, skin, Ink.Shape([.. Curve(new(-2.4f, 5, 0), new(-3.5f, 3, 0), new(-3.5f, 1.6f, 0)), .. Curve(new(-4.4f, 0.4f, 0), new(-6.2f, -1, 0), new(-5.6f, -1.9f, 0),
            new(-3.7f, -1.9f, 0)), new(-3.4f, -4.2f, 0), .. Curve(new(-3.9f, -5, 0), new(-3.6f, -6.4f, 0), new(-2, -6.9f, 0), new(0.6f, -5.6f, 0), new(3, -4, 0)), new(5, 0, 0), new(3, 5, 0)]));
        head.Draw(2, skin, Ink.Shape([.. Curve(new(-2.6f, -2.2f, 0), new(-4.4f, -2.4f, 0), new(-6.4f, -4.4f, 0)), .. Curve(new(-4.6f, -4.3f, 0), new(-2.6f, -4.3f, 0), new(-0.4f, -4.8f, 0)),
            new(-1.4f, -3, 0)]));
        head.Draw(3, line, Ink.Stroke(Curve(new(-3.9f, -1.9f, 0.1f), new(-2.4f, -2, 0.3f), new(-1.2f, -3, 0.3f), new(-0.2f, -5, 0.1f))));
        head.Draw(3, eye, Ink.Stroke(Curve(new(-3.2f, 0.5f, 0.1f), new(-2.4f, 0, 0.4f), new(-1.4f, 0.4f, 0.1f))));
        head.Draw(3, eye, Ink.Stroke(Curve(new(-3.7f, 1.9f, 0.3f), new(-2.6f, 2.6f, 0.8f), new(-1, 2, 0.1f))));
    }
}
