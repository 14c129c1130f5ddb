using System.Collections.Frozen;

namespace Segno.Game;

// The names of languages and the codes that they go by.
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

    /// <summary>Language names by upper-case codes.</summary>
    public static FrozenDictionary<string, string> IsoCodeToLanguageName { get; } =
        CodesOfLanguages.SelectMany(static entry => entry.Codes, static (entry, code) => KeyValuePair.Create(code, entry.Language)).ToFrozenDictionary();

    /// <summary>The language that a code means; a name stays as it is.</summary>
    internal static string NameOf(string code) => IsoCodeToLanguageName.GetValueOrDefault(code.ToUpperInvariant(), code);

    /// <summary>A short lower-case code of the language in use; English for those that have none.</summary>
    public static string GetLanguage() => usedLanguage switch
    {
        ChineseSimplified => "zh_cn",
        ChineseTraditional => "zh_tw",
        Arabic => "ar",
        "French" or "German" or "Indonesian" or "Italian" or "Japanese" or "Korean" or "Portuguese" or "Russian" or "Spanish" or "Turkish" or "Ukrainian" =>
            TagOf(usedLanguage),
        _ => "en",
    };

    // Which form a number takes, of those that the language has.
    private static int FormOf(int count) => usedLanguage switch
    {
        "Russian" => (count % 10, count % 100) switch { (_, > 10 and < 20) => 2, (1, _) => 0, (2 or 3 or 4, _) => 1, _ => 2 },
        "French" => count < 2 ? 0 : 1,
        // One, two, a few, and many, which begin anew behind each hundred.
        Arabic => count switch { 1 => 0, 2 => 1, _ => count % 100 is >= 3 and <= 10 ? 2 : 3 },
        _ => count == 1 ? 0 : 1,
    };

    // An IETF tag. Of the Arabic regions this one has the digits that the game shows.
    private static string TagOf(string language) => language switch
    {
        Arabic => "ar-AE",
        Chinese => "zh-hans",
        _ => CodesOfLanguages.FirstOrDefault(entry => entry.Language == language).Codes?[0].ToLowerInvariant() ?? "en",
    };

    /// <summary>The name for a system's IETF tag such as "de-CH".</summary>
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
