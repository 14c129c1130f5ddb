namespace Segno.Engine;

/// <summary>A value over time: a curve through keys. Before the first key and after the last one, the value is constant.</summary>
public sealed class Curve
{
    private readonly Key[] keys;

    public Curve(params Key[] keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>A straight line from (0, 0) to (1, 1).</summary>
    public static Curve Linear { get; } = new(new Key(0, 0, 1, 1), new Key(1, 1, 1, 1));

    public IReadOnlyList<Key> Keys => keys;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (!(time > keys[0].Time)) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int low = 0, high = keys.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time <= time) low = middle;
            else high = middle;
        }

        ref readonly var a = ref keys[low];
        ref readonly var b = ref keys[high];

        // An infinite slope means a step: the value stays the same until the next key.
        if (!float.IsFinite(a.OutSlope) || !float.IsFinite(b.InSlope)) return a.Value;
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * a.Value + t * span * a.OutSlope) + t * t * ((1 + 2 * rest) * b.Value - rest * span * b.InSlope);
    }

    /// <summary>A point of the curve. `InSlope` is the slope before the point, `OutSlope` the slope after it.</summary>
    public readonly record struct Key(float Time, float Value, float InSlope = 0, float OutSlope = 0);
}
