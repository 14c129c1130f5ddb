namespace Segno.Game;

/// <summary>Entries of the Android manifest in a build for phones.</summary>
public sealed class AndroidManifestDefinition
{
    [Authored] public string gpgsKey = "";
    [Authored] public string pushwooshAppID = "";
    [Authored] public string applovinSDKKey = "";
    [Authored] public bool isUsingCloudSave;
    [Authored] public bool isUsingFacebook = true;
    [Authored] public string fbApplicationID = "";
    [Authored] public string firebaseID = "";
    [Authored] public string uniqueAppName = "segno";
    [Authored] public bool addMultiplayerAdditions;

    /// <summary>Hosts whose links open the game.</summary>
    [Authored] public List<string> host = [];
    [Authored] public List<string> pathPrefix = ["segno", "Segno"];
    [Authored] public int minSdk = 16;
    [Authored] public int targetSdk = 25;
}
