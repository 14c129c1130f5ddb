using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge beetle that rolls a ball over the sand.</summary>
internal static class DesertScarab
{
    /// <summary>Builds a beetle about `size` units long. It faces ahead, and takes a step on each beat from `from` on.</summary>
    public static SceneObject Roll(float size, double from, float beat, int steps, Material sand, DesertPaints paints)
    {
        var piece = new SceneObject("Scarab");
        var walk = piece.Part("Walk", default).Ticks(from, beat, steps, new Vector3(0, 0, 0.07f) * size);
        Carve(walk, "Cylinder 20", new(0, 0.012f, 0.3f), new(0.9f, 0.001f, 1.9f), paints.Deep);
        foreach (var side in new[] { -1, 1 })
        {
            // The two wing cases leave a groove along the back.
            Carve(walk, "Sphere 14", new(0.13f * side, 0.27f, -0.2f), new(0.42f, 0.42f, 0.76f), paints.Accent, new(0, 5 * side, 0));
            for (var i = 0; i < 3; i++)
            {
                var leg = walk.Part("Leg", new Vector3(0.24f * side, 0.2f, 0.26f - 0.26f * i) * size, new(0, side * (18 * i - 22), 0))
                    .Sways(from + (i % 2 == 0 ? 0 : beat), beat, steps / 2, new(0, 12 * side, 0));
                Carve(leg, "Cube", new(0.12f * side, 0.02f, 0), new(0.28f, 0.045f, 0.06f), paints.Dark, new(0, 0, 14 * side));
                Carve(leg, "Cube", new(0.32f * side, -0.07f, 0), new(0.045f, 0.26f, 0.05f), paints.Dark, new(0, 0, 44 * side));
            }
        }

        Carve(walk, "Sphere 14", new(0, 0.27f, 0.24f), new(0.58f, 0.38f, 0.34f), paints.Accent);
        Carve(walk, "Sphere 12", new(0, 0.25f, 0.2f), new(0.62f, 0.36f, 0.2f), paints.Pale);
        Carve(walk, "Sphere 12", new(0, 0.22f, 0.44f), new(0.36f, 0.24f, 0.28f), paints.Dark);

        // The ball turns as far as the beetle walks.
        var ball = walk.Part("Ball", new Vector3(0, 0.36f, 0.86f) * size).Ticks(from, beat, steps, new(11, 0, 0));
        Carve(ball, "Sphere 16", default, new(0.74f), sand);
        foreach (var turn in new[] { 0, 60, 120 }) Carve(ball, "Cylinder 24", default, new(0.752f, 0.06f, 0.752f), paints.Layers, new(turn, 0, 90));
        return piece;

        void Carve(SceneObject part, string shape, Vector3 place, Vector3 extent, Material paint, Vector3 turn = default) =>
            part.Solid(shape, place * size, extent * size, paint, turn);
    }
}
