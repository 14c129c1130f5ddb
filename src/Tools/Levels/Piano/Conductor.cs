using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the giant conductor's hands, and of him from behind.</summary>
internal static class Conductor
{
    // The fingers of a hand that holds a baton, and its thumb. Each is a chain of joints; the z value of a joint is the width there.
    private static readonly Vector3[][] Holding =
    [
        [new(3.3f, -1.6f, 1.7f), new(4.7f, 0.3f, 1.25f), new(5.5f, 1.9f, 1), new(5.7f, 3.5f, 0.72f)],
        [new(2.9f, -1.2f, 1.7f), new(3.7f, 1.9f, 1.3f), new(3.9f, 3.9f, 1.05f), new(3.6f, 5.7f, 0.76f)],
        [new(2.2f, -1, 1.7f), new(2.3f, 2.2f, 1.34f), new(2, 4.4f, 1.1f), new(1.3f, 6.1f, 0.8f)],
        [new(1.9f, -1, 1.7f), new(1.5f, 1.2f, 1.3f), new(0.6f, 1.7f, 1.16f), new(0, 0.2f, 0.8f)],
        [new(2.6f, -3.6f, 1.9f), new(1.4f, -2.6f, 1.4f), new(0.5f, -1.5f, 1.14f), new(-0.1f, -0.2f, 0.8f)],
    ];

    // The same for a hand that reaches down.
    private static readonly Vector3[][] Reaching =
    [
        [new(-1.5f, 0.4f, 1.9f), new(-2.6f, -1.9f, 1.4f), new(-3.1f, -3.4f, 1.16f), new(-4, -4.9f, 0.8f)],
        [new(-0.6f, 0, 1.9f), new(-1, -2.7f, 1.46f), new(-1, -4.4f, 1.2f), new(-1.5f, -6.2f, 0.8f)],
        [new(0.5f, 0, 1.9f), new(0.8f, -2.7f, 1.44f), new(1, -4.3f, 1.16f), new(0.8f, -6, 0.8f)],
        [new(1.5f, 0.4f, 1.8f), new(2.5f, -1.7f, 1.26f), new(3, -2.9f, 1.04f), new(3.1f, -4.3f, 0.74f)],
        [new(-1.2f, 2.6f, 2), new(-3.2f, 1.9f, 1.5f), new(-4.3f, 0.7f, 1.2f), new(-5.5f, -0.3f, 0.8f)],
    ];

    // The fingers of a hand that is open like a bowl, without the thumb.
    private static readonly Vector3[][] Catching =
    [
        [new(1.2f, -2.4f, 1.8f), new(2.6f, 0.4f, 1.36f), new(2.9f, 2.9f, 1.1f), new(2.2f, 5.4f, 0.76f)],
        [new(1.7f, -2.4f, 1.8f), new(3.9f, 0.3f, 1.36f), new(4.6f, 3, 1.1f), new(4.5f, 5.9f, 0.76f)],
        [new(1.9f, -2.8f, 1.8f), new(4.9f, -0.6f, 1.3f), new(5.9f, 1.8f, 1.04f), new(6.2f, 4.5f, 0.74f)],
        [new(1.8f, -3.4f, 1.8f), new(4.9f, -2.2f, 1.2f), new(6.4f, -0.5f, 0.94f), new(7, 1.7f, 0.66f)],
    ];

    // The same for a raised hand from behind.
    private static readonly Vector3[][] Raised =
    [
        [new(-0.5f, 0.2f, 0.7f), new(-0.85f, 1.4f, 0.52f), new(-0.9f, 2.2f, 0.42f), new(-1.2f, 3, 0.3f)],
        [new(-0.2f, 0.3f, 0.7f), new(-0.25f, 1.7f, 0.54f), new(-0.2f, 2.6f, 0.44f), new(-0.3f, 3.5f, 0.3f)],
        [new(0.2f, 0.3f, 0.7f), new(0.35f, 1.6f, 0.52f), new(0.45f, 2.4f, 0.42f), new(0.55f, 3.2f, 0.3f)],
        [new(0.5f, 0.1f, 0.66f), new(0.9f, 1.1f, 0.46f), new(1.1f, 1.7f, 0.38f), new(1.35f, 2.4f, 0.28f)],
        [new(-0.3f, -0.5f, 0.8f), new(-1.1f, 0.1f, 0.56f), new(-1.5f, 0.7f, 0.46f), new(-2, 1.3f, 0.32f)],
    ];

    /// <summary>Draws a hand that holds something between thumb and index finger, with its cuff. The fingertips meet at the origin.</summary>
    public static void AddHand(this SceneObject hand, int layer, Material skin, Material button)
    {
        foreach (var finger in Holding) hand.AddLimb(layer, skin, finger);
        hand.Draw(layer, skin, Blob(1, (1.3f, -1), (2.5f, -0.3f), (3.8f, -0.8f), (4.3f, -2.4f), (4.2f, -4.2f), (4.2f, -5.2f), (3.2f, -5.2f),
            (2.2f, -5), (2.1f, -4), (1.6f, -2.6f)));
        hand.Draw(layer, skin, "1.5,-5.4 5,-5.4 5.3,-8 1.2,-8");
        hand.Draw(layer + 1, button, Oval(4, -6.7f, 0.8f, 0.8f));
    }

    /// <summary>Draws a hand that reaches down, and its sleeve. The origin is in the palm.</summary>
    public static void AddReach(this SceneObject hand, int layer, Material skin, Material button)
    {
        foreach (var finger in Reaching) hand.AddLimb(layer, skin, finger);
        hand.Draw(layer, skin, Blob(1, (-1.9f, 2.2f), (-2.2f, 0.4f), (-1, -0.7f), (1, -0.7f), (2.3f, 0.3f), (2.1f, 2), (1.5f, 3.6f), (1.5f, 5),
            (-1.4f, 5), (-1.4f, 3.8f)));
        hand.Draw(layer, skin, "-1.9,5.3 1.9,5.3 2.3,8 -2.3,8");
        hand.Draw(layer + 1, button, Oval(0.9f, 6.6f, 0.8f, 0.8f));
    }

    /// <summary>Draws a hand that comes from below and is open like a bowl. The origin is the bottom of the bowl.</summary>
    public static void AddBowl(this SceneObject hand, int layer, Material skin, Material gap)
    {
        foreach (var (i, joints) in Catching.Index())
        {
            hand.AddLimb(layer + 2 * i, gap, [.. joints.Select(static joint => joint with { Z = joint.Z + 0.3f })]);
            hand.AddLimb(layer + 2 * i + 1, skin, joints);
        }

        hand.AddLimb(layer, skin, new(-0.6f, -3.9f, 2), new(-3, -2.5f, 1.6f), new(-4.4f, -0.5f, 1.2f), new(-5.4f, 1.9f, 0.8f));
        hand.Draw(layer + 7, skin, Blob(1, (-1.3f, -7), (-1.3f, -5.6f), (-2.1f, -3.8f), (-2.4f, -1.8f), (-0.4f, -1.2f), (1.6f, -1.2f), (2.8f, -2.2f),
            (2.4f, -3.9f), (1.6f, -5.4f), (1.3f, -7), (1.3f, -8), (-1.3f, -8)));
        hand.Draw(layer + 7, skin, "-2,-6.9 2,-6.9 2.8,-20 -2.8,-20");
        hand.Draw(layer + 8, gap, Box(-2.2f, 2.2f, -7.3f, -6.7f));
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
        foreach (var side in Pages.Sides)
            page.Draw(1, gap, Ink.Stroke(Curve(new(1.9f * side, 0.5f, 0.02f), new(2.3f * side, -1.4f, 0.12f), new(3.6f * side, -2.9f, 0.02f))));
    }

    /// <summary>Draws a raised arm for <see cref="AddBack"/>.</summary>
    /// <param name="side">-1 for the left arm, 1 for the right one.</param>
    public static void AddRaisedArm(this SceneObject arm, int side, Material ink, Material gap)
    {
        arm.AddLimb(0, ink, new(2.7f * side, -1.2f, 2.8f), new(4.1f * side, 0, 2.4f), new(4.1f * side, 2.6f, 1.7f));
        arm.Draw(1, gap, Box(4.1f * side - 1.1f, 4.1f * side + 1.1f, 2.6f, 3.1f));
        var hand = arm.Part("Hand", new(4.1f * side, 4.1f, 0)).Sized(side);
        foreach (var finger in Raised) hand.AddLimb(0, ink, finger);
        hand.Draw(0, ink, Blob(1, (-0.5f, -1.1f), (-0.85f, -0.2f), (-0.8f, 0.7f), (0, 0.95f), (0.8f, 0.7f), (0.8f, -0.2f), (0.5f, -1.1f)));
    }
}
