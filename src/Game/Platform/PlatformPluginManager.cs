namespace Segno.Game;

/// <summary>The base of all platforms. Methods for services that a platform does not have return a default value.</summary>
public abstract partial class PlatformPluginManager : Component, IPlatformPluginManager
{
    /// <summary>The seconds of play after which the first session ends when the game goes to the background.</summary>
    private const float MinFirstSession = 15;

    private const string TesterPanel = "PluginManager/PMTesterGUI/PMTesterGUI";

    private readonly List<PMPush> pushes = [];
    private readonly bool[] functionality = new bool[Enum.GetValues<PMFunctionality>().Length];
    private readonly Ad actualAd = new("");

    private string deviceCountry = "";
    private bool initialized;
    private bool xmlRead;
    private bool isReady;
    private bool readyDone;
    private bool firstLaunch;
    private bool firstSession = true;
    private PMGameState gameState = PMGameState.main_menu;

    /// <summary>Counts the ads that cover the game now. No platform changes this counter yet.</summary>
    protected readonly BusyCounter adsInProgress = new();
    protected bool moreGamesAdShown;
    protected bool gameCenterShown;
    protected bool popupShown;
    protected bool allAdsBlocked;

    /// <summary>The id of the game in the store.</summary>
    protected string appId = "";
    protected float configUpdateIntervalHours = 2;
    protected string actualVersionText = "0.0";
    protected int[] actualVersion = [0, 0];

    protected PlatformPluginManager() => XmlUrl = "";

    public static PlatformPluginManager? instance => SceneSingleton<PlatformPluginManager>.Instance;

    public IReadOnlyDictionary<string, string>? LocalParameters { get; internal set; }
    public IReadOnlyList<PMPush> PMPushes => pushes;
    public bool IsPluginManagerReady => isReady;
    public bool displayGameCenterIcon => !IsOn("HIDE_GAMECENTER_ICON");

    public static IReadOnlyDictionary<string, string>? GetLocalParameters() => instance?.LocalParameters;

    public virtual void Initialize()
    {
        PMLogger.Log("Start PPM init");
        SceneSingleton<PlatformPluginManager>.Register(this);
        Preferences.SetInt("PM_NUMBER_OF_STARTS", Preferences.GetInt("PM_NUMBER_OF_STARTS") + 1);
        RelayVideos(VideoAdManager.Instance);
        QVXGDPRUtils.Initialize();
        firstLaunch = IsFirst("PM_FIRST_FIRST");
        firstSession = IsFirst("PM_FIRST_SESSION");
        sessionStart = Clock.RealTime;
        sessionTime = Preferences.GetFloat("PM_SESSION_TIME");
        foreach (var kind in (ReadOnlySpan<PMFunctionality>)[PMFunctionality.banners, PMFunctionality.interestitials, PMFunctionality.game_center])
            functionality[(int)kind] = true;
        InitUtilityProviders();
        ListenForRewards();
        World.Add(new(nameof(PMSessionCounter))).Add<PMSessionCounter>().Initialize(SceneObject);
        ClearReceivedLocalNotifications();
        deviceCountry = CountryCodes.ToTwoLetters(AndroidUtilitiesManager.Instance.getISOCountry());
        ListenToLoader();
        LoadConfig(XmlUrl);
        // Ask the server for the time while the settings load, so that the player does not wait longer.
        ServerClock.Instance.AskAtStart();
        _ = GdprRegionCheck.IsAwaited;
        if (IsFirst("PM_FirstStart"))
        {
            PMFileUtils.SetDateTime("PM_FirstStartDate", Clock.Now);
            PMFileUtils.SetDateTime(LastRateKey, Clock.Now);
        }

        World.Create(TesterPanel, SceneObject);
        Listen(App.Paused, OnApplicationPause);
        Listen(App.Quitting, ScheduleNotifications);
        PMLogger.Log("End PPM init");
    }

    /// <summary>Called after <see cref="Initialize"/> has returned.</summary>
    public void IsInitialized()
    {
        var isDue = xmlRead && !initialized;
        initialized = true;
        if (isDue) AwaitAnswers();
    }

    /// <summary>Called when the remote settings are loaded, or when loading has failed.</summary>
    public void IsXMLReaded()
    {
        Log.Info("IsXMLReaded");
        configLoading = false;
        var isDue = !xmlRead && initialized;
        xmlRead = true;
        if (isDue) AwaitAnswers();
    }

    public string GetDeviceLocalization() => deviceCountry;

    /// <summary>Reads the settings that are delivered with the game. Returns false if a required setting is missing or invalid.</summary>
    protected virtual bool ParsePlist(IReadOnlyDictionary<string, string> entries)
    {
        actualVersionText = Controller.Instance?.appVersion ?? App.Version;
        actualVersion = ParseVersion(actualVersionText);
        var isWhole = TryGetBool(entries, "debug", out var isDebug);
        PMLogger.DEBUG = isDebug;
        PMLogger.Log($"LogLevel is: {PMLogger.LogLevel}", PMLogLevel.HIGHEST, this);
        if (TryGetFloat(entries, "xmlUpdateInterval_hours", out var hours)) configUpdateIntervalHours = hours;
        else isWhole = false;
        isWhole &= TryGetString(entries, "xmlUrl", out var address);
        XmlUrl = address;
        return isWhole;
    }

    protected virtual void InitUtilityProviders() { }
    protected virtual void InitAdProviders() { }
    protected abstract void PrepareUpdatePopup(string storeVersionText);

    /// <summary>Reads settings from a file that is delivered with the game. Returns null if this is not possible.</summary>
    protected static IReadOnlyDictionary<string, string>? LoadParameters(string path)
    {
        try
        {
            return Resources.Load<TextFile>(path) is { } file ? PlistSimpleReader.LoadPlist(file.Text) : null;
        }
        catch (Exception exception) when (exception is System.Xml.XmlException or ArgumentException)
        {
            Log.Error($"{path} cannot be read: {exception.Message}");
            return null;
        }
    }

    // Creates an empty object, to which tools for developers can be added.
    [Template(TesterPanel)]
    private static SceneObject MakeTesterPanel() => new("PMTesterGUI");

    // Returns whether this is the first call with this key. Earlier starts of the game count, too.
    private static bool IsFirst(string key)
    {
        if (Preferences.GetInt(key) != 0) return false;
        Preferences.SetInt(key, 1);
        return true;
    }

    // Returns whether the remote setting is "true", in upper or lower case.
    private static bool IsOn(string key) => PluginManager.GetRemoteParameter(key).ToUpperInvariant() == "TRUE";

    // Waits a limited time for the server's time and the player's region, and then reports that the platform is ready.
    private void AwaitAnswers()
    {
        ServerClock.Instance.AskAtStart();
        if (IsAnswerAwaited()) Run(BecomeReadyLater());
        else OnPluginManagerIsReady();
    }

    private IEnumerator BecomeReadyLater()
    {
        yield return Wait.Until(static () => !IsAnswerAwaited());
        OnPluginManagerIsReady();
    }

    private static bool IsAnswerAwaited() => ServerClock.Instance.IsAwaited | GdprRegionCheck.IsAwaited;

    private void OnPluginManagerIsReady()
    {
        isReady = true;
        InitAdProviders();
        Log.Info("OnPluginManagerIsReady");
        PMLogger.Log($"PLATFORMPLUGINMANAGER OnPluginManagerIsReady TIME={Clock.RealTime:0.###}");
        PluginManagerIsReadyEvent?.Invoke();
        readyDone = true;
    }
}
