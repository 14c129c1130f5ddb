using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// A sheet of paper that is folded along straight creases. Everything that is printed on the sheet is folded with it. <see cref="Keep"/> stores the current
/// form, and <see cref="Show"/> adds a sheet that folds itself from one stored form into the next. The unit is that of a page.
/// </summary>
internal sealed partial class FoldedSheet
{
    // The width of a crease.
    private const float CreaseWidth = 0.07f;

    // The number of the first form with a crease that is never visible.
    private const int Never = int.MaxValue;

    // The direction to the light.
    private static readonly Vector3 Light = Vector3.Normalize(new(-0.45f, 0.05f, -0.9f));

    private readonly List<(PaperPaint Paint, int Height, Vector2[] Shape)> prints = [];
    private List<Facet> facets = [];
    private int kept;

    /// <summary>Creates a rectangular sheet whose middle is the origin.</summary>
    public FoldedSheet(float width, float height)
    {
        var (right, top) = (width / 2, height / 2);
        Add([new(-right, -top), new(-right, top), new(right, top), new(right, -top)]);
    }

    /// <summary>Creates a sheet without facets. <see cref="Add"/> adds them.</summary>
    public FoldedSheet()
    {
    }

    /// <summary>Adds a facet with convex corners, which lies at its place in the unfolded sheet.</summary>
    /// <param name="hasCreases">Whether the edges of the facet are visible creases.</param>
    public FoldedSheet Add(Vector2[] corners, bool hasCreases = true) => Lay(corners, Matrix3x2.Identity, isDark: false, hasCreases);

    /// <summary>Adds a convex facet that is folded already. `place` moves it from the unfolded sheet to these corners.</summary>
    /// <param name="hasCreases">Whether the edges of the facet are visible creases.</param>
    public FoldedSheet Lay(Vector2[] corners, Matrix3x2 place, bool isDark, bool hasCreases)
    {
        Matrix3x2.Invert(place, out var back);
        Vector2[] shape = [.. corners.Select(corner => Vector2.Transform(corner, back))];
        if (Area(shape) > 0) Array.Reverse(shape);
        facets.Add(new([.. shape.Select(corner => (corner, hasCreases ? 0 : Never))], new(place, 0, isDark), []));
        return this;
    }

    /// <summary>Prints a convex shape on the unfolded sheet. Shapes with a greater `height` cover others.</summary>
    public void Print(PaperPaint paint, int height, params Vector2[] shape) => prints.Add((paint, height, shape));

    /// <summary>Prints a convex shape on the sheet as it is folded now. The shape covers the ruled lines.</summary>
    public void Stamp(PaperPaint paint, params Vector2[] shape)
    {
        foreach (var place in facets.Select(static facet => facet.Now.Place).Distinct())
        {
            Matrix3x2.Invert(place, out var back);
            Print(paint, 1, [.. shape.Select(corner => Vector2.Transform(corner, back))]);
        }
    }

    /// <summary>Folds the paper on the left of the line from `a` to `b` over the paper on its right.</summary>
    /// <param name="isBehind">Whether the paper is folded to the back.</param>
    /// <param name="only">Selects the facets that are folded, by their layer and their middle in the unfolded sheet; null for all.</param>
    public FoldedSheet Fold(Vector2 a, Vector2 b, bool isBehind = false, Func<float, Vector2, bool>? only = null)
    {
        var normal = Vector2.Normalize(new(a.Y - b.Y, b.X - a.X));
        var mirror = Matrix3x2.CreateTranslation(-a)
            * new Matrix3x2(1 - 2 * normal.X * normal.X, -2 * normal.X * normal.Y, -2 * normal.X * normal.Y, 1 - 2 * normal.Y * normal.Y, 0, 0)
            * Matrix3x2.CreateTranslation(a);
        var moved = Cut(a, normal, only);
        if (moved.Count == 0) return this;
        var (top, bottom) = (facets.Max(static facet => facet.Now.Layer), facets.Min(static facet => facet.Now.Layer));
        var (highest, lowest) = (moved.Max(static facet => facet.Now.Layer), moved.Min(static facet => facet.Now.Layer));
        foreach (var facet in moved)
            facet.Now = facet.Now with
            {
                Place = facet.Now.Place * mirror,
                Layer = isBehind ? bottom - 1 - (facet.Now.Layer - lowest) : top + 1 + (highest - facet.Now.Layer),
            };
        return this;
    }

    /// <summary>Bends the paper at upright lines and rotates it in space.</summary>
    /// <param name="turn">Rotation in degrees. Without a rotation, the upright lines remain upright, and the viewer sees the paper from the front.</param>
    /// <param name="ribs">The x value of each line, its place to the right, and its height above the page.</param>
    public FoldedSheet Bend(Vector3 turn, params (float X, float Right, float Height)[] ribs)
    {
        var rotation = Maths.FromEuler(turn);
        var places = ribs.Select(rib => Vector3.Transform(new(rib.Right, 0, -rib.Height), rotation)).ToArray();
        var along = Vector3.Transform(Vector3.UnitY, rotation);
        foreach (var rib in ribs[1..^1]) Cut(new(rib.X, 0), Vector2.UnitX, null);
        // The farthest part between two ribs gets the lowest layers.
        var order = Enumerable.Range(0, ribs.Length - 1).OrderByDescending(i => places[i].Z + places[i + 1].Z).ToList();
        var layers = facets.Max(static facet => facet.Now.Layer) - facets.Min(static facet => facet.Now.Layer) + 1;
        foreach (var facet in facets)
        {
            var i = Math.Clamp(Array.FindLastIndex(ribs, rib => rib.X <= facet.Middle.X), 0, ribs.Length - 2);
            var across = (places[i + 1] - places[i]) / (ribs[i + 1].X - ribs[i].X);
            var start = places[i] - ribs[i].X * across;
            var front = Vector3.Normalize(Vector3.Cross(along, across));
            facet.Now = new(facet.Now.Place * new Matrix3x2(across.X, across.Y, along.X, along.Y, start.X, start.Y),
                facet.Now.Layer * (front.Z > 0 ? -1 : 1) + layers * order.IndexOf(i), Vector3.Dot(front.Z > 0 ? -front : front, Light) < 0.66f);
        }

        return this;
    }

    /// <summary>Cuts the paper into upright strips without visible creases, so that it can be bent smoothly.</summary>
    public FoldedSheet Divide(float width)
    {
        var right = facets.Max(static facet => facet.Shape.Max(corner => Vector2.Transform(corner, facet.Now.Place).X));
        for (var x = -right + width; x < right; x += width) Cut(new(x, 0), Vector2.UnitX, null, Never);
        return this;
    }

    /// <summary>Moves each facet so that its first three corners lie at the given places. Nearer facets cover the others.</summary>
    public FoldedSheet Place(params ReadOnlySpan<(Vector3 A, Vector3 B, Vector3 C)> places) => Place(places, isRound: false);

    /// <summary>Moves the facets in the same way.</summary>
    /// <param name="isRound">Whether the sheet is the surface of a round body. Only the facets that face away are covered.</param>
    public FoldedSheet Place(ReadOnlySpan<(Vector3 A, Vector3 B, Vector3 C)> places, bool isRound)
    {
        var depths = new float[places.Length];
        for (var i = 0; i < places.Length; i++) depths[i] = places[i].A.Z + places[i].B.Z + places[i].C.Z;
        for (var i = 0; i < places.Length; i++)
        {
            var ((a, b, c), corners) = (places[i], facets[i].Shape);
            var (one, other) = (corners[1] - corners[0], corners[2] - corners[0]);
            Matrix3x2.Invert(new(one.X, one.Y, other.X, other.Y, corners[0].X, corners[0].Y), out var flat);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            var isAway = normal.Z > 0;
            if (isAway) normal = -normal;
            facets[i].Now = new(flat * new Matrix3x2(b.X - a.X, b.Y - a.Y, c.X - a.X, c.Y - a.Y, a.X, a.Y),
                isRound ? isAway ? 0 : 1 : depths.Count(depth => depth > depths[i]),
                Vector3.Dot(normal, Light) < 0.62f);
        }

        return this;
    }

    /// <summary>Stores the current form and returns its number.</summary>
    public int Keep()
    {
        foreach (var facet in facets) facet.Kept.Add(facet.Now);
        return kept++;
    }

    /// <summary>Adds the sheet in a stored form, without motion.</summary>
    public void Draw(SceneObject part, SheetPaints paints, int form)
    {
        foreach (var (layer, facet) in facets.OrderBy(facet => facet.Kept[form].Layer).Index())
        {
            var (now, shape) = (facet.Kept[form], facet.Shape);
            Add(0, now.IsDark ? paints.Dark : paints.Light, shape);
            foreach (var print in prints) Add(1, print.Paint, Common(print.Shape, shape));
            foreach (var crease in facet.Creases(0)) Add(2, paints.Crease, Common(crease, shape));

            void Add(int height, PaperPaint paint, Vector2[] corners)
            {
                if (corners.Length > 2) part.Draw(3 * layer + height, paint.Front, [.. corners.Select(corner => Vector2.Transform(corner, now.Place))]);
            }
        }
    }

    // Returns a triangle of a convex shape.
    private static Vector2[] Fan(Vector2[] shape, int corner) => [shape[0], shape[corner - 1], shape[corner]];

    // Cuts the selected facets at a line, and returns those on the side to which the normal points.
    private List<Facet> Cut(Vector2 start, Vector2 normal, Func<float, Vector2, bool>? only, int? born = null)
    {
        var (all, beyond) = (new List<Facet>(), new List<Facet>());
        foreach (var facet in facets)
        {
            if (only?.Invoke(facet.Now.Layer, facet.SheetMiddle) == false)
            {
                all.Add(facet);
                continue;
            }

            foreach (var side in Pages.Sides)
            {
                var part = facet.Part(corner => side * Vector2.Dot(Vector2.Transform(corner, facet.Now.Place) - start, normal), born ?? kept);
                if (part is null) continue;
                all.Add(part);
                if (side > 0) beyond.Add(part);
            }
        }

        facets = all;
        return beyond;
    }

    // Returns the common area of two convex shapes. The corners of `clip` are in clockwise order.
    private static Vector2[] Common(Vector2[] shape, Vector2[] clip)
    {
        List<(Vector2 Corner, int Born)> rest = [.. (Area(shape) > 0 ? shape.Reverse() : shape).Select(static corner => (corner, 0))];
        for (var i = 0; i < clip.Length && rest.Count > 2; i++)
        {
            var (from, to) = (clip[i], clip[(i + 1) % clip.Length]);
            rest = Facet.Clip(rest, corner => Cross(corner - from, to - from), 0);
        }

        return rest.Count > 2 ? [.. rest.Select(static corner => corner.Corner)] : [];
    }

    // Returns twice the area of a shape. It is negative if the corners are in clockwise order.
    private static float Area(Vector2[] shape) => shape.Select((corner, i) => Cross(corner, shape[(i + 1) % shape.Length])).Sum();

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private readonly record struct State(Matrix3x2 Place, float Layer, bool IsDark);

    // A part of the sheet without creases. `Born` is the number of the first form that has the crease from this corner to the next one.
    private sealed class Facet(List<(Vector2 Corner, int Born)> corners, State now, List<State> kept)
    {
        public List<(Vector2 Corner, int Born)> Corners => corners;
        public State Now { get; set; } = now;
        public List<State> Kept => kept;
        public Vector2[] Shape => [.. corners.Select(static corner => corner.Corner)];
        public Vector2 SheetMiddle => corners.Aggregate(Vector2.Zero, static (sum, corner) => sum + corner.Corner) / corners.Count;
        public Vector2 Middle => Vector2.Transform(SheetMiddle, Now.Place);

        // Returns strips along those edges that the form with the number `born` has first.
        public IEnumerable<Vector2[]> Creases(int born)
        {
            for (var i = 0; i < corners.Count; i++)
            {
                var (from, to) = (corners[i].Corner, corners[(i + 1) % corners.Count].Corner);
                var inwards = CreaseWidth * Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));
                if (corners[i].Born == born) yield return [from, to, to + inwards, from + inwards];
            }
        }

        // Returns the corners where `side` is positive.
        public static List<(Vector2 Corner, int Born)> Clip(List<(Vector2 Corner, int Born)> corners, Func<Vector2, float> side, int born)
        {
            const float near = 1e-3f;
            var rest = new List<(Vector2 Corner, int Born)>();
            for (var i = 0; i < corners.Count; i++)
            {
                var ((from, edge), (to, _)) = (corners[i], corners[(i + 1) % corners.Count]);
                var (start, end) = (side(from), side(to));
                if (start >= -near) rest.Add((from, start <= near && end < -near ? born : edge));
                if (start > near && end < -near) rest.Add((Vector2.Lerp(from, to, start / (start - end)), born));
                if (start < -near && end > near) rest.Add((Vector2.Lerp(from, to, start / (start - end)), edge));
            }

            return rest;
        }

        // Returns the part of the facet where `side` is positive, or null if there is none.
        public Facet? Part(Func<Vector2, float> side, int born)
        {
            const float least = 0.01f;
            return corners.TrueForAll(corner => side(corner.Corner) < least) ? null : new(Clip(corners, side, born), Now, [.. kept]);
        }
    }
}
