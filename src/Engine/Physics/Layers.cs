namespace Segno.Engine;

/// <summary>The named layers of objects.</summary>
public static class Layers
{
    public const int Default = 0;
    internal const int Count = 32;

    private static readonly List<string> Names = ["Default"];

    /// <summary>The layer's number; -1 when no layer has the name.</summary>
    public static int Named(string name) => Names.IndexOf(name);

    /// <summary>Gives the name a number, the same one each time.</summary>
    public static int Define(string name)
    {
        if (Names.IndexOf(name) is var known and >= 0) return known;
        if (Names.Count == Count) throw new InvalidOperationException($"No room for the layer {name}: there are {Count} already.");
        Names.Add(name);
        return Names.Count - 1;
    }

    public static string NameOf(int layer) => layer >= 0 && layer < Names.Count ? Names[layer] : "";
}
