using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A ball of wool.</summary>
internal static class WoolBall
{
    /// <summary>Builds a ball with its middle at the origin. Its strands lie in three bundles, which cross each other.</summary>
    /// <param name="yarn">The material of most strands. `stripe` is the material of one bundle.</param>
    public static SceneObject Build(float size, Material yarn, Material stripe)
    {
        const int strands = 5;
        const float apart = 17, thickness = 0.16f, proud = 1.05f;
        var ball = new SceneObject("Ball of wool");
        ball.Solid("Sphere 16", default, new(size), yarn);
        foreach (var (i, turn) in new Vector3[] { new(0, 0, 24), new(74, 0, 40), new(30, 0, 108) }.Index())
        {
            var bundle = ball.Part("Bundle", default, turn);
            for (var strand = 0; strand < strands; strand++)
            {
                var (sin, cos) = MathF.SinCos(apart * (strand - strands / 2) * Maths.Radians);
                var width = proud * size * cos;
                bundle.Solid("Torus 20", new(0, size * sin / 2, 0), new(width, 4 * thickness * size, width), i == 1 && strand % 2 == 0 ? stripe : yarn);
            }
        }

        return ball;
    }
}
