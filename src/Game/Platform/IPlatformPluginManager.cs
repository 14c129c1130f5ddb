/*
 * Gathers what the game asks of its host behind one contract: settings, ads, dialogs, sharing,
 * scores, cloud saves, notifications, statistics and screen recording. It holds signatures only,
 * so state and behaviour belong to the implementing class, and a changed signature must be
 * followed there. Queries such as IsAdCached or AppIsInstalled hand back their answer directly.
 * Requests such as GetWorldRank, LoadGameData or CheckCloudSaves return void, so a caller cannot
 * use their outcome in the next statement. Where an action returns bool, as ShowSMSComposer does,
 * the caller can react to the result at once.
 */
namespace Segno.Game;

/// <summary>The services of a platform, such as ads, dialogs and settings. The game uses them through <see cref="PluginManager"/>.</summary>
public partial interface IPlatformPluginManager
{
    /// <summary>
    /// The settings from the server, or the platform's fallback settings if loading failed at the start. Null until any of them are loaded.
    /// </summary>
    IReadOnlyDictionary<string, string>? RemoteParameters { get; }

    /// <summary>The settings that are delivered with the game.</summary>
    IReadOnlyDictionary<string, string>? LocalParameters { get; }
    /// <summary>
    /// Can be null as well as empty, so check for null before reading its count or looping over it.
    /// </summary>
    IReadOnlyList<PMPush>? PMPushes { get; }
    bool IsPluginManagerReady { get; }
    bool displayGameCenterIcon { get; }

    void Initialize();
    /// <summary>
    /// Returns no value despite its form, so a condition has to read IsPluginManagerReady instead.
    /// </summary>
    void IsInitialized();
    void RefreshConfig();
    void RefreshConfig(string address);
    /// <summary>
    /// A bare null fits both this overload and the one that takes an address, so the compiler
    /// rejects RefreshConfig(null); cast the argument to choose one.
    /// </summary>
    void RefreshConfig(IReadOnlyDictionary<string, string> parameters);
    bool IsInReview();
    bool DoIHaveNewestVersion();
    bool IsFunctionalityEnable(PMFunctionality kind);
    bool IsFunctionalityEnableInReview(PMFunctionality kind);
    void SetGameState(PMGameState state);
    PMGameState GetGameState();
    void SetInGameplay(bool flag);
    void BlockBackFromBackground();

    void ShowAdIfPossible(bool placement);
    void ShowAdWithVariant(string variant, bool placement);
    /// <summary>
    /// Gives no result, so a caller learns whether the ad is there by passing the same variant text
    /// to IsAdCached.
    /// </summary>
    void CacheAdWithVariant(string variant);
    bool IsAdCached(string variant);
    bool ShowCachedAdWithVariant(string variant, int channel, int mode);
    void ShowScreenAd();
    void HideScreenAd();
    void BlockAllAds();
    void UnlockAllAds();
    bool AdmobVideoIsReady();
    bool ShowVideoForCoin(string id, bool flag, int a, int b);
    void CacheCommercialVideo(string id);
    void CacheVideo(string id);
    void ShowOfferWall(string id);
    void GetOfferWallPoints(string id);
    void ShowMoreGames();
    int CountMoreGames();

    /// <summary>
    /// No handle is returned. A place is named again by its x and y on removal, so the caller must
    /// keep both; size is not needed for that.
    /// </summary>
    void RegisterInteractiveIconPlace(int x, int y, int size);
    void RegisterSceneInteractiveIcon(int scene);
    void UnregisterInteractiveIconPlace(int x, int y, float delay);
    void UnregisterSceneInteractiveIcon(int scene, float delay);
    void UnregisterAllInteractiveIconPlaces(float delay);
    void UnregisterAllInteractiveIcons(float delay);
    int GetAvailableIconsCount();

    /// <summary>
    /// The chosen button is not returned, so code that depends on the choice cannot simply follow
    /// this call.
    /// </summary>
    void ShowPopup(string title, string message, string[] buttons);
    void ShowPrompt(string title, string message, string[] placeHolders, bool autocomplete);
    void ShowUpdatePopup();
    bool CanShowRateThisApp();
    void ShowRateThisApp();
    void CloseRateThisApp();
    void RequestReview();
    void DisplayAppInStore(string appId);
    void DisplayAppInStore(string appId, string campaignId, string affiliateId);
    void DisplayAppInStore(string appId, string banner);
    void DisplayAppReviewPage(string appId);
    string GetAppLink();
    /// <summary>
    /// Takes several ids but returns nothing; AppIsInstalled gives a direct answer for a single id.
    /// </summary>
    void CheckThatAppsAreInstalled(string[] appIds);
    bool AppIsInstalled(string appId);

    void OpenSharePanel(string[] items);
    void OpenSharePanel(string[] items, string mailTitle);
    void OpenSharePanel(string[] items, float x, float y);
    void OpenSharePanel(string[] items, string mailTitle, float x, float y);
    void OpenSharePanel(string[] items, Texture? picture, string mailTitle);
    /// <summary>
    /// The type of the first argument separates this overload from the one above: a string lands
    /// here, a string[] there. The picture may be null in both.
    /// </summary>
    void OpenSharePanel(string text, Texture? picture, string mailTitle);
    void OpenSharePanel(string text, Texture? picture, string mailTitle, AdAction? completion);
    void OpenShareWithGif(string[] items, string gifPath);
    void OpenShareWithGif(string[] items, string gifPath, float x, float y);
    void InstagramFollow(string user);
    void YoutubeSubscribe(string channel);
    void SpotifyFollow(string artist);
    void SpotifyFollow(string id, bool isTrack);
    void AppleMusicAdd(string id);
    void AppleMusicAdd(string id, bool alternative);
    bool CanUserTweet();
    void Tweet(string message);
    void Tweet(string message, string second);
    void Tweet(string message, string second, string third);
    void TweetWithTexture(string message, Texture? picture, string third);
    void TweetWithUrlGraphic(string message, string graphicUrl, string third);
    void TwitterFollow(string account);
    void CheckTwitterFollow(string account);
    bool IsWhatsAppAvailable();
    void SendWhatsAppMessage(string message);
    bool ShowMailComposer(string to, string subject, string text, bool isHtml);
    /// <summary>
    /// The type of the fourth argument selects the overload: true or false sets isHtml above, while
    /// a text is taken as imageAddress here.
    /// </summary>
    bool ShowMailComposer(string to, string subject, string text, string imageAddress);
    bool ShowMailComposerWithAttachment(string path, string mimeType, string fileName, string to, string subject, string body, bool isHtml);
    bool ShowSMSComposer(string body);
    bool ShowSMSComposer(string[] recipients, string body);
    bool IsSMSAvailable();
    bool IsEmailAvaileable();
    void CopyToClipboard(string text);
    string PasteFromClipboard();

    void GameCenterLogIn();
    void GameCenterLogOut();
    bool GameCenterIsSignedIn();
    bool IsSocialGamingSignedIn();
    string GetGameCenterPlayerName();
    void ShowLeaderboard(string key, LeaderboardTimeScope scope);
    void ShowLeaderboards(LeaderboardTimeScope scope);
    /// <summary>
    /// The score is not returned, so it cannot be compared with a new score right after the call.
    /// </summary>
    void GetLeaderboardBestScore(string key, LeaderboardTimeScope scope);
    void ReportScore(int score, string key);
    void GetWorldRank(string key);
    void ShowAchievements();
    void ReportAchievement(string id, float progress);
    void ReportAchievementStep(string id, int steps);
    void ResetAchievements();
    bool IsAchievementReached(string id);

    void CheckCloudSaves();
    void ShowSelectUI();
    void SaveGame(string name, byte[] data);
    /// <summary>
    /// Passing null as a third argument still selects this overload, so leave the argument out to
    /// save without a picture.
    /// </summary>
    void SaveGame(string name, byte[] data, byte[] picture);
    void DeleteGame(string name);
    /// <summary>
    /// The bytes given to SaveGame do not come back as a return value here; the name is all that
    /// the caller supplies.
    /// </summary>
    void LoadGameData(string name);

    /// <summary>
    /// The parameters may be null when the notification carries no extra data. The message and the
    /// date are required.
    /// </summary>
    void ScheduleGameNotification(string message, DateTime fireDate, IDictionary? parameters);
    void ScheduleNotificationForDailyBonus(string message, DateTime fireDate, PMCalendarUnit repeatUnit);
    void ClearNotificationForDailyBonus();
    void ClearGameNotifications();
    void ClearReceivedLocalNotifications();
    void ChangeNotificationText(string text);
    void RegisterPush();
    void SetPushNotificationAlert(bool enable);

    void SendView(string screen);
    void SendEvent(string category, string action, string label);
    void SendEvent(string category, string action, string label, long value, string key, string text);
    void SendTiming(string category, long milliseconds);
    void SetKey(string key, string value);
    void ClearKey(string key);
    void SetDryRun(bool flag);
    void EnableAdvertisingIdCollection();
    void LogFiksuEvent(string name);

    PMDeviceType GetDeviceType();
    string GetDeviceTypeString();
    string GetDeviceLanguage();
    string GetDeviceLocalization();
    bool IsOpenGL2Enabled();
    void GetRewardForCode();

    void ShowVideoManager();
    void StartRecordingVideo();
    void StopRecordingVideo();
    void PauseRecordingVideo();
    void ResumeRecordingVideo();
    void PlayLastRecordingVideo();
    /// <summary>
    /// Returns neither a picture nor a path, so the call alone gives the caller no image to show.
    /// </summary>
    void TakeThumbnail();
    void VideoSharingModal();
    void LoadThumbnailFromFile(string path);
    bool IsRecordingVideoPaused();
    bool IsDuringRecordingVideo();
    bool IsRecordingSupported();
    /// <summary>
    /// Asked separately from IsRecordingSupported, and this contract does not promise that one
    /// answer implies the other.
    /// </summary>
    bool IsVideoManagerSupported();
    void SetDisableCoreDevicesForVideoRecording(bool flag);
    void SetLowMemoryDeviceForVideoRecording(bool flag);
}
