namespace Segno.Engine;

/// <summary>Files that are whole or not there, and names that stay inside their folder.</summary>
public static class SafeFile
{
    private static readonly Lock Gate = new();

    /// <summary>Writes beside the target, then renames; makes the folder when there is none.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var unfinished = path + ".new";
        lock (Gate)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                file.Write(content);
                // Else the new name may reach the disk before the content does.
                file.Flush(flushToDisk: true);
            }

            File.Move(unfinished, path, overwrite: true);
        }
    }

    /// <summary>Renames a damaged file, so that a new one can take its place and nothing is lost; returns the new path.</summary>
    public static string SetAside(string path)
    {
        var aside = path + ".damaged";
        for (var i = 2; File.Exists(aside); i++) aside = $"{path}.damaged{i}";
        File.Move(path, aside);
        return aside;
    }

    /// <summary>The place of a name below a folder, or null when the name leads outside.</summary>
    public static string? Below(string folder, string name)
    {
        if (name.Contains('\0')) return null;
        var top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(Path.Combine(top, name));
        return place.StartsWith(top, StringComparison.Ordinal) && place.Length > top.Length ? place : null;
    }
}
