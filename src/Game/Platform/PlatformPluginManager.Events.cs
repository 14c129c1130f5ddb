/*
 * Passes on what happens in the stores, popups, ads and rewards to the subscribers of this object.
 * C# lets only the declaring class raise an event, so other classes and subclasses go through the
 * On methods. The popup methods share the flag popupShown: they clear it first and then raise the
 * event that fits the answer. Rewards take another path, because ListenForRewards subscribes to
 * the static events of PMRewardForCode and forwards them.
 */
namespace Segno.Game;

// Events of the platform, and methods that raise them.
public abstract partial class PlatformPluginManager
{
    /// <summary>
    /// An event without subscribers is null, so each raising method uses a null check and then does
    /// nothing.
    /// </summary>
    public event AdAction? PluginManagerIsReadyEvent, RefreshConfigSuccessEvent, RefreshConfigFailEvent;
    public event AdAction? BackFromBackgroundEvent, PluginManagerMakePauseEvent, DisableAllTouchesEvent, EnableAllTouchesEvent;
    public event AdActionString? StartWithShortcutItemEvent;
    public event AdActionStrings? CheckAppsInstalledEvent;

    public event AdAction? RateThisAppSuccessEvent, RateThisAppFailEvent, RateThisAppWasOpenEvent;
    public event AdActionString? StoreIsOpenEvent, StoreFailToOpenEvent, StoreWasClosedEvent;
    public event AdAction? PopupCancelledEvent, PromptCancelledEvent, UpdatePopupFinnishedEvent;
    public event AdActionString? PopupButtonClickEvent, PromptWithOneFieldFinishedEvent;
    public event AdActionDoubleString? PromptWithTwoFieldFinishedEvent;

    public event AdAction? AdFailEvent, EndOfAdEvent, InterstitialWillShowEvent, InterstitialDisplaySuccessEvent, InterstitialCloseEvent;
    public event AdActionGeneric2<string, int>? InterstitialDisplayedEvent;
    public event AdActionString? InterstitialClickedEvent, InterstitialRequestedEvent, InterstitialAvailableEvent;
    public event AdActionString? VideoDisplayedEvent, VideoClickedEvent, VideoRequestedEvent, VideoAvailableEvent;
    public event AdActionInt? VideoWatchedWithSuccessEvent;
    public event AdAction? VideoWatchingCancelledEvent, FailWhileWathchingVideoEvent;
    public event AdActionGeneric2<int, int>? InteractiveIconWasShownEvent, InteractiveIconWasHiddenEvent;

    public event AdActionGeneric2<string, int>? GetRewardSuccessEvent;
    public event AdActionString? FailToGetRewardEvent;

    /// <summary>
    /// The store methods leave popupShown alone, unlike the popup methods below.
    /// </summary>
    public void OnStoreIsOpen(string id) => StoreIsOpenEvent?.Invoke(id);
    public void OnStoreFailToOpen(string id) => StoreFailToOpenEvent?.Invoke(id);
    public void OnStoreWasClosed(string id) => StoreWasClosedEvent?.Invoke(id);

    /// <summary>
    /// The event is read when this method is called and is passed on as a delegate, so ClosePopup
    /// can serve all events without arguments.
    /// </summary>
    public void OnUpdatePopupFinnished() => ClosePopup(UpdatePopupFinnishedEvent);
    public void OnPopupCancelled() => ClosePopup(PopupCancelledEvent);
    public void OnPomptCancelled() => ClosePopup(PromptCancelledEvent);

    /// <summary>
    /// Does not use ClosePopup, because the subscribers need the name of the button.
    /// </summary>
    public void OnPopupClick(string button)
    {
        popupShown = false;
        PopupButtonClickEvent?.Invoke(button);
    }

    public void OnPomptFinished(string text)
    {
        popupShown = false;
        PromptWithOneFieldFinishedEvent?.Invoke(text);
    }

    /// <summary>
    /// The number of texts selects the event: a prompt with two fields never reaches the
    /// subscribers for one field.
    /// </summary>
    public void OnPomptFinished(string text1, string text2)
    {
        popupShown = false;
        PromptWithTwoFieldFinishedEvent?.Invoke(text1, text2);
    }

    public void OnPopupClickSA(AndroidDialogResult result)
    {
        PMLogger.Log("OnPopupClickSA");
        // Cleared here as well as in the methods below, because a result other than YES or NO
        // raises no event but still has to end the popup.
        popupShown = false;
        if (result == AndroidDialogResult.YES) OnPopupClick("YES");
        else if (result == AndroidDialogResult.NO) OnPopupCancelled();
    }

    public void OnMessageClickSA()
    {
        PMLogger.Log("OnMessageClickSA");
        // A message has no choice to report, so closing it counts as a cancelled popup.
        OnPopupCancelled();
    }

    /// <summary>
    /// These methods are protected, so only this class and its subclasses can report such events.
    /// They change no state.
    /// </summary>
    protected void OnPluginManagerMakePause() => PluginManagerMakePauseEvent?.Invoke();
    protected void OnCheckAppsInstalled(string[] appIds) => CheckAppsInstalledEvent?.Invoke(appIds);
    protected void OnStartWithShortcutItem(string item) => StartWithShortcutItemEvent?.Invoke(item);
    protected void OnRateThisAppWasOpen() => RateThisAppWasOpenEvent?.Invoke();

    protected void OnEndOfAd() => EndOfAdEvent?.Invoke();
    protected void OnInterstitialDisplayed(string source, int channel) => InterstitialDisplayedEvent?.Invoke(source, channel);
    protected void OnInterstitialDisplaySuccess() => InterstitialDisplaySuccessEvent?.Invoke();
    protected void OnInterstitialClicked(string source) => InterstitialClickedEvent?.Invoke(source);
    protected void OnInterstitialClose() => InterstitialCloseEvent?.Invoke();
    protected void OnInterstitialRequested(string source) => InterstitialRequestedEvent?.Invoke(source);
    protected void OnInterstitialAvailable(string source) => InterstitialAvailableEvent?.Invoke(source);
    protected void OnVideoRequested(string source) => VideoRequestedEvent?.Invoke(source);
    protected void OnVideoAvailable(string source) => VideoAvailableEvent?.Invoke(source);
    protected void OnVideoClicked(string source) => VideoClickedEvent?.Invoke(source);
    protected void OnInteractiveIconWasShown(int x, int y) => InteractiveIconWasShownEvent?.Invoke(x, y);
    protected void OnInteractiveIconWasHidden(int x, int y) => InteractiveIconWasHiddenEvent?.Invoke(x, y);

    private void ClosePopup(AdAction? answer)
    {
        // Must come before the event. If a subscriber opens the next popup and sets the flag,
        // clearing it afterwards would hide that popup from the rest of the class.
        popupShown = false;
        answer?.Invoke();
    }

    private void ListenForRewards()
    {
        // Comes before the subscriptions, so that the object for rewards exists when they are
        // made.
        PMRewardForCode.InitIfDoesntExist(SceneObject);
        // The lambda reads the event each time a reward arrives, so it also reaches subscribers
        // that were added after this call.
        Listen(PMRewardForCode.GetRewardSuccessEvent, (key, amount) => GetRewardSuccessEvent?.Invoke(key, amount));
        Listen(PMRewardForCode.FailToGetRewardEvent, reason => FailToGetRewardEvent?.Invoke(reason));
    }
}
