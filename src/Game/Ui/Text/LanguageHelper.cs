namespace Segno.Game;

/// <summary>Shows a mark on a language button while the game uses the language of this button.</summary>
public sealed class LanguageHelper : Component
{
    [Authored] public SceneObject selected = null!;

    /// <summary>Texts that are not translated and only need a font with their characters.</summary>
    [Authored] public Text[] textsToValidate = [];

    private string? languageName;

    protected override void Awake()
    {
        if (SceneObject.Get<SetLanguageButton>() is { } button) languageName = Translator.NameOf(button.langName);
        OnLanguageChanged(Translator.usedLanguage);
        foreach (var text in textsToValidate) Translator.ValidateText(text);
        Listen(Translator.LanguageChanged, OnLanguageChanged);
    }

    private void OnLanguageChanged(string language) => selected.IsActive = language == languageName;
}
