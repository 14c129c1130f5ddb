using System.Text.Json;

namespace Segno.Game;

/// <summary>Receives the replies of the platform's services: the player's account, videos and the share sheet.</summary>
public sealed class Nativeutil : Singleton<Nativeutil>
{
    public const ulong minVersion = 1;

    /// <summary>The version count starts again at <see cref="minVersion"/> before it reaches this value.</summary>
    public const ulong maxVersion = 100000000;
    public const int retryGetUserDataCount = 3;

    public static Signal QVXSaveDataSuccessEvent = new();
    public static Signal QVXSaveDataFailEvent = new();

    /// <summary>Raised when the account's copy of the player's data must be fetched again.</summary>
    public static Signal ReloadServerData = new();

    /// <summary>Raised when the account's copy of the player's data has arrived. The argument is the copy as text; empty if the account has none.</summary>
    public static Signal<string> QVXLoadDataSuccessEvent = new();
    public static Signal<bool> QVXLoadDataFailEvent = new();

    /// <summary>Raised at log-out. The argument is true if the data on this machine should be deleted, too.</summary>
    public static Signal<bool> QVXLogoutSuccessEvent = new();
    public static Signal QVXLoginSuccessEvent = new();
    public static Signal QVXLoginFailEvent = new();
    public static Signal QVXGetCodeSuccessEvent = new();
    public static Signal QVXGetCodeFailEvent = new();

    /// <summary>Raised when the player chooses a target for sharing: "wechat", "qq", "weibo", "moments", "more" or "cancel".</summary>
    public static Signal<string> ShareButtonClickedEvent = new();

    /// <summary>Raised after a watched video. The number is always 0.</summary>
    public static Signal<int> VideoWatchWithSuccessEvent = new();
    public static Signal FailWhileWathchingVideoEvent = new();
    public static Signal CancelledWhileWathchingVideoEvent = new();

    /// <summary>Raised when a video of the platform closes, whether or not the player watched all of it.</summary>
    public Signal VideoWatchedWithSuccessEvent = new();

    /// <summary>The version count of the saved data.</summary>
    public ulong version = minVersion;

    /// <summary>Whether the version count has started again and the account has not confirmed this yet.</summary>
    public bool versionIsCycle;
    public int currentRetryGetUserDataCount;

    /// <summary>Shows a message. `key` is the translation key of its text.</summary>
    internal static void ShowPopup(string key, string title = "") => ShowText(Translator.GetValidatedString(key), Translator.GetValidatedString(title));

    public void OnGetVerifyCode(string payload)
    {
        var answer = new Answer(payload);
        if (payload.Length == 0) ShowPopup("Code not sent");
        else if (answer.Code is null) return;
        else if (answer.Code == "0")
        {
            QVXGetCodeSuccessEvent.Raise();
            return;
        }
        else if (answer.Code == "-3") ShowPopup("Please enter a valid telephone number");
        else answer.ShowMessage();

        QVXGetCodeFailEvent.Raise();
    }

    public void OnLoginWithVerifyCode(string payload)
    {
        var code = new Answer(payload).Code;
        if (code is null) return;
        if (code == "0")
        {
            QVXLoginSuccessEvent.Raise();
            return;
        }

        QVXSave.Instance.isLogininitiative = false;
        if (code == "-1") ShowPopup("Incorrect verification code");
        else if (code == "-50") ShowPopup("Please enter a valid telephone number");
        else if (code == "-2") ShowPopup("Please send the verification code");
        QVXLoginFailEvent.Raise();
    }

    public void OnGetUserData(string payload)
    {
        var answer = new Answer(payload);
        if (!GameUtils.IsInternetReachable) Log.Error("[Wendrup] [OnGetUserData] 没有网络，直接返回拉取失败");
        else if (payload.Length == 0) Log.Info("[Wendrup][Nativeutil][OnGetUserData] 获取服务器数据为空");
        else if (answer is { Code: "0", Data: { } data })
        {
            currentRetryGetUserDataCount = 0;
            QVXLoadDataSuccessEvent.Raise(data);
            return;
        }
        else if (answer.Code == "-10")
        {
            LogOut();
            return;
        }

        QVXLoadDataFailEvent.Raise(true);
    }

    public void OnSaveUserData(string payload)
    {
        var answer = new Answer(payload);
        if (payload.Length == 0) Log.Error("[Wendrup] [Nativeutil] [OnSaveUserData]服务器返回参数为空");
        switch (answer.Code)
        {
            case "0":
                versionIsCycle = false;
                QVXSaveDataSuccessEvent.Raise();
                break;
            case "-10":
                LogOut();
                break;
            case "-11" or "-12":
                ReloadServerData.Raise();
                break;
            default:
                answer.ShowMessage();
                QVXSaveDataFailEvent.Raise();
                break;
        }
    }

    public void OnModifyNickname(string payload) => CommonUtils.Log("ZUDARIZUDI OnModifyNickname ");

    public void isLogin(string payload) => Log.Info("ZUDARIZUDI isLogin callback");

    public void onLogout(bool clearLocalData)
    {
        Log.Info("ZUDARIZUDI onLogout callback");
        QVXLogoutSuccessEvent.Raise(clearLocalData);
    }

    public void forceLoginEvent() => QVXLoginSuccessEvent.Raise();

    public void onVideoClosed(string payload)
    {
        VideoWatchedWithSuccessEvent.Raise();
        Log.Info("rewardedVideoHide : " + payload);
    }

    /// <summary>Called when a video closes: "1" if it was watched, "0" if it failed.</summary>
    public void onChannelVideoClosed(string message)
    {
        Log.Info("[NativeUtil][观看视频结果] onChannelVideoClosed message = " + message);
        if (message == "1") VideoWatchWithSuccessEvent.Raise(0);
        else if (message == "0") FailWhileWathchingVideoEvent.Raise();
    }

    /// <summary>Called with "0" when the player has left a video early.</summary>
    public void onChannelVideoFailed(string message)
    {
        if (message == "0") CancelledWhileWathchingVideoEvent.Raise();
    }

    public void onVideoShow(string payload) => LogNews("onVideoShow");
    public void onVideoShowFail(string error) => LogNews("onVideoShowFail", "  errorInfo:" + error);
    public void onLoadSuccess(string payload) => LogNews("onLoadSuccess");
    public void onLoadError(string error) => LogNews("onLoadError", "   errorMsg:" + error);
    public void onSettingsPushUpdate(string payload) => LogNews("onSettingsPushUpdate");
    public void onFamilyGamesPushUpdate(string payload) => LogNews("onFamilyGamesPushUpdate");

    public void onSharePopupPressed(string target)
    {
        Log.Info("internal_push onSharePopupPressed " + target);
        ShareButtonClickedEvent.Raise(target);
    }

    private static void LogNews(string news, string more = "") => Log.Info($"internal_push {news}  msg received@@@@@@{more}");

    private static void ShowText(string text, string title = "") =>
        MessageBox.Instance.Show(title.Length > 0 ? $"<b>{title}</b>\n\n{text}" : text, null, isRichText: title.Length > 0);

    // Logs the player out at the request of the account service.
    private static void LogOut()
    {
        ShowPopup("logged out");
        QVXSDKBindings.QVXSMSLoginOut(true);
    }

    // The reply of a service. Codes can be numbers or texts. If the reply cannot be read, its code is null.
    private readonly struct Answer(string payload)
    {
        private readonly Dictionary<string, object>? content = SaveRecord.Parse(payload);

        public string? Code => TextOf(content, "code");

        /// <summary>The player's data as text. Empty if the account has no data yet; null if the reply has no object `data`.</summary>
        public string? Data => content?.GetValueOrDefault("data") is JsonElement { ValueKind: JsonValueKind.Object } data
            ? TextOf(SaveRecord.Parse(data.GetRawText()), "data") ?? ""
            : null;

        public void ShowMessage()
        {
            if (TextOf(content, "message") is { } message) ShowText(message);
        }

        private static string? TextOf(Dictionary<string, object>? parent, string name) =>
            parent?.GetValueOrDefault(name) is { } value and not JsonElement { ValueKind: JsonValueKind.Null } ? SaveRecord.TextOf(value) : null;
    }
}
