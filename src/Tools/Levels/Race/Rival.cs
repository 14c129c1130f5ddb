using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Flat drawings of the rival's car. Seen from behind or from the front, the car is about 20 units wide, and its origin lies on the road.</summary>
internal static class Rival
{
    /// <summary>Corners of the line that forms the digit nine, the rival's number.</summary>
    public const string Nine = "0.7,1.5 -0.7,1.5 -0.7,2.7 0.7,2.7 0.7,0 -0.7,0";

    // Outline of the right lamp: a blade that rises outwards and ends in a hook.
    private const string Lamp = "1.4,2.7 9.9,6.3 9.7,1.4 7.5,1.8 7.6,3.9";

    private const float Middle = 3.8f;

    // Thickness of a flat shape, and the distance between two of them, in units.
    private const float Sheet = 0.01f, Layer = 0.15f;

    /// <summary>Adds the two lamps, by which the car is recognised at night.</summary>
    public static SceneObject AddLamps(this SceneObject piece, Material light)
    {
        var lamps = piece.Part("Lamps", new(0, 0, -3 * Layer));
        foreach (var side in new[] { -1, 1 })
        {
            // The origin is in the middle of the lamp's height, so that a lamp can close like an eye.
            var half = lamps.Part("Lamp", new(0, Middle, 0));
            half.Transform.LocalScale = new(side, 1, 1);
            half.Board(Lamp, new(0, -Middle, 0), 1, 1, Sheet, light);
        }

        return lamps;
    }

    /// <summary>Adds the black car from behind, without its lamps.</summary>
    public static void AddBack(this SceneObject piece, Material body, Material page)
    {
        Vector2[] half = [new(0, 10.6f), new(3.6f, 10.4f), new(4.9f, 9.7f), new(6.8f, 6.8f), new(9.6f, 6.6f), new(10.5f, 5.2f), new(10.7f, 2.6f), new(10.2f, 0.8f),
            new(10.1f, -1.2f), new(7.2f, -1.2f), new(7, 0.4f)];
        piece.Board(Ink.Shape(half.Concat(half.Reverse().SkipLast(1).Select(static corner => corner with { X = -corner.X }))), default, 1, 1, Sheet, body);
        // The rear window with the number.
        piece.Board("-3.6,9.8 3.6,9.8 5.3,7.1 -5.3,7.1", new(0, 0, -Layer), 1, 1, Sheet, page);
        var number = piece.Part("Number", new(0, 7.1f, -2 * Layer));
        number.Transform.LocalScale = new(0.9f, 0.9f, 0.01f);
        number.Neon(Nine, default, 0.55f, body);
        // The wing and its supports.
        piece.Board("-11,10.6 -10.4,10.6 -10.2,12.1 10.2,12.1 10.4,10.6 11,10.6 11,13.2 -11,13.2", default, 1, 1, Sheet, body);
        foreach (var side in new[] { -1, 1 }) piece.Board("-0.4,6 0.4,6 0.4,12.3 -0.4,12.3", new(7.4f * side, 0, 0), 1, 1, Sheet, body);
    }

    /// <summary>Adds the lines of light along the side of the car, 40 units long. The front points to the right.</summary>
    public static void AddSide(this SceneObject piece, Material light)
    {
        Draw(new(-20, 3.4f, 0.1f), new(-19.2f, 5.4f, 0.7f), new(-13, 6.2f, 0.8f), new(-6, 9, 0.9f), new(0, 9.6f, 1), new(6, 7.6f, 0.9f),
            new(10, 5.9f, 0.8f), new(16, 5, 0.7f), new(19.4f, 3.2f, 0.6f), new(20, 1.4f, 0.1f));
        foreach (var x in new[] { -12.4f, 12.6f })
            Draw([.. Enumerable.Range(0, 9).Select(step => MathF.PI * (0.02f + 0.96f * step / 8))
                .Select(angle => new Vector3(x - 3.7f * MathF.Cos(angle), 0.4f + 3.5f * MathF.Sin(angle), 0.1f + 0.6f * MathF.Sin(angle)))]);
        Draw(new(-8, 0.7f, 0.1f), new(0, 0.6f, 0.6f), new(8, 0.7f, 0.1f));
        // The beam ahead, and the streak behind.
        piece.Board("19,3.6 60,-0.4 60,12", new(0, 0, -Layer), 1, 1, Sheet, light);
        piece.Board("-16,4.6 -80,7.6 -80,1.6", new(0, 0, -Layer), 1, 1, Sheet, light);

        void Draw(params ReadOnlySpan<Vector3> spine) => piece.Board(Ink.Stroke(Ink.Round(spine)), default, 1, 1, Sheet, light);
    }
}
