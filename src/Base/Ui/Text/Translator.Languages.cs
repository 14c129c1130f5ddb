using System.Collections.Frozen;

namespace Segno.Game;

// The names of the languages and their codes.
public static partial class Translator
{
    private const string English = nameof(SystemLanguage.English);
    private const string Arabic = nameof(SystemLanguage.Arabic);
    private const string Hebrew = nameof(SystemLanguage.Hebrew);
    private const string Chinese = nameof(SystemLanguage.Chinese);
    private const string ChineseSimplified = nameof(SystemLanguage.ChineseSimplified);
    private const string ChineseTraditional = nameof(SystemLanguage.ChineseTraditional);

    private static readonly FrozenSet<string> InEnglish = ["Danish", "Finnish", "Norwegian", "Swedish", "Turkish", "Vietnamese", "Malay", "Hindi"];

    private static readonly (string Language, string[] Codes)[] CodesOfLanguages =
    [
        (English, ["EN", "US", "EN-GB", "EN-AU", "EN-CA", "EN-IN"]),
        ("French", ["FR", "FR-CA"]),
        ("Spanish", ["ES", "ES-MX"]),
        ("Portuguese", ["PT"]),
        ("Portugese", ["PT-BR"]),
        ("Italian", ["IT"]),
        ("German", ["DE"]),
        (ChineseSimplified, ["ZH", "ZH-HANS", "ZH-HK"]),
        (ChineseTraditional, ["ZH-HANT"]),
        ("Dutch", ["NL"]),
        ("Japanese", ["JA"]),
        ("Korean", ["KO"]),
        ("Vietnamese", ["VI"]),
        ("Russian", ["RU"]),
        ("Swedish", ["SV"]),
        ("Danish", ["DA"]),
        ("Finnish", ["FI"]),
        ("Norwegian", ["NB"]),
        ("Turkish", ["TR"]),
        ("Greek", ["EL"]),
        ("Indonesian", ["ID"]),
        ("Malay", ["MS"]),
        ("Thai", ["TH"]),
        ("Hindi", ["HI"]),
        ("Hungarian", ["HU"]),
        ("Polish", ["PL"]),
        ("Czech", ["CS"]),
        ("Slovak", ["SK"]),
        ("Ukrainian", ["UK"]),
        ("Croatian", ["HR"]),
        ("Catalan", ["CA"]),
        ("Romanian", ["RO"]),
        (Hebrew, ["HE"]),
        (Arabic, ["SA"]),
    ];

    /// <summary>The language names by upper-case code.</summary>
    public static FrozenDictionary<string, string> IsoCodeToLanguageName { get; } =
        CodesOfLanguages.SelectMany(static entry => entry.Codes, static (entry, code) => KeyValuePair.Create(code, entry.Language)).ToFrozenDictionary();

    /// <summary>Returns the name of the language with this code. Any other text is returned unchanged.</summary>
    internal static string NameOf(string code) => IsoCodeToLanguageName.GetValueOrDefault(code.ToUpperInvariant(), code);

    /// <summary>
    /// Returns a lower-case code for the current language, such as "fr" or "zh_cn"; "en" for all languages that the method does not list.
    /// </summary>
    public static string GetLanguage() => usedLanguage switch
    {
        ChineseSimplified => "zh_cn",
        ChineseTraditional => "zh_tw",
        Arabic => "ar",
        "French" or "German" or "Indonesian" or "Italian" or "Japanese" or "Korean" or "Portuguese" or "Russian" or "Spanish" or "Turkish" or "Ukrainian" =>
            TagOf(usedLanguage),
        _ => "en",
    };

    // Returns the index of the plural form for a number in the current language.
    private static int FormOf(int count) => usedLanguage switch
    {
        "Russian" => (count % 10, count % 100) switch { (_, > 10 and < 20) => 2, (1, _) => 0, (2 or 3 or 4, _) => 1, _ => 2 },
        "French" => count < 2 ? 0 : 1,
        // The forms for one, two, a few and many. The rule for a few repeats after each hundred.
        Arabic => count switch { 1 => 0, 2 => 1, _ => count % 100 is >= 3 and <= 10 ? 2 : 3 },
        _ => count == 1 ? 0 : 1,
    };

    // Returns an IETF tag such as "de". The Arabic tag names the region AE, which uses the same digits as the game.
    private static string TagOf(string language) => language switch
    {
        Arabic => "ar-AE",
        Chinese => "zh-hans",
        _ => CodesOfLanguages.FirstOrDefault(entry => entry.Language == language).Codes?[0].ToLowerInvariant() ?? "en",
    };

    /// <summary>Returns the language name for an IETF tag of the system, such as "de-CH".</summary>
    internal static string LanguageOf(string tag)
    {
        var parts = tag.ToUpperInvariant().Split('-', '_');
        return parts[0] switch
        {
            "AR" => Arabic,
            "ZH" => parts.Any(static part => part is "HANT" or "TW" or "HK" or "MO") ? ChineseTraditional : ChineseSimplified,
            var code => IsoCodeToLanguageName.GetValueOrDefault(code, English),
        };
    }
}
