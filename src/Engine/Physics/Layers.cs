namespace Segno.Engine;

/// <summary>The names and numbers of the layers.</summary>
public static class Layers
{
    public const int Default = 0;
    internal const int Count = 32;

    private static readonly List<string> Names = ["Default"];

    /// <summary>Returns the number of the layer, or -1 if the name is unknown.</summary>
    public static int Named(string name) => Names.IndexOf(name);

    /// <summary>Returns the number of the layer; an unknown name becomes a new layer.</summary>
    public static int Define(string name)
    {
        if (Names.IndexOf(name) is var known and >= 0) return known;
        if (Names.Count == Count) throw new InvalidOperationException($"No room for the layer {name}: there are {Count} already.");
        Names.Add(name);
        return Names.Count - 1;
    }

    public static string NameOf(int layer) => layer >= 0 && layer < Names.Count ? Names[layer] : "";
}
