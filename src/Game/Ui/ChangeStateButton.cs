namespace Segno.Game;

/// <summary>Opens a state of the game, such as a tab of the bottom bar does.</summary>
public class ChangeStateButton : Component
{
    private const string IsShowTaskKey = "isShowTask";

    [Authored] public GameState stateToChange;

    public GameState StateToChange => stateToChange;

    [SceneCallable]
    public void Clicked()
    {
        ActivityController.Instance.RefreshActivityOrder();
        SendEvent();
        GameController.Instance.ChangeState(stateToChange);
        CheckdeLevelData();
    }

    public void SendEvent()
    {
        if (stateToChange == GameState.FREELEVE) EventsSender.ReportSongDiscount(4, 2);
    }

    /// <summary>Notes whether the level of the present activity has still to be won.</summary>
    public void CheckdeLevelData()
    {
        var activity = ActivityController.Instance;
        if (activity.needUnLockNeme == LevelInAppName.Spring) return;
        Preferences.SetString(IsShowTaskKey + activity.ThisAcitivityLog, (!LevelUnlockController.Instance.IsUnlockedPermanently(activity.needUnLockNeme)).ToString());
    }
}
