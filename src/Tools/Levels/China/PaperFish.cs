using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A carp of lit paper, as long as a house, that swims along a path through the air.</summary>
internal static class PaperFish
{
    private const string Fin = "0,0.3 0.5,0.7 1.2,0.9 1.5,0.5 1.1,-0.1 0.5,-0.3 0,-0.3";

    // Breadths from the head to the tail.
    private static readonly float[] Breadths = [1.7f, 2.5f, 2.8f, 2.6f, 2.1f, 1.5f, 0.9f];

    /// <param name="apart">Seconds from one joint to the next.</param>
    /// <param name="strokes">When it beats its fins, two beats apart.</param>
    public static SceneObject Build(BezierPath path, float size, float apart, IReadOnlyList<double> strokes, float beat, Material patches, ChinaPaints paints)
    {
        var fish = new SceneObject("Paper fish");
        for (var i = 0; i < Breadths.Length; i++)
        {
            var breadth = Breadths[i];
            var joint = fish.Part("Joint", default).Follows(path, apart * i, 0.3f);
            joint.Transform.LocalScale = new(size);
            joint.Solid("Sphere 10", default, new(breadth, 1.14f * breadth, 2.5f), i % 3 == 1 ? patches : paints.Belly);
            joint.Solid("Torus 16", new(0, 0, -0.6f), new(1.06f * breadth, 0.24f, 1.2f * breadth), paints.Gold, new(90, 0, 0));
            if (i is 1 or 2 or 3) joint.Solid("Cone 4", new(0, 0.66f * breadth, -0.3f), new(0.16f, 1.3f, 1.5f), patches, new(-40, 0, 0));
            foreach (var side in new[] { -1, 1 })
            {
                if (i == 0)
                {
                    joint.Solid("Sphere 10", new(0.66f * side, 0.3f, 0.6f), new(0.6f), paints.Ivory);
                    joint.Solid("Sphere 8", new(0.8f * side, 0.34f, 0.72f), new(0.36f), paints.Dark);
                }

                if (i is not (1 or 6)) continue;
                // Those at the tail stand upright.
                var fin = joint.Part("Fin", new(i == 1 ? 1.1f * side : 0, i == 1 ? -0.5f : 0, i == 1 ? 0 : -0.8f),
                    i == 1 ? new(0, side > 0 ? 30 : 150, 0) : new(90 + 34 * side, 0, 90));
                fin.Part("Stroke", default)
                    .Turns(strokes, beat, new(0, 0, i == 1 ? 34 : 26))
                    .Solid("Plate " + Fin, default, i == 1 ? new(1, 0.1f, 0.9f) : new(1.9f, 0.1f, 1.7f), i == 1 ? patches : paints.Paper);
            }
        }

        return fish;
    }
}
