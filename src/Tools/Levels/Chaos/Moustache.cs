using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A moustache with a great curl at each end. A half is 10 units long, and the origin is the middle.</summary>
/// <param name="hair">The material of the moustache.</param>
/// <param name="gaps">The material of the strokes between the hairs.</param>
/// <param name="edge">The width of the edge, which has the same material as the strokes.</param>
/// <param name="isLong">Whether each half has another hair, which reaches to the edge of a wide window.</param>
internal sealed class Moustache(Material hair, Material gaps, float edge = 0, bool isLong = false)
{
    // The z value of a point is the width of the stroke there.
    private static readonly Vector3[] body =
    [
        new(-0.1f, 0.6f, 1.5f), new(1.6f, 0.2f, 3.1f), new(3.8f, -0.9f, 3.6f), new(6, -1, 2.9f), new(8, 0.1f, 2), new(9.3f, 1.9f, 1.45f),
        new(9.4f, 4.2f, 1.15f), new(8, 5.6f, 0.95f), new(6.3f, 5, 0.8f), new(5.9f, 3.6f, 0.7f), new(6.6f, 2.9f, 0.6f),
    ];

    private static readonly Vector3[] longHair =
    [
        new(9.4f, 2.8f, 0.9f), new(11, 1.4f, 1.3f), new(13, -0.8f, 1.6f), new(16, -2, 1.5f), new(20, -0.4f, 1.4f), new(24, 2.4f, 1.3f), new(27.6f, 3.4f, 1.2f),
        new(29.8f, 1.6f, 1.1f), new(29.2f, -1.4f, 1), new(27, -2, 0.9f), new(25.8f, -0.4f, 0.8f), new(26.8f, 0.6f, 0.6f),
    ];

    private static readonly Vector3[][] strokes =
    [
        [new(1.1f, 0.8f, 0.05f), new(3.4f, -0.2f, 0.2f), new(5.8f, -0.4f, 0.2f), new(7.8f, 0.7f, 0.18f), new(9, 2.4f, 0.16f),
            new(9.1f, 4.2f, 0.13f), new(7.9f, 5.5f, 0.1f), new(6.6f, 5, 0.03f)],
        [new(1.5f, -0.4f, 0.05f), new(3.6f, -1.3f, 0.24f), new(5.8f, -1.4f, 0.22f), new(7.6f, -0.5f, 0.05f)],
    ];

    /// <summary>Adds both halves.</summary>
    /// <param name="angle">The angle in degrees by which the halves rise.</param>
    /// <param name="turns">The times at which the halves turn, and their angles from then on.</param>
    public void Add(SceneObject place, float angle = 0, params (double Time, float Angle)[] turns)
    {
        foreach (var side in Pages.Sides) AddHalf(place, side, angle, turns);
    }

    /// <summary>Adds one half. A `side` of -1 is the left one.</summary>
    public void AddHalf(SceneObject place, int side, float angle = 0, params (double Time, float Angle)[] turns)
    {
        var half = place.Part("Half", default, new(0, 0, angle * side));
        foreach (var (time, next) in turns)
        {
            half = half.Part("Turns", default).Ticks(time, 0.22f, 1, new(0, 0, (next - angle) * side));
            angle = next;
        }

        Draw(half, side);
    }

    /// <summary>Adds both halves as wings that beat.</summary>
    public void AddWings(SceneObject place, float angle, float swing, float every)
    {
        foreach (var side in Pages.Sides) Draw(place.Part("Wing", default, new(0, 0, angle * side)).Sways(0, every, -1, new(0, 0, swing * side)), side);
    }

    /// <summary>Returns stars that fill the right half and its long hair. The z value is the width of a star.</summary>
    public static IEnumerable<Vector3> Stars()
    {
        foreach (var spine in new[] { body, longHair })
        {
            var (curve, way, number) = (Outlines.Curve(spine), 0f, 0);
            for (var i = 1; i < curve.Length; i++)
            {
                way += Vector3.Distance(curve[i], curve[i - 1]);
                if (way < 0.75f) continue;
                way = 0;
                // Two stars lie side by side in thick hair.
                var (x, y, width) = (curve[i].X, curve[i].Y, curve[i].Z);
                var size = 0.36f + 0.3f * Parts.Any(++number, 1);
                yield return new(x, y + 0.3f * width, size);
                if (width > 1.8f) yield return new(x + 0.3f, y - 0.3f * width, 1 - size);
            }
        }
    }

    private void Draw(SceneObject half, int side)
    {
        if (isLong) DrawHair(half, side, longHair);
        DrawHair(half, side, body);
        foreach (var stroke in strokes) half.DrawCurved(5, gaps, Stroke(side, stroke));
    }

    // Draws a hair that ends in a ball.
    private void DrawHair(SceneObject half, int side, Vector3[] spine)
    {
        const float ball = 1.7f;
        var end = spine[^1];
        if (edge > 0) DrawLayer(3, gaps, edge);
        DrawLayer(4, hair);

        void DrawLayer(int layer, Material paint, float wider = 0)
        {
            half.DrawCurved(layer, paint, Stroke(side, spine, wider));
            half.Draw(layer, paint, Outlines.Oval(side * end.X, end.Y, ball + 2 * wider, ball + 2 * wider));
        }
    }

    private static string Stroke(int side, Vector3[] spine, float wider = 0) =>
        Ink.Stroke(Outlines.Curve([.. spine.Select(point => new Vector3(side * point.X, point.Y, point.Z + 2 * wider))]));
}
