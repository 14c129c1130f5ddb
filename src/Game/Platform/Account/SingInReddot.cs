namespace Segno.Game;

/// <summary>A red dot on the log-in until the player has opened it. Used only in the store that requires a log-in.</summary>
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
