namespace Segno.Game;

/// <summary>Marks a part of the interface that is hidden while lucky boxes are opened. It uses the animation of its panel.</summary>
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
