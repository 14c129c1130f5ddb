/*
 * Decides when the player is invited to a social network or counted towards a rating request, and
 * pays the coins for a visit. LoadRewards runs once the plugin manager is ready; it fills rewards,
 * reads the reminder threshold and only then listens to game states. Entering LEVEL_PICK or
 * TAP_TO_PLAY arms both checks, and each disarms itself when it handles a GAME_OVER.
 * SocialPopupPanel reads currentReminderApp when it starts, and calls PayVisit when the player
 * comes back.
 */
namespace Segno.Game;

/// <summary>Gives the player coins for following the game on social networks, once for each network.</summary>
public sealed class SocialFollowController : Singleton<SocialFollowController>
{
    private const string RateShownTimes = "RateMePoUpShowPlayTime";
    private const string RateShown = "RateMePoUpShownDataName";

    private const int ResultsToRate = 2;
    private const int GoodPercent = 30;
    private const int NoReminder = -1;

    private int reminderGateway;
    private Routine? rateRoutine;
    private Routine? reminderRoutine;

    // Whether the next result screen can count towards a request to rate the game.
    private bool rateArmed;
    private bool reminderArmed;

    /// <summary>
    /// The values index rewards and the panel's arrays, so NONE must stay last: its value 6 is also
    /// the length of rewards. The names are part of the stored and remote keys, such as
    /// SocialRewardCollected_WEIBO, so renaming one loses track of rewards already collected.
    /// </summary>
    public enum ApplicationType { FACEBOOK = 0, TWITTER = 1, YOUTUBE = 2, INSTAGRAM = 3, TUMBLR = 4, WEIBO = 5, NONE = 6 }

    /// <summary>The social network to which the reminder invites the player.</summary>
    public ApplicationType currentReminderApp { get; private set; }

    /// <summary>The number of coins for following the game on each network; 0 or -1 for no reward.</summary>
    public int[] rewards { get; } = new int[(int)ApplicationType.NONE];

    /// <summary>Whether a reminder of a social network was shown since the start of the game. There is no second one.</summary>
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

    /// <summary>Gives the player the coins for a network. Returns false if the player already has them or if there are none.</summary>
    internal bool PayVisit(ApplicationType app)
    {
        if (!IsRewardAvailable(app)) return false;
        // The flag is stored before the coins are added, so a second call finds no reward
        // available and pays nothing.
        PlayerDataStore.Instance.SetBool(CollectedKey(app), true);
        CoinsController.Instance.IncreaseCoins(rewards[(int)app], EventsDataNames.CurrencyFields.ProduceSources.CurrencyStore, false);
        return true;
    }

    public bool TryOpenReminder(ApplicationType app)
    {
        // TotalLiveTime must exceed the threshold, so with 500 a value of 500 is still too early,
        // and -1 switches the reminder off. reminderShown is not set here but by SocialPopupPanel,
        // when it has a popup to show.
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
            // A missing or negative setting leaves the entry as it was, 0 at first. While
            // IsInReview() is true, each entry becomes -1. Neither value offers a reward.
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
        // The rating check waits one frame and this one two, so if both start together, the rating
        // check has run before RatePromptOpen is read.
        yield return Wait.NextFrame;
        if (state != GameState.GAME_OVER || !reminderArmed) yield break;
        // Disarmed before the score is tested, so a poor result also uses up the chance until the
        // next LEVEL_PICK or TAP_TO_PLAY.
        reminderArmed = false;
        if (!RatePromptOpen && LevelsButtonsController.FocusedLevel.OrNull()?.PercentInfo is { ReachedHighScore: true, ActualPercent: > GoodPercent })
            TryOpenReminder(ApplicationType.WEIBO);
    }

    private IEnumerator RateMeGameStateChangedCor(GameState state)
    {
        yield return Wait.NextFrame;
        if (state != GameState.GAME_OVER || !rateArmed) yield break;
        rateArmed = false;
        var store = PlayerDataStore.Instance;
        if (LevelsButtonsController.FocusedLevel.OrNull()?.PercentInfo is not { Percent: >= 100 } || store.GetBool(RateShown, false)) yield break;
        var count = store.GetInt(RateShownTimes, 0) + 1;
        // The first completed level stores 1, the second stores 2 and raises overlayOpened; a
        // third gives 3 and stops here, leaving 2 in the store.
        if (count > ResultsToRate) yield break;
        store.SetInt(RateShownTimes, count);
        if (count == ResultsToRate) EndPanelController.Instance.overlayOpened.Raise(true);
    }
}
