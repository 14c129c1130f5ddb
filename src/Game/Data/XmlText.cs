using System.Xml;

namespace Segno.Game;

/// <summary>Reads XML that may come from anywhere: a document type is an error, and nothing outside the text is looked up.</summary>
internal static class XmlText
{
    // Deeper ones would end the program: reading a text walks down to its last node.
    private const int DeepestNode = 100;

    public static XmlReaderSettings Settings { get; } = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public static XmlDocument Parse(string text)
    {
        text = text.TrimStart('\uFEFF');
        using (var reader = XmlReader.Create(new StringReader(text), Settings))
            while (reader.Read())
                if (reader.Depth > DeepestNode) throw new XmlException("Its nodes lie too deep in each other");
        var document = new XmlDocument { XmlResolver = null };
        document.LoadXml(text);
        return document;
    }
}
