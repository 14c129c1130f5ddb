/*
 * Turns share requests into one action: the share methods end in Share, which opens the share
 * sheet and raises onShareResultEvent with true from the sheet's callback. Initialize attaches the
 * component to the LoginUtil object, which it creates if the world has none, and Awake then
 * registers the component as the instance that Instance returns. Callers therefore run Initialize
 * before they use Instance, which can be null until then.
 */
namespace Segno.Game;

/// <summary>
/// Shares on social networks. None is available here, so the methods for them open the share sheet with the game's page in the store.
/// </summary>
public sealed class QVXShareUtils : Component
{
    /// <summary>Raised with true when the player closes the message box that appears after sharing.</summary>
    public Signal<bool> onShareResultEvent = new();

    public static QVXShareUtils? Instance => SceneSingleton<QVXShareUtils>.Instance;

    public static void Initialize()
    {
        // Repeated calls stop here once an instance is registered, so they do not add a second
        // component to the LoginUtil object.
        if (Instance != null) return;
        Log.Info("Initialize QuorvixShare");
        (World.FindObject("LoginUtil") ?? World.Add(new("LoginUtil"))).Add<QVXShareUtils>();
    }

    public void Init() { }
    public void share() { }

    /// <summary>
    /// These checks look for an Android package name. The share methods do not consult them.
    /// </summary>
    public bool IsFacebookInstalled() => HasApp("com.facebook.katana");
    public bool IsMessengerInstalled() => HasApp("com.facebook.orca");
    public bool IsWechatInstalled() => HasApp("com.tencent.mm");
    public bool IsQQInstalled() => HasApp("com.tencent.mobileqq");
    public bool IsTwitterInstalled() => HasApp("com.twitter.android");
    public bool IsSinaWeiboInstalled() => HasApp("com.weico.international");

    /// <summary>
    /// The share methods do not use scene, path or kind. At most one string goes on, as the first
    /// line of the shared text.
    /// </summary>
    public void ShareTextToWechat(int scene, string text, int kind) => Share(text);
    public void ShareImageToWechat(int scene, string path, int kind) => Share();
    public void ShareWebPageUrlToWechat(int scene, string url, string title, string text, string path, int kind) => Share(title);
    public void ShareTextToQQ(int scene, string text, int kind) => Share();
    public void ShareImageToQQ(int scene, string path, string text, int kind) => Share(LikeUsButton.StoreGameLink);
    public void ShareWebPageUrlToQQ(int scene, string title, string url, string text, string path, string name, int kind) => Share(title);
    public void ShareTextToSinaWeibo(int scene, string text, int kind) => Share(text);
    public void ShareImageToSinaWeibo(int scene, string path, int kind) => Share();
    public void ShareWebPageUrlToSinaWeibo(int scene, string url, string title, string text, string path, int kind) => Share(title);
    public void ShareImageToFacebookTimeLine(int scene, string path) => Share();
    public void ShareWebPageUrlToFacebookTimeLine(int scene, string url, string text, string title, string path) => Share(title);
    public void ShareImageToFacebookMessenger(int scene, string path) => Share();
    public void ShareWebPageUrlToFacebookMessenger(int scene, string url, string text, string title, string path) => Share();
    public void ShareToTwitter(int scene, string title, string text, string path) => Share(title);
    public void ShareToSystem(int scene, string title, string text) => Share(title);

    protected override void Awake()
    {
        // The first component to wake becomes the instance. A later one stays unregistered, so
        // listeners on Instance do not hear its onShareResultEvent.
        if (Instance == null) SceneSingleton<QVXShareUtils>.Register(this);
    }

    private static bool HasApp(string package) => AndroidUtilitiesManager.Instance.HasApp(package);

    /// <summary>
    /// The text is the heading, a line break and the store link. Without a heading it begins with
    /// an empty line.
    /// </summary>
    private void Share(string heading = "") => ShareSheet.Open($"{heading}\n{LikeUsButton.StoreGameLink}", null, () => onShareResultEvent.Raise(true));
}
