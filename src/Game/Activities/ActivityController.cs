namespace Segno.Game;

/// <summary>The hub of the activities around songs; none runs.</summary>
public sealed class ActivityController : Component
{
    /// <summary>Raised when the menu has come up, with the dialog that is due.</summary>
    public static Signal<BoundleDialogType> onFirstShowMainPage = new();

    // Callers count on it in every scene; its answers need no place there.
    public static ActivityController Instance { get; } = new();

    /// <summary>Runs after which a player meets the activities.</summary>
    public static int GamePlateNumber { get => Settings.Instance.GamePlateNumber; set => Settings.Instance.GamePlateNumber = value; }
    public int VersionIterationID => 15;

    /// <summary>Ends the keys that belong to the present activity.</summary>
    public string ThisAcitivityLog => "15";

    public LevelInAppName needUnLockNeme => LevelInAppName.LENGTH;
    public LevelInAppName OLDInAppName => LevelInAppName.LENGTH;
    public bool TaskSwitching => false;
    public bool EndPlaneBannerActivity => false;

    public int GetPlateNumber() => 0;
    public string GetRemoteSongLevelName() => "";
    public SpecialEventType getActivityType() => SpecialEventType.NONE;
    public bool IsShowAd(LevelInAppName level) => false;
    public BoundleDialogType getBounceDialogType() => BoundleDialogType.NONE_DIALOG;
    public GameState getForceBounceGameState() => GameState.NONE;

    public void AddPlateNumber(int count) { }
    public void RefreshActivityOrder() { }
    public void setActivityFirst(bool value) { }
    public void SetIsBoundleDialogValue(bool value) { }
    public void setForceBounceDialog(BoundleDialogType type, GameState state) { }
    public void ShowOLDLevels() { }
    public void OLDLevelClear() { }
    public bool BackToMenu() => true;

    private sealed class Settings : Singleton<Settings>
    {
        public int GamePlateNumber = 15;
    }
}
