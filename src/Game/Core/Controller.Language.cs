namespace Segno.Game;

// Chooses the language at the start of the game, and the font for each language.
public sealed partial class Controller
{
    [Authored] public Font? normalFont { get; set; }

    /// <summary>The languages of the game; empty means all.</summary>
    [Authored] public List<SystemLanguage> SupportedLanguages { get; set; } = [];

    /// <summary>The languages for which "Arial.ttf" is the default font.</summary>
    [Authored] public List<SystemLanguage> ArialLanguages { get; set; } = [];

    private void ChooseStartLanguage()
    {
        Listen(Translator.LanguageWillChange, OnLanguageWillChange);
        var language = Translator.usedLanguageSL ?? SystemLanguage.English;
        if (language == SystemLanguage.Chinese && SupportedLanguages.Contains(SystemLanguage.ChineseSimplified))
            Translator.UseLanguage(SystemLanguage.ChineseSimplified);
        else if (SupportedLanguages.Count > 0 && !SupportedLanguages.Contains(language))
            Translator.UseLanguage(SystemLanguage.English);

        OnLanguageWillChange(Translator.usedLanguage);
    }

    private void OnLanguageWillChange(string language)
    {
        var isArial = Enum.TryParse<SystemLanguage>(language, out var known) && ArialLanguages.Contains(known);
        if ((isArial ? Resources.Load<Font>("Arial.ttf") : normalFont) is not { } font) return;
        // Interface objects that are created later use the default font.
        Translator.ForceFont = Font.Default = font;
        foreach (var text in SceneObjectUtils.FindComponentsInMainScene<Text>(includeInactive: true))
            if (text.SceneObject.Get<IgnoreDefaultFont>() == null) text.Font = font;
    }
}
