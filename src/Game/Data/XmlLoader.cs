using System.Globalization;
using System.Xml;

namespace Segno.Game;

/// <summary>Downloads documents with settings. The last copy of each is kept and stands in for it while its server cannot be reached.</summary>
public sealed class XmlLoader : Component
{
    private const float Patience = 10;

    // A server that sends more sends no settings, and reading it would hold the game up.
    internal const int LargestDocument = 1 << 20;

    private Routine? download;

    /// <summary>The settings of a document, by name.</summary>
    public Signal<IReadOnlyDictionary<string, string>> XmlLoadEvent = new();

    /// <summary>The address that gave nothing to read.</summary>
    public Signal<string> XmlLoadFailEvent = new();

    /// <summary>Host and path of the game's own content, whose documents are kept under their short names. Settings of the same names stand in.</summary>
    [Authored] public string contentHost = "";
    [Authored] public string contentPath = "";

    public static XmlLoader? instance => SceneSingleton<XmlLoader>.Instance;

    /// <summary>Seconds that a download may last; 0 and less for as long as it likes.</summary>
    public static float GetTimeout =>
        float.TryParse(PluginManager.GetLocalParameter("timeout"), NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && float.IsFinite(seconds)
            ? seconds
            : Patience;

    public static string GetXmlDirectoryPath() => Path.Combine(PMFileUtils.GetPersistentDataPath(), "PMXmls");

    public void Init() => SceneSingleton<XmlLoader>.Register(this);

    /// <summary>Takes the place of a download that is under way.</summary>
    public void LoadXml(string address) => LoadXml(address, GetTimeout);

    /// <summary>The same with a time-out of its own.</summary>
    internal void LoadXml(string address, float seconds)
    {
        PMLogger.Log("Start loading XML from url: " + address);
        download?.Stop();
        download = Run(LoadXmlFromServer(address, seconds));
    }

    /// <summary>The file for a document's copy; null for an address that leads out of the folder.</summary>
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
            // Nobody hears an answer that comes before the question is through.
            yield return Wait.NextFrame;
            XmlLoadFailEvent.Raise(address);
            yield break;
        }

        Log.Info("Start XML COROUTINE");
        WebAnswer? answer = null;
        // The watcher ends a download that lasts too long; by itself it ends later.
        var request = Web.Get(address, result => answer = result, Math.Max(seconds, 0) + Patience, LargestDocument);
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

    // A copy that cannot be written is no reason to do without the document, but a file where a folder should be is.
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
            // Remarks and bare texts count as settings, too; of equal names the first holds.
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
