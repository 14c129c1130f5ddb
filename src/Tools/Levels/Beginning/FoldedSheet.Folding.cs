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
        folding.Draw(new(paints.Light, static _ => 0), static part => [part.Corners]);
        // The darker copy of a facet covers the lighter one where the facet lies in the shade.
        folding.Draw(new(paints.Dark, static now => now.IsDark ? 1 : -1), static part => [part.Corners]);
        foreach (var group in prints.GroupBy(static print => (print.Paint, print.Height)))
            folding.Draw(new(group.Key.Paint, _ => group.Key.Height + 2), part => group.Select(print => Common(print.Shape, part.Corners)));
        var births = facets.SelectMany(static facet => facet.Corners.Select(static corner => corner.Born)).Distinct();
        foreach (var born in births.Where(static born => born < Never).Order())
            folding.Draw(new(paints.Crease, static _ => 4, born), part => part.Facet.Creases(born).Select(crease => Common(crease, part.Corners)));
    }

    // A triangle of a facet.
    private readonly record struct Part(Facet Facet, Vector2[] Corners);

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

        private readonly List<Part> parts = [.. sheet.facets.SelectMany(static facet =>
            Enumerable.Range(2, facet.Corners.Count - 2).Select(i => new Part(facet, Fan(facet.Shape, i))))];

        // Adds the shapes that `shapes` returns for each part.
        public void Draw(Coat coat, Func<Part, IEnumerable<Vector2[]>> shapes)
        {
            var (used, drawing) = (new List<Part>(), new List<Vector3>());
            foreach (var part in parts)
            {
                var (a, b, c) = (part.Corners[0], part.Corners[1], part.Corners[2]);
                Matrix3x2.Invert(new(b.X - a.X, b.Y - a.Y, c.X - a.X, c.Y - a.Y, a.X, a.Y), out var shares);
                var triangles = shapes(part).SelectMany(static shape => Enumerable.Range(2, Math.Max(shape.Length - 2, 0)).SelectMany(i => Fan(shape, i)))
                    .Select(corner => Vector2.Transform(corner, shares)).ToList();
                if (triangles.Count == 0) continue;
                if (drawing.Count + triangles.Count > MaxEntries || (used.Count + 1) * 3 * forms.Count > MaxEntries)
                {
                    Add(coat, used, drawing);
                    used.Clear();
                    drawing.Clear();
                }

                drawing.AddRange(triangles.Select(corner => new Vector3(MathF.Round(corner.X, 4), MathF.Round(corner.Y, 4), used.Count)));
                used.Add(part);
            }

            if (used.Count > 0) Add(coat, used, drawing);
        }

        private void Add(Coat coat, List<Part> used, List<Vector3> drawing)
        {
            Vector3[][] places = [.. forms.Select(form => used.SelectMany(part => part.Corners.Select(corner => Place(coat, part.Facet, corner, form))).ToArray())];
            coat.Paint.Fold(page, [.. drawing], [.. steps.Select(step => (step.Time, places[forms.IndexOf((step.Form, step.Place))]))]);
        }

        private Vector3 Place(Coat coat, Facet facet, Vector2 corner, (int Form, Func<Vector2, Vector2> Place) form)
        {
            var now = facet.Kept[form.Form];
            // All corners of a hidden drawing are in one place.
            var place = form.Place(Vector2.Transform(form.Form < coat.First ? facet.Shape[0] : corner, now.Place));
            var height = LayerStep * layers[form.Form].IndexOf(now.Layer) + PrintStep * coat.Height(now);
            return new(MathF.Round(place.X, 3), MathF.Round(place.Y, 3), MathF.Round(-height, 3));
        }
    }
}
