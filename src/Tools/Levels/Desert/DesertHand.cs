using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hand and the arm of a stone king.</summary>
internal static class DesertHand
{
    /// <summary>The length of an arm from the shoulder to the palm, in units of a king at size 1.</summary>
    public const float Reach = 3.1f;

    private const string Palm = "Hull 0,0 0.27,0.2 0.02,0.4 0.44,0.22 0,0.85 0.5,0.2";
    private const string Finger = "Hull 0,0 0.14,0.14 -0.05,0.42 0.14,0.13 -0.2,0.84 0.1,0.1";
    private const string Arm = "Hull 0,0 0.33,0.32 0.04,0.7 0.3,0.28 0.02,1.25 0.21,0.2 0,1.8 0.23,0.22 0,2.35 0.16,0.16";

    private static readonly float[] Lengths = [0.84f, 1, 0.94f, 0.76f];

    /// <summary>Adds an arm that points upwards from its shoulder, with an open hand.</summary>
    /// <param name="side">The side of the body: -1 is the left one, 1 the right one, as the player sees it.</param>
    public static SceneObject AddArm(SceneObject shoulder, int side, DesertKingLook look)
    {
        var arm = shoulder.Part("Arm", default);
        arm.Add<StaticObjectsContainer>();
        arm.Solid(Arm, default, new(side, 1, 1), look.Stone);
        foreach (var (height, width) in new[] { (0.62f, 0.66f), (2.2f, 0.48f) }) arm.Solid("Cylinder 10", new(0, height, 0.02f), new(width, 0.2f, width), look.Trim);
        AddHand(arm.Part("Hand", new(0, 2.36f, 0)), side, look.Stone);
        return arm;
    }

    /// <summary>Builds a hand that sticks out of the ground with its wrist. It is `size` units tall.</summary>
    public static SceneObject Build(float size, int side, DesertKingLook look)
    {
        const float height = 2.5f;
        var piece = new SceneObject("Hand of stone");
        piece.Transform.LocalScale = new(size / height);
        piece.Add<StaticObjectsContainer>();
        piece.Solid("Hull 0,-0.9 0.42,0.36 0,-0.2 0.34,0.3 0,0.62 0.28,0.22", default, Vector3.One, look.Stone);
        piece.Solid("Cylinder 10", new(0, 0.22f, 0), new(0.84f, 0.24f, 0.7f), look.Trim);
        AddHand(piece.Part("Hand", new(0, 0.6f, 0)), side, look.Stone);
        return piece;
    }

    private static void AddHand(SceneObject hand, int side, Material stone)
    {
        hand.Solid(Palm, default, Vector3.One, stone);
        foreach (var (i, length) in Lengths.Index())
            hand.Solid(Finger, new(side * (0.39f - 0.26f * i), 0.9f - 0.05f * Math.Abs(i - 1.5f), 0), new(1, length, 1), stone, new(0, 0, side * (9 * i - 13.5f)));
        hand.Solid(Finger, new(-0.34f * side, 0.22f, -0.04f), new(1.1f, 0.84f, 1.1f), stone, new(0, 0, 50 * side));
    }
}
