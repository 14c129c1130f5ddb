using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Flat drawings of the two cars. The bug is round and has round eyes on springs. The bull is flat and has slanted eyes and a wing like two horns.
/// A car is about 20 units wide or long, and its origin lies on the road.
/// </summary>
internal static class Racers
{
    // Width of the edge around a car, in units.
    private const float Edge = 0.7f;

    // Share by which the side views lean forwards.
    private const float Lean = 0.2f;

    /// <summary>Adds the bug as seen from the front or from behind.</summary>
    /// <param name="length">Length of the springs.</param>
    /// <param name="tilt">Angle in degrees by which the springs lean outwards.</param>
    /// <param name="stretches">When the springs change their length, and by which factors.</param>
    /// <returns>The eyes, whose origins are their middles.</returns>
    public static SceneObject[] AddBug(this SceneObject piece, CarPaints paints, float length, Vector2 look = default, float tilt = 12,
        params (double Time, float Times)[] stretches)
    {
        foreach (var side in new[] { -1, 1 }) piece.Draw(0, paints.Edge, Outlines.Box(8.4f * side - 2, 8.4f * side + 2, -3, 2));
        piece.Fill(0, paints, Outlines.Halves([.. Outlines.Smooth(new(0, 14), new(4.6f, 13.2f), new(7, 10.4f), new(8, 7.6f)),
            .. Outlines.Smooth(new(9.6f, 7), new(11, 4.4f), new(10.8f, 1), new(10.2f, -0.6f)), new(0, -0.6f)]));
        piece.Draw(2, paints.Edge, Outlines.Halves(Outlines.Smooth(new(0, 11.9f), new(3.2f, 11.4f), new(4.6f, 9.8f), new(5.1f, 8.4f), new(0, 8))));
        piece.Draw(2, paints.Lamp, Outlines.Box(-8.6f, 8.6f, 0.3f, 1.7f));
        return [.. new[] { -1, 1 }.Select(side => piece.Part("Front", new(6.6f * side, 5.4f, -0.15f)).AddSpringEye(paints, -tilt * side, length, 3.1f, look, stretches))];
    }

    /// <summary>Adds an eye on a spring, which stands on the origin.</summary>
    /// <param name="turn">Direction of the spring in degrees, counterclockwise.</param>
    /// <param name="look">Direction in which the eye looks.</param>
    /// <param name="stretches">When the spring changes its length, and by which factors.</param>
    /// <returns>The eye, whose origin is its middle.</returns>
    public static SceneObject AddSpringEye(this SceneObject piece, CarPaints paints, float turn, float length, float size, Vector2 look,
        params (double Time, float Times)[] stretches)
    {
        var spring = piece.Part("Spring", default, new(0, 0, turn));
        var (coil, eye, now, longest) = (spring, spring.Part("Top", new(0, length, -0.2f)), length, length);
        foreach (var (time, times) in stretches)
        {
            (coil, eye) = (coil.Scales(new(1, times, 1), time), eye.Steps(new(0, now * (times - 1), 0), time));
            now *= times;
            longest = MathF.Max(longest, now);
        }

        // The coils of the longest spring are about as high as wide.
        var turns = Math.Max((int)(1.6f * longest / size), 4);
        // Each band has the same width along any horizontal line, so that its edges never cross.
        foreach (var (layer, (half, paint)) in new[] { (0.36f, paints.Edge), (0.2f, paints.Body) }.Index())
        {
            Vector2[] places = [.. Enumerable.Range(0, turns + 1).Select(i => new Vector2((i % 2 - 0.5f) * 0.7f * size, length * i / turns))];
            var aside = new Vector2(half * size, 0);
            coil.Draw(layer, paint, [.. places.Select(place => place - aside), .. places.Reverse().Select(place => place + aside)]);
        }

        // A cap covers the lower end of the spring.
        spring.Draw(2, paints.Edge, Outlines.Oval(0, 0, 1.7f * size, 0.8f * size));
        spring.Draw(3, paints.Body, Outlines.Oval(0, 0.04f * size, 1.34f * size, 0.5f * size));
        eye = eye.Part("Eye", new(0, 0, -0.06f), new(0, 0, -turn));
        foreach (var (layer, (radius, paint)) in new[] { (1.32f, paints.Edge), (1.14f, paints.Body), (0.86f, paints.Lamp) }.Index())
            eye.Draw(layer, paint, Outlines.Circle(default, radius * size));
        eye.Draw(3, paints.Edge, Outlines.Circle(0.4f * size * look, 0.42f * size));
        return eye;
    }

    /// <summary>Adds the bull as seen from the front or from behind.</summary>
    /// <returns>The eyes, whose origins are their middles.</returns>
    public static SceneObject[] AddBull(this SceneObject piece, CarPaints paints)
    {
        // The ends of the wing rise like horns.
        piece.Fill(0, paints, Outlines.Halves([.. Outlines.Smooth(new(0, 11.9f), new(6, 12), new(10.4f, 13), new(13.6f, 17)),
            .. Outlines.Smooth(new(13.2f, 12.8f), new(11.4f, 10.9f), new(6, 10.3f), new(0, 10.2f))]));
        foreach (var side in new[] { -1, 1 })
            piece.Draw(2, paints.Lamp, [.. new Vector2[] { new(13.6f, 17), new(13.35f, 14.2f), new(11.2f, 13.7f) }.Select(corner => corner with { X = corner.X * side })]);
        // The shoulders are higher than the eyes.
        piece.Fill(2, paints, Outlines.Halves([new(0, 11.2f), .. Outlines.Smooth(new(3.2f, 11.1f), new(4.8f, 10.3f), new(7.4f, 7.8f)),
            .. Outlines.Smooth(new(8.2f, 7.7f), new(10.6f, 8.3f), new(12.6f, 7), new(13.3f, 4), new(13.2f, 0.6f), new(12.8f, -2)), new(9, -2), new(8.6f, -0.8f), new(0, -0.8f)]));
        // The windscreen is a narrow slit, which sinks towards the middle like a frown.
        piece.Draw(4, paints.Edge, Outlines.Halves(new(0, 9), new(4.4f, 10.1f), new(5.9f, 8.6f), new(0, 7.3f)));
        return [.. new[] { -1, 1 }.Select(side =>
        {
            var eye = piece.Part("Eye", new(6 * side, 3.8f, 0));
            eye.Transform.LocalScale = new(side, 1, 1);
            eye.Draw(5, paints.Edge, new(-5.6f, -1.6f), new(4.9f, 3.5f), new(4.7f, -3));
            eye.Draw(6, paints.Lamp, new(-4, -1.2f), new(4, 2.5f), new(3.8f, -2.2f));
            return eye;
        })];
    }

    /// <summary>Adds the bug as seen from the side, on its way to the right.</summary>
    public static void AddBugSide(this SceneObject piece, CarPaints paints, Vector2 look, params (double Time, float Times)[] stretches)
    {
        piece.Fill(1, paints, Side([new(-9.4f, 1), .. Outlines.Smooth(new(-9.6f, 3.4f), new(-8, 6.6f), new(-4.6f, 9.8f), new(-0.4f, 10.6f), new(3.4f, 9), new(5.4f, 6.2f)),
            .. Outlines.Smooth(new(8, 5.9f), new(9.8f, 4.6f), new(10.2f, 2.6f), new(9.8f, 1))]));
        piece.Draw(3, paints.Edge, Side([.. Outlines.Smooth(new(-5.6f, 6), new(-3.6f, 8.3f), new(-1.4f, 9.1f)), new(-1.2f, 6)]));
        piece.Draw(3, paints.Edge, Side([new(0, 6), .. Outlines.Smooth(new(-0.2f, 9.2f), new(2.2f, 8.3f), new(4, 6))]));
        foreach (var (i, x) in new[] { 9.6f, 7.4f }.Index())
            piece.Part("Front", new(x, 5, 0.1f - 0.3f * i)).AddSpringEye(paints, -24 + 14 * i, 6, 2.2f, look, stretches);
        AddWheels(piece, paints, -5.4f, 5, 2.1f);
    }

    /// <summary>Adds the bug as seen from above.</summary>
    /// <param name="stretches">When the right spring changes its length, and by which factors.</param>
    /// <returns>The right eye.</returns>
    public static SceneObject AddBugTop(this SceneObject piece, CarPaints paints, float length, Vector2 look, params (double Time, float Times)[] stretches)
    {
        AddWheelsBelow(piece, paints, 10.4f, -3, -24);
        piece.Fill(2, paints, Outlines.Halves(Outlines.Smooth(new(0, 9), new(6, 8), new(9.6f, 4), new(10.4f, -4), new(10, -14), new(10.4f, -24), new(7.4f, -31), new(0, -32.4f))));
        piece.Draw(4, paints.Edge, Outlines.Halves([.. Outlines.Smooth(new(0, -4), new(5, -4.8f), new(8.4f, -8)), .. Outlines.Smooth(new(6.4f, -13), new(3, -12), new(0, -11.8f))]));
        piece.Draw(4, paints.Edge, Outlines.Halves([.. Outlines.Smooth(new(0, -22.4f), new(3, -22.2f), new(6, -21.2f)), .. Outlines.Smooth(new(7.2f, -25.4f), new(4, -27.4f), new(0, -28))]));
        piece.Part("Front", new(-5.6f, 3, -0.3f)).AddSpringEye(paints, 8, length, 3, look);
        return piece.Part("Front", new(5.6f, 3, -0.3f)).AddSpringEye(paints, 0, length, 3, look, stretches);
    }

    /// <summary>Adds the bull as seen from above.</summary>
    public static void AddBullTop(this SceneObject piece, CarPaints paints)
    {
        AddWheelsBelow(piece, paints, 11, -3, -30);
        // The car is broader at its axles.
        piece.Fill(2, paints, Outlines.Halves([.. Outlines.Smooth(new(0, 10.4f), new(4, 9.8f), new(8.6f, 8.4f), new(10.8f, 5.6f), new(11, 1), new(10.4f, -4), new(8.6f, -12)),
            .. Outlines.Smooth(new(9, -22), new(11.2f, -28), new(11.4f, -35), new(10, -38)), new(0, -38)]));
        piece.Draw(4, paints.Edge, Outlines.Halves(new(0, -7.4f), new(7.4f, -9.6f), new(5.2f, -16), new(0, -14)));
        piece.Draw(4, paints.Edge, Outlines.Halves(new(0, -25), new(4.4f, -25.6f), new(5.8f, -30), new(0, -30.6f)));
        piece.Fill(6, paints, Outlines.Halves(new(0, -34), new(12.6f, -34), new(13.4f, -43), new(10.4f, -38.4f), new(0, -38.4f)));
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

    /// <summary>Adds a shape with an edge around it.</summary>
    public static void Fill(this SceneObject piece, int layer, CarPaints paints, Vector2[] shape)
    {
        piece.Draw(layer, paints.Edge, Outlines.Widened(shape, Edge));
        piece.Draw(layer + 1, paints.Body, shape);
    }

    private static Vector2[] Side(params Vector2[] shape) => [.. shape.Select(static corner => Flat(Leaned(corner.X, corner.Y)))];

    private static Vector3 Leaned(float x, float y) => new(x + Lean * y, y, 0);

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
