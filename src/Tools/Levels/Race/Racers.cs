using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Flat drawings of the two cars. The hare is round and has round eyes and a long scarf. The wolf is flat and has slanted eyes and a wing like two horns.
/// A car is about 20 units wide or long, and its origin lies on the road.
/// </summary>
internal static class Racers
{
    // Width of the edge around a car, in units.
    private const float Edge = 0.7f;

    // Share by which the side views lean forwards.
    private const float Lean = 0.2f;

    /// <summary>Adds the hare as seen from the front or from behind.</summary>
    /// <returns>The eyes, whose origins are their middles.</returns>
    public static SceneObject[] AddHare(this SceneObject piece, CarPaints paints)
    {
        piece.Fill(0, paints, Halves([.. Curve(new(0, 14), new(4.6f, 13.2f), new(7, 10.4f), new(8, 7.6f)),
            .. Curve(new(9.6f, 7), new(11, 4.4f), new(10.8f, 1), new(10.2f, -2)), new(6.6f, -2), new(6.2f, -0.6f), new(0, -0.6f)]));
        piece.Draw(2, paints.Edge, Halves(Curve(new(0, 12.6f), new(3.8f, 12), new(5.4f, 10), new(6, 8), new(0, 7.6f))));
        return [.. new[] { -1, 1 }.Select(side =>
        {
            var eye = piece.Part("Eye", new(6.2f * side, 4, 0));
            eye.Draw(2, paints.Edge, Outlines.Circle(default, 3.3f));
            eye.Draw(3, paints.Lamp, Outlines.Circle(default, 2.7f));
            eye.Draw(4, paints.Edge, Outlines.Circle(new(-0.9f * side, 0.2f), 1.2f));
            return eye;
        })];
    }

    /// <summary>Adds the wolf as seen from the front or from behind.</summary>
    /// <returns>The eyes, whose origins are their middles.</returns>
    public static SceneObject[] AddWolf(this SceneObject piece, CarPaints paints)
    {
        // The ends of the wing rise like horns.
        piece.Fill(0, paints, Halves([.. Curve(new(0, 11.9f), new(6, 12), new(10.4f, 13), new(13.6f, 17)),
            .. Curve(new(13.2f, 12.8f), new(11.4f, 10.9f), new(6, 10.3f), new(0, 10.2f))]));
        // The shoulders are higher than the eyes.
        piece.Fill(2, paints, Halves([new(0, 11.2f), .. Curve(new(3.2f, 11.1f), new(4.8f, 10.3f), new(7.4f, 7.8f)),
            .. Curve(new(8.2f, 7.7f), new(10.6f, 8.3f), new(12.6f, 7), new(13.3f, 4), new(13.2f, 0.6f), new(12.8f, -2)), new(9, -2), new(8.6f, -0.8f), new(0, -0.8f)]));
        // The windscreen is a narrow slit, which sinks towards the middle like a frown.
        piece.Draw(4, paints.Edge, Halves(new(0, 9), new(4.4f, 10.1f), new(5.9f, 8.6f), new(0, 7.3f)));
        return [.. new[] { -1, 1 }.Select(side =>
        {
            var eye = piece.Part("Eye", new(6 * side, 3.8f, 0));
            eye.Transform.LocalScale = new(side, 1, 1);
            eye.Draw(5, paints.Edge, new(-5.6f, -1.6f), new(4.9f, 3.5f), new(4.7f, -3));
            eye.Draw(6, paints.Lamp, new(-4, -1.2f), new(4, 2.5f), new(3.8f, -2.2f));
            return eye;
        })];
    }

    /// <summary>Adds the hare as seen from the side, on its way to the right.</summary>
    /// <param name="beat">Duration in seconds of one movement of its scarf, or 0 for no scarf.</param>
    public static void AddHareSide(this SceneObject piece, CarPaints paints, float beat)
    {
        if (beat > 0)
            piece.Part("Scarf", Leaned(-3, 9.4f)).Sways(0, beat, -1, new(0, 0, 5))
                .Draw(0, paints.Lamp, Ink.Stroke(Ink.Round(new(0, 0, 1.6f), new(-3.4f, 1.2f, 1.9f), new(-7, -0.2f, 2.1f), new(-10.6f, 1.4f, 2.3f), new(-14, 0.6f, 2.5f))));
        piece.Fill(1, paints, Side([new(-9.4f, 1), .. Curve(new(-9.6f, 3.4f), new(-8, 6.6f), new(-4.6f, 9.8f), new(-0.4f, 10.6f), new(3.4f, 9), new(5.4f, 6.2f)),
            .. Curve(new(8, 5.9f), new(9.8f, 4.6f), new(10.2f, 2.6f), new(9.8f, 1))]));
        piece.Draw(3, paints.Edge, Side([.. Curve(new(-5.6f, 6), new(-3.6f, 8.3f), new(-1.4f, 9.1f)), new(-1.2f, 6)]));
        piece.Draw(3, paints.Edge, Side([new(0, 6), .. Curve(new(-0.2f, 9.2f), new(2.2f, 8.3f), new(4, 6))]));
        piece.Draw(3, paints.Edge, Outlines.Circle(Flat(Leaned(7.6f, 3.7f)), 2));
        piece.Draw(4, paints.Lamp, Outlines.Circle(Flat(Leaned(7.6f, 3.7f)), 1.5f));
        piece.Draw(5, paints.Edge, Outlines.Circle(Flat(Leaned(8.1f, 3.8f)), 0.7f));
        AddWheels(piece, paints, -5.4f, 5, 2.1f);
    }

    /// <summary>Adds the wolf as seen from the side, on its way to the right.</summary>
    /// <param name="beat">Duration in seconds of one flicker of the flame at its back, or 0 for no flame.</param>
    public static void AddWolfSide(this SceneObject piece, CarPaints paints, float beat)
    {
        if (beat > 0)
            piece.Part("Flame", new(-9.8f, 2.4f, 0)).Beats(0, beat, -1, new(1.6f, 1, 1))
                .Draw(0, paints.Lamp, new(0, 1), new(-5.6f, 1.5f), new(-3.4f, 0.3f), new(-7, -0.4f), new(0, -1));
        piece.Fill(1, paints, Side(new(-9.4f, 4), new(-7, 4), new(-7.4f, 8), new(-5, 8.4f), new(-5.6f, 9.4f), new(-10, 9.2f), new(-13.4f, 11.4f), new(-12, 7.9f), new(-9.2f, 7.9f)));
        piece.Fill(3, paints, Side([new(-10, 1), new(-10.4f, 4.6f), .. Curve(new(-7, 5), new(-3.4f, 7), new(0, 7.2f), new(3.6f, 5)), .. Curve(new(8, 4.2f), new(11.4f, 2.4f), new(12.6f, 1))]));
        piece.Draw(5, paints.Edge, Side(new(-3.4f, 5), new(-1.4f, 6.3f), new(0.2f, 6.3f), new(2.4f, 4.8f)));
        piece.Draw(5, paints.Edge, Side(new(5, 4), new(11, 2.4f), new(10.6f, 1.3f), new(7.4f, 1.6f)));
        piece.Draw(6, paints.Lamp, Side(new(6, 3.4f), new(10.3f, 2.2f), new(10, 1.7f), new(7.7f, 2)));
        AddWheels(piece, paints, -6, 5, 1.9f);
    }

    /// <summary>Adds the hare as seen from above.</summary>
    public static void AddHareTop(this SceneObject piece, CarPaints paints)
    {
        piece.Draw(0, paints.Lamp, Ink.Stroke(Ink.Round(new(0, -28, 2.6f), new(1.8f, -34, 3), new(-1.8f, -40, 3.2f), new(1.8f, -46, 3.4f), new(0, -51, 3.6f))));
        AddWheelsBelow(piece, paints, 10.4f, -3, -24);
        piece.Fill(2, paints, Halves(Curve(new(0, 9), new(6, 8), new(9.6f, 4), new(10.4f, -4), new(10, -14), new(10.4f, -24), new(7.4f, -31), new(0, -32.4f))));
        // The bright roof leaves a dark strip of windows around it.
        piece.Draw(4, paints.Edge, Halves(Curve(new(0, -5), new(5, -5.6f), new(8.2f, -9), new(8.4f, -18), new(7, -25), new(0, -27))));
        piece.Draw(5, paints.Body, Halves(Curve(new(0, -10.6f), new(4, -11), new(6, -13), new(6.2f, -18), new(5, -22), new(0, -23))));
        foreach (var side in new[] { -1, 1 })
        {
            piece.Draw(4, paints.Edge, Outlines.Circle(new(5.6f * side, 4.2f), 3));
            piece.Draw(5, paints.Lamp, Outlines.Circle(new(5.6f * side, 4.4f), 2.4f));
            piece.Draw(6, paints.Edge, Outlines.Circle(new(5.1f * side, 5.2f), 1.1f));
        }
    }

    /// <summary>Adds the wolf as seen from above.</summary>
    public static void AddWolfTop(this SceneObject piece, CarPaints paints)
    {
        AddWheelsBelow(piece, paints, 11, -3, -30);
        // The car is broader at its axles.
        piece.Fill(2, paints, Halves([.. Curve(new(0, 10.4f), new(4, 9.8f), new(8.6f, 8.4f), new(10.8f, 5.6f), new(11, 1), new(10.4f, -4), new(8.6f, -12)),
            .. Curve(new(9, -22), new(11.2f, -28), new(11.4f, -35), new(10, -38)), new(0, -38)]));
        piece.Draw(4, paints.Edge, Halves(new(0, -8), new(7, -10), new(7.4f, -20), new(5, -29), new(0, -29)));
        piece.Draw(5, paints.Body, Halves(new(0, -14.4f), new(4.8f, -15.4f), new(5, -20), new(3.6f, -25), new(0, -25)));
        piece.Fill(6, paints, Halves(new(0, -34), new(12.6f, -34), new(13.4f, -43), new(10.4f, -38.4f), new(0, -38.4f)));
        foreach (var side in new[] { -1, 1 })
        {
            piece.Draw(4, paints.Edge, new(0.9f * side, 1.9f), new(10.3f * side, 7.4f), new(10.2f * side, 0.2f));
            piece.Draw(5, paints.Lamp, new(2.6f * side, 2.4f), new(9.6f * side, 6.3f), new(9.5f * side, 1.1f));
        }
    }

    // Adds four wheels, which are visible on both sides of a car.
    private static void AddWheelsBelow(SceneObject piece, CarPaints paints, float aside, params ReadOnlySpan<float> axles)
    {
        foreach (var y in axles)
            foreach (var side in new[] { -1, 1 }) piece.Draw(1, paints.Edge, Outlines.Box(aside * side - 2.2f, aside * side + 2.2f, y - 3.6f, y + 3.6f));
    }

    private static void AddWheels(SceneObject piece, CarPaints paints, float back, float front, float size)
    {
        foreach (var x in new[] { back, front })
        {
            piece.Draw(6, paints.Edge, Outlines.Circle(new(x, size - 0.6f), size + Edge / 2));
            piece.Draw(7, paints.Lamp, Outlines.Circle(new(x, size - 0.6f), 0.45f * size));
        }
    }

    // Adds a shape with an edge around it.
    private static void Fill(this SceneObject piece, int layer, CarPaints paints, Vector2[] shape)
    {
        piece.Draw(layer, paints.Edge, Widened(shape, Edge));
        piece.Draw(layer + 1, paints.Body, shape);
    }

    // Returns the shape with each corner moved outwards.
    private static Vector2[] Widened(Vector2[] shape, float by)
    {
        // A sharp corner does not move farther than this number of widths.
        const float farthest = 2;
        Vector2[] corners = [.. shape.Where((corner, i) => Vector2.Distance(corner, shape[(i + 1) % shape.Length]) > 0.05f)];
        var area = corners.Select((corner, i) => corner.X * After(i).Y - corner.Y * After(i).X).Sum();
        return [.. corners.Select((corner, i) =>
        {
            var (to, from) = (Outwards(After(i) - corner), Outwards(corner - corners[(i + corners.Length - 1) % corners.Length]));
            var middle = Vector2.Normalize(to + from);
            return corner + middle * by * Math.Min(1 / MathF.Max(Vector2.Dot(middle, to), 0.01f), farthest);
        })];

        Vector2 After(int i) => corners[(i + 1) % corners.Length];

        Vector2 Outwards(Vector2 edge) => Vector2.Normalize(new Vector2(edge.Y, -edge.X) * MathF.Sign(area));
    }

    // Returns a shape whose right half is `half`, from the top to the bottom.
    private static Vector2[] Halves(params Vector2[] half) =>
        [.. half, .. half.Reverse().Where(static corner => corner.X != 0).Select(static corner => corner with { X = -corner.X })];

    private static Vector2[] Side(params Vector2[] shape) => [.. shape.Select(static corner => Flat(Leaned(corner.X, corner.Y)))];

    private static Vector3 Leaned(float x, float y) => new(x + Lean * y, y, 0);

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private static Vector2[] Curve(params Vector2[] places) =>
        [.. Ink.Round([.. places.Select(static place => new Vector3(place, 0))]).Select(Flat)];
}
