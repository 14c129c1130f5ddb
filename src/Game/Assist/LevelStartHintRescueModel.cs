using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Sells the hint path, and free revives for a level. Also counts failures, so that the path is offered after several of them.</summary>
public sealed partial class LevelStartHintRescueModel : Singleton<LevelStartHintRescueModel>
{
    private const string CountKey = "GetCurrentOnStartLevelHintCount";
    private const string LevelKey = "GetCurrentOnStartLevelHintLevel";
    private const string RescuesKey = "LevelStartRescues";
    private const string Section = CloudStringKey.HintPath;
    private const int Never = -1;

    public Signal<bool> OnHintGranted = new();
    public Signal<bool> OnRescuesGranted = new();

    private readonly Dictionary<LevelInAppName, int> FailCounts = [];
    private LevelInAppName HintLevel = LENGTH;
    private bool ShowEndHintOffer;

    /// <summary>The number of hearts that are offered together with the hint path after a run.</summary>
    public int EndHintHearts => 2;

    /// <summary>
    /// The last state for which <see cref="DeferStateForHintOffer"/> could offer the hint path; `NONE` if there was none since the level was loaded.
    /// </summary>
    public GameState PendingState { get; private set; } = GameState.NONE;

    /// <summary>Whether the player sees an interstitial advertisement for the hint path instead of a rewarded video.</summary>
    public bool IsHintWithoutVideo => QVXSDKBindings.getCloudBooleanValue(Section, CloudStringKey.HingPathButtonIsNotUseVideo, false);

    /// <summary>Whether the hint path was paid for in the level in focus.</summary>
    public bool IsHintPaidHere => LevelsButtonsController.FocusedLevelName is { } level && LoadHintLevel() == level;

    /// <summary>Whether the player has a paid hint path for any level.</summary>
    public bool IsHintPaid => LoadHintCount() != 0 || LoadHintLevel() != LENGTH;

    public bool HasLevelRescues => LevelsButtonsController.FocusedLevelName is { } level && LevelRescues(level) > 0;

    public bool HasLevelRescuesInHeartsMode => HasLevelRescues && HeartsController.Instance.IsHeartsMode;

    public bool IsHintPathOn => HintPathSettingController.Instance is { UseHintsPaths: true };

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    // Whether the level in focus has a hint path and is not in `HaveHintDefaultLevel`, the list of levels with a free path.
    private static bool IsLevelWithPaidHints => HintPathSettingController.Instance is { IsAvailableForCurrentLevel: true, IsDefaultLevel: false };

    /// <summary>Returns the number of free revives that are left for a level. Unloading the level removes them.</summary>
    public int LevelRescues(LevelInAppName level) => Store.GetInt(RescuesKey + level, 0, localOnly: true);

    public void SetLevelRescues(LevelInAppName level, int count) => Store.SetInt(RescuesKey + level, count, localOnly: true);

    public GameState GetPendingState() => PendingState;

    public int GetLevelStartRescueCount() => QVXSDKBindings.getCloudIntValue(Section, CloudStringKey.RescueCountLevelStart, 3);

    /// <summary>Returns after how many failures in a level the hint path is offered; -1 means never.</summary>
    public int GetEndHintFailThreshold() => QVXSDKBindings.getCloudIntValue(CloudStringKey.LevelSession, CloudStringKey.LevelEndShowOpenHintWindow, 3);

    /// <summary>Returns 1 if the player got a hint path before a run and has not used it in a run yet, otherwise 0.</summary>
    public byte LoadHintCount() => (byte)(Store.GetInt(CountKey, 0) == 0 ? 0 : 1);

    public LevelInAppName LoadHintLevel() => HintLevel = Store.GetEnum(LevelKey, LENGTH);

    public void Initialize()
    {
        if (GameCharacter.Instance is { } line) line.HeroObject.OnHeroDiedOnlyOneTime += CountFall;
        LevelBase.LevelStarted += OnLevelStarted;
        VideoAdManager.Instance.AdsResultAction += OnAdsResult;
    }

    public void OnStart()
    {
        CoinsController.Instance.CoinsCounterChange += OnCoinsSpent;
        LevelBase.LevelUnloadedEvent += OnLevelUnloaded;
    }

    public void Shutdown()
    {
        if (GameCharacter.Instance is { } line) line.HeroObject.OnHeroDiedOnlyOneTime -= CountFall;
        LevelBase.LevelStarted -= OnLevelStarted;
        CoinsController.Instance.CoinsCounterChange -= OnCoinsSpent;
        LevelBase.LevelUnloadedEvent -= OnLevelUnloaded;
        VideoAdManager.Instance.AdsResultAction -= OnAdsResult;
    }

    /// <summary>Gives the hint path for the level in focus, until the player leaves the level after a run with the path.</summary>
    public void GrantLevelStartHint()
    {
        Store.SetInt(CountKey, 1);
        GrantHint();
    }

    public void GrantLevelStartRescues()
    {
        if (LevelsButtonsController.FocusedLevelName is { } level) SetLevelRescues(level, GetLevelStartRescueCount());
        OnRescuesGranted.Raise(true);
    }

    /// <summary>Gives the hint path after a run, together with hearts. A player without energy also gets energy.</summary>
    public void GrantEndHint()
    {
        GrantHint();
        var hearts = HeartsController.Instance;
        hearts.AddHearts(hearts.IsHeartsMode && PendingState == GameState.RESCUE ? EndHintHearts - 1 : EndHintHearts);
        if (EnergyController.Instance is { Energy: < 1, InfinityMode: false } energy) energy.AddEnergy(1);
    }

    /// <summary>Returns whether the hint path must be offered before the next state opens.</summary>
    public bool DeferStateForHintOffer(GameState next)
    {
        var ads = VideoAdManager.Instance;
        if (!LevelsController.IsScoreMode && IsHintWithoutVideo && ads.InterstitialReadyAtStart
            && !(ads.IsInterstitialAvailable() && GameUtils.IsInternetReachable))
        {
            if (ShowEndHintOffer && !IsHintPathOn && !IsHintPaid && !ads.AreAdsOff())
                EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel,
                    EventsDataNames.Actions.HintPathWindowsShouldShow, "BootlinePopUpPanel", false);
            return false;
        }

        if (LevelsController.IsScoreMode || IsHintPathOn || IsHintPaid || ads.AreAdsOff()) ShowEndHintOffer = false;
        else PendingState = next;
        return ShowEndHintOffer;
    }

    private void GrantHint()
    {
        HintLevel = LevelsButtonsController.FocusedLevelName ?? HintLevel;
        Store.SetEnum(LevelKey, HintLevel);
        if (HintPathSettingController.Instance is { } settings) settings.UseHintsPaths = true;
        OnHintGranted.Raise(true);
    }

    private void OnAdsResult(AdsType type, bool isShown)
    {
        if (type == AdsType.HintGuildAdsInterstice) GrantLevelStartHint();
        else if (type == AdsType.HintEndPaneldAdsInterstice) GrantEndHint();
    }

    private void CountFall()
    {
        var threshold = GetEndHintFailThreshold();
        if (threshold == Never || LevelsController.IsScoreMode || !HeartsController.Instance.IsHeartsMode || !IsLevelWithPaidHints) return;
        var level = LevelsButtonsController.FocusedLevelName!.Value;
        FailCounts[level] = FailCounts.GetValueOrDefault(level) + 1;
        ShowEndHintOffer = FailCounts[level] >= threshold && !IsHintPathOn;
    }

    private void OnLevelStarted(LevelBase level)
    {
        // Only a run with the hint path uses up the paid path.
        if (!IsLevelWithPaidHints || !IsHintPathOn) return;
        Store.SetInt(CountKey, 0);
    }

    private void OnLevelUnloaded(LevelBase level)
    {
        if (LoadHintCount() == 0)
        {
            HintLevel = LENGTH;
            Store.SetEnum(LevelKey, LENGTH);
        }

        FailCounts.Clear();
        if (LevelRescues(level.LevelInAppName) > 0) SetLevelRescues(level.LevelInAppName, 0);
        ShowEndHintOffer = false;
        PendingState = GameState.NONE;
    }
}
