using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sheets of paper below the path: a drawing pad, a nautical chart, the cover of a pile of books, and the last sheet. Each lies at a height of its own.
internal sealed partial class PlayerGudieCourse
{
    private const float PadDrop = 4.4f, BooksHeight = 10, BooksDrop = 5.5f;

    // The time in seconds for which the line flies up to the books.
    private const double Flight = 1.35;

    private double PadEnd => course.Bar(11) + 0.21;
    private double Throw => course.Bar(25) + 0.42;
    private double BooksFrom => Throw + Flight;
    private double BooksEnd => course.Bar(30) - 0.4;

    // The depths at which a sheet ends, in world units.
    private float[] Edges => [.. new[] { PadEnd, BooksFrom, BooksEnd }.Select(CourseWay.Ahead)];

    private void LayFloors()
    {
        course.Floor(0, width: 3.2f, thickness: PathHeight, motion: FillIn);
        course.Floor(PadEnd, drop: PadDrop);
        course.Raise(HumpFrom, HumpTo, (HumpFrom + 0.65, HumpHeight), (HumpTo - 0.6, HumpHeight), (HumpTo, 0));
        course.Jump(Throw, Flight, height: 4.5f, climb: BooksHeight);
        course.Floor(BooksEnd, drop: BooksDrop);
        course.SideMotion = FillIn;
    }

    private float PaperAt(float depth) => course.FloorAt(depth / CourseWay.Ahead(1)).Height - PathHeight;

    // Keeps objects away from the edges of the sheets.
    private void KeepEdgesFree()
    {
        const float room = 4, reach = 110;
        foreach (var edge in Edges)
        {
            var middle = course.Way.At(edge / CourseWay.Ahead(1)).X;
            for (var x = -reach; x <= reach; x += room) course.KeepFree(new(middle + x, 0, edge), room, 0);
        }
    }

    // Returns the largest radius up to `radius` with which a flat shape ends at the edge of its sheet.
    private float FitSheet(Vector3 place, float radius) => Math.Min(radius, Edges.Min(edge => MathF.Abs(edge - place.Z)) - Beach);

    private void RuleTheSheets()
    {
        const float square = 4, reach = 200, stretch = 60, above = 0.018f;
        var grid = new SceneObject("Grid");
        grid.Add<StaticObjectsContainer>();
        float[] ends = [-stretch, .. Edges, CourseWay.Ahead(course.Song.End + 10)];
        for (var sheet = 1; sheet < ends.Length; sheet++)
        {
            var (from, to) = (ends[sheet - 1], ends[sheet]);
            var height = PaperAt(from + 0.1f) + above;
            for (var z = MathF.Ceiling(from / square) * square; z < to; z += square)
                grid.Solid("Plane", new(MiddleAt(z), height, z), new(reach, 1, Thickness(z)), paints.Grid);
            for (var z = from; z < to; z += stretch)
            {
                var length = Math.Min(stretch, to - z);
                for (var x = -reach / 2; x <= reach / 2; x += square)
                    grid.Solid("Plane", new(MiddleAt(z) + x, height, z + length / 2), new(Thickness(x), 1, length), paints.Grid);
            }
        }

        course.Put(grid, course.On(0).Straight with { Place = default });

        static float Thickness(float place) => place % (5 * square) == 0 ? 0.16f : 0.06f;

        // Returns the middle of the grid, which follows the path in whole squares.
        float MiddleAt(float z) => MathF.Round(course.Way.At(Math.Clamp(z / CourseWay.Ahead(1), 0, course.Song.End)).X / 60) * 60;
    }

    // The rings that bind the drawing pad at its far end.
    private void BindPad()
    {
        const float apart = 4, reach = 100, radius = 1.1f, margin = 2.4f;
        var (place, height) = (course.Way.At(PadEnd), -PathHeight);
        var piece = new SceneObject("Binding");
        // After the fall, the binding would be between camera and path.
        var binding = piece.Part("Opens", default).Leaves(PadEnd + 0.5, new(0, -14, 0), 0.5f).Part("Rings", default);
        binding.Add<StaticObjectsContainer>();
        binding.Solid("Cube", new(0, 0.03f, -margin / 2), new(2 * reach, 0.06f, margin), paints.White);
        for (var x = -reach; x <= reach; x += apart)
        {
            if (MathF.Abs(x) < 4) continue;
            binding.Solid("Prism 6", new(x, 0.07f, -0.65f * margin), new(0.7f, 0.02f, 0.7f), paints.Dark);
            binding.Solid("Torus 8", new(x, 0.2f, -0.1f), new(2 * radius, 1.4f, 2 * radius), paints.Wall, new(0, 12, 90));
        }

        course.Put(piece, course.On(PadEnd - 0.01).Straight with { Place = new(place.X, height, place.Z) });
    }

    // The rolled edge of a sheet.
    private void RollRim(Spot spot, float thickness)
    {
        var rim = new SceneObject("Rim");
        rim.Solid("Cylinder 12", new(0, 0.2f * thickness, 0), new(thickness, 600, thickness), paints.White, new(0, 0, 90));
        course.Put(rim, spot.Up(-PathHeight));
    }

    // A wall of giant books, on which the next sheet lies.
    private void PileBooks()
    {
        const int rows = 3;
        const float reach = 170, thickness = BooksHeight / rows;
        Material[] covers = [paints.Roof, paints.Water, paints.Sun, paints.Leaf, paints.White, paints.Highland, paints.Accent];
        var wall = new SceneObject("Books");
        wall.Add<StaticObjectsContainer>();
        for (var (row, number) = (0, 0); row < rows; row++)
            for (var x = -reach - 12 * Parts.Any(row, 51); x < reach; number++)
            {
                var length = 17 + 12 * Parts.Any(number, 52);
                AddSpine(wall, new(x + length / 2, thickness * (row + 0.5f), 0.5f * Parts.Any(number, 53)), length, thickness, covers[(3 * number + row) % covers.Length]);
                x += length;
            }

        var place = course.Way.At(BooksFrom);
        course.Put(wall, course.On(Throw - 0.1).Straight with { Place = new(place.X, PaperAt(place.Z - 1), place.Z) });
    }

    private void AddSpine(SceneObject wall, Vector3 middle, float length, float thickness, Material cover)
    {
        const float depth = 2;
        wall.Solid("Cube", middle, new(length - 0.25f, 0.96f * thickness, depth), cover);
        foreach (var side in new[] { -1, 1 })
            wall.Solid("Cube", middle + new Vector3(side * (length / 2 - 2.4f), 0, 0), new(0.7f, 0.97f * thickness, depth + 0.1f), paints.Pale);
        wall.Solid("Cube", middle + new Vector3(0, 0, -depth / 2), new(0.4f * length, 0.36f * thickness, 0.1f), cover == paints.White ? paints.Roof : paints.White);
    }
}
