namespace Segno.Game;

/// <summary>Points to the log-in until the player has been there, in the store that asks for one.</summary>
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
