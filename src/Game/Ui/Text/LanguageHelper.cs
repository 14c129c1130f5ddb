namespace Segno.Game;

/// <summary>Marks the language in use among the buttons of all.</summary>
public sealed class LanguageHelper : Component
{
    [Authored] public SceneObject selected = null!;

    /// <summary>Texts that stay as they are and only need a font that has their characters.</summary>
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
