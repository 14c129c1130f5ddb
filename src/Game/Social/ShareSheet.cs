using System.Globalization;

namespace Segno.Game;

/// <summary>Shares a result on a computer: saves the image in the player's folder for pictures and copies the text to the clipboard.</summary>
internal static class ShareSheet
{
    public static void Open(string text, Texture? picture, Action closed)
    {
        App.Clipboard = text.Trim();
        if (picture is null)
        {
            Tell(Translator.GetValidatedString("Text copied", true), closed);
            return;
        }

        var folder = Path.Combine(App.PicturesFolder, "Segno");
        Pictures.Write(picture, Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"Segno {Clock.Now:yyyy-MM-dd HH.mm.ss}.png")), written =>
        {
            if (written.Error is null)
                Tell(Translator.GetValidatedString("Picture saved", true).Replace("{0}", Path.Combine(Path.GetFileName(App.PicturesFolder), "Segno")), closed);
            else GameUtils.ShowScreenshotFailedMessage(closed, null);
        });
    }

    // Shows a notice below the shared image, or in a message box if the image is not visible.
    private static void Tell(string notice, Action closed)
    {
        if (ShareImagePreviewScript.Instance is { } preview) preview.notice.Content = notice;
        else MessageBox.Instance.Show(notice, closed);
    }
}
