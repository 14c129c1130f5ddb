namespace Segno.Engine;

/// <summary>Calculates the progress of an animation from the elapsed time, for each kind of <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>Returns the progress for `share`, the elapsed part of the time. Both start at 0 and end at 1.</summary>
    public static float Apply(Ease ease, float share)
    {
        if (!(share > 0)) return 0;
        if (share >= 1) return 1;
        switch (ease)
        {
            case Ease.Unset: return Apply(Ease.OutQuad, share);
            case Ease.Linear: return share;
            case Ease.Flash: return Blink(share);
        }

        // The enumeration lists In, Out and InOut of each family in this order. Out and InOut are calculated from In.
        var (first, family) = ease > Ease.Flash ? (Ease.InFlash, Ease.InFlash) : (Ease.InSine, ease - (ease - Ease.InSine) % 3);
        return ((ease - first) % 3) switch
        {
            0 => In(family, share, isHalf: false),
            1 => 1 - In(family, 1 - share, isHalf: false),
            _ when share < 0.5f => In(family, 2 * share, isHalf: true) / 2,
            _ => 1 - In(family, 2 - 2 * share, isHalf: true) / 2,
        };
    }

    // Calculates the In ease of a family. If `isHalf` is true, the result is used for one half of an InOut ease. Elastic then swings more slowly and Back
    // farther, so that both stay visible.
    private static float In(Ease family, float t, bool isHalf)
    {
        switch (family)
        {
            case Ease.InSine: return 1 - MathF.Cos(t * MathF.PI / 2);
            case Ease.InQuad: return t * t;
            case Ease.InCubic: return t * t * t;
            case Ease.InQuart: return t * t * t * t;
            case Ease.InQuint: return t * t * t * t * t;
            case Ease.InExpo: return t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
            case Ease.InCirc: return 1 - MathF.Sqrt(1 - t * t);
            case Ease.InElastic:
                if (t is <= 0 or >= 1) return t;
                var period = isHalf ? 0.45f : 0.3f;
                return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period);
            case Ease.InBack:
                var back = isHalf ? Overshoot * 1.525f : Overshoot;
                return t * t * ((back + 1) * t - back);
            case Ease.InBounce: return 1 - Bounce(1 - t);
            default: return Blink(t) * t;
        }
    }

    // Moves like a ball that falls onto the end value and bounces three times.
    private static float Bounce(float t)
    {
        const float Fall = 7.5625f;
        const float Arc = 2.75f;
        return t switch
        {
            < 1 / Arc => Fall * t * t,
            < 2 / Arc => Fall * Square(t - 1.5f / Arc) + 0.75f,
            < 2.5f / Arc => Fall * Square(t - 2.25f / Arc) + 0.9375f,
            _ => Fall * Square(t - 2.625f / Arc) + 0.984375f,
        };

        static float Square(float x) => x * x;
    }

    // Moves to the end value, back to the start, and to the end again.
    private static float Blink(float t) => 1 - MathF.Abs(1 - Maths.Repeat(3 * t, 2));
}
