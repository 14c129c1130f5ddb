using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Draws flat shapes with thick outlines on <see cref="Pages"/>, as in a comic. Each shape takes two layers: the outline and the colour. Shapes with the same
/// layer have a common outline.
/// </summary>
/// <param name="Width">The width of the outlines, in units of the part on which the pen draws.</param>
internal sealed record ComicPen(Material Edge, float Width)
{
    /// <summary>Draws a shape with the given corners.</summary>
    public void Fill(SceneObject part, int layer, Material paint, params Vector2[] corners)
    {
        part.Draw(layer, Edge, Outlines.Widened(corners, Width));
        part.Draw(layer + 1, paint, corners);
    }

    /// <summary>Draws a smooth band through the points of `spine`. The z value of a point is the band's width there.</summary>
    public void Band(SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> spine)
    {
        var curve = Outlines.Curve(spine);
        part.Draw(layer, Edge, Ink.Stroke([.. curve.Select(point => point + new Vector3(0, 0, 2 * Width))]));
        part.Draw(layer + 1, paint, Ink.Stroke(curve));
    }

    /// <summary>Adds a screen of dots. `radius` returns the radius of the dot at a point, which may be 0.</summary>
    public static void Dots(SceneObject part, int layer, Material paint, float step, (float Left, float Right, float Bottom, float Top) area, Func<Vector2, float> radius)
    {
        // The smallest dot that is visible.
        const float least = 0.04f;
        var screen = part.Part("Dots", new(0, 0, -0.05f * layer));
        screen.Add<StaticObjectsContainer>();
        var outline = "Sheet " + Ink.Shape(Outlines.Circle(default, 1));
        var row = 0;
        for (var y = area.Bottom; y <= area.Top; y += step / 2, row++)
            for (var x = area.Left + row % 2 * step / 2; x <= area.Right; x += step)
                if (radius(new(x, y)) is > least and var size) screen.Solid(outline, new(x, y, 0), new(size), paint, new(-90, 0, 0));
    }
}
