namespace Segno.Game;

// The player's account: phone number, code by text message, and a copy of the data. This edition has no such service, so the player is never logged
// in and nothing is sent.
public static partial class QVXSDKBindings
{
    public static bool QVXSMSIsInitialize => Service.Save is not null;

    internal static AccountService Service => AccountService.Instance;

    public static bool QVXSMSIsLogin() => Service.UserId.Length > 0;
    public static string QVXSMSGetUserID() => Service.UserId;

    /// <summary>Requests the player's data. The reply arrives in <see cref="Nativeutil.OnGetUserData"/>.</summary>
    public static void QVXSMSGetUserData() => Service.Fetch?.Invoke();

    /// <summary>
    /// Sends the player's data. Returns false if nothing was sent; otherwise the reply arrives in <see cref="Nativeutil.OnSaveUserData"/>.
    /// </summary>
    public static bool QVXSMSSaveUserData(string selDefJsonData) => Service.Save?.Invoke(selDefJsonData) == true;

    public static void QVXSMSLoginOut(bool clearLocalData) => Nativeutil.Instance.onLogout(clearLocalData);

    public static void QVXSMSInit(int projectID, string receiverName) { }
    public static void QVXSMSGetVerifyCode(string phoneNumber) { }
    public static void QVXSMSLoginWithVerifyCode(string phoneNumber, string code) { }
    public static void QVXSMSModifyNickname(string nickName) { }

    /// <summary>The player's id and the functions that an account service must provide.</summary>
    internal sealed class AccountService : Singleton<AccountService>
    {
        /// <summary>Id of the player; empty without a log-in.</summary>
        public string UserId = "";
        public Action? Fetch;

        /// <summary>Sends the data and returns whether the upload has started.</summary>
        public Func<string, bool>? Save;
    }
}
