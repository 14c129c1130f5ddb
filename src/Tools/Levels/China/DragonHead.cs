using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The head of a dragon, which faces ahead with an open mouth.</summary>
internal static class DragonHead
{
    // The outlines of the muzzle, the jaw and the brow, seen from the side: x points forwards and y up. `Flame` is a tuft of the mane.
    private const string Muzzle = "-0.4,0.42 0.3,0.42 0.75,0.2 1.1,0.26 1.36,0.46 1.6,0.36 1.68,0.08 1.5,-0.08 0.9,-0.02 -0.4,-0.2";
    private const string Jaw = "-0.2,0.06 0.5,-0.04 1.1,0.02 1.3,0.16 1.42,0 1.24,-0.2 0.5,-0.26 -0.2,-0.24";
    private const string Brow = "-0.5,0.1 0.1,0.16 0.5,-0.08 0.3,0.3 -0.2,0.46 -0.8,0.62";
    private const string Flame = "-0.3,0 -0.36,0.5 -0.14,0.9 -0.2,1.3 0.06,1.9 0.1,1.3 0.3,0.9 0.3,0.3 0.2,0";

    public static void Dress(SceneObject head, ChinaPaints paints)
    {
        head.Solid("Sphere 10", new(0, 0.08f, -0.1f), new(1.36f, 1.16f, 1.5f), paints.Scales);
        var side = head.Part("Profile", default, new(0, -90, 0));
        side.Board(Muzzle, default, 1, 1, 0.74f, paints.Scales);
        side.Board(Muzzle, new(0.06f, -0.1f, 0), 0.9f, 0.6f, 0.94f, paints.Belly);
        var jaw = side.Part("Jaw", new(0.1f, -0.3f, 0), new(0, 0, -24));
        jaw.Board(Jaw, default, 1, 1, 0.66f, paints.Scales);
        jaw.Board(Jaw, new(0.05f, 0.08f, 0), 0.86f, 0.5f, 0.46f, paints.Mane);
        foreach (var x in new[] { -1, 1 })
        {
            for (var i = 0; i < 4; i++)
            {
                var size = i == 0 ? 0.42f : 0.22f;
                head.Solid("Cone 4", new(0.36f * x, -0.1f - size / 2, 1.44f - 0.3f * i), new(0.14f, size, 0.14f), paints.Ivory, new(180, 0, 0));
            }

            head.Solid("Sphere 8", new(0.2f * x, 0.42f, 1.44f), new(0.34f, 0.26f, 0.34f), paints.Mane);
            head.Solid("Sphere 10", new(0.48f * x, 0.42f, 0.52f), new(0.46f, 0.5f, 0.46f), paints.Ivory);
            head.Solid("Sphere 8", new(0.55f * x, 0.44f, 0.68f), new(0.22f, 0.34f, 0.2f), paints.Dark);
            side.Board(Brow, new(0.5f, 0.6f, -0.5f * x), 1, 1, 0.4f, paints.Mane);
            Draw(head, 0.2f, paints.Belly, [new(0.34f * x, 0.5f, 0), new(0.6f * x, 1.1f, -0.5f), new(0.8f * x, 1.5f, -1.2f), new(0.76f * x, 2.1f, -1.7f)]);
            Draw(head, 0.15f, paints.Belly, [new(0.6f * x, 1.1f, -0.5f), new(0.96f * x, 1.6f, -0.4f), new(1.06f * x, 2, -0.7f)]);
            Draw(head, 0.12f, paints.Belly,
                [new(0.4f * x, 0.1f, 1.5f), new(0.9f * x, 0.3f, 1.7f), new(1.5f * x, 0.1f, 1.4f), new(2 * x, -0.3f, 0.7f), new(2.3f * x, -0.3f, -0.2f),
                    new(2.7f * x, 0.1f, -1)]);
        }

        foreach (var (ring, count) in new[] { 11, 8 }.Index())
            for (var i = 0; i < count; i++)
            {
                var mane = head.Part("Mane", new(0, 0.05f, -0.3f - 0.3f * ring), new(0, 0, 250f * i / (count - 1) - 125));
                var tuft = mane.Part("Tuft", new(0, 0.42f, 0), new(-52 - 14 * ring, 0, 0));
                tuft.Board(Flame, default, 1.1f, 1 + 0.3f * ring, 0.12f, ring == 0 ? paints.Mane : paints.Paper);
                tuft.Dissolve();
                mane.Dissolve();
            }

        foreach (var x in new[] { -1, 0, 1 })
            head.Solid("Cone 4", new(0.2f * x, -0.9f, 0.9f - 0.2f * Math.Abs(x)), new(0.24f, 0.8f, 0.16f), paints.Mane, new(150, 0, 0));
    }

    // Draws a bent line that becomes thinner towards its end.
    private static void Draw(SceneObject head, float width, Material paint, ReadOnlySpan<Vector3> points)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (way, size) = (points[i] - points[i - 1], width * (1 - 0.6f * i / points.Length));
            var piece = head.Solid("Prism 5", points[i - 1] + way / 2, new(size, way.Length() + 0.4f * size, size), paint);
            piece.Transform.LocalRotation = Maths.LookRotation(way) * Maths.FromEuler(new(90, 0, 0));
        }
    }
}
