namespace Segno.Game;

/// <summary>
/// Coins for following the game on a social network, once for each, as the settings have them. Reminds of them after a good run, and counts the
/// results after which a word about the game may be asked for.
/// </summary>
public sealed class SocialFollowController : Singleton<SocialFollowController>
{
    private const string RateShownTimes = "RateMePoUpShowPlayTime";
    private const string RateShown = "RateMePoUpShownDataName";

    // The level is finished for the second time.
    private const int ResultsToRate = 2;
    private const int GoodPercent = 30;
    private const int NoReminder = -1;

    private int reminderGateway;
    private Routine? rateRoutine;
    private Routine? reminderRoutine;

    // A result counts only behind a run: once for each of the two.
    private bool rateArmed;
    private bool reminderArmed;

    public enum ApplicationType { FACEBOOK = 0, TWITTER = 1, YOUTUBE = 2, INSTAGRAM = 3, TUMBLR = 4, WEIBO = 5, NONE = 6 }

    /// <summary>The network that the reminder is about.</summary>
    public ApplicationType currentReminderApp { get; private set; }

    /// <summary>Coins for each network, none below 1.</summary>
    public int[] rewards { get; } = new int[(int)ApplicationType.NONE];

    /// <summary>One reminder a start is enough.</summary>
    public bool reminderShown { get; set; }

    public Signal SocialButtonsInitedEvent = new();

    private static bool RatePromptOpen => GameController.Instance.HasPanel(GameState.RATEMEPOUP_PANEL);

    public void Initialize() { }

    public void OnStart() => PluginManager.WhenReady(LoadRewards);

    public void Shutdown()
    {
        PluginManager.PluginManagerIsReadyEvent -= LoadRewards;
        GameController.Instance.StateChanged -= OnGameStateChanged;
    }

    public bool IsRewardAvailable(ApplicationType app) =>
        app != ApplicationType.NONE && rewards[(int)app] > 0 && !PlayerDataStore.Instance.GetBool(CollectedKey(app), false);

    /// <summary>Once for each network.</summary>
    internal bool PayVisit(ApplicationType app)
    {
        if (!IsRewardAvailable(app)) return false;
        PlayerDataStore.Instance.SetBool(CollectedKey(app), true);
        CoinsController.Instance.IncreaseCoins(rewards[(int)app], EventsDataNames.CurrencyFields.ProduceSources.CurrencyStore, false);
        return true;
    }

    public bool TryOpenReminder(ApplicationType app)
    {
        if (reminderShown || reminderGateway == NoReminder || !IsRewardAvailable(app) || Controller.Instance is not { } program
            || program.TotalLiveTime <= reminderGateway)
            return false;
        currentReminderApp = app;
        GameController.Instance.ChangeState(GameState.SOCIALBUTTON_PANEL, false);
        EndPanelController.Instance.overlayOpened.Raise(true);
        return true;
    }

    public void StartReminderAfterResult(GameState state)
    {
        reminderRoutine?.Stop();
        reminderRoutine = Routine.RunForever(GameStateChangedCor(state));
    }

    public void StartRateCounterAfterResult(GameState state)
    {
        rateRoutine?.Stop();
        rateRoutine = Routine.RunForever(RateMeGameStateChangedCor(state));
    }

    internal static string CollectedKey(ApplicationType app) => $"SocialRewardCollected_{app}";

    private void LoadRewards()
    {
        for (var app = ApplicationType.FACEBOOK; app < ApplicationType.NONE; app++)
        {
            var reward = PluginManager.IsInReview() ? -1 : GameUtils.GetRemoteParameter($"VZ_REWARD_{app}", -1);
            if (reward >= 0 || PluginManager.IsInReview()) rewards[(int)app] = reward;
        }

        reminderGateway = GameUtils.GetRemoteParameter("VZ_RewardRemindPopupUpTimeGateWay", 500);
        GameController.Instance.StateChanged += OnGameStateChanged;
        SocialButtonsInitedEvent.Raise();
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY) rateArmed = reminderArmed = true;
        else if (state != GameState.GAME_OVER) reminderRoutine?.Stop();
    }

    private IEnumerator GameStateChangedCor(GameState state)
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        if (state != GameState.GAME_OVER || !reminderArmed) yield break;
        reminderArmed = false;
        if (!RatePromptOpen && LevelsButtonsController.FocusedLevel.OrNone()?.PercentInfo is { ReachedHighScore: true, ActualPercent: > GoodPercent })
            TryOpenReminder(ApplicationType.WEIBO);
    }

    private IEnumerator RateMeGameStateChangedCor(GameState state)
    {
        yield return Wait.NextFrame;
        if (state != GameState.GAME_OVER || !rateArmed) yield break;
        rateArmed = false;
        var store = PlayerDataStore.Instance;
        if (LevelsButtonsController.FocusedLevel.OrNone()?.PercentInfo is not { Percent: >= 100 } || store.GetBool(RateShown, false)) yield break;
        var count = store.GetInt(RateShownTimes, 0) + 1;
        if (count > ResultsToRate) yield break;
        store.SetInt(RateShownTimes, count);
        if (count == ResultsToRate) EndPanelController.Instance.overlayOpened.Raise(true);
    }
}
