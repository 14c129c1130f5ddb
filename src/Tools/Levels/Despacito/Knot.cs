using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A knot with three loops around the origin. It begins and ends at its lowest point.</summary>
/// <param name="Size">A third of the distance from the origin to the tip of a loop.</param>
internal sealed record Knot(float Size, float Width)
{
    private const int Sections = 6;

    public Vector3 Start => new(0, -3 * Size, Width);

    /// <summary>Draws the knot. Every second section covers the one that it crosses, and a darker edge separates them. It needs 6 layers.</summary>
    public void Draw(SceneObject part, int layer, Material paint, Material edge)
    {
        for (var i = 0; i < Sections; i++)
        {
            var height = layer + (i % 2 == 0 ? 0 : 3);
            part.Draw(height, edge, Ink.Stroke(Section(i, 0.03f, 1.2f * Width)));
            part.Draw(height + 1, paint, Ink.Stroke(Section(i, 0.06f, Width)));
            part.AddFeathers(height + 2, edge, Section(i, 0, Width));
        }
    }

    // Returns a section, which overlaps its neighbours a little.
    private Vector3[] Section(int number, float overlap, float width)
    {
        const int steps = 16;
        return [.. Enumerable.Range(0, steps + 1).Select(step => Point(number - overlap + (1 + 2 * overlap) * step / steps, width))];
    }

    // Returns the point at a distance from the start, which is measured in sections.
    private Vector3 Point(float distance, float width)
    {
        var angle = MathF.PI * (1 + 2 * distance / Sections);
        return new(Size * (MathF.Sin(angle) + 2 * MathF.Sin(2 * angle)), Size * (MathF.Cos(angle) - 2 * MathF.Cos(2 * angle)), width);
    }
}
