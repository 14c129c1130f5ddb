namespace Segno.Game;

/// <summary>
/// The platform on a computer: settings come from a file of the game and, if that names an address, from the web. There is no store, account or
/// notification.
/// </summary>
[UpdateOrder(-1000)]
public sealed class EditorPluginManager : Component
{
    private const string ConfigPath = "PluginManager/Editor/EditorConfig";

    private bool isConfigLoading;

    public IReadOnlyDictionary<string, string> LocalParameters { get; internal set; } = new Dictionary<string, string>();

    /// <summary>Those of the last document that came.</summary>
    public IReadOnlyDictionary<string, string> RemoteParameters { get; private set; } = new Dictionary<string, string>();

    public bool IsPluginManagerReady { get; private set; }

    protected override void Awake()
    {
        try
        {
            if (Resources.Load<TextFile>(ConfigPath) is not { } file) Log.Error(ConfigPath + " is missing; all settings keep their defaults");
            else if (PlistSimpleReader.LoadPlist(file.Text) is { } entries) LocalParameters = entries;
            else Log.Error(ConfigPath + " holds no settings");
        }
        catch (Exception exception) when (exception is System.Xml.XmlException or ArgumentException)
        {
            Log.Error($"{ConfigPath} cannot be read: {exception.Message}");
        }

        LoadConfig();
    }

    // The first update comes after the start steps of everything that was there: whoever waits has joined the event by then.
    protected override void Update()
    {
        if (isConfigLoading) return;
        IsEnabled = false;
        IsPluginManagerReady = true;
        PluginManager.PluginManagerIsReadyEvent.Raise();
    }

    // Nobody reads a setting that can be changed from afar before this has ended, well or badly.
    private void LoadConfig()
    {
        if (LocalParameters.GetValueOrDefault("xmlUrl") is not { Length: > 0 } address || XmlLoader.instance is not { } loader) return;
        isConfigLoading = true;
        Listen(loader.XmlLoadEvent, OnConfigLoaded);
        Listen(loader.XmlLoadFailEvent, OnConfigLoadFailed);
        loader.LoadXml(address);
    }

    private void OnConfigLoaded(IReadOnlyDictionary<string, string> parameters)
    {
        RemoteParameters = parameters;
        isConfigLoading = false;
    }

    private void OnConfigLoadFailed(string address) => isConfigLoading = false;
}
