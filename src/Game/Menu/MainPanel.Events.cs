/*
 * Decides which event icons the menu shows, and which page or report follows once it has appeared.
 * `OnPanelShow` runs the refresh methods, and the end of the show animation runs
 * `ShowActivityPanel`, which serves a forced page first and otherwise goes on to the menu reports.
 * The button handlers open their pages through `GameController.ChangeState`. Icon fields can be
 * null, so the refresh methods check them before use.
 */
namespace Segno.Game;

// Opens events and activities from the menu.
public sealed partial class MainPanel
{
    public void refreshBanner()
    {
        RefreshLevelAchieventIocn();
        MoveToEndPoint(IconVerticalGroup);
        MoveToEndPoint(IconRightVerticalGroup);
    }

    public void RefreshLevelAchieventIocn()
    {
        if (SkinClownEnter == null) return;
        // Comparing with true makes a missing controller count as not unlocked, which hides the
        // icon.
        SkinClownEnter.IsActive = LineCustomizationController.Instance?.IsPermanentUnlocked(LineCustomizationNames.Jester) == true
            && LevelAchievementController.Instance.GetMedalTaskState(MedalType.SkinClown) != LevelAchTaskType.Complete;
    }

    /// <summary>Opens the page that an activity has requested, if any. Called when the menu has appeared.</summary>
    public void ShowActivityPanel()
    {
        var activity = ActivityController.Instance;
        if (activity.getBounceDialogType() == BoundleDialogType.FORCE_BOUNDLE_DIALOG)
        {
            var state = activity.getForceBounceGameState();
            if (state != GameState.NONE) GameController.Instance.ChangeState(state);
            // Clear the request, or the same page would open each time the menu appears. This exit
            // leaves `popupReported` unset, so the report waits for a later appearance.
            activity.setForceBounceDialog(BoundleDialogType.NONE_DIALOG, GameState.NONE);
            return;
        }

        if (SceneObject.IsActive) ActivityController.onFirstShowMainPage.Raise(activity.getBounceDialogType());
        activity.SetIsBoundleDialogValue(true);
        if (popupReported) return;
        popupReported = true;
        Report();
    }

    public void Report()
    {
        if (AnalyticsReporter.Instance.IsReady) ReportEntry();
        else AnalyticsReporter.Instance.SubscribeReady(ReportLate);
    }

    private void ReportLate()
    {
        // Unsubscribe first, so that another ready event cannot send the entry again.
        AnalyticsReporter.Instance.UnsubscribeReady(ReportLate);
        // The menu may have closed or been destroyed during the wait, and then there is no entry
        // to report.
        if (this != null && SceneObject.IsActiveInTree) ReportEntry();
    }

    private static void ReportEntry()
    {
        EventsSender.Report(ReportedMoment.MenuShown);
        // The stored flag outlasts this panel, so the first-entry report is sent once per set of
        // preferences, while `MenuShown` is sent on every call.
        if (Preferences.GetInt(FirstEnterReport, 0) != 0) return;
        Preferences.SetInt(FirstEnterReport, 1);
        EventsSender.Report(ReportedMoment.FirstMenuShown);
    }

    public void OnButtonTowerVideoGame()
    {
        if (TowerController.Instance.IsTowerOpen(TowerName.VGame)) GameController.Instance.ChangeState(GameState.TOWER_PANEL2, false);
    }

    public void OnOpenSkinClownPanel() => GameController.Instance.ChangeState(GameState.SKIN_CLOWN_PANEL, false);

    public void OpenInfiniteResurrePanel()
    {
        var activity = InfiniteResurreController.Instance;
        if (activity.IsFirstOpen) activity.SetFirstOpen(false);
        activity.ReportMainIconClick();
        activity.ReportFullIconClick();
        GameController.Instance.ChangeState(GameState.INFINITERESURRE_PANEL, false);
    }

    public void OnChestCollectBtnCallBack()
    {
        // Read once, so that the reported scene and the opened panel agree.
        var isFull = ChestCollectController.Instance.IsFull();
        EventsSender.CrownCollectReport(eAction.action_click, isFull ? eCrownCollectScene.scene_icon_f : eCrownCollectScene.scene_icon_uf);
        GameController.Instance.ChangeState(isFull ? GameState.CHESTCOLLECT_REWARD_PANEL : GameState.CHESTCOLLECT_PANEL);
    }

    private void RefreshEntrances()
    {
        if (IconVideoGameEntrance != null) IconVideoGameEntrance.IsActive = TowerController.Instance.IsTowerOpen(TowerName.VGame);
    }

    /// <summary>
    /// Runs when the menu shows and when the red dot changes, so a running activity reports its
    /// icons as shown on both occasions.
    /// </summary>
    private void RefreshInfiniteRevive()
    {
        if (InfiniteResurreObj == null) return;
        var activity = InfiniteResurreController.Instance;
        InfiniteResurreObj.IsActive = activity.IsRunning;
        if (activity.IsRunning)
        {
            activity.ReportMainIconShow();
            activity.ReportFullIconShow();
        }

        if (InfiniteResurreRedObj != null) InfiniteResurreRedObj.IsActive = activity is { IsRunning: true, ShowRedDot: true };
    }

    private void MoveToEndPoint(SceneObject? column)
    {
        // Takes over only the height; X and Z stay. Both positions are local, so the heights match
        // only if the parents are aligned.
        if (column != null && EndPoint != null) column.Transform.LocalPosition = column.Transform.LocalPosition with { Y = EndPoint.Transform.LocalPosition.Y };
    }
}
