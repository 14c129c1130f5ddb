using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Segno.Engine;

/// <summary>
/// Loads files from <c>content/</c> and from opened packages, by their path without ending. A resource can be a <see cref="Sprite"/>, <see
/// cref="Texture"/>, <see cref="SoundClip"/>, <see cref="TextFile"/>, <see cref="Font"/>, <see cref="Material"/> or <see cref="SceneObject"/>, or a
/// <see cref="Mesh"/> by the name of its shape. The file "paths.tsv" maps some paths to other files.
/// </summary>
public static class Resources
{
    private static readonly ConcurrentDictionary<string, object> Registered = new();
    private static readonly ConcurrentDictionary<(Type Type, string Path), Entry> Loaded = new();

    // The same resources by their files. A file that has several paths, such as "wood" and "./wood", is decoded only once.
    private static readonly ConcurrentDictionary<(Type Type, string File), Entry> Decoded = new();
    private static readonly ConcurrentDictionary<string, bool> Reported = new();
    private static readonly ConditionalWeakTable<object, string> PathsOf = [];
    private static ResourcePaths paths = new("content");

    /// <summary>The folder with the game's own content.</summary>
    public static string Folder { get; private set; } = "";

    /// <summary>
    /// Loads a resource. Returns null if the file is missing or damaged, and logs this once. Each call with <see cref="SceneObject"/> creates a new
    /// object from a template or scene file; other resources are shared.
    /// </summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    /// <summary>Loads a resource in the background.</summary>
    public static BackgroundJob<T> LoadLater<T>(string path, Action<BackgroundJob<T>>? done = null) where T : class =>
        new(() => Load<T>(path) ?? throw new FileNotFoundException($"There is no {typeof(T).Name} {path}, or it is damaged"), done);

    /// <summary>Loads all files of the type in a folder, sorted by name.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder) where T : class
    {
        var place = paths.Behind(folder);
        var names = paths.NamesIn(place, ResourceKind.Of(typeof(T))?.Endings ?? []).Order(StringComparer.Ordinal);
        return [.. names.Select(name => Load<T>($"{place}/{name}")).OfType<T>()];
    }

    public static bool Has(string path)
    {
        path = paths.Behind(path);
        return Registered.ContainsKey(path) || World.HasTemplate(path) || paths.Find(path, ResourceKind.AllEndings) is not null;
    }

    /// <summary>
    /// Makes `path` lead to `file`. A "*" in `path` stands for any name, which also replaces the "*" in `file`. If several such patterns match, the first
    /// one counts.
    /// </summary>
    public static void Map(string path, string file) => paths.Map(path, file);

    /// <summary>Adds the files of a folder to the resources. They never replace the game's own files.</summary>
    public static void OpenPackage(string name, string folder)
    {
        ClosePackage(name);
        paths.Open(name, folder);
    }

    /// <summary>Removes the files of a package from the resources. Resources that are in use stay valid.</summary>
    public static void ClosePackage(string name)
    {
        paths.Close(name);
        foreach (var (key, entry) in Loaded)
        {
            if (entry.File is not { } file || paths.Find(key.Path, ResourceKind.Of(key.Type)!.Endings) == file) continue;
            Loaded.TryRemove(key, out _);
            Decoded.TryRemove((key.Type, file), out _);
        }
    }

    /// <summary>Makes `Load` return this object for a path.</summary>
    public static void Register(string path, object resource)
    {
        Registered[path] = resource;
        PathsOf.AddOrUpdate(resource, path);
    }

    /// <summary>Lets the garbage collector free resources that are no longer in use.</summary>
    public static void ReleaseUnused()
    {
        foreach (var entry in Loaded.Values.Concat(Decoded.Values)) entry.Release();
    }

    internal static void Reset(string contentFolder)
    {
        Registered.Clear();
        Loaded.Clear();
        Decoded.Clear();
        Reported.Clear();
        Folder = contentFolder;
        paths = new(contentFolder);
        if (ReadFile("paths", [".tsv"]) is { } table) paths.MapAll(System.Text.Encoding.UTF8.GetString(table));
    }

    internal static bool Knows(Type type) => type == typeof(Mesh) || ResourceKind.Of(type) is not null;

    internal static object? Load(Type type, string path)
    {
        var place = paths.Behind(path);
        if (Registered.TryGetValue(place, out var registered) && type.IsInstanceOfType(registered)) return registered;
        if (type == typeof(SceneObject)) return Build(path, place);
        var entry = Loaded.GetOrAdd((type, place), static _ => new());
        if (entry.Value is { } ready) return ready;
        lock (entry)
        {
            if (entry.Value is { } known) return known;
            try
            {
                if (Read(type, place, entry) is { } value)
                {
                    PathsOf.TryAdd(value, path);
                    return entry.Value = value;
                }

                Report(path, entry.File is null ? $"There is no {type.Name} {path}" : $"{path} is damaged or no {type.Name}");
            }
            catch (Exception exception)
            {
                Report(path, $"{path} cannot be read: {exception.Message}");
            }

            return null;
        }
    }

    /// <summary>Reads a file without keeping its content in memory. Returns null if the file is missing.</summary>
    internal static byte[]? ReadFile(string path, string[] endings) => paths.Find(paths.Behind(path), endings) is { } file ? File.ReadAllBytes(file) : null;

    /// <summary>Returns whether a path leads to a file of the game itself, not of a package.</summary>
    internal static bool IsOwn(string path, string[] endings) => paths.IsOwn(paths.Behind(path), endings);

    /// <summary>Returns the path under which this object was loaded or registered, or null.</summary>
    internal static string? PathOf(object resource) =>
        PathsOf.TryGetValue(resource, out var path) ? path
            : resource is Mesh { Name.Length: > 0 } mesh && ReferenceEquals(Load(typeof(Mesh), mesh.Name), mesh) ? mesh.Name : null;

    private static SceneObject? Build(string path, string place)
    {
        if (World.HasTemplate(place)) return World.Build(place);
        try
        {
            return SceneFile.Load(place);
        }
        catch (Exception exception)
        {
            Report(path, exception.Message);
            return null;
        }
    }

    private static object? Read(Type type, string place, Entry entry)
    {
        if (type == typeof(Mesh)) return Mesh.Shape(place);
        if (ResourceKind.Of(type) is not { } kind) throw new NotSupportedException($"{type.Name} is no kind of resource");
        entry.File = paths.Find(place, kind.Endings);
        if (entry.File is not { } file) return null;
        var decoded = Decoded.GetOrAdd((type, file), static _ => new());
        lock (decoded) return decoded.Value ??= kind.Read(File.ReadAllBytes(file), Path.GetFileNameWithoutExtension(file));
    }

    private static void Report(string path, string message)
    {
        if (Reported.TryAdd(path, true)) Log.Warning(message);
    }

    // A loaded resource. After `Release`, the resource stays available as long as other code uses it.
    private sealed class Entry
    {
        private readonly WeakReference known = new(null);
        private object? held;

        public string? File { get; set; }

        public object? Value
        {
            get => held ??= known.Target;
            set => known.Target = held = value;
        }

        public void Release() => held = null;
    }
}
