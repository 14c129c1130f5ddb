namespace Segno.Game;

/// <summary>Writes the alpha channel of a texture into a separate file, for texture formats without transparency.</summary>
public sealed class TransparentSeparation : Component
{
    [Authored] public Texture tex = null!;

    /// <summary>The path of the texture's own file.</summary>
    [Authored] public string oldPath = "";

    protected override void Start()
    {
        var separated = new Texture(tex.Width, tex.Height);
        for (var i = 0; i < separated.Pixels.Length; i += 4) separated.Pixels[i] = separated.Pixels[i + 3] = tex.Pixels[i + 3];
        File.WriteAllBytes(Path.ChangeExtension(oldPath, null) + "_ETC1_A.png", separated.ToPng());
    }
}
