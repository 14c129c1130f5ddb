namespace Segno.Tools;

/// <summary>A free sound font, with its Debian package and its file name.</summary>
public sealed record SoundFont(string Package, string Name)
{
    /// <summary>Fluid R3, with a wide and bright sound.</summary>
    public static readonly SoundFont Fluid = new("fluid-soundfont-gm", "FluidR3_GM.sf2");

    /// <summary>A descendant of Fluid R3.</summary>
    public static readonly SoundFont General = new("musescore-general-soundfont", "MuseScore_General.sf3");

    /// <summary>The folders of the sound fonts. Debian separates them by format.</summary>
    public static string[] Folders { get; set; } = ["/usr/share/sounds/sf2", "/usr/share/sounds/sf3"];

    public string File => Folders.Select(folder => Path.Combine(folder, Name)).FirstOrDefault(System.IO.File.Exists)
        ?? throw new ToolException($"There is no sound font {Name}. On Debian, \"sudo apt install {Package}\" installs it. If it lies elsewhere, name its folder with --fonts.");
}
