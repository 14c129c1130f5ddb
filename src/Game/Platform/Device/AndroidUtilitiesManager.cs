using System.Globalization;

namespace Segno.Game;

/// <summary>Provides the functions of a phone's system. Functions that a computer does not have return fixed values or do nothing.</summary>
public sealed partial class AndroidUtilitiesManager : Singleton<AndroidUtilitiesManager>
{
    private static readonly string[] LanguageCodes =
    [
        "AF", "AR", "BG", "BY", "CA", "CS", "DA", "DE", "EL", "ES", "ET", "EU", "FI", "FO", "FR", "HU", "IN", "IS", "IT", "IW",
        "JA", "KO", "LT", "LV", "NL", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "SV", "TH", "TR", "UK", "VI", "ZH",
    ];

    internal bool HasNotch;

    /// <summary>Vibrates the device; null on devices that cannot vibrate.</summary>
    internal Action<long>? Vibrator;

    public bool CanVibrate => Vibrator is not null;

    public void Initialize() { }
    public void InitDataSeat() { }
    public void DataSeat() { }

    public bool IsAndroidTV() => false;
    public bool IsKindleFire() => false;
    public bool IsFromAmazonStore() => false;
    public bool IsOpenGL2Enabled() => true;

    public bool IsHeteromorphismScreen() => HasNotch;
    public void VibrateDevice(long time) => Vibrator?.Invoke(time);

    public int GetSDKVersion() => 0;
    public string GetOSVersionString() => Environment.OSVersion.Version.ToString();

    /// <summary>Returns the first two numbers of the system version as one decimal number.</summary>
    public float GetOSVersion() => float.Parse(string.Join('.', GetOSVersionString().Split('.').Take(2)), CultureInfo.InvariantCulture);

    public bool IsWhatsAppAvailable() => HasApp("com.whatsapp");

    /// <summary>Always false, because a computer has no phone apps.</summary>
    public bool HasApp(string productName) => false;
    public string GetBundleIdentifier() => PluginManager.GetLocalParameter("appId");

    public string ApplicationDataPath() => App.DataFolder;
    public string TemporaryCachePath() => Path.Combine(App.DataFolder, "Cache");

    public void CopyToDownloadFolder(string DownloadPath) { }
    public void CopyToClippboard(string msg) => App.Clipboard = msg;

    public string GetDeviceLanguage() => App.Language;
    public string getISOLanguage() => App.Language.Split('-', '_')[0];

    /// <summary>Returns the code of the player's language in two upper-case letters, or "EN" if the game has no code for this language.</summary>
    public string GetISOCodeLanguage() => CodeOf(App.Language);

    /// <summary>Returns the three-letter code of the player's region; empty if the region has no such code.</summary>
    public string getISOCountry()
    {
        try { return new RegionInfo(App.Region).ThreeLetterISORegionName; }
        catch (ArgumentException) { return ""; }
    }

    internal static string CodeOf(string tag)
    {
        var code = tag.ToUpperInvariant().Split('-', '_') switch
        {
            // Simplified and traditional Chinese are separate languages here and have no code.
            ["ZH", _, ..] => "",
            ["BE", ..] => "BY",
            ["HE", ..] => "IW",
            ["ID", ..] => "IN",
            ["NB" or "NN", ..] => "NO",
            ["BS" or "HR" or "SR", ..] => "SH",
            var parts => parts[0],
        };
        return LanguageCodes.Contains(code) ? code : "EN";
    }
}
