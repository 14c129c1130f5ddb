namespace Segno.Engine;

/// <summary>Files that are whole or not there, and names that stay inside their folder.</summary>
public static class SafeFile
{
    private static readonly Lock Gate = new();

    /// <summary>Writes beside the target, then renames; makes the folder when there is none.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (Gate) File.Move(WriteBeside(path, content), path, overwrite: true);
    }

    /// <summary>Takes the place of a damaged file, which is kept under the name that comes back. At no moment is there none of both.</summary>
    public static string Replace(string path, ReadOnlySpan<byte> content)
    {
        var aside = Beside(path, "damaged");
        lock (Gate) File.Replace(WriteBeside(path, content), path, aside);
        return aside;
    }

    /// <summary>A name for one more file of this kind beside another.</summary>
    public static string Beside(string path, string kind)
    {
        var name = $"{path}.{kind}";
        for (var i = 2; File.Exists(name); i++) name = $"{path}.{kind}{i}";
        return name;
    }

    /// <summary>The place of a name below a folder, or null when the name leads outside.</summary>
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
        // Else the new name may reach the disk before the content does.
        file.Flush(flushToDisk: true);
        return unfinished;
    }
}
