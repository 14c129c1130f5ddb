namespace Segno.Game;

/// <summary>Shows an object in some languages only.</summary>
public sealed class LanguageActivatorScript : Component
{
    /// <summary>Codes such as "FR"; from the start on the names of the languages.</summary>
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
