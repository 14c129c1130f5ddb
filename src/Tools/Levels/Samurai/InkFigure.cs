using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Draws upright figures from flat shapes. A shape hides the shapes on lower layers.</summary>
internal static class InkFigure
{
    /// <summary>The thickness of a shape (`Sheet`), and the distance between two layers (`Layer`).</summary>
    public const float Sheet = 0.01f, Layer = 0.05f;

    /// <summary>Adds a shape with straight edges. The z coordinates of the corners have no effect.</summary>
    public static void Fill(SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> corners) =>
        part.Board(Ink.Shape(corners), new(0, 0, -Layer * layer), 1, 1, Sheet, paint);

    /// <summary>Adds a smooth brush stroke. The z coordinate of each point is the width of the stroke there.</summary>
    public static void Draw(SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> spine) =>
        part.Board(Ink.Stroke(Ink.Round(spine)), new(0, 0, -Layer * layer), 1, 1, Sheet, paint);
}
