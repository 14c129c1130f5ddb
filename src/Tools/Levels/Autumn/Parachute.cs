using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>An upright flat parachute for the distance. Its load hangs at its origin.</summary>
internal static class Parachute
{
    private const int Strips = 5, Steps = 7;
    private const float High = 0.62f, Drop = 0.8f;

    /// <param name="width">Half the width of the parachute in world units.</param>
    /// <param name="cloths">The materials of the strips, in turn.</param>
    public static SceneObject Build(float width, Material rope, params ReadOnlySpan<Material> cloths)
    {
        var piece = new SceneObject("Parachute");
        for (var i = 0; i <= Strips; i++)
            piece.Board(Ink.Stroke(new(0, 0, 0.025f), new(Edge(i), Drop, 0.025f)), new(0, 0, 0.02f), width, width, 0.01f, rope);
        for (var i = 0; i < Strips; i++)
        {
            List<Vector2> outline = [.. Enumerable.Range(0, Steps).Select(step => Place(Edge(i), step))];
            outline.Add(new(0, Drop + High));
            outline.AddRange(Enumerable.Range(0, Steps).Reverse().Select(step => Place(Edge(i + 1), step)));
            outline.Add(new((Edge(i) + Edge(i + 1)) / 2, Drop + 0.07f));
            piece.Board(Ink.Shape(outline), default, width, width, 0.01f, cloths[i % cloths.Length]);
        }

        return piece;

        static float Edge(int strip) => 2f * strip / Strips - 1;

        static Vector2 Place(float edge, int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 2 / Steps);
            return new(edge * cos, Drop + High * sin);
        }
    }
}
