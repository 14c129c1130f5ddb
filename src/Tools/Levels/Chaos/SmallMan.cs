using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat silhouette of a man with a straw hat in several poses.</summary>
internal static class SmallMan
{
    // The silhouettes are about 12 units high. The widths are those of the joints, from the body to the end of the limb.
    private const float Height = 12, HeadSize = 2.7f, Layer = 0.01f;
    private static readonly float[] armWidths = [1.25f, 1.1f, 1], bodyWidths = [3, 2.1f], legWidths = [1.7f, 1.4f, 1.1f, 1];

    private static readonly Vector2[] standingBody = [new(0, 8.2f), new(0, 5.8f)];

    /// <summary>Hangs from the origin by one hand.</summary>
    public static Pose Hanging { get; } = new(new(-1.9f, -3.3f), 14, [new(-0.3f, -4.7f), new(0.4f, -2.4f), new(0, 0)],
        [new(-1.7f, -5.2f), new(-3.9f, -5.9f), new(-4.9f, -4)], [new(-1, -5.6f), new(-0.7f, -8)],
        [new(-1, -8.3f), new(-2.6f, -10.4f), new(-2.1f, -13), new(-3, -13.2f)], [new(-0.4f, -8.3f), new(1.6f, -10), new(3.9f, -11.2f), new(4.3f, -10.5f)]);

    /// <summary>Stands on the origin with his legs apart. He swings his hat and holds something long in the other hand.</summary>
    public static Pose Winning { get; } = new(new(0, 10.9f), -24, [new(-1, 8.9f), new(-3.6f, 7.2f), new(-6.5f, 8.2f)], [new(1, 8.9f), new(3, 10.2f), new(3.6f, 12.8f)],
        standingBody, [new(-0.4f, 5.5f), new(-1.5f, 2.9f), new(-2.4f, 0.5f), new(-3.3f, 0.5f)], [new(0.4f, 5.5f), new(1.5f, 2.9f), new(2.4f, 0.5f), new(3.3f, 0.5f)])
        { Hat = new(4, 13.4f) };

    /// <summary>Stands on the origin with his hands on his hips.</summary>
    public static Pose Waiting { get; } = new(new(0, 10.9f), 0, [new(-1, 8.9f), new(-3.3f, 7.4f), new(-1.1f, 6.1f)], [new(1, 8.9f), new(3.3f, 7.4f), new(1.1f, 6.1f)],
        standingBody, [new(-0.4f, 5.5f), new(-0.8f, 2.9f), new(-0.9f, 0.5f), new(-1.8f, 0.5f)], [new(0.4f, 5.5f), new(1, 2.9f), new(1.3f, 0.5f), new(2.2f, 0.5f)]);

    /// <summary>Runs to the left with one foot on the origin.</summary>
    public static Pose Running { get; } = new(new(-2.4f, 10.5f), 8, [new(-2, 8.6f), new(-4, 7), new(-5.6f, 8.5f)], [new(-0.9f, 8.8f), new(1.7f, 8), new(2.6f, 5.8f)],
        [new(-1.3f, 8), new(0, 5.8f)], [new(-0.3f, 5.6f), new(-2.8f, 4.2f), new(-2.2f, 1.4f), new(-3.1f, 1)],
        [new(0.3f, 5.6f), new(1.6f, 3), new(4.3f, 2.7f), new(4.7f, 1.9f)]);

    /// <summary>Sits on the origin. His legs hang down on the left.</summary>
    public static Pose Sitting { get; } = new(new(0, 6.2f), 0, [new(-0.8f, 4.2f), new(-2.4f, 2.8f), new(-3.6f, 1.9f)], [new(0.9f, 4.1f), new(2.6f, 2.6f), new(2.4f, 0.3f)],
        [new(0, 3.6f), new(0.1f, 1.2f)], [new(0, 0.9f), new(-3, 1), new(-3.5f, -2), new(-4.4f, -2.2f)], [new(0.2f, 0.7f), new(-2.2f, 0.4f), new(-2, -2.6f), new(-2.9f, -2.8f)]);

    /// <summary>Pushes against something at the origin, to the left.</summary>
    public static Pose Pushing { get; } = new(new(2.9f, 1.7f), 20, [new(3.2f, -0.3f), new(1.4f, -0.6f), new(0, 0.3f)], [new(3.7f, -0.6f), new(1.9f, -1.9f), new(0, -1.5f)],
        [new(4, -0.9f), new(5.7f, -2.8f)], [new(5.8f, -3.1f), new(4.5f, -5.5f), new(6.3f, -7.5f), new(5.5f, -8)],
        [new(6, -3), new(7.7f, -5.2f), new(9.9f, -7), new(9.4f, -7.8f)]);

    /// <summary>Stands on the origin with arms and legs spread like the letter X.</summary>
    public static Pose Spread { get; } = new(new(0, 10.2f), 0, [new(-1, 8.1f), new(-2.3f, 10), new(-3.6f, 12.2f)], [new(1, 8.1f), new(2.3f, 10), new(3.6f, 12.2f)],
        [new(0, 7.4f), new(0, 5.6f)], [new(-0.3f, 5.3f), new(-1.7f, 2.9f), new(-3, 0.5f), new(-3.9f, 0.5f)], [new(0.3f, 5.3f), new(1.7f, 2.9f), new(3, 0.5f), new(3.9f, 0.5f)]);

    /// <summary>Stands on the origin and holds the bars on both sides of him.</summary>
    public static Pose Caught { get; } = new(new(0, 10.9f), 0, [new(-1, 8.9f), new(-2.6f, 6.9f), new(-3.5f, 8.9f)], [new(1, 8.9f), new(2.6f, 6.9f), new(3.5f, 8.9f)],
        standingBody, [new(-0.4f, 5.5f), new(-0.9f, 2.9f), new(-0.9f, 0.5f), new(-1.8f, 0.5f)], [new(0.4f, 5.5f), new(0.9f, 2.9f), new(0.9f, 0.5f), new(1.8f, 0.5f)]);

    /// <summary>Stands on the origin and holds a weight above his head.</summary>
    /// <param name="load">How far the weight bends his arms and legs, from 0 to 1.</param>
    public static Pose Carrying(float load) => Bent(load, new(0.9f, CarriedHeight(load) * Height - 0.3f)) with { Hat = null };

    /// <summary>Stands on the origin and presses his hands on his ears.</summary>
    /// <param name="load">How far he bends his legs, from 0 to 1.</param>
    public static Pose CoveringEars(float load) => Bent(load, new(1.6f, ShoulderHeight(load) + 2));

    private static Pose Bent(float load, Vector2 hand)
    {
        var shoulder = ShoulderHeight(load);
        var hip = shoulder - 3;
        return new(new(0, shoulder + 2), 0, Arm(-1), Arm(1), [new(0, shoulder - 0.6f), new(0, hip)], Leg(-1), Leg(1));

        Vector2[] Arm(int side) => [new(side, shoulder), new(side * (2.9f + load), shoulder + 1.4f), hand with { X = side * hand.X }];
        Vector2[] Leg(int side) => [new(side * 0.4f, hip - 0.2f), new(side * (1.2f + 2.4f * load), 0.5f * hip + 0.4f), new(side * 1.1f, 0.5f), new(side * 2, 0.5f)];
    }

    private static float ShoulderHeight(float load) => 8.6f - 2.4f * load;

    /// <summary>Returns how high the man holds the weight, as a multiple of his height.</summary>
    public static float CarriedHeight(float load) => (13 - 3 * load) / Height;

    /// <summary>Adds a man of this height to a part.</summary>
    public static SceneObject AddMan(this SceneObject part, Pose pose, float height, Material ink)
    {
        var (size, layer) = (height / Height, 0);
        foreach (var (limb, widths) in new[] { (pose.Arm, armWidths), (pose.OtherArm, armWidths), (pose.Body, bodyWidths), (pose.Leg, legWidths), (pose.OtherLeg, legWidths) })
            for (var i = 1; i < limb.Length; i++) Add(part, Bone(limb[i - 1], widths[i - 1], limb[i], widths[i]));
        Add(part, Bone(pose.Head, HeadSize, pose.Head + new Vector2(0, 0.1f), HeadSize));
        if (pose.Hat is not { } hat) return part;
        var tilted = part.Part("Hat", new(hat * size, 0), new(0, 0, pose.Tilt));
        Add(tilted, "-2.5,0 2.5,0 2.5,0.5 1.5,0.5 1.4,1.9 -1.4,1.9 -1.5,0.5 -2.5,0.5");
        return part;

        void Add(SceneObject place, string outline) => place.Board(outline, new(0, 0, -Layer * layer++), size, size, 0.001f, ink);
    }

    // Returns the outline around two circles.
    private static string Bone(Vector2 from, float fromWidth, Vector2 to, float toWidth)
    {
        const int steps = 10;
        var way = to - from;
        var (angle, spread) = (MathF.Atan2(way.Y, way.X), MathF.Acos(Math.Clamp((fromWidth - toWidth) / 2 / way.Length(), -1, 1)));
        return Ink.Shape(Arc(to, toWidth, angle - spread, angle + spread).Concat(Arc(from, fromWidth, angle + spread, angle - spread + 2 * MathF.PI)));

        static IEnumerable<Vector2> Arc(Vector2 middle, float width, float begin, float end) => Enumerable.Range(0, steps + 1)
            .Select(step => begin + (end - begin) * step / steps).Select(angle => middle + width / 2 * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
    }

    /// <param name="Head">The middle of the head.</param>
    /// <param name="Tilt">The rotation of the hat in degrees.</param>
    /// <param name="Arm">The joints of an arm, from the shoulder to the hand.</param>
    /// <param name="Body">The middles of chest and hips.</param>
    /// <param name="Leg">The joints of a leg, from the hip to the toes.</param>
    internal sealed record Pose(Vector2 Head, float Tilt, Vector2[] Arm, Vector2[] OtherArm, Vector2[] Body, Vector2[] Leg, Vector2[] OtherLeg)
    {
        /// <summary>The middle of the hat's brim; null if the man wears no hat.</summary>
        public Vector2? Hat { get; init; } = Head + Vector2.Transform(new(0, 0.75f), Matrix3x2.CreateRotation(Tilt * Maths.Radians));
    }
}
