namespace Segno.Engine;

/// <summary>Reads and writes files without holding up a frame.</summary>
public static class Files
{
    public static Errand<byte[]> Read(string path, Action<Errand<byte[]>>? done = null) => new(() => File.ReadAllBytes(path), done);

    /// <summary>Replaces the file whole or not at all, and answers its path.</summary>
    public static Errand<string> Write(string path, byte[] content, Action<Errand<string>>? done = null) => new(() =>
    {
        SafeFile.Write(path, content);
        return path;
    }, done);
}
