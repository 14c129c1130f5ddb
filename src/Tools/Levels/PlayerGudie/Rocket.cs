using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A drawn rocket that becomes real, takes off, and returns for the end.</summary>
internal sealed class Rocket(PlayerGudiePaints paints, float beat, float height)
{
    // The rocket flies away for `Flight` seconds, and rises by `Height` units in the first `Climb` seconds.
    private const float Flight = 2.25f, Climb = 1.7f, Height = 1.5f;
    private static readonly Vector3 Away = new(6, 30, 12);

    private const string Fin = "0,0 0.2,-0.12 0.24,0.08 0.12,0.3 0,0.4";

    /// <summary>Builds the rocket. It is a drawing until the time `drawn`, then a real rocket, and takes off at the time `start`.</summary>
    public SceneObject TakeOff(double drawn, double start)
    {
        const float shake = 0.06f;
        var piece = new SceneObject("Rocket");
        var flight = piece.Part("Flight", default).Leaves(start, Away, Flight, Ease.InQuint).Part("Climb", default).Floats(start, Climb, 1, new(0, Height, 0))
            .Part("Leans", default).Ticks(start + 0.3, Climb, 1, new(0, 0, -14), Ease.InOutSine);
        flight.Part("Shakes", default).Sways(start - beat, shake, (int)(beat / shake) / 2 * 2, new(0, 0, 1.5f)).Take(Hull().Drafted(drawn, paints.Draft));
        flight.Part("Fire", default).Grows(start - beat / 2, 0.3f).Take(Fire(start - beat / 2));
        Smoke(piece, start - beat / 2);
        Trail(piece, start);
        return piece;
    }

    public SceneObject Return(double landing)
    {
        const float fall = 2.6f;
        var piece = new SceneObject("Rocket");
        var flight = piece.Part("Flight", default).Comes(landing - fall, new(3, 110, 10), fall, Ease.OutCubic);
        flight.Take(Hull());
        flight.Part("Fire", default).Swells(landing - 0.3, 0.4f, 1, new(0.01f)).Take(Fire(landing - fall));
        Smoke(piece, landing - beat);
        return piece;
    }

    private SceneObject Fire(double time)
    {
        var fire = new SceneObject("Flame");
        var flame = fire.Part("Flickers", new(0, 0.1f * height, 0)).Beats(time, 0.1f, 40, new(0.8f, 1.3f, 0.8f));
        flame.Solid("Cone 8", new(0, -0.26f * height, 0), new Vector3(0.24f, 0.52f, 0.24f) * height, paints.Accent, new(180, 0, 0));
        flame.Solid("Cone 8", new(0, -0.17f * height, -0.03f * height), new Vector3(0.14f, 0.32f, 0.2f) * height, paints.White, new(180, 0, 0));
        return fire;
    }

    private SceneObject Hull()
    {
        var hull = new SceneObject("Hull");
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

    private void Trail(SceneObject piece, double start)
    {
        const int puffs = 14;
        for (var i = 1; i <= puffs; i++)
        {
            // The puffs lie at equal distances, though the rocket becomes faster.
            var share = (float)i / puffs;
            var after = Flight * MathF.Pow(share, 0.2f);
            var place = Away * share + new Vector3(0, Height * (1 - MathF.Cos(MathF.PI * Math.Min(after / Climb, 1))) / 2, 0);
            piece.Part("Trail", place).Grows(start + after, 0.25f).Part("Melts", default).Swells(start + after + 0.4, 0.5f, 1, new(0.01f))
                .Solid("Facets 8", default, new(height * (0.08f + 0.014f * i + 0.03f * (i % 3))), i % 2 == 0 ? paints.White : paints.Wall);
        }
    }

    // Adds smoke that rolls away over the ground and shrinks.
    private void Smoke(SceneObject piece, double time)
    {
        const int puffs = 10;
        for (var i = 0; i < puffs; i++)
        {
            var (around, size) = (i * MathF.Tau / puffs, height * (0.2f + 0.1f * Parts.Any(i, 1)));
            var away = new Vector3(MathF.Cos(around), 0.3f, MathF.Sin(around)) * height * (i % 2 == 0 ? 0.32f : 0.14f);
            piece.Part("Rolls", away).Comes(time + 0.03 * i, -away, 1.1f, Ease.OutCubic)
                .Part("Melts", default).Swells(time + 0.9 + 0.03 * i, 0.8f, 1, new(0.01f))
                .Solid("Facets 8", default, new(size), i % 2 == 0 ? paints.White : paints.Wall);
        }
    }
}
