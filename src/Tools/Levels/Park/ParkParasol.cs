using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the parasols of the fair.</summary>
internal static class ParkParasol
{
    /// <summary>Adds a striped canopy. The origin is in the middle of its rim.</summary>
    /// <param name="tiers">The number of flat pieces from the top of each stripe to the rim.</param>
    /// <param name="stripes">The number of stripes, which must be even.</param>
    public static SceneObject AddParasol(this SceneObject part, float radius, float height, Material light, Material dark, int tiers = 3, int stripes = 8)
    {
        const float steepest = 78;
        var canopy = part.Part("Canopy", default);
        canopy.Add<StaticObjectsContainer>();
        for (var stripe = 0; stripe < stripes; stripe++)
            for (var tier = 0; tier < tiers; tier++)
            {
                var ((inner, top), (outer, bottom)) = (Rim(tier), Rim(tier + 1));
                var way = new Vector2(outer - inner, top - bottom);
                var (half, length) = (MathF.Tan(MathF.PI / stripes), way.Length());
                var (narrow, wide) = (half * inner, half * outer);
                // The rim curves in between the ribs.
                var curve = tier == tiers - 1 ? 0.1f * radius : 0;
                var side = canopy.Part("Side", default, new(0, 360f / stripes * (stripe + 0.5f), 0));
                side.Part("Tier", new(0, top, inner), new(MathF.Atan2(way.Y, way.X) * Maths.Degrees, 0, 0)).Solid(
                    "Card " + Ink.Shape(new(-narrow, 0, 0), new(narrow, 0, 0), new(wide, length, 0), new(0.5f * wide, length - 0.75f * curve, 0),
                        new(0, length - curve, 0), new(-0.5f * wide, length - 0.75f * curve, 0), new(-wide, length, 0)),
                    default, Vector3.One, stripe % 2 == 0 ? light : dark);
            }

        return canopy;

        // Returns the distance from the middle and the height at the upper edge of a tier.
        (float Away, float High) Rim(int tier)
        {
            var (sin, cos) = MathF.SinCos(steepest * Maths.Radians * tier / tiers);
            var (widest, lowest) = MathF.SinCos(steepest * Maths.Radians);
            return (radius * sin / widest, height * (cos - lowest) / (1 - lowest));
        }
    }

    /// <summary>Adds a stick below the canopy, and a knob on top.</summary>
    public static SceneObject AddStick(this SceneObject part, float height, float length, float width, Material paint)
    {
        part.Solid("Cylinder 24", new(0, height - length / 2, 0), new(width, length, width), paint);
        part.Solid("Sphere 24", new(0, height + 0.6f * width, 0), new(2 * width), paint);
        return part;
    }
}
