namespace Segno.Engine;

/// <summary>Writes files so that they are never incomplete, and keeps paths inside their folder.</summary>
public static class SafeFile
{
    private static readonly Lock Gate = new();

    /// <summary>
    /// Writes a temporary file and then gives it the name `path`. Creates the folder if necessary. If `path` is a link, replaces the file to which the
    /// link leads.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        path = BehindLink(path);
        lock (Gate) File.Move(WriteBeside(path, content), path, overwrite: true);
    }

    /// <summary>Replaces a damaged file, keeps the old one and returns its new name. At every moment, at least one of the two files exists.</summary>
    public static string Replace(string path, ReadOnlySpan<byte> content)
    {
        path = BehindLink(path);
        var aside = Beside(path, "damaged");
        lock (Gate) File.Replace(WriteBeside(path, content), path, aside);
        return aside;
    }

    /// <summary>Returns an unused file name: the path with the ending `kind` and, if necessary, a number.</summary>
    public static string Beside(string path, string kind)
    {
        var name = $"{path}.{kind}";
        for (var i = 2; File.Exists(name); i++) name = $"{path}.{kind}{i}";
        return name;
    }

    /// <summary>Returns the full path of a file in a folder, or null if `name` is no path inside the folder.</summary>
    public static string? Below(string folder, string name)
    {
        if (name.Contains('\0')) return null;
        var top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(Path.Combine(top, name));
        return place.StartsWith(top, StringComparison.Ordinal) && place.Length > top.Length ? place : null;
    }

    // Players link the file into a synchronised folder, for example.
    private static string BehindLink(string path) =>
        new FileInfo(path) is { LinkTarget: not null } link ? link.ResolveLinkTarget(returnFinalTarget: true)!.FullName : path;

    private static string WriteBeside(string path, ReadOnlySpan<byte> content)
    {
        var unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        // Waits until the content is on the disk, so that a power failure cannot leave a renamed file without content.
        file.Flush(flushToDisk: true);
        return unfinished;
    }
}
