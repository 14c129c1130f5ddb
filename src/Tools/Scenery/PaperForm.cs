using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// A form that a square sheet of paper can fold into, made of triangles. All forms have the same number of triangles. Animals face to the right.
/// </summary>
internal sealed class PaperForm
{
    /// <summary>The number of triangles in light paper, and also in dark paper.</summary>
    public const int Half = 48;

    private readonly List<Vector3[]> light = [], dark = [];

    /// <summary>The corners of all triangles, three for each, in the order of the sheet.</summary>
    public Vector3[] Corners { get; private set; } = [];

    /// <summary>Adds a triangle whose coloured side looks towards `facing`. With `isWhite`, the white back of the paper looks there.</summary>
    public PaperForm Add(bool isDark, Vector3 facing, Vector3 a, Vector3 b, Vector3 c, bool isWhite = false)
    {
        var isFront = Vector3.Dot(Vector3.Cross(b - a, c - a), facing) > 0;
        (isDark ? dark : light).Add(isFront != isWhite ? [a, b, c] : [a, c, b]);
        return this;
    }

    /// <summary>Adds the same triangle on both sides of the middle plane, with the coloured sides outwards.</summary>
    public PaperForm Both(bool isDark, Vector3 a, Vector3 b, Vector3 c, bool isWhite = false)
    {
        // Two flat layers in the middle plane need a gap between them.
        if (Math.Max(a.Z, Math.Max(b.Z, c.Z)) < 0.05f) (a.Z, b.Z, c.Z) = (0.05f, 0.05f, 0.05f);
        foreach (var side in new[] { -1, 1 })
        {
            var mirror = new Vector3(1, 1, side);
            Add(isDark, new(0, 0.2f, side), a * mirror, b * mirror, c * mirror, isWhite);
        }

        return this;
    }

    /// <summary>Returns the finished form in another size.</summary>
    public PaperForm Scaled(float size) => new() { Corners = Array.ConvertAll(Corners, corner => size * corner) };

    /// <summary>Returns the square sheet, 8 units wide.</summary>
    public static PaperForm Sheet()
    {
        const int cells = 4;
        const float size = 8f / cells;
        var form = new PaperForm();
        var corners = new List<Vector3>();
        foreach (var isDark in new[] { false, true })
            for (var i = 0; i < cells * cells; i++)
            {
                var middle = new Vector3((i % cells + 0.5f) * size - 4, (i / cells + 0.5f) * size - 4, 0);
                // Each cell has a light half and a dark half, with a crease between them.
                var side = (i % cells + i / cells) % 2 == 0 ? 1 : -1;
                Vector3[] rim = [new(-side, 1, 0), new(side, 1, 0), new(side, -1, 0), new(-side, -1, 0)];
                var (a, b, c) = isDark ? (rim[0], rim[2], rim[3]) : (rim[0], rim[1], rim[2]);
                var half = (a + c) / 2;
                // Three triangles fill each half.
                foreach (var (p, q, r) in new[] { (a, b, half), (half, b, (b + c) / 2), (half, (b + c) / 2, c) })
                {
                    Vector3[] flat = side > 0 ? [At(p), At(q), At(r)] : [At(p), At(r), At(q)];
                    corners.AddRange(flat);
                }

                Vector3 At(Vector3 corner) => middle + corner * size / 2;
            }

        form.Corners = [.. corners];
        return form;
    }

    /// <summary>
    /// Splits triangles until the form has as many as the sheet, and gives each the nearest triangle of the sheet. `pose` is the same form in another
    /// posture, whose triangles stay connected as the paper moves from one to the other.
    /// </summary>
    public (PaperForm Form, PaperForm Pose) Finish(PaperForm pose)
    {
        var sheet = Sheet().Corners;
        (Corners, pose.Corners) = (new Vector3[sheet.Length], new Vector3[sheet.Length]);
        foreach (var (first, all, others) in new[] { (0, light, pose.light), (Half, dark, pose.dark) })
        {
            if (all.Count > Half) throw new InvalidOperationException($"The sheet has {Half} triangles of each colour, but the form {all.Count}.");
            var folds = all.Zip(others).ToList();
            while (folds.Count < Half)
            {
                var fold = folds.MaxBy(static fold => Vector3.Cross(fold.First[1] - fold.First[0], fold.First[2] - fold.First[0]).Length());
                var longest = Enumerable.Range(0, 3).MaxBy(i => Vector3.Distance(fold.First[i], fold.First[(i + 1) % 3]));
                var (one, other) = (Split(fold.First, longest), Split(fold.Second, longest));
                folds.Remove(fold);
                folds.AddRange([(one.First, other.First), (one.Second, other.Second)]);
            }

            var free = Enumerable.Range(first, Half).ToList();
            foreach (var (fold, moved) in folds.OrderByDescending(static fold => Middle(fold.First).Length()))
            {
                var place = free.MinBy(i => Vector3.Distance(Middle(sheet.AsSpan(3 * i, 3)), Middle(fold)));
                free.Remove(place);
                var turn = Enumerable.Range(0, 3).MinBy(turn => Enumerable.Range(0, 3).Sum(i => Vector3.Distance(sheet[3 * place + i], fold[(i + turn) % 3])));
                for (var i = 0; i < 3; i++) (Corners[3 * place + i], pose.Corners[3 * place + i]) = (fold[(i + turn) % 3], moved[(i + turn) % 3]);
            }
        }

        return (this, pose);

        static Vector3 Middle(ReadOnlySpan<Vector3> fold) => (fold[0] + fold[1] + fold[2]) / 3;

        static (Vector3[] First, Vector3[] Second) Split(Vector3[] fold, int edge)
        {
            var (a, b, c) = (fold[edge], fold[(edge + 1) % 3], fold[(edge + 2) % 3]);
            return ([a, (a + b) / 2, c], [(a + b) / 2, b, c]);
        }
    }
}
