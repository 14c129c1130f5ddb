namespace Segno.Game;

// Handles taps on the entry.
public sealed partial class LevelPreviewButton
{
    /// <summary>
    /// Handles a tap on the entry. If its level is not focused, scrolls to the level. Otherwise tries to start the level, which can
    /// open a page instead, such as the level's event, its price or the offer of energy.
    /// </summary>
    public void Clicked() => Tap(static () => GameController.Instance.ChangeState(GameState.LEVEL_UNLOCK));

    /// <summary>Like <see cref="Clicked"/>, but plays `LockAnimation` instead of opening the screen that unlocks the level.</summary>
    public void ReClicked() => Tap(() =>
    {
        if (LockAnimation != null) LockAnimation.Play("LockShakeRoation");
    });

    /// <summary>
    /// Starts the focused level without checking whether it is unlocked or whether there is energy. If the level of this entry is not downloaded,
    /// starts a download instead.
    /// </summary>
    [SceneCallable] public void OnPlayLevel() => PlayLevel(GameMode.GameMode_Normal);

    public void OnClickTryPlay()
    {
        if (LevelConfigController.Instance.GetConfig(currentLevelInAppName) is not { } config) return;
        if (!config.WatchVideo) LevelsController.INSTANCE.AseetBundleDetectJumpDespacitoScene(currentLevelInAppName);
        else if (watchVideoBtn != null) watchVideoBtn.WatchVideo();
    }

    public void OnClickEnterActivity()
    {
        if (Level == null) return;
        var id = Level.LevelInAppName;
        var towers = TowerController.Instance;
        if (id == LevelInAppName.Samurai && towers.IsTowerOpen(TowerName.Samurai) && towers.GetSamuraiPhase() != 1)
            GameController.Instance.ChangeState(GameState.TOWER_PANEL1, false);
        if (id == LevelInAppName.VideoGame && towers.IsTowerOpen(TowerName.VGame)) GameController.Instance.ChangeState(GameState.TOWER_PANEL2);
        if (IsAnniversary(Level)) GameController.Instance.ChangeState(GameState.Anniversary_3rd_Panel);
    }

    private void StartOrOfferEnergy() => StartOrOfferEnergy(GameMode.GameMode_Normal);

    private void StartOrOfferEnergy(GameMode mode)
    {
        if (EnergyController.Instance is { } energy && (energy.InfinityMode || energy.Energy > 0)) PlayLevel(mode);
        else GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);
    }

    private void PlayLevel(GameMode mode)
    {
        if (Level == null) return;
        if (VZ_AssetBundleController.IsLevelDownloaded(Level.LevelInAppName)) LevelsButtonsController.Instance?.StartLevel(mode);
        else VZ_AssetBundleController.DownloadODR(false, "");
    }

    private static bool IsAnniversary(LevelBase level) =>
        level.LevelInAppName == LevelInAppName.ThirdAnniversary && IsLocked(level) && AnniversaryEventController.Instance.IsOpen();

    private void Tap(Action onLocked)
    {
        if (Level.OrNull() is not { } level) return;
        UiSounds.Play(UiSound.Click);
        var isFocused = ReferenceEquals(LevelsButtonsController.FocusedLevel, level);
        if (!isFocused || level.LevelInAppName is LevelInAppName.ComingSoon or LevelInAppName.ScoreMode)
        {
            MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
        }
        else
        {
            if (OpenEvent(level)) return;
            if (IsLocked(level) && !ActivitySongBtn.IsActive) onLocked();
            else StartOrOfferEnergy();
        }

        ClickedEvent.Raise(level);
    }

    // Opens the page of the level's event, if it is available now. Returns false if the level belongs to no open event.
    private static bool OpenEvent(LevelBase level)
    {
        var activity = ActivityController.Instance;
        var game = GameController.Instance;
        if (activity.getActivityType() == SpecialEventType.NEWFADED_ACTIVITY && activity.needUnLockNeme == level.LevelInAppName
            && ActivityController.TaskSwitching && IsLocked(level))
        {
            game.ChangeState(GameState.NEW_FADED);
            return true;
        }

        switch (TowerController.Instance.GetTowerOfLevel(level.LevelInAppName))
        {
            case TowerName.VGame:
                game.ChangeState(GameState.TOWER_PANEL2);
                return true;
            case TowerName.Samurai:
                if (TowerController.Instance.GetSamuraiPhase() != 1) game.ChangeState(GameState.TOWER_PANEL1, false);
                return true;
        }

        if (!IsAnniversary(level)) return false;
        game.ChangeState(GameState.Anniversary_3rd_Panel);
        return true;
    }
}
