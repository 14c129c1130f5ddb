/*
 * Builds a flat hand from stacked boards, each a step further along negative z than the one
 * before. Build walks a table of rounded bars, has Finger turn each into an outline, and lays it
 * twice, wide in the sleeve material and then narrower in the skin material, so that a border
 * shows. The sleeve and the wrist come last, on the two layers after the bars.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A player's hand with one stretched finger and a sleeve. The origin is the tip of this finger.</summary>
internal static class GiantHand
{
    /// <summary>Outline of the hand's shadow.</summary>
    public const string Shadow = "-0.24,0.2 -0.16,0.05 0,0 0.16,0.05 0.24,0.2 0.27,1.22 0.36,1.06 0.54,1 0.74,1.08 0.82,1.24 0.98,1.14 1.2,1.2 1.3,1.42 "
        + "1.46,1.36 1.66,1.46 1.72,1.7 1.68,2.5 1.5,2.9 3.9,24 -2.6,24 -0.2,2.9 -0.4,2.5 -1.16,1.62 -1.2,1.36 -1,1.22 -0.8,1.28 -0.27,1.75";

    private const float Border = 0.09f;

    // The distance between the flat layers of the hand.
    private const float Layer = 0.06f;

    private static readonly (Vector2 From, Vector2 To, float Width)[] Layers =
    [
        (new(0.3f, 2.25f), new(1.15f, 2.25f), 1.3f), (new(-0.98f, 1.46f), new(-0.1f, 2.3f), 0.5f), (new(1.46f, 1.62f), new(1.46f, 2.1f), 0.42f),
        (new(1.04f, 1.42f), new(1.04f, 2.1f), 0.48f), (new(0.56f, 1.28f), new(0.56f, 2.1f), 0.5f), (new(0, 0.25f), new(0, 2.1f), 0.5f),
    ];

    public static SceneObject Build(float size, Material skin, Material sleeve)
    {
        var hand = new SceneObject("Hand");
        foreach (var (i, (from, to, width)) in Layers.Index())
        {
            Add(Finger(from, to, width / 2 + Border), 2 * i, sleeve);
            Add(Finger(from, to, width / 2), 2 * i + 1, skin);
        }

        // The six bars fill layers 0 to 11, so the sleeve gets layer 12 and the wrist 13.
        Add("-0.5,3.1 1.9,3.1 2.6,9 -1.2,9", 2 * Layers.Length, sleeve);
        Add("-0.36,2.72 1.76,2.72 1.82,3.2 -0.42,3.2", 2 * Layers.Length + 1, skin);
        return hand;

        // The depth is not multiplied by `size`, so the layers stay 0.06 apart however large the
        // hand is.
        void Add(string outline, int layer, Material paint) => hand.Board(outline, new(0, 0, -Layer * layer), size, size, 0.02f, paint);
    }

    // Outline of a finger, rounded at both ends.
    private static string Finger(Vector2 from, Vector2 to, float half)
    {
        const int pieces = 7;
        var along = MathF.Atan2(to.Y - from.Y, to.X - from.X);
        return Ink.Shape(Enumerable.Range(0, 2 * (pieces + 1)).Select(i =>
        {
            var isEnd = i > pieces;
            // The first 8 points go half round `from`, 90 to 270 degrees off the finger's
            // direction. The other 8 go half round `to`, from -90 to 90, so the outline never
            // crosses itself.
            var around = along + MathF.PI * ((i % (pieces + 1)) / (float)pieces + (isEnd ? -0.5f : 0.5f));
            return (isEnd ? to : from) + half * new Vector2(MathF.Cos(around), MathF.Sin(around));
        }));
    }
}
