using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Draws the pelican's striped nightcap. It hangs down while the pelican sleeps, and stands on end when the pelican wakes up.</summary>
internal static class Nightcap
{
    // The parts of the cap's length that have another colour.
    private static readonly (float From, float To)[] Stripes = [(0.3f, 0.46f), (0.62f, 0.78f)];

    /// <summary>Adds a cap along a curve from the middle of its edge to its tip. The z value of a point is the width there. It needs 3 layers.</summary>
    public static void AddNightcap(this SceneObject part, DespacitoPaints paints, int layer, params ReadOnlySpan<Vector3> points)
    {
        var curve = Outlines.Curve(points);
        part.DrawCurved(layer, paints.Coral, Ink.Stroke(curve));
        foreach (var (from, to) in Stripes)
            part.DrawCurved(layer + 1, paints.Beak, Ink.Stroke(curve[(int)(from * curve.Length)..(int)(to * curve.Length)]));
        var (edge, tip) = (curve[0], curve[^1]);
        var aside = Vector3.Normalize(new(edge.Y - curve[1].Y, curve[1].X - edge.X, 0)) * (edge.Z / 2);
        var back = new Vector3(aside.Y, -aside.X, 0) * 0.24f;
        part.AddTube(layer + 2, Outlines.Curve(Thick(edge - aside - back), Thick(edge), Thick(edge + aside - back)), paints.CoralShade);
        part.DrawCurved(layer + 2, paints.Cream, Outlines.Oval(tip.X, tip.Y, 2 * tip.Z, 2 * tip.Z));

        Vector3 Thick(Vector3 point) => point with { Z = 0.18f * edge.Z };
    }
}
