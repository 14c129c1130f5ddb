namespace Segno.Game;

/// <summary>Prevents the ad in the settings once if the player comes from a button of the player's own page.</summary>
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
