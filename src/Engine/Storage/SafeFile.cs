namespace Segno.Engine;

/// <summary>Files that are whole or not there, and names that stay inside their folder.</summary>
public static class SafeFile
{
    /// <summary>Writes beside the target, then renames.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content) => throw new NotImplementedException();

    /// <summary>The place of a name below a folder, or null when the name leads outside.</summary>
    public static string? Below(string folder, string name) => throw new NotImplementedException();
}
