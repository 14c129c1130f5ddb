using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The curved runner of a rocking horse.</summary>
internal static class Runner
{
    /// <summary>Adds a runner. The point on which it rocks is the origin.</summary>
    /// <param name="half">Half the angle of the curve in degrees.</param>
    public static void Draw(SceneObject part, int layer, Material paint, float half, float radius, float width) =>
        part.DrawCurved(layer, paint, Ink.Stroke([.. Enumerable.Range(-24, 49).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * half / 24 * Maths.Radians);
            return new Vector3(radius * sin, radius * (1 - cos) + 0.4f, width);
        })]));
}
