using System.Globalization;

namespace Segno.Game;

/// <summary>What becomes of the letters of a text that is looked up.</summary>
public enum TextFormatting { None = 0, ForceLowerCase = 1, ForceUpperCase = 2, ForceTileCase = 3 }

/// <summary>
/// Finds the texts of the game by their keys. The keys stand in one file, a line each, and the texts of a language on the same lines of
/// another. For now there is English only.
/// </summary>
public static class Translator
{
    /// <summary>The language that is now in use; the second comes when those who must act before the texts have done so.</summary>
    public static Signal<string> LanguageWillChange = new();

    /// <inheritdoc cref="LanguageWillChange"/>
    public static Signal<string> LanguageChanged = new();

    public static string usedLanguage => nameof(SystemLanguage.English);
    public static SystemLanguage? usedLanguageSL => SystemLanguage.English;
    public static bool rightToLeft => false;

    /// <summary>Replaces the fonts of all interface texts.</summary>
    public static Font? ForceFont { get => Dictionary.Instance.ForceFont; set => Dictionary.Instance.ForceFont = value; }

    /// <summary>Reads the texts now instead of at the first question.</summary>
    public static void Init() => _ = Dictionary.Instance;

    public static void UseLanguage(string language) { }

    public static void UseLanguage(SystemLanguage language) { }

    /// <summary>Empty for a key that there is not.</summary>
    public static string GetString(string key, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false)
    {
        var text = Dictionary.Instance.Find(key);
        if (replaceNewLineAndTabs) text = text.Replace("\\n", "\n", StringComparison.Ordinal).Replace("\\t", "\t", StringComparison.Ordinal);
        return textFormatting switch
        {
            TextFormatting.ForceLowerCase => text.ToLowerInvariant(),
            TextFormatting.ForceUpperCase => text.ToUpperInvariant(),
            TextFormatting.ForceTileCase => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(text.ToLowerInvariant()),
            _ => text,
        };
    }

    public static string GetString(string key, bool forceUppercase, bool replaceNewLineAndTabs = false) =>
        GetString(key, forceUppercase ? TextFormatting.ForceUpperCase : TextFormatting.None, replaceNewLineAndTabs);

    public static string GetString(string key, string newVal, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) =>
        GetString(key, [], [newVal], textFormatting, replaceNewLineAndTabs);

    public static string GetString(string key, string[] newVals, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) =>
        GetString(key, [], newVals, textFormatting, replaceNewLineAndTabs);

    /// <summary>The text with the new values in the places of the old ones; new ones without a place follow behind.</summary>
    public static string GetString(string key, string[] oldVals, string[] newVals, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false)
    {
        var text = GetString(key, textFormatting, replaceNewLineAndTabs);
        for (var i = 0; i < newVals.Length; i++)
            text = i < oldVals.Length ? text.Replace(oldVals[i], newVals[i], StringComparison.Ordinal) : $"{text} {newVals[i]}";
        return text;
    }

    public static string GetValidatedString(string key, bool replaceNewLineAndTabs = false) =>
        ValidateText(GetString(key, TextFormatting.None, replaceNewLineAndTabs));

    // One font has the letters of every language that there is.

    public static string ValidateText(string text) => text;

    public static void ValidateText(Text text, float defaultFontScale = 1, Font? mDefaultFont = null) { }

    public static void ValidateText(TextMesh text, float defaultFontScale = 1, Font? mDefaultFont = null) { }

    private sealed class Dictionary : Singleton<Dictionary>
    {
        private readonly Dictionary<string, string> texts = [];

        public Font? ForceFont { get; set; }

        public string Find(string key) => texts.GetValueOrDefault(key, "");

        protected override void Created()
        {
            // Of equal keys the first holds.
            foreach (var (key, text) in Load("Keys").Zip(Load(usedLanguage))) texts.TryAdd(key, text);
        }

        private static IEnumerable<string> Load(string name) => Resources.LoadAll<TextFile>("Translator")
            .Where(file => file.Name.EndsWith("Localization_" + name, StringComparison.Ordinal))
            .SelectMany(static file => file.Text.Split('\n'));
    }
}
