using System.Xml;

namespace Segno.Game;

/// <summary>Reads XML that may come from anywhere: a document type is an error, and nothing outside the text is looked up.</summary>
internal static class XmlText
{
    public static XmlReaderSettings Settings { get; } = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public static XmlDocument Parse(string text)
    {
        var document = new XmlDocument { XmlResolver = null };
        using var reader = XmlReader.Create(new StringReader(text.TrimStart('\uFEFF')), Settings);
        document.Load(reader);
        return document;
    }
}
