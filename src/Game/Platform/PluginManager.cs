namespace Segno.Game;

/// <summary>The game's one door to the platform: settings, region, notifications. It opens at the first question and stays shut once closed.</summary>
public sealed class PluginManager : Component
{
    /// <summary>Raised once, in the first frame after everything has started; who comes later asks <see cref="IsPluginManagerReady"/> first.</summary>
    public static Signal PluginManagerIsReadyEvent = new();

    private EditorPluginManager platformManager = null!;

    public static bool IsPluginManagerReady => Platform.OrNone() is { IsPluginManagerReady: true };

    private static EditorPluginManager? Platform
    {
        get
        {
            if (Door.Instance.IsClosed) return null;
            var facade = SceneSingleton<PluginManager>.Instance;
            return (facade == null ? StartPluginManager() : facade).platformManager;
        }
    }

    /// <summary>The setting from afar, else the one shipped with the game, else nothing.</summary>
    public static string GetParameter(string key, bool localOnly = false) =>
        !localOnly && GetRemoteParameter(key) is { Length: > 0 } value ? value : GetLocalParameter(key);

    /// <summary>Empty for what no document from the web has set.</summary>
    public static string GetRemoteParameter(string key) => Platform.OrNone()?.RemoteParameters.GetValueOrDefault(key) ?? "";

    public static string GetLocalParameter(string key) => Platform.OrNone()?.LocalParameters.GetValueOrDefault(key) ?? "";

    /// <summary>The region's two letters, empty only after the end.</summary>
    public static string GetDeviceLocalization() => Platform == null ? "" : App.Region;

    /// <summary>Computers get no notifications from the game.</summary>
    public static void ScheduleGameNotification(string message, DateTime fireDate) { }

    public static void ClearGameNotifications() { }

    public static void ClearReceivedLocalNotifications() { }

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

    protected override void OnDestroy() => Door.Instance.IsClosed = true;

    private static PluginManager StartPluginManager()
    {
        var root = new SceneObject("PluginManagerStuff");
        var facade = new SceneObject("PluginManager", root).Add<PluginManager>();
        new SceneObject("XmlLoader", root).Add<XmlLoader>().Init();
        facade.platformManager = new SceneObject("EditorPluginManager", facade.SceneObject).Add<EditorPluginManager>();
        SceneSingleton<PluginManager>.Register(facade);
        World.Add(root);
        return facade;
    }

    private sealed class Door : Singleton<Door>
    {
        public bool IsClosed;
    }
}
