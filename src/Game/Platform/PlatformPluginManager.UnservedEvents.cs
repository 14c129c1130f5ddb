/*
 * Gives platform classes a way to announce results of services such as offer walls, video
 * recording, saved games and push messages. C# lets only the declaring class raise an event, so
 * each event here has a matching On method that passes its arguments on unchanged. Without
 * subscribers, such a call does nothing. Handlers run at once on the caller's thread, and an
 * exception in one skips those after it and reaches the caller. Nothing is stored, so a handler
 * that subscribes late misses earlier events.
 */
namespace Segno.Game;

// Events of services that the game does not have yet, such as video recording. Almost none of them are raised.
public abstract partial class PlatformPluginManager
{
    /// <summary>
    /// Names in one declaration are separate events, each with its own subscribers. These two carry
    /// no id, so a handler that needs to know which request failed must remember it.
    /// </summary>
    public event AdAction? FailWhileShowingOfferWallEvent, FailToGetOfferWallPointsEvent;
    public event AdActionInt? EarnPointsByOfferWallEvent, GetAllOfferWallPointsEvent;
    /// <summary>
    /// The points come first and the wall second: 50 points from wall "a" arrive as (50, "a").
    /// GetAllOfferWallPointsEvent carries the number alone.
    /// </summary>
    public event AdActionGeneric2<int, string>? GetOfferWallPointsEvent;

    /// <summary>
    /// Delivers a path, while ThumbnailLoadSuccessEvent delivers a texture. Raising one does not
    /// raise the other.
    /// </summary>
    public event AdActionString? ThumbnailReadyAtFilePathEvent;
    public event AdActionGeneric1<Texture>? ThumbnailLoadSuccessEvent;
    public event AdAction? ThumbnailLoadErrorEvent, StartRecordingVideoEvent, StopRecordingVideoEvent, VideoManagerWasClosedEvent;
    /// <summary>
    /// The number stands for the video, as in UploadVideoDidProgressEvent, so a handler can match
    /// start, progress and completion. Nothing here enforces that order.
    /// </summary>
    public event AdActionInt? UploadVideoDidStartEvent, UploadVideoDidCompleteEvent;
    public event AdActionGeneric2<int, float>? UploadVideoDidProgressEvent;

    /// <summary>
    /// The rank comes first, then the key of the leaderboard. Both are strings, so the compiler
    /// does not notice if they are swapped.
    /// </summary>
    public event AdActionDoubleString? GetWorldRankWithLeaderboardKeyEvent, GetBestRankWithLeaderboardEvent;
    public event AdActionString? GetWorldRankSucesfullEvent, GetBestRankSuccessEvent;
    public event AdAction? GetWorldRankFailEvent, GetBestRankFailEvent, LoginInGCSuccessfullEvent, LoginInGCFailEvent, LoggedOutGCEvent;

    public event AdActionInt? CheckCloudSuccessEvent;
    /// <summary>
    /// Handlers receive the same array, not copies. One that changes the bytes changes them for the
    /// handlers that run after it.
    /// </summary>
    public event AdActionGeneric1<byte[]>? LoadCloudSuccessEvent;
    public event AdActionString? SelectCloudSuccessEvent;
    public event AdAction? SaveCloudSuccessEvent, CheckCloudFailEvent, LoadCloudFailEvent, SaveCloudFailEvent, SelectCloudFailEvent;

    /// <summary>For the result of deleting a saved game in the cloud. No platform raises these events yet.</summary>
    public event AdAction? DeleteCloudSuccessEvent, DeleteCloudFailEvent;

    public event AdActionGeneric1<IReadOnlyDictionary<string, object>>? LaunchAfterLocalNotificationEvent;
    /// <summary>
    /// The dictionary is untyped, so handlers have to cast what they read. They should leave it
    /// unchanged, since the next handler receives the same object.
    /// </summary>
    public event AdActionGeneric1<IDictionary>? LaunchAfterRemoteNotificationWithParamsEvent;
    /// <summary>
    /// LaunchAfterRemoteNotificationEvent is independent of the event with parameters: each public
    /// method below raises just one of them. Code that must react to both subscribes to both.
    /// </summary>
    public event AdAction? LaunchAfterRemoteNotificationEvent, LaunchAfterFBNotificationEvent;
    public event AdActionDoubleString? ReceivePushEvent;
    public event AdActionTripleString? ReceivePushWithParamsEvent;

    public event AdActionString? TwitterFollowSuccessEvent, TwitterFollowFailEvent, TwitterCheckFollowFailEvent;
    /// <summary>
    /// Success means that the check was completed, not that the player follows the account. An
    /// account that is not followed gives (account, false).
    /// </summary>
    public event AdActionGeneric2<string, bool>? TwitterCheckFollowSuccessEvent;

    /// <summary>
    /// The three launch methods here are public, unlike the protected ones below, so code outside
    /// the platform classes can report how the game was started.
    /// </summary>
    public void OnLaunchAfterLocalNotification(IReadOnlyDictionary<string, object> data) => LaunchAfterLocalNotificationEvent?.Invoke(data);
    public void OnLaunchAfterRemoteNotification() => LaunchAfterRemoteNotificationEvent?.Invoke();
    public void OnLaunchAfterRemoteNotificationWithParameters(IDictionary data) => LaunchAfterRemoteNotificationWithParamsEvent?.Invoke(data);

    protected void OnFailWhileShowingOfferWall() => FailWhileShowingOfferWallEvent?.Invoke();
    protected void OnEarnPointsByOfferWall(int points) => EarnPointsByOfferWallEvent?.Invoke(points);
    protected void OnGetOfferWallPoints(int points, string wall) => GetOfferWallPointsEvent?.Invoke(points, wall);
    protected void OnGetAllOfferWallPoints(int points) => GetAllOfferWallPointsEvent?.Invoke(points);
    protected void OnFailToGetOfferWallPoints() => FailToGetOfferWallPointsEvent?.Invoke();

    protected void OnThumbnailReadyAtFilePath(string path) => ThumbnailReadyAtFilePathEvent?.Invoke(path);
    protected void OnThumbnailLoadError() => ThumbnailLoadErrorEvent?.Invoke();
    protected void OnThumbnailLoadSuccess(Texture thumbnail) => ThumbnailLoadSuccessEvent?.Invoke(thumbnail);
    protected void OnStartRecordingVideo() => StartRecordingVideoEvent?.Invoke();
    protected void OnStopRecordingVideo() => StopRecordingVideoEvent?.Invoke();
    protected void OnUploadVideoDidStart(int video) => UploadVideoDidStartEvent?.Invoke(video);
    /// <summary>
    /// There is no range check or scaling: handlers see the progress just as the platform reports
    /// it.
    /// </summary>
    protected void OnUploadVideoDidProgress(int video, float progress) => UploadVideoDidProgressEvent?.Invoke(video, progress);
    protected void OnUploadVideoDidComplete(int video) => UploadVideoDidCompleteEvent?.Invoke(video);
    protected void OnVideoManagerWasClosed() => VideoManagerWasClosedEvent?.Invoke();

    protected void OnGetWorldRankWithLeaderboardKey(string rank, string key) => GetWorldRankWithLeaderboardKeyEvent?.Invoke(rank, key);
    protected void OnGetBestRankWithLeaderboard(string rank, string key) => GetBestRankWithLeaderboardEvent?.Invoke(rank, key);
    protected void OnGetWorldRankSucesfull(string rank) => GetWorldRankSucesfullEvent?.Invoke(rank);
    protected void OnGetWorldRankFail() => GetWorldRankFailEvent?.Invoke();
    protected void OnGetBestRankSuccess(string rank) => GetBestRankSuccessEvent?.Invoke(rank);
    protected void OnGetBestRankFail() => GetBestRankFailEvent?.Invoke();
    protected void OnLoginInGCSuccessfull() => LoginInGCSuccessfullEvent?.Invoke();
    protected void OnLoginInGCFail() => LoginInGCFailEvent?.Invoke();
    protected void OnLoggedOutGC() => LoggedOutGCEvent?.Invoke();

    protected void OnCheckCloudSuccess(int count) => CheckCloudSuccessEvent?.Invoke(count);
    protected void OnCheckCloudFail() => CheckCloudFailEvent?.Invoke();
    protected void OnLoadCloudSuccess(byte[] data) => LoadCloudSuccessEvent?.Invoke(data);
    protected void OnLoadCloudFail() => LoadCloudFailEvent?.Invoke();
    protected void OnSaveCloudSuccess() => SaveCloudSuccessEvent?.Invoke();
    protected void OnSaveCloudFail() => SaveCloudFailEvent?.Invoke();
    protected void OnSelectCloudSuccess(string name) => SelectCloudSuccessEvent?.Invoke(name);
    protected void OnSelectCloudFail() => SelectCloudFailEvent?.Invoke();
    protected void OnDeleteCloudSuccess() => DeleteCloudSuccessEvent?.Invoke();
    protected void OnDeleteCloudFail() => DeleteCloudFailEvent?.Invoke();

    protected void OnLaunchAfterFBNotification() => LaunchAfterFBNotificationEvent?.Invoke();
    protected void OnReceivePush(string title, string text) => ReceivePushEvent?.Invoke(title, text);
    /// <summary>
    /// Does not raise ReceivePushEvent as well. A platform that wants to reach the subscribers of
    /// both events must call both methods.
    /// </summary>
    protected void OnReceivePushWithParams(string title, string text, string data) => ReceivePushWithParamsEvent?.Invoke(title, text, data);

    protected void OnTwitterFollowFail(string account) => TwitterFollowFailEvent?.Invoke(account);
    protected void OnTwitterFollowSuccess(string account) => TwitterFollowSuccessEvent?.Invoke(account);
    protected void OnTwitterCheckFollowFail(string account) => TwitterCheckFollowFailEvent?.Invoke(account);
    protected void OnTwitterCheckFollowSuccess(string account, bool isFollowed) => TwitterCheckFollowSuccessEvent?.Invoke(account, isFollowed);
}
