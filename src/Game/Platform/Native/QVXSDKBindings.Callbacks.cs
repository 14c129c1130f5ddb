namespace Segno.Game;

// Questions of the service to the game. It gets nothing: the game has no keys of social networks, and keeps no data of players for them.
public static partial class QVXSDKBindings
{
    /// <summary>Takes a log-in by a social network.</summary>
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

    /// <summary>The game's keys for social networks.</summary>
    public sealed class AppKeysCallback
    {
        public string getWechatAppId() => "";
        public string getWechatSecret() => "";
        public string getQQAppId() => "";
        public string getSinaAppId() => "";
        public string getSinaRedirectUrl() => "";
    }
}
