namespace Segno.Game;

/// <summary>Paints the shapes of a landscape: ridges, blocks, trees and other simple bodies with a lit and a shaded side.</summary>
internal sealed class FacetPainter(List<FacetCorner> corners)
{
    // The width of soft edges in units.
    private const float Edge = 2;

    /// <summary>Shapes are invisible below the height `Floor`, and fade in over the next `Height` units above it.</summary>
    public (float Floor, float Height) Mist { get; set; } = (0, 1);

    /// <summary>The position and the scale of the next shapes. The points of these shapes are relative to the position.</summary>
    public (Vector2 Place, float Scale) Origin { get; set; } = (default, 1);

    /// <summary>The opacity of the objects on the hills, from 0 to 1.</summary>
    public float ObjectAlpha { get; init; } = 1;

    /// <summary>The opacity of the next shapes, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    public Color Lit { get; set; }
    public Color Plain { get; set; }
    public Color Shaded { get; set; }

    /// <summary>Paints a convex shape.</summary>
    public void Shape(Color color, params ReadOnlySpan<Vector2> points)
    {
        var middle = Vector2.Zero;
        foreach (var point in points) middle += point / points.Length;
        for (var i = 1; i + 1 < points.Length; i += 2) Facet(color, points[0], points[i], points[i + 1], points[Math.Min(i + 2, points.Length - 1)]);
        for (var i = 0; i < points.Length; i++) SoftEdge(color, points[i], points[(i + 1) % points.Length], middle);
    }

    /// <summary>Paints a disc as a regular polygon with `edges` sides.</summary>
    public void Disc(Color color, Vector2 middle, float radius, int edges = 24)
    {
        Span<Vector2> points = stackalloc Vector2[edges];
        for (var i = 0; i < edges; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / edges);
            points[i] = middle + radius * new Vector2(sin, cos);
        }

        Shape(color, points);
    }

    /// <summary>Paints a straight line of constant width.</summary>
    public void Line(Color color, Vector2 from, Vector2 to, float width)
    {
        var side = Vector2.Normalize(new(from.Y - to.Y, to.X - from.X)) * width / 2;
        Shape(color, from - side, from + side, to + side, to - side);
    }

    /// <summary>Paints an isometric block. `foot` is its lowest corner, and `reach` half of its width.</summary>
    public void Block(Vector2 foot, float reach, float height)
    {
        var (left, right, back, up) = (new Vector2(-reach, reach / 2), new Vector2(reach, reach / 2), new Vector2(0, reach), new Vector2(0, height));
        Side(Plain, foot, foot + left, up);
        Side(Shaded, foot, foot + right, up);
        Shape(Lit, foot + up, foot + left + up, foot + back + up, foot + right + up);
    }

    /// <summary>Paints a body with a point at its top, such as a crystal or a fir. `bend` moves the point sideways.</summary>
    public void Spike(Vector2 foot, float reach, float height, float bend = 0)
    {
        var top = foot + new Vector2(bend, height);
        Shape(Lit, foot + new Vector2(-reach, 0), top, foot + new Vector2(reach * 0.2f, -reach * 0.3f));
        Shape(Shaded, foot + new Vector2(reach * 0.2f, -reach * 0.3f), top, foot + new Vector2(reach, 0));
    }

    /// <summary>Paints a chain of hills as a net of facets that are lit from the left.</summary>
    /// <param name="skyline">The points of the upper edge, from left to right.</param>
    public void Ridge(ReadOnlySpan<Vector2> skyline, float foot)
    {
        for (var i = 0; i + 1 < skyline.Length; i++)
        {
            var (a, b) = (skyline[i], skyline[i + 1]);
            var (below, next) = (Below(a, i), Below(b, i + 1));
            var slope = (b.Y - a.Y) / (b.X - a.X);
            var upper = Tone(slope);
            // The slope affects the lower triangle less, and its shade also varies irregularly.
            var lower = Tone(slope * 0.35f + Grain(i) * 0.25f);
            Facet(upper, a, b, below, below);
            Facet(lower, b, next, below, below);
            Facet(Tone(Grain(i + 7) * 0.2f), below, next, new(b.X, foot), new(a.X, foot));
            SoftEdge(upper, a, b, new((a.X + b.X) / 2, foot - 1000));
        }

        Vector2 Below(Vector2 point, int index) => new(point.X + (Grain(index) - 0.1f) * 60, foot + (point.Y - foot) * (0.45f + 0.2f * Grain(index + 3)));
    }

    /// <summary>Returns an irregular number from -0.5 to 0.5 that is always the same for an index.</summary>
    public static float Grain(int index)
    {
        var mixed = unchecked((uint)index * 2654435761u);
        mixed ^= mixed >> 15;
        mixed = unchecked(mixed * 2246822519u);
        mixed ^= mixed >> 13;
        return (mixed & 0xFFFF) / 65535f - 0.5f;
    }

    // Paints a side of a block in strips, so that the mist fades evenly over the side.
    private void Side(Color color, Vector2 inner, Vector2 outer, Vector2 up)
    {
        const int strips = 4;
        for (var i = 0; i < strips; i++)
        {
            var (low, high) = (up * i / strips, up * (i + 1) / strips);
            Facet(color, inner + low, outer + low, outer + high, inner + high);
            SoftEdge(color, outer + low, outer + high, inner);
        }
    }

    private Color Tone(float slope) => slope > 0 ? Color.Lerp(Plain, Lit, slope * 1.6f) : Color.Lerp(Plain, Shaded, -slope * 1.6f);

    private void Facet(Color color, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        Add(a, color);
        Add(b, color);
        Add(c, color);
        Add(d, color);
    }

    private void SoftEdge(Color color, Vector2 from, Vector2 to, Vector2 inside)
    {
        if (from == to) return;
        var outward = Vector2.Normalize(new(from.Y - to.Y, to.X - from.X)) * Edge / Origin.Scale;
        if (Vector2.Dot(outward, from - inside) < 0) outward = -outward;
        Add(from, color);
        Add(from + outward, color.WithAlpha(0));
        Add(to + outward, color.WithAlpha(0));
        Add(to, color);
    }

    private void Add(Vector2 point, Color color)
    {
        var place = Origin.Place + point * Origin.Scale;
        corners.Add(new(place, color.WithAlpha(color.A * Alpha * Math.Clamp((place.Y - Mist.Floor) / Mist.Height, 0, 1))));
    }
}
