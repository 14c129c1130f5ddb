using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sheet of paper that folds itself from one of the <see cref="SheetForms"/> into the next.</summary>
internal static class FoldedSheet
{
    // Distance between two layers of a form, in units of the page.
    private const float Layer = 0.2f;

    // The number of triangles in a hole. A list in a level has at most 2000 entries, and one list contains the corners of all forms.
    private const int Slices = 24;

    /// <summary>Adds the sheet and its two holes. It reaches each form at its time.</summary>
    public static void Fold(SceneObject page, PaperPaint sheet, PaperPaint hole, IReadOnlyList<(double Time, string Form)> steps)
    {
        var forms = steps.Select(static step => step.Form).Distinct().ToList();
        Add(sheet, Match([.. forms.Select(Facets)]), 0);
        for (var i = 0; i < 2; i++) Add(hole, [.. forms.Select(form => Hole(form, i))], (i + 1) * -0.02f);

        void Add(PaperPaint paint, List<Vector3[]> shapes, float depth) =>
            paint.Fold(page.Part("Sheet", new(0, 0, depth)), [.. steps.Select(step => (step.Time, shapes[forms.IndexOf(step.Form)]))]);
    }

    // Returns the triangles of a form, and whether they lie in the shade. The white side of white triangles faces the viewer.
    private static List<(bool IsDark, Vector3[] Corners)> Facets(string form)
    {
        var facets = new List<(bool IsDark, Vector3[] Corners)>();
        foreach (var (paper, corners) in Read(form))
            for (var i = 2; paper != "o" && i < corners.Length; i++)
            {
                var (a, b, c) = (corners[0], corners[i - 1], corners[i]);
                var isClockwise = Vector3.Cross(b - a, c - a).Z < 0;
                facets.Add((paper is "s" or "d", isClockwise == paper is "w" or "s" ? [a, b, c] : [a, c, b]));
            }

        return facets;
    }

    // Returns the triangles of a hole.
    private static Vector3[] Hole(string form, int number)
    {
        var hole = Read(form).Where(static line => line.Paper == "o").ElementAt(number).Corners;
        var (middle, size, tilt) = (hole[0] - new Vector3(0, 0, Layer / 2), hole[1] / 2, hole[2].X * Maths.Radians);
        return [.. Enumerable.Range(0, Slices).SelectMany(i => new[] { middle, Rim(i + 1), Rim(i) })];

        Vector3 Rim(int corner)
        {
            var (y, x) = MathF.SinCos(MathF.Tau * corner / Slices);
            return middle + Vector3.Transform(new(size.X * x, size.Y * y, 0), Matrix4x4.CreateRotationZ(tilt));
        }
    }

    // Returns the paper and the corners of each line of a form.
    private static IEnumerable<(string Paper, Vector3[] Corners)> Read(string form)
    {
        var depth = 0f;
        foreach (var line in form.Split('\n', StringSplitOptions.TrimEntries))
            if (line == "+") depth -= Layer;
            else yield return (line[..1], [.. line.Split(' ').Skip(1).Select(Corner)]);

        Vector3 Corner(string text)
        {
            var numbers = text.Split(',').Select(static number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
            return new(numbers[0], numbers.Length > 1 ? numbers[1] : 0, depth);
        }
    }

    // Returns the corners of all forms, three for each triangle. Triangles with the same number lie near each other in successive forms. Forms with the same
    // sequence of light and dark triangles are postures of one figure, so their triangles keep their numbers. Surplus triangles have no area.
    private static List<Vector3[]> Match(List<List<(bool IsDark, Vector3[] Corners)>> forms)
    {
        var half = forms.Max(static form => Math.Max(form.Count(static facet => facet.IsDark), form.Count(static facet => !facet.IsDark)));
        var matched = new List<Vector3[]>();
        int[] numbers = [];
        for (var i = 0; i < forms.Count; i++)
        {
            var (form, before) = (forms[i], i > 0 ? matched[^1] : new Vector3[6 * half]);
            var isPosture = i > 0 && form.Select(static facet => facet.IsDark).SequenceEqual(forms[i - 1].Select(static facet => facet.IsDark));
            if (!isPosture) numbers = Number(form, before);
            matched.Add([.. Enumerable.Range(0, 2 * half).SelectMany(number =>
            {
                var (old, place) = (before[(3 * number)..(3 * number + 3)], Array.IndexOf(numbers, number));
                return place >= 0 ? Turn(form[place].Corners, old) : Enumerable.Repeat(Nearest(form, Middle(old)), 3);
            })]);
        }

        return matched;

        // Returns the nearest free number for each triangle.
        int[] Number(List<(bool IsDark, Vector3[] Corners)> form, Vector3[] before)
        {
            var free = Enumerable.Range(0, 2 * half).ToList();
            return [.. form.Select(facet =>
            {
                var number = free.Where(number => number >= half == facet.IsDark)
                    .MinBy(number => Vector3.Distance(Middle(before.AsSpan(3 * number, 3)), Middle(facet.Corners)));
                free.Remove(number);
                return number;
            })];
        }
    }

    // Returns the corners in the order in which they move least.
    private static IEnumerable<Vector3> Turn(Vector3[] corners, Vector3[] from) =>
        Enumerable.Range(0, 3).Select(turn => corners[turn..].Concat(corners[..turn])).MinBy(turned => turned.Zip(from, Vector3.Distance).Sum())!;

    private static Vector3 Nearest(List<(bool IsDark, Vector3[] Corners)> form, Vector3 place) =>
        form.SelectMany(static facet => facet.Corners).MinBy(corner => Vector3.Distance(corner, place));

    private static Vector3 Middle(ReadOnlySpan<Vector3> corners) => (corners[0] + corners[1] + corners[2]) / 3;
}
