namespace Segno.Game;

/// <summary>Leads from the settings to the languages.</summary>
public sealed class OpenLanguagePanel : ButtonBase
{
    public void OnButtonClicked() => GameController.Instance.ChangeState(GameState.SET_LANGUAGE);

    protected override void Start()
    {
        if (SceneObject.Get<Button>() is { } button) button.Clicked += OnButtonClicked;
    }
}
