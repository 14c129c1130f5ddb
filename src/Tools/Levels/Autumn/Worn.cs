namespace Segno.Tools;

/// <summary>The time in which the cow wears a piece of wool.</summary>
internal readonly record struct Worn(double From, double To)
{
    public static Worn Always { get; } = new(0, double.MaxValue);
    public static Worn Never { get; } = default;

    public bool IsNever => To <= From;

    public static Worn Until(double time) => new(0, time);
    public static Worn Since(double time) => new(time, double.MaxValue);
}
