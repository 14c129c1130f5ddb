/*
 * Plans a random path of offsets in the constructor and plays it around the value that ReadStart
 * finds. As the path is fixed, each loop repeats the same shake, and `rounds` adds nothing.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Shakes a value around its start value and returns to it.</summary>
internal sealed class ShakeTween : Tween
{
    private const int MaxSwings = 10_000;

    private readonly Transform target;
    private readonly Func<Transform, Vector3> get;
    private readonly Action<Transform, Vector3> set;
    /// <summary>
    /// Offsets from `rest`, evenly spaced over the share. A vibrato of 10 and a Length of 0.5 make
    /// 5 swings and 2 zero ends, so 7 places.
    /// </summary>
    private readonly Vector3[] places;
    private Vector3 rest;

    public ShakeTween(Component? owner, Transform target, Func<Transform, Vector3> get,
        Action<Transform, Vector3> set, float seconds, Vector3 strength, int vibrato, float randomness, bool fadeOut)
        : base(owner, target, seconds)
    {
        this.target = target;
        this.get = get;
        this.set = set;
        SetEase(Ease.Linear);

        // The first and the last offset are 0. Each swing goes roughly opposite to the one before, with a random deviation.
        places = new Vector3[Math.Max((int)Math.Min(vibrato * Length, MaxSwings), 1) + 2];
        var turn = 45 + Chance.Range(-randomness, randomness);
        var depth = Chance.Range(-randomness, randomness) / 2;
        for (var i = 1; i < places.Length - 1; i++)
        {
            // Falls in equal steps: 5 swings get 1, 0.8, 0.6, 0.4 and 0.2.
            var fade = fadeOut ? 1 - (i - 1f) / (places.Length - 2) : 1;
            places[i] = strength * fade * new Vector3(MathF.Cos(turn * Maths.Radians), MathF.Sin(turn * Maths.Radians), MathF.Cos(depth * Maths.Radians));
            turn += 180 + Chance.Range(-randomness, randomness);
            depth += 180 + Chance.Range(-randomness, randomness) / 2;
        }
    }

    private protected override void ReadStart() => rest = get(target);

    private protected override void Write(float share, int rounds)
    {
        // Clamped because an ease such as OutBack leaves the range from 0 to 1.
        var place = Math.Clamp(share, 0, 1) * (places.Length - 1);
        // Capped so that a share of 1 blends fully into the last place instead of reading past the
        // array.
        var index = Math.Min((int)place, places.Length - 2);
        set(target, rest + Vector3.Lerp(places[index], places[index + 1], Easing.Apply(Ease.InOutSine, place - index)));
    }
}
