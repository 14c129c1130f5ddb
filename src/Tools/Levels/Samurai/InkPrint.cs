using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A flat picture that a sword can cut. Each shape covers the ones before it.</summary>
internal sealed class InkPrint
{
    // Seconds in which the halves slide apart, and after which they leave.
    private const float Slide = 0.1f, Rest = 0.1f;

    // Distance that a part moves when it leaves, and the seconds it needs.
    private const float Far = 46, Leaving = 0.18f;

    // The outlines of a layer may overlap.
    private readonly List<(Material Paint, Vector2[][] Outlines)> layers;
    private readonly Func<Vector2, Vector2> place;

    public InkPrint() => (layers, place) = ([], static corner => corner);

    public InkPrint(Material paper) : this() => Draw(paper, Outlines.Box(-60, 60, -40, 40));

    private InkPrint(InkPrint whole, Func<Vector2, Vector2> place) => (layers, this.place) = (whole.layers, place);

    /// <summary>The height of the picture, in units of the page.</summary>
    public float Height => 0.05f * (layers.Count + 1);

    /// <summary>Returns a pen that draws into the same picture at another place. With a negative size, its shapes are mirrored.</summary>
    /// <param name="turn">Rotation in degrees, counterclockwise.</param>
    public InkPrint At(float x, float y, float size = 1, float turn = 0)
    {
        var matrix = Matrix3x2.CreateScale(size, MathF.Abs(size)) * Matrix3x2.CreateRotation(turn * Maths.Radians) * Matrix3x2.CreateTranslation(x, y);
        return Bent(corner => Vector2.Transform(corner, matrix));
    }

    /// <summary>Returns a pen that draws into the same picture, and moves each corner.</summary>
    public InkPrint Bent(Func<Vector2, Vector2> bend) => new(this, corner => place(bend(corner)));

    public void Draw(Material paint, string outline) => Draw(paint, outline.Split(' ').Select(static corner => corner.Split(','))
        .Select(static corner => new Vector2(Read(corner[0]), Read(corner[1]))));

    public void Draw(Material paint, IEnumerable<Vector3> outline) => Draw(paint, outline.Select(static corner => new Vector2(corner.X, corner.Y)));

    public void Draw(Material paint, IEnumerable<Vector2> outline) => layers.Add((paint, [Simplify(outline.Select(place))]));

    /// <summary>Draws a smooth closed shape through some points.</summary>
    public void Blob(Material paint, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // The curve begins and ends with some additional corners, so that it is smooth where the shape closes.
        const int more = 2;
        var points = new Vector3[corners.Length + 2 * more + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = corners[(i - more + corners.Length) % corners.Length];
            points[i] = new(x, y, 0);
        }

        var curve = Outlines.Curve(points);
        var steps = (curve.Length - 1) / (points.Length - 1);
        Draw(paint, curve.Skip(more * steps).Take(corners.Length * steps));
    }

    /// <summary>Draws a smooth brush stroke. The z value of a point is the stroke's width there.</summary>
    public void Stroke(Material paint, params ReadOnlySpan<Vector3> points) => Draw(paint, Sides(points.Length > 2 ? Outlines.Curve(points) : points));

    /// <summary>Draws many smooth brush strokes as one layer.</summary>
    public void Strokes(Material paint, IEnumerable<Vector3[]> strokes) =>
        layers.Add((paint, [.. strokes.Select(points => Simplify(Sides(Outlines.Curve(points)).Select(place)))]));

    /// <summary>Draws a smooth stroke with round ends. It can be thicker than its bends are wide.</summary>
    public void Limb(Material paint, params ReadOnlySpan<Vector3> joints)
    {
        // The outline of a single thick stroke would cross itself at a narrow bend.
        const int most = 6;
        var spine = joints.Length > 2 ? Outlines.Curve(joints) : joints.ToArray();
        var pieces = Math.Min(most, spine.Length - 1);
        Vector3[] ends = [.. Enumerable.Range(0, pieces + 1).Select(i => spine[i * (spine.Length - 1) / pieces])];
        var outlines = ends.Select(static end => Outlines.Circle(new(end.X, end.Y), end.Z / 2).AsEnumerable())
            .Concat(ends.Zip(ends.Skip(1), static (from, to) => Sides([from, to])));
        layers.Add((paint, [.. outlines.Select(outline => Simplify(outline.Select(place)))]));
    }

    /// <summary>Draws another picture over this one.</summary>
    public void Add(InkPrint other) => layers.AddRange(other.layers.Select(layer => layer with { Outlines = [.. layer.Outlines.Select(Placed)] }));

    /// <summary>Returns the picture in two halves, which lie apart from each other.</summary>
    public InkPrint Halved(Slash cut)
    {
        var halves = new InkPrint();
        foreach (var side in new[] { 1, -1 })
        {
            var by = new Vector2(cut.Offset(side).X, cut.Offset(side).Y);
            foreach (var (paint, outlines) in layers)
            {
                Vector2[][] parts = [.. outlines.SelectMany(corners => cut.Cut(corners, side)).Select(part => part.Select(corner => corner + by).ToArray())];
                if (parts.Length > 0) halves.layers.Add((paint, parts));
            }
        }

        return halves;
    }

    /// <summary>Adds the picture to a page. The cuts move its parts, and the last cut removes them.</summary>
    public void Show(SceneObject page, params Slash[] cuts)
    {
        for (var piece = 0; piece < 1 << cuts.Length; piece++)
        {
            int[] sides = [.. cuts.Select((_, cut) => (piece >> cut & 1) == 0 ? 1 : -1)];
            var kept = layers.Select((layer, i) => (Layer: i, layer.Paint, Outlines: cuts.Zip(sides).Aggregate(layer.Outlines.AsEnumerable(),
                static (outlines, cut) => outlines.SelectMany(corners => cut.First.Cut(corners, cut.Second))).ToArray()))
                .Where(static layer => layer.Outlines.Length > 0).ToArray();
            if (kept.Length == 0) continue;
            var part = Move(page, cuts, sides);
            foreach (var (layer, paint, outlines) in kept) part.DrawAll(layer, paint, outlines.Select(static corners => Ink.Shape(corners)));
        }
    }

    /// <summary>Adds a part that moves like the piece of the picture at `place`.</summary>
    public static SceneObject Follow(SceneObject page, Vector2 place, Slash[] cuts) =>
        Move(page, cuts, [.. cuts.Select(cut => Vector2.Dot(place - cut.Through, cut.Across) > 0 ? 1 : -1)]);

    // Adds a part that moves like the piece on these sides of the cuts.
    private static SceneObject Move(SceneObject page, Slash[] cuts, int[] sides)
    {
        if (cuts.Length == 0) return page;
        var part = page.Part("Leaves", default).Leaves(cuts[^1].Time + Rest, Far * sides[^1] * new Vector3(cuts[^1].Across, 0), Leaving);
        foreach (var (cut, side) in cuts.Zip(sides))
            if (cut.Offset(side) != default) part = part.Part("Half", default).Floats(cut.Time, Slide, 1, cut.Offset(side), Ease.OutCubic);
        return part;
    }

    private Vector2[] Placed(Vector2[] corners) => [.. corners.Select(place)];

    // Returns the outline of a stroke.
    private static IEnumerable<Vector2> Sides(ReadOnlySpan<Vector3> spine)
    {
        var (left, right) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < spine.Length; i++)
        {
            var way = spine[Math.Min(i + 1, spine.Length - 1)] - spine[Math.Max(i - 1, 0)];
            var aside = Vector2.Normalize(new(-way.Y, way.X)) * Math.Max(spine[i].Z, 0.01f) / 2;
            var middle = new Vector2(spine[i].X, spine[i].Y);
            left.Add(middle + aside);
            right.Add(middle - aside);
        }

        right.Reverse();
        return left.Concat(right);
    }

    // Leaves out corners that are hardly visible.
    private static Vector2[] Simplify(IEnumerable<Vector2> outline)
    {
        const float least = 0.006f;
        Vector2[] corners = [.. outline];
        var kept = new SortedSet<int> { 0, corners.Length / 2 };
        Keep(0, corners.Length / 2);
        Keep(corners.Length / 2, corners.Length);
        return [.. kept.Select(i => corners[i])];

        // Keeps the corner farthest from the line between two others, unless it is almost on this line.
        void Keep(int from, int to)
        {
            var (start, way, farthest, distance) = (corners[from], corners[to % corners.Length] - corners[from], from, least);
            for (var i = from + 1; i < to; i++)
            {
                var part = corners[i] - start;
                var share = way == default ? 0 : Math.Clamp(Vector2.Dot(part, way) / way.LengthSquared(), 0, 1);
                if ((part - share * way).Length() > distance) (farthest, distance) = (i, (part - share * way).Length());
            }

            if (farthest == from) return;
            kept.Add(farthest);
            Keep(from, farthest);
            Keep(farthest, to);
        }
    }

    private static float Read(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
