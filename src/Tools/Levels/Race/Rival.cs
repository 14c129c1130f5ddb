using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Flat drawings of the rival's car. Seen from behind or from the front, the car is about 20 units wide, and its origin lies on the road.</summary>
internal static class Rival
{
    // Outline of the right lamp: a blade that rises outwards and ends in a hook.
    private const string Lamp = "1.4,2.7 9.9,6.3 9.7,1.4 7.5,1.8 7.6,3.9";

    private const float Middle = 3.8f;

    // Thickness of a flat shape, and the distance between two of them, in units.
    private const float Sheet = 0.01f, Layer = 0.15f;

    /// <summary>Adds the two lamps, by which the car is recognised at night.</summary>
    public static SceneObject AddLamps(this SceneObject piece, Material light)
    {
        var lamps = piece.Part("Lamps", new(0, 0, -4 * Layer));
        foreach (var side in new[] { -1, 1 })
        {
            // The origin is in the middle of the lamp's height, so that a lamp can close like an eye.
            var half = lamps.Part("Lamp", new(0, Middle, 0));
            half.Transform.LocalScale = new(side, 1, 1);
            half.Board(Lamp, new(0, -Middle, 0), 1, 1, Sheet, light);
        }

        return lamps;
    }

    /// <summary>Adds the car around its two lamps, as it stands before the one it hunts.</summary>
    /// <param name="gap">The colour of the windscreen.</param>
    public static void AddBody(this SceneObject piece, Material body, Material gap)
    {
        // The ends of the wing rise like horns.
        AddHalves(piece, 0, body, [.. Curve(new(0, 11.9f), new(6, 12), new(10.4f, 13), new(13.6f, 15.8f)),
            .. Curve(new(13.2f, 12.8f), new(11.4f, 10.9f), new(6, 10.3f), new(0, 10.2f))]);
        // The shoulders are higher than the lamps.
        AddHalves(piece, 1, body, [new(0, 11.2f), .. Curve(new(3.2f, 11.1f), new(4.8f, 10.3f), new(7.4f, 7.8f)),
            .. Curve(new(8.2f, 7.7f), new(10.6f, 8.3f), new(12.6f, 7), new(13.3f, 4), new(13.2f, 0.6f), new(12.8f, -2)), new(9, -2), new(8.6f, -0.8f), new(0, -0.8f)]);
        // The windscreen is a narrow slit, which sinks towards the middle like a frown.
        AddHalves(piece, 2, gap, new(0, 8.3f), new(4.6f, 9.6f), new(5.7f, 8.5f), new(0, 7.5f));
    }

    /// <summary>Adds the car around its two lamps, as seen from above.</summary>
    public static void AddTop(this SceneObject piece, Material body, Material gap)
    {
        // The car is broader at its axles.
        AddHalves(piece, 0, body, [.. Curve(new(0, 9.4f), new(4, 9.3f), new(8.6f, 8.4f), new(10.8f, 5.6f), new(11, 1), new(10.4f, -4), new(8.6f, -12)),
            .. Curve(new(9, -22), new(11.2f, -28), new(11.4f, -38), new(10, -41)), new(0, -41)]);
        AddHalves(piece, 1, gap, new(0, -8), new(6.8f, -9), new(5.4f, -14), new(0, -13.4f));
        AddHalves(piece, 1, gap, new(0, -24), new(5, -24), new(6, -28), new(0, -28));
        // The wing.
        AddHalves(piece, 2, body, new(0, -42), new(13, -42), new(13, -45), new(0, -45));
    }

    // Adds a shape and its mirror image. `half` is the right half, from the top to the bottom.
    private static void AddHalves(SceneObject piece, int layer, Material paint, params Vector2[] half) =>
        piece.Board(Ink.Shape(half.Concat(half.Reverse().Where(static corner => corner.X != 0).Select(static corner => corner with { X = -corner.X }))),
            new(0, 0, -Layer * layer), 1, 1, Sheet, paint);

    private static IEnumerable<Vector2> Curve(params Vector2[] places) =>
        Ink.Round([.. places.Select(static place => new Vector3(place, 0))]).Select(static place => new Vector2(place.X, place.Y));
}
