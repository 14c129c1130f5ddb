using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Flat figures out of layers of paper, as in a woodcut. Their front is at -z.</summary>
internal static class Cutout
{
    // The distance between two layers in world units. Far away, smaller distances flicker.
    private const float Layer = 0.12f;

    /// <summary>Adds flat shapes of one colour as a single mesh. Higher layers cover lower ones.</summary>
    public static SceneObject Cut(this SceneObject part, int layer, Material paint, params ReadOnlySpan<string> outlines) =>
        part.Solid("Sheets " + string.Join('|', outlines!), new(0, 0, -Layer * layer), Vector3.One, paint, new(-90, 0, 0));

    /// <summary>Returns a part that enlarges what stands on it, and looks to the left if `isMirrored` is true.</summary>
    public static SceneObject Sized(this SceneObject place, float size, bool isMirrored = false)
    {
        var part = place.Part("Size", default);
        // The layers keep their distance.
        part.Transform.LocalScale = new(isMirrored ? -size : size, size, 1);
        return part;
    }

    /// <summary>Returns a smooth closed outline through these points.</summary>
    public static string Loop(params ReadOnlySpan<Vector2> places)
    {
        var around = new Vector3[places.Length + 1];
        for (var i = 0; i < around.Length; i++) around[i] = new(places[i % places.Length], 0);
        return Ink.Shape(Ink.Round(around));
    }

    /// <summary>Returns the outline of a level band with round ends.</summary>
    /// <param name="half">Half the length of the band without its ends.</param>
    /// <param name="radius">Half the width of the band.</param>
    public static string Band(float half, float radius, float right = 0, float up = 0)
    {
        const int steps = 8;
        return Ink.Shape(Enumerable.Range(0, 2 * steps + 2).Select(i =>
        {
            var isLeft = i > steps;
            var (sin, cos) = MathF.SinCos(MathF.PI * ((isLeft ? i - 1f : i) / steps - 0.5f));
            return new Vector2(right + (isLeft ? -half : half) + radius * cos, up + radius * sin);
        }));
    }

    /// <summary>Returns the outline of a smooth stroke. The z value of a point is the width of the stroke there.</summary>
    public static string Line(params ReadOnlySpan<Vector3> spine) => Ink.Stroke(Ink.Round(spine));
}
