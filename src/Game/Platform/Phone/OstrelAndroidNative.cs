/*
 * Turns each sharing request into a two-part text for the share sheet, with a line break between
 * the parts. A request with an image first writes it to a file, and the callback of that write
 * opens the sheet if there was no error; the other requests open it directly.
 */
namespace Segno.Game;

/// <summary>Shares texts and images through <see cref="ShareSheet"/>. Most methods add the address of the game's page in the store.</summary>
public sealed class OstrelAndroidNative : Singleton<OstrelAndroidNative>
{
    public void Initialize() { }

    public void OpenSharePanel(string shareMsg, string mailTitle, Texture image, string title = "Sharing") =>
        Pictures.Write(image, PMFileUtils.GetPersistentDataPath() + "/ShareScreen.png", written =>
        {
            if (written.Error is null) Share(shareMsg, LikeUsButton.StoreGameLink, image);
            else Log.Warning($"The picture could not be shared: {written.Error}");
        });

    public void ShareByFacebook(string shareMsg, string mailTitle, Texture image, string title = "Sharing") =>
        OpenSharePanel(shareMsg, mailTitle, image, title);
    /// <summary>
    /// The title comes first here: text "Hi" with title "Score" gives "Score" and, below it, "Hi".
    /// </summary>
    public void OpenSharePanel(string text, string mailTitle, string title = "Sharing") => Share(mailTitle, text);
    public void ShareWithWhatsApp(string message) => Share(message, LikeUsButton.StoreGameLink);
    public void ShareWithSMS(string message) => Share(message, LikeUsButton.StoreGameLink);

    private static void Share(string subject, string text, Texture? picture = null) =>
        ShareSheet.Open($"{subject}\n{text}", picture, static () => { });
}
