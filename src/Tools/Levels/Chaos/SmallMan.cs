using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat silhouette of a man in several poses.</summary>
internal static class SmallMan
{
    // The silhouettes are about 12 units high. The z value of a joint is the width of the limb there.
    private const float Height = 12, HeadSize = 2.5f, Layer = 0.01f;

    /// <summary>Hangs from the origin by one hand.</summary>
    public static Pose Hanging { get; } = new(new(-1.6f, -3.3f),
        [new(0, 0.3f, 0.9f), new(0.4f, -2.6f, 1), new(0.2f, -5.2f, 1.3f)], [new(-1.2f, -5.5f, 1.2f), new(-3.6f, -6.4f, 1.1f), new(-5, -4.8f, 0.9f)],
        [new(-0.4f, -5, 3), new(-0.2f, -8.8f, 2)],
        [new(-0.6f, -8.4f, 1.3f), new(-2.4f, -10.4f, 1.2f), new(-2.2f, -13, 1)], [new(0.2f, -8.4f, 1.3f), new(1.4f, -11, 1.2f), new(3.4f, -12.2f, 1)]);

    /// <summary>Stands on the origin and raises his arms.</summary>
    public static Pose Cheering { get; } = new(new(0, 10.4f),
        [new(-1, 8.4f, 1.2f), new(-2.6f, 10, 1.1f), new(-3, 12.6f, 0.9f)], [new(1, 8.4f, 1.2f), new(2.6f, 10, 1.1f), new(3, 12.6f, 0.9f)],
        [new(0, 8.9f, 3), new(0, 5, 2)], [new(-0.3f, 5.4f, 1.3f), new(-1.4f, 0, 1.1f)], [new(0.3f, 5.4f, 1.3f), new(1.4f, 0, 1.1f)]);

    /// <summary>Stands on the origin with his hands on his hips.</summary>
    public static Pose Waiting { get; } = new(new(0, 10.4f),
        [new(-1, 8.4f, 1.1f), new(-3, 6.8f, 1), new(-0.9f, 5.4f, 0.9f)], [new(1, 8.4f, 1.1f), new(3, 6.8f, 1), new(0.9f, 5.4f, 0.9f)],
        [new(0, 8.9f, 3), new(0, 5, 2)], [new(-0.4f, 5.4f, 1.3f), new(-0.9f, 0, 1.1f)], [new(0.4f, 5.4f, 1.3f), new(0.9f, 0, 1.1f)]);

    /// <summary>Runs to the left with one foot on the origin.</summary>
    public static Pose Running { get; } = new(new(-1.6f, 10.2f),
        [new(-0.9f, 8.3f, 1.1f), new(-3, 6.6f, 1), new(-4.4f, 8, 0.9f)], [new(-0.6f, 8.4f, 1.1f), new(1.6f, 7, 1), new(1.4f, 4.8f, 0.9f)],
        [new(-0.9f, 8.8f, 2.8f), new(0.2f, 5, 2)], [new(0, 5.2f, 1.4f), new(-2.4f, 3.8f, 1.2f), new(-2, 0, 1)],
        [new(0.2f, 5.2f, 1.4f), new(1.6f, 2.6f, 1.2f), new(4.4f, 2.8f, 1)]);

    /// <summary>Sits on the origin. His legs hang down on the left.</summary>
    public static Pose Sitting { get; } = new(new(-0.2f, 6),
        [new(-0.6f, 4, 1.1f), new(-1.9f, 2.6f, 1), new(-3, 1.4f, 0.9f)], [new(0.5f, 4, 1.1f), new(1.7f, 2.2f, 1), new(1.9f, 0.2f, 0.9f)],
        [new(0, 4.6f, 2.8f), new(0.2f, 0.4f, 2.2f)], [new(0.2f, 0.7f, 1.5f), new(-3.2f, 0.9f, 1.3f), new(-3.5f, -3.4f, 1)],
        [new(0.2f, 0.5f, 1.4f), new(-2.4f, 0.3f, 1.2f), new(-2, -3.6f, 1)]);

    /// <summary>Stands on the origin and holds a weight above his head.</summary>
    /// <param name="load">How far the weight bends his arms and legs, from 0 to 1.</param>
    public static Pose Carrying(float load)
    {
        var hip = 5.4f - 2.6f * load;
        var (shoulder, top) = (hip + 3.4f, CarriedHeight(load) * Height);
        return new(new(0, shoulder + 1.9f), [new(0, shoulder + 0.3f, 3), new(0, hip - 0.4f, 2)], Arm(-1), Arm(1), Leg(-1), Leg(1));

        Vector3[] Arm(int side) => [new(side * 1.1f, shoulder - 0.2f, 1.2f), new(side * (2.5f + load), shoulder + 1.3f, 1.1f), new(side * 1.2f, top, 1)];
        Vector3[] Leg(int side) => [new(side * 0.4f, hip, 1.4f), new(side * (1 + 2.4f * load), 0.5f * hip + 0.4f, 1.3f), new(side, 0, 1.1f)];
    }

    /// <summary>Returns how high the man holds the weight, as a multiple of his height.</summary>
    public static float CarriedHeight(float load) => (12.8f - 3.9f * load) / Height;

    /// <summary>Adds a man of this height to a part.</summary>
    public static SceneObject AddMan(this SceneObject part, Pose pose, float height, Material ink)
    {
        var size = height / Height;
        foreach (var (i, limb) in pose.Limbs.Index()) part.Board(Ink.Stroke(limb), new(0, 0, Layer * i), size, size, 0.001f, ink);
        part.Solid("Cylinder 24", new(size * pose.Head.X, size * pose.Head.Y, -Layer), new(HeadSize * size, 0.001f, HeadSize * size), ink, new(-90, 0, 0));
        return part;
    }

    /// <param name="Head">The middle of the head.</param>
    /// <param name="Limbs">The joints of arms, body and legs.</param>
    internal sealed record Pose(Vector2 Head, params Vector3[][] Limbs);
}
