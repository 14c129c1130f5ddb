namespace Segno.Game;

/// <summary>The page of the drops: how full the bar is, what it brings, how long there is, and how to get on faster.</summary>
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

    /// <summary>The drops of one video.</summary>
    public void AdIncrease() => Drops.Increase(DropsWaterGameController.GemsForVideo);

    public void OnCHButtonClick() => Drops.Buy();

    public void OnClickEnterLevel()
    {
        Drops.DropWaterEnterButtonClickEvents();
        if (EventLevel.OrNone() is not { LevelInAppName: var name }) return;
        PopupWindowController.SetReturnFlag();
        ActivityController.Instance.BackToMenu();
        MainPanel.Instance?.ShowLevel(name, false);
        // On the way from a result the menu itself has still to come.
        if (GameController.Instance.CurrentState == GameState.MENU && !LevelsButtonsController.CanPlay(name))
            GameController.Instance.ChangeState(GameState.LEVEL_UNLOCK);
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
        // A reward that was not taken the last time is offered again.
        Drops.GiftSwitch = true;
        RefreshDataUI();
    }

    // The time of the last stage may run out while the page is open.
    private void OnDataChanged()
    {
        if (Drops.IsOver) GameController.Instance.CloseState(GameState.DROP_WETER, true);
        else RefreshDataUI();
    }

    private void RefreshStage()
    {
        progressText.Content = $"{Drops.CurrentSpecialGemsCount}/{Drops.MaxSpecialGemsCount}";
        ShowStage();
        Drops.StartTime();
        time.IsActive = Drops.EndTime is not null;
        VedioButton.SceneObject.IsActive = Drops.HasRoom && Drops.WatchedVideos < DropsWaterGameController.VedioCount;
        coinButton.IsInteractable = Drops.HasRoom;
        coinButton.SceneObject.Find<TextTranslator>()?.SetKey(Drops.HasRoom ? "Two drops for 30 coins" : "Completed");
    }

    // The bar follows the count as the player watches, and opens the reward when it is full.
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
                // A new stage begins at nothing.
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
        Drops.OpenGift();
        Drops.DropWaterActivityFinalAwardEvents();
    }
}
