/*
 * Builds a rocket as a scene object with a timed start. `TakeOff` puts the hull and the fire into
 * one part that flies away, but hangs the trail on the outer object, so the puffs stay where the
 * rocket has passed. Sizes and distances are multiples of `height`, so the rocket scales as a
 * whole.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A rocket that takes off.</summary>
internal sealed class Rocket(PlayerGudiePaints paints, float beat, float height)
{
    // The time in seconds for which the rocket flies away, and the way to where it disappears, as a multiple of its height.
    private const float Flight = 1.5f;
    private static readonly Vector3 Away = new(0.6f, 7, 2);

    private const string Fin = "0,0 0.2,-0.12 0.24,0.08 0.12,0.3 0,0.4";

    /// <summary>Builds a rocket that ignites at the time `start` and flies away at the time `off`.</summary>
    public SceneObject TakeOff(double start, double off)
    {
        var piece = new SceneObject("Rocket");
        var flight = piece.Part("Flight", default).Leaves(off, Away * height, Flight, Ease.InQuad).Take(Hull());
        // The fire begins to grow half a beat before `start`. With a beat of 0.6 seconds, that is
        // 0.3 seconds early, so it has its full size at `start`.
        flight.Part("Fire", default).Grows(start - beat / 2, 0.3f).Take(Fire(start - beat / 2));
        Trail(piece, off);
        return piece;
    }

    private SceneObject Fire(double time)
    {
        var fire = new SceneObject("Flame");
        var flame = fire.Part("Flickers", new(0, 0.1f * height, 0)).Beats(time, 0.1f, 40, new(0.8f, 1.3f, 0.8f));
        flame.Solid("Cone 8", new(0, -0.26f * height, 0), new Vector3(0.24f, 0.52f, 0.24f) * height, paints.Accent, new(180, 0, 0));
        // The white cone is narrower, but it is shifted forwards: its front lies at 0.03 + 0.1 =
        // 0.13 of the height, just outside the 0.12 of the outer cone, and so it stays visible.
        flame.Solid("Cone 8", new(0, -0.17f * height, -0.03f * height), new Vector3(0.14f, 0.32f, 0.2f) * height, paints.White, new(180, 0, 0));
        return fire;
    }

    private SceneObject Hull()
    {
        var hull = new SceneObject("Hull");
        // Positions are middles. The body spans 0.42 ± 0.25, so it ends at 0.67, just where the
        // nose cone begins (0.82 - 0.15).
        hull.Solid("Prism 10", new(0, 0.42f * height, 0), new Vector3(0.28f, 0.5f, 0.28f) * height, paints.White);
        hull.Solid("Prism 10", new(0, 0.3f * height, 0), new Vector3(0.29f, 0.07f, 0.29f) * height, paints.Roof);
        hull.Solid("Cone 10", new(0, 0.82f * height, 0), new Vector3(0.28f, 0.3f, 0.28f) * height, paints.Roof);
        hull.Solid("Cone 10", new(0, 0.14f * height, 0), new Vector3(0.24f, 0.14f, 0.24f) * height, paints.Dark);
        hull.Solid("Cylinder 14", new Vector3(0, 0.54f, -0.13f) * height, new Vector3(0.17f, 0.05f, 0.17f) * height, paints.Wood, new(-90, 0, 0));
        hull.Solid("Cylinder 14", new Vector3(0, 0.54f, -0.15f) * height, new Vector3(0.12f, 0.05f, 0.12f) * height, paints.Sun, new(-90, 0, 0));
        for (var i = 0; i < 3; i++)
            hull.Part("Side", default, new(0, 30 + 120 * i, 0)).Board(Fin, new(0.12f * height, 0.12f * height, 0), height, height, 0.04f * height, paints.Roof);
        return hull;
    }

    private void Trail(SceneObject piece, double off)
    {
        const int puffs = 14;
        for (var i = 1; i <= puffs; i++)
        {
            // The puffs lie at equal distances, though the rocket becomes faster.
            var share = (float)i / puffs;
            // The flight eases in with the square of time, so its inverse, the root, tells when
            // the rocket passes a puff. Puff 7 of 14 has the share 0.5 and appears 1.5 * 0.71 =
            // 1.06 seconds after `off`.
            var time = off + Flight * MathF.Sqrt(share);
            piece.Part("Trail", Away * height * share).Grows(time, 0.25f).Part("Melts", default).Swells(time + 0.4, 0.5f, 1, new(0.01f))
                .Solid("Sphere 10", default, new(height * (0.16f + 0.02f * i + 0.05f * (i % 3))), i % 2 == 0 ? paints.White : paints.Wall);
        }
    }
}
