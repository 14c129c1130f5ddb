namespace Segno.Game;

/// <summary>The page of the drops event: shows the progress bar, the rewards, the remaining time and ways to get more drops.</summary>
public sealed partial class DropWeaterPanel : UiAnimation
{
    private const float FillSeconds = 1;

    private bool isFilling;

    public static DropWeaterPanel? Instances => SceneSingleton<DropWeaterPanel>.Instance;

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    private static LevelBase? EventLevel => LevelsController.INSTANCE.Level(DropsWaterGameController.RewardLevelNeme);

    private static float Target => (float)Drops.CurrentSpecialGemsCount / Drops.MaxSpecialGemsCount;

    public void WatchVedio() => VedioButton.WatchVideo();

    public void VedioSucessEvent() => Drops.AddForVideo();

    /// <summary>Adds the drops that the player gets for watching a video.</summary>
    public void AdIncrease() => Drops.Increase(DropsWaterGameController.GemsForVideo);

    public void OnCHButtonClick() => Drops.Buy();

    /// <summary>Goes to the event's level. If the level is locked, shows how to unlock it.</summary>
    public void OnClickEnterLevel()
    {
        Drops.DropWaterEnterButtonClickEvents();
        if (EventLevel.OrNull() is not { LevelInAppName: var name }) return;
        var isOpen = LevelsButtonsController.CanPlay(name);
        PopupWindowController.SetReturnFlag();
        // If the level is downloaded, it starts when the menu opens.
        if (isOpen) LevelsController.INSTANCE.AseetBundleDetectJumpScene(name, true);
        ActivityController.Instance.BackToMenu();
        if (isOpen) return;
        MainPanel.Instance?.ShowLevel(name, false);
        if (GameController.Instance.CurrentState == GameState.MENU) GameController.Instance.ChangeState(GameState.LEVEL_UNLOCK);
        // If the player did not come from the menu, the menu is not open yet. The page for unlocking then opens together with the menu.
        else ActivityController.Instance.setForceBounceDialog(BoundleDialogType.FORCE_BOUNDLE_DIALOG, GameState.LEVEL_UNLOCK);
    }

    public void HidePanel()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    public void RefreshDataUI()
    {
        RefreshStage();
        Fill();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SceneSingleton<DropWeaterPanel>.Register(this);
        Listen(Drops.RefreshDataUIEvent, OnDataChanged);
        Drops.DropWaterActivityPopEvents();
        Drops.DropWaterVedioReceiveShowEvents();
        Drops.DropWaterEnterButtonShowEvents();
        RefreshDataUI();
    }

    // Updates the page, or closes it if no stage is left.
    private void OnDataChanged()
    {
        if (Drops.IsOver) GameController.Instance.CloseState(GameState.DROP_WETER, true);
        else RefreshDataUI();
    }

    private void RefreshStage()
    {
        progressText.Content = $"{Drops.CurrentSpecialGemsCount}";
        ShowStage();
        // A full bar needs no time limit, because its reward stays available.
        if (Drops.HasRoom) Drops.StartTime();
        time.IsActive = Drops.EndTime is not null;
        VedioButton.SceneObject.IsActive = Drops.HasRoom && Drops.WatchedVideos < DropsWaterGameController.VedioCount;
        coinButton.IsInteractable = Drops.HasRoom;
        coinButton.SceneObject.Find<TextTranslator>()?.SetKey(Drops.HasRoom ? "Two drops for 30 coins" : "Completed");
    }

    // Moves the bar to the current count, and opens the reward when the bar is full.
    private void Fill()
    {
        if (isFilling) return;
        isFilling = true;
        Run(Steps());

        IEnumerator Steps()
        {
            while (Drops.CurrentSpecialGemsPercentage != Target)
            {
                yield return Wait.NextFrame;
                var step = Clock.RealFrameTime / FillSeconds;
                // If the count is lower than the bar, the bar jumps to the count without an animation.
                Drops.CurrentSpecialGemsPercentage = Target < Drops.CurrentSpecialGemsPercentage
                    ? Target
                    : Math.Min(Drops.CurrentSpecialGemsPercentage + step, Target);
                progressBar.Share = Drops.CurrentSpecialGemsPercentage;
            }

            isFilling = false;
            Drops.IsFillPending = false;
            TryOpenFinalAward();
        }
    }

    private void TryOpenFinalAward()
    {
        if (Drops.CurrentSpecialGemsPercentage != 1 || !Drops.GiftSwitch) return;
        Drops.GiftSwitch = false;
        // A full bar needs no time limit.
        Drops.StopTime();
        Drops.OpenGift();
        Drops.DropWaterActivityFinalAwardEvents();
    }
}
