using System.Xml;

namespace Segno.Game;

/// <summary>Reads the entries of a property list, which is an XML file with keys and values. Nested lists and dictionaries become empty text.</summary>
public static class PlistSimpleReader
{
    /// <summary>
    /// Returns the entries; null if the `plist` element is missing or empty. Throws an exception if the XML is not valid or two keys are equal.
    /// </summary>
    public static Dictionary<string, string>? LoadPlist(string text)
    {
        Log.Info("PlistSimpleReader : LoadPlist");
        var document = new XmlDocument { XmlResolver = null };
        document.LoadXml(text);
        Dictionary<string, string>? entries = null;
        foreach (XmlNode node in document.ChildNodes)
        {
            Log.Info(node.Name);
            if (node is { Name: "plist", FirstChild: { } top }) entries = ParseDict(top);
        }

        return entries;
    }

    private static Dictionary<string, string> ParseDict(XmlNode node)
    {
        var entries = new Dictionary<string, string>();
        for (var i = 0; i < node.ChildNodes.Count - 1; i += 2) entries.Add(node.ChildNodes[i]!.InnerText, ParseValue(node.ChildNodes[i + 1]!));
        return entries;
    }

    private static string ParseValue(XmlNode node) => node.Name switch
    {
        "dict" or "array" => "",
        "true" => "true",
        "false" => "false",
        _ => node.InnerText,
    };
}
