namespace Segno.Game;

/// <summary>
/// Gives the game access to the services of its platform: settings, ads, dialogs and sharing. Without a platform, the methods return default values.
/// </summary>
public partial class PluginManager : Component
{
    private const string BackgroundAdKey = "PM_BACKGROUND_AD_ACTIVE";

    public static readonly string[] kindleDeviceTypes =
    [
        "KFSAWA", "KFSAWI", "KFASWI", "KFARWI", "KFTHWA", "KFTHWI", "KFAPWA", "KFAPWI", "KFSOWI", "KFJWA", "KFJWI", "KFTT", "KFOT", "Kindle Fire",
    ];

    internal IPlatformPluginManager? platformManager;

    /// <summary>The only plugin manager. It is created at the first access at the latest; null after it was destroyed.</summary>
    public static PluginManager? Instance
    {
        get
        {
            if (ShutdownFlag.Instance.isDestroyed) return null;
            if (SceneSingleton<PluginManager>.Instance == null) StartPluginManager<EditorPluginManager>();
            return SceneSingleton<PluginManager>.Instance;
        }
    }

    /// <summary>Whether the platform is ready for use. It also becomes ready if the remote settings cannot be loaded.</summary>
    public static bool IsPluginManagerReady => Platform is { IsPluginManagerReady: true };

    /// <summary>Whether an ad may be shown when the player returns to the game.</summary>
    public static bool IsBackgroundAdActive
    {
        get => Preferences.GetInt(BackgroundAdKey, 1) == 1;
        set => Preferences.SetInt(BackgroundAdKey, value ? 1 : 0);
    }

    private static IPlatformPluginManager? Platform => Instance is { } facade ? facade.platformManager : null;

    /// <summary>
    /// Returns a setting from the server. If it is missing there or `localOnly` is true, returns the setting that is delivered with the game, or an empty
    /// text.
    /// </summary>
    public static string GetParameter(string key, bool localOnly = false) =>
        !localOnly && GetRemoteParameter(key) is { Length: > 0 } value ? value : GetLocalParameter(key);

    /// <summary>Returns a setting from the server; empty if the setting is missing.</summary>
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

    /// <summary>Returns the key of a setting that is delivered with the game and has exactly this value; empty if there is none.</summary>
    public static string GetLocalParameterKey(string value)
    {
        if (Platform is not { } platform) return "";
        if (platform.LocalParameters is not { } parameters) Warn("WARNING: Plugin Manager dont have any parameters");
        else if (parameters.FirstOrDefault(entry => entry.Value == value).Key is { } key) return key;
        else if (PMLogger.DEBUG) Warn("WARNING: Plugin Manager dont have parameter with value=" + value);
        return "";
    }

    /// <summary>Returns the two-letter code of the device's country, "US" if the country is unknown; empty without a platform.</summary>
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

    /// <summary>Calls `call` when the platform is ready. If it is ready already, the call happens at once.</summary>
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

    protected override void OnDestroy() => ShutdownFlag.Instance.isDestroyed = true;

    private static void Warn(string message) => PMLogger.Log(message, PMLogLevel.LOW);

    /// <summary>Creates the plugin manager with `TPlatform` as its platform. Call this before the first access to <see cref="Instance"/>.</summary>
    internal static void StartPluginManager<TPlatform>() where TPlatform : PlatformPluginManager, new()
    {
        PMLogger.Log("Start Plugin Manager Initialization");
        var root = World.Add(new("PluginManagerStuff"));
        var facade = new SceneObject("PluginManager", root).Add<PluginManager>();
        // Register the manager now, because the objects that are created next read their settings from it.
        SceneSingleton<PluginManager>.Register(facade);
        new SceneObject("XmlLoader", root).Add<XmlLoader>().Init();
        var platform = new SceneObject(typeof(TPlatform).Name, facade.SceneObject).Add<TPlatform>();
        facade.platformManager = platform;
        Relay(platform);
        platform.Initialize();
        platform.IsInitialized();
        PMLogger.Log("Finish Plugin Manager Initialization");
    }

    private sealed class ShutdownFlag : Singleton<ShutdownFlag>
    {
        public bool isDestroyed;
    }
}
