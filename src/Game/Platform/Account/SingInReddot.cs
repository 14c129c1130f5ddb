namespace Segno.Game;

/// <summary>Shows a red dot on the log-in button until the player presses the button. Works only in the store that requires a log-in.</summary>
public sealed class SingInReddot : Component
{
    private const string saveLogName = "LogClickReddot";

    [Authored] public SceneObject? RedDot;

    [SceneCallable]
    public void ButtonClick()
    {
        if (RedDot == null || !AdsPlaybackController.Instance.IsWendrupChannel()) return;
        Preferences.SetInt(saveLogName, 1);
        RedDot.IsActive = false;
    }

    protected override void Start()
    {
        if (RedDot != null && AdsPlaybackController.Instance.IsWendrupChannel()) RedDot.IsActive = Preferences.GetInt(saveLogName) != 1;
    }
}
