namespace Segno.Game;

/// <summary>Small helpers that many features share.</summary>
public static class CommonUtils
{
    /// <summary>Lines for those who trace a feature; nothing is written.</summary>
    public static void Log(params ReadOnlySpan<object?> parts) { }
    public static void DebugTrace(params ReadOnlySpan<object?> parts) { }
    public static void DebugNote(params ReadOnlySpan<object?> parts) { }

    /// <summary>0 for little memory to 3 for plenty.</summary>
    public static int GetMemoryQualityTier() => GetTier(App.MemoryMegabytes);

    /// <summary>Draws a line below a label, as long as its text is now; a label has one at most.</summary>
    public static void AddUnderline(Text? label)
    {
        if (label == null) return;
        var underline = label.SceneObject.Child("Underline") is { } old ? old.Get<Text>()! : SceneObject.Rect("Underline", label.SceneObject).Add<Text>();
        underline.SceneObject.RectTransform.Stretch();
        underline.SceneObject.RectTransform.AnchoredPosition = new(0, -20);
        underline.Font = label.Font;
        underline.FontSize = label.FontSize;
        underline.IsBold = label.IsBold;
        underline.Color = label.Color;
        underline.Anchor = label.Anchor;
        underline.Wraps = false;
        underline.TakesTouches = false;
        underline.Content = "_";
        if (underline.PreferredWidth is > 0 and var unit)
            underline.Content = new('_', 1 + (int)MathF.Round(label.PreferredWidth / unit, MidpointRounding.ToEven));
    }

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

    internal static int GetTier(int megabytes) => megabytes switch { <= 1024 => 0, <= 1536 => 1, <= 2048 => 2, _ => 3 };
}
