using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the mountains, and their colours from dawn to night.</summary>
internal sealed class MountainsPaints : Paints
{
    // The colours of each phrase of the song. `Look` contains the colours of air, path, ground and accent. `Lamps` is the brightness of lamps and stars.
    private static readonly (double Bar, string Look, string Top, string Peaks, string Hills, string Needles, string Cap, string Hide, string Shadows, string Nose, float Lamps)[] Hours =
    [
        (1, "FFC6C0 D8283C CFC4F0 E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "845668", "A890DC BDAEE8", "E08894", 0.9f),
        (10, "E8A0C4 D8283C B4A4E0 E2413C", "3E3C90", "F4C4D8 6A54A8", "6A58A8", "2A4478", "F4E4FA", "7C4E66", "8C78C8 A494D8", "E46C74", 1),
        (13, "FFC6C0 D8283C CFC4F0 E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "845668", "A890DC BDAEE8", "EC4C54", 0.9f),
        (15.75, "FFC6C0 D8283C CFC4F0 E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "845668", "A890DC BDAEE8", "EC4C54", 0),
        (18, "D4D2FA D8283C DCDDF8 E2413C", "6A78D8", "FFF4F4 7C80CC", "7880C8", "2F5080", "FFFFFF", "7E5260", "A8A8E4 C2C2F0", "F23A42", 0.6f),
        (26, "FFB088 CC2038 ECB4BC E8402E", "8A4E9C", "FFE0A8 C45C84", "A84C84", "4A3A78", "FFF0E4", "7C4058", "C4829C D89CAC", "FF2830", 0.9f),
        (32, "5A7CC0 F0465A 26407A FFD070", "1C2A6A", "90A8E0 30468C", "263C7C", "1B4460", "A4B8E8", "9A6A6C", "1E3158 284075", "C08088", 1),
        (40, "3C4E9C F0465A 22376E FFC860", "101A4C", "7086CC 22326E", "1C2C66", "163852", "8C9EDC", "8E5E68", "172449 1E305F", "C08088", 1),
        (46, "4A4E98 F0465A 263A72 FFE090", "141A4E", "7E8AD0 26346F", "202E6A", "184058", "98A4E0", "94646C", "19264B 213264", "C08088", 1),
    ];

    public MountainsPaints()
    {
        Needles = Own("Needles", static look => look.Path);
        Cap = Own("Cap", static look => Color.Lerp(look.Ground, Color.White, 0.5f));
        Flake = Own("Flake", static look => Color.Lerp(look.Ground, Color.White, 0.7f), Shaders.Unlit);
        Drift = Own("Drift", static look => look.Ground * 1.22f);
        Lee = Own("Lee", static look => look.Ground * 0.87f);
        Hide = Own("Hide", static look => look.Path);
        Face = new(Shaders.Scenery, "Face");
        Nose = new(Shaders.Scenery, "Nose");
        Coat = new(Shaders.Scenery, "Coat");
        Shade = new(Shaders.Scenery, "Shade");
        Wood = Own("Wood", static _ => Palette.Read("#7A4A34"));
        Red = Own("Red", static _ => Palette.Read("#E23A34"));
        Eyes = Own("Eyes", static _ => Palette.Read("#2C1C38"));
        Yarn = Own("Yarn", static _ => Palette.Read("#FFF4F0"));
        Water = Own("Water", static _ => Palette.Read("#8CDCFF"));
        Moon = Own("Moon", static _ => Palette.Read("#FFF0B4"), Shaders.Unlit);
        Frost = Own("Frost", static _ => Palette.Read("#9CD4F8"), Shaders.Unlit);
        Window = new(Shaders.Unlit, "Window");
        Lamp = new(Shaders.ParticleAdditive, "Lamp light");
        Glow = new(Shaders.ParticleAdditive, "Glow");
        Ice = Own("Ice", static look => look.Ground * 0.7f);
        Haze = Own("Haze", static look => look.Air, Shaders.Particle);
        Star = new(Shaders.Flare, "Stars") { Color = Color.Black };
        Sky = Daybreak.Sky("Sky", 0.3f);
        Peaks = Daybreak.Melting("Peaks", -0.26f, -0.1f);
        PeakShade = Daybreak.Melting("Shade of peaks", -0.26f, -0.1f);
        // The rows of hills in the valley. The last row has the colour of the mist.
        Hills =
        [
            Daybreak.Melting("Valley 1", -0.3f, -0.17f), Daybreak.Melting("Valley 2", -0.39f, -0.26f), Daybreak.Melting("Valley 3", -0.5f, -0.36f),
            Daybreak.Melting("Valley 4", -0.3f, -0.17f),
        ];
    }

    public Material Needles { get; }

    /// <summary>Fresh snow, for example on trees and roofs.</summary>
    public Material Cap { get; }

    /// <summary>Snowflakes.</summary>
    public Material Flake { get; }

    /// <summary>Snow drifts, and snow around the lake.</summary>
    public Material Drift { get; }

    /// <summary>Shaded snow, such as ski tracks and the dark side of a drift.</summary>
    public Material Lee { get; }

    /// <summary>The short fur of the elk's head.</summary>
    public Material Hide { get; }

    /// <summary>The great elk's face (`Face`), its body (`Coat`) and its shaded parts (`Shade`).</summary>
    private Material Face { get; }
    private Material Coat { get; }

    /// <summary>The muzzle. It becomes redder until the elk sneezes.</summary>
    private Material Nose { get; }

    /// <summary>The drop below the nose.</summary>
    public Material Water { get; }

    /// <summary>The moon (`Moon`), and the moon when it is cold (`Frost`).</summary>
    private Material Moon { get; }
    private Material Frost { get; }

    private Material Shade { get; }

    /// <summary>The antlers: amber, so that they stand out from the snow.</summary>
    public Material Antlers { get; } = new(Shaders.Scenery, "Antlers");

    public Material Wood { get; }

    /// <summary>Some of the lamps in the antlers.</summary>
    public Material Red { get; }

    /// <summary>The eyes, nostrils and hooves of the elk.</summary>
    private Material Eyes { get; }

    /// <summary>The pattern on the scarf.</summary>
    public Material Yarn { get; }

    /// <summary>Windows and lamps (`Window`), and the light around them (`Lamp`). Both are dark by day.</summary>
    public Material Window { get; }
    public Material Lamp { get; }

    /// <summary>The lights of the firs in the village.</summary>
    public Material Glow { get; }

    /// <summary>Northern lights, visible only at night.</summary>
    public Material North { get; } = new(Shaders.ParticleAdditive, "North") { Color = Color.Black };

    /// <summary>The ice of the lake.</summary>
    public Material Ice { get; }

    /// <summary>The haze over the far edge of the snow.</summary>
    public Material Haze { get; }

    public Material Star { get; }
    public Material Sky { get; }

    /// <summary>Far mountains (`Peaks`, `PeakShade`), and the rows of hills in the valley in front of them (`Hills`).</summary>
    public Material Peaks { get; }
    public Material PeakShade { get; }
    public Material[] Hills { get; }

    /// <summary>The looks, and the bars at which they begin.</summary>
    public IEnumerable<(double Bar, ColorSet Look)> Looks =>
        Hours.Select(hour => (hour.Bar, Dress(hour.Look, hour.Top, hour.Peaks.Split(' '), hour.Hills, (Needles, hour.Needles), (Cap, hour.Cap), (Hide, hour.Hide),
            hour.Shadows.Split(' '), hour.Nose, hour.Lamps)));

    public SleepingMoon Moonlight => new(Moon, Frost, Eyes, Lamp, Cap, Red, Path, Yarn);

    public GreatElk Elk => new(Face, Nose, Hide, Coat, Shade, Cap, Antlers, Eyes, Path, Yarn);

    private ColorSet Dress(string look, string top, string[] peaks, string hills, (Material, string) needles, (Material, string) cap, (Material, string) hide,
        string[] shadows, string nose, float lamps)
    {
        var (air, set) = (FourColors.Read(look).Air, Look(look, needles, cap, hide, (Deep, shadows[0]), (Lee, shadows[1])));
        set.matColors =
        [
            .. set.matColors,
            Moods.Paint(Face, Color.Lerp(Read(hide.Item2), Read(cap.Item2), 0.3f)),
            Moods.Paint(Nose, Read(nose)),
            Moods.Paint(Coat, (Read(hide.Item2) * 0.84f).WithAlpha(1)),
            Moods.Paint(Shade, (Read(hide.Item2) * 0.62f).WithAlpha(1)),
            Moods.Paint(Antlers, Read(lamps < 1 ? "FFC27A" : "E8B68E")),
            Moods.Paint(Sky, air, Read(top)),
            Moods.Paint(Peaks, air, Read(peaks[0])),
            Moods.Paint(PeakShade, air, Read(peaks[1])),
            .. Hills.Select(row => Moods.Paint(row, air, Read(hills))),
            Moods.Paint(Window, Color.Lerp(Read("5A7488"), Read("FFC85C"), lamps)),
            Moods.Paint(Lamp, new Color(0.85f, 0.5f, 0.16f) * lamps),
            Moods.Paint(North, lamps < 1 ? Color.Black : new(0.95f, 0.95f, 0.95f)),
            Moods.Paint(Star, new Color(0.85f, 0.9f, 1) * lamps),
        ];
        return set;
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
