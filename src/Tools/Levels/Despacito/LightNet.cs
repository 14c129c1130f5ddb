using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Draws the pattern of sunlight on the sea floor: dark cells on a bright plane.</summary>
internal static class LightNet
{
    private const float Width = 9;
    private const float Depth = 7.6f;

    // The number of cells after which the pattern repeats, in both directions.
    private const int Period = 4;

    /// <param name="middle">The middle of the pattern on the sea floor.</param>
    public static void Lay(SceneObject parent, Vector3 middle, float width, float length, Material dark)
    {
        var net = parent.Part("Net", middle);
        net.Add<StaticObjectsContainer>();
        var (columns, rows) = ((int)(width / Width / 2), (int)(length / Depth / 2));
        for (var row = -rows; row <= rows; row++)
            for (var column = -columns; column <= columns; column++)
                net.Solid("Sheet " + Cell(column & (Period - 1), row & (Period - 1)), Place(column, row), new(1, 0.01f, 1), dark).Name = "Cell";
    }

    private static Vector3 Place(int column, int row) => new((column + (row & 1) * 0.5f) * Width, 0.02f, row * Depth);

    // Returns the outline of a cell. Each corner lies between the centres of three neighbouring cells, so that the cells fit together.
    private static string Cell(int column, int row)
    {
        var odd = row & 1;
        (int Column, int Row)[] around = [(1, 0), (odd, 1), (odd - 1, 1), (-1, 0), (odd - 1, -1), (odd, -1)];
        var middle = Place(column, row);
        var neighbours = around.Select(next => Moved(column + next.Column, row + next.Row) - middle).ToArray();
        var own = Moved(column, row) - middle;
        var corners = neighbours.Select((next, i) => Vector3.Lerp((own + next + neighbours[(i + 1) % 6]) / 3, own, 0.055f)).ToArray();
        // Cutting each corner twice makes the cell rounder.
        for (var cut = 0; cut < 2; cut++)
            corners = [.. corners.SelectMany((corner, i) => new[] { Vector3.Lerp(corner, corners[(i + 1) % corners.Length], 0.2f),
                Vector3.Lerp(corner, corners[(i + 1) % corners.Length], 0.8f) })];
        return string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Z:0.##}")));
    }

    private static Vector3 Moved(int column, int row)
    {
        var number = (column & (Period - 1)) * Period + (row & (Period - 1));
        return Place(column, row) + new Vector3(5.6f * Any(number, 130) - 2.8f, 0, 4.8f * Any(number, 131) - 2.4f);
    }
}
