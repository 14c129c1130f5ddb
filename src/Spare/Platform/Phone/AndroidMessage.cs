/*
 * Shows a native message with one button; a press raises `OnComplete` first and then finishes the
 * popup with null, because there is no choice to report.
 */
namespace Segno.Game;

/// <summary>A message that the player confirms with one button.</summary>
public sealed class AndroidMessage : BaseAndroidPopup
{
    public string ok { get; private set; } = "";

    public Signal OnComplete = new();

    public static AndroidMessage Create(string title, string message, string ok = "Ok") =>
        Open<AndroidMessage>(PopupName, title, message, popup => popup.ok = ok);

    protected override void init() => NativeDialog.Show(title, message, (ok, () =>
    {
        OnComplete.Raise();
        Finish(null);
    }));
}
