using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Segno.Game;

/// <summary>Identifies the objects that are shipped as XML files.</summary>
public enum XMLFile { iospluginmanager = 0 }

/// <summary>Creates objects from XML files in the game's resources. Characters outside ASCII become question marks.</summary>
public static class XmlResourceLoader
{
    public static T? LoadResource<T>(string path) where T : class
    {
        var file = Resources.Load<TextFile>(path) ?? throw new FileNotFoundException($"There is no {path}");
        using var reader = XmlReader.Create(new MemoryStream(Encoding.ASCII.GetBytes(file.Text)), XmlText.Settings);
        return (T?)new XmlSerializer(typeof(T)).Deserialize(reader);
    }

    public static T? LoadResourceByKind<T>(XMLFile kind) where T : class => LoadResource<T>(GetDirectory(kind));

    public static T? LoadResourceByKindAndName<T>(XMLFile kind, string name) where T : class => LoadResource<T>($"{GetDirectory(kind)}/{name}");

    public static string GetDirectory(XMLFile kind)
    {
        if (kind == XMLFile.iospluginmanager) return "PluginManager/common/iospluginmanager";
        Log.Error($"file: {kind} directory is not defined in serialization");
        return "";
    }
}
