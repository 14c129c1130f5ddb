using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A moustache with a great curl at each end. A half is 10 units long, and the origin is the middle.</summary>
/// <param name="hair">The material of the moustache.</param>
/// <param name="gaps">The material of the strokes between the hairs.</param>
/// <param name="edge">The width of the edge, which has the same material as the strokes.</param>
internal sealed class Moustache(Material hair, Material gaps, float edge = 0)
{
    // The z value of a point is the width of the stroke there.
    private static readonly Vector3[] body =
    [
        new(-0.1f, 0.6f, 1.5f), new(1.6f, 0.2f, 3.1f), new(3.8f, -0.9f, 3.6f), new(6, -1, 2.9f), new(8, 0.1f, 2), new(9.3f, 1.9f, 1.45f), new(9.4f, 4, 1.15f),
        new(8, 5.4f, 0.95f), new(6.3f, 4.9f, 0.85f), new(5.9f, 3.5f, 0.75f), new(6.8f, 2.8f, 0.6f), new(7.5f, 3.4f, 0.3f),
    ];

    // A longer hair that reaches to the edge of a wide window.
    private static readonly Vector3[] whisker =
    [
        new(7.6f, -0.6f, 1.4f), new(9.4f, -1.8f, 1.6f), new(12, -3, 1.6f), new(16, -2.6f, 1.5f), new(20, -0.4f, 1.4f), new(24, 2.4f, 1.3f), new(28, 3.4f, 1.2f),
        new(30.6f, 1.6f, 1.1f), new(30, -1.4f, 1), new(27, -2, 0.9f), new(25.8f, 0, 0.8f), new(27.4f, 1, 0.4f),
    ];

    private static readonly Vector3[][] strokes =
    [
        [new(1.1f, 0.8f, 0.05f), new(3.4f, -0.2f, 0.2f), new(5.8f, -0.4f, 0.2f), new(7.8f, 0.7f, 0.16f), new(8.9f, 2.2f, 0.05f)],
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

    /// <summary>Adds a long hair below each half.</summary>
    public void AddWhiskers(SceneObject place)
    {
        foreach (var side in Pages.Sides) DrawHair(place, side, whisker);
    }

    private void Draw(SceneObject half, int side)
    {
        DrawHair(half, side, body);
        foreach (var stroke in strokes) half.DrawCurved(5, gaps, Stroke(side, stroke));
    }

    private void DrawHair(SceneObject half, int side, Vector3[] spine)
    {
        if (edge > 0) half.DrawCurved(3, gaps, Stroke(side, spine, edge));
        half.DrawCurved(4, hair, Stroke(side, spine));
    }

    private static string Stroke(int side, Vector3[] spine, float wider = 0) =>
        Ink.Stroke(Outlines.Curve([.. spine.Select(point => new Vector3(side * point.X, point.Y, point.Z + 2 * wider))]));
}
