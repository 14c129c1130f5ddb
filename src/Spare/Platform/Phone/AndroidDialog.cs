/*
 * Asks a question with two answers in a native dialog: `Create` sets the button texts that `init`
 * reads, and each button completes the popup with YES or NO.
 */
namespace Segno.Game;

/// <summary>A dialog with a question and two answers.</summary>
public sealed class AndroidDialog : AndroidQuestion
{
    public static AndroidDialog Create(string title, string message, string yes = "Yes", string no = "No") =>
        Open<AndroidDialog>(PopupName, title, message, popup => (popup.yes, popup.no) = (yes, no));

    protected override void init() =>
        NativeDialog.Show(title, message, (yes, () => Complete(AndroidDialogResult.YES)), (no, () => Complete(AndroidDialogResult.NO)));
}
