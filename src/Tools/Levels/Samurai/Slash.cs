using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A straight cut through a whole picture.</summary>
/// <param name="Time">The time in seconds. In the list of a picture's cuts, it is a bar of the song.</param>
/// <param name="Through">A point of the cut, in units of the page.</param>
/// <param name="Angle">The direction of the cut in degrees, counterclockwise from the right.</param>
/// <param name="Slip">How far the upper half slides along the cut.</param>
/// <param name="Gap">How far each half moves away from the cut.</param>
internal sealed record Slash(double Time, Vector2 Through, float Angle, float Slip, float Gap = 0)
{
    /// <summary>The direction of the cut.</summary>
    public Vector2 Along
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Angle * Maths.Radians);
            return new(cos, sin);
        }
    }

    /// <summary>The direction from the cut to the upper half.</summary>
    public Vector2 Across => new(-Along.Y, Along.X);

    /// <summary>Returns the offset by which a half moves. `side` is 1 for the upper half and -1 for the lower one.</summary>
    public Vector3 Offset(int side) => new((side > 0 ? Slip : 0) * Along + side * Gap * Across, 0);

    /// <summary>Returns the parts of a shape that lie on one side of the cut. A concave shape can have several.</summary>
    public IEnumerable<Vector2[]> Cut(Vector2[] shape, int side)
    {
        // Parts smaller than `least` are errors of rounding. The halves overlap slightly, so that no line is visible between them.
        const float least = 0.02f, overlap = 0.05f;
        var heights = shape.Select(corner => side * Vector2.Dot(corner - Through, Across) + overlap).ToArray();
        if (heights.All(static height => height >= 0)) return [shape];
        if (heights.All(static height => height <= 0)) return [];

        // The outline enters and leaves this side of the cut in turn. Each chain begins where it enters and ends where it leaves.
        var chains = new List<List<Vector2>>();
        var first = Enumerable.Range(0, shape.Length).First(i => heights[i] < 0 && heights[(i + 1) % shape.Length] >= 0);
        for (var n = 0; n < shape.Length; n++)
        {
            var (i, next) = ((first + n) % shape.Length, (first + n + 1) % shape.Length);
            var (from, to) = (heights[i], heights[next]);
            if (from < 0 != to < 0)
            {
                if (from < 0) chains.Add([]);
                chains[^1].Add(Vector2.Lerp(shape[i], shape[next], from / (from - to)));
            }

            if (to >= 0) chains[^1].Add(shape[next]);
        }

        return Join(chains).Where(static part => Math.Abs(Area(part)) > least);
    }

    // Joins chains whose ends are neighbours on the cut, so that they become closed shapes.
    private IEnumerable<Vector2[]> Join(List<List<Vector2>> chains)
    {
        var along = Along;
        var ends = chains.SelectMany((chain, i) => new[] { (Chain: i, IsStart: true, Place: Vector2.Dot(chain[0], along)),
            (Chain: i, IsStart: false, Place: Vector2.Dot(chain[^1], along)) }).OrderBy(static end => end.Place).ToArray();
        var left = new SortedSet<int>(Enumerable.Range(0, chains.Count));
        while (left.Count > 0)
        {
            var (part, chain) = (new List<Vector2>(), left.Min);
            while (left.Remove(chain))
            {
                part.AddRange(chains[chain]);
                var end = Array.FindIndex(ends, end => end.Chain == chain && !end.IsStart);
                chain = ends[end ^ 1].Chain;
            }

            yield return [.. part];
        }
    }

    private static float Area(Vector2[] corners)
    {
        var area = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            area += (from.X * to.Y - from.Y * to.X) / 2;
        }

        return area;
    }
}
