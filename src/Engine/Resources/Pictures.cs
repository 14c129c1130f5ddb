namespace Segno.Engine;

/// <summary>Reads and writes PNG and JPEG files in the background.</summary>
public static class Pictures
{
    private static Task lastWrite = Task.CompletedTask;

    public static BackgroundJob<Texture> Load(string path, Action<BackgroundJob<Texture>>? done = null) => new(() => Read(File.ReadAllBytes(path), path), done);

    /// <summary>Decodes the picture of a web answer.</summary>
    public static BackgroundJob<Texture> Decode(byte[] file, Action<BackgroundJob<Texture>>? done = null) => new(() => Read(file, "This"), done);

    /// <summary>Writes a picture as JPEG if the path ends in ".jpg" or ".jpeg", otherwise as PNG. The result is the path.</summary>
    public static BackgroundJob<string> Write(Texture picture, string path, Action<BackgroundJob<string>>? done = null)
    {
        // Pictures that cameras have drawn can only be read in the main loop.
        if (picture is RenderTexture drawn) picture = drawn.Read();
        // Writes run one after the other, so that the later of two pictures for one file wins.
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
