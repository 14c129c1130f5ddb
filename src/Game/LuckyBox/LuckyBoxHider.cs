namespace Segno.Game;

/// <summary>Hides the panel on its object while lucky boxes are opened. The panel moves with its own animation.</summary>
public sealed class LuckyBoxHider : Component
{
    private UiAnimation? panelAnimation;

    public void Show()
    {
        if (panelAnimation != null) panelAnimation.Show();
    }

    public void Hide()
    {
        if (panelAnimation != null) panelAnimation.Hide();
    }

    protected override void Start() => panelAnimation = SceneObject.Get<UiAnimation>();
}
