using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The pieces of a dragon's body. Each faces ahead, towards the head.</summary>
internal static class DragonBody
{
    // Rings of scales, which are wider at the end that overlaps the next ring.
    private const string Ring = "Turned 0,0.55 0.45,0.55 0.52,-0.1 0.57,-0.5 0,-0.5";
    private const string Rim = "Turned 0.54,-0.32 0.61,-0.54 0.5,-0.58";

    // The outline of a fin, seen from the side: x points up and y ahead.
    private const string Fin = "Plate -0.1,0.5 0.24,0.26 0.5,-0.1 0.72,-0.6 0.88,-1.2 0.56,-0.9 0.24,-0.66 -0.1,-0.42";
    private const string Leg = "Hull 0,0 0.3,0.34 0.3,-0.5 0.26,0.28 0.1,-1 0.2,0.22 0.35,-1.5 0.16,0.16 0.6,-1.75 0.18,0.14";

    /// <param name="size">The thickness of the body.</param>
    /// <param name="apart">The distance between two pieces.</param>
    public static void AddRing(SceneObject piece, float size, float apart, DragonLook look)
    {
        var length = 1.4f * apart;
        piece.Solid(Ring, default, new(size, length, size), look.Scales, new(90, 0, 0));
        piece.Solid(Rim, default, new(size, length, size), look.Rims, new(90, 0, 0));
    }

    public static void AddBelly(SceneObject piece, float size, float apart, DragonLook look) =>
        piece.Solid("Sphere 8", new(0, -0.17f * size, 0), new(0.84f * size, 0.84f * size, 1.5f * apart), look.Belly);

    /// <param name="angle">The angle between the fin and the middle of the back, in degrees.</param>
    /// <param name="length">The length of the fin, as a share of its usual one.</param>
    public static void AddFin(SceneObject piece, float size, Material paint, float angle = 0, float length = 1)
    {
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        var scale = new Vector3(0.78f, 0.12f, 0.6f) * size * length;
        piece.Solid(Fin, new Vector3(sin, cos, 0) * 0.42f * size, scale, paint, new(0, 0, 90 - angle));
    }

    /// <summary>Adds a leg with claws on each side.</summary>
    /// <param name="swing">The angle in degrees by which the legs point forwards.</param>
    public static void AddLegs(SceneObject piece, float size, float swing, DragonLook look, ChinaPaints paints)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var leg = piece.Part("Leg", new(0.4f * size * side, -0.1f * size, 0), new(-swing, 0, 34 * side));
            leg.Transform.LocalScale = new(0.7f * size);
            leg.Add<StaticObjectsContainer>();
            leg.Solid(Leg, default, Vector3.One, look.Scales);
            leg.Solid("Cone 5", new(0, -0.8f, -0.5f), new(0.24f, 0.9f, 0.4f), look.Mane, new(-50, 0, 0));
            foreach (var claw in new[] { -1, 0, 1 })
                leg.Solid("Cone 5", new(0.3f * claw, -1.76f, 0.95f - 0.1f * Math.Abs(claw)), new(0.2f, 0.62f, 0.2f), paints.Ivory, new(100, 34 * claw, 0));
            leg.Solid("Cone 5", new(0, -1.8f, 0.1f), new(0.2f, 0.56f, 0.2f), paints.Ivory, new(-100, 0, 0));
        }
    }

    /// <summary>Adds the end of the tail, which looks like upright flames.</summary>
    public static void AddTail(SceneObject piece, float size, DragonLook look)
    {
        foreach (var (i, angle) in new[] { -50, -25, 0, 25, 50 }.Index())
        {
            var flame = piece.Part("Flame", default, new(angle + 30, 0, 0));
            flame.Solid(Fin, default, new Vector3(0.9f, 0.14f, 1.5f - 0.3f * Math.Abs(i - 2)) * size, i % 2 == 0 ? look.Mane : look.Tips, new(0, 0, 90));
            flame.Dissolve();
        }
    }
}
