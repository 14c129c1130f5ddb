/*
 * Builds the stitches of a path piece as one mesh described in text: `Sew` derives their number
 * from the length, and `Outlines` places them in mirrored pairs.
 */
using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A row of white stitches along both edges of a knitted path.</summary>
internal static class Stitches
{
    /// <summary>Adds the stitches to a piece of the path, whose scale is its size.</summary>
    public static void Sew(this SceneObject piece, Material yarn)
    {
        const float apart = 1.15f, above = 0.015f;
        var size = piece.Transform.LocalScale;
        var count = (int)MathF.Round(size.Z / apart);
        // Positions are shares of the piece's size, hence the division. Pieces up to 0.575 long
        // round to zero stitches.
        if (count > 0) piece.Solid("Sheets " + Outlines(count, size.X), new(0, 0.5f + above / size.Y, 0), Vector3.One, yarn);
    }

    private static string Outlines(int count, float width)
    {
        const float margin = 0.26f, thickness = 0.13f, share = 0.6f;
        // Dividing by the width keeps margin and thickness constant: at width 4, stitches run from
        // 0.4025 to 0.435.
        var outer = 0.5f - margin / width;
        var inner = 0.5f - (margin + thickness) / width;
        return string.Join('|', Enumerable.Range(0, count).SelectMany(i =>
        {
            // Centres each stitch in its slot: of two, the first spans -0.4 to -0.1.
            var from = (i + 0.5f - share / 2) / count - 0.5f;
            var to = (i + 0.5f + share / 2) / count - 0.5f;
            return new[] { Rectangle(inner, outer, from, to), Rectangle(-outer, -inner, from, to) };
        }));
    }

    /// <summary>
    /// A decimal comma would clash with the separators, hence the invariant culture.
    /// </summary>
    private static string Rectangle(float left, float right, float near, float far) =>
        string.Create(CultureInfo.InvariantCulture, $"{left:0.###},{near:0.###} {right:0.###},{near:0.###} {right:0.###},{far:0.###} {left:0.###},{far:0.###}");
}
