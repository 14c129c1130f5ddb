using System.Collections.Immutable;

namespace Segno.Engine;

/// <summary>Finds the file for a resource path. Other threads can do this while paths are added.</summary>
internal sealed class ResourcePaths(string contentFolder)
{
    private ImmutableDictionary<string, string> names = ImmutableDictionary<string, string>.Empty;
    private ImmutableArray<(string Before, string After, string File)> patterns = [];

    // The folders with resource files. The game's own folder is the first, so that no package can replace its files.
    private ImmutableArray<(string Name, string Folder)> folders = [("", contentFolder)];

    /// <summary>
    /// Makes `path` lead to `file`. A "*" in `path` stands for any name, which also replaces the "*" in `file`. If several such patterns match, the first
    /// one counts.
    /// </summary>
    public void Map(string path, string file)
    {
        if (path.IndexOf('*') is >= 0 and var star) patterns = patterns.Add((path[..star], path[(star + 1)..], file));
        else names = names.SetItem(path, file);
    }

    /// <summary>Calls <see cref="Map"/> for each line of a table: a path, a tab and a file. Lines that begin with "#" are ignored.</summary>
    public void MapAll(string table)
    {
        foreach (var line in table.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (line[0] != '#' && line.Split('\t', StringSplitOptions.RemoveEmptyEntries) is [var path, var file]) Map(path, file);
    }

    public void Open(string package, string folder) => folders = folders.Add((package, folder));

    public void Close(string package) => folders = folders.RemoveAll(other => other.Name == package && package.Length > 0);

    /// <summary>Returns the file to which <see cref="Map"/> has mapped a path. Returns the path itself if it was not mapped.</summary>
    public string Behind(string path)
    {
        if (names.TryGetValue(path, out var file)) return file;
        foreach (var (before, after, target) in patterns)
        {
            if (path.Length <= before.Length + after.Length
                || !path.StartsWith(before, StringComparison.Ordinal)
                || !path.EndsWith(after, StringComparison.Ordinal))
                continue;
            var name = path[before.Length..^after.Length];
            if (!name.Contains('/')) return target.Replace("*", name, StringComparison.Ordinal);
        }

        return path;
    }

    /// <summary>Searches the folders for a file with this path, with or without one of the `endings`. Returns null if there is none.</summary>
    public string? Find(string path, IEnumerable<string> endings)
    {
        foreach (var (_, folder) in folders)
            if (FindIn(folder, path, endings) is { } file) return file;
        return null;
    }

    /// <summary>Returns whether <see cref="Find"/> returns a file of the game's own folder.</summary>
    public bool IsOwn(string path, IEnumerable<string> endings) => FindIn(contentFolder, path, endings) is not null;

    /// <summary>Returns the names, without ending, of all files in a folder that have one of these endings.</summary>
    public IEnumerable<string> NamesIn(string path, string[] endings) => folders
        .Select(entry => SafeFile.Below(entry.Folder, path))
        .Where(Directory.Exists)
        .SelectMany(folder => Directory.EnumerateFiles(folder!))
        .Where(file => endings.Contains(Path.GetExtension(file)))
        .Select(file => Path.GetFileNameWithoutExtension(file))
        .Distinct();

    private static string? FindIn(string folder, string path, IEnumerable<string> endings)
    {
        if (SafeFile.Below(folder, path) is not { } place) return null;
        if (File.Exists(place)) return place;
        foreach (var ending in endings)
            if (File.Exists(place + ending)) return place + ending;
        return null;
    }
}
