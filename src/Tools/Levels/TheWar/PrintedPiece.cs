using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A chess piece with a round body, cut like a woodcut. The middle of its foot is the origin.</summary>
internal sealed class PrintedPiece
{
    // The right half of each outline, from the bottom to the top.
    private static readonly Vector2[] foot = [new(1.5f, 0), new(1.5f, 0.5f), new(1.2f, 0.62f), new(1.2f, 0.95f)];

    public static readonly PrintedPiece Pawn = new(4.3f, [new(0.62f, 1.6f), new(0.44f, 2.3f), new(0.9f, 2.42f), new(0.9f, 2.7f), new(0.5f, 2.78f),
        .. Round(3.42f, 0.9f, -45)]);

    public static readonly PrintedPiece Rook = new(5.6f, [new(0.98f, 1.5f), new(0.9f, 3.4f), new(1.3f, 3.9f), new(1.3f, 5.6f), new(0.78f, 5.6f), new(0.78f, 5),
        new(0.36f, 5), new(0.36f, 5.6f), new(0, 5.6f)]);

    public static readonly PrintedPiece Bishop = new(6.4f, [new(0.66f, 1.7f), new(0.5f, 2.9f), new(1, 3.02f), new(1, 3.3f), new(0.6f, 3.4f), new(0.96f, 3.9f),
        new(1, 4.4f), new(0.8f, 5), new(0.4f, 5.6f), new(0.16f, 5.8f), .. Round(6.06f, 0.3f, -50)]);

    public static readonly PrintedPiece King = new(7.6f, [new(0.7f, 1.8f), new(0.56f, 3.5f), new(1.1f, 3.62f), new(1.1f, 3.95f), new(0.72f, 4.05f), new(1.24f, 5.7f),
        new(0.9f, 6), new(0.2f, 6.2f), new(0.2f, 6.62f), new(0.66f, 6.62f), new(0.66f, 7), new(0.2f, 7), new(0.2f, 7.6f), new(0, 7.6f)]);

    private readonly Vector2[] half;
    private readonly string[] cuts;

    private PrintedPiece(float height, Vector2[] upper)
    {
        half = [.. foot, .. upper];
        Outline = Ink.Shape([.. half.Concat(half.Reverse().Where(static corner => corner.X > 0.01f).Select(static corner => corner with { X = -corner.X }))]);
        // Wedges shade the right side.
        cuts = [.. Enumerable.Range(0, (int)(height / 0.42f)).Select(i => 0.26f + 0.42f * i).Select(y => (Y: y, Half: HalfWidth(y))).Where(static row => row.Half > 0.4f)
            .Select(static row => Ink.Shape(new(row.Half - 0.16f, row.Y - 0.1f, 0), new(row.Half - 0.16f, row.Y + 0.1f, 0), new(0.1f * row.Half - 0.1f, row.Y + 0.02f, 0)))];
    }

    /// <summary>The outline of the piece, for shapes such as <see cref="Pages.Draw(SceneObject, int, Material, string)"/>.</summary>
    public string Outline { get; }

    /// <summary>Adds the piece. It takes up two layers of the page.</summary>
    /// <param name="cut">The colour of the wedges that shade the right side.</param>
    public void Print(SceneObject part, float size, Material body, Material cut, int layer = 0)
    {
        var piece = part.Sized(size);
        piece.Draw(layer, body, Outline);
        foreach (var wedge in cuts) piece.Draw(layer + 1, cut, wedge);
    }

    private float HalfWidth(float y)
    {
        for (var i = half.Length - 1; i > 0; i--)
        {
            var (low, high) = (half[i - 1], half[i]);
            if (low.Y < y && high.Y >= y) return float.Lerp(low.X, high.X, (y - low.Y) / (high.Y - low.Y));
        }

        return 0;
    }

    // Returns the right half of a circle, from the angle `from` in degrees to its top.
    private static IEnumerable<Vector2> Round(float y, float radius, float from) => Enumerable.Range(0, 13).Select(i => float.Lerp(from, 90, i / 12f) * Maths.Radians)
        .Select(angle => new Vector2(radius * MathF.Max(MathF.Cos(angle), 0), y + radius * MathF.Sin(angle)));
}
