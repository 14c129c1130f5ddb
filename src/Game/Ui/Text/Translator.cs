using System.Globalization;
using System.Text.RegularExpressions;

namespace Segno.Game;

/// <summary>Changes to the letters of a text that is looked up.</summary>
public enum TextFormatting { None = 0, ForceLowerCase = 1, ForceUpperCase = 2, ForceTileCase = 3 }

/// <summary>
/// Finds the texts of the game by their keys, in the language in use. The keys stand in one file, a line each, and the texts of a language on
/// the same lines of another; where a language has none, the English one serves.
/// </summary>
public static partial class Translator
{
    private const string Translator_UsedLanguage = "Translator_UsedLanguage_DataName";
    private const string RightToLeftMark = "\u200F";
    private const string LeftToRightMark = "\u200E";

    /// <summary>The language that is now in use; the second comes when those who must act before the texts have done so.</summary>
    public static Signal<string> LanguageWillChange = new();

    /// <inheritdoc cref="LanguageWillChange"/>
    public static Signal<string> LanguageChanged = new();

    public static string usedLanguage => State.Instance.UsedLanguage;

    /// <summary>None for a language that has a name of its own only here.</summary>
    public static SystemLanguage? usedLanguageSL => Enum.TryParse<SystemLanguage>(usedLanguage, out var language) ? language : null;

    /// <summary>Whether the language in use is written from the right.</summary>
    public static bool rightToLeft => State.Instance.IsRightToLeft;

    /// <summary>A plus that stays to the left of its number in every language, as it does where a number stands alone.</summary>
    public static string Plus => rightToLeft ? RightToLeftMark + LeftToRightMark + "+" : "+";

    /// <summary>Reads the texts and chooses the language now instead of at the first question.</summary>
    public static void Init() => _ = State.Instance;

    /// <summary>A name such as "French", or an upper- or lower-case code such as "fr-CA". A language without texts gives English.</summary>
    public static void UseLanguage(string language)
    {
        if (InEnglish.Contains(language)) language = English;
        State.Instance.Use(NameOf(language));
        Preferences.SetString(Translator_UsedLanguage, usedLanguage);
        Font.Language = TagOf(usedLanguage);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(Font.Language);
        LanguageWillChange.Raise(usedLanguage);
        LanguageChanged.Raise(usedLanguage);
        TextTranslator.RefreshSizeForAllGroups();
    }

    public static void UseLanguage(SystemLanguage language) => UseLanguage(language.ToString());

    public static bool HasKey(string key) => key.Length > 0 && State.Instance.Keys.ContainsKey(key);

    /// <summary>Empty for a key that there is not.</summary>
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

    /// <summary>The text with the new values in the places of the old ones; new ones without a place follow behind.</summary>
    public static string GetString(string? key, string[] oldVals, string[] newVals,
        TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false)
    {
        var text = GetString(key, textFormatting, replaceNewLineAndTabs);
        for (var i = 0; i < newVals.Length; i++)
            text = i < oldVals.Length ? text.Replace(oldVals[i], newVals[i], StringComparison.Ordinal) : $"{text} {newVals[i]}";
        return text;
    }

    /// <summary>
    /// The text with numbers in the places "{0}", "{1}" and so on. Words that change with the number before them stand in brackets, a form for
    /// each kind of number that the language tells apart: "{0} [crown|crowns]", or, where the number itself is a word, "[one crown|{0} crowns]".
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

    /// <summary>A text that shows in the direction of its language wherever it is put.</summary>
    public static string GetValidatedString(string? key, bool replaceNewLineAndTabs = false) =>
        ValidateText(GetString(key, TextFormatting.None, replaceNewLineAndTabs));

    /// <summary>Turns what stands for line breaks and tabs in the files into these.</summary>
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
            // Of equal keys the first holds.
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
