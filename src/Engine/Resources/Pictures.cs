namespace Segno.Engine;

/// <summary>PNG and JPEG pictures that come from elsewhere or go there, without holding up a frame.</summary>
public static class Pictures
{
    private static Task lastWrite = Task.CompletedTask;

    public static Errand<Texture> Load(string path, Action<Errand<Texture>>? done = null) => new(() => Read(File.ReadAllBytes(path), path), done);

    /// <summary>Reads what a web request has brought.</summary>
    public static Errand<Texture> Decode(byte[] file, Action<Errand<Texture>>? done = null) => new(() => Read(file, "This"), done);

    /// <summary>Writes a JPEG file where the name ends so, else PNG, and answers its path.</summary>
    public static Errand<string> Write(Texture picture, string path, Action<Errand<string>>? done = null)
    {
        // Pictures that cameras have drawn can be fetched on the main loop only.
        if (picture is RenderTexture drawn) picture = drawn.Read();
        // One after the other: of two pictures for one file the later stays.
        var earlier = lastWrite;
        var errand = new Errand<string>(() =>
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
