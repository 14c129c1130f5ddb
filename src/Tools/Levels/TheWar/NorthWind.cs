/*
 * Builds a face in a cloud with a stream of breath, all thin shapes lying flat and stacked in
 * steps of `Layer`. The breath is lowest, then come the cloud, the skin, the cheek and the ink.
 * Breath and cheek are separate parts that answer the same blows, so the stream shoots out while
 * the cheek shrinks. Everything else is fixed to the wind itself.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The north wind of old maps, a face in a cloud that blows. It lies on the map.</summary>
internal static class NorthWind
{
    private const float Layer = 0.02f;

    // The length of the visible stream of air while the wind does not blow, as a share of its length while it blows.
    private const float Held = 0.06f;

    /// <summary>
    /// The last point repeats the first, which closes the curve. The z values are zero because this
    /// outline is filled, while in the strokes below z is the width of the line.
    /// </summary>
    private static readonly string Face = Ink.Shape(Ink.Round(new(-2, 4.6f, 0), new(2.2f, 4.9f, 0), new(4.6f, 3.4f, 0), new(4.8f, 2.1f, 0), new(6.9f, 1.1f, 0), new(5.6f, 0.2f, 0),
        new(6.4f, -0.4f, 0), new(7.4f, -1.1f, 0), new(6.4f, -1.9f, 0), new(5.5f, -2.6f, 0), new(5.2f, -4, 0), new(2.8f, -5.3f, 0), new(-1.6f, -5, 0), new(-4, -0.4f, 0), new(-2, 4.6f, 0)));

    private static readonly string[] Breath =
    [
        Ink.Stroke(Ink.Round(new(0, 0, 0.3f), new(6, 0.5f, 0.9f), new(12, -0.4f, 0.8f), new(20, 0.5f, 0.1f))),
        Ink.Stroke(Ink.Round(new(0.4f, 0.6f, 0.3f), new(5, 3, 0.9f), new(11, 3.4f, 0.9f), new(14.6f, 5, 0.8f), new(14, 7.2f, 0.7f), new(12, 7, 0.5f), new(12.2f, 5.8f, 0.1f))),
        Ink.Stroke(Ink.Round(new(0.4f, -0.6f, 0.3f), new(5, -2.8f, 0.9f), new(10, -3.2f, 0.9f), new(13, -5, 0.8f), new(12.2f, -6.9f, 0.7f), new(10.4f, -6.4f, 0.5f), new(10.9f, -5.4f, 0.1f))),
    ];

    /// <param name="blows">The times at which the wind blows.</param>
    public static SceneObject Build(PlayedNote[] blows, Material cloud, Material skin, Material blush, Material ink, Material breath)
    {
        var wind = new SceneObject("North wind");
        // The part starts at the lips, near the foremost point between them, so the stream grows
        // out of the mouth when it is scaled.
        var air = wind.Part("Breath", new(7.2f, 0, -1.1f));
        air.Transform.LocalScale = new(Held, 1, 0.5f);
        air.Answers(blows, static air =>
        {
            // This undoes the resting scale: 0.06 times 1 / 0.06 and 0.5 times 2 both give 1. The
            // longest stroke, 20 units, thus shows as 1.2 units at rest. Change the two scales
            // together.
            air.stretch = new(1 / Held, 1, 2);
            air.attack = 0.22f;
            air.release = 0.75f;
        });
        foreach (var stroke in Breath) air.Sheet(stroke, default, 1, 0.01f, breath);

        // The puffs share one layer and one material, so their overlaps read as a single cloud.
        foreach (var (x, y, width) in new[] { (-4.6f, 2.6f, 7.4f), (-2.2f, 5.4f, 6.4f), (1.4f, 6.2f, 5), (-6.2f, -1.4f, 6.8f), (-4, -4.8f, 6), (4, 5.4f, 3.2f), (-0.4f, -5.8f, 4.4f) })
            Disc(wind, 1, x, y, width, cloud);
        wind.Sheet(Face, new(0, 2 * Layer, 0), 1, 0.01f, skin);
        // The cheek has its own part at its middle, and its disc lies at the origin of that part,
        // so it shrinks in place, from a width of 4.6 to 2.76.
        var cheek = wind.Part("Cheek", new(2.9f, 0, -1.6f)).Answers(blows, static cheek =>
        {
            cheek.stretch = new(0.6f, 1, 0.6f);
            cheek.attack = 0.2f;
            cheek.release = 0.7f;
        });
        Disc(cheek, 3, 0, 0, 4.6f, blush);
        Draw(new(2.4f, 1.9f, 0.2f), new(3.2f, 1.3f, 0.5f), new(4.2f, 1.8f, 0.2f));
        Draw(new(1.9f, 3.2f, 0.3f), new(3.2f, 3.9f, 0.8f), new(4.6f, 3.1f, 0.2f));
        Draw(new(-1.8f, 1.4f, 0.2f), new(-0.6f, 1.8f, 0.4f), new(-0.2f, 0.6f, 0.4f), new(-1.2f, -0.2f, 0.2f));
        Disc(wind, 4, 6.7f, -1.1f, 0.9f, ink);
        return wind;

        void Draw(params ReadOnlySpan<Vector3> spine) => wind.Sheet(Ink.Stroke(Ink.Round(spine)), new(0, 4 * Layer, 0), 1, 0.01f, ink);
    }

    private static void Disc(SceneObject part, int layer, float x, float y, float width, Material paint) =>
        part.Solid("Cylinder 32", new(x, layer * Layer, y), new(width, 0.01f, width), paint);
}
