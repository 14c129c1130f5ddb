namespace Segno.Game;

/// <summary>A button that opens the heart screen. It works only if the game uses hearts.</summary>
public sealed class HeartsButton : ChangeStateButton
{
    [Authored] public SceneObject? buttonContent;

    protected override void OnEnable()
    {
        var isOn = HeartsController.Instance.IsHeartsMode;
        if (SceneObject.Get<Button>() is { } button) button.IsEnabled = isOn;
        if (SceneObject.Get<LayoutElement>() is { } place) place.IsIgnored = !isOn;
        if (buttonContent != null) buttonContent.IsActive = isOn;
    }
}
