namespace Segno.Game;

// The player's account: phone number, code by message, a copy of his data. No service is known here, so nobody is logged in and nothing is sent.
public static partial class QVXSDKBindings
{
    public static bool QVXSMSIsInitialize => Service.Save is not null;

    internal static AccountService Service => AccountService.Instance;

    public static bool QVXSMSIsLogin() => Service.UserId.Length > 0;
    public static string QVXSMSGetUserID() => Service.UserId;

    /// <summary>The answer comes to <see cref="Nativeutil.OnGetUserData"/>.</summary>
    public static void QVXSMSGetUserData() => Service.Fetch?.Invoke();

    /// <summary>False when nothing was sent; else the answer comes to <see cref="Nativeutil.OnSaveUserData"/>.</summary>
    public static bool QVXSMSSaveUserData(string selDefJsonData) => Service.Save?.Invoke(selDefJsonData) == true;

    public static void QVXSMSLoginOut(bool clearLocalData) => Nativeutil.Instance.onLogout(clearLocalData);

    public static void QVXSMSInit(int projectID, string receiverName) { }
    public static void QVXSMSGetVerifyCode(string phoneNumber) { }
    public static void QVXSMSLoginWithVerifyCode(string phoneNumber, string code) { }
    public static void QVXSMSModifyNickname(string nickName) { }

    /// <summary>Duties of a service.</summary>
    internal sealed class AccountService : Singleton<AccountService>
    {
        /// <summary>Empty while nobody is logged in.</summary>
        public string UserId = "";
        public Action? Fetch;

        /// <summary>Tells whether the data are on their way.</summary>
        public Func<string, bool>? Save;
    }
}
