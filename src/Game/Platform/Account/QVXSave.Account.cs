using System.Globalization;

namespace Segno.Game;

// The player's account. After a log-in, either the account's copy of the progress or the local copy is used.
public sealed partial class QVXSave
{
    private const string AccountKey = "accName";
    private const string PopupShownKey = "LoginPopupShown";
    private const string InitiativeKey = "isLogininitiative";
    private const string loadFailMessage = "Account not fetched";

    private Dictionary<string, object>? pendingServerData;
    private DateTime lastSave;
    private string accName = "";
    private bool offLineMode = true;
    private bool isLoadingFromCloud;
    private bool awaitsServerData;

    /// <summary>
    /// Whether the game may ask the player which copy of the progress to keep. The value is stored, so that the question survives a restart.
    /// </summary>
    public bool isLogininitiative
    {
        get => Preferences.GetInt(InitiativeKey) == 1;
        set => Preferences.SetInt(InitiativeKey, value ? 1 : 0);
    }

    private static string Account => "user-" + QVXSDKBindings.QVXSMSGetUserID();

    /// <summary>Replaces the progress on this computer with the account's copy, if there is one.</summary>
    public void UseServerData()
    {
        if (pendingServerData is { } copy) HendleLogIn(copy, HoldsData(copy));
    }

    /// <summary>Keeps the progress on this computer, not the account's copy.</summary>
    public void KeepLocalData()
    {
        if (pendingServerData is null) return;
        ResetVersion();
        Hub.versionIsCycle = true;
        HendleLogIn([], false);
    }

    /// <summary>
    /// Leaves the progress on this machine and the account's copy unchanged. The game can ask again after its next start.
    /// </summary>
    public void DecideLater()
    {
        pendingServerData = null;
        isLoadingFromCloud = false;
    }

    /// <summary>Returns the date of a copy of the progress, or the default value if the date is unknown, and its coins.</summary>
    internal (DateTime Saved, int Coins) Describe(bool isOfAccount)
    {
        var copy = isOfAccount ? pendingServerData ?? [] : record;
        return (ReadLastSave(copy), copy.TryGetValue(CoinsController.coinsDateKey, out var coins) && coins is int count ? count : 0);
    }

    private static bool HoldsData(Dictionary<string, object> copy) => copy.Keys.Any(static key => !IsOfThisMachine(key));

    private static bool IsProgress(string key) => key is "The_Plains" or "The_Plains_Remix" or "UseCoins" || key.StartsWith("Level", StringComparison.Ordinal);

    private static void ResetVersion() => (Hub.version, Hub.versionIsCycle) = (Nativeutil.minVersion, false);

    // Reads the date of a copy, in the invariant format or in that of this computer's language.
    private static DateTime ReadLastSave(Dictionary<string, object> copy)
    {
        if (!copy.TryGetValue(LastSaveKey, out var value)) return default;
        var text = SaveRecord.TextOf(value);
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)
            ? date
            : default;
    }

    private void StartAccount()
    {
        accName = Preferences.GetString(AccountKey);
        lastSave = ReadLastSave(record);
        Nativeutil.QVXLoginSuccessEvent += LoadFromCloud;
        Nativeutil.QVXLogoutSuccessEvent += OffLineSaveGame;
        Nativeutil.ReloadServerData += OnReloadServerData;
        Nativeutil.QVXLoadDataSuccessEvent += HandleLoadCloudSaveSuccess;
        Nativeutil.QVXLoadDataFailEvent += HandleLoadCloudSaveFail;
        Nativeutil.QVXSaveDataSuccessEvent += HandleSaveCloudSaveSuccess;
        Nativeutil.QVXSaveDataFailEvent += HandleSaveCloudSaveFail;
        GameController.Instance.StateChanged += OnGameStateChanged;
        if (QVXSDKBindings.QVXSMSIsInitialize && QVXSDKBindings.QVXSMSIsLogin()) LoadFromCloud();
        PluginManager.WhenReady(ShowLoginReminder);
    }

    // Lets the game ask the player again which copy of the progress to keep. A local copy without a version count cannot be compared with the account's
    // copy.
    private void AskAgain()
    {
        if (!Preferences.Has(AccountKey)) return;
        Preferences.Delete(PopupShownKey);
        isLogininitiative = true;
    }

    private void LoadFromCloud()
    {
        if (isLoadingFromCloud || !offLineMode) return;
        StartLoadFromCloud();
    }

    private void StartLoadFromCloud()
    {
        isLoadingFromCloud = awaitsServerData = true;
        QVXSDKBindings.QVXSMSGetUserData();
    }

    private void HandleLoadCloudSaveSuccess(string json)
    {
        // Ignore the data if the player has logged out during the request.
        if (!awaitsServerData) return;
        pendingServerData = json.Length == 0 ? [] : SaveRecord.Parse(json);
        if (pendingServerData is null)
        {
            Log.Error("[Wendrup] ##CLOUD: LoadFromCloudEndSuccess Process data error! It is no record");
            // Another request would return the same broken data, so use up all retries.
            Hub.currentRetryGetUserDataCount = Nativeutil.retryGetUserDataCount;
            HandleLoadCloudSaveFail(true);
            return;
        }

        awaitsServerData = false;
        ApplyPendingServerData();
    }

    private void HandleLoadCloudSaveFail(bool hasFailed)
    {
        if (!awaitsServerData) return;
        var isOnline = GameUtils.IsInternetReachable;
        if (isOnline && Hub.currentRetryGetUserDataCount < Nativeutil.retryGetUserDataCount)
        {
            Hub.currentRetryGetUserDataCount++;
            StartLoadFromCloud();
            return;
        }

        Log.Error("##CLOUD: LoadFromCloud HandleLoadCloudSaveFail");
        isLoadingFromCloud = awaitsServerData = false;
        if (isOnline) Nativeutil.ShowPopup(loadFailMessage);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.MENU && pendingServerData is not null) MethodInvoker.Instance.CallAfterFrames(_ => ApplyPendingServerData(), 1);
    }

    // Chooses between the account's copy of the progress and the local one, or asks the player. During a run, this waits until the player returns to the
    // menu.
    private void ApplyPendingServerData()
    {
        if (pendingServerData is not { } copy || GameController.Instance.InLevelFlow) return;
        if (HoldsData(copy) && Preferences.GetInt(PopupShownKey) == 0 && isLogininitiative && SaveHaveProgress())
            GameController.Instance.ChangeState(GameState.OVERWRITE);
        else HendleLogIn(copy, IsServerDataNewer(copy));
    }

    private bool SaveHaveProgress() => record.Keys.Any(IsProgress);

    private bool IsServerDataNewer(Dictionary<string, object> copy)
    {
        if (!HoldsData(copy)) return false;
        // Use the account's copy if the local data belongs to another account, or if it belongs to no account and contains no progress. Version counts
        // cannot be compared then.
        if (accName.Length == 0 ? !SaveHaveProgress() : accName != Account) return true;
        if (QVXSDKBindings.QVXSMSIsLogin() && ReadVersion(copy) is { } version) return version >= Hub.version;
        if (accName.Length == 0) return true;
        if (!copy.ContainsKey(LastSaveKey)) Log.Error("Save corrupted: the account's copy has no date");
        return lastSave < ReadLastSave(copy);
    }

    private void HendleLogIn(Dictionary<string, object> copy, bool isCopyTaken)
    {
        if (isCopyTaken) TakeServerData(copy);
        pendingServerData = null;
        accName = Account;
        Preferences.SetString(AccountKey, accName);
        isLoadingFromCloud = offLineMode = isLogininitiative = false;
        LoadComplite();
        if (Preferences.GetInt(PopupShownKey) != 0) return;
        Preferences.SetInt(PopupShownKey, 1);
        Nativeutil.ShowPopup("Login successful");
    }

    // Replaces the local data with the account's copy. The preferences are replaced as well, because a later merge keeps the larger value and would
    // restore old ones.
    private void TakeServerData(Dictionary<string, object> copy)
    {
        foreach (var key in record.Keys)
            if (!copy.ContainsKey(key) && !IsOfThisMachine(key)) Preferences.Delete(key);
        record = copy;
        isStored = false;
        Hub.version = ReadVersion(copy) ?? Hub.version;
        SetPreferences(copy);
    }

    private void OnReloadServerData()
    {
        if (offLineMode) return;
        isCloudSaveWorking = isNextSyncInQueue = false;
        ResetVersion();
        StartLoadFromCloud();
    }

    private void OffLineSaveGame(bool clearLocalData)
    {
        // Without an account, the local data is the only copy of the progress, so it must not be deleted.
        clearLocalData &= QVXSDKBindings.QVXSMSIsLogin();
        offLineMode = true;
        isLoadingFromCloud = awaitsServerData = isCloudSaveWorking = isNextSyncInQueue = false;
        pendingServerData = null;
        accName = "";
        ResetAllValues();
        ResetVersion();
        // Progress that exists only on this computer must survive the log-out, so a copy is kept.
        if (clearLocalData && Preferences.KeepCopy("loggedout"))
        {
            Preferences.DeleteAll();
            LevelUnlockController.Instance.ResetAndLoad();
        }

        TakePreferences();
        Preferences.Delete(AccountKey);
        Preferences.Delete(PopupShownKey);
        LoadComplite();
        CloudSave.LoadCompleteHandlerLogOut.Raise();
        Synchronize();
        CloudSave.LogoutHandler.Raise(clearLocalData);
    }

    private void ShowLoginReminder()
    {
        if ((!QVXSDKBindings.QVXSMSIsInitialize || !QVXSDKBindings.QVXSMSIsLogin()) && AdsPlaybackController.Instance.IsWendrupChannel())
            Nativeutil.ShowPopup("Log in first", "Tip");
    }
}
