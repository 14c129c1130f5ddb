/*
 * Turns the texts of the merged settings into typed fields and keeps some of them in the
 * preferences. FinishConfigLoad calls ReadConfigValues, which reads each key with a helper that
 * leaves the field alone if the key is missing, and then stores the ad settings. After a failed
 * first load, ReadStoredAdSettings brings those values back. The version helpers turn a version
 * into numbers, and the checks for review and for updates compare these with the running version.
 * Numbers are parsed with the invariant culture, so the player's language does not change the
 * result.
 */
using System.Globalization;

namespace Segno.Game;

// Reads the values of the remote settings.
public abstract partial class PlatformPluginManager
{
    /// <summary>
    /// Names both the remote setting and the preference in which its value is kept.
    /// </summary>
    private const string StartOnKey = "PM_CP_START_ON";
    private const string AfterStartKey = "PM_CP_AFTER_WHICH_START";
    private const string HaveXmlKey = "HAVE_XML_FROM_SERVER";
    private const string StoreVersionKey = "ACTUAL_VERSION_ON_APPSTORE";
    /// <summary>
    /// The preference with the store version that was read last. ReadStoreVersion compares against
    /// it to notice a change.
    /// </summary>
    private const string SeenVersionKey = "actualVersionOnAppstore";

    /// <summary>
    /// Two keys switch interactive_icons. The rows are applied in order, so if ENABLE_ICONS is
    /// "false" and ENABLE_INTERACTIVE_ICONS is "true", the icons are on.
    /// </summary>
    private static readonly (string Key, PMFunctionality Kind)[] Switches =
    [
        ("ENABLE_ICONS", PMFunctionality.interactive_icons),
        ("ENABLE_VIDEO", PMFunctionality.videos),
        ("ENABLE_INTERACTIVE_ICONS", PMFunctionality.interactive_icons),
        ("ENABLE_OFFER_WALLS", PMFunctionality.offer_walls),
        ("ENABLE_INTERESTITIALS", PMFunctionality.interestitials),
        ("ENABLE_MORE_GAMES", PMFunctionality.more_games),
        ("ENABLE_BANNERS", PMFunctionality.banners),
        ("ENABLE_GAME_CENTER", PMFunctionality.game_center),
    ];

    private DateTime versionChangeTime;
    /// <summary>
    /// In minutes, as RefreshConfigIfStale compares it with TotalMinutes.
    /// </summary>
    private float configRefreshDelay = 10;
    private float interactiveIconLaunchDelay = 30;

    protected string storeVersionText = "0.0";
    /// <summary>
    /// The numbers of storeVersionText. NextAddress can set them while the chain is still loading;
    /// ReadStoreVersion later sets both fields together.
    /// </summary>
    protected int[] storeVersion = [0, 0];
    protected string updateDescription = "";

    /// <summary>
    /// A key with an empty value counts as found, so an empty UPDATE_DESCRIPTION does replace the
    /// old description. For a missing key, `text` is empty and never null.
    /// </summary>
    public static bool TryGetString(IReadOnlyDictionary<string, string> dictionary, string key, out string text)
    {
        text = dictionary.GetValueOrDefault(key) ?? "";
        return dictionary.ContainsKey(key);
    }

    /// <summary>Reads a setting that is "true" or "false" into `flag`. Returns whether the setting has one of these values.</summary>
    public static bool TryGetBool(IReadOnlyDictionary<string, string> dictionary, string key, out bool flag) =>
        bool.TryParse(dictionary.GetValueOrDefault(key), out flag);

    /// <summary>
    /// Use `number` only if the result is true, because it can hold NaN or infinity after a
    /// refusal.
    /// </summary>
    public static bool TryGetFloat(IReadOnlyDictionary<string, string> dictionary, string key, out float number) =>
        TryReadFloat(dictionary.GetValueOrDefault(key), out number);

    /// <summary>Splits a version into its numbers. A part that is not a number becomes 0.</summary>
    public static int[] ParseVersion(string text) => [.. text.Split('.', ',').Select(part =>
    {
        // A failed parse leaves 0 in `number`, so the other parts keep their places: "1.2b.3"
        // becomes 1, 0, 3, and an empty text becomes a single 0.
        if (!int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            PMLogger.Log("VERSION PARSING, error while parsing version string=" + text);
        return number;
    })];

    /// <summary>Returns 1 if `a` is newer, 0 if both are equal, and -1 if `a` is older or a version is null. Missing parts count as 0.</summary>
    public static int CompareVersions(int[]? a, int[]? b)
    {
        if (a is null || b is null)
        {
            PMLogger.Log("Error while comparing error");
            return -1;
        }

        // The first part that differs decides, and parts are compared as numbers: 1.10 is newer
        // than 1.9. For 1.2 against 1.2.0 the missing part reads as 0, so both are equal.
        for (var i = 0; i < Math.Max(a.Length, b.Length); i++)
            if (a.ElementAtOrDefault(i).CompareTo(b.ElementAtOrDefault(i)) is not 0 and var order) return order;
        return 0;
    }

    /// <summary>
    /// Derived from the versions alone: a build that is newer than the store's version counts as
    /// being in review. Until a store version is known, storeVersion is 0.0, so a build 1.3 also
    /// counts.
    /// </summary>
    public bool IsInReview() => CompareVersions(actualVersion, storeVersion) > 0;
    public bool DoIHaveNewestVersion() => CompareVersions(actualVersion, storeVersion) >= 0;
    public bool IsFunctionalityEnable(PMFunctionality kind) => functionality[(int)kind];
    public bool IsFunctionalityEnableInReview(PMFunctionality kind) => IsFunctionalityEnable(kind);

    /// <summary>
    /// The check for finite numbers refuses "NaN" and also texts such as "1e99", which overflow to
    /// infinity. An endless delay therefore cannot come from the settings.
    /// </summary>
    private static bool TryReadFloat(string? text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    /// <summary>
    /// Null stands for a missing document, a missing key, a text such as "1.5" and a number outside
    /// the range of int, so callers can use ?? for their usual value.
    /// </summary>
    private static int? ReadInt(IReadOnlyDictionary<string, string>? document, string key) =>
        int.TryParse(document?.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    // Reads a delay from the settings. If the setting is missing, `delay` does not change. If it is invalid, `delay` becomes `usual`.
    private static void ReadDelay(IReadOnlyDictionary<string, string> parameters, string key, ref float delay, float usual)
    {
        // An empty text counts as missing. With PM_VIDEO_DELAY, "2" gives 2, "abc" gives the usual
        // 1.5, and an empty text keeps the present value.
        if (parameters.GetValueOrDefault(key) is { Length: > 0 } text) delay = TryReadFloat(text, out var number) ? number : usual;
    }

    private void ReadConfigValues(IReadOnlyDictionary<string, string> parameters)
    {
        if (parameters.GetValueOrDefault("PM_APP_appId") is { Length: > 0 } id) appId = id;
        // Only the exact text "FALSE" switches this off. A missing key stores "TRUE", which also
        // replaces a "FALSE" from an earlier load.
        Preferences.SetString(StartOnKey, parameters.GetValueOrDefault(StartOnKey) == "FALSE" ? "FALSE" : "TRUE");
        interactiveIconLaunchDelay = ReadInt(parameters, "PM_II_LAUNCH_DELAY") ?? interactiveIconLaunchDelay;
        ReadDelay(parameters, "PM_BACKGROUND_AD_DELAY", ref backgroundAdDelay, 30);
        ReadDelay(parameters, "PM_VIDEO_DELAY", ref videoRetryDelay, 1.5f);
        ReadDelay(parameters, "PM_BCKG_RATE_DELAY", ref backgroundRateDelayDays, 1);
        ReadDelay(parameters, "PM_CONFIG_REFRESH_DELAY", ref configRefreshDelay, 10);
        if (TryGetString(parameters, "UPDATE_DESCRIPTION", out var description)) updateDescription = description;
        if (TryGetFloat(parameters, "DELAY_BETWEEN_ADS", out var between)) delayBetweenAds = between;
        if (TryGetFloat(parameters, "DELAY_BEFORE_FIRST_AD_IN_FIRST_SESSION", out var first)) delayBeforeFirstAdInFirstSession = first;
        if (TryGetBool(parameters, "PM_NO_ADS_IN_FIRST_RUN", out var isWithout)) noAdsInFirstSession = isWithout;
        if (TryGetFloat(parameters, "PM_DELAY_BEFORE_FIRST_AD", out var before)) delayBeforeFirstAd = before;
        // Must come before StoreAdSettings, which saves the versionChangeTime that
        // ReadStoreVersion can set.
        if (TryGetString(parameters, StoreVersionKey, out var version)) ReadStoreVersion(version);
        foreach (var (key, kind) in Switches)
            if (bool.TryParse(parameters.GetValueOrDefault(key), out var isOn)) functionality[(int)kind] = isOn;
        StoreAdSettings();
    }

    // Stores which version of the game is the newest in the store. If it has changed, the player can be told about the update again.
    private void ReadStoreVersion(string version)
    {
        // If no version was stored yet, the game's own version is the default. On a first start, a
        // store version equal to it is therefore not a change.
        if (version != Preferences.GetString(SeenVersionKey, Controller.Instance?.appVersion ?? App.Version))
        {
            versionChangeTime = Clock.Now;
            Preferences.SetInt("updatePopupCounter", 0);
        }

        // Stored only after the comparison above, which needs the previous value.
        Preferences.SetString(SeenVersionKey, version);
        PMLogger.Log("ACTUAL_VERSION_ON_APPSTORE with tempString=" + version);
        storeVersionText = version;
        storeVersion = ParseVersion(version);
    }

    // Stores settings such as the delay between ads. They are used if the remote settings cannot be loaded at a later start.
    private void StoreAdSettings()
    {
        PMFileUtils.SetDateTime("timeOfChangeVersion", versionChangeTime);
        Preferences.SetFloat("delayBetweenAds", delayBetweenAds);
        Preferences.SetFloat("delayBeforeFirstAdInFirstSession", delayBeforeFirstAdInFirstSession);
        Preferences.SetFloat("delayBeforeFirstAd", delayBeforeFirstAd);
        Preferences.SetInt("noAdsInFirstSession", noAdsInFirstSession ? 1 : 0);
        Preferences.SetString("updateString", updateDescription);
    }

    private void ReadStoredAdSettings()
    {
        // These defaults apply if no load has succeeded before. They differ from missing remote
        // keys, which leave the fields as they are.
        versionChangeTime = PMFileUtils.GetDateTime("timeOfChangeVersion", Clock.Now);
        delayBetweenAds = Preferences.GetFloat("delayBetweenAds", 5);
        delayBeforeFirstAdInFirstSession = Preferences.GetFloat("delayBeforeFirstAdInFirstSession");
        delayBeforeFirstAd = Preferences.GetFloat("delayBeforeFirstAd");
        noAdsInFirstSession = Preferences.GetInt("noAdsInFirstSession") == 1;
        updateDescription = Preferences.GetString("updateString", "Bug fix");
    }

    // In debug mode, writes settings for variants of ads to the log. They have no other effect.
    private void ReadVariantKeys(IReadOnlyDictionary<string, string> parameters)
    {
        if (!PMLogger.DEBUG) return;
        var country = "___" + deviceCountry.ToUpperInvariant();
        var countryVariants = new HashSet<string>();
        foreach (var (key, value) in parameters)
        {
            // The key must contain a prefix and be longer than the prefix with its underscore, so
            // that a name is left.
            if (Array.Find(VariantPrefixes, key.Contains) is not { } prefix || key.Length <= prefix.Length + 1) continue;
            var name = key;
            if (!key.Contains("___"))
            {
                if (countryVariants.Contains(key)) continue;
            }
            else if (!key.EndsWith(country, StringComparison.Ordinal) || !countryVariants.Add(name = key[..^country.Length])) continue;

            name = name.Replace(prefix + "_", "");
            // Video and offer wall keys pass the search but are not logged.
            if (prefix == "AD_VARIANT") PMLogger.Log($"Ad Sequence {name}={value}");
            else if (prefix == "BANNER_VARIANT") PMLogger.Log($"Banner Sequence {name}={value}");
        }
    }

    private static readonly string[] VariantPrefixes = ["AD_VARIANT", "BANNER_VARIANT", "VIDEO_VARIANT", "OFFER_WALL_VARIANT"];
}
