namespace Segno.Game;

/// <summary>The platform on a computer: settings come from a file of the game, and there is no store, account or notification.</summary>
[UpdateOrder(-1000)]
public sealed class EditorPluginManager : Component
{
    private const string ConfigPath = "PluginManager/Editor/EditorConfig";

    public IReadOnlyDictionary<string, string> LocalParameters { get; internal set; } = new Dictionary<string, string>();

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
    }

    // The first update comes after the start steps of everything that was there: whoever waits has joined the event by then.
    protected override void Update()
    {
        IsEnabled = false;
        IsPluginManagerReady = true;
        PluginManager.PluginManagerIsReadyEvent.Raise();
    }
}
