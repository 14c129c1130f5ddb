using System.Text.Json;

namespace Segno.Game;

/// <summary>Shares texts and images, usually through <see cref="ShareSheet"/>.</summary>
public sealed class AndroidSharingProvider : Component
{
    private const string SavedScreen = "/SavedScreen.png";

    // The image to share. `shareMessage` and `shareTitle` are its texts.
    private Texture? shareTex;
    private string shareMessage = "";
    private string shareTitle = "";
    private AdAction? closeCB;

    /// <summary>Raised when a share sheet or an e-mail is requested, so that the player's return is not treated as a return from the background.</summary>
    public Signal FalseBackFromBackgroundEvent = new();

    public static bool ShareWithFacebook =>
        SceneSingleton<AndroidSharingProvider>.Instance != null && !QVXSDKBindings.isCNFromServer && QVXSDKBindings.CanFBShare();

    public bool IsCN => QVXSDKBindings.isCNFromServer;

    /// <summary>Asks the platform to open an e-mail to the address `email`. This edition has no e-mail service, so nothing opens.</summary>
    public static void SendEmail(string body, string email, string subject)
    {
        if (SceneSingleton<AndroidSharingProvider>.Instance is { } provider) provider.OnFalseBackFromBackground();
        PluginManager.ShowMailComposer(email, "RATE GAME " + subject, body, false);
    }

    public void Initialize(SceneObject? parent)
    {
        SceneSingleton<AndroidSharingProvider>.Register(this);
        PMLogger.Log("Start initializaing sharing");
        if (parent != null) SceneObject.SetParent(parent);
        PMLogger.Log("End initializaing sharing");
    }

    public void OpenSharePanel(string[] items) => OpenSharePanel(items, "");
    public void OpenSharePanel(string[] items, float position_x, float position_y) => OpenSharePanel(items, "");
    public void OpenSharePanel(string[] items, string mailTitle, float position_x, float position_y) => OpenSharePanel(items, mailTitle);

    public void OpenSharePanel(string[] items, string mailTitle)
    {
        OstrelAndroidNative.Instance.OpenSharePanel(string.Concat(items), mailTitle);
        OnFalseBackFromBackground();
    }

    public void OpenSharePanel(string shareMsg, Texture? tex, string mailTitle)
    {
        ShareBySheet(shareMsg, tex, mailTitle);
        OnFalseBackFromBackground();
    }

    public void OpenSharePanel(string shareMsg, Texture? tex, string mailTitle, AdAction? closeCallback)
    {
        shareMessage = shareMsg;
        shareTex = tex;
        shareTitle = mailTitle;
        closeCB = closeCallback;
        if (IsCN)
        {
            Nativeutil.ShareButtonClickedEvent += OnSharePopupClicked;
            QVXSDKBindings.ShowPopup();
        }
        else if (QVXSDKBindings.CanFBShare() && GameUtils.HasFastInternet) ShareToFacebook(tex?.ToPng() ?? [], shareMsg);
        else ShareBySheet(shareMsg, tex, mailTitle);
        OnFalseBackFromBackground();
    }

    /// <summary>Shares the image on the network that the player has chosen. "more" opens the share sheet, and "cancel" ends the request.</summary>
    public void OnSharePopupClicked(string target)
    {
        Nativeutil.ShareButtonClickedEvent -= OnSharePopupClicked;
        switch (target)
        {
            case "wechat": SharePicture(QVXSDKBindings.ShareToWeChat, PMFileUtils.GetPersistentDataPath()); break;
            case "qq": SharePicture(QVXSDKBindings.ShareImageToQQ, PMFileUtils.GetTemporaryCachePath()); break;
            case "weibo": SharePicture(QVXSDKBindings.ShareToWeibo, PMFileUtils.GetPersistentDataPath()); break;
            case "moments": SharePicture(QVXSDKBindings.ShareToMoments, PMFileUtils.GetPersistentDataPath()); break;
            case "more": OpenSharePanel(shareMessage, shareTex, shareTitle); break;
            case "cancel": closeCB?.Invoke(); break;
        }
    }

    public void ShareToFacebook(byte[] shareData, string message) { }

    public IEnumerator ShareFBItemsWithCorrectUrl(byte[] shareData, string message)
    {
        yield return Wait.NextFrame;
    }

    /// <summary>
    /// Shares the page and the image whose addresses are in the service's reply `body`. Without addresses, the image itself is shared.
    /// </summary>
    public void ShareFBIParse(string body, string message)
    {
        Log.Info("SharingBinding :: ShareFBItemsWithCorrectUrl :: ");
        try
        {
            using var reply = JsonDocument.Parse(body);
            var data = reply.RootElement.GetProperty("data");
            var (page, picture) = (data.GetProperty("share_url").GetString()!, data.GetProperty("image_url").GetString()!);
            QVXSDKBindings.ShareToFacebookUrl(picture, page, message);
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            SharePicture(QVXSDKBindings.ShareToFacebookImage, PMFileUtils.GetPersistentDataPath());
        }
    }

    public void OnFalseBackFromBackground() => FalseBackFromBackgroundEvent.Raise();

    private static void ShareBySheet(string message, Texture? picture, string mailTitle)
    {
        if (picture is null) OstrelAndroidNative.Instance.OpenSharePanel(message, mailTitle);
        else OstrelAndroidNative.Instance.OpenSharePanel(message, mailTitle, picture);
    }

    private void SharePicture(Action<string> share, string folder)
    {
        if (shareTex is null) return;
        Pictures.Write(shareTex, folder + SavedScreen, written =>
        {
            if (written.Result is { } path) share(path);
            else Log.Warning($"The picture could not be shared: {written.Error}");
        });
    }
}
