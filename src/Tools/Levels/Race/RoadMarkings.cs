/*
 * Turns simple outlines into road paint that looks old, and scatters specks over asphalt. The
 * shapes are reduced step by step: a digit becomes bands, a band or a line becomes one closed
 * outline, and Mark roughens that outline, draws it and lays flakes in the colour of the asphalt
 * over it as holes. Strew shares only the flakes with this path. No state is kept between calls;
 * the variety comes from the numbers passed to Any, which derive from a shape's first corner or a
 * flake's index.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Old road paint and the grain of the asphalt, drawn as flat shapes.</summary>
internal static class RoadMarkings
{
    // Outlines of the places where paint has come off, and of grains.
    private static readonly string[] flakes =
    [
        "-1,-0.1 -0.4,-0.5 0.4,-0.4 1,0 0.6,0.4 -0.5,0.4", "-0.4,-1 0.2,-0.8 0.5,0 0.3,0.9 -0.2,1 -0.5,0.1", "-0.7,-0.5 0.6,-0.6 0.8,0.4 0,0.7 -0.6,0.5",
    ];

    /// <summary>Paints a worn marking: its edges are rough, and the asphalt shows through in many places.</summary>
    /// <param name="wear">The number of holes for each square unit.</param>
    public static void Mark(this SceneObject part, int layer, RacePaints paints, float wear, params Vector2[] shape)
    {
        const float rough = 0.05f, step = 0.45f;
        // The first corner gives the seed, so that markings in different places can wear
        // differently. It must not be negative, because AddFlake uses it to index the outlines. A
        // shape that starts at (1, 2) gets 700.
        var seed = (int)(100 * MathF.Abs(shape[0].X + 3 * shape[0].Y)) % 997;
        var edge = new List<Vector2>();
        for (var i = 0; i < shape.Length; i++)
        {
            var (from, to) = (shape[i], shape[(i + 1) % shape.Length]);
            // An edge of length 1 gets two steps of 0.5. A shorter one than `step` still gets one,
            // or its corner would be lost. The end of an edge is left out, because the next edge
            // starts there.
            var steps = Math.Max((int)(Vector2.Distance(from, to) / step), 1);
            for (var n = 0; n < steps; n++)
                edge.Add(Vector2.Lerp(from, to, (float)n / steps) + rough * new Vector2(2 * Any(seed + edge.Count, 11) - 1, 2 * Any(seed + edge.Count, 12) - 1));
        }

        part.Draw(layer, paints.Marking, [.. edge]);
        var (low, high) = (new Vector2(shape.Min(static p => p.X), shape.Min(static p => p.Y)), new Vector2(shape.Max(static p => p.X), shape.Max(static p => p.Y)));
        var holes = part.Part("Holes", new(0, 0, -0.05f * layer - 0.02f));
        holes.Add<StaticObjectsContainer>();
        // The count is for the whole bounding box. Places outside the shape are skipped and not
        // replaced, so that slanted or hollow shapes are not worn more densely.
        var count = (int)(wear * (high.X - low.X) * (high.Y - low.Y));
        for (var i = 0; i < count; i++)
        {
            var place = low + (high - low) * new Vector2(Any(seed + i, 13), Any(seed + i, 14));
            if (!Contains(shape, place)) continue;
            // Squaring favours small holes: 0.5 gives a size of 0.105 instead of 0.16.
            AddFlake(holes, place, 0.05f + 0.22f * MathF.Pow(Any(seed + i, 15), 2), seed + i, paints.Asphalt);
        }
    }

    /// <summary>Paints a line of a road, from end to end.</summary>
    public static void MarkLine(this SceneObject part, int layer, RacePaints paints, Vector2 from, Vector2 to, float width, float wear = 1.2f)
    {
        // The two ends must differ, since a zero vector has no direction.
        var along = Vector2.Normalize(to - from);
        var aside = new Vector2(-along.Y, along.X) * width / 2;
        part.Mark(layer, paints, wear, from - aside, to - aside, to + aside, from + aside);
    }

    /// <summary>Paints a band through some points, with sharp corners.</summary>
    public static void MarkBand(this SceneObject part, int layer, RacePaints paints, float width, float wear, params ReadOnlySpan<Vector2> way)
    {
        var (left, right) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < way.Length; i++)
        {
            // The first and the last point have only one neighbour, so both directions are taken
            // from the same segment and the end is cut square. This needs at least two points.
            var there = Vector2.Normalize(way[Math.Max(i, 1)] - way[Math.Max(i, 1) - 1]);
            var on = Vector2.Normalize(way[Math.Min(i + 1, way.Length - 1)] - way[Math.Min(i + 1, way.Length - 1) - 1]);
            var along = Vector2.Normalize(there + on);
            // Dividing by the cosine of half the turn keeps the band's width at a corner: a right
            // angle gives 0.71, so the corner lies 1.41 half widths away. The limit of 0.4 stops
            // sharp turns from growing spikes beyond 2.5.
            var aside = new Vector2(-along.Y, along.X) * width / 2 / MathF.Max(Vector2.Dot(along, there), 0.4f);
            left.Add(way[i] + aside);
            // The right side is collected backwards, so that the outline goes out on the left and
            // returns on the right without crossing itself.
            right.Insert(0, way[i] - aside);
        }

        part.Mark(layer, paints, wear, [.. left, .. right]);
    }

    /// <summary>Paints the digit 0, 1 or 3 with a stencil. Its origin is the middle.</summary>
    public static void MarkDigit(this SceneObject part, int layer, RacePaints paints, int digit, float width, float height, float line = 0.9f)
    {
        const float gap = 0.14f, wear = 1.2f;
        // The bands are centred on these half sizes, so half a line is taken off at each side to
        // keep the digit within its box.
        var (x, y) = ((width - line) / 2, (height - line) / 2);
        // The bands stay `gap` away from the middle or the stem, which leaves the bridges of a
        // stencil. Any digit except 0 and 1 is drawn as 3.
        Vector2[][] bands = digit switch
        {
            0 => [.. new[] { -1, 1 }.Select(side => new Vector2[]
                { new(gap * side, y), new(0.6f * x * side, y), new(x * side, y - 0.5f * x), new(x * side, 0.5f * x - y), new(0.6f * x * side, -y), new(gap * side, -y) })],
            1 => [[new(0.2f * x, y + line / 2), new(0.2f * x, -y - line / 2)], [new(-x, y - 0.6f * x), new(0.2f * x - line / 2 - gap, y)]],
            _ => [.. new[] { -1, 1 }.Select(side => new Vector2[]
            {
                new(-x, y * side), new(0.6f * x, y * side), new(x, (y - 0.5f * x) * side), new(x, (0.5f * x + gap) * side), new(0.6f * x, (gap + line / 2) * side),
                new(-0.3f * x, (gap + line / 2) * side),
            })],
        };
        foreach (var band in bands) part.MarkBand(layer, paints, line, wear, band);
    }

    /// <summary>Strews light grains and dark spots over a box.</summary>
    public static void Strew(this SceneObject part, RacePaints paints, Vector2 low, Vector2 high, float density)
    {
        var grains = part.Part("Grain", new(0, 0, 0.02f));
        grains.Add<StaticObjectsContainer>();
        var count = (int)(density * (high.X - low.X) * (high.Y - low.Y));
        // There are also three outlines, so the dark spots, at every third index, all have the
        // first one.
        for (var i = 0; i < count; i++)
            AddFlake(grains, low + (high - low) * new Vector2(Any(i, 21), Any(i, 22)), 0.025f + 0.05f * Any(i, 23), i, i % 3 == 0 ? paints.Patch : paints.Grit);
    }

    private static void AddFlake(SceneObject part, Vector2 place, float size, int number, Material paint)
    {
        // Odd numbers are mirrored, which makes six forms out of three outlines.
        part.Solid("Sheet " + flakes[number % flakes.Length], new(place, 0), new(number % 2 == 0 ? size : -size, size, size), paint, new(-90, 0, 0));
    }

    private static bool Contains(Vector2[] shape, Vector2 place)
    {
        var isInside = false;
        for (var (i, last) = (0, shape.Length - 1); i < shape.Length; last = i++)
        {
            var (a, b) = (shape[i], shape[last]);
            // Counts the edges to the right of the place; an odd number means inside, also for
            // concave bands. The first test rejects level edges, so the division is never by zero.
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (b.X - a.X) * (place.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }

        return isInside;
    }
}
