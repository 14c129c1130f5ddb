namespace Segno.Game;

/// <summary>Chooses a language and leaves the screen.</summary>
public sealed class SetLanguageButton : Component
{
    /// <summary>A code such as "FR", or a name.</summary>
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
