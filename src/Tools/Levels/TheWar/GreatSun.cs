/*
 * Builds a sun from thin sheets and discs stacked upwards in steps of `Layer`. The rays hang under
 * a wheel that is given the pulse, and they also answer the listed beats by stretching. The discs
 * and the face are added to the sun itself, not to the wheel, so they stay still while the rays
 * move.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The sun of old maps, a smiling face with rays. It lies on the map.</summary>
internal static class GreatSun
{
    private const float Layer = 0.02f;
    private const int Rays = 10;

    private static readonly string Wave = Ink.Stroke(Ink.Round(new(0, 6, 2.2f), new(0.7f, 7.8f, 1.7f), new(-0.6f, 9.6f, 1.2f), new(0.3f, 12, 0.1f)));

    /// <param name="beats">The times at which the rays stretch.</param>
    public static SceneObject Build(IReadOnlyList<double> beats, float pulse, Material gold, Material light, Material blush, Material ink)
    {
        var sun = new SceneObject("Great sun");
        var notes = beats.Select(static beat => new PlayedNote(beat, 60, 1)).ToArray();
        // The list of beats must not be empty, because the wheel starts at the first one. A tick
        // is 18 degrees, half of the 36 between two rays of one kind, so straight and wavy rays
        // swap places.
        var wheel = sun.Part("Wheel", default).Ticks(beats[0], pulse, beats.Count, new(0, 180f / Rays, 0))
            .Part("Rays", default).Answers(notes, static rays =>
            {
                rays.stretch = new(1.12f, 1, 1.12f);
                rays.attack = 0.08f;
                rays.release = 0.4f;
            });
        for (var i = 0; i < Rays; i++)
        {
            wheel.Part("Ray", default, new(0, 360f * i / Rays, 0)).Sheet("-1.3,6 1.3,6 0,12", default, 1, 0.01f, light);
            // Wavy rays sit half a step between the straight ones and one layer higher, so that
            // overlapping sheets do not share a height.
            wheel.Part("Ray", default, new(0, 360f * (i + 0.5f) / Rays, 0)).Sheet(Wave, new(0, Layer, 0), 1, 0.01f, gold);
        }

        // The rays start 6 units from the middle, so this disc, which reaches 7.3, covers their
        // inner ends.
        Disc(2, 0, 0, 14.6f, light);
        Disc(3, 0, 0, 13.4f, gold);
        foreach (var side in new[] { -1, 1 })
        {
            Disc(4, 3.5f * side, -1.2f, 2.9f, blush);
            Draw(new(1.4f * side, 1.2f, 0.2f), new(2.5f * side, 2.1f, 0.6f), new(3.7f * side, 1.3f, 0.2f));
            Draw(new(1.2f * side, 3.3f, 0.3f), new(2.6f * side, 4.2f, 0.7f), new(4 * side, 3.4f, 0.2f));
        }

        Draw(new(0.2f, 2.2f, 0.2f), new(-0.7f, -0.4f, 0.4f), new(0.5f, -0.8f, 0.3f));
        Draw(new(-2.7f, -2.3f, 0.2f), new(-1.2f, -3.7f, 0.6f), new(1.2f, -3.7f, 0.6f), new(2.7f, -2.3f, 0.2f));
        return sun;

        // The sun lies flat, so the y of the drawing becomes z, and the layer alone sets the
        // height.
        void Disc(int layer, float x, float y, float width, Material paint) =>
            sun.Solid("Cylinder 40", new(x, layer * Layer, y), new(width, 0.01f, width), paint);

        void Draw(params ReadOnlySpan<Vector3> spine) => sun.Sheet(Ink.Stroke(Ink.Round(spine)), new(0, 5 * Layer, 0), 1, 0.01f, ink);
    }
}
