/*
 * Declares the events through which a platform reports outcomes to the game, from prompts and ads
 * to rewards, cloud saves and notifications. A result may be raised before the request returns, so
 * listeners should be attached first. The events are nullable: without listeners there is nothing
 * to invoke, and the raising code must allow for that. An implementing class has to supply each
 * event, so adding one here affects every implementation.
 */
namespace Segno.Game;

// Events of the platform.
public partial interface IPlatformPluginManager
{
    event AdAction? PluginManagerIsReadyEvent, RefreshConfigSuccessEvent, RefreshConfigFailEvent;
    event AdAction? BackFromBackgroundEvent, PluginManagerMakePauseEvent, DisableAllTouchesEvent, EnableAllTouchesEvent;
    event AdActionString? StartWithShortcutItemEvent;
    event AdActionStrings? CheckAppsInstalledEvent;

    event AdAction? RateThisAppSuccessEvent, RateThisAppFailEvent, RateThisAppWasOpenEvent;
    event AdActionString? StoreIsOpenEvent, StoreFailToOpenEvent, StoreWasClosedEvent;
    /// <summary>
    /// Cancelling carries no data, unlike a clicked button or a finished prompt, so a listener that
    /// waits for an answer needs both events to notice the end.
    /// </summary>
    event AdAction? PopupCancelledEvent, PromptCancelledEvent, UpdatePopupFinnishedEvent;
    event AdActionString? PopupButtonClickEvent, PromptWithOneFieldFinishedEvent;
    event AdActionDoubleString? PromptWithTwoFieldFinishedEvent;

    event AdAction? AdFailEvent, EndOfAdEvent, InterstitialWillShowEvent, InterstitialDisplaySuccessEvent, InterstitialCloseEvent;
    event AdActionGeneric2<string, int>? InterstitialDisplayedEvent;
    event AdActionString? InterstitialClickedEvent, InterstitialRequestedEvent, InterstitialAvailableEvent;
    event AdActionString? VideoDisplayedEvent, VideoClickedEvent, VideoRequestedEvent, VideoAvailableEvent;
    event AdActionInt? VideoWatchedWithSuccessEvent;
    event AdAction? VideoWatchingCancelledEvent, FailWhileWathchingVideoEvent;
    /// <summary>
    /// Both values are plain integers, so the compiler cannot notice if raiser and listener
    /// disagree on their order.
    /// </summary>
    event AdActionGeneric2<int, int>? InteractiveIconWasShownEvent, InteractiveIconWasHiddenEvent;

    /// <summary>
    /// The payloads match the signals of PMRewardForCode: name and amount for a reward, the reason
    /// for a failure.
    /// </summary>
    event AdActionGeneric2<string, int>? GetRewardSuccessEvent;
    event AdActionString? FailToGetRewardEvent;

    event AdAction? FailWhileShowingOfferWallEvent, FailToGetOfferWallPointsEvent;
    event AdActionInt? EarnPointsByOfferWallEvent, GetAllOfferWallPointsEvent;
    event AdActionGeneric2<int, string>? GetOfferWallPointsEvent;

    event AdActionString? ThumbnailReadyAtFilePathEvent;
    event AdActionGeneric1<Texture>? ThumbnailLoadSuccessEvent;
    event AdAction? ThumbnailLoadErrorEvent, StartRecordingVideoEvent, StopRecordingVideoEvent, VideoManagerWasClosedEvent;
    event AdActionInt? UploadVideoDidStartEvent, UploadVideoDidCompleteEvent;
    /// <summary>
    /// Adds a float to the integer that the start and completion events also carry.
    /// </summary>
    event AdActionGeneric2<int, float>? UploadVideoDidProgressEvent;

    event AdActionDoubleString? GetWorldRankWithLeaderboardKeyEvent, GetBestRankWithLeaderboardEvent;
    /// <summary>
    /// Ranks travel as text, as in the "100" of EditorPluginManager; a listener that needs a number
    /// must parse it.
    /// </summary>
    event AdActionString? GetWorldRankSucesfullEvent, GetBestRankSuccessEvent;
    event AdAction? GetWorldRankFailEvent, GetBestRankFailEvent, LoginInGCSuccessfullEvent, LoginInGCFailEvent, LoggedOutGCEvent;

    event AdActionInt? CheckCloudSuccessEvent;
    /// <summary>
    /// Loading delivers raw bytes, so decoding them is left to the listener.
    /// </summary>
    event AdActionGeneric1<byte[]>? LoadCloudSuccessEvent;
    event AdActionString? SelectCloudSuccessEvent;
    event AdAction? SaveCloudSuccessEvent, CheckCloudFailEvent, LoadCloudFailEvent, SaveCloudFailEvent, SelectCloudFailEvent;

    event AdActionGeneric1<IReadOnlyDictionary<string, object>>? LaunchAfterLocalNotificationEvent;
    /// <summary>
    /// This dictionary is untyped, unlike the one for local notifications, so listeners must check
    /// the types of keys and values.
    /// </summary>
    event AdActionGeneric1<IDictionary>? LaunchAfterRemoteNotificationWithParamsEvent;
    event AdAction? LaunchAfterRemoteNotificationEvent, LaunchAfterFBNotificationEvent;
    event AdActionDoubleString? ReceivePushEvent;
    event AdActionTripleString? ReceivePushWithParamsEvent;

    event AdActionString? TwitterFollowSuccessEvent, TwitterFollowFailEvent, TwitterCheckFollowFailEvent;
    /// <summary>
    /// Success concerns the check itself; the flag can still be false.
    /// </summary>
    event AdActionGeneric2<string, bool>? TwitterCheckFollowSuccessEvent;
}
