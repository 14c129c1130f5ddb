using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Information about the device and its apps, for the platform layer. Functions that a computer does not have return fixed values or do nothing.
/// </summary>
public static class PMNativeUtils
{
    private const string NoId = "ABBA";
    private const string UnknownDevice = "Unknown";

    private static AndroidUtilitiesManager Utilities => AndroidUtilitiesManager.Instance;

    public static void ConsentChange(bool hasConsent) { }
    public static bool IsTablet() => true;
    public static void PMClearLocalNotifications() { }
    public static void FunWithViews() { }

    public static bool IsWhatsAppAvailable() => Utilities.IsWhatsAppAvailable();
    public static void SendWhatsAppMessage(string message) { }
    public static bool HasAppInstalledById(string appId) => Utilities.HasApp(appId);
    public static bool HasAppInstalledByScheme(string schemeName) => Utilities.HasApp(schemeName);
    public static bool HasAppInstalled(string productName) => Utilities.HasApp(productName);
    public static bool CanShowAppstoreInWindow() => false;
    public static string GetBundleIdentifier() => Utilities.GetBundleIdentifier();
    public static Dictionary<string, string> GetPlistDict(string filename) => [];

    public static void CopyToClipboard(string text) => Utilities.CopyToClippboard(text);
    public static string PasteFromClipboard() => App.Clipboard;
    public static string GetDocumentsPath() => PMFileUtils.GetPersistentDataPath();

    // Returns the same id for all players, so that nobody can be identified.
    public static string GetIdForVendor() => NoId;
    public static string GetAdvertisingId() => NoId;
    public static bool IsLimitedAdTracking() => false;

    public static PMDeviceType GetDeviceType() => PMDeviceType.Unknown;
    public static string GetDeviceTypeString() => UnknownDevice;
    public static string GetDeviceLang() => Utilities.GetDeviceLanguage();
    public static string GetAppstoreLang() => Utilities.GetDeviceLanguage();
    public static bool IsOpenGL2Enabled() => Utilities.IsOpenGL2Enabled();

    /// <summary>Returns the API level of the system, which phones use as their version; 0 on a computer.</summary>
    public static float GetOSVersion() => Utilities.GetSDKVersion();
    public static string GetOSVersionString() => Utilities.GetSDKVersion().ToString(CultureInfo.InvariantCulture);

    public static int GetFPS() => 0;
    public static float GetFreeVirtualMemory() => 0;
    public static float GetTotalUsedMemory() => 0;
    public static float GetAppUsedMemory() => 0;
}
