namespace Segno.Game;

// Dialogs, and the messages that return their results.
public sealed partial class AndroidUtilitiesManager
{
    private const string Separator = "OstrelAndroidNative";
    private const string UpdateNow = "Update Now";
    private const string UpdateCounterKey = "updatePopupCounter";

    /// <summary>Raised before a dialog takes the focus. The next return to the game must not count as a return from the background.</summary>
    public Signal FalseBackFromBackgroundEvent = new();
    public Signal<string> PromptWithOneFieldFinishedEvent = new();
    public Signal<string, string> PromptWithTwoFieldFinishedEvent = new();
    public Signal PromptCancelledEvent = new();

    /// <summary>Raised with the text of a popup's first button when the player presses this button.</summary>
    public Signal<string> PopUpFinishedEvent = new();
    public Signal PopUpCancelledEvent = new();
    public Signal<string> PopupButtonClickEvent = new();
    public Signal UpdatePopupFinnishedEvent = new();

    /// <summary>Shows a popup with one or two buttons; the second button cancels.</summary>
    public void ShowPopUp(string title, string msg, string[] buttons)
    {
        if (buttons is not ([_] or [_, _])) return;
        OnFalseBackFromBackground();
        (string, Action) first = (buttons[0], () => onPopupButtonPressed(buttons[0]));
        if (buttons is [_, var no]) NativeDialog.Show(title, msg, first, (no, onPopupCanceled));
        else NativeDialog.Show(title, msg, first);
    }

    /// <summary>Asks the player for one or two texts. `placeholders` are their initial values.</summary>
    public void ShowPrompt(string title, string msg, string[] placeholders)
    {
        if (placeholders.Length is not (1 or 2)) return;
        OnFalseBackFromBackground();
        NativeDialog.Ask(title, msg, placeholders,
            ("OK", texts => onPromptPositiveButtonPressed(string.Join(Separator, texts))), ("NO", onPromptNegativeButtonPressed));
    }

    /// <summary>Announces a new version, at most once for each version.</summary>
    public void ShowUpdatePopUp(string actualVersion, string updateDescription)
    {
        var count = Preferences.GetInt(UpdateCounterKey);
        if (GameConfigController.Instance?.isUpdatePopupOn != "true" || count >= 1)
        {
            if (PMLogger.DEBUG)
                PMLogger.Log($"NOT SHOW UPDATE POPUP with updatePopupOn={PluginManager.GetRemoteParameter("UPDATE_POPUP_ON")} and popup counter={count}");
            OnUpdatePopupFinnished();
            return;
        }

        Log.Info("[PM] Try To Show UpdatePopup");
        OnFalseBackFromBackground();
        Preferences.SetInt(UpdateCounterKey, 1);
        var title = Translator.GetValidatedString("What's new in version {0}").Replace("{0}", actualVersion);
        NativeDialog.Show(title, updateDescription, (UpdateNow, () => OnPopupClick(UpdateNow)), ("Cancel", onPopupCanceled));
    }

    public void OnPopupClick(string button)
    {
        if (button != UpdateNow)
        {
            PopupButtonClickEvent.Raise(button);
            return;
        }

        App.OpenAddress(LikeUsButton.StoreGameLink);
        OnUpdatePopupFinnished();
    }

    public void onPopupButtonPressed(string button) => PopUpFinishedEvent.Raise(button);
    public void onPopupCanceled() => PopUpCancelledEvent.Raise();
    public void onPromptNegativeButtonPressed() => PromptCancelledEvent.Raise();
    public void OnFalseBackFromBackground() => FalseBackFromBackgroundEvent.Raise();
    public void OnUpdatePopupFinnished() => UpdatePopupFinnishedEvent.Raise();

    /// <summary>Receives the result of a prompt. Two texts arrive joined, with a separator between them.</summary>
    public void onPromptPositiveButtonPressed(string payload)
    {
        if (payload.Split(Separator) is [var first, var second, ..]) PromptWithTwoFieldFinishedEvent.Raise(first, second);
        else PromptWithOneFieldFinishedEvent.Raise(payload);
    }
}
