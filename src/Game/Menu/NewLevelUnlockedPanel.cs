/*
 * Picks the last newly unlocked level when the panel shows, and presents it through ShowLevel.
 * Both buttons end in FinishPanel, which clears the list of new levels and leaves the panel;
 * NextLevelPressed first moves the main panel to the level.
 */
namespace Segno.Game;

/// <summary>Shows a newly unlocked level.</summary>
public sealed partial class NewLevelUnlockedPanel : UiAnimation
{
    private LevelBase? shownLevel;

    [Authored] public Text LevelNameText = null!;
    [Authored] public EnableObjectOnLevel? enableObjectOnLevel;

    [SceneCallable]
    public void HomeButtonPressed()
    {
        Hide();
        FinishPanel();
    }

    [SceneCallable]
    public void NextLevelPressed()
    {
        Hide();
        // Must come before FinishPanel, which sets shownLevel to null.
        if (shownLevel.OrNull() is { } level) MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
        FinishPanel();
    }

    protected override void OnStarted()
    {
        Listen(OnShow, OnPanelShown);
        base.OnStarted();
    }

    private void OnPanelShown()
    {
        // The handler removes itself, so the level is picked on the first show only.
        OnShow.Remove(OnPanelShown);
        ActivityController.Instance.RefreshActivityOrder();
        shownLevel = LevelUnlockController.Instance.GetLastNewlyUnlockedLevel();
        if (shownLevel != null) ShowLevel(shownLevel);
    }

    private void FinishPanel()
    {
        shownLevel = null;
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        PopupWindowController.PopOpenPopup();
        GameController.Instance.Back();
    }
}
