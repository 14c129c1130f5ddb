using System.Numerics;

namespace Segno.Engine;

/// <summary>Animates an integer. The end value is exact, however large it is.</summary>
internal sealed class IntTween(Component? owner, object? target, Func<int> get, Action<int> set, int to, float seconds) : Tween(owner, target, seconds)
{
    private int? given;
    private int from;

    private protected override void StartFrom(Vector4 value) => given = (int)MathF.Round(value.X);

    private protected override void ReadStart() => from = given ?? get();

    private protected override void Write(float share, int rounds) => set((int)Math.Round(from + ((double)to - from) * ((double)share + rounds)));
}
