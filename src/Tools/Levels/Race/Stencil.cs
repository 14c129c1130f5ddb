using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Paints flat shapes on a part through a stencil. Rows of slots stay free, like the grooves of a tyre.</summary>
/// <param name="ground">The colour behind the shapes, which is visible in the slots.</param>
/// <param name="bend">Moves each corner; null for shapes that are not bent.</param>
internal sealed class Stencil(SceneObject part, Material ground, Func<Vector2, Vector2>? bend = null)
{
    // The longest straight edge of a bent shape.
    private const float Longest = 0.05f;

    // The outlines are drawn this many times as large, because their corners are rounded to hundredths.
    private const float Fine = 4;

    // The width of a slot, compared with the distance between two slots.
    private const float Slot = 0.4f;

    public void Paint(int layer, Material paint, params Vector2[] corners) =>
        part.DrawAt(layer, paint, Outlines.Thin(Ink.Shape((bend is null ? corners : Divided(corners).Select(bend)).Select(static corner => Fine * corner))),
            default, 1 / Fine, 0);

    /// <summary>Cuts a row of slanted slots into the shapes below `layer`.</summary>
    /// <param name="every">The distance between two slots.</param>
    /// <param name="points">Points of the curve along which the slots lie. The z value is the length of the slots there.</param>
    public void Cut(int layer, float every, params ReadOnlySpan<Vector3> points) => Paint(layer, ground, Tread.Louvres(Ink.Round(points), every, Slot));

    /// <summary>Cuts pairs of slanted slots into the shapes below `layer`, which look like arrows along a curve.</summary>
    public void CutArrows(int layer, float every, params ReadOnlySpan<Vector3> points) => Paint(layer, ground, Tread.Arrows(Ink.Round(points), every, Slot));

    /// <summary>Returns a part for shapes that keep their form. It has the position and the direction of the bent shape at `place`.</summary>
    public SceneObject Joint(string name, Vector2 place)
    {
        if (bend is null) return part.Part(name, new(place, 0));
        var (from, to) = (bend(place), bend(place + new Vector2(0.1f, 0)));
        return part.Part(name, new(from, 0), new(0, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X) / Maths.Radians));
    }

    private static IEnumerable<Vector2> Divided(Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var steps = Math.Max((int)MathF.Ceiling(Vector2.Distance(from, to) / Longest), 1);
            for (var step = 0; step < steps; step++) yield return Vector2.Lerp(from, to, (float)step / steps);
        }
    }
}
