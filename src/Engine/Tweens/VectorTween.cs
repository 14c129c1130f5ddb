/*
 * Interpolates four floats between a start and an end and writes them to `source` through the
 * delegates. `ReadStart` must run before `Write`, which depends on `from`.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Animates a value of up to four numbers, such as a position or a colour.</summary>
internal sealed class VectorTween<T>(Component? owner, object? target, T source,
    Func<T, Vector4> get, Action<T, Vector4> set, Vector4 to, float seconds, Axes axes = Axes.All)
    : Tween(owner, target, seconds)
{
    private Vector4? given;
    private Vector4 from;
    private bool isSeen;

    public override Tween BlendPerceptually()
    {
        isSeen = true;
        return this;
    }

    private protected override void StartFrom(Vector4 value) => given = value;

    private protected override void ReadStart() => from = given ?? get(source);

    private protected override void Write(float share, int rounds)
    {
        // At share 1 of round 0 the end is used as it is, without rounding errors. `rounds` adds
        // whole distances: from 0 to 10, share 0.5 with 2 rounds gives 25. The perceptual blend
        // ignores `rounds`.
        var value = share == 1 && rounds == 0 ? to
            : isSeen ? Color.Blend(Color.From(from), Color.From(to), share).ToVector()
            : from + (to - from) * (share + rounds);
        if (axes != Axes.All)
        {
            var present = get(source);
            if ((axes & Axes.X) == 0) value.X = present.X;
            if ((axes & Axes.Y) == 0) value.Y = present.Y;
            if ((axes & Axes.Z) == 0) value.Z = present.Z;
        }

        set(source, value);
    }
}
