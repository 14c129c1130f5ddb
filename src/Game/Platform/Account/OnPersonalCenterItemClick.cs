namespace Segno.Game;

/// <summary>After a press of the button, the next ad on the player's own page is skipped.</summary>
public sealed class OnPersonalCenterItemClick : Component
{
    /// <summary>
    /// The button on the same object, found at the start. If the content has already set a button, this component does not react to its clicks.
    /// </summary>
    [Authored] public Button? button;

    protected override void Start()
    {
        if (button != null) return;
        button = SceneObject.Get<Button>();
        if (button != null) Listen(button.Clicked, static () => AdsGameHelper.Instance.isClickedFromPersonalCenter = true);
    }
}
