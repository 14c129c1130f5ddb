namespace Segno.Game;

/// <summary>The hub of the activities around songs; none runs.</summary>
public sealed partial class ActivityController : Singleton<ActivityController>
{
    /// <summary>Raised when the menu has come up, with the dialog that is due.</summary>
    public static Signal<BoundleDialogType> onFirstShowMainPage = new();

    public int VersionIterationID => 15;

    /// <summary>Ends the keys that belong to the present activity.</summary>
    public string ThisAcitivityLog => "15";

    public LevelInAppName needUnLockNeme => LevelInAppName.LENGTH;

    /// <summary>The skin that the present activity gives; the plain line for none.</summary>
    public LineCustomizationNames needUnlockLine => LineCustomizationNames.Line;
    public LevelInAppName OLDInAppName => LevelInAppName.LENGTH;

    /// <summary>The player comes from the award page of the song event; whoever leaves out an offer for it clears it.</summary>
    public bool EndPlaneBannerActivity { get; set; }

    public SpecialEventType getActivityType() => SpecialEventType.NONE;
    public bool IsShowAd(LevelInAppName level) => false;
    public BoundleDialogType getBounceDialogType() => BoundleDialogType.NONE_DIALOG;

    /// <summary>The new level that the menu's dialog speaks of.</summary>
    public LevelInAppName getBoundleLevelName() => LevelInAppName.ComingSoon;
    public GameState getForceBounceGameState() => GameState.NONE;

    public void RefreshActivityOrder() { }
    public void setActivityFirst(bool value) { }
    public void SetIsBoundleDialogValue(bool value) { }
    public void setForceBounceDialog(BoundleDialogType type, GameState state) { }
    public void ShowOLDLevels() { }
    public void OLDLevelClear() { }
    public bool BackToMenu() => true;
}
