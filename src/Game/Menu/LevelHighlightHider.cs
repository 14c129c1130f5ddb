namespace Segno.Game;

/// <summary>Lets a panel of the menu step aside while a new level is presented.</summary>
public sealed class LevelHighlightHider : Component
{
    private UiAnimation? panel;

    public bool CanAddHider => panel.OrNone() is { IsShowed: true };

    public void HideNow() => panel!.HideNow();

    public void Show()
    {
        var delay = panel!.Delay;
        panel.Delay = 0;
        panel.Show();
        panel.Delay = delay;
    }

    protected override void Start() => panel = SceneObject.Get<UiAnimation>();
}
