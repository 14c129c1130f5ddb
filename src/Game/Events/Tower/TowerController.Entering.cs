/*
 * Carries one request at a time from EnterLevel to LoadLevel, either directly or through a
 * download whose events, subscribed in Initialize, continue or cancel it. LoadLevel then goes back
 * to a menu that is close at hand and starts the level there, or changes to the menu behind a
 * fade. Meanwhile, IsLoading also keeps OnLevelUnloaded from ending the tower run.
 */
namespace Segno.Game;

// Opens a level that another screen has chosen. Leads through the menu, and downloads the level first if necessary.
public sealed partial class TowerController
{
    /// <summary>
    /// LENGTH means that no download is awaited; the download events are then ignored.
    /// </summary>
    private LevelInAppName pendingLevel = LevelInAppName.LENGTH;

    /// <summary>Whether a level is being opened. Meanwhile, <see cref="EnterLevel"/> opens no other level.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Can hold one song: the tower song that was loaded for the next run.</summary>
    public Stack<LevelInAppName> LevelStack { get; } = [];

    public void EnterTowerLevel(TowerName tower, int index)
    {
        // GetTowerLevel returns LENGTH for an unknown tower or an index outside 0 to 3. The ticket
        // is only checked here; OnLevelStarted takes it.
        if (GetTowerLevel(tower, index) is not LevelInAppName.LENGTH and var level && GetTicketCount(tower) > 0) EnterLevel(level, towerRun: true);
    }

    public void EnterLevel(LevelInAppName level, bool towerRun)
    {
        InTowerRun = towerRun;
        if (!towerRun) LevelStack.Clear();
        var isDownloaded = VZ_AssetBundleController.IsLevelDownloaded(level);
        Log.Info($"[TowerController] {level}, {nameof(IsLoading)}: {IsLoading}, downloaded: {isDownloaded}");
        if (IsLoading) return;
        IsLoading = true;
        if (isDownloaded) LoadLevel(level);
        else StartDownloadLevel(level);
    }

    private void StartDownloadLevel(LevelInAppName level)
    {
        pendingLevel = level;
        if (GameController.Instance.CurrentState == GameState.MENU) MainPanel.Instance?.ShowLevel(level, true);
        VZ_AssetBundleController.DownloadODR(false, level.ToString());
    }

    private void OnDownloadComplete(string name)
    {
        if (pendingLevel == LevelInAppName.LENGTH || !name.Equals(pendingLevel.ToString(), StringComparison.OrdinalIgnoreCase)) return;
        var level = pendingLevel;
        // Cleared before loading, so that a repeated event does not load the level twice.
        pendingLevel = LevelInAppName.LENGTH;
        LoadLevel(level);
    }

    private void OnDownloadFail()
    {
        // The failure events name no level, so any failure during the wait cancels the request.
        if (pendingLevel == LevelInAppName.LENGTH) return;
        pendingLevel = LevelInAppName.LENGTH;
        InTowerRun = IsLoading = false;
    }

    private void LoadLevel(LevelInAppName name)
    {
        if (InTowerRun)
        {
            LevelStack.Clear();
            LevelStack.Push(name);
            // Makes OnLevelStarted take a ticket for this song, after which it empties the stack.
            TicketSpent = false;
            Report(3);
        }

        var game = GameController.Instance;
        if (MainPanel.Instance is { } menu && (game.CurrentState == GameState.MENU || game.GetPreviousState() == GameState.MENU))
        {
            PopupWindowController.SetReturnFlag();
            if (game.CurrentState != GameState.MENU) game.Back();
            menu.ShowLevel(name, true);
            // IsLoading stays true until the routine has started the level in the next frame.
            Routine.RunForever(StartLevelRoutine());
            return;
        }

        if (LevelsController.INSTANCE.Level(name).OrNull() is not { } level)
        {
            IsLoading = false;
            return;
        }

        LevelUnlockController.Instance.ClearNewlyUnlocked();
        LevelsButtonsController.Instance?.ShowLevel(level);
        ActivityController.Instance.OLDLevelClear();
        LevelsController.INSTANCE.setJumpToLevel(true);
        ActivityController.Instance.SetIsBoundleDialogValue(false);
        FadeAnimator.Instance?.Show(level.MenuBackgroundInUI, OnFadeShown);
    }

    private void OnFadeShown()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
        FadeAnimator.Instance?.Hide();
        IsLoading = false;
    }

    private IEnumerator StartLevelRoutine()
    {
        yield return Wait.NextFrame;
        LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
        IsLoading = false;
    }

    // Ends the tower run, unless another song is already being opened.
    private void OnLevelUnloaded(LevelBase level)
    {
        TicketSpent = false;
        // A different song on the stack still waits for its start, so the run must go on. If Chaos
        // is on the stack when Autumn unloads, InTowerRun stays true. Once Chaos has started and
        // taken its ticket, the stack is empty, and unloading Chaos ends the run.
        if (IsLoading || LevelStack.TryPeek(out var next) && next != level.LevelInAppName) return;
        InTowerRun = false;
        LevelStack.Clear();
    }
}
