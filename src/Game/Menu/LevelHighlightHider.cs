/*
 * Hides and shows the `UiAnimation` on the same object, which `Start` must have found before
 * `HideNow`, `Show` or `Hide` is called.
 */
namespace Segno.Game;

/// <summary>Hides a panel of the menu while a new level is presented.</summary>
public sealed class LevelHighlightHider : Component
{
    private UiAnimation? panel;

    public bool CanAddHider => panel.OrNull() is { IsShowed: true };

    public void HideNow() => panel!.HideNow();

    public void Show() => AtOnce(static panel => panel.Show());

    public void Hide() => AtOnce(static panel => panel.Hide());

    protected override void Start() => panel = SceneObject.Get<UiAnimation>();

    private void AtOnce(Action<UiAnimation> call)
    {
        // The delay is zero only during the call; afterwards the panel's own value applies again.
        var delay = panel!.Delay;
        panel.Delay = 0;
        call(panel);
        panel.Delay = delay;
    }
}
