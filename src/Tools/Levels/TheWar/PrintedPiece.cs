using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A chess piece with a round body, cut like a woodcut. The middle of its foot is the origin.</summary>
internal sealed class PrintedPiece
{
    public static readonly PrintedPiece Pawn = new(4.3f, [.. Bend(new(1.2f, 0.95f), new(0.72f, 1.5f), new(0.5f, 2), new(0.44f, 2.42f)), new(0.9f, 2.42f),
        new(0.9f, 2.7f), new(0.5f, 2.78f), .. Round(3.42f, 0.9f, -45)]);

    public static readonly PrintedPiece Rook = new(5.6f, [.. Bend(new(1.2f, 0.95f), new(0.94f, 1.5f), new(0.84f, 2.4f), new(0.9f, 3.4f)), new(1.3f, 3.9f),
        new(1.3f, 5.6f), new(0.78f, 5.6f), new(0.78f, 5), new(0.36f, 5), new(0.36f, 5.6f), new(0, 5.6f)]);

    public static readonly PrintedPiece Bishop = new(6.4f, [.. Bend(new(1.2f, 0.95f), new(0.76f, 1.5f), new(0.54f, 2.2f), new(0.5f, 3.02f)), new(1, 3.02f),
        new(1, 3.3f), .. Bend(new(0.6f, 3.36f), new(1.04f, 3.9f), new(1.06f, 4.5f), new(0.66f, 5.3f), new(0.14f, 5.84f)), .. Round(6.08f, 0.3f, -50)]);

    public static readonly PrintedPiece King = new(7.6f, [.. Bend(new(1.2f, 0.95f), new(0.8f, 1.6f), new(0.6f, 2.5f), new(0.56f, 3.6f)), new(1.1f, 3.62f),
        new(1.1f, 3.95f), new(0.72f, 4.05f), new(1.24f, 5.7f), .. Bend(new(1.04f, 5.8f), new(0.7f, 6.1f), new(0.2f, 6.2f)), new(0.2f, 6.62f), new(0.66f, 6.62f),
        new(0.66f, 7), new(0.2f, 7), new(0.2f, 7.6f), new(0, 7.6f)]);

    // The right half of the outline, from the bottom to the top.
    private readonly Vector2[] half;
    private readonly string wedges;

    private PrintedPiece(float height, Vector2[] upper)
    {
        half = [new(1.5f, 0), new(1.5f, 0.5f), new(1.2f, 0.62f), .. upper];
        Outline = Ink.Shape([.. half.Concat(half.Reverse().Where(static corner => corner.X > 0.01f).Select(static corner => corner with { X = -corner.X }))]);
        // The wedges are one shape, because one shape is drawn faster than many. A line that is too thin to be visible connects their tips.
        var rows = Enumerable.Range(0, (int)(height / 0.42f)).Select(static i => 0.26f + 0.42f * i).Select(y => (Y: y, Edge: HalfWidth(y) - 0.16f))
            .Where(static row => row.Edge > 0.24f).ToList();
        const float tip = -0.06f, thin = 0.002f;
        Vector2[] comb = [new(tip, rows[0].Y), .. rows.SelectMany(static row => new Vector2[]
        {
            new(tip + thin, row.Y - thin), new(row.Edge, row.Y - 0.1f), new(row.Edge, row.Y + 0.1f), new(tip + thin, row.Y + thin),
        }), new(tip, rows[^1].Y)];
        wedges = string.Join(' ', comb.Select(static corner => FormattableString.Invariant($"{corner.X:0.###},{corner.Y:0.###}")));
    }

    /// <summary>The outline of the piece, for shapes such as <see cref="Pages.Draw(SceneObject, int, Material, string)"/>.</summary>
    public string Outline { get; }

    /// <summary>Adds the piece, which takes up two layers of the page.</summary>
    /// <param name="cut">The colour of the wedges that shade the right side.</param>
    public void Print(SceneObject part, float size, Material body, Material cut, int layer = 0)
    {
        var piece = part.Sized(size);
        piece.Draw(layer, body, Outline);
        piece.Draw(layer + 1, cut, wedges);
    }

    // Returns half the width of the piece at the height `y`.
    private float HalfWidth(float y)
    {
        for (var i = half.Length - 1; i > 0; i--)
        {
            var (low, high) = (half[i - 1], half[i]);
            if (low.Y < y && high.Y >= y) return float.Lerp(low.X, high.X, (y - low.Y) / (high.Y - low.Y));
        }

        return 0;
    }

    // Returns a smooth curve through some corners.
    private static IEnumerable<Vector2> Bend(params Vector2[] corners) =>
        Ink.Round([.. corners.Select(static corner => new Vector3(corner, 0))]).Select(static corner => new Vector2(corner.X, corner.Y));

    // Returns the right half of a circle, from the angle `from` in degrees to its top.
    private static IEnumerable<Vector2> Round(float y, float radius, float from) => Enumerable.Range(0, 13)
        .Select(i => float.Lerp(from, 90, i / 12f) * Maths.Radians)
        .Select(angle => new Vector2(radius * MathF.Max(MathF.Cos(angle), 0), y + radius * MathF.Sin(angle)));
}
