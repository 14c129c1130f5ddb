using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A moustache of single hairs. Its halves are the hands of a clock. A half is 10 units long, and the origin is the nose.</summary>
internal sealed class Moustache(Material ink)
{
    /// <summary>The number of hairs in each half of a full moustache.</summary>
    public const int Full = 7;

    /// <summary>Adds both halves.</summary>
    /// <param name="steps">The times at which the moustache changes, the number of hairs in each half from then on, and the angle in degrees by which the halves
    /// rise. The first step counts from the start.</param>
    public void Add(SceneObject nose, params (double Time, int Hairs, float Angle)[] steps)
    {
        foreach (var side in Pages.Sides) AddHalf(nose, side, 1, steps);
    }

    /// <summary>Adds one half. A `side` of -1 is the left one.</summary>
    /// <param name="bend">How much the hairs are bent: 1 is usual, and 0 is straight.</param>
    public void AddHalf(SceneObject nose, int side, float bend, params (double Time, int Hairs, float Angle)[] steps)
    {
        var hand = nose.Part("Hand", default, new(0, 0, steps[0].Angle * side));
        for (var i = 1; i < steps.Length; i++)
            if (steps[i].Angle != steps[i - 1].Angle)
                hand = hand.Part("Turns", default).Ticks(steps[i].Time, 0.18f, 1, new(0, 0, (steps[i].Angle - steps[i - 1].Angle) * side));
        for (var hair = 0; hair < Full; hair++)
        {
            var comes = Array.FindIndex(steps, step => step.Hairs > hair);
            if (comes < 0) continue;
            var goes = Array.FindIndex(steps, comes, step => step.Hairs <= hair);
            hand.Shown(comes == 0 ? 0 : steps[comes].Time, goes < 0 ? double.MaxValue : steps[goes].Time).DrawCurved(2, ink, Hair(side, hair, bend));
        }
    }

    // The first hair is the longest, and has a curl. Gaps separate the hairs.
    private static string Hair(int side, int number, float bend)
    {
        var low = number / (Full - 1f);
        Vector3[] spine =
        [
            new(0.1f, 0.7f - 1.1f * low, 0.4f), new(2.3f, -0.3f - 3.4f * low, 0.52f), new(4.9f, -0.6f - 4 * low, 0.56f),
            new(7.2f - 0.8f * low, 0.4f - 3.7f * low, 0.5f), new(8.7f - 1.1f * low, 2 - 3.5f * low, 0.4f),
            .. number == 0 ? [new(9.3f, 3.8f, 0.4f), new(8.7f, 5.2f, 0.38f), new(7.4f, 5, 0.34f), new(7.3f, 3.9f, 0.2f)]
                : new Vector3[] { new(9.4f - 1.2f * low, 3.5f - 3.4f * low, 0.12f) },
        ];
        return Ink.Stroke(Outlines.Curve([.. spine.Select(point => point with { X = side * point.X, Y = bend * point.Y })]));
    }
}
