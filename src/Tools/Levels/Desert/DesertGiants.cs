using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Parts, shadows and silhouettes of giant kings.</summary>
internal static class DesertGiants
{
    /// <summary>Builds the shadow of a king, which lies on the ground and is about `length` units long.</summary>
    public static SceneObject Shadow(float length, Material shadow)
    {
        var piece = new SceneObject("Shadow of a king");
        piece.Solid("Plate -0.08,0 0.08,0 0.1,0.5 0.15,0.72 0.1,0.78 0.04,0.79 0.07,0.82 0.08,0.89 0.07,0.91 0.1,1 0.035,0.955 0,1.02 -0.035,0.955 -0.1,1 -0.07,0.91 "
            + "-0.08,0.89 -0.07,0.82 -0.04,0.79 -0.1,0.78 -0.15,0.72 -0.1,0.5", default, new(length, 0.01f, length), shadow);
        return piece;
    }

    /// <summary>Builds the foot and the very tall leg of a king.</summary>
    /// <param name="side">The foot: -1 is the left one, 1 the right one.</param>
    public static SceneObject Foot(int side, Material skin, Material lit, Material gold)
    {
        const string leg = "Turned 0,0.5 1.5,0.5 1.35,3.4 1.9,7 3.1,12 3.3,15 2.7,20 2.9,24 0,24";
        var piece = new SceneObject("Foot of a king");
        piece.Sheet("-1.9,-3 1.9,-3 2.3,0 2.9,4.4 1.4,5.8 -1.4,5.8 -2.9,4.4 -2.3,0", default, 1, 0.6f, gold);
        piece.Solid("Crystal 8", new(0, 1.3f, 1.6f), new(4.6f, 3, 8.4f), skin);
        foreach (var toe in new[] { -1.5f, -0.5f, 0.5f, 1.5f })
            piece.Solid("Sphere 8", new(1.05f * toe, 1, 5 - 0.5f * Math.Abs(toe)), new(1.15f, 1, 1.7f), skin);
        piece.Solid("Cube", new(0, 1.9f, 2.4f), new(4.4f, 0.6f, 0.9f), gold);
        piece.Solid(leg, default, Vector3.One, skin);
        piece.Solid(leg, new(0.42f, -0.05f, 0.3f), Vector3.One, lit);
        foreach (var (height, width) in new[] { (3.2f, 3.5f), (4.3f, 3.8f), (10.4f, 6.2f) }) piece.Solid("Cylinder 16", new(0, height, 0), new(width, 0.6f, width), gold);
        // The lower end of his robe.
        piece.Solid("Turned 0,21 5.6,20 4.6,46 0,46", new(-1.2f * side, 0, 0), Vector3.One, skin);
        piece.Solid("Turned 5.2,19.6 5.8,19.6 5.7,21.6 5.2,21.6", new(-1.2f * side, 0, 0), Vector3.One, gold);
        return piece;
    }

    /// <summary>Builds the silhouette of a king on a throne, `size` units tall, that looks to the right.</summary>
    public static SceneObject Throned(float size, Material shadow)
    {
        var piece = new SceneObject("Throned");
        piece.Board("-0.3,0 0.36,0 0.36,0.05 0.24,0.09 0.2,0.16 0.21,0.36 0.24,0.42 0.22,0.48 0.12,0.5 0.14,0.62 0.12,0.71 0.04,0.76 0.08,0.76 0.09,0.81 0.11,0.82 "
            + "0.08,0.87 0.11,0.97 0.05,0.92 0.01,1 -0.03,0.92 -0.08,0.95 -0.06,0.85 -0.05,0.77 -0.13,0.71 -0.15,0.5 -0.2,0.5 -0.2,0.66 -0.3,0.66",
            default, size, size, 0.05f, shadow);
        return piece;
    }

    /// <summary>Builds the silhouette of a king, about `size` units tall, that faces right and moves his legs. Each step takes `step` seconds.</summary>
    public static SceneObject Walker(float size, double from, float step, int steps, Material shadow)
    {
        var piece = new SceneObject("Walker");
        var body = piece.Part("Body", default).Floats(from, step / 2, 2 * steps, new(0, 0.02f * size, 0));
        Cut(body, "-0.07,0.44 0.07,0.44 0.08,0.6 0.1,0.71 0.05,0.79 0.04,0.82 0.09,0.83 0.1,0.87 0.13,0.885 0.095,0.93 0.13,1.04 0.05,0.98 0.02,1.06 "
            + "-0.02,0.98 -0.07,1.03 -0.05,0.9 -0.03,0.82 -0.08,0.76 -0.09,0.6");
        Cut(body, "-0.08,0.52 0.08,0.52 0.13,0.33 -0.13,0.33");
        foreach (var side in new[] { -1, 1 })
        {
            Cut(body.Part("Leg", new(0, 0.46f * size, 0)).Sways(from, step, steps, new(0, 0, 21 * side)),
                "-0.05,0 0.05,0 0.04,-0.24 0.035,-0.42 0.11,-0.43 0.11,-0.47 -0.035,-0.47 -0.045,-0.24");
            var arm = body.Part("Arm", new(0.01f * size, 0.74f * size, 0)).Sways(from, step, steps, new(0, 0, -15 * side));
            Cut(arm, "-0.03,0.02 0.035,0.02 0.04,-0.16 0.1,-0.28 0.07,-0.31 -0.015,-0.18");
            if (side > 0) Cut(arm.Part("Staff", new(0.09f * size, -0.29f * size, 0), new(0, 0, 4)),
                "-0.01,-0.42 0.01,-0.42 0.01,0.5 0.04,0.54 0,0.6 -0.04,0.54 -0.01,0.5");
        }

        return piece;

        void Cut(SceneObject part, string outline) => part.Board(outline, default, size, size, 0.05f, shadow);
    }
}
