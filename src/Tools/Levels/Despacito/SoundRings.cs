using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Draws rings of light that spread over the water or the sea floor and fade.</summary>
internal static class SoundRings
{
    // The inner radius as a share of the outer one.
    private const float Hole = 0.9f;

    private static readonly string Ring = Outline();

    /// <param name="place">The middle of the rings.</param>
    /// <param name="radius">The final radius of the largest ring in world units.</param>
    public static void Spread(SceneObject parent, Vector3 place, double time, float radius, Material light, int rings = 2, float seconds = 1.8f)
    {
        for (var i = 0; i < rings; i++)
        {
            var size = radius * (1 - 0.3f * i);
            var ring = parent.Part("Sound", place + new Vector3(0, 0.08f + 0.01f * i, 0)).Grows(time + 0.16 * i, seconds, Ease.OutQuad);
            ring.Get<LocalScaleAnimator>()?.DisableRendAftAnim = true;
            ring.Solid("Sheet " + Ring, default, new(size, 0.01f, size), light).Lights(time + 0.16 * i, light.Color.WithAlpha(0), seconds);
        }
    }

    private static string Outline()
    {
        // A narrow gap keeps the outline from touching itself.
        const int steps = 40;
        const float gap = 0.01f;
        var round = Enumerable.Range(0, steps + 1).Select(static step => MathF.SinCos((MathF.Tau - gap) * step / steps)).ToArray();
        return string.Join(' ', round.Concat(round.Reverse().Select(static place => (place.Sin * Hole, place.Cos * Hole)))
            .Select(static place => FormattableString.Invariant($"{place.Item1:0.###},{place.Item2:0.###}")));
    }
}
