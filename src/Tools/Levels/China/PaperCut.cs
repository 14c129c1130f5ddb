using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Draws papercuts, which short texts describe.</summary>
internal static class PaperCut
{
    // Width of the border around a shape.
    private const float Border = 0.5f;

    /// <summary>
    /// Adds the shapes of a drawing. Each shape begins with the letter of its colour: `p` is paper, `h` is a hole in the paper, `w` is white, and `k` is
    /// black. The points "x,y x,y" follow, which a smooth edge connects. The point after a semicolon is a sharp corner. The points "x,y,width" after a tilde
    /// are the middle line of a stroke. The shape after an equals sign is larger by a border. The points "x,y,radius" after an `o` are circles. A shape
    /// covers earlier shapes of other colours.
    /// </summary>
    public static SceneObject Cut(this SceneObject part, string drawing, CutColors colors, int layer = 0)
    {
        var last = drawing[0];
        foreach (var shape in Regex.Split(drawing, "(?=[phwk])").Where(static shape => shape.Length > 0))
        {
            if (shape[0] != last) layer++;
            last = shape[0];
            var paint = last switch { 'p' => colors.Paper, 'h' => colors.Hole, 'w' => colors.White, _ => colors.Black };
            if (shape[1] == 'o')
                foreach (var circle in Places(shape[2..])) part.Draw(layer, paint, Outlines.Circle(new(circle.X, circle.Y), circle.Z));
            else part.Draw(layer, paint, shape[1] switch
            {
                '~' => Ink.Stroke(Read(shape[2..])),
                '=' => Ink.Shape(Widen(Edge(shape[2..]))),
                _ => Ink.Shape(Edge(shape[1..])),
            });
        }

        return part;
    }

    /// <summary>Adds a drawing and its mirror image.</summary>
    public static void CutTwice(this SceneObject part, string half, CutColors colors)
    {
        foreach (var side in new[] { 1, -1 }) part.Sized(side).Cut(half, colors);
    }

    /// <summary>Returns a smooth curve through the points "x,y x,y" or "x,y,width x,y,width".</summary>
    public static Vector3[] Read(string points) => Bend(Places(points));

    /// <summary>Returns the outline of a closed shape "x,y x,y". The point after a semicolon is a sharp corner.</summary>
    public static string Shape(string points) => Ink.Shape(Edge(points));

    // Returns a smooth curve through some points. A curve through two points is a straight line.
    private static Vector3[] Bend(Vector3[] places)
    {
        // Drawings as large as the screen need shorter steps than `Ink.Round` makes.
        const int keep = 3;
        return places.Length == 2 ? places : [.. Outlines.Curve(places).SkipLast(1).Where((_, i) => i % keep == 0), places[^1]];
    }

    // Returns the closed edge of a shape. Smooth curves connect the sharp corners, which follow semicolons.
    private static Vector3[] Edge(string points)
    {
        var curves = points.Split(';').Select(Places).ToList();
        return [.. curves.SelectMany((curve, i) => Bend([.. curve, curves[(i + 1) % curves.Count][0]]))];
    }

    // Moves the corners of a shape outwards. The corners are in clockwise order.
    private static Vector3[] Widen(Vector3[] edge)
    {
        Vector3[] corners = [.. edge.Where((corner, i) => Vector3.Distance(corner, edge[(i + 1) % edge.Length]) > 0.01f)];
        return [.. corners.Select((corner, i) =>
        {
            var along = Vector3.Normalize(corners[(i + 1) % corners.Length] - corners[(i + corners.Length - 1) % corners.Length]);
            return corner + Border * new Vector3(-along.Y, along.X, 0);
        })];
    }

    /// <summary>Reads the points "x,y x,y" or "x,y,width x,y,width".</summary>
    public static Vector3[] Places(string points) =>
        [.. points.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries).Select(static point =>
        {
            var numbers = point.Split(',').Select(static number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
            return new Vector3(numbers[0], numbers[1], numbers is [_, _, var width] ? width : 0);
        })];
}
