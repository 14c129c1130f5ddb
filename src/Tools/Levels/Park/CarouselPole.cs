using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Paintings of the golden pole. Its gleams wind around it.</summary>
internal sealed class CarouselPole(ParkPaints paints)
{
    private const float Width = 0.8f;

    /// <summary>Draws the pole along a smooth curve through some points, from its lower end to its knob.</summary>
    public void Add(SceneObject part, int layer, bool hasKnob, params Vector2[] points)
    {
        var spine = Soft(points);
        part.DrawCurved(layer, paints.Gold, Ink.Stroke([.. spine.Select(static point => new Vector3(point, Width))]));
        part.DrawAll(layer + 1, paints.Gleam, Winds(spine));
        if (!hasKnob) return;
        part.Draw(layer + 2, paints.Gold, Oval(spine[^1].X, spine[^1].Y, 2 * Width, 2 * Width));
        part.Dab(layer + 3, paints.Gleam, 0.36f * Width, spine[^1] + new Vector2(-0.5f, -0.1f) * Width, spine[^1] + new Vector2(-0.3f, 0.5f) * Width,
            spine[^1] + new Vector2(0.3f, 0.6f) * Width);
    }

    /// <summary>Draws the whole pole for a pig that carries it away. The origin is the middle of the pig.</summary>
    /// <param name="isMuddy">Whether the pole was in the mud, which covers its lower end.</param>
    public void AddLoose(SceneObject part, bool isMuddy = false)
    {
        Add(part, 0, true, new(0, -8.6f), new(0, 0), new(0, 6));
        if (isMuddy) part.AddLimb(2, paints.Mud, new(0, -8.6f, 1.3f), new(0, -7.8f, 1.2f), new(0, -6.6f, 0.9f));
    }

    private static IEnumerable<string> Winds(Vector2[] spine)
    {
        const float apart = 1.25f;
        var length = 0f;
        var next = 0.4f;
        for (var i = 1; i < spine.Length; i++)
        {
            var edge = spine[i] - spine[i - 1];
            var way = Vector2.Normalize(edge);
            var across = new Vector2(-way.Y, way.X);
            for (; next < length + edge.Length(); next += apart)
            {
                var middle = spine[i - 1] + (next - length) * way;
                yield return Commas.Comma(0.26f, middle + 0.36f * across - 0.35f * way, middle - 0.06f * way, middle - 0.4f * across + 0.42f * way);
            }

            length += edge.Length();
        }
    }
}
