using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The burst of a firework: rays of light around its centre, which spread, sink and fade.</summary>
internal static class SkyFlower
{
    private static readonly string Outer = Rays(30, 0.2f), Middle = Rays(22, 0.24f), Inner = Rays(14, 0.3f);

    /// <param name="fades">The time in seconds that the open flower takes to fade.</param>
    public static SceneObject Build(double time, float size, Color light, float fades = 1.5f)
    {
        const float opens = 0.7f;
        var piece = new SceneObject("Sky flower");
        var flower = piece.Part("Sinks", default).Leaves(time + opens, new(0, -2.5f, 0), fades);
        foreach (var (i, (shape, share, white)) in new[] { (Outer, 1f, 0), (Middle, 0.74f, 0.16f), (Inner, 0.46f, 0.4f) }.Index())
        {
            var rays = flower.Board(shape, new(0, 0, -0.1f * i), share * size, share * size, 0.01f, new(Shaders.ParticleAdditive, "Light in the sky") { Color = Color.Lerp(light, Color.White, white) });
            rays.Grows(time, opens, Ease.OutCubic).Lights(time + opens, default, fades);
        }

        return piece;
    }

    // Returns the outline of all rays. They touch around the centre, and each of them ends in a drop.
    private static string Rays(int count, float start)
    {
        var corners = new List<string>();
        for (var i = 0; i < count; i++)
        {
            var reach = i % 2 == 0 ? 1 : 0.84f;
            (float Away, float Aside)[] ray =
                [(start, -0.5f), (0.8f * reach, -0.15f), (0.93f * reach, -0.16f), (reach, 0), (0.93f * reach, 0.16f), (0.8f * reach, 0.15f)];
            foreach (var (away, aside) in ray)
            {
                var (sin, cos) = MathF.SinCos(-MathF.Tau * (i + aside) / count);
                corners.Add(string.Create(CultureInfo.InvariantCulture, $"{away * cos:0.###},{away * sin:0.###}"));
            }
        }

        return string.Join(' ', corners);
    }
}
