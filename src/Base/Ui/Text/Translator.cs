using System.Globalization;
using System.Text.RegularExpressions;

namespace Segno.Game;

/// <summary>How the letters of a text are changed when it is looked up.</summary>
public enum TextFormatting { None = 0, ForceLowerCase = 1, ForceUpperCase = 2, ForceTileCase = 3 }

/// <summary>
/// Finds the texts of the game by their keys, in the current language. One file contains the keys, one per line; the file of each language contains
/// the texts on the same lines. Missing texts are replaced by the English ones.
/// </summary>
public static partial class Translator
{
    private const string Translator_UsedLanguage = "Translator_UsedLanguage_DataName";
    private const string RightToLeftMark = "\u200F";
    private const string LeftToRightMark = "\u200E";

    /// <summary>
    /// Raised after the language has been set, but before <see cref="LanguageChanged"/>. The argument is the name of the language.
    /// </summary>
    public static Signal<string> LanguageWillChange = new();

    /// <summary>
    /// Raised after the language has been set, when all listeners of <see cref="LanguageWillChange"/> have run. The argument is the name of the
    /// language.
    /// </summary>
    public static Signal<string> LanguageChanged = new();

    /// <summary>Raised when all texts have changed to the new language.</summary>
    public static Signal LanguageShown = new();

    public static string usedLanguage => State.Instance.UsedLanguage;

    /// <summary>The current language as a member of the enumeration; null for languages that the enumeration lacks.</summary>
    public static SystemLanguage? usedLanguageSL => Enum.TryParse<SystemLanguage>(usedLanguage, out var language) ? language : null;

    /// <summary>Whether the current language is written from right to left.</summary>
    public static bool rightToLeft => State.Instance.IsRightToLeft;

    /// <summary>A plus sign that stays to the left of its number in every language.</summary>
    public static string Plus => rightToLeft ? RightToLeftMark + LeftToRightMark + "+" : "+";

    /// <summary>Loads the texts and chooses the language now instead of at the first access.</summary>
    public static void Init() => _ = State.Instance;

    /// <summary>
    /// Changes the language. Accepts a name such as "French", or a code such as "fr-CA" in upper or lower case. If the language has no texts, the
    /// game uses English.
    /// </summary>
    public static void UseLanguage(string language)
    {
        if (InEnglish.Contains(language)) language = English;
        State.Instance.Use(NameOf(language));
        Preferences.SetString(Translator_UsedLanguage, usedLanguage);
        Font.Language = TagOf(usedLanguage);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(Font.Language);
        LanguageWillChange.Raise(usedLanguage);
        LanguageChanged.Raise(usedLanguage);
        LanguageShown.Raise();
    }

    public static void UseLanguage(SystemLanguage language) => UseLanguage(language.ToString());

    public static bool HasKey(string key) => key.Length > 0 && State.Instance.Keys.ContainsKey(key);

    /// <summary>Returns the text of a key; empty for an unknown key.</summary>
    public static string GetString(string? key, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false)
    {
        var text = State.Instance.Find(key);
        if (replaceNewLineAndTabs) text = BreakLines(text);
        return textFormatting switch
        {
            TextFormatting.ForceLowerCase => text.ToLowerInvariant(),
            TextFormatting.ForceUpperCase => text.ToUpperInvariant(),
            TextFormatting.ForceTileCase => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(text.ToLowerInvariant()),
            _ => text,
        };
    }

    public static string GetString(string? key, bool forceUppercase, bool replaceNewLineAndTabs = false) =>
        GetString(key, forceUppercase ? TextFormatting.ForceUpperCase : TextFormatting.None, replaceNewLineAndTabs);

    public static string GetString(string? key, string newVal, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) =>
        GetString(key, [], [newVal], textFormatting, replaceNewLineAndTabs);

    public static string GetString(string? key, string[] newVals, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) =>
        GetString(key, [], newVals, textFormatting, replaceNewLineAndTabs);

    /// <summary>Returns the text with `oldVals` replaced by `newVals`. New values without an old value are appended.</summary>
    public static string GetString(string? key, string[] oldVals, string[] newVals,
        TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false)
    {
        var text = GetString(key, textFormatting, replaceNewLineAndTabs);
        for (var i = 0; i < newVals.Length; i++)
            text = i < oldVals.Length ? text.Replace(oldVals[i], newVals[i], StringComparison.Ordinal) : $"{text} {newVals[i]}";
        return text;
    }

    /// <summary>
    /// Returns the text with numbers in place of "{0}", "{1}" and so on. Brackets contain the plural forms of a word, one for each form of the
    /// language: "{0} [crown|crowns]". If the number itself is a word: "[one crown|{0} crowns]".
    /// </summary>
    public static string GetCounted(string? key, params int[] counts)
    {
        var count = counts[0];
        return Fill(GetString(key));

        string Fill(string text) => PlaceOrForms().Replace(text, match =>
        {
            if (match.Value[0] == '[')
            {
                var forms = match.Value[1..^1].Split('|');
                return Fill(forms[Math.Min(FormOf(count), forms.Length - 1)]);
            }

            var place = match.Value[1] - '0';
            return place < counts.Length ? (count = counts[place]).ToString(CultureInfo.CurrentCulture) : match.Value;
        });
    }

    /// <summary>Returns the text of a key, as changed by <see cref="ValidateText(string)"/>.</summary>
    public static string GetValidatedString(string? key, bool replaceNewLineAndTabs = false) =>
        ValidateText(GetString(key, TextFormatting.None, replaceNewLineAndTabs));

    /// <summary>Replaces the escape sequences for line breaks and tabs.</summary>
    internal static string BreakLines(string text) => text.Replace("\\n", "\n", StringComparison.Ordinal).Replace("\\t", "\t", StringComparison.Ordinal);

    [GeneratedRegex(@"\{\d\}|\[[^\]]*\]")]
    private static partial Regex PlaceOrForms();

    private sealed class State : Singleton<State>
    {
        private string[] defaultDict = [];
        private string[] dict = [];

        public string UsedLanguage { get; private set; } = English;
        public bool IsRightToLeft { get; private set; }
        public Dictionary<string, int> Keys { get; } = [];
        public IReadOnlyList<string> Texts => dict;
        public FontChoice Fonts { get; } = new();

        public string Find(string? key) => key is not null && Keys.TryGetValue(key, out var line)
            ? dict.ElementAtOrDefault(line) is { Length: > 0 } text ? text : defaultDict.ElementAtOrDefault(line) ?? ""
            : "";

        public void Use(string language)
        {
            var found = LoadDictionary(language) ?? (language == Chinese ? LoadDictionary(ChineseSimplified) : null);
            dict = found ?? defaultDict;
            UsedLanguage = found is null ? English : language;
            IsRightToLeft = found is not null && language is Arabic or Hebrew;
        }

        protected override void Created()
        {
            // If a key occurs twice, the first one applies.
            foreach (var (line, key) in (LoadDictionary("Keys") ?? []).Index()) Keys.TryAdd(key, line);
            defaultDict = LoadDictionary(English) ?? [];
            UseLanguage(Preferences.Has(Translator_UsedLanguage) ? Preferences.GetString(Translator_UsedLanguage) : LanguageOf(App.Language));
        }

        private static string[]? LoadDictionary(string name)
        {
            var files = Resources.LoadAll<TextFile>("Translator").Where(file => file.Name.EndsWith("Localization_" + name, StringComparison.Ordinal)).ToArray();
            return files.Length == 0 ? null : [.. files.SelectMany(static file => file.Text.Split('\n'))];
        }
    }
}
