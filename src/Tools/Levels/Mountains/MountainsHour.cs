namespace Segno.Tools;

/// <summary>The colours of the mountains from a bar of the song on.</summary>
/// <param name="Look">The colours of air, path, ground and accent.</param>
/// <param name="Top">The colour of the sky above the mountains.</param>
/// <param name="Peaks">The colours of the lit and the shaded sides of the mountains.</param>
/// <param name="Hills">The colour of the hills in the valley.</param>
/// <param name="Needles">The colour of the firs.</param>
/// <param name="Cap">The colour of fresh snow.</param>
/// <param name="Hide">The colour of the elk's fur.</param>
/// <param name="Nose">The colour of the elk's muzzle.</param>
/// <param name="Shadow">The colour of shadows on the snow.</param>
/// <param name="Lamps">Brightness of lamps and stars, from 0 to 1. Only at night, it is 1.</param>
internal sealed record MountainsHour(double Bar, string Look, string Top, string Peaks, string Hills, string Needles, string Cap, string Hide, string Nose,
    string Shadow, float Lamps)
{
    private const string Healthy = "C08088";

    public static MountainsHour[] All { get; } =
    [
        new(1, "FFC6C0 F0344A 443C8C E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "845668", "E4808C", "342C70", 0.9f),
        // A fever.
        new(5, "FFD890 F0344A 4A3078 E2413C", "EC7A50", "FFF0C8 D87868", "C07888", "3C6490", "FFF0EC", "7C4860", "EC6470", "38225C", 0.9f),
        new(7, "FFDCC4 F0344A 4C2E68 E2413C", "B878B8", "FFF0E0 A070B0", "9C6CA8", "34487C", "FFEEF0", "7C4C60", "E8646C", "38224E", 0.95f),
        new(9.5, "E8A0C4 F0344A 3A3480 E2413C", "3E3C90", "F4C4D8 6A54A8", "6A58A8", "2A4478", "F4E4FA", "7C4E66", "EC5860", "2C2668", 0.95f),
        new(13, "FFC6C0 F0344A 443C8C E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "845668", "EC4C54", "342C70", 0.9f),
        // The village puts out its lights.
        new(15, "4A4A94 F0465A 2A2C66 FFD070", "0C0C2E", "55559C 26265C", "22225A", "1A2450", "7C7CB8", "744A66", "FF2C34", "1E2050", 0),
        new(18, "D4D2FA F0344A 3C4490 E2413C", "6A78D8", "FFF4F4 7C80CC", "7880C8", "2F5080", "FFFFFF", "7E5260", "F23A42", "2E3678", 0.6f),
        // Between the clouds.
        new(20, "A8C8F8 F0344A 2C4890 E2413C", "4468D0", "F4FAFF 6C90E0", "5C80D4", "2F5080", "FFFFFF", "7E5260", "F23A42", "223A78", 0.6f),
        new(26, "FFB088 F0344A 50327A E8402E", "8A4E9C", "FFE0A8 C45C84", "A84C84", "2A1E50", "FFF0E4", "7C4058", "FF2830", "3C2460", 0.9f),
        new(32, "5A7CC0 F0465A 26407A FFD070", "1C2A6A", "90A8E0 30468C", "263C7C", "1B4460", "A4B8E8", "9A6A6C", "EC4450", "1E3158", 1),
        new(40, "3C4E9C F0465A 22376E FFC860", "101A4C", "7086CC 22326E", "1C2C66", "163852", "8C9EDC", "8E5E68", "E83C4A", "172449", 1),
        new(46, "4A4E98 F0465A 263A72 FFE090", "141A4E", "7E8AD0 26346F", "202E6A", "184058", "98A4E0", "94646C", "E83C4A", "19264B", 1),
        // The moon has the cold now.
        new(49, "4A4E98 F0465A 263A72 FFE090", "141A4E", "7E8AD0 26346F", "202E6A", "184058", "98A4E0", "94646C", Healthy, "19264B", 1),
    ];

    public bool IsNight => Lamps == 1;

    /// <summary>The colour of the antlers, which are darker where no lamp shines on them.</summary>
    public string Antlers => Lamps == 0 ? "8C6C70" : IsNight ? "E8B68E" : "FFC27A";
}
