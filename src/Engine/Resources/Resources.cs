namespace Segno.Engine;

/// <summary>
/// What lies under <c>content/</c> and in opened packages, by path without ending: <see cref="Sprite"/>, <see cref="Texture"/>,
/// <see cref="SoundClip"/>, <see cref="TextFile"/>, <see cref="Font"/>, <see cref="Material"/>, <see cref="Mesh"/>.
/// </summary>
public static class Resources
{
    /// <summary>Null and one log line for each path that is missing or damaged.</summary>
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>Everything of the type in a folder, by name.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder) where T : class => throw new NotImplementedException();
    public static bool Has(string path) => throw new NotImplementedException();

    /// <summary>Answers to a path with what lies under another, whatever its kind.</summary>
    public static void Map(string path, string file) => throw new NotImplementedException();

    /// <summary>Adds a folder's files; they never replace a built-in path.</summary>
    public static void OpenPackage(string name, string folder) => throw new NotImplementedException();
    public static void ClosePackage(string name) => throw new NotImplementedException();

    /// <summary>Keeps a material or other object under a path for good.</summary>
    public static void Register(string path, object resource) => throw new NotImplementedException();

    /// <summary>Forgets cached files that were loaded since the mark; the next load reads them anew.</summary>
    public static void ReleaseUnused() => throw new NotImplementedException();
}

/// <summary>A file's content as text and as bytes.</summary>
public sealed class TextFile(string name, byte[] bytes)
{
    public string Name { get; } = name;
    public byte[] Bytes { get; } = bytes;
    public string Text => field ??= System.Text.Encoding.UTF8.GetString(Bytes);
}
