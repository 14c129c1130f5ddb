using System.Globalization;
using System.Xml;

namespace Segno.Game;

/// <summary>Downloads XML documents with settings, and stores copies of them. If a later download fails before its time limit, the copy is used.</summary>
public sealed class XmlLoader : Component
{
    private const float Patience = 10;

    // The size limit of a document in bytes.
    internal const int MaxDocument = 1 << 20;

    private Routine? download;

    /// <summary>Raised with the settings of a document, by name.</summary>
    public Signal<IReadOnlyDictionary<string, string>> XmlLoadEvent = new();

    /// <summary>Raised with the address of a document that could not be loaded.</summary>
    public Signal<string> XmlLoadFailEvent = new();

    /// <summary>The host of the game's own content. If this field is empty, the setting "contentHost" is used.</summary>
    [Authored] public string contentHost = "";
    [Authored] public string contentPath = "";

    public static XmlLoader? instance => SceneSingleton<XmlLoader>.Instance;

    /// <summary>The time limit of a download in seconds. If it is 0 or less, a download fails after 10 seconds without any data.</summary>
    public static float GetTimeout =>
        float.TryParse(PluginManager.GetLocalParameter("timeout"), NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && float.IsFinite(seconds)
            ? seconds
            : Patience;

    public static string GetXmlDirectoryPath() => Path.Combine(PMFileUtils.GetPersistentDataPath(), "PMXmls");

    public void Init() => SceneSingleton<XmlLoader>.Register(this);

    /// <summary>Starts a download. The answer of a download in progress is discarded.</summary>
    public void LoadXml(string address) => LoadXml(address, GetTimeout);

    /// <summary>Starts a download with its own time limit in seconds. The answer of a download in progress is discarded.</summary>
    internal void LoadXml(string address, float seconds)
    {
        PMLogger.Log("Start loading XML from url: " + address);
        download?.Stop();
        download = Run(LoadXmlFromServer(address, seconds));
    }

    /// <summary>Returns the path for the stored copy of a document, or null if no copy can be stored.</summary>
    internal string? GetCopyPath(string address)
    {
        var own = $"https://{Setting("contentHost", contentHost)}{Setting("contentPath", contentPath)}VZ_Resources/";
        foreach (var start in (ReadOnlySpan<string>)[own, "https://", "http://"])
            if (address.StartsWith(start, StringComparison.Ordinal)) return SafeFile.Below(GetXmlDirectoryPath(), address[start.Length..]);
        return null;
    }

    private static string Setting(string name, string authored) => authored.Length > 0 ? authored : PluginManager.GetLocalParameter(name);

    private IEnumerator LoadXmlFromServer(string address, float seconds)
    {
        if (address.Length == 0)
        {
            // Wait a frame, so that the caller can subscribe before the event is raised.
            yield return Wait.NextFrame;
            XmlLoadFailEvent.Raise(address);
            yield break;
        }

        Log.Info("Start XML COROUTINE");
        WebAnswer? answer = null;
        // `WatchTimeout` ends a slow download after `seconds`. The request gets a longer limit, so that `WatchTimeout` normally comes first.
        var request = Web.Get(address, result => answer = result, Math.Max(seconds, 0) + Patience, MaxDocument);
        if (seconds > 0) Run(WatchTimeout(request, address, seconds));
        yield return request;

        if (answer is null)
        {
            PMLogger.Log($"XML TIMEOUT {seconds} we are deeply sorry, so sorry");
            yield break;
        }

        var copy = GetCopyPath(address);
        var error = answer.IsGood ? null : answer.Error ?? $"Status {answer.Status}";
        if (error is not null)
        {
            Log.Warning($"!!! XmlLoader: ERROR XML -> {error}");
            if (copy is not null && File.Exists(copy)) LoadXmlFromFile(copy);
            else XmlLoadFailEvent.Raise(address);
        }
        else if (copy is null || Keep(copy, answer.Body))
        {
            ParseXml(answer.Text, address);
        }
        else
        {
            XmlLoadFailEvent.Raise(address);
        }
    }

    private IEnumerator WatchTimeout(WebRequest request, string address, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        if (request.IsDone) yield break;
        PMLogger.Log("DISPOSO XMLO");
        request.Cancel();
        XmlLoadFailEvent.Raise(address);
    }

    // Stores a copy of a document. Returns false only if a file has the name of the folder. After other errors, the downloaded document can still be
    // used.
    private static bool Keep(string copy, byte[] text)
    {
        var folder = Path.GetDirectoryName(copy)!;
        if (File.Exists(folder))
        {
            Log.Error($"IOException: Cannot create: {folder} - file with this name exists! Can not create directory with same name as file!");
            return false;
        }

        try
        {
            SafeFile.Write(copy, text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info("ERROR: XmlLoader: LoadXmlFromServer: File.WriteAllText -> method stopped " + exception.Message);
        }

        return true;
    }

    private void LoadXmlFromFile(string file)
    {
        var address = "file://" + file;
        string text;
        try
        {
            text = File.ReadAllText(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            XmlLoadFailEvent.Raise(address);
            return;
        }

        ParseXml(text, address);
    }

    private void ParseXml(string text, string address)
    {
        var settings = new Dictionary<string, string>();
        try
        {
            // Comments and plain text nodes count as settings, too. If two entries share a name, the first one is used.
            if (XmlText.Parse(text)["config"] is { } config)
                foreach (XmlNode entry in config.ChildNodes) settings.TryAdd(entry.Name.Trim(), entry.InnerText.Trim());
        }
        catch (XmlException exception)
        {
            Log.Info("Exception during Read XML From file: " + exception.Message);
            XmlLoadFailEvent.Raise(address);
            return;
        }

        XmlLoadEvent.Raise(settings);
    }
}
