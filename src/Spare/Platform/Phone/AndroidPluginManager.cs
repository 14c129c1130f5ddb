/*
 * Connects the game to the native popups, store, sharing and settings of a phone. `Initialize`
 * reads the local settings first, then listens for the end of the general setup and hands over to
 * the base class; `InitUtilityProviders` creates the helper components and connects their events.
 * Popups set `popupShown`, and their answers come back through `OnPopupClick` and related
 * handlers. Helpers that leave the game for a moment call `BlockBackFromBackground`, so that
 * `OnApplicationPause` does not treat the next return as a real one.
 */
namespace Segno.Game;

/// <summary>The platform on a phone. The game closes if its local settings are incomplete.</summary>
public partial class AndroidPluginManager : PlatformPluginManager
{
    private const string ParametersPath = "PluginManager/Android/LocalParameters";

    // Counts the next returns to the game that must not be treated as returns from the background.
    private readonly BusyCounter backgroundPMSemafor = new();
    /// <summary>
    /// Null until `InitUtilityProviders` has run. The store methods use it without a check, so they
    /// must not be called earlier.
    /// </summary>
    private AndroidStorePage storeKit = null!;
    private AndroidSharingProvider? sharing;
    private AndroidMessage? androidMessage;
    private AndroidDialog? androidDialog;

    /// <summary>The component for notifications. The game never sets it, because no push service exists.</summary>
    internal PushNotificationsAndroid? pna { get; set; }

    public override void Initialize()
    {
        Log.Info("{PM} AndroidPluginManager Initialize 1");
        var pauses = World.Add(new(nameof(AndroidPauseCollector))).Add<AndroidPauseCollector>();
        Listen(pauses.PMMakePauseEvent, OnPluginManagerMakePause);
        Log.Info("{PM} AndroidPluginManager Initialize 2");
        PMLogger.Log("{PM} initialize android");
        InitPlist();
        Log.Info("{PM} AndroidPluginManager Initialize 3");
        // Listen before the base class initializes, so that the event is not missed if it is
        // raised during that call.
        Listen(PluginManager.PluginManagerIsReadyEvent, OnXmlIsReady);
        Log.Info("{PM} AndroidPluginManager Initialize 4");
        base.Initialize();
        Log.Info("{PM} AndroidPluginManager Initialize 5");
    }

    /// <summary>
    /// Each call makes one more return to the game be ignored: after two calls, the next two
    /// returns do not count.
    /// </summary>
    public override void BlockBackFromBackground() => backgroundPMSemafor.Add();

    public override void ShowPopup(string title, string message, string[] buttons)
    {
        // Set before a popup opens, and taken back below if the number of buttons is not
        // supported, because then no popup appears that could end this state.
        popupShown = true;
        if (buttons.Length is not (1 or 2))
        {
            popupShown = false;
            if (PMLogger.DEBUG) Log.Warning("POPUPS WITH MORE BUTTONS THAN 3 ARE NOT IMPLEMENTED!!!");
        }
        else if (AndroidUtilitiesManager.Instance.IsAndroidTV()) AndroidUtilitiesManager.Instance.ShowPopUp(title, message, buttons);
        else if (buttons is [var ok])
        {
            androidMessage = AndroidMessage.Create(title, message, ok);
            // The handler keeps the button's text, since the message itself reports only that it
            // was confirmed.
            androidMessage.OnComplete += () => OnPopupClick(ok);
        }
        else
        {
            androidDialog = AndroidDialog.Create(title, message, buttons[0], buttons[1]);
            // Translates the answer back to the text of the button: with the buttons "Play" and
            // "Quit", YES gives "Play" and NO gives "Quit".
            androidDialog.OnComplete += result => OnPopupClick(buttons[result == AndroidDialogResult.YES ? 0 : 1]);
        }
    }

    /// <summary>Asks the player for one or two texts. `placeHolders` has one entry for each text.</summary>
    public override void ShowPrompt(string title, string message, string[] placeHolders, bool autocomplete)
    {
        // With no text field or more than two, the prompt does not count as a shown popup.
        popupShown = placeHolders.Length is 1 or 2;
        AndroidUtilitiesManager.Instance.ShowPrompt(title, message, placeHolders);
    }

    public override void ShowUpdatePopup() => AndroidUtilitiesManager.Instance.ShowUpdatePopUp(storeVersionText, updateDescription);

    public bool TryShowAd(Ad ad)
    {
        VideoAdManager.Instance.ShowInterstitialIfDue();
        return true;
    }

    protected override bool ParsePlist(IReadOnlyDictionary<string, string> entries)
    {
        // The single `&` evaluates both sides, so `appId` is read even if the base class has
        // already found an entry missing.
        var isWhole = base.ParsePlist(entries) & TryGetString(entries, "appId", out appId);
        PMLogger.Log("{PM} ACTUAL VERSIN IS " + actualVersionText);
        return isWhole;
    }

    protected override void PrepareUpdatePopup(string storeVersionText) => Log.Info("PrepareUpdatePopup NOT IMPLEMENTED");

    protected override void InitUtilityProviders()
    {
        storeKit = new SceneObject("StoreKit", SceneObject).Add<AndroidStorePage>();
        Listen(storeKit.FalseBackFromBackgroundEvent, BlockBackFromBackground);
        Listen(storeKit.StoreIsOpenEvent, OnStoreIsOpen);
        Listen(storeKit.StoreWasClosedEvent, OnStoreWasClosed);
        Listen(storeKit.StoreFailToOpenEvent, OnStoreFailToOpen);
        sharing = World.Add(new("Sharing")).Add<AndroidSharingProvider>();
        sharing.Initialize(SceneObject);
        Listen(sharing.FalseBackFromBackgroundEvent, BlockBackFromBackground);

        var utilities = AndroidUtilitiesManager.Instance;
        // On a television `ShowPopup` uses the utilities instead of the dialogs, so the answer
        // arrives by this event. On phones the handlers set in `ShowPopup` deliver it.
        if (utilities.IsAndroidTV()) Listen(utilities.PopUpFinishedEvent, OnPopupClick);
        // Listen on all devices, because the player can also cancel the popup that announces an update.
        Listen(utilities.PopUpCancelledEvent, OnPopupCancelled);
        Listen(utilities.PromptCancelledEvent, OnPomptCancelled);
        Listen(utilities.PromptWithOneFieldFinishedEvent, OnPomptFinished);
        Listen(utilities.PromptWithTwoFieldFinishedEvent, OnPomptFinished);
        Listen(utilities.FalseBackFromBackgroundEvent, BlockBackFromBackground);
        Listen(utilities.UpdatePopupFinnishedEvent, OnUpdatePopupFinnished);
        PMLogger.Log("{PM} BEFORE KC");
    }

    protected override void ClearLocalNotifs() => pna.OrNull()?.clearLocalNotifications();
    protected override void ScheduleLocalNotif(string message, int seconds) => pna.OrNull()?.scheduleLocalNotification(message, seconds);

    protected override void OnApplicationPause(bool paused)
    {
        PMLogger.Log("{PM} OVERRIDED ON APPLICATION PAUSE");
        if (!paused)
        {
            // Check before releasing, so that the current return uses up its own block. With one
            // block, this return is ignored and the following one counts. The release also runs
            // when nothing is blocked, so the counter has to accept that.
            if (!backgroundPMSemafor.IsBusy()) OnBackFromBackground();
            backgroundPMSemafor.Release();
        }

        base.OnApplicationPause(paused);
    }

    private void InitPlist()
    {
        // Missing settings are replaced by an empty set. It has no `appId`, so they are handled
        // below like incomplete ones.
        LocalParameters = LoadParameters(ParametersPath) ?? new Dictionary<string, string>();
        Log.Info($"AndroidPluginManager InitPlist {LocalParameters.Count}");
        if (!ParsePlist(LocalParameters))
        {
            Log.Error("ERROR WHILE PARSING PLIST for android, check this plist, you must add this to "
                + "Assets/Plugins/PluginManager/Resources/PluginManager/AndroidParams/ "
                + "plist androidLocalParameters.plist");
            App.Quit();
        }

        PMLogger.Log("Initialization params from plist");
        PMLogger.Log("LocalParameters set");
    }

    private void OnXmlIsReady()
    {
        // Stop listening first, so that the steps below run once even if the event is raised
        // again.
        PluginManager.PluginManagerIsReadyEvent -= OnXmlIsReady;
        // Upper and lower case do not matter here: "true" and "True" both switch this on.
        if (PluginManager.GetParameter("PM_DATASEAT_ENABLED").ToUpperInvariant() == "TRUE") AndroidUtilitiesManager.Instance.InitDataSeat();
        if (Preferences.GetInt("GPGS_ENABLED") != 1) AndroidUtilitiesManager.Instance.DataSeat();
    }
}
