namespace Segno.Game;

// Fonts follow the language: some scripts need one that has all their characters.
public sealed partial class Controller
{
    [Authored] public Font? normalFont { get; set; }

    /// <summary>Languages that the game has texts for; empty means all.</summary>
    [Authored] public List<string> SupportedLanguages { get; set; } = [];

    /// <summary>Languages that are written with the fallback font.</summary>
    [Authored] public List<string> ArialLanguages { get; set; } = [];

    private void ChooseStartLanguage()
    {
        Listen(Translator.LanguageWillChange, OnLanguageWillChange);
        var language = Translator.usedLanguage;
        if (SupportedLanguages.Count > 0 && !SupportedLanguages.Contains(language))
            Translator.UseLanguage(language.StartsWith("Chinese", StringComparison.Ordinal) && SupportedLanguages.Contains("ChineseSimplified") ? "ChineseSimplified" : "English");
        OnLanguageWillChange(Translator.usedLanguage);
    }

    private void OnLanguageWillChange(string language)
    {
        var font = ArialLanguages.Contains(language) ? Resources.Load<Font>("Arial.ttf") : normalFont;
        if (font is null) return;
        Translator.ForceFont = font;
        foreach (var text in SceneObjectUtils.FindComponentsInMainScene<Text>(includeInactive: true))
            if (text.SceneObject.Get<IgnoreDefaultFont>() == null) text.Font = font;
    }
}
