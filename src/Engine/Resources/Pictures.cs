namespace Segno.Engine;

/// <summary>Reads and writes PNG and JPEG files in the background.</summary>
public static class Pictures
{
    private static Task lastWrite = Task.CompletedTask;

    public static BackgroundJob<Texture> Load(string path, Action<BackgroundJob<Texture>>? done = null) => new(() => Read(File.ReadAllBytes(path), path), done);

    /// <summary>Decodes an image file, for example one that was downloaded.</summary>
    public static BackgroundJob<Texture> Decode(byte[] file, Action<BackgroundJob<Texture>>? done = null) => new(() => Read(file, "This"), done);

    /// <summary>Writes an image file: JPEG if the path ends in ".jpg" or ".jpeg", otherwise PNG. The result of the job is the path.</summary>
    public static BackgroundJob<string> Write(Texture picture, string path, Action<BackgroundJob<string>>? done = null)
    {
        // Read the pixels of a camera's texture now, because this is possible only in the main loop.
        if (picture is RenderTexture drawn) picture = drawn.Read();
        // Jobs write one after the other, so that the later of two images with the same path remains.
        var earlier = lastWrite;
        var errand = new BackgroundJob<string>(() =>
        {
            Task.WaitAny(earlier);
            SafeFile.Write(path, Path.GetExtension(path).ToLowerInvariant() is ".jpg" or ".jpeg" ? picture.ToJpeg() : picture.ToPng());
            return path;
        }, done);
        lastWrite = errand.Work;
        return errand;
    }

    private static Texture Read(byte[] file, string name) => Texture.Decode(file) ?? throw new FormatException($"{name} is no picture or damaged");
}
