/*
 * Static entry to dialogs, store pages, sharing, social networks, mail and the clipboard. Methods
 * here adapt arguments where the platform expects another shape, such as an array instead of
 * single texts or two numbers instead of a Vector2, and then forward to the current Platform.
 * Without a platform, a command is dropped and a question gets a fixed answer, which is false or
 * empty text except in DoIHaveNewestVersion. Those answers can look like real ones, so callers
 * should treat them as "not available".
 */
namespace Segno.Game;

// Methods for dialogs, web pages, sharing and the clipboard.
public partial class PluginManager
{
    /// <summary>
    /// Puts the single caption into an array, because the platform's method takes a list of
    /// buttons.
    /// </summary>
    public static void ShowPopup(string title, string message, string button) => ShowPopup(title, message, [button]);
    public static void ShowPopup(string title, string message, string[] buttons) => Platform?.ShowPopup(title, message, buttons);
    public static void ShowUpdatePopup() => Platform?.ShowUpdatePopup();

    /// <summary>Asks the player for a text on a phone. On a computer, this only writes a message to the log.</summary>
    public static void ShowPrompt(string title, string message, string placeHolder, bool autocomplete) =>
        Platform?.ShowPrompt(title, message, [placeHolder], autocomplete);

    /// <summary>Asks the player for two texts on a phone. On a computer, this only writes a message to the log.</summary>
    public static void ShowPrompt(string title, string message, string placeHolder1, string placeHolder2, bool autocomplete) =>
        Platform?.ShowPrompt(title, message, [placeHolder1, placeHolder2], autocomplete);

    /// <summary>
    /// False without a platform, so code that asks this first does not go on to ShowRateThisApp.
    /// </summary>
    public static bool CanShowRateThisApp() => Platform?.CanShowRateThisApp() ?? false;
    public static void ShowRateThisApp() => Platform?.ShowRateThisApp();
    public static void CloseRateThisApp() => Platform?.CloseRateThisApp();
    public static void RequestReview() => Platform?.RequestReview();

    /// <summary>Returns whether this is the newest version of the game. Also true if the newest version is unknown.</summary>
    public static bool DoIHaveNewestVersion() => Platform?.DoIHaveNewestVersion() ?? true;

    public static void DisplayAppInStore(string appId) => Platform?.DisplayAppInStore(appId);
    public static void DisplayAppInStore(string appId, string campaignId, string affiliateId) => Platform?.DisplayAppInStore(appId, campaignId, affiliateId);
    /// <summary>
    /// Two strings mean an app and a banner; three mean an app, a campaign and an affiliate. A
    /// platform that does not override the banner version opens the plain store page.
    /// </summary>
    public static void DisplayAppInStore(string appId, string banner) => Platform?.DisplayAppInStore(appId, banner);
    public static void DisplayAppReviewPage(string appId) => Platform?.DisplayAppReviewPage(appId);
    /// <summary>
    /// Empty text is the answer without a platform, so check for it before putting the link into a
    /// message.
    /// </summary>
    public static string GetAppLink() => Platform?.GetAppLink() ?? "";
    public static void CheckThatAppsAreInstalled(string[] appIds) => Platform?.CheckThatAppsAreInstalled(appIds);
    public static bool AppIsInstalled(string appId) => Platform?.AppIsInstalled(appId) ?? false;

    public static void OpenSharePanel(string[] items) => Platform?.OpenSharePanel(items);
    /// <summary>
    /// Splits the position into X and Y without converting them, so the caller must already use the
    /// coordinates that the platform expects.
    /// </summary>
    public static void OpenSharePanel(string[] items, Vector2 position) => Platform?.OpenSharePanel(items, position.X, position.Y);
    public static void OpenSharePanel(string[] items, string mailTitle) => Platform?.OpenSharePanel(items, mailTitle);
    public static void OpenSharePanel(string[] items, string mailTitle, Vector2 position) => Platform?.OpenSharePanel(items, mailTitle, position.X, position.Y);
    public static void OpenSharePanel(string[] items, Texture? picture, string mailTitle) => Platform?.OpenSharePanel(items, picture, mailTitle);
    /// <summary>
    /// The base class wraps the text in an array and calls the overload for items, so a platform
    /// that overrides only that one serves this call too.
    /// </summary>
    public static void OpenSharePanel(string text, Texture? picture, string mailTitle) => Platform?.OpenSharePanel(text, picture, mailTitle);

    /// <param name="completion">Some dialogs about the sharing call this when the player closes them.</param>
    public static void OpenSharePanel(string text, Texture? picture, string mailTitle, AdAction? completion) =>
        Platform?.OpenSharePanel(text, picture, mailTitle, completion);

    public static void OpenShareWithGif(string[] items, string gifPath) => Platform?.OpenShareWithGif(items, gifPath);
    public static void OpenShareWithGif(string[] items, string gifPath, Vector2 position) => Platform?.OpenShareWithGif(items, gifPath, position.X, position.Y);

    public static void InstagramFollow(string user) => Platform?.InstagramFollow(user);
    public static void YoutubeSubscribe(string channel) => Platform?.YoutubeSubscribe(channel);
    public static void SpotifyFollow(string artist) => Platform?.SpotifyFollow(artist);
    public static void SpotifyFollow(string id, bool isTrack) => Platform?.SpotifyFollow(id, isTrack);
    public static void AppleMusicAdd(string id) => Platform?.AppleMusicAdd(id);
    public static void AppleMusicAdd(string id, bool alternative) => Platform?.AppleMusicAdd(id, alternative);
    public static void TwitterFollow(string account) => Platform?.TwitterFollow(account);
    public static void CheckTwitterFollow(string account) => Platform?.CheckTwitterFollow(account);
    /// <summary>
    /// False has several possible causes: no platform, a platform without this service, or a
    /// refusal by the service itself.
    /// </summary>
    public static bool CanUserTweet() => Platform?.CanUserTweet() ?? false;
    public static void Tweet(string message) => Platform?.Tweet(message);
    public static void Tweet(string message, string second) => Platform?.Tweet(message, second);
    public static void Tweet(string message, string second, string third) => Platform?.Tweet(message, second, third);
    public static void TweetWithTexture(string message, Texture? picture, string third) => Platform?.TweetWithTexture(message, picture, third);
    public static void TweetWithUrlGraphic(string message, string graphicUrl, string third) => Platform?.TweetWithUrlGraphic(message, graphicUrl, third);
    public static bool IsWhatsAppAvailable() => Platform?.IsWhatsAppAvailable() ?? false;
    public static void SendWhatsAppMessage(string message) => Platform?.SendWhatsAppMessage(message);

    public static bool ShowMailComposer(string to, string subject, string text, bool isHtml) => Platform?.ShowMailComposer(to, subject, text, isHtml) ?? false;
    /// <summary>
    /// The type of the fourth argument selects the overload: a bool tells whether the text is HTML,
    /// while a string is the address of an image.
    /// </summary>
    public static bool ShowMailComposer(string to, string subject, string text, string imageAddress) =>
        Platform?.ShowMailComposer(to, subject, text, imageAddress) ?? false;
    /// <summary>
    /// The three strings for the attachment come before the three for the mail. Named arguments
    /// help here, because the compiler cannot detect a swap among six strings in a row.
    /// </summary>
    public static bool ShowMailComposerWithAttachment(string path, string mimeType, string fileName, string to, string subject, string body, bool isHtml) =>
        Platform?.ShowMailComposerWithAttachment(path, mimeType, fileName, to, subject, body, isHtml) ?? false;
    public static bool ShowSMSComposer(string body) => Platform?.ShowSMSComposer(body) ?? false;
    /// <summary>
    /// Takes the recipients first and the text last, whereas the shorter overload has the text
    /// alone.
    /// </summary>
    public static bool ShowSMSComposer(string[] recipients, string body) => Platform?.ShowSMSComposer(recipients, body) ?? false;
    public static bool IsSMSAvailable() => Platform?.IsSMSAvailable() ?? false;
    public static bool IsEmailAvaileable() => Platform?.IsEmailAvaileable() ?? false;
    public static void CopyToClipboard(string text) => Platform?.CopyToClipboard(text);
    /// <summary>
    /// Empty text does not prove that the clipboard is empty, since it is also the answer without a
    /// platform.
    /// </summary>
    public static string PasteFromClipboard() => Platform?.PasteFromClipboard() ?? "";
}
