namespace Segno.Game;

/// <summary>
/// The game's one door to the platform: settings, ads, dialogs, sharing, services. It opens at the first question; once closed it stays shut, and
/// every answer is the one of a platform that has nothing.
/// </summary>
public partial class PluginManager : Component
{
    private const string BackgroundAdKey = "PM_BACKGROUND_AD_ACTIVE";

    /// <summary>Models of one family of tablets.</summary>
    public static readonly string[] kindleDeviceTypes =
    [
        "KFSAWA", "KFSAWI", "KFASWI", "KFARWI", "KFTHWA", "KFTHWI", "KFAPWA", "KFAPWI", "KFSOWI", "KFJWA", "KFJWI", "KFTT", "KFOT", "Kindle Fire",
    ];

    internal IPlatformPluginManager? platformManager;

    /// <summary>None once the platform has gone; nothing builds it again.</summary>
    public static PluginManager? Instance
    {
        get
        {
            if (Door.Instance.isDestroyed) return null;
            if (SceneSingleton<PluginManager>.Instance == null) StartPluginManager<EditorPluginManager>();
            return SceneSingleton<PluginManager>.Instance;
        }
    }

    /// <summary>Everything has started, and the remote settings have come or failed to.</summary>
    public static bool IsPluginManagerReady => Platform is { IsPluginManagerReady: true };

    /// <summary>Whether coming back to the game may show an ad.</summary>
    public static bool IsBackgroundAdActive
    {
        get => Preferences.GetInt(BackgroundAdKey, 1) == 1;
        set => Preferences.SetInt(BackgroundAdKey, value ? 1 : 0);
    }

    private static IPlatformPluginManager? Platform => Instance is { } facade ? facade.platformManager : null;

    /// <summary>The remote setting, else the one shipped with the game, else nothing.</summary>
    public static string GetParameter(string key, bool localOnly = false) =>
        !localOnly && GetRemoteParameter(key) is { Length: > 0 } value ? value : GetLocalParameter(key);

    /// <summary>Empty for what no document from the web has set.</summary>
    public static string GetRemoteParameter(string key)
    {
        if (Platform is not { } platform) return "";
        if (platform.RemoteParameters is not { } parameters)
            Warn("WARNING: Plugin Manager dont have any parameters from server,probably connections problem, parameters are not readed in xml");
        else if (parameters.TryGetValue(key, out var value)) return value;
        else if (PMLogger.DEBUG) Warn($"WARNING: Plugin Manager dont have parameter with key={key} in server xml");
        return "";
    }

    public static string GetLocalParameter(string key)
    {
        if (Platform is not { } platform) return "";
        if (platform.LocalParameters is not { } parameters) Warn("WARNING: Plugin Manager dont have any parameters");
        else if (parameters.TryGetValue(key, out var value)) return value;
        else if (PMLogger.DEBUG) Warn("WARNING: Plugin Manager dont have parameter with key=" + key);
        return "";
    }

    /// <summary>The first local setting with exactly this value.</summary>
    public static string GetLocalParameterKey(string value)
    {
        if (Platform is not { } platform) return "";
        if (platform.LocalParameters is not { } parameters) Warn("WARNING: Plugin Manager dont have any parameters");
        else if (parameters.FirstOrDefault(entry => entry.Value == value).Key is { } key) return key;
        else if (PMLogger.DEBUG) Warn("WARNING: Plugin Manager dont have parameter with value=" + value);
        return "";
    }

    /// <summary>The region's two letters, empty only after the end.</summary>
    public static string GetDeviceLocalization() => Platform?.GetDeviceLocalization() ?? "";

    public static void RefreshConfig() => Platform?.RefreshConfig();
    public static void RefreshConfig(string url) => Platform?.RefreshConfig(url);
    public static void RefreshConfig(IReadOnlyDictionary<string, string> parameters) => Platform?.RefreshConfig(parameters);

    public static void TriggerBackFromBackground()
    {
        PMLogger.Log("Trigger BackFromBackgroundEvent");
        BackFromBackgroundEvent.Raise();
    }

    public static bool isAmazonBuild() => false;

    /// <summary>Calls now if the platform is ready, else once when it is.</summary>
    public static void WhenReady(Action call)
    {
        if (IsPluginManagerReady)
        {
            call();
            return;
        }

        PluginManagerIsReadyEvent.Remove(call);
        PluginManagerIsReadyEvent.Add(call);
    }

    protected override void OnDestroy() => Door.Instance.isDestroyed = true;

    private static void Warn(string message) => PMLogger.Log(message, PMLogLevel.LOW);

    /// <summary>Builds the platform in one of its forms; the first question chooses the computer's.</summary>
    internal static void StartPluginManager<TPlatform>() where TPlatform : PlatformPluginManager, new()
    {
        PMLogger.Log("Start Plugin Manager Initialization");
        var root = World.Add(new("PluginManagerStuff"));
        var facade = new SceneObject("PluginManager", root).Add<PluginManager>();
        // From here on it can be found: the parts below ask it for their settings.
        SceneSingleton<PluginManager>.Register(facade);
        new SceneObject("XmlLoader", root).Add<XmlLoader>().Init();
        var platform = new SceneObject(typeof(TPlatform).Name, facade.SceneObject).Add<TPlatform>();
        facade.platformManager = platform;
        Relay(platform);
        platform.Initialize();
        platform.IsInitialized();
        PMLogger.Log("Finish Plugin Manager Initialization");
    }

    private sealed class Door : Singleton<Door>
    {
        public bool isDestroyed;
    }
}
