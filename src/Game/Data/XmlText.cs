using System.Xml;

namespace Segno.Game;

/// <summary>Parses XML from untrusted sources. A document type declaration is an error, and external references are never loaded.</summary>
internal static class XmlText
{
    // The maximum nesting depth. `InnerText` is recursive, so a very deep document would overflow the stack.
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
