using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The burning pearl for which the dragons play. It faces the player, with its origin in its middle.</summary>
internal static class Pearl
{
    /// <summary>The radius of a pearl of the size 1, in world units.</summary>
    public const float Radius = 5.3f;

    private const string Flame = "-0.34,-0.1 -0.42,0.3 -0.2,0.62 -0.24,0.9 0.05,1.3 0.04,0.86 0.3,0.62 0.4,0.24 0.3,-0.1";

    /// <param name="time">The time from which on the flames flicker to the beat, for about 20 seconds; null for flames that stand still.</param>
    public static SceneObject Build(double? time, float beat, ChinaPaints paints)
    {
        var pearl = new SceneObject("Pearl");
        // The wreaths of flames swing in opposite directions.
        foreach (var (ring, (count, size, paint)) in new[] { (12, 3.2f, paints.Paper), (12, 2.2f, paints.Scales) }.Index())
        {
            var wreath = pearl.Part("Flames", new(0, 0, 1.6f - 0.5f * ring));
            if (time is { } start)
                wreath = wreath.Sways(start, beat, 40, new(0, 0, ring == 0 ? 7 : -7)).Part("Beats", default).Beats(start, beat, 40, new(1.08f, 1.08f, 1));
            wreath.Add<StaticObjectsContainer>();
            for (var i = 0; i < count; i++)
                wreath.Part("Side", default, new(0, 0, 360f * (i + 0.5f * ring) / count)).Board(Flame, new(0, Radius - 0.5f, 0), 0.8f * size, 0.8f * size, 0.1f, paint);
        }

        // Smaller, brighter spheres protrude from the pearl like reflections of light.
        var shine = Vector3.Normalize(new(-0.22f, 0.5f, -0.84f));
        foreach (var (radius, nearer, paint) in new[] { (Radius, 0, paints.Paper), (4.6f, 1.3f, paints.Window), (3.4f, 3, paints.Belly) })
            pearl.Solid("Sphere 24", nearer * shine, new(2 * radius), paint);
        return pearl;
    }

    /// <summary>Builds a small pearl that turns to the player wherever it flies.</summary>
    public static SceneObject BuildFlying(ChinaPaints paints)
    {
        var flying = new SceneObject("Flying pearl");
        var pearl = flying.Part("Facing", default);
        pearl.Transform.LocalScale = new(0.34f);
        pearl.Add<BillBoard>();
        pearl.Take(Build(null, 0, paints));
        return flying;
    }
}
