using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A chess knight that looks to the right, cut like a woodcut. The middle of its foot is the origin. It is 5.6 units high.</summary>
internal static class PrintedKnight
{
    // Width of the line around the knight.
    private const float Rim = 0.12f;

    // The parts of the outline, anticlockwise from the foot. Some parts are curves.
    private static readonly (bool IsCurve, Vector2[] Corners)[] parts =
    [
        (false, [new(-1.7f, 0), new(1.7f, 0), new(1.7f, 0.5f), new(1.4f, 0.58f), new(1.4f, 0.95f)]),
        // The chest, the head, and the back of the ear.
        (true, [new(1.12f, 1.04f), new(1.2f, 1.5f), new(0.98f, 2.05f), new(0.6f, 2.5f), new(0.42f, 2.95f)]),
        (true,
        [
            new(0.42f, 2.95f), new(0.8f, 2.92f), new(1.2f, 2.7f), new(1.54f, 2.46f), new(1.84f, 2.5f), new(2.12f, 2.78f), new(2.2f, 3.08f), new(2.02f, 3.42f),
            new(1.6f, 3.88f), new(1.2f, 4.36f), new(0.94f, 4.72f), new(0.86f, 5.12f), new(0.62f, 5.6f),
        ]),
        (true, [new(0.62f, 5.6f), new(0.34f, 5.3f), new(0.2f, 4.92f)]),
        // The mane, and the back below it.
        (false,
        [
            new(-0.06f, 5.16f), new(-0.26f, 4.72f), new(-0.62f, 4.86f), new(-0.74f, 4.4f), new(-1.14f, 4.42f), new(-1.14f, 3.94f), new(-1.52f, 3.82f),
            new(-1.42f, 3.38f), new(-1.76f, 3.14f), new(-1.58f, 2.76f), new(-1.86f, 2.44f), new(-1.62f, 2.12f),
        ]),
        (true, [new(-1.82f, 1.76f), new(-1.42f, 1.5f), new(-1.14f, 1.04f)]),
        (false, [new(-1.4f, 0.95f), new(-1.4f, 0.58f), new(-1.7f, 0.5f)]),
    ];

    // The cuts. Each is a chain of points; the z value of a point is the width there.
    private static readonly Vector3[][] cuts =
    [
        // The eye, the nostril, the mouth, the cheek and the ear.
        [new(0.72f, 4.02f, 0.02f), new(0.94f, 4.08f, 0.2f), new(1.2f, 3.9f, 0.02f)],
        [new(1.82f, 3.14f, 0.02f), new(1.92f, 3.04f, 0.14f), new(1.94f, 2.9f, 0.02f)],
        [new(2, 2.72f, 0.02f), new(1.7f, 2.78f, 0.1f), new(1.4f, 2.92f, 0.02f)],
        [new(0.42f, 4, 0.02f), new(0.2f, 3.6f, 0.1f), new(0.36f, 3.2f, 0.13f), new(0.8f, 3.12f, 0.02f)],
        [new(0.6f, 5.3f, 0.02f), new(0.56f, 5.05f, 0.12f), new(0.6f, 4.8f, 0.02f)],
        // The mane.
        [new(0.1f, 4.5f, 0.02f), new(-0.35f, 4.25f, 0.13f), new(-0.72f, 3.86f, 0.02f)],
        [new(-0.1f, 4.05f, 0.02f), new(-0.6f, 3.7f, 0.15f), new(-1, 3.2f, 0.02f)],
        [new(-0.2f, 3.55f, 0.02f), new(-0.75f, 3.1f, 0.16f), new(-1.14f, 2.5f, 0.02f)],
        [new(-0.2f, 3, 0.02f), new(-0.74f, 2.5f, 0.16f), new(-1.14f, 1.86f, 0.02f)],
        [new(-0.1f, 2.45f, 0.02f), new(-0.54f, 1.95f, 0.14f), new(-0.86f, 1.4f, 0.02f)],
        // The foot.
        [new(-1.4f, 0.56f, 0.08f), new(1.4f, 0.56f, 0.08f)],
        [new(-1.14f, 1, 0.08f), new(1.12f, 1, 0.08f)],
    ];

    /// <summary>The outline of the knight, for shapes such as <see cref="Pages.Draw(SceneObject, int, Material, string)"/>.</summary>
    public static string Outline { get; } = Draw(static place => place);

    /// <summary>The outline of the knight's eye.</summary>
    public static string Eye { get; } = Ink.Stroke(Ink.Round(cuts[0]));

    private static readonly string rim = Draw(Widen(Rim));

    /// <summary>Adds a knight, which takes up three layers of the page. If `size` is negative, the knight looks to the left.</summary>
    /// <param name="line">The colour of the cuts and of the line around the knight.</param>
    public static void PrintKnight(this SceneObject part, float size, Material body, Material line, int layer = 0)
    {
        var knight = part.Sized(size);
        knight.Draw(layer, line, rim);
        knight.Draw(layer + 1, body, Outline);
        foreach (var cut in cuts) knight.Draw(layer + 2, line, Ink.Stroke(Ink.Round(cut)));
    }

    /// <summary>Returns the outline of the knight's shadow, which lies before him.</summary>
    /// <param name="side">1 if the knight looks to the right, -1 if he looks to the left.</param>
    public static string Shadow(int side)
    {
        // How far the shadow leans to the right, and how long the shadow is, in heights of the knight.
        const float lean = 0.7f, length = 1.1f;
        return Draw(place => new(side * place.X + lean * place.Y, -length * place.Y));
    }

    // Returns the outline of the knight after `move` has moved each corner.
    private static string Draw(Func<Vector2, Vector2> move) => Ink.Shape(parts.SelectMany(part =>
    {
        Vector3[] corners = [.. part.Corners.Select(corner => new Vector3(move(corner), 0))];
        return part.IsCurve ? Ink.Round(corners) : corners;
    }).Select(static corner => new Vector2(corner.X, corner.Y)));

    // Returns a function that moves the corners outwards, so that the sides of the outline move by `width`.
    private static Func<Vector2, Vector2> Widen(float width)
    {
        Vector2[] corners = [.. parts.SelectMany(static part => part.Corners).Distinct()];
        return corner =>
        {
            var place = Array.IndexOf(corners, corner);
            var before = Outwards(corners[(place + corners.Length - 1) % corners.Length], corner);
            var both = before + Outwards(corner, corners[(place + 1) % corners.Length]);
            // The limit keeps sharp corners short.
            return corner + both * (2 * width / MathF.Max(both.LengthSquared(), 0.8f));
        };

        static Vector2 Outwards(Vector2 from, Vector2 to) => Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));
    }
}
