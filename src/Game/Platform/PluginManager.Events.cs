/*
 * Carries what the platform object reports to static event objects that the game can listen to,
 * even before a platform exists. StartPluginManager calls Relay after it has created the platform
 * object and before it calls Initialize on it, so reports made during Initialize already reach the
 * game. Relay binds the Raise method of a static event to the platform's event, and ends with
 * RelayUnserved for further groups. LaunchAfterFBNotificationEvent differs: its listeners are
 * handed to the platform directly. A new event needs both a field and a subscription.
 */
namespace Segno.Game;

// The events of the platform. Listeners can be added before the platform exists.
public partial class PluginManager
{
    /// <summary>Raised once, when the platform is ready. Check <see cref="IsPluginManagerReady"/> first, because the event may already be over.</summary>
    public static PMAction PluginManagerIsReadyEvent = new();
    /// <summary>
    /// The fields are filled at once, so Relay can bind Raise without a null check. Do not put a
    /// new object into a field after the platform has started: Raise stays bound to the old object,
    /// and listeners of the new one would hear nothing from the platform.
    /// </summary>
    public static PMAction RefreshConfigSuccessEvent = new(), RefreshConfigFailEvent = new();
    /// <summary>
    /// BackFromBackgroundEvent has two sources: the platform, through Relay, and
    /// TriggerBackFromBackground, which raises it directly. It has no argument, so a listener
    /// cannot tell them apart.
    /// </summary>
    public static PMAction BackFromBackgroundEvent = new(), PluginManagerMakePauseEvent = new();
    public static PMAction DisableAllTouchesEvent = new(), EnableAllTouchesEvent = new();
    public static PMActionString StartWithShortcutItemEvent = new();
    public static PMActionStrings CheckAppsInstalledEvent = new();

    public static PMAction RateThisAppSuccessEvent = new(), RateThisAppFailEvent = new(), RateThisAppWasOpenEvent = new();
    /// <summary>
    /// Unlike the events for an opened or closed store, this one carries no text: Relay logs the id
    /// that the platform sends and then drops it.
    /// </summary>
    public static PMAction StoreFailToOpenEvent = new();
    public static PMActionString StoreIsOpenEvent = new(), StoreWasClosedEvent = new();
    public static PMAction PopupCancelledEvent = new(), PromptCancelledEvent = new();
    public static PMActionString PopupButtonClickEvent = new(), PromptWithOneFieldFinishedEvent = new();
    /// <summary>
    /// The type arguments must fit those of the platform's event, otherwise the binding of Raise in
    /// Relay does not compile.
    /// </summary>
    public static PMAction<string, string> PromptWithTwoFieldFinishedEvent = new();

    public static PMAction AdFailEvent = new(), EndOfAdEvent = new();
    public static PMAction InterstitialWillShowEvent = new(), InterstitialDisplaySuccessEvent = new(), InterstitialCloseEvent = new();
    public static PMAction<string, int> InterstitialDisplayedEvent = new();
    public static PMActionString InterstitialClickedEvent = new(), InterstitialRequestedEvent = new(), InterstitialAvailableEvent = new();
    public static PMActionString VideoDisplayedEvent = new(), VideoClickedEvent = new(), VideoRequestedEvent = new(), VideoAvailableEvent = new();
    public static PMActionInt VideoWatchedWithSuccessEvent = new();
    /// <summary>
    /// Cancelling and failing have their own events, apart from VideoWatchedWithSuccessEvent. Code
    /// that holds something back during a video must listen to all three, because nothing here
    /// joins them.
    /// </summary>
    public static PMAction VideoWatchingCancelledEvent = new(), FailWhileWathchingVideoEvent = new();
    public static PMAction<int, int> InteractiveIconWasShownEvent = new(), InteractiveIconWasHiddenEvent = new();

    /// <summary>Raised for each reward that the player gets for a code. The arguments are the name of the reward and its amount.</summary>
    public static PMAction<string, int> GetRewardSuccessEvent = new();
    public static PMActionString FailToGetRewardEvent = new();

    public static PMAction FailWhileShowingOfferWallEvent = new(), FailToGetOfferWallPointsEvent = new();
    public static PMActionInt EarnPointsByOfferWallEvent = new(), GetAllOfferWallPointsEvent = new();
    public static PMAction<int, string> GetOfferWallPointsEvent = new();

    public static PMAction<string> ThumbnailReadyAtFilePathEvent = new();
    public static PMAction<Texture> ThumbnailLoadSuccessEvent = new();
    public static PMAction ThumbnailLoadErrorEvent = new(), StartRecordingVideoEvent = new(), StopRecordingVideoEvent = new();
    /// <summary>
    /// The protected events from here to UploadVideoDidProgressEvent are forwarded like the public
    /// ones, but only PluginManager and its subclasses can listen to them.
    /// </summary>
    protected static PMAction VideoManagerWasClosedEvent = new();
    protected static PMActionInt UploadVideoDidStartEvent = new(), UploadVideoDidCompleteEvent = new();
    protected static PMAction<int, float> UploadVideoDidProgressEvent = new();

    public static PMAction<string, string> GetWorldRankWithLeaderboardKeyEvent = new(), GetBestRankWithLeaderboardEvent = new();
    public static PMActionString GetWorldRankSucesfullEvent = new(), GetBestRankSuccessEvent = new();
    public static PMAction GetWorldRankFailEvent = new(), GetBestRankFailEvent = new();
    /// <summary>
    /// LoggedOutGC is fed by the platform's LoggedOutGCEvent. It is the one pair whose names
    /// differ, so keep that in mind when searching or renaming.
    /// </summary>
    public static PMAction LoginInGCSuccessfullEvent = new(), LoginInGCFailEvent = new(), LoggedOutGC = new();

    public static PMActionInt CheckCloudSuccessEvent = new();
    /// <summary>
    /// An array can be changed by whoever receives it. Listeners should only read it, because
    /// others may be given the same one.
    /// </summary>
    public static PMAction<byte[]> LoadCloudSuccessEvent = new();
    public static PMActionString SelectCloudSuccessEvent = new();
    public static PMAction SaveCloudSuccessEvent = new();
    public static PMAction CheckCloudFailEvent = new(), LoadCloudFailEvent = new(), SaveCloudFailEvent = new(), SelectCloudFailEvent = new();

    public static PMAction<IReadOnlyDictionary<string, object>> LaunchAfterLocalNotificationEvent = new();
    /// <summary>
    /// The untyped IDictionary says nothing about its keys and values, so a listener has to check
    /// and cast them. The event for local notifications has text keys and a read-only type instead.
    /// </summary>
    public static PMAction<IDictionary> LaunchAfterRemoteNotificationWithParamsEvent = new();
    /// <summary>
    /// Nothing here turns this event into the one with parameters or back. A listener that needs
    /// the parameters must use the other event.
    /// </summary>
    public static PMAction LaunchAfterRemoteNotificationEvent = new();
    public static PMAction<string, string> ReceivePushEvent = new();
    public static Signal<string, string, string> ReceivePushWithParamsEvent = new();

    public static PMActionString TwitterFollowSuccessEvent = new(), TwitterFollowFailEvent = new(), TwitterCheckFollowFailEvent = new();
    /// <summary>
    /// Success carries a bool beside the text, so a listener has to read the bool too and must not
    /// take the event alone as a yes.
    /// </summary>
    public static PMAction<string, bool> TwitterCheckFollowSuccessEvent = new();

    /// <summary>Listeners must be added before the platform starts. Later listeners are never called.</summary>
    public static event AdAction? LaunchAfterFBNotificationEvent;

    /// <summary>
    /// Meant to run once for a platform object. It only adds handlers, so a second call with the
    /// same platform would pass each report on twice. Listeners can still join an event object
    /// after this, as WhenReady does, because the platform holds Raise and not a list of listeners.
    /// </summary>
    private static void Relay(IPlatformPluginManager platform)
    {
        // WhenReady depends on this subscription: until the platform is ready, it stores its call
        // in PluginManagerIsReadyEvent. If the binding came after Initialize, a platform that
        // becomes ready inside Initialize would leave such calls waiting.
        platform.PluginManagerIsReadyEvent += PluginManagerIsReadyEvent.Raise;
        platform.RefreshConfigSuccessEvent += RefreshConfigSuccessEvent.Raise;
        platform.RefreshConfigFailEvent += RefreshConfigFailEvent.Raise;
        platform.BackFromBackgroundEvent += BackFromBackgroundEvent.Raise;
        platform.PluginManagerMakePauseEvent += PluginManagerMakePauseEvent.Raise;
        platform.DisableAllTouchesEvent += DisableAllTouchesEvent.Raise;
        platform.EnableAllTouchesEvent += EnableAllTouchesEvent.Raise;
        platform.StartWithShortcutItemEvent += StartWithShortcutItemEvent.Raise;
        platform.CheckAppsInstalledEvent += CheckAppsInstalledEvent.Raise;

        platform.RateThisAppSuccessEvent += RateThisAppSuccessEvent.Raise;
        platform.RateThisAppFailEvent += RateThisAppFailEvent.Raise;
        platform.RateThisAppWasOpenEvent += RateThisAppWasOpenEvent.Raise;
        // The handler for the log is added before the one that forwards. Handlers of a delegate
        // run in the order in which they were added, so the log line stands before whatever the
        // listeners write, and it appears even if the game has no listener.
        platform.StoreIsOpenEvent += id => PMLogger.Log("OnStoreIsOpen " + id);
        platform.StoreIsOpenEvent += StoreIsOpenEvent.Raise;
        platform.StoreFailToOpenEvent += id => PMLogger.Log("OnStoreFailToOpen " + id);
        // The lambda drops the id, because the public event takes no argument. It also reads the
        // static field at each call, while the lines that bind Raise directly keep the object that
        // the field held during Relay.
        platform.StoreFailToOpenEvent += _ => StoreFailToOpenEvent.Raise();
        platform.StoreWasClosedEvent += id => PMLogger.Log("OnStoreWasClosed " + id);
        platform.StoreWasClosedEvent += StoreWasClosedEvent.Raise;
        platform.PopupCancelledEvent += PopupCancelledEvent.Raise;
        platform.PromptCancelledEvent += PromptCancelledEvent.Raise;
        platform.PopupButtonClickEvent += PopupButtonClickEvent.Raise;
        platform.PromptWithOneFieldFinishedEvent += PromptWithOneFieldFinishedEvent.Raise;
        platform.PromptWithTwoFieldFinishedEvent += PromptWithTwoFieldFinishedEvent.Raise;

        // As with the store, the log entry comes before the game's reaction, so a listener that
        // throws does not hide that the platform reported the failure.
        platform.AdFailEvent += () => PMLogger.Log("PM OnAdFail");
        platform.AdFailEvent += AdFailEvent.Raise;
        platform.EndOfAdEvent += () => PMLogger.Log("PM OnEndOfAd");
        platform.EndOfAdEvent += EndOfAdEvent.Raise;
        platform.InterstitialWillShowEvent += InterstitialWillShowEvent.Raise;
        platform.InterstitialDisplayedEvent += InterstitialDisplayedEvent.Raise;
        platform.InterstitialDisplaySuccessEvent += InterstitialDisplaySuccessEvent.Raise;
        platform.InterstitialClickedEvent += InterstitialClickedEvent.Raise;
        platform.InterstitialCloseEvent += InterstitialCloseEvent.Raise;
        platform.InterstitialRequestedEvent += InterstitialRequestedEvent.Raise;
        platform.InterstitialAvailableEvent += InterstitialAvailableEvent.Raise;
        platform.VideoDisplayedEvent += VideoDisplayedEvent.Raise;
        platform.VideoClickedEvent += VideoClickedEvent.Raise;
        platform.VideoRequestedEvent += VideoRequestedEvent.Raise;
        platform.VideoAvailableEvent += VideoAvailableEvent.Raise;
        platform.VideoWatchedWithSuccessEvent += VideoWatchedWithSuccessEvent.Raise;
        platform.VideoWatchingCancelledEvent += VideoWatchingCancelledEvent.Raise;
        platform.FailWhileWathchingVideoEvent += FailWhileWathchingVideoEvent.Raise;
        platform.InteractiveIconWasShownEvent += InteractiveIconWasShownEvent.Raise;
        platform.InteractiveIconWasHiddenEvent += InteractiveIconWasHiddenEvent.Raise;
        platform.GetRewardSuccessEvent += GetRewardSuccessEvent.Raise;
        platform.FailToGetRewardEvent += FailToGetRewardEvent.Raise;

        // StartPluginManager calls only Relay, so the second group depends on this call. Without
        // it, listeners for the offer wall, recording, ranks, saved games, notifications and
        // Twitter could still be added, but would hear nothing from the platform.
        RelayUnserved(platform);
    }

    // Forwards further events, for example those of video recording.
    private static void RelayUnserved(IPlatformPluginManager platform)
    {
        platform.FailWhileShowingOfferWallEvent += FailWhileShowingOfferWallEvent.Raise;
        platform.EarnPointsByOfferWallEvent += EarnPointsByOfferWallEvent.Raise;
        platform.GetOfferWallPointsEvent += GetOfferWallPointsEvent.Raise;
        platform.GetAllOfferWallPointsEvent += GetAllOfferWallPointsEvent.Raise;
        platform.FailToGetOfferWallPointsEvent += FailToGetOfferWallPointsEvent.Raise;

        platform.ThumbnailReadyAtFilePathEvent += ThumbnailReadyAtFilePathEvent.Raise;
        platform.ThumbnailLoadErrorEvent += ThumbnailLoadErrorEvent.Raise;
        platform.ThumbnailLoadSuccessEvent += ThumbnailLoadSuccessEvent.Raise;
        platform.StartRecordingVideoEvent += StartRecordingVideoEvent.Raise;
        platform.StopRecordingVideoEvent += StopRecordingVideoEvent.Raise;
        platform.UploadVideoDidStartEvent += UploadVideoDidStartEvent.Raise;
        platform.UploadVideoDidProgressEvent += UploadVideoDidProgressEvent.Raise;
        platform.UploadVideoDidCompleteEvent += UploadVideoDidCompleteEvent.Raise;
        platform.VideoManagerWasClosedEvent += VideoManagerWasClosedEvent.Raise;

        platform.GetWorldRankWithLeaderboardKeyEvent += GetWorldRankWithLeaderboardKeyEvent.Raise;
        platform.GetBestRankWithLeaderboardEvent += GetBestRankWithLeaderboardEvent.Raise;
        platform.GetWorldRankSucesfullEvent += GetWorldRankSucesfullEvent.Raise;
        platform.GetWorldRankFailEvent += GetWorldRankFailEvent.Raise;
        platform.LoginInGCSuccessfullEvent += LoginInGCSuccessfullEvent.Raise;
        platform.LoginInGCFailEvent += LoginInGCFailEvent.Raise;
        platform.LoggedOutGCEvent += LoggedOutGC.Raise;
        platform.GetBestRankSuccessEvent += GetBestRankSuccessEvent.Raise;
        platform.GetBestRankFailEvent += GetBestRankFailEvent.Raise;

        platform.CheckCloudSuccessEvent += CheckCloudSuccessEvent.Raise;
        platform.CheckCloudFailEvent += CheckCloudFailEvent.Raise;
        platform.LoadCloudSuccessEvent += LoadCloudSuccessEvent.Raise;
        platform.LoadCloudFailEvent += LoadCloudFailEvent.Raise;
        platform.SaveCloudSuccessEvent += SaveCloudSuccessEvent.Raise;
        platform.SaveCloudFailEvent += SaveCloudFailEvent.Raise;
        platform.SelectCloudSuccessEvent += SelectCloudSuccessEvent.Raise;
        platform.SelectCloudFailEvent += SelectCloudFailEvent.Raise;

        platform.LaunchAfterLocalNotificationEvent += LaunchAfterLocalNotificationEvent.Raise;
        platform.LaunchAfterRemoteNotificationEvent += LaunchAfterRemoteNotificationEvent.Raise;
        platform.LaunchAfterRemoteNotificationWithParamsEvent += LaunchAfterRemoteNotificationWithParamsEvent.Raise;
        // This passes the value of the event itself, not a Raise method. Delegates are immutable,
        // so the platform gets the list as it is now: with two listeners added before the start
        // and a third after it, only the first two are called. Without listeners the value is
        // null, and adding null to a delegate changes nothing.
        platform.LaunchAfterFBNotificationEvent += LaunchAfterFBNotificationEvent;
        platform.ReceivePushEvent += ReceivePushEvent.Raise;
        platform.ReceivePushWithParamsEvent += ReceivePushWithParamsEvent.Raise;

        platform.TwitterFollowFailEvent += TwitterFollowFailEvent.Raise;
        platform.TwitterFollowSuccessEvent += TwitterFollowSuccessEvent.Raise;
        platform.TwitterCheckFollowFailEvent += TwitterCheckFollowFailEvent.Raise;
        platform.TwitterCheckFollowSuccessEvent += TwitterCheckFollowSuccessEvent.Raise;
    }
}
