namespace Segno.Game;

/// <summary>Small helpers that many features share.</summary>
public static class CommonUtils
{
    /// <summary>Lines for those who trace a feature; nothing is written.</summary>
    public static void Log(params ReadOnlySpan<object?> parts) { }
    public static void DebugTrace(params ReadOnlySpan<object?> parts) { }
    public static void DebugNote(params ReadOnlySpan<object?> parts) { }

    /// <summary>0 for little memory to 3 for plenty.</summary>
    public static int GetMemoryQualityTier() => 3;

    /// <summary>Every object of the tree by its name, the root included; of two equal names the later one holds.</summary>
    public static Dictionary<string, SceneObject> MapChildrenByName(SceneObject root)
    {
        var map = new Dictionary<string, SceneObject>();
        Add(root);
        return map;

        void Add(SceneObject member)
        {
            map[member.Name] = member;
            foreach (var child in member.Children) Add(child);
        }
    }

    /// <summary>Full-width characters, as typed on Asian keyboards, in their plain forms.</summary>
    public static string ToHalfWidth(string text) => string.Create(text.Length, text, static (result, source) =>
    {
        for (var i = 0; i < result.Length; i++)
            result[i] = source[i] switch
            {
                '\u3000' => ' ',
                >= '\uFF01' and <= '\uFF5E' => (char)(source[i] - 0xFEE0),
                _ => source[i],
            };
    });
}
