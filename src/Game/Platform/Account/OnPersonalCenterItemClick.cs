namespace Segno.Game;

/// <summary>After a press of the button, the next ad on the player's own page is skipped.</summary>
public sealed class OnPersonalCenterItemClick : Component
{
    /// <summary>Set at the start to the button on the same object. If a button is already set, its clicks have no effect on ads.</summary>
    [Authored] public Button? button;

    protected override void Start()
    {
        if (button != null) return;
        button = SceneObject.Get<Button>();
        if (button != null) Listen(button.Clicked, static () => AdsGameHelper.Instance.isClickedFromPersonalCenter = true);
    }
}
