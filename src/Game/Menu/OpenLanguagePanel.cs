namespace Segno.Game;

/// <summary>Opens the list of languages from the settings.</summary>
public sealed class OpenLanguagePanel : ButtonBase
{
    public void OnButtonClicked() => GameController.Instance.ChangeState(GameState.SET_LANGUAGE);

    protected override void Start()
    {
        if (SceneObject.Get<Button>() is { } button) button.Clicked += OnButtonClicked;
    }
}
