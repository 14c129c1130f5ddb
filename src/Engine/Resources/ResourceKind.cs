using System.Text.Json;

namespace Segno.Engine;

/// <summary>A type of resource: its file endings and its decoder.</summary>
internal sealed record ResourceKind(string[] Endings, Func<byte[], string, object?> Decode)
{
    private static readonly string[] Pictures = [".png", ".jpg", ".jpeg"];

    private static readonly Dictionary<Type, ResourceKind> All = new()
    {
        [typeof(TextFile)] = new([".txt", ".tsv", ".csv", ".json", ".xml", ".plist", ".glsl", ".bytes"], (file, name) => new TextFile(name, file)),
        [typeof(Texture)] = new(Pictures, (file, _) => Texture.Decode(file)),
        [typeof(Sprite)] = new([".svg", .. Pictures], (file, _) => DecodeSprite(file)),
        [typeof(SoundClip)] = new([".ogg", ".wav", ".mp3"], (file, _) => SoundClip.Decode(file)),
        [typeof(Font)] = new([".ttf", ".otf"], (file, _) => Font.Decode(file)),
        [typeof(Material)] = new([".material"], DecodeMaterial),
    };

    public static string[] AllEndings { get; } = [.. All.Values.SelectMany(kind => kind.Endings).Distinct()];

    public static ResourceKind? Of(Type type) => All.GetValueOrDefault(type);

    /// <summary>Decodes a file. Returns null or throws an exception if the file cannot be decoded.</summary>
    public object? Read(byte[] file, string name)
    {
        var resource = Decode(file, name);
        switch (resource)
        {
            case Texture texture: texture.Name = name; break;
            case Sprite sprite: sprite.Name = name; break;
            case SoundClip clip: clip.Name = name; break;
            case Font font: font.Name = name; break;
        }

        return resource;
    }

    private static Sprite? DecodeSprite(byte[] file)
    {
        // An SVG file is text that begins with "<", possibly after white space or a byte order mark.
        if (file.AsSpan().TrimStart("\uFEFF \r\n\t"u8) is [(byte)'<', ..]) return VectorPicture.Decode(file) is { } picture ? new(picture) : null;
        return Texture.Decode(file) is { } texture ? new(texture) : null;
    }

    private static Material DecodeMaterial(byte[] file, string name)
    {
        using var document = JsonDocument.Parse(file);
        return MaterialText.Read(document.RootElement, name);
    }
}
