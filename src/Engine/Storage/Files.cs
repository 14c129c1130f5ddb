namespace Segno.Engine;

/// <summary>Reads and writes files in the background.</summary>
public static class Files
{
    public static BackgroundJob<byte[]> Read(string path, Action<BackgroundJob<byte[]>>? done = null) => new(() => File.ReadAllBytes(path), done);

    /// <summary>Writes a file in the background. If this fails, an existing file stays unchanged. The result of the job is the path.</summary>
    public static BackgroundJob<string> Write(string path, byte[] content, Action<BackgroundJob<string>>? done = null) => new(() =>
    {
        SafeFile.Write(path, content);
        return path;
    }, done);
}
