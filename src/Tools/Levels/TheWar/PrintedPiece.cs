using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A flat chess piece with a few bold cuts, as in a linocut. The middle of its foot is the origin. The foot is 3.6 units wide.</summary>
internal sealed class PrintedPiece
{
    /// <summary>Looks to the right. Its muzzle is 2.4 units to the right of the origin, and its ear is 6 units high.</summary>
    public static readonly PrintedPiece Knight = new([.. Foot, .. Throat, .. Face, .. Crest, .. Withers, .. Mirrored(Foot)], [.. HeadCuts, .. BodyCuts]);

    /// <summary>The head of the knight. It turns around <see cref="Nape"/>.</summary>
    public static readonly PrintedPiece KnightHead = new(
        [.. Face, .. Crest, .. Bend((-1.4f, 3.28f), (-1.2f, 2.7f), (-0.5f, 2.3f), (0.2f, 2.5f), (0.5f, 3.2f))], HeadCuts);

    /// <summary>The knight without his head.</summary>
    public static readonly PrintedPiece KnightBody = new(
        [.. Foot, .. Throat, .. Bend((0.5f, 3.2f), (0.46f, 3.9f), (-0.1f, 4.3f), (-0.9f, 4), (-1.4f, 3.28f)), .. Withers, .. Mirrored(Foot)], BodyCuts);

    /// <summary>The knight from the front. His ears are 6.1 units high.</summary>
    public static readonly PrintedPiece KnightFront = new(Twofold(KnightHalf),
        // The blaze, the eyes, the nostrils and the ears.
        Cut((0, 4.7f, 0.02f), (0, 4, 0.4f), (0, 3.3f, 0.22f), (0, 2.9f, 0.02f)),
        Cut((-0.95f, 4.42f, 0.02f), (-0.7f, 4.3f, 0.24f), (-0.44f, 4.06f, 0.02f)), Cut((0.95f, 4.42f, 0.02f), (0.7f, 4.3f, 0.24f), (0.44f, 4.06f, 0.02f)),
        Cut((-0.44f, 2.66f, 0.02f), (-0.3f, 2.5f, 0.2f), (-0.24f, 2.3f, 0.02f)), Cut((0.44f, 2.66f, 0.02f), (0.3f, 2.5f, 0.2f), (0.24f, 2.3f, 0.02f)),
        Cut((-0.8f, 5.8f, 0.02f), (-0.76f, 5.5f, 0.16f), (-0.64f, 5.2f, 0.02f)), Cut((0.8f, 5.8f, 0.02f), (0.76f, 5.5f, 0.16f), (0.64f, 5.2f, 0.02f)),
        // The jaw.
        Cut((-0.98f, 3.7f, 0.02f), (-0.78f, 2.9f, 0.14f), (-0.72f, 2.3f, 0.16f), (-0.4f, 1.94f, 0.18f), (0, 1.86f, 0.18f), (0.4f, 1.94f, 0.18f),
            (0.72f, 2.3f, 0.16f), (0.78f, 2.9f, 0.14f), (0.98f, 3.7f, 0.02f)));

    /// <summary>The knight from behind.</summary>
    public static readonly PrintedPiece KnightBack = new(Twofold(KnightHalf),
        // The locks of the mane.
        Cut((0.1f, 5.2f, 0.02f), (-0.3f, 4.7f, 0.26f), (-0.6f, 4, 0.02f)), Cut((-0.1f, 4.6f, 0.02f), (0.34f, 4, 0.28f), (0.7f, 3.2f, 0.02f)),
        Cut((0.1f, 3.9f, 0.02f), (-0.34f, 3.2f, 0.3f), (-0.8f, 2.4f, 0.02f)), Cut((-0.1f, 3.1f, 0.02f), (0.36f, 2.4f, 0.3f), (0.8f, 1.6f, 0.02f)));

    /// <summary>The king is 8 units high.</summary>
    public static readonly PrintedPiece King = new(Twofold(
        [
            .. Foot, .. Bend((1.16f, 1.06f), (0.86f, 1.7f), (0.7f, 2.6f), (0.66f, 3.8f)), new(1.16f, 3.9f, 0), new(1.16f, 4.24f, 0), new(0.74f, 4.36f, 0),
            .. Bend((0.74f, 4.36f), (0.86f, 5), (1.1f, 5.7f), (1.44f, 6.3f)), .. Bend((1.44f, 6.3f), (1, 6.56f), (0.5f, 6.7f), (0.2f, 6.72f)),
            new(0.17f, 7.1f, 0), new(0.62f, 7.02f, 0), new(0.62f, 7.52f, 0), new(0.17f, 7.44f, 0), new(0.24f, 8, 0), new(0, 8, 0),
        ]),
        Cut((-0.7f, 4.06f, 0.02f), (0, 3.98f, 0.12f), (0.7f, 4.06f, 0.02f)),
        Cut((0.3f, 4.5f, 0.02f), (0.5f, 5.3f, 0.26f), (0.86f, 6.2f, 0.02f)), Cut((-0.3f, 4.5f, 0.02f), (-0.5f, 5.3f, 0.26f), (-0.86f, 6.2f, 0.02f)));

    /// <summary>The bishop is 6.9 units high.</summary>
    public static readonly PrintedPiece Bishop = new(Twofold(
        [
            .. Foot, .. Bend((1.16f, 1.06f), (0.8f, 1.6f), (0.6f, 2.3f), (0.56f, 3.2f)), new(1.06f, 3.28f, 0), new(1.06f, 3.6f, 0), new(0.62f, 3.7f, 0),
            .. Bend((0.62f, 3.7f), (1.1f, 4.3f), (1.16f, 4.9f), (0.8f, 5.7f), (0.2f, 6.3f)), .. Bend((0.2f, 6.3f), (0.34f, 6.52f), (0.24f, 6.8f), (0, 6.88f)),
        ]),
        Cut((1.14f, 5, 0.26f), (0.5f, 4.76f, 0.2f), (0.02f, 4.3f, 0.02f)));

    /// <summary>The rook is 5.6 units high.</summary>
    public static readonly PrintedPiece Rook = new(Twofold(
        [
            .. Foot, .. Bend((1.16f, 1.06f), (0.98f, 1.7f), (0.9f, 2.6f), (0.94f, 3.5f)), new(1.4f, 4, 0), new(1.4f, 5.6f, 0), new(0.84f, 5.6f, 0),
            new(0.84f, 5.06f, 0), new(0.4f, 5.06f, 0), new(0.4f, 5.6f, 0), new(0, 5.6f, 0),
        ]));

    /// <summary>The pawn is 4.8 units high.</summary>
    public static readonly PrintedPiece Pawn = new(Twofold(
        [
            .. Foot, .. Bend((1.16f, 1.06f), (0.8f, 1.5f), (0.56f, 2.1f), (0.5f, 2.7f)), new(1, 2.76f, 0), new(1, 3.04f, 0), new(0.6f, 3.12f, 0),
            .. Bend((0.6f, 3.12f), (1, 3.5f), (1.06f, 4), (0.8f, 4.5f), (0.36f, 4.78f), (0, 4.84f)),
        ]));

    // Outlines are written this many times as large as the piece, because their corners are rounded to a hundredth.
    private const float Detail = 10;

    /// <summary>The point around which the head of the knight turns.</summary>
    public static readonly Vector3 Nape = new(-0.4f, 3.2f, 0);

    private readonly Vector3[] edge;
    private readonly string[] cuts;

    private PrintedPiece(Vector3[] edge, params string[] cuts) =>
        (this.edge, this.cuts) = (Thin(edge), edge[0].Y > 0 ? cuts : [.. cuts, Cut((-1.46f, 0.76f, 0.1f), (1.46f, 0.76f, 0.1f)), .. Light(edge)]);

    // The outline of the knight from his foot over his head to the other side of his foot.
    private static Vector3[] Throat => Bend((1.16f, 1.06f), (1.3f, 1.5f), (1.34f, 2), (1.1f, 2.5f), (0.72f, 2.86f), (0.5f, 3.2f));

    private static Vector3[] Face =>
    [
        .. Bend((0.5f, 3.2f), (0.9f, 3.2f), (1.24f, 3), (1.52f, 2.74f), (1.84f, 2.6f), (2.14f, 2.68f), (2.36f, 2.96f), (2.38f, 3.26f), (2.18f, 3.56f),
            (1.84f, 3.88f), (1.54f, 4.28f), (1.3f, 4.7f), (1.12f, 5.06f)),
        .. Bend((1.12f, 5.06f), (1.1f, 5.5f), (0.88f, 6)), .. Bend((0.88f, 6), (0.62f, 5.74f), (0.5f, 5.36f)),
    ];

    // The mane has two locks on the head and two on the body.
    private static Vector3[] Crest =>
    [
        .. Bend((0.5f, 5.36f), (0.1f, 5.5f), (-0.36f, 5.34f), (-0.78f, 4.96f), (-1.08f, 4.42f)),
        .. Bend((-0.7f, 4.52f), (-1.1f, 4.16f), (-1.5f, 3.76f), (-1.8f, 3.2f)),
    ];

    private static Vector3[] Withers =>
        [.. Bend((-1.4f, 3.28f), (-1.74f, 2.94f), (-2, 2.5f), (-2.12f, 1.92f)), .. Bend((-1.66f, 2.04f), (-1.84f, 1.76f), (-1.92f, 1.44f), (-1.78f, 1.06f))];

    private static string[] HeadCuts =>
    [
        // The eye, the nostril, the mouth, the cheek and the ear.
        Ink.Shape(Enlarge([new(0.86f, 4.52f, 0), .. Bend((1.5f, 4.02f), (1.26f, 3.96f), (1.02f, 4.14f))])),
        Cut((2.02f, 3.26f, 0.02f), (2.14f, 3.16f, 0.16f), (2.12f, 2.98f, 0.02f)), Cut((2.24f, 2.8f, 0.02f), (1.86f, 2.9f, 0.1f), (1.5f, 3.14f, 0.02f)),
        Cut((0.6f, 4.5f, 0.02f), (0.32f, 4.04f, 0.13f), (0.46f, 3.5f, 0.14f), (0.96f, 3.3f, 0.02f)),
        Cut((0.88f, 5.7f, 0.02f), (0.82f, 5.42f, 0.14f), (0.86f, 5.1f, 0.02f)),
        // The mane.
        Cut((-0.76f, 4.46f, 0.04f), (-0.28f, 4.44f, 0.2f), (0.14f, 4.2f, 0.02f)), Cut((-1.46f, 3.28f, 0.04f), (-0.84f, 3.4f, 0.24f), (-0.2f, 3.14f, 0.02f)),
    ];

    private static string[] BodyCuts => [Cut((-1.72f, 2.04f, 0.04f), (-1, 2.28f, 0.26f), (-0.2f, 2.1f, 0.02f))];

    // The right half of the knight from the front, from the bottom to the top.
    private static Vector3[] KnightHalf =>
    [
        .. Foot, .. Bend((1.16f, 1.06f), (1.46f, 1.7f), (1.44f, 2.5f), (1.14f, 3.2f)), .. Bend((1.14f, 3.2f), (1.1f, 3.8f), (1.16f, 4.4f), (1, 5)),
        .. Bend((1, 5), (1.08f, 5.5f), (0.9f, 6.1f)), .. Bend((0.9f, 6.1f), (0.6f, 5.8f), (0.46f, 5.3f)), .. Bend((0.46f, 5.3f), (0.2f, 5.46f), (0, 5.5f)),
    ];

    // The right half of the foot, from the bottom to the top.
    private static Vector3[] Foot => [new(1.8f, 0, 0), new(1.8f, 0.46f, 0), new(1.46f, 0.62f, 0), new(1.46f, 0.9f, 0), new(1.16f, 1.06f, 0)];

    // Returns four cuts from the right edge into the body, as if light came from the right.
    private static IEnumerable<string> Light(Vector3[] edge) => Enumerable.Range(0, 4).Select(i =>
    {
        var y = 1.5f + 0.3f * i;
        var side = edge.Zip(edge.Skip(1)).Where(side => side.First.Y > y != side.Second.Y > y)
            .Max(side => float.Lerp(side.First.X, side.Second.X, (y - side.First.Y) / (side.Second.Y - side.First.Y)));
        var length = (0.8f - 0.1f * i) * side;
        return Cut((side + 0.01f, y + 0.02f, 0.15f), (side - 0.4f * length, y - 0.02f, 0.13f), (side - length, y - 0.1f, 0.01f));
    });

    /// <summary>A wider outline. In the colour of the page, it separates the piece from what is behind it.</summary>
    public string Rim => Ink.Shape(Widened([.. edge.Select(static corner => Detail * new Vector2(corner.X, corner.Y))], 0.1f * Detail));

    /// <summary>Adds a shape with an outline that this class returns. If `size` is negative, the shape is mirrored.</summary>
    public static void Draw(SceneObject part, float size, int layer, Material paint, string outline) => part.Sized(size / Detail).Draw(layer, paint, outline);

    /// <summary>Adds the piece, which takes up two layers of the page. If `size` is negative, the piece is mirrored.</summary>
    public void Print(SceneObject part, float size, PrintPaint paint, int layer = 0) => Carve(part, size, layer, paint, Ink.Shape(Enlarge(edge)), cuts);

    private static void Carve(SceneObject part, float size, int layer, PrintPaint paint, string outline, string[] cuts)
    {
        var carved = part.Sized(size / Detail);
        carved.Draw(layer, paint.Body, outline);
        foreach (var cut in cuts) carved.Draw(layer + 1, paint.Cut, cut);
    }

    /// <summary>Returns the outline of the part between two heights.</summary>
    public string Slice(float low, float high)
    {
        var part = new List<Vector3>();
        for (var i = 0; i < edge.Length; i++)
        {
            var (from, to) = (edge[i], edge[(i + 1) % edge.Length]);
            if (from.Y >= low && from.Y <= high) part.Add(from);
            // The heights that the side crosses, in the order in which it crosses them.
            foreach (var y in from.Y < to.Y ? new[] { low, high } : [high, low])
                if ((from.Y < y && to.Y > y) || (from.Y > y && to.Y < y)) part.Add(Vector3.Lerp(from, to, (y - from.Y) / (to.Y - from.Y)));
        }

        return Ink.Shape(Enlarge([.. part]));
    }

    // Leaves out corners that lie almost on a straight line between the others.
    private static Vector3[] Thin(Vector3[] corners)
    {
        const float tolerance = 0.004f;
        var kept = new List<Vector3> { corners[0] };
        for (var (from, i) = (0, 1); i < corners.Length - 1; i++)
        {
            var (before, behind) = (corners[from], corners[i + 1]);
            var length = Vector3.Distance(before, behind);
            if (corners[(from + 1)..(i + 1)].All(corner => Vector3.Cross(corner - before, behind - before).Length() <= tolerance * length)) continue;
            kept.Add(corners[i]);
            from = i;
        }

        return [.. kept, corners[^1]];
    }

    private static Vector3[] Mirrored(Vector3[] half) => [.. half.Reverse().Skip(1).Select(static corner => corner with { X = -corner.X })];

    // Returns a smooth curve through some corners.
    private static Vector3[] Bend(params ReadOnlySpan<(float X, float Y)> corners)
    {
        var places = new Vector3[corners.Length];
        for (var i = 0; i < places.Length; i++) places[i] = new(corners[i].X, corners[i].Y, 0);
        return Curve(places);
    }

    // Returns the outline of a curved cut. Each point has a position and the width of the cut there.
    private static string Cut(params (float X, float Y, float Width)[] spine) =>
        Ink.Stroke(Enlarge(Curve([.. spine.Select(static point => new Vector3(point.X, point.Y, point.Width))])));

    private static Vector3[] Enlarge(Vector3[] corners) => [.. corners.Select(static corner => Detail * corner)];
}
