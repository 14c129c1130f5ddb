/*
 * Calls the managers at fixed points in the life of the controller, with one method for each
 * point. Awake runs InitializeManagers after the steps for QVX and the translator, and Start runs
 * StartManagers after its own steps. OnEnable, Update, OnDisable and OnDestroy lead to the
 * remaining methods. RunSteps executes a list from top to bottom and logs a step that throws, so
 * the later steps still run. TickManagers makes its calls directly, without this protection.
 */
namespace Segno.Game;

// Starts, updates and ends the managers, such as those of advertisements, rewards and the shop.
public sealed partial class Controller
{
    /// <summary>
    /// Each lambda reads Instance only when its step runs, so an exception while a manager is being
    /// obtained is caught and logged too. Some managers continue later: SpecialGemsController and
    /// SpecialGiftController get Init in OnPlatformReady after Inits here, and
    /// EnergyRestoreNewController gets Initialize3 in StartManagers after Initialize2.
    /// OnPlatformReady also calls TowerController.Initialize a second time.
    /// </summary>
    private static void InitializeManagers() => RunSteps(
        () => PopupGameStates.Instance.Fill(),
        () => InfiniteResurreController.Instance.Initialize(),
        () => RewardAnimController.Instance.Initialize(),
        () => LevelConfigController.Instance.Initialize(),
        () => SkinShopController.Instance.Initialize(),
        () => ResurrectionPointsModel.Instance.Initialize(),
        () => RotaryUIGroupController.Instance.Initialize(),
        () => PopupWindowController.Instance.Initialize(),
        () => ProgressNotice.Instance.Initialize(),
        () => ScoreModeController.Instance.Initialize(),
        () => LuckyBoxLotteryManager.Instance.Initialize(),
        () => AdsIconShowController.Instance.Init(),
        () => AdsPlaybackController.Instance.Initialize(),
        () => CloudMessageNotice.Instance.Initialize(),
        () => PushOpenReporter.Instance.Initialize(),
        () => LevelStartHintRescueModel.Instance.Initialize(),
        () => AchievementManager.Instance.Setup(),
        () => AdsGameHelper.Instance.Init(),
        () => SocialFollowController.Instance.Initialize(),
        () => AnalyticsReporter.Instance.Initialize(),
        () => AdsControllerSettings.Instance.Init(),
        () => RescuePanelLocator.Instance.Setup(),
        () => RemoteSocialButtonsController.Instance.Inits(),
        () => PlatformQualityParams.Instance.Initialize(),
        () => ChestCollectController.Instance.Initialize(),
        () => SpecialGemsController.Instance.Inits(),
        () => SpecialGiftController.Instance.Inits(),
        () => CoinsController.Instance.Init(),
        () => EnergyRestoreNewController.Instance.Initialize2(),
        () => ShareController.Instance.Initialize(),
        () => DropsWaterGameController.Instance.Inits(),
        () => SafeAreaController.Instance.Inits(),
        () => ShareImageDownloader.Instance.Initialize(),
        () => TowerController.Instance.Initialize(),
        () => GoldSalesPromotionController.Instance.Initialize(),
        () => TaskController.Instance.Init(),
        () => AnniversaryEventController.Instance.Prepare(),
        () => HatSelectionModel.Instance.Prepare(),
        () => MusicNoteActivityManager.Instance.Prepare(),
        () => LevelPassRewardController.Instance.Initialize());

    /// <summary>
    /// Comes last in Start, when the steps that queue the new-level prompt, attach the listeners
    /// and choose the language have already been tried.
    /// </summary>
    private static void StartManagers() => RunSteps(
        () => PopupWindowController.Instance.OnStart(),
        () => AdsIconShowController.Instance.OnStartCall(),
        () => PushOpenReporter.Instance.OnStart(),
        () => LevelStartHintRescueModel.Instance.OnStart(),
        () => SocialFollowController.Instance.OnStart(),
        () => AnalyticsReporter.Instance.HookPause(),
        () => RescuePanelLocator.Instance.OnStart(),
        () => ChestCollectController.Instance.OnStart(),
        () => CoinsController.Instance.OnStartCall(),
        () => EnergyRestoreNewController.Instance.Initialize3(),
        () => ShareImageDownloader.Instance.OnStart(),
        () => GameConsts.Instance.OnStartCall(),
        () => PlatformActivationRunner.Instance.OnStart(),
        () => MenuColorSetAnimator.Instance.OnStart());

    /// <summary>
    /// An exception from one of these calls leaves the method, so the managers after it miss that
    /// update.
    /// </summary>
    private static void TickManagers()
    {
        HeartsController.Instance.Tick();
        EnergyRestoreNewController.Instance.Tick();
        DropsWaterGameController.Instance.OnUpdateCall();
        GoldSalesPromotionController.Instance.Tick();
    }

    /// <summary>
    /// Runs from OnEnable, so both calls repeat if the controller is enabled again. Only
    /// DropsWaterGameController has a counterpart in DisableManagers.
    /// </summary>
    private static void EnableManagers() => RunSteps(
        () => SkinShopController.Instance.OpenShop(),
        () => DropsWaterGameController.Instance.OnEnableCall());

    private static void DisableManagers() => RunSteps(
        () => DropsWaterGameController.Instance.OnDisableCall());

    /// <summary>
    /// OnDestroy calls GameController.NotifyDestroyed first. The listeners of Destroyed have
    /// therefore been called before these steps, and ChangeState now ignores states that are not
    /// notify-only.
    /// </summary>
    private static void ShutdownManagers() => RunSteps(
        () => PopupWindowController.Instance.Shutdown(),
        () => LuckyBoxLotteryManager.Instance.Shutdown(),
        () => AdsPlaybackController.Instance.Shutdown(),
        () => PushOpenReporter.Instance.Unsubscribe(),
        () => LevelStartHintRescueModel.Instance.Shutdown(),
        () => SocialFollowController.Instance.Shutdown(),
        () => RemoteSocialButtonsController.Instance.OnDestroyCall(),
        () => ChestCollectController.Instance.Shutdown(),
        () => SpecialGiftController.Instance.OnDestroyCall(),
        () => EnergyRestoreNewController.Instance.Shutdown(),
        () => SafeAreaController.Instance.OnDestroyCall(),
        () => ShareImageDownloader.Instance.Shutdown());
}
