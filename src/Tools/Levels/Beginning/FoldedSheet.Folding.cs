using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

// Sheets that fold themselves during the song.
internal sealed partial class FoldedSheet
{
    /// <summary>Adds the sheet to a page. It reaches each form at its time. `Place` returns the final place of a point of the form.</summary>
    public void Show(SceneObject page, SheetPaints paints, IReadOnlyList<(double Time, int Form, Func<Vector2, Vector2> Place)> steps)
    {
        var folding = new Folding(this, page, steps);
        folding.Draw(new(paints.Light, static _ => 0), part => folding.Has(part.Facet, isDark: false) ? [Grow(part.Shape)] : []);
        // The darker copy of a facet covers the lighter one where the facet lies in the shade.
        folding.Draw(new(paints.Dark, static now => now.IsDark ? 1 : -1), part => folding.Has(part.Facet, isDark: true) ? [Grow(part.Shape)] : []);
        foreach (var group in prints.GroupBy(static print => (print.Paint, print.Height)))
            folding.Draw(new(group.Key.Paint, _ => group.Key.Height + 2), part => group.Select(print => Common(print.Shape, part.Shape)));
        var births = facets.SelectMany(static facet => facet.Corners.Select(static corner => corner.Born)).Distinct();
        foreach (var born in births.Where(static born => born < Never).Order())
            folding.Draw(new(paints.Crease, static _ => 4, born), part => part.Facet.Creases(born).Select(crease => Common(crease, part.Shape)));
    }

    // Returns a slightly larger shape, so that there are no gaps between neighbours.
    private static Vector2[] Grow(Vector2[] shape)
    {
        const float by = 0.012f;
        var middle = shape.Aggregate(Vector2.Zero, static (sum, corner) => sum + corner) / shape.Length;
        return [.. shape.Select(corner => corner + by * Vector2.Normalize(corner - middle))];
    }

    // A facet, or a triangle of a facet that is bent. `Shares` moves a point of the unfolded sheet to its shares of the ways between three points of a frame.
    // `Frames` are the places of the frame in each form.
    private readonly record struct Part(Facet Facet, Vector2[] Shape, Matrix3x2 Shares, Vector2[][] Frames);

    // The paint of a drawing and its height above the paper. The drawing is hidden in the forms before the number `First`.
    private readonly record struct Coat(PaperPaint Paint, Func<State, int> Height, int First = 0);

    // Adds drawings that are folded with the sheet.
    private sealed class Folding(FoldedSheet sheet, SceneObject page, IReadOnlyList<(double Time, int Form, Func<Vector2, Vector2> Place)> steps)
    {
        // Distances towards the viewer: between two layers of paper, and between the paper and its prints.
        private const float LayerStep = 0.05f, PrintStep = 0.008f;

        // A list in a level has at most this number of entries.
        private const int MaxEntries = 2000;

        private readonly List<(int Form, Func<Vector2, Vector2> Place)> forms = [.. steps.Select(static step => (step.Form, step.Place)).Distinct()];

        // The layers of each form, in their order.
        private readonly List<List<float>> layers =
            [.. Enumerable.Range(0, sheet.kept).Select(form => sheet.facets.Select(facet => facet.Kept[form].Layer).Distinct().Order().ToList())];

        private List<Part> Parts => field ??= [.. sheet.facets.SelectMany(Divide)];

        // Whether the facet lies in the shade, or in the light, in any of the forms.
        public bool Has(Facet facet, bool isDark) => forms.Exists(form => facet.Kept[form.Form].IsDark == isDark);

        // Adds the shapes that `shapes` returns for each part. Parts that move together have one frame.
        public void Draw(Coat coat, Func<Part, IEnumerable<Vector2[]>> shapes)
        {
            var (frames, drawing) = (new List<Vector3[][]>(), new List<Vector3>());
            foreach (var part in Parts)
            {
                var triangles = shapes(part).SelectMany(static shape => Enumerable.Range(2, Math.Max(shape.Length - 2, 0)).SelectMany(i => Fan(shape, i)))
                    .Select(corner => Vector2.Transform(corner, part.Shares)).ToList();
                if (triangles.Count == 0) continue;
                if (drawing.Count + triangles.Count > MaxEntries || (frames.Count + 1) * 3 * forms.Count > MaxEntries)
                {
                    Add(coat, frames, drawing);
                    frames.Clear();
                    drawing.Clear();
                }

                Vector3[][] frame = [.. forms.Select((form, i) => Lift(coat, part, form.Form, i))];
                var index = frames.FindIndex(other => IsSame(other, frame));
                if (index < 0)
                {
                    index = frames.Count;
                    frames.Add(frame);
                }

                drawing.AddRange(triangles.Select(corner => new Vector3(MathF.Round(corner.X, 4), MathF.Round(corner.Y, 4), index)));
            }

            if (frames.Count > 0) Add(coat, frames, drawing);
        }

        // Whether two frames have the same places in all forms.
        private static bool IsSame(Vector3[][] one, Vector3[][] other)
        {
            const float near = 0.01f;
            return one.Zip(other).All(static form => form.First.Zip(form.Second).All(static corner => Vector3.Distance(corner.First, corner.Second) < near));
        }

        private void Add(Coat coat, List<Vector3[][]> frames, List<Vector3> drawing)
        {
            Vector3[][] places = [.. forms.Select((_, i) => frames.SelectMany(frame => frame[i]).ToArray())];
            coat.Paint.Fold(page, [.. drawing], [.. steps.Select(step => (step.Time, places[forms.IndexOf((step.Form, step.Place))]))]);
        }

        // Returns the frame of a part at its height above the page. All corners of a hidden drawing are in one place.
        private Vector3[] Lift(Coat coat, Part part, int form, int index)
        {
            var now = part.Facet.Kept[form];
            var height = LayerStep * layers[form].IndexOf(now.Layer) + PrintStep * coat.Height(now);
            return [.. part.Frames[index].Select(corner => form < coat.First ? part.Frames[index][0] : corner)
                .Select(corner => new Vector3(MathF.Round(corner.X, 3), MathF.Round(corner.Y, 3), MathF.Round(-height, 3)))];
        }

        // Returns the facet as one part if it is flat in all forms, and as triangles if not.
        private IEnumerable<Part> Divide(Facet facet)
        {
            // The frame of a smaller facet would not be exact.
            const float size = 10, least = 0.4f;
            var shape = facet.Shape;
            var triangles = Enumerable.Range(2, shape.Length - 2).Select(i => Fan(shape, i)).ToList();
            var largest = triangles.MinBy(Area)!;
            var (shares, frames) = (Shares(largest), Frames(largest));
            if (Area(largest) > -least || !facet.Corners.TrueForAll(corner => forms.Index().All(form => IsAt(corner.Corner, form.Index, form.Item))))
                return triangles.Select(triangle => new Part(facet, triangle, Shares(triangle), Frames(triangle)));
            // The frame lies at the same place of the first form for all facets, so that facets that move together have the same one.
            var first = facet.Kept[forms[0].Form].Place;
            Matrix3x2.Invert(first, out var back);
            var toShares = back * shares;
            Vector2[] frame = [.. new Vector2[] { default, new(size, 0), new(0, size) }.Select(corner => Vector2.Transform(corner, toShares))];
            Vector2[][] places = [.. frames.Select(corners => frame.Select(share => Mix(corners, share)).ToArray())];
            return [new(facet, shape, first * Matrix3x2.CreateScale(1 / size), places)];

            Vector2[][] Frames(Vector2[] corners) => [.. forms.Select(form => corners.Select(corner => Place(corner, form)).ToArray())];

            Vector2 Place(Vector2 corner, (int Form, Func<Vector2, Vector2> Place) form) =>
                form.Place(Vector2.Transform(corner, facet.Kept[form.Form].Place));

            bool IsAt(Vector2 corner, int index, (int Form, Func<Vector2, Vector2> Place) form) =>
                Vector2.Distance(Mix(frames[index], Vector2.Transform(corner, shares)), Place(corner, form)) < 0.005f;
        }

        private static Vector2 Mix(Vector2[] corners, Vector2 share) =>
            corners[0] + share.X * (corners[1] - corners[0]) + share.Y * (corners[2] - corners[0]);

        // Returns the matrix from the unfolded sheet to the shares of the ways from the first corner to the other two.
        private static Matrix3x2 Shares(Vector2[] corners)
        {
            var (a, b, c) = (corners[0], corners[1], corners[2]);
            Matrix3x2.Invert(new(b.X - a.X, b.Y - a.Y, c.X - a.X, c.Y - a.Y, a.X, a.Y), out var shares);
            return shares;
        }
    }
}
