/*
 * Forwards presses of interface buttons to the controllers that do the work, and keeps no state of
 * its own. The result of several actions depends on the current `GameState`, the channel or the
 * login. Both login actions end in `OpenLogin`, which chooses the page.
 */
namespace Segno.Game;

/// <summary>Actions of the pause button, the settings, the exit dialog and the page for the sound offset.</summary>
public sealed class AndroidButton : Component
{
    [SceneCallable]
    public void SetPause()
    {
        // Outside GAMEPLAY, or without a current level, the press does nothing.
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY) LevelsController.INSTANCE.CurrentLevel.OrNull()?.PauseLevelIfStarted();
    }

    /// <summary>Returns to the menu.</summary>
    [SceneCallable]
    public void SetExit()
    {
        var channel = AdsPlaybackController.Instance;
        if (GameController.Instance.CurrentState != GameState.MENU) GameController.Instance.ChangeState(GameState.MENU);
        else if (channel.IsChannelCn() || channel.IsWendrupChannel()) channel.RequestExit();
    }

    [SceneCallable] public void ExitPanelYes() => App.Quit();

    [SceneCallable]
    public void ExitPanelNo()
    {
        // The flag is set before `Back`, so it is already in place when the state changes.
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    [SceneCallable] public void SynchroAdjustmentPanelPlay() => AudioCalibration.Instance?.PlayFromSyncPanel();

    [SceneCallable] public void SynchroAdjustmentPanelSwitchSync() => AudioCalibration.Instance?.SwitchAutoAdjustment();

    [SceneCallable] public void SynchroAdjustmentPanelChangeOffset(float change) => AudioCalibration.Instance?.ChangeCustomOffset(change);

    [SceneCallable] public void SettingsPanelGPGSAchievements() => PluginManager.ShowAchievements();

    [SceneCallable]
    public void SettingsPanelGPGSLogin()
    {
        if (AdsPlaybackController.Instance.IsWendrupChannel()) OpenLogin();
    }

    [SceneCallable]
    public void SettingsPanelLogin()
    {
        Log.Info("-------- OnClick SettingsPanelLogin = " + QVXSDKBindings.QVXSMSIsInitialize);
        OpenLogin();
    }

    private static void OpenLogin()
    {
        // Until the SDK is initialized, the press does nothing. After that, a logged-in player
        // gets LOGIN_OUT, and anyone else gets LOGIN_IN.
        if (QVXSDKBindings.QVXSMSIsInitialize) GameController.Instance.ChangeState(QVXSDKBindings.QVXSMSIsLogin() ? GameState.LOGIN_OUT : GameState.LOGIN_IN);
    }
}
