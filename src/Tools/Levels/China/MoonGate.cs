using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A tall round gate with a roof and lanterns. It stands in the water.</summary>
internal static class MoonGate
{
    /// <summary>The approximate distance from the middle of the gate to its sides, in world units.</summary>
    public const float Reach = 11.4f;

    private const float Radius = 11.6f, Middle = 5.6f;
    private const string Roof = "-8.4,-1.1 -6.6,0.5 -3,1.5 0,2.5 3,1.5 6.6,0.5 8.4,-1.1 6,-0.7 3,-0.1 0,0.1 -3,-0.1 -6,-0.7";

    public static SceneObject Build(float beat, ChinaPaints paints)
    {
        var piece = new SceneObject("Gate");
        var wall = piece.Part("Wall", new(0, Middle, 0));
        wall.Add<StaticObjectsContainer>();
        // The ring has several pieces, because the check of levels would take the bounds of a whole ring for an obstacle on the path.
        const int pieces = 8;
        for (var i = 0; i < pieces; i++)
        {
            var from = -38 + 256f * i / pieces;
            var to = -38 + 256f * (i + 1) / pieces;
            wall.Board(Arc(from, to, Radius, 2), default, 1, 1, 2, paints.Mane);
            foreach (var (radius, width) in new[] { (Radius - 1.1f, 0.5f), (Radius + 1.1f, 0.4f) }) wall.Board(Arc(from, to, radius, width), default, 1, 1, 2.6f, paints.Gold);
        }

        for (var angle = -20; angle <= 200; angle += 20)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            wall.Solid("Cylinder 12", new Vector3(cos, sin, 0) * Radius + new Vector3(0, 0, -1.1f), new(0.9f, 0.3f, 0.9f), paints.Window, new(-90, 0, 0));
        }

        // Both ends of the ring stand on bases in the water.
        foreach (var side in new[] { -1, 1 })
            foreach (var (height, width, paint) in new[] { (0.5f, 5.6f, paints.Gold), (1.1f, 4.6f, paints.Walls) })
                wall.Solid("Prism 8", new(10.3f * side, height - Middle, 0), new(width, 0.9f, width), paint, new(0, 22.5f, 0));

        wall.Board(Roof, new(0, Radius + 1.2f, 0), 1, 1, 4.4f, paints.Roof);
        wall.Board("-8.8,-1 -6.6,-0.1 -6.6,0.3 -8.8,-0.5", new(0, Radius + 1.2f, -2.2f), 1, 1, 0.3f, paints.Gold);
        wall.Board("8.8,-1 8.8,-0.5 6.6,0.3 6.6,-0.1", new(0, Radius + 1.2f, -2.2f), 1, 1, 0.3f, paints.Gold);
        wall.Solid("Sphere 12", new(0, Radius + 4.2f, 0), new(1.5f), paints.Window);
        foreach (var (i, x) in new[] { -5.4f, -2.9f, 0, 2.9f, 5.4f }.Index())
        {
            var top = Middle + MathF.Sqrt(MathF.Pow(Radius - 1, 2) - x * x);
            var length = i % 2 == 0 ? 1.4f : 2.2f;
            var lantern = piece.Part("Lantern", new(x, top, 0)).Sways(0.2 * i, 2 * beat, -1, new(0, 0, 7));
            lantern.Solid("Cylinder 6", new(0, -length / 2, 0), new(0.1f, length, 0.1f), paints.Gold);
            lantern.Solid("Sphere 12", new(0, -length - 0.6f, 0), new(1.6f, 1.4f, 1.6f), i % 2 == 0 ? paints.Paper : paints.Red);
            lantern.Solid("Cylinder 8", new(0, -length - 1.5f, 0), new(0.3f, 0.8f, 0.3f), paints.Gold);
        }

        return piece;
    }

    // Returns the outline of an arc between two angles in degrees.
    private static string Arc(float from, float to, float radius, float width) => Ink.Stroke([.. Enumerable.Range(0, 6).Select(i => float.Lerp(from, to, i / 5f) * Maths.Radians)
        .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
}
