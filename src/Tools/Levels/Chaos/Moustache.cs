using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A moustache whose hairs are engraved. A half is 10 units long and ends in a great curl. The origin is the middle.</summary>
/// <param name="hair">The material of the moustache.</param>
/// <param name="gaps">The material of the strokes between the hairs.</param>
/// <param name="edge">The width of the edge, which has the same material as the strokes.</param>
/// <param name="isLong">Whether each half has another hair, which reaches to the edge of a wide window.</param>
internal sealed class Moustache(Material hair, Material gaps, float edge = 0, bool isLong = false)
{
    // The z value of a point is the width of the half there.
    private static readonly Vector3[] body =
    [
        new(-0.1f, 0.5f, 1.8f), new(1.6f, 0.2f, 3.7f), new(3.8f, -0.9f, 4.3f), new(6, -1, 3.5f), new(8, 0.1f, 2.6f), new(9.4f, 1.9f, 2),
        new(9.5f, 4.2f, 1.6f), new(8, 5.7f, 1.3f), new(6.3f, 5.1f, 1), new(5.9f, 3.7f, 0.8f), new(6.8f, 3, 0.5f), new(7.4f, 3.6f, 0.1f),
    ];

    private static readonly Vector3[] longHair =
    [
        new(9.5f, 2, 0.8f), new(11, 0.8f, 1.5f), new(13, -0.8f, 1.9f), new(16, -2, 2.2f), new(20, -0.4f, 2.1f), new(24, 2.4f, 1.8f), new(27.6f, 3.4f, 1.6f),
        new(29.8f, 1.6f, 1.4f), new(29.2f, -1.4f, 1.2f), new(27, -2, 1), new(25.8f, -0.4f, 0.8f), new(26.8f, 0.6f, 0.2f),
    ];

    private static readonly Gap[] gapsOfBody = [new(0.26f, 0.05f, 0.86f, 0.34f), new(0, 0.08f, 0.66f, 0.4f), new(-0.26f, 0.05f, 0.5f, 0.34f)];

    private static readonly Gap[] gapsOfHair = [new(0, 0.1f, 0.7f, 0.34f)];

    /// <summary>Adds both halves. If there is a time `droops`, they hang down from then on.</summary>
    public void Add(SceneObject place, double droops = 0)
    {
        foreach (var side in Pages.Sides)
        {
            var half = place.Part("Half", default);
            Draw(droops > 0 ? half.Ticks(droops, 0.22f, 1, new(0, 0, -26 * side)) : half, side);
        }
    }

    /// <summary>Adds both halves as wings that beat once every `every` seconds.</summary>
    public void AddWings(SceneObject place, float every)
    {
        foreach (var side in Pages.Sides) Draw(place.Part("Wing", default).Sways(0, every, -1, new(0, 0, 12 * side)), side);
    }

    private void Draw(SceneObject half, int side)
    {
        if (isLong) DrawPart(half, side, longHair, gapsOfHair);
        DrawPart(half, side, body, gapsOfBody);
    }

    private void DrawPart(SceneObject half, int side, Vector3[] points, Gap[] strokes)
    {
        Vector3[] spine = [.. Outlines.Curve(points).Where(static (_, i) => i % 3 == 0).Select(point => point with { X = side * point.X })];
        if (edge > 0) half.Draw(3, gaps, Ink.Stroke([.. spine.Select(point => point with { Z = point.Z + 2 * edge })]));
        half.Draw(4, hair, Ink.Stroke(spine));
        half.Engrave(5, gaps, strokes.Select(stroke => Draw(stroke, spine, side)));
    }

    private static Vector2[] Draw(Gap gap, Vector3[] spine, int side)
    {
        var (first, last) = ((int)(gap.From * spine.Length), (int)(gap.To * spine.Length));
        return Engraving.Stroke(gap.Width, [.. Enumerable.Range(first, last - first).Select(i =>
        {
            var way = Vector3.Normalize((spine[i + 1] - spine[i - 1]) with { Z = 0 });
            var place = spine[i] + new Vector3(-way.Y, way.X, 0) * side * gap.Aside * spine[i].Z;
            return new Vector2(place.X, place.Y);
        })]);
    }

    /// <summary>A gap between two hairs.</summary>
    /// <param name="Aside">The distance from the spine, as a share of the width there.</param>
    /// <param name="From">The share of the length at which the gap begins.</param>
    /// <param name="To">The share of the length at which the gap ends.</param>
    /// <param name="Width">The largest width of the gap.</param>
    private readonly record struct Gap(float Aside, float From, float To, float Width);
}
