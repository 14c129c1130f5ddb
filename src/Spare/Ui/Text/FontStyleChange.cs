namespace Segno.Game;

/// <summary>Makes the text on the same object bold, except in some languages. Takes effect only after the first change of the language.</summary>
public sealed class FontStyleChange : Component
{
    [Authored] public List<SystemLanguage> NormalLanguages = [];

    protected override void Awake() => Listen(Translator.LanguageChanged, OnLanguageChanged);

    private void OnLanguageChanged(string language)
    {
        if (SceneObject.Get<Text>() is { } uiText) uiText.IsBold = !(Enum.TryParse<SystemLanguage>(language, out var known) && NormalLanguages.Contains(known));
    }
}
