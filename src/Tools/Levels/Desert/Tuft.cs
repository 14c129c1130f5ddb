using System.Globalization;
using System.Numerics;

namespace Segno.Tools;

/// <summary>The outlines of combed hair between two edges.</summary>
internal sealed class Tuft
{
    // The number of points of each edge.
    private const int Steps = 48;

    // The width of a furrow, as a share of the distance between two furrows.
    private const float Share = 0.3f;

    private readonly Vector3[] left, right;
    private readonly int locks;
    private readonly float tips;

    private Tuft(Vector3[] left, Vector3[] right, int locks, float tips) => (this.left, this.right, this.locks, this.tips) = (left, right, locks, tips);

    /// <summary>Returns the hair between two curves "x,y x,y ...", which lead from the roots to the tips.</summary>
    public static Tuft Between(string left, string right, int locks, float tips) =>
        new(Outlines.Curve([.. Read(left)]), Outlines.Curve([.. Read(right)]), locks, tips);

    /// <summary>Returns the hair along a curve "x,y,width x,y,width ...", which leads from the roots to the tips.</summary>
    public static Tuft Along(string spine, int locks, float tips)
    {
        var way = Outlines.Curve([.. Read(spine)]);
        return new(Edge(way, 1), Edge(way, -1), locks, tips);
    }

    public string Outline()
    {
        var sides = Enumerable.Range(0, Steps + 1).Select(i => (1 - tips) * i / Steps).ToArray();
        List<Vector2> corners = [.. sides.Select(along => Place(0, along))];
        if (tips > 0)
            for (var i = 0; i < locks; i++)
            {
                if (i > 0) corners.Add(Place((float)i / locks, 1 - tips));
                corners.Add(Place((i + 0.5f) / locks, 1 - 0.3f * tips * (i % 2)));
            }

        corners.AddRange(sides.Reverse().Select(along => Place(1, along)));
        return Outlines.Thin(Ink.Shape(corners));
    }

    /// <summary>Returns the outlines of the furrows between the locks.</summary>
    public IEnumerable<string> Furrows() => Enumerable.Range(1, locks - 1).Select(Furrow);

    private string Furrow(int number)
    {
        var (start, end) = (0.03f + 0.05f * (number * 3 % 4), 1 - tips - 0.03f * (number * 5 % 3));
        List<Vector2> corners = [];
        foreach (var side in Pages.Sides)
            for (var step = 0; step <= Steps; step++)
            {
                var along = float.Lerp(start, end, (float)(side < 0 ? step : Steps - step) / Steps);
                // Both ends are pointed.
                var width = Math.Clamp(Math.Min((along - start) / 0.12f, (end - along) / 0.3f), 0, 1);
                corners.Add(Place((number + side * Share * width / 2) / locks, along));
            }

        return Outlines.Thin(Ink.Shape(corners));
    }

    // Returns a point of the hair. `across` is 0 at the left edge and 1 at the right one, and `along` is 0 at the roots and 1 at the tips.
    private Vector2 Place(float across, float along) => Vector2.Lerp(On(left, along), On(right, along), across);

    private static Vector2 On(Vector3[] edge, float along)
    {
        var place = along * (edge.Length - 1);
        var i = Math.Min((int)place, edge.Length - 2);
        var point = Vector3.Lerp(edge[i], edge[i + 1], place - i);
        return new(point.X, point.Y);
    }

    private static Vector3[] Edge(Vector3[] way, int side) => [.. way.Select((place, i) =>
    {
        var along = way[Math.Min(i + 2, way.Length - 1)] - way[Math.Max(i - 2, 0)];
        return place + side * place.Z / 2 * Vector3.Normalize(new(-along.Y, along.X, 0));
    })];

    /// <summary>Returns the points "x,y x,y ..." or "x,y,width x,y,width ...".</summary>
    public static IEnumerable<Vector3> Read(string curve) => curve.Split(' ').Select(static place =>
    {
        var numbers = Array.ConvertAll(place.Split(','), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new Vector3(numbers[0], numbers[1], numbers.Length > 2 ? numbers[2] : 0);
    });
}
