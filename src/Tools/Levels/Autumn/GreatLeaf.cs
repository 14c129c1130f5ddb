using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge maple leaf that lies on the ground. The wind lifts both halves to the beat.</summary>
internal static class GreatLeaf
{
    /// <summary>The outline of a maple leaf. The stalk points to -y.</summary>
    public const string Outline = "0.03,-1 0.06,-0.5 0.45,-0.62 0.4,-0.42 0.98,-0.2 0.78,-0.04 0.9,0.34 0.6,0.26 0.52,0.4 0.27,0.14 0.38,0.66 0.2,0.6 0,1 " +
        "-0.2,0.6 -0.38,0.66 -0.27,0.14 -0.52,0.4 -0.6,0.26 -0.9,0.34 -0.78,-0.04 -0.98,-0.2 -0.4,-0.42 -0.45,-0.62 -0.06,-0.5 -0.03,-1";

    /// <summary>The right half of the outline, without the stalk.</summary>
    public const string Half = "0,-0.7 0.06,-0.5 0.45,-0.62 0.4,-0.42 0.98,-0.2 0.78,-0.04 0.9,0.34 0.6,0.26 0.52,0.4 0.27,0.14 0.38,0.66 0.2,0.6 0,1";

    // How far the halves stand up on average, and how far they swing, in degrees.
    private const float Lift = 9, Swing = 6;

    private static readonly Vector2[] Tips = [new(0.4f, -0.52f), new(0.86f, -0.16f), new(0.76f, 0.26f), new(0.3f, 0.54f)];

    /// <param name="from">The time at which the leaf begins to move. It keeps moving until about `to`.</param>
    public static SceneObject Build(double from, double to, float beat, float size, Material leaf, Material light, Material veins)
    {
        var piece = new SceneObject("Great leaf");
        foreach (var side in new[] { -1, 1 })
        {
            var half = piece.Part("Half", new(0, 0.2f, 0), new(0, 0, side * Lift)).Sways(from, beat, (int)((to - from) / beat), new(0, 0, side * Swing));
            half.Add<StaticObjectsContainer>();
            half.Solid("Plate " + Half, default, new(side * size, 0.08f, size), side < 0 ? leaf : light);
            foreach (var tip in Tips)
                half.Solid("Plate " + Ink.Stroke(new(0, -0.5f, 0.05f), new(tip, 0.015f)), new(0, 0.07f, 0), new(side * size, 0.03f, size), veins);
        }

        piece.Solid("Plate " + Ink.Stroke(new(0.1f, -1.25f, 0.07f), new(0, -0.7f, 0.06f), new(0, 0.9f, 0.02f)), new(0, 0.3f, 0), new(size, 0.05f, size), veins);
        return piece;
    }
}
