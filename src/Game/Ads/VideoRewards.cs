/*
 * Maps each kind of rewarded video to its amount, its effect and its click report. `WatchVideoBtn`
 * drives it: its labels use `AmountOf`, `ReportClick` follows its first attempt to start a video,
 * and `Grant` runs after a success, once the button has stopped listening for results. `Grant`
 * reads most amounts from `AmountOf` too, so that labels and rewards agree. The class keeps no
 * state of its own and asks the controllers at each call.
 */
using static Segno.Game.EventsDataNames.CurrencyFields;
using static Segno.Game.WatchVideoRewardType;

namespace Segno.Game;

/// <summary>The rewards of watched videos. Rewards that are missing here are given by the screen that offers the video.</summary>
public static class VideoRewards
{
    /// <summary>
    /// `VideoOffer.MakeVideo` copies this into the button, which passes it back to `Grant` as
    /// `coins`.
    /// </summary>
    public const int StoreCoins = 100;

    private const int ScorePoints = 10;
    /// <summary>
    /// Replaces an amount below 1 only: 0 gives 5 notes, but 3 stays 3.
    /// </summary>
    private const int MinNotes = 5;
    private const int Pieces = 3;

    // The number of pieces of the song that a video gives in the old event "Faded". `Pieces` is for the current song event.
    private const int OldPieces = 4;

    /// <summary>
    /// Null unless the event exists and is active. The `?.` calls in `Grant` then do nothing, for
    /// example if the event ends while the video plays.
    /// </summary>
    private static DespacitoActivityController? SongEvent =>
        ActivityController.Instance.getDespactioActivity() is { } running && running.IsActive() ? running : null;

    /// <summary>Returns the usual amount of a reward, or null if buttons show no amount.</summary>
    public static int? AmountOf(WatchVideoRewardType reward) => reward switch
    {
        RECHARGE_ENERGY => EnergyController.Instance?.EnergyForVideo,
        GET_FREE_COINS => GameUtils.GetRemoteParameter(GameUtils.RewardKeys.CoinsForVideo, 75),
        HEARTS => HeartsController.Instance.HeartsForVideo,
        INSTANT_REVIVAL => InstantRevivalController.Instance.InstantRevivalForVideo,
        GET_SPECIAL_GEMS => SpecialGemsController.Instance.GemsByVideoOnMenu,
        RECHARGE_COINS => StoreCoins,
        RECHARGE_NOTES => MusicNoteActivityManager.Instance.videoRewardNotes,
        RECHARGE_SCORE_POINTS => ScorePoints,
        DROP_WEATER => DropsWaterGameController.GemsForVideo,
        _ => null,
    };

    /// <summary>Gives the reward. `place` is the position from which coins and energy fly to their counters.</summary>
    internal static void Grant(WatchVideoRewardType reward, int coins, Vector3 place)
    {
        // Kinds without a usual amount get 0 here, so their cases must take the amount from
        // elsewhere or need none.
        var amount = AmountOf(reward) ?? 0;
        // A kind without a case gives nothing here, even if it has an amount: `DROP_WEATER` has
        // one for its label, but its reward must come from elsewhere.
        switch (reward)
        {
            case RECHARGE_ENERGY: Rewards.Give(ItemName.Cube, amount, from: place); break;
            // `AmountOf` has no entry for this kind, so the amount comes from its own controller.
            case RECHARGE_ENERGY_NEW: Rewards.Give(ItemName.Cube, EnergyRestoreNewController.Instance.RestoreAmount, from: place); break;
            case GET_FREE_COINS: Rewards.Give(ItemName.Coin, amount, ProduceSources.EXTRAVIDEO, place); break;
            // Uses `coins` instead of `amount`, because each button can set its own number and
            // shows that number on its label.
            case RECHARGE_COINS: Rewards.Give(ItemName.Coin, coins, ProduceSources.CoinStore, place); break;
            case HEARTS: Rewards.Give(ItemName.Heart, amount); break;
            // The energy comes first, so that a player with none can start the level that is
            // unlocked next.
            case UNLOCK_LEVEL or UNLOCK_LEVEL_MAIN_TRY or UNLOCK_LEVEL_SHOP_TRY:
                GiveCubeForRun();
                LevelsButtonsController.Instance?.UnlockLevelTemoporarly();
                break;
            // Gives only the energy; nothing is unlocked here.
            case UNLOCK_LEVEL_SCOREMODE:
                GiveCubeForRun();
                break;
            // Adds no item, but only raises the change of the running event.
            case ACTIVITYTEMPUNLOCK or TRY_PLAY_TEMP_UNLOCK: SongEvent?.RaiseChanged(); break;
            case REWARD_FRAGMENT:
                // The two events are checked independently: if both are active, one video adds 4
                // pieces to the old one and 3 to the current one.
                if (ActivityController.Instance.getNewFadedController() is { } faded && faded.IsActive()) faded.AddCollected(OldPieces);
                SongEvent?.AddCollected(Pieces);
                break;
            case ACTIVITY: SongEvent?.CompleteWatchAdTask(); break;
            case TASK_TEMP_UNLOCK: SongEvent?.GoToTaskLevel(); break;
            case GET_SPECIAL_GEMS:
                SpecialGemsController.Instance.Increase(amount);
                break;
            case INSTANT_REVIVAL:
                InstantRevivalController.Instance.AddInstantRevive(amount);
                break;
            case LEVELSTART_OPENHINT:
                LevelStartHintRescueModel.Instance.GrantLevelStartHint();
                break;
            case LEVELSTART_GETRESCUECOUNT:
                LevelStartHintRescueModel.Instance.GrantLevelStartRescues();
                break;
            case LEVELEND_OPENHINT:
                LevelStartHintRescueModel.Instance.GrantEndHint();
                break;
            case RECHARGE_NOTES:
                MusicNoteActivityManager.Instance.AddNotes(amount < 1 ? MinNotes : amount);
                break;
            case RECHARGE_SCORE_POINTS:
                TaskController.Instance.AddScore(amount);
                break;
            // The panel of the lucky box opens the box itself, so only the video is reported here.
            case OPEN_LUCKYBOX: EventsSender.Report(ReportedMoment.BoxVideoWatched); break;
            case LuckyBox_GetReward: EventsSender.Report(ReportedMoment.BoxRewardVideoWatched); break;
            case ENDPANEL_LUCKYBOX:
                EventsSender.Report(ReportedMoment.BoxVideoWatchedAtResult);
                // Unlike the other box kinds above, this one grants the content here, right after
                // the report.
                LuckyBoxLotteryManager.Instance.GrantRewardKind(viaVideo: true, isSpecialGift: false, showAsPopup: false);
                break;
        }
    }

    /// <summary>
    /// Runs whether or not the first attempt found a video, so the reports count presses, not
    /// watched videos. Kinds without a case report nothing.
    /// </summary>
    internal static void ReportClick(WatchVideoRewardType reward)
    {
        var level = LevelsButtonsController.FocusedLevel;
        switch (reward)
        {
            case RECHARGE_ENERGY: EventsSender.GetHPInterfaceReport(level, EventsDataNames.Actions.HPAquireGetHPByVideo); break;
            case UNLOCK_LEVEL or UNLOCK_LEVEL_SCOREMODE:
                EventsSender.LevelUnlockInterfaceReport(level, EventsDataNames.Actions.LevelUnlockUnlockTemporarilyClicked);
                break;
            case GET_FREE_COINS or RECHARGE_COINS: EventsSender.GetCoinsInterfaceReport(level, EventsDataNames.Actions.CoinsAquireByVideo); break;
            // Hearts are reported twice, once for the hearts screen and once for the revive
            // screen.
            case HEARTS:
                EventsSender.GetHeartsInterfaceReport(level, EventsDataNames.Actions.HeartsAquireByVideo);
                EventsSender.ReviveInterfaceReport(level, "18", "10", false);
                break;
            case DROP_WEATER: DropsWaterGameController.Instance.DropWaterVedioReceiveClickEvents(); break;
            case REWARD_FRAGMENT:
                EventsSender.EventActivityAllReport(EventsDataNames.Actions.ButtonClicked,
                    "DespactioEndPageAwardAdClick", "3", ActivityController.Instance.GetDespcitoStage());
                break;
            case LuckyBox_GetReward: EventsSender.Report(ReportedMoment.BoxRewardVideoAsked); break;
            case ENDPANEL_LUCKYBOX: EventsSender.Report(ReportedMoment.BoxVideoAtResult); break;
            case OPEN_LUCKYBOX:
                // The availability is read after the button's first attempt to start the video,
                // not at the moment of the press.
                EventsSender.LuckyBoxUIReport(EventsDataNames.Actions.LuckyBoxWatchVideoButtonClick, VideoAdManager.Instance.IsRewardVideoAvailable());
                EventsSender.Report(ReportedMoment.BoxVideoAsked);
                break;
        }
    }

    // Gives one energy to a player without energy, so that a temporarily unlocked level can be played.
    private static void GiveCubeForRun()
    {
        // The pattern also fails if there is no controller. Energy 0 becomes 1, while a player
        // with 2 keeps 2.
        if (EnergyController.Instance is { Energy: 0 } energy) energy.AddEnergy(1);
    }
}
