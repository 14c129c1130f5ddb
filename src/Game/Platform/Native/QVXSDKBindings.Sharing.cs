namespace Segno.Game;

// Social networks. The game has no direct access to them, so it opens the share sheet instead.
public static partial class QVXSDKBindings
{
    public static bool CanFBShare() => false;

    /// <summary>Would let the player choose a social network; does nothing here.</summary>
    public static void ShowPopup() { }

    public static void ShareToFacebookUrl(string imageUrl, string shareUrl, string message) => PluginManager.OpenSharePanel([message, shareUrl], "Segno");

    public static void ShareToFacebookImage(string imagePath) => Share(imagePath);
    public static void ShareToWeChat(string imagePath) => Share(imagePath);
    public static void ShareToMoments(string imagePath) => Share(imagePath);
    public static void ShareToWeibo(string imagePath) => Share(imagePath);
    public static void ShareToQQ(string imagePath) => Share(imagePath);
    public static void ShareImageToQQ(string imagePath) => Share(imagePath);

    private static void Share(string link) => PluginManager.OpenSharePanel([link]);
}
