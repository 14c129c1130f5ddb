/*
 * Fetches an XML document once at the start and copies its switches into the shared game
 * configuration and the ad manager. The download runs as a routine: request, parse, a pause of one
 * second, then the update. A failed request or malformed XML ends it with a log line and leaves
 * the configuration as it was.
 */
using System.Globalization;
using System.Xml;

namespace Segno.Game;

/// <summary>Tries to download the global switches of the game after the start. Does nothing if the settings contain no address for them.</summary>
public sealed class XMLParsing : Component
{
    [Authored] public GameConfigController gameConfig = null!;

    protected override void Start()
    {
        var address = PluginManager.GetLocalParameter("gameConfigUrl");
        if (address.Length > 0 && GameUtils.IsInternetReachable) Run(DownloadConfig(address));
    }

    private IEnumerator DownloadConfig(string address)
    {
        WebAnswer? answer = null;
        yield return Web.Get(address, result => answer = result, largest: XmlLoader.MaxDocument);
        // The callback may have left no answer at all, so null counts as a failure like a bad
        // status.
        if (answer is not { IsGood: true })
        {
            Log.Info("XML Download Error : " + (answer?.Error ?? $"Status {answer?.Status}"));
            yield break;
        }

        XmlDocument document;
        try
        {
            document = XmlText.Parse(answer.Text);
        }
        catch (XmlException exception)
        {
            Log.Info("Something is wrong while downloading XML file : " + exception.Message);
            yield break;
        }

        yield return Wait.Seconds(1);
        UpdateLinks(document);
    }

    // Applies the downloaded switches one after the other, up to the first missing or invalid one.
    private void UpdateLinks(XmlDocument document)
    {
        try
        {
            // Without a matching node nothing changes; with several, later ones overwrite earlier
            // ones.
            foreach (XmlNode links in document.SelectNodes("DATA/LINKS")!)
            {
                gameConfig.useNewServer = bool.Parse(Read(links, "USE_NEW_URL"));
                gameConfig.adsInterval = ReadSeconds(links, "AD_INTERVALE");
                gameConfig.isUseVideoCounter = bool.Parse(Read(links, "USE_VIDEO_COUNTER"));
                gameConfig.isUseVideoTime = bool.Parse(Read(links, "USE_VIDEO_TIME"));
                gameConfig.isMoreGames = bool.Parse(Read(links, "USE_MORE_GAMES"));
                gameConfig.basicTime = Read(links, "NOTE_LEVEL_TIME");
                gameConfig.isUpdatePopupOn = Read(links, "USE_UPDATE_POPUP");
                // Reached only when all seven entries above were readable.
                VideoAdManager.Instance.InterstitialInterval = gameConfig.adsInterval;
            }
        }
        catch (FormatException exception)
        {
            Log.Info("Error Updating Links : " + exception.Message);
        }
    }

    /// <summary>
    /// A missing entry throws the same exception type as a malformed switch such as "1", so one
    /// catch in UpdateLinks covers both.
    /// </summary>
    private static string Read(XmlNode links, string name) => links[name]?.InnerText ?? throw new FormatException(name + " is missing");

    /// <summary>
    /// Accepts finite values from 1 up: "30" gives 30, while "0.5", "NaN" and "Infinity" throw.
    /// </summary>
    private static float ReadSeconds(XmlNode links, string name) =>
        float.Parse(Read(links, name), NumberStyles.Float, CultureInfo.InvariantCulture) is >= 1 and < float.PositiveInfinity and var seconds
            ? seconds
            : throw new FormatException(name + " is no interval");
}
