namespace Segno.Game;

/// <summary>Shows an object only in some languages.</summary>
public sealed class LanguageActivatorScript : Component
{
    /// <summary>Language codes such as "FR". `Start` replaces them by the names of the languages.</summary>
    [Authored] public string[] languagesToActivate = [];
    [Authored] public SceneObject? toActivate;

    protected override void Start()
    {
        languagesToActivate = [.. languagesToActivate.Select(Translator.NameOf)];
        OnLanguageChanged(Translator.usedLanguage);
        Listen(Translator.LanguageChanged, OnLanguageChanged);
    }

    private void OnLanguageChanged(string language) => SetState(languagesToActivate.Contains(language));

    private void SetState(bool active)
    {
        if (toActivate != null) toActivate.IsActive = active;
    }
}
