using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A flat hand that reaches down from above and holds something between two fingertips. The origin is where the fingertips meet.</summary>
internal static class GiantHand
{
    // The width of the lines between the fingers.
    private const float Line = 0.07f;

    // The distance between the flat layers of the hand.
    private const float Layer = 0.04f;

    // The limbs from back to front. Each is a chain of joints; the z value of a joint is the width there.
    private static readonly Vector3[][] limbs =
    [
        [new(1.02f, 3, 1.9f), new(1.5f, 5, 1.7f), new(2.6f, 14, 2.6f)],
        [new(1.75f, 1.15f, 0.5f), new(1.95f, 1.7f, 0.56f), new(1.5f, 2.5f, 0.6f)],
        [new(1.24f, 0.72f, 0.52f), new(1.56f, 1.4f, 0.6f), new(1.15f, 2.4f, 0.66f)],
        [new(0.72f, 0.36f, 0.52f), new(1.1f, 1.15f, 0.62f), new(0.8f, 2.3f, 0.7f)],
        [new(0.24f, 0.08f, 0.46f), new(0.62f, 0.95f, 0.62f), new(0.5f, 2.1f, 0.8f), new(1, 3, 1.2f)],
        [new(-0.22f, 0.08f, 0.46f), new(-0.42f, 0.85f, 0.6f), new(-0.1f, 1.8f, 0.7f), new(0.7f, 2.9f, 1)],
    ];

    /// <param name="line">The colour of the lines between the fingers.</param>
    public static SceneObject Build(float size, Material skin, Material line)
    {
        var hand = new SceneObject("Hand");
        foreach (var (i, limb) in limbs.Index())
        {
            // The line ends where the limb joins the hand.
            Add([.. limb.Select((joint, place) => place < limb.Length - 1 ? joint with { Z = joint.Z + 2 * Line } : joint)], 2 * i, line);
            Add(limb, 2 * i + 1, skin);
        }

        return hand;

        void Add(Vector3[] limb, int layer, Material paint) =>
            hand.Board(Limb(limb), new(0, 0, -Layer * layer), size, size, 0.001f, paint);
    }

    // Returns the outline of a limb with a round tip.
    private static string Limb(Vector3[] joints)
    {
        var spine = Ink.Round(joints);
        var (tip, radius) = (spine[0], spine[0].Z / 2);
        var back = Vector3.Normalize((spine[1] - tip) with { Z = 0 });
        var cap = new[] { 0.02f, 0.3f, 0.6f, 0.85f }
            .Select(share => (tip - back * radius * (1 - share)) with { Z = 2 * radius * MathF.Sqrt(1 - (1 - share) * (1 - share)) });
        return Ink.Stroke([.. cap, .. spine]);
    }
}
