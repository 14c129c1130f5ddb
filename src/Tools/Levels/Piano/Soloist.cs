using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Outlines of the tiny pianist, who looks to the right and is 2 units high. The origin is on the floor below her.</summary>
internal static class Soloist
{
    // The usual skirt, from the left side of the waist to the right one.
    private static readonly Vector2[] Skirt = [new(-0.15f, 1), new(-0.3f, 0.62f), new(-0.58f, 0.32f), new(0.58f, 0.32f), new(0.3f, 0.62f), new(0.15f, 1)];

    /// <summary>The dress, the head and the bun of the pianist while she plays.</summary>
    public static readonly string[] Pianist =
    [
        Ink.Shape(new(-0.34f, 0.74f, 0), new(-0.26f, 1.3f, 0), new(-0.1f, 1.46f, 0), new(0.08f, 1.34f, 0), new(0.16f, 1.2f, 0), new(0.6f, 1.04f, 0),
            new(0.62f, 0.92f, 0), new(0.1f, 0.98f, 0), new(0.14f, 0.78f, 0), new(0.46f, 0.72f, 0), new(0.52f, 0.06f, 0), new(0.3f, 0, 0), new(-0.62f, 0, 0)),
        .. Head,
    ];

    /// <summary>The case and the lid of her grand piano.</summary>
    public static readonly string[] Piano =
    [
        "0.62,0.88 0.62,0.66 0.8,0.6 0.8,0 0.92,0 0.96,0.6 2.5,0.6 2.56,0 2.66,0 2.74,0.62 2.74,1 0.9,1 0.86,0.88",
        "0.96,1.08 2.74,1.08 2.4,1.5 2,1.72 1.7,2.16 1.36,2.3",
    ];

    /// <summary>The pianist on one leg, with her arms stretched out to both sides.</summary>
    public static readonly string[] Balancing = Pose(Skirt,
        [new(-0.14f, 1.4f), new(-0.5f, 1.42f), new(-0.95f, 1.62f)], [new(0.14f, 1.4f), new(0.5f, 1.42f), new(0.95f, 1.62f)],
        [new(-0.1f, 0.42f), new(-0.5f, 0.4f), new(-0.86f, 0.54f)], [new(0.02f, 0.5f), new(0.02f, 0.25f), new(0.04f, 0.05f)]);

    /// <summary>The pianist on one leg. She leans forward and stretches out a hand.</summary>
    public static readonly string[] Reaching = Pose(Skirt,
        [new(-0.12f, 1.4f), new(-0.45f, 1.25f), new(-0.72f, 1.05f)], [new(0.14f, 1.4f), new(0.5f, 1.45f), new(0.88f, 1.58f)],
        [new(-0.1f, 0.42f), new(-0.4f, 0.34f), new(-0.76f, 0.46f)], [new(0.02f, 0.5f), new(0.02f, 0.25f), new(0.04f, 0.05f)]);

    /// <summary>The pianist with both arms up.</summary>
    public static readonly string[] Cheering = Pose(Skirt,
        [new(-0.14f, 1.4f), new(-0.44f, 1.72f), new(-0.6f, 2.2f)], [new(0.14f, 1.4f), new(0.44f, 1.72f), new(0.6f, 2.2f)],
        [new(-0.14f, 0.5f), new(-0.15f, 0.25f), new(-0.16f, 0.05f)], [new(0.14f, 0.5f), new(0.15f, 0.25f), new(0.16f, 0.05f)]);

    /// <summary>The pianist in a wide leap.</summary>
    public static readonly string[] Leaping = Pose(
        [new(-0.15f, 1), new(-0.46f, 0.78f), new(-0.78f, 0.46f), new(-0.2f, 0.34f), new(0.2f, 0.34f), new(0.78f, 0.38f), new(0.46f, 0.78f), new(0.15f, 1)],
        [new(-0.14f, 1.4f), new(-0.5f, 1.6f), new(-0.7f, 2)], [new(0.14f, 1.4f), new(0.5f, 1.6f), new(0.8f, 1.95f)],
        [new(-0.3f, 0.55f), new(-0.75f, 0.6f), new(-1.25f, 0.76f)], [new(0.3f, 0.55f), new(0.75f, 0.56f), new(1.25f, 0.38f)]);

    /// <summary>The pianist slides on her skirt, with her legs forward and her arms up.</summary>
    public static readonly string[] Sliding = Pose(
        [new(-0.15f, 1), new(-0.42f, 0.74f), new(-0.62f, 0.42f), new(0.3f, 0.42f), new(0.8f, 0.46f), new(0.72f, 0.86f), new(0.15f, 1)],
        [new(-0.14f, 1.4f), new(-0.5f, 1.6f), new(-0.78f, 1.95f)], [new(0.14f, 1.4f), new(0.42f, 1.7f), new(0.5f, 2.15f)],
        [new(0.5f, 0.56f), new(0.9f, 0.54f), new(1.36f, 0.58f)], [new(0.5f, 0.74f), new(0.9f, 0.76f), new(1.3f, 0.9f)]);

    /// <summary>The pianist hangs by her hands, which are 2.3 units above the origin.</summary>
    public static readonly string[] Hanging = Pose(
        [new(-0.15f, 1), new(-0.36f, 0.66f), new(-0.7f, 0.42f), new(0.42f, 0.26f), new(0.26f, 0.6f), new(0.15f, 1)],
        [new(-0.14f, 1.4f), new(-0.34f, 1.8f), new(-0.2f, 2.3f)], [new(0.14f, 1.4f), new(0.36f, 1.8f), new(0.2f, 2.3f)],
        [new(-0.12f, 0.44f), new(-0.2f, 0.2f), new(-0.44f, -0.06f)], [new(0.1f, 0.4f), new(0.08f, 0.12f), new(-0.1f, -0.16f)]);

    /// <summary>The pianist falls and reaches up with one hand.</summary>
    public static readonly string[] Falling = Pose(
        [new(-0.15f, 1), new(-0.5f, 0.7f), new(-0.74f, 0.3f), new(-0.3f, 0.42f), new(0.1f, 0.3f), new(0.64f, 0.42f), new(0.42f, 0.72f), new(0.15f, 1)],
        [new(-0.14f, 1.4f), new(-0.5f, 1.6f), new(-0.95f, 1.5f)], [new(0.14f, 1.4f), new(0.5f, 1.65f), new(0.74f, 2.1f)],
        [new(-0.2f, 0.5f), new(-0.34f, 0.22f), new(-0.74f, 0.08f)], [new(0.14f, 0.5f), new(0.22f, 0.16f), new(0.08f, -0.22f)]);

    // The head and the bun.
    private static string[] Head => [Oval(0.02f, 1.72f, 0.44f, 0.48f), Oval(-0.24f, 1.88f, 0.27f, 0.27f)];

    /// <summary>Draws the pianist on a page, in front of everything else.</summary>
    public static void AddSoloist(this SceneObject part, Material paint, params string[] pose) => part.DrawAll(8, paint, pose);

    /// <summary>Draws the pianist in two poses. The second one replaces the first one at `time`.</summary>
    public static void AddSoloist(this SceneObject part, Material paint, string[] before, double time, string[] after)
    {
        part.Shown(0, time).AddSoloist(paint, before);
        part.Shown(time).AddSoloist(paint, after);
    }

    // Returns the outlines of the standing pianist. Each limb is a chain of three joints, from the body to its tip.
    private static string[] Pose(Vector2[] skirt, params Vector2[][] limbs)
    {
        const float thick = 0.17f, thin = 0.11f;
        return
        [
            "-0.15,0.98 -0.2,1.38 -0.07,1.48 -0.07,1.6 0.09,1.6 0.09,1.48 0.2,1.38 0.15,0.98", Ink.Shape(skirt), .. Head,
            .. limbs.SelectMany(static limb => (string[])
            [
                Ink.Stroke(Ink.Round(new(limb[0], thick), new(limb[1], (thick + thin) / 2), new(limb[2], thin))),
                Oval(limb[2].X, limb[2].Y, thin, thin),
            ]),
        ];
    }
}
