/*
 * Looks up attributes and direct children of an XML node; a missing one gives false, null or an
 * empty list instead of an exception.
 */
using System.Xml;

namespace Segno.Game;

/// <summary>Finds attributes and children by their exact names.</summary>
public static class XmlExtensions
{
    public static bool HasAttribute(this XmlNode node, string atr) => node.Attributes?[atr] is not null;
    public static string? GetAttribute(this XmlNode node, string atr) => node.Attributes?[atr]?.Value;
    /// <summary>
    /// Returns the first child if several share the name.
    /// </summary>
    public static XmlNode? GetChild(this XmlNode node, string child) => node[child];
    public static List<XmlNode> GetChildsWithName(this XmlNode node, string child) => [.. node.ChildNodes.Cast<XmlNode>().Where(other => other.Name == child)];
}
