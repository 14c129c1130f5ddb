/*
 * Asks for a rating with three answers in a native dialog. `Create` fills in the texts and the
 * address, `init` shows them, and the answer is reported as RATED, REMIND or DECLINED.
 */
namespace Segno.Game;

/// <summary>Asks the player to rate the game.</summary>
public sealed class AndroidRateUsPopUp : AndroidQuestion
{
    public string later { get; private set; } = "";

    /// <summary>Address of the page for ratings.</summary>
    public string url { get; private set; } = "";

    public static AndroidRateUsPopUp Create(string title, string message, string url,
        string yes = "Rate app", string later = "Later", string no = "No, thanks") =>
        Open<AndroidRateUsPopUp>(nameof(AndroidRateUsPopUp), title, message, popup =>
        {
            popup.url = url;
            popup.yes = yes;
            popup.later = later;
            popup.no = no;
        });

    protected override void init() => NativeDialog.Show(title, message,
        (yes, Rate), (later, () => Complete(AndroidDialogResult.REMIND)), (no, () => Complete(AndroidDialogResult.DECLINED)));

    private void Rate()
    {
        // Open the page before completing, because completing also finishes the popup. RATED means
        // only that the page was requested.
        App.OpenAddress(url);
        Complete(AndroidDialogResult.RATED);
    }
}
