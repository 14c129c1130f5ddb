namespace Segno.Game;

/// <summary>Marks a part of the interface that makes room while lucky boxes are opened. It goes as its panel goes.</summary>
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
