using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.PianoCourse;

namespace Segno.Tools;

/// <summary>Flat drawings of the giant conductor and of parts of him.</summary>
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
            var tip = Around(angle + 0.7f * step, 9 + 2.6f * Parts.Any(i, 5));
            outline.AddRange(Ink.Round(Around(angle, 5.4f), Around(angle + 0.1f * step, 7), tip));
            outline.AddRange(Ink.Round(tip, Around(angle + 0.8f * step, 7), Around(angle + step, 5.4f)));
        }

        head.Draw(layer, hair, Ink.Shape([.. outline]));
    }

    /// <summary>Draws the face from the front: hair, brows, a moustache and eyes that open at a time. The origin is between the eyes.</summary>
    public static void AddFace(this SceneObject head, Material hair, Material skin, double opens)
    {
        head.AddHair(0, hair);
        head.Draw(1, skin, Blob(1, (-4.4f, 1.6f), (-2.6f, 4.3f), (0, 4.8f), (2.6f, 4.3f), (4.4f, 1.6f), (4.5f, -2), (3, -6), (0, -8), (-3, -6), (-4.5f, -2)));
        foreach (var side in new[] { -1, 1 })
        {
            head.Draw(2, hair, Ink.Stroke(Curve(new(0.7f * side, 1.6f, 0.9f), new(2.2f * side, 2.6f, 1.3f), new(4 * side, 1.7f, 0.2f))));
            var eye = head.Part("Eye", new(2.1f * side, -0.3f, 0));
            eye.Part("Closed", default).Shrinks(opens, new(0.01f), 0.1f)
                .Draw(2, hair, Ink.Stroke(Curve(new(-1.2f, 0.2f, 0.1f), new(0, -0.5f, 0.4f), new(1.2f, 0.2f, 0.1f))));
            var open = eye.Part("Open", default).Grows(opens, 0.2f);
            open.Draw(3, hair, Oval(0, -0.1f, 2.3f, 2));
            open.Draw(4, skin, Oval(0.3f, -0.3f, 1.2f, 1.3f));
            open.Draw(5, hair, Oval(0.5f, 0, 0.36f, 0.36f));
            head.Draw(2, hair, Ink.Shape([.. Curve(new(0, -2.6f, 0), new(1.4f * side, -2.4f, 0), new(3.2f * side, -3.6f, 0), new(5.6f * side, -2.8f, 0)),
                .. Curve(new(4.8f * side, -4.6f, 0), new(2.8f * side, -5.2f, 0), new(0.9f * side, -4.4f, 0), new(0, -3.7f, 0))]));
        }
    }

    /// <summary>Draws a silhouette of the whole conductor with raised arms. The origin is in the middle between his feet.</summary>
    public static void AddShadow(this SceneObject shadow, Material ink)
    {
        shadow.Sized(0.3f, new(0, 12.6f, 0)).AddHair(0, ink);
        shadow.Draw(0, ink, Oval(0, 12.2f, 2.6f, 3.6f));
        shadow.Draw(0, ink, Ink.Shape(Twofold([new(0, -0.6f, 0), new(0.3f, -2, 0), new(2.4f, -2, 0), 
            .. Curve(new(1.7f, 3, 0), new(1.5f, 5.4f, 0), new(2.4f, 9.2f, 0), new(0.7f, 10.6f, 0)), new(0, 10.6f, 0)])));
        foreach (var side in new[] { -1, 1 })
        {
            shadow.AddLimb(0, ink, new(1.8f * side, 9.4f, 1.7f), new(3.9f * side, 10.2f, 1.3f), new(4.4f * side, 13.8f, 1));
            // The fingers spread from the palm.
            foreach (var (x, y) in new[] { (-0.9f, 15.6f), (-0.4f, 16.5f), (0.1f, 16.6f), (0.6f, 16.2f) })
                shadow.AddLimb(0, ink, new(4.4f * side, 14.4f, 0.7f), new((4.4f + 0.5f * x) * side, 15.1f, 0.44f), new((4.4f + x) * side, y, 0.3f));
        }
    }

    /// <summary>Draws the head from its right side. The origin is the middle of the head.</summary>
    /// <param name="line">The colour of the line above the moustache.</param>
    /// <param name="ink">The colour of the brow and the closed eye.</param>
    public static void AddProfile(this SceneObject head, Material skin, Material line, Material ink)
    {
        head.Part("Hair", new(1, 0.4f, 0), new(0, 0, -64)).AddHair(0, skin);
        head.Draw(0, skin, Ink.Shape([.. Curve(new(-2.4f, 5, 0), new(-3.5f, 3, 0), new(-3.5f, 1.6f, 0)),
            .. Curve(new(-4.4f, 0.4f, 0), new(-6.2f, -1, 0), new(-5.6f, -1.9f, 0), new(-3.7f, -1.9f, 0)), new(-3.4f, -4.2f, 0),
            .. Curve(new(-3.9f, -5, 0), new(-3.6f, -6.4f, 0), new(-2, -6.9f, 0), new(0.6f, -5.6f, 0), new(3, -4, 0)), new(5, 0, 0), new(3, 5, 0)]));
        // The moustache.
        head.Draw(2, skin, Ink.Shape([.. Curve(new(-2.6f, -2.2f, 0), new(-4.4f, -2.4f, 0), new(-6.4f, -4.4f, 0)),
            .. Curve(new(-4.6f, -4.3f, 0), new(-2.6f, -4.3f, 0), new(-0.4f, -4.8f, 0)), new(-1.4f, -3, 0)]));
        head.Draw(3, line, Ink.Stroke(Curve(new(-3.9f, -1.9f, 0.1f), new(-2.4f, -2, 0.3f), new(-1.2f, -3, 0.3f), new(-0.2f, -5, 0.1f))));
        head.Draw(3, ink, Ink.Stroke(Curve(new(-3.2f, 0.5f, 0.1f), new(-2.4f, 0, 0.4f), new(-1.4f, 0.4f, 0.1f))));
        head.Draw(3, ink, Ink.Stroke(Curve(new(-3.7f, 1.9f, 0.3f), new(-2.6f, 2.6f, 0.8f), new(-1, 2, 0.1f))));
    }
}
