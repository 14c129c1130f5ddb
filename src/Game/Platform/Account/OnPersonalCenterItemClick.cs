namespace Segno.Game;

/// <summary>Remembers a press of the button, so that an ad on the player's own page can be skipped.</summary>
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
