namespace Segno.Engine;

/// <summary>A set of layers, with one bit for each layer.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static LayerMask All => new(uint.MaxValue);

    /// <summary>Returns the set of these layers. An unknown name becomes a new layer.</summary>
    public static LayerMask Of(params string[] names) => new(names.Aggregate(0u, (bits, name) => bits | 1u << Layers.Define(name)));
    public bool Has(int layer) => (Bits >> layer & 1) != 0;
    public LayerMask Without(LayerMask others) => new(Bits & ~others.Bits);
}
