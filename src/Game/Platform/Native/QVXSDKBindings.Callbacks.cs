namespace Segno.Game;

// Methods that the platform's service would call. They do nothing, or return an empty text.
public static partial class QVXSDKBindings
{
    /// <summary>Would receive the result of a log-in through a social network; does nothing.</summary>
    public sealed class LoginFucCallback
    {
        public string getPlayerInfo() => "";
        public void loginCallback(int paramInt1, int paramInt2, string paramString) { }
        public void reqPlayGamesUserInfo() { }
        public void reqMeInfoCallback(int paramInt, string paramString, bool paramBoolean) { }
        public void reqMeFriendsCallback(int paramInt, string paramString) { }
        public void reqInvitableFriendsCallback(int paramInt, string paramString) { }
        public void reportDmcFbInfo(System.Text.Json.JsonElement paramJSONObject) { }
    }

    /// <summary>Would return the game's keys for social networks; all are empty.</summary>
    public sealed class AppKeysCallback
    {
        public string getWechatAppId() => "";
        public string getWechatSecret() => "";
        public string getQQAppId() => "";
        public string getSinaAppId() => "";
        public string getSinaRedirectUrl() => "";
    }
}
