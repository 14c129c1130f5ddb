namespace Segno.Game;

/// <summary>General helpers, for example for labels, object names and text.</summary>
public static class CommonUtils
{
    /// <summary>Does nothing: trace messages are discarded.</summary>
    public static void Log(params ReadOnlySpan<object?> parts) { }
    public static void DebugTrace(params ReadOnlySpan<object?> parts) { }
    public static void DebugNote(params ReadOnlySpan<object?> parts) { }

    /// <summary>Returns the memory class of the device, from 0 (little memory) to 3 (plenty).</summary>
    public static int GetMemoryQualityTier() => GetTier(App.MemoryMegabytes);

    /// <summary>Underlines the current text of a label. Another call replaces the existing underline.</summary>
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

    /// <summary>Returns all objects of the tree by name, including the root. If two objects share a name, the later one is returned.</summary>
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

    /// <summary>Converts the full-width forms of ASCII characters, as typed on Asian keyboards, to ASCII.</summary>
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
