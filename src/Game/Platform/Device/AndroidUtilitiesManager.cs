using System.Globalization;

namespace Segno.Game;

/// <summary>The one way to what a phone's system tells and does: here a computer answers for it.</summary>
public sealed partial class AndroidUtilitiesManager : Singleton<AndroidUtilitiesManager>
{
    private static readonly string[] LanguageCodes =
    [
        "AF", "AR", "BG", "BY", "CA", "CS", "DA", "DE", "EL", "ES", "ET", "EU", "FI", "FO", "FR", "HU", "IN", "IS", "IT", "IW",
        "JA", "KO", "LT", "LV", "NL", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "SV", "TH", "TR", "UK", "VI", "ZH",
    ];

    internal bool HasNotch;

    /// <summary>Shakes the device for a while; null where nothing can.</summary>
    internal Action<long>? Vibrator;

    public bool CanVibrate => Vibrator is not null;

    public void Initialize() { }
    public void InitDataSeat() { }
    public void DataSeat() { }

    public bool IsAndroidTV() => false;
    public bool IsKindleFire() => false;
    public bool IsFromAmazonStore() => false;
    public bool IsOpenGL2Enabled() => true;

    /// <summary>Whether the screen has a notch.</summary>
    public bool IsHeteromorphismScreen() => HasNotch;
    public void VibrateDevice(long time) => Vibrator?.Invoke(time);

    public int GetSDKVersion() => 0;
    public string GetOSVersionString() => Environment.OSVersion.Version.ToString();

    /// <summary>Its first two numbers as one.</summary>
    public float GetOSVersion() => float.Parse(string.Join('.', GetOSVersionString().Split('.').Take(2)), CultureInfo.InvariantCulture);

    public bool IsWhatsAppAvailable() => HasApp("com.whatsapp");

    /// <summary>Programs of phones are not there, so that links lead to their pages in the web.</summary>
    public bool HasApp(string productName) => false;
    public string GetBundleIdentifier() => PluginManager.GetLocalParameter("appId");

    public string ApplicationDataPath() => App.DataFolder;
    public string TemporaryCachePath() => Path.Combine(App.DataFolder, "Cache");

    /// <summary>The packages that come with the game are read where they lie.</summary>
    public void CopyToDownloadFolder(string DownloadPath) { }
    public void CopyToClippboard(string msg) => App.Clipboard = msg;

    public string GetDeviceLanguage() => App.Language;
    public string getISOLanguage() => App.Language.Split('-', '_')[0];

    /// <summary>Two upper-case letters; "EN" for languages that have none here.</summary>
    public string GetISOCodeLanguage() => CodeOf(App.Language);

    /// <summary>The three letters of the region.</summary>
    public string getISOCountry()
    {
        try { return new RegionInfo(App.Region).ThreeLetterISORegionName; }
        catch (ArgumentException) { return ""; }
    }

    internal static string CodeOf(string tag)
    {
        var code = tag.ToUpperInvariant().Split('-', '_') switch
        {
            // The two ways to write Chinese count as languages of their own, without a code.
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
