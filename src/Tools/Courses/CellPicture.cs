using System.Numerics;
using Segno.Desktop;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>An image of a run, reduced to a grid of cells. Each cell has the average light of its pixels.</summary>
internal sealed class CellPicture(int columns, int rows, int pixelsOfCell)
{
    private static readonly float[] Light = [.. Enumerable.Range(0, 256).Select(static value => Contrast.Light(value / 255f))];

    private readonly byte[] pixels = new byte[columns * rows * pixelsOfCell * pixelsOfCell * 4];

    public (int Width, int Height) Size => (columns * pixelsOfCell, rows * pixelsOfCell);

    public HiddenGraphics Open() => new(Size.Width, Size.Height, isSmooth: false);

    /// <summary>Reads the last drawn frame.</summary>
    public void Read(HiddenGraphics graphics) => graphics.Read(null, pixels);

    /// <summary>Returns red, green and blue of each cell, 0 to 1, row by row. Only the `middle` columns in the centre are included.</summary>
    public Vector3[] Cells(int middle)
    {
        var cells = new Vector3[middle * rows];
        for (var y = 0; y < Size.Height; y++)
        for (var x = 0; x < middle * pixelsOfCell; x++)
        {
            var pixel = pixels.AsSpan((y * Size.Width + Left(middle) + x) * 4, 3);
            cells[y / pixelsOfCell * middle + x / pixelsOfCell] +=
                new Vector3(Light[pixel[0]], Light[pixel[1]], Light[pixel[2]]) / (pixelsOfCell * pixelsOfCell);
        }

        return cells;
    }

    /// <summary>Returns the scene path of the object that now covers the largest number of these cells, or "the sky".</summary>
    public string WhatIsAt(IEnumerable<int> cells, int middle)
    {
        var sight = new LineOfSight(World.FindAll<MeshRenderer>());
        return cells.Select(cell =>
            {
                var (x, y) = (Left(middle) + (cell % middle + 0.5f) * pixelsOfCell, Size.Height - (cell / middle + 0.5f) * pixelsOfCell);
                var (eye, way) = Camera.Main!.ScreenRay(new(x, y));
                return sight.Cast(eye, way, Camera.Main.Far)?.Collider.SceneObject.Path ?? "the sky";
            })
            .CountBy(static thing => thing).MaxBy(static thing => thing.Value).Key;
    }

    private int Left(int middle) => (columns - middle) * pixelsOfCell / 2;
}
