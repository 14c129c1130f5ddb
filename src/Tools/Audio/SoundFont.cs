namespace Segno.Tools;

/// <summary>A free sound font, by its Debian package and the file in it.</summary>
public sealed record SoundFont(string Package, string Name)
{
    /// <summary>Fluid R3: wide and bright, most of it the same however one touches it.</summary>
    public static readonly SoundFont Fluid = new("fluid-soundfont-gm", "FluidR3_GM.sf2");

    /// <summary>Its descendant, with players that answer to touch.</summary>
    public static readonly SoundFont General = new("musescore-general-soundfont", "MuseScore_General.sf3");

    /// <summary>Where the fonts lie; Debian parts them by kind.</summary>
    public static string[] Folders { get; set; } = ["/usr/share/sounds/sf2", "/usr/share/sounds/sf3"];

    public string File => Folders.Select(folder => Path.Combine(folder, Name)).FirstOrDefault(System.IO.File.Exists)
        ?? throw new ToolException($"There is no sound font {Name}. Install the package {Package}, or name the font's folder with --fonts.");
}
