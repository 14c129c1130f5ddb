using System.Numerics;

namespace Segno.Tools;

/// <summary>Finds the lines on which a grid of heights has a given height.</summary>
internal static class ContourLines
{
    /// <summary>Returns the lines. The unit is the distance between two points of the grid.</summary>
    public static IEnumerable<List<Vector2>> Trace(float[,] heights, float height)
    {
        var sides = Cross(heights, height);
        var ends = sides.SelectMany(static side => new[] { (End: side.From, Side: side), (End: side.To, Side: side) })
            .ToLookup(static end => end.End, static end => end.Side);
        var left = sides.ToHashSet();
        while (left.Count > 0)
        {
            var first = left.First();
            left.Remove(first);
            List<Vector2> line = [first.From, first.To];
            while (ends[line[^1]].FirstOrDefault(left.Contains) is var next && next != default)
            {
                left.Remove(next);
                line.Add(next.From == line[^1] ? next.To : next.From);
            }

            yield return line;
        }
    }

    // Returns the short parts of the lines. Each part crosses a triangle of the grid.
    private static List<(Vector2 From, Vector2 To)> Cross(float[,] heights, float height)
    {
        List<(Vector2, Vector2)> result = [];
        for (var y = 0; y < heights.GetLength(1) - 1; y++)
            for (var x = 0; x < heights.GetLength(0) - 1; x++)
            {
                Add((x, y), (x + 1, y), (x + 1, y + 1));
                Add((x, y), (x + 1, y + 1), (x, y + 1));
            }

        return result;

        void Add(params (int X, int Y)[] triangle)
        {
            Vector2[] ends = [.. triangle.Select((from, i) => (From: from, To: triangle[(i + 1) % 3]))
                .Where(side => At(side.From) > height != At(side.To) > height)
                // Two triangles share a side. The order of its corners is the same for both, so that their lines meet exactly.
                .Select(side => side.From.CompareTo(side.To) < 0 ? Between(side.From, side.To) : Between(side.To, side.From))];
            if (ends.Length == 2 && ends[0] != ends[1]) result.Add((ends[0], ends[1]));
        }

        Vector2 Between((int X, int Y) from, (int X, int Y) to) =>
            Vector2.Lerp(new(from.X, from.Y), new(to.X, to.Y), (height - At(from)) / (At(to) - At(from)));

        float At((int X, int Y) place) => heights[place.X, place.Y];
    }
}
