/*
 * Fills the result of a score mode run when the panel starts, and handles its buttons. OnStarted
 * maps the children by name, then initInfo pays outstanding mission coins, writes the points and
 * decides which offers are visible. Playing again depends on energy: with energy the run restarts
 * at once, otherwise after a rewarded video, or the game moves to the cube screen if no video is
 * ready. The direct path and the video path both end in Retry.
 */
using System.Globalization;
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The result of a run in score mode.</summary>
public sealed partial class EndPanelScoreMode : UiAnimation
{
    private Dictionary<string, SceneObject> parts = [];
    private WatchVideoBtn? watchVideo;

    private static ScoreModeController Scores => ScoreModeController.Instance;

    /// <summary>
    /// Used for the reports of both the display and the retry click, so that they tell players with
    /// energy from those without.
    /// </summary>
    private static string Scene => EnergyController.HasEnergy ? Revive.RetryPlayGame : Revive.RetryPlayGameGetEnery;

    public void initInfo()
    {
        // Only a positive amount is paid and shown flying; with 0 the block is skipped.
        if (CoinsController.Instance.EndNeedAddCurrentRewardValue() is > 0 and var coins)
        {
            CoinsController.Instance.PayMissions(coins);
            Rewards.Fly(LuckyBoxController.Reward.COINS, coins, Transform.Position);
        }

        Write("baseScoreValue", Scores.GetLevelPercent());
        Write("PerfectScoreValue", Scores.PerfectPoints);
        Write("GreatScoreValue", Scores.GreatPoints);
        Write("missedScoreValue", 0);
        Write("perfectTaps", $"× {Scores.PerfectTaps}");
        Write("greatTaps", $"× {Scores.GreatPoints}");
        Write("missedTaps", $"× {Scores.MissedTaps}");
        var percent = Scores.GetProgressPercent(Scores.Score, LevelInAppName.LENGTH);
        Write("sumScoreValue", $"{Translator.GetValidatedString("total point")}<color=#8ECDFEFF>{Scores.Score}</color><size=40>({percent}%)</size>");
        Write("bestScoreValue", $"{Translator.GetString("highest point")}{Scores.GetBestScore(LevelInAppName.LENGTH)}");
        Part("ProgressBar").OrNull()?.Get<CurrentPercentProgress>().OrNull()?.Refresh();

        Report(Actions.InterfaceDisplay, Scene);
        // With energy, or without a ready video, all three parts are hidden.
        foreach (var name in new[] { "adsIcon", "WatchInfo", "buyBtn" })
            if (Part(name).OrNull() is { } offer) offer.IsActive = !EnergyController.HasEnergy && VideoAdManager.Instance.RewardVideoReadyAtStart;
        watchVideo = Part("WatchInfo").OrNull()?.Get<WatchVideoBtn>();
        // Watching the video restarts the run only through this signal, so OnClickRetry does not
        // call Retry after starting one.
        if (watchVideo != null) Listen(watchVideo.OnVideoWatchSucces, Retry);
    }

    public void OnClickRetry()
    {
        Report(Actions.ContinueButtonClicked, Scene);
        // Energy is read again at the click, so a change since the panel opened counts.
        if (EnergyController.HasEnergy) Retry();
        else if (!VideoAdManager.Instance.RewardVideoReadyAtStart) GameController.Instance.ChangeState(GameState.GET_CUBES);
        else watchVideo.OrNull()?.WatchVideo();
    }

    public void BackToMenu()
    {
        var color = LevelsButtonsController.FocusedLevel.OrNull()?.MenuBackgroundInUI;
        // The state change is handed to the fade as a callback. The colour is null if no level is
        // focused.
        FadeAnimator.ChangeScreen(static () => GameController.Instance.ChangeState(GameState.SCORE_PANEL), color);
        ChestCollectController.Instance.SetCollectType(true);
    }

    public void BuyEnergy() => GameController.Instance.ChangeState(EnergyRestoreNewController.Instance.OfferState);

    protected override void OnStarted()
    {
        base.OnStarted();
        // Must come before initInfo: with an empty map, Part returns null and Write skips its
        // label.
        parts = CommonUtils.MapChildrenByName(SceneObject);
        initInfo();
        CountersController.Instance?.ShowBG(true);
    }

    protected override void OnDestroyed()
    {
        CountersController.Instance?.ShowBG(false);
        base.OnDestroyed();
    }

    private static void Retry()
    {
        // Without a current level there is nothing to restart, so the report and the gems are
        // skipped too.
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        EndPanelNew.PlayAgain(level);
        Report(Actions.ContinueButtonClicked, Revive.EndingPanel);
        SpecialGemsHelper.Instance?.OpenAllSpecialGems();
    }

    private static void Report(string action, string scene) => EventsSender.ReviveInterfaceReport(LevelsButtonsController.FocusedLevel, action, scene, false);

    private SceneObject? Part(string name) => parts.GetValueOrDefault(name);

    private void Write(string name, object value)
    {
        // Numbers are formatted for the player's culture and text passes unchanged. A missing
        // part, or one without a Text, is ignored.
        if (Part(name).OrNull()?.Get<Text>().OrNull() is { } label) label.Content = string.Create(CultureInfo.CurrentCulture, $"{value}");
    }
}
