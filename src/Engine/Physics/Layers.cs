namespace Segno.Engine;

/// <summary>The named layers of objects.</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>The layer's number; -1 when no layer has the name.</summary>
    public static int Named(string name) => throw new NotImplementedException();

    /// <summary>Gives the name a number, the same one each time.</summary>
    public static int Define(string name) => throw new NotImplementedException();
    public static string NameOf(int layer) => throw new NotImplementedException();
}

/// <summary>A set of layers.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static LayerMask All => new(uint.MaxValue);
    public static LayerMask Of(params string[] names) => throw new NotImplementedException();
    public bool Has(int layer) => (Bits >> layer & 1) != 0;
    public LayerMask Without(LayerMask others) => new(Bits & ~others.Bits);
}
