namespace Segno.Game;

/// <summary>Chooses a language and closes the screen.</summary>
public sealed class SetLanguageButton : Component
{
    /// <summary>A language code such as "FR", or the name of a language.</summary>
    [Authored] public string langName = "";

    public void OnButtonClicked()
    {
        Translator.UseLanguage(langName);
        GameController.Instance.Back();
    }

    protected override void Start()
    {
        if (SceneObject.Get<Button>() is { } button) button.Clicked += OnButtonClicked;
    }
}
