namespace Segno.Game;

/// <summary>A player who comes from a button of his own page is spared the ad that would follow.</summary>
public sealed class OnPersonalCenterItemClick : Component
{
    /// <summary>Set by the content, it is left alone.</summary>
    [Authored] public Button? button;

    protected override void Start()
    {
        if (button != null) return;
        button = SceneObject.Get<Button>();
        if (button != null) Listen(button.Clicked, static () => AdsGameHelper.Instance.isClickedFromPersonalCenter = true);
    }
}
