namespace Segno.Engine;

/// <summary>A value over time through keys with slopes; constant before the first and behind the last.</summary>
public sealed class Curve
{
    public Curve(params Key[] keys) => throw new NotImplementedException();
    public IReadOnlyList<Key> Keys => throw new NotImplementedException();
    public float At(float time) => throw new NotImplementedException();

    /// <summary>A straight line from (0, 0) to (1, 1).</summary>
    public static Curve Linear => throw new NotImplementedException();

    /// <summary>One point of a curve.</summary>
    public readonly record struct Key(float Time, float Value, float InSlope = 0, float OutSlope = 0);
}
