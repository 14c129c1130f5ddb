using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A distant bare tree whose branches close like the fingers of a hand. Its origin is on the ground.</summary>
internal static class GraspingTree
{
    private const string Trunk = "-5.4,-3 -2.2,0 -1.3,4 -1.7,8 -3.6,11.6 -3,13.4 0,14 3,13.4 3.7,11.4 1.9,8 1.7,4 2.4,0.4 5.6,-3";
    private const string Branch = "-0.5,0 -0.42,0.5 -0.52,0.86 -0.3,1.04 0.3,1.04 0.5,0.86 0.36,0.5 0.5,0";

    // The fingers: position at the palm, angle of the first joint, curve of the other joints, and length. `Away` is the distance behind the palm.
    private static readonly (float X, float Angle, float Curve, float Length, float Away)[] Fingers =
    [
        (-3, 56, -44, 5.8f, -2.4f), (-1.7f, 30, -18, 7, 2.6f), (0.1f, 2, -4, 7.4f, 2.8f), (1.8f, -26, 16, 7, 2.6f), (3, -54, 44, 6, -2.4f),
    ];

    /// <summary>Builds the tree. Its branches close at `grasps` and open at `lets`. In between, its eyes and its mouth light up.</summary>
    public static SceneObject Build(double grasps, double lets, float beat, Material wood, Material light)
    {
        const float open = 24, seconds = 0.45f;
        var piece = new SceneObject("Grasping tree");
        piece.Board(Trunk, default, 1, 1, 0.02f, wood);
        foreach (var side in new[] { -1, 1 })
            piece.Part("Eye", new(side * 1.35f, 11.6f, -0.1f)).Grows(grasps + beat, 0.2f).Swells(grasps + 2 * beat, beat, 2 * (int)((lets - grasps) / beat / 2), new(1, 0.7f, 1))
                .Board("-0.9,-0.3 0.9,-0.5 0.9,0.9", default, side, 1, 0.01f, light);
        piece.Part("Mouth", new(0, 9.4f, -0.1f)).Grows(grasps + 2 * beat, 0.3f).Swells(grasps + 3 * beat, beat, 2 * (int)((lets - grasps) / beat / 2), new(1, 1.5f, 1))
            .Board("-1.5,0.6 -0.8,0.2 -0.4,0.5 0,0.1 0.4,0.5 0.8,0.2 1.5,0.6 0.8,-0.7 0.4,-0.3 0,-0.8 -0.4,-0.3 -0.8,-0.7", default, 1, 1, 0.01f, light);
        foreach (var (x, angle, curve, length, away) in Fingers)
        {
            // The fingers are built closed, and stand open at first.
            var (joint, side) = (piece.Part("Finger", new(x, 12.6f, away), new(0, 0, angle)), MathF.Sign(angle));
            for (var i = 0; i < 3; i++)
            {
                var (reach, thick) = (length * (1 - 0.16f * i), 2.1f - 0.55f * i);
                if (i > 0) joint = joint.Part("Joint", new(0, length * (1.16f - 0.16f * i), 0), new(0, 0, curve));
                joint = joint.Part("Opens", default, new(0, 0, side * open)).Ticks(grasps, seconds, 1, new(0, 0, -side * open))
                    .Ticks(lets, seconds, 1, new(0, 0, side * open));
                joint.Board(Branch, default, thick, reach, 0.02f, wood);
                joint.Board("-0.3,0 0.3,0 0.9,2.6", new(0, 0.5f * reach, 0), -side, 1, 0.02f, wood);
            }
        }

        return piece;
    }
}
