namespace Segno.Engine;

/// <summary>Writes files completely or not at all, and keeps names inside their folder.</summary>
public static class SafeFile
{
    private static readonly Lock Gate = new();

    /// <summary>Writes a temporary file and renames it; creates the folder if necessary.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (Gate) File.Move(WriteBeside(path, content), path, overwrite: true);
    }

    /// <summary>Replaces a damaged file, and returns the name under which the old one is kept. At every moment at least one of both exists.</summary>
    public static string Replace(string path, ReadOnlySpan<byte> content)
    {
        var aside = Beside(path, "damaged");
        lock (Gate) File.Replace(WriteBeside(path, content), path, aside);
        return aside;
    }

    /// <summary>Returns a free name for another file of this kind in the same folder.</summary>
    public static string Beside(string path, string kind)
    {
        var name = $"{path}.{kind}";
        for (var i = 2; File.Exists(name); i++) name = $"{path}.{kind}{i}";
        return name;
    }

    /// <summary>Returns the path of a name below a folder, or null if the name leads outside.</summary>
    public static string? Below(string folder, string name)
    {
        if (name.Contains('\0')) return null;
        var top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(Path.Combine(top, name));
        return place.StartsWith(top, StringComparison.Ordinal) && place.Length > top.Length ? place : null;
    }

    private static string WriteBeside(string path, ReadOnlySpan<byte> content)
    {
        var unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        // Waits until the content is on the disk, because the new name could reach the disk before it otherwise.
        file.Flush(flushToDisk: true);
        return unfinished;
    }
}
