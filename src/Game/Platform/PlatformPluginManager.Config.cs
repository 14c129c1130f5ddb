/*
 * Fetches a chain of settings documents, merges them into one dictionary and passes the result to
 * the rest of the class. A refresh goes through BeginConfig to XmlLoader, whose events come back
 * to OnConfigLoaded or OnConfigLoadFailed. OnConfigLoaded stacks the document and asks NextAddress
 * for a further one; when the chain ends, FinishConfigLoad merges the stack, reads the values and
 * raises the events. ListenToLoader must have run before a load, or the loader's answers do not
 * arrive here. While configLoading is set, a new refresh is refused, so two chains do not mix.
 */
using System.Text.Json;

namespace Segno.Game;

// Loads the remote settings. They can consist of several documents, because each document can name a next one. If two contain the same setting, the
// earlier one wins.
public abstract partial class PlatformPluginManager
{
    /// <summary>
    /// Counts addresses, not documents. A load from an address puts that address into the chain
    /// first, so it reads at most 8 documents; a load from given parameters starts with an empty
    /// chain and can fetch 8 more.
    /// </summary>
    private const int MaxChain = 8;

    // The shortest time limit for loading a further document, in seconds.
    private const float MinTimeOut = 0.1f;

    /// <summary>Raised each time after <see cref="RemoteParameters"/> was set.</summary>
    public static PMAction ConfigurationWasChangedEvent = new();

    /// <summary>
    /// Must stay in ascending order, because NextAddress takes the last size that has a campaign.
    /// </summary>
    private static readonly int[] MemorySizes = [512, 1024, 2048, 4096];

    private readonly Stack<IReadOnlyDictionary<string, string>> loadedDocuments = [];
    /// <summary>
    /// The addresses requested since BeginConfig. An address that is already in here ends the
    /// chain, so documents that name each other cannot loop.
    /// </summary>
    private readonly HashSet<string> chain = [];
    private Dictionary<string, string>? remoteParameters;
    private DateTime lastConfigRequestTime;
    /// <summary>
    /// RemainingTime subtracts the time since this moment from the loader's limit. With a limit of
    /// 10 seconds, 4 seconds gone leave 6, and 12 seconds gone leave 0.1, because 0 would remove
    /// the limit.
    /// </summary>
    private double chainStart;
    private bool configLoading;

    /// <summary>Settings that are used if the remote settings cannot be loaded at the start.</summary>
    protected IReadOnlyDictionary<string, string>? fallbackParameters;

    /// <summary>The usual address of the remote settings; empty if there is none.</summary>
    public static string XmlUrl { get; protected set; } = "";

    public IReadOnlyDictionary<string, string>? RemoteParameters => remoteParameters;

    /// <summary>The ad networks that are blocked on this version of the operating system.</summary>
    public string[]? BlockedProviders { get; private set; }

    /// <summary>
    /// With the new server, an empty base address gives an empty text and does not fall back to the
    /// local parameter. AddressOf then returns an empty address, which ends the chain.
    /// </summary>
    private static string configBaseUrl => GameConfigController.Instance is { useNewServer: true }
        ? LevelBundleLoader.GetBaseUrl() is { Length: > 0 } server ? LevelBundleLoader.Join(server, "configs/") : ""
        : PluginManager.GetLocalParameter("configBaseUrl");

    public virtual void RefreshConfig() => RefreshConfig(XmlUrl);

    public void RefreshConfig(string address)
    {
        if (!configLoading) LoadConfig(address);
    }

    public void RefreshConfig(IReadOnlyDictionary<string, string> parameters)
    {
        if (configLoading)
        {
            PMLogger.Log("RefreshConfig not available at this moment, try later");
            return;
        }

        BeginConfig();
        OnConfigLoaded(parameters);
    }

    private void RefreshConfigIfStale()
    {
        // The delay is in minutes. Before the first request the time is still DateTime.MinValue,
        // so the settings count as stale.
        if ((Clock.Now - lastConfigRequestTime).TotalMinutes > configRefreshDelay) RefreshConfig();
    }

    private void ListenToLoader()
    {
        if (XmlLoader.instance is not { } loader) return;
        Listen(loader.XmlLoadEvent, OnConfigLoaded);
        Listen(loader.XmlLoadFailEvent, OnConfigLoadFailed);
    }

    private void LoadConfig(string address)
    {
        BeginConfig();
        chain.Add(address);
        XmlLoader.instance?.LoadXml(address);
    }

    private void BeginConfig()
    {
        lastConfigRequestTime = Clock.Now;
        chainStart = Clock.RealTime;
        configLoading = true;
        chain.Clear();
    }

    // The seconds that are left to load the next document; 0 for no limit. All documents share one time limit.
    private float RemainingTime =>
        XmlLoader.GetTimeout is > 0 and var seconds ? Math.Max(seconds - (float)(Clock.RealTime - chainStart), MinTimeOut) : 0;

    private void OnConfigLoaded(IReadOnlyDictionary<string, string> document)
    {
        loadedDocuments.Push(document);
        // These two are stored before the chain goes on, so they are kept even if a later document
        // fails to load.
        if (document.GetValueOrDefault(StartOnKey) == "FALSE") Preferences.SetString(StartOnKey, "FALSE");
        if (ReadInt(document, AfterStartKey) is { } start) Preferences.SetInt(AfterStartKey, start);
        var next = NextAddress(document);
        if (next is { Length: > 0 } && chain.Count < MaxChain && chain.Add(next)) XmlLoader.instance?.LoadXml(next, RemainingTime);
        else FinishConfigLoad();
    }

    // Returns the address of the next document with remote settings; null or empty if there is none.
    private string? NextAddress(IReadOnlyDictionary<string, string> document)
    {
        if (document.TryGetValue(StoreVersionKey, out var version))
        {
            if (version.Length > 0 && loadedDocuments.Count == 1) storeVersion = ParseVersion(version);
            // A store version below the running one, such as 1.2 against 1.3, selects the review
            // campaign before the other rules are tried.
            if (CompareVersions(ParseVersion(version), actualVersion) < 0 && document.TryGetValue("REVIEW_CAMPAIGN", out var review)) return AddressOf(review);
        }

        var blockKey = $"PM_BLOCK_AD_API_{AndroidUtilitiesManager.Instance.GetSDKVersion()}";
        PMLogger.Log("PM Try Block Ad: " + blockKey);
        if (document.TryGetValue(blockKey, out var blocked))
        {
            PMLogger.Log("PM Block Ad: " + blocked);
            BlockedProviders = blocked.Split(';');
        }

        if (TryGetTierCampaign(document, out var tier)) return AddressOf(tier);
        // With 1500 MB the candidates are 2048 and 4096, and if both have a campaign, 4096 wins.
        // Above 4096 MB there is no candidate, and the device rules follow.
        var memory = MemorySizes.Where(size => size >= App.MemoryMegabytes).Select(size => document.GetValueOrDefault($"ADS_CAMP_MEMORY_{size}"));
        if (memory.LastOrDefault(campaign => campaign is not null) is { Length: > 0 } fitting) return AddressOf(fitting);
        foreach (var device in (ReadOnlySpan<string>)[GetDeviceTypeString().Replace(',', '_'), GetDeviceType().ToString()])
            if (document.TryGetValue("ADS_CAMPAIGN_" + device, out var own)) return AddressOf(own);

        if (document.TryGetValue("ADS_CAMPAIGN", out var usual)) return AddressOf(ApplyLocationCampaign(document, usual));
        if (document.TryGetValue("ADS_CAMPAIGN_URL", out var address))
        {
            // If no location rule replaced the address, it is complete and is returned as it is. A
            // replacement is a campaign name and still needs the base address.
            if (ApplyLocationCampaign(document, address) is var local && local != address) return AddressOf(local);
            PMLogger.Log("Load XML Campaign from url");
            return address;
        }

        return document.TryGetValue("OVERRIDED_URL", out var other) ? AddressOf(other) : null;
    }

    private static string AddressOf(string campaign) => configBaseUrl is { Length: > 0 } server ? server + campaign : "";

    // Finds the settings document for the player's country. The key "PM_TIERS" contains groups of countries, and each group can have its own
    // document.
    private bool TryGetTierCampaign(IReadOnlyDictionary<string, string> document, out string campaign)
    {
        campaign = "";
        if (!document.TryGetValue("PM_TIERS", out var tiers)) return false;
        try
        {
            using var names = JsonDocument.Parse(tiers);
            foreach (var tier in names.RootElement.EnumerateObject())
            {
                // The comparison is case-sensitive. If the group T1 contains the country, the key
                // ADS_CAMPAIGN_T1_ is preferred to ADS_CAMPAIGN_T1. The first group with the
                // country decides, even if the document has neither key.
                if (!tier.Value.EnumerateArray().Any(country => country.ValueEquals(deviceCountry))) continue;
                campaign = "ADS_CAMPAIGN_" + tier.Name.ToUpperInvariant();
                if (document.ContainsKey(campaign + "_")) campaign += "_";
                return document.ContainsKey(campaign);
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Warning("Cannot parse PM_TIERS: " + exception.Message);
        }

        return false;
    }

    private string ApplyLocationCampaign(IReadOnlyDictionary<string, string> document, string campaign)
    {
        var country = deviceCountry.ToUpperInvariant();
        // A campaign for this very country goes before the shared one, which needs the country in
        // a list such as "DE;FR".
        if (document.TryGetValue("LOCATION_CAMPAIGN_" + country, out var own)) return own;
        return document.TryGetValue("LOCATION_CAMPAIGN", out var local) && document.TryGetValue("LOCATIONS_FOR_CHANGE_CAMPAIGN", out var countries)
            && countries.ToUpperInvariant().Split(';').Contains(country)
            ? local
            : campaign;
    }

    private void FinishConfigLoad()
    {
        remoteParameters = [];
        // Pops the newest document first, so the first one is written last and overwrites equal
        // keys: A=2 from the second document becomes A=1 from the first.
        while (loadedDocuments.TryPop(out var document))
        {
            PMLogger.Log("Get XML from server");
            foreach (var (key, value) in document) remoteParameters[key] = value;
        }

        // Read these values first, because the update message below needs the version and its description.
        ReadConfigValues(remoteParameters);
        ReadVariantKeys(remoteParameters);
        LoadNotificationsFromServer(remoteParameters);
        PrepareUpdatePopup(storeVersionText);
        if (CompareVersions(actualVersion, storeVersion) < 0)
        {
            // Set before the popup opens, so that an answer given during the call can clear it
            // again.
            popupShown = true;
            ShowUpdatePopup();
        }

        Preferences.SetInt(HaveXmlKey, 1);
        if (xmlRead)
        {
            InitAdProviders();
            RefreshConfigSuccessEvent?.Invoke();
        }

        IsXMLReaded();
        ConfigurationWasChangedEvent.Raise();
    }

    private void OnConfigLoadFailed(string error)
    {
        PMLogger.Log("Fail to load XML from server: " + error);
        if (xmlRead) RefreshConfigFailEvent?.Invoke();
        else
        {
            // Read before the fallback is merged, so that values in the fallback replace the
            // stored ones.
            ReadStoredAdSettings();
            if (fallbackParameters is { } fallback)
            {
                // Drops what a broken chain has left. The fallback goes straight to
                // FinishConfigLoad, so it cannot name a next address.
                loadedDocuments.Clear();
                loadedDocuments.Push(fallback);
                FinishConfigLoad();
            }

            // Must come after FinishConfigLoad, which sets this value to 1.
            Preferences.SetInt(HaveXmlKey, 0);
        }

        Log.Info("ConfigXmlReadFail");
        IsXMLReaded();
    }
}
