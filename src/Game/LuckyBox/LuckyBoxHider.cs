namespace Segno.Game;

/// <summary>Hides a part of the interface while lucky boxes are opened, with the animation of that part.</summary>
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
