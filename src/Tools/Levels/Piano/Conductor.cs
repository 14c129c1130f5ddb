using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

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

    /// <summary>Draws a hand that reaches down to the left with its index finger. The origin is in the palm.</summary>
    public static void AddReach(this SceneObject hand, int layer, Material skin, Material button)
    {
        hand.Draw(layer, skin, Blob(1, (-1.6f, 1.2f), (-1.8f, -0.8f), (0, -3), (2.2f, -3), (3.4f, -0.4f), (2.4f, 2.2f), (0, 2.6f)));
        foreach (var finger in new Vector3[][]
        {
            [new(0, 1.6f, 1.8f), new(-2.2f, 2, 1.4f), new(-4, 1, 0.9f)],
            [new(-0.4f, 0.2f, 1.7f), new(-3.4f, -1.4f, 1.3f), new(-6, -2.2f, 0.8f)],
            [new(0, -1.2f, 1.6f), new(-2.3f, -3.2f, 1.3f), new(-2.9f, -5.6f, 0.9f)],
            [new(0.9f, -1.8f, 1.6f), new(-0.2f, -4.4f, 1.3f), new(0, -6.6f, 0.9f)],
            [new(2, -2, 1.5f), new(1.9f, -4.1f, 1.1f), new(2.5f, -5.8f, 0.8f)],
        }) hand.AddLimb(layer, skin, finger);
        hand.Draw(layer, skin, "1,3.4 4.2,0.6 8,4.6 5,7.6");
        hand.Draw(layer + 1, button, Oval(4.4f, 3.4f, 0.9f, 0.9f));
    }

    /// <summary>Draws a hand that comes from below and is open like a bowl. The origin is the bottom of the bowl.</summary>
    public static void AddBowl(this SceneObject hand, int layer, Material skin, Material gap, Material button)
    {
        foreach (var (i, joints) in new Vector3[][]
        {
            [new(1, -1.4f, 2), new(3, 0.2f, 1.7f), new(3.4f, 3, 1.4f), new(3, 5.2f, 1)],
            [new(1.4f, -1.8f, 2), new(3.8f, -0.4f, 1.7f), new(4.4f, 2.2f, 1.4f), new(4.2f, 4.2f, 1)],
            [new(1.6f, -2.4f, 2), new(4.4f, -1.2f, 1.7f), new(5.2f, 1.2f, 1.4f), new(5.2f, 3, 1)],
        }.Index())
        {
            hand.AddLimb(layer + 2 * i, gap, [.. joints.Select(static joint => joint with { Z = joint.Z + 0.3f })]);
            hand.AddLimb(layer + 2 * i + 1, skin, joints);
        }

        hand.AddLimb(layer, skin, new(-1.6f, -1.8f, 2.2f), new(-4, -0.6f, 1.9f), new(-4.7f, 1.8f, 1.5f), new(-4.4f, 3.8f, 1.1f));
        hand.Draw(layer + 6, skin, Blob(1, (-1.9f, -7), (-2.2f, -4.4f), (-4, -1.6f), (-3, 0),
            (0, 0), (2.6f, -0.6f), (4, -2), (2.4f, -4.8f), (1.9f, -7), (0, -7.4f)));
        hand.Draw(layer + 6, skin, "-2.9,-8 2.9,-8 3.4,-20 -3.4,-20");
        hand.Draw(layer + 7, button, Oval(2, -8.9f, 0.7f, 0.7f));
    }

    /// <summary>Draws the conductor from behind, without his arms. The origin is the middle of the page.</summary>
    public static void AddBack(this SceneObject page, Material ink, Material gap)
    {
        var head = page.Sized(0.3f, new(0, 3.5f, 0));
        head.AddHair(0, ink);
        head.Draw(0, ink, Oval(0, -0.6f, 11, 13));
        page.Draw(0, ink, Ink.Shape(Twofold([new(0, -14, 0), new(5, -14, 0),
            .. Curve(new(4, -8, 0), new(3.6f, -4, 0), new(4, -1.6f, 0), new(3, 0, 0), new(1.2f, 0.9f, 0), new(1, 2.4f, 0))])));
        page.Draw(1, gap, Ink.Stroke(Curve(new(-1.5f, 1.4f, 0.1f), new(0, 1, 0.5f), new(1.5f, 1.4f, 0.1f))));
        page.Draw(1, gap, Box(-0.05f, 0.05f, -14, -3));
        // The seams between the sleeves and the back.
        foreach (var side in new[] { -1, 1 })
            page.Draw(1, gap, Ink.Stroke(Curve(new(1.9f * side, 0.5f, 0.02f), new(2.3f * side, -1.4f, 0.12f), new(3.6f * side, -2.9f, 0.02f))));
    }

    /// <summary>Draws a raised arm for <see cref="AddBack"/>.</summary>
    /// <param name="side">-1 for the left arm, 1 for the right one.</param>
    public static void AddRaisedArm(this SceneObject arm, int side, Material ink, Material gap)
    {
        arm.AddLimb(0, ink, new(2.7f * side, -1.2f, 2.8f), new(4.1f * side, 0.2f, 2.4f), new(4.1f * side, 3.4f, 1.7f));
        arm.Draw(1, gap, Box(4.1f * side - 1.1f, 4.1f * side + 1.1f, 3.4f, 4));
        var hand = arm.Part("Hand", new(4.1f * side, 5, 0));
        hand.Draw(0, ink, Oval(0, 0.1f, 1.9f, 2.3f));
        foreach (var (x, y) in new[] { (-0.8f, 2.1f), (-0.25f, 2.6f), (0.4f, 2.5f), (1, 1.8f) })
            hand.AddLimb(0, ink, new(0.5f * x * side, 0.4f, 0.7f), new(x * side, y, 0.44f));
        hand.AddLimb(0, ink, new(-0.4f * side, -0.4f, 0.8f), new(-1.5f * side, 0.6f, 0.5f));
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
