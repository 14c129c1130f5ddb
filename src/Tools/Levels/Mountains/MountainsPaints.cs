using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the mountains, and their colours from dawn to night.</summary>
internal sealed class MountainsPaints : Paints
{
    // The colours of each phrase of the song. `Look` contains the colours of air, path, ground and accent. `Lamps` is the brightness of lamps and stars.
    private static readonly (string Look, string Top, string Peaks, string Hills, string Needles, string Cap, string Hide, string Shadows, float Lamps)[] Hours =
    [
        ("FFC6C0 B01E34 CFC4F0 E2413C", "5C62C4", "FFDCCC 7C68BC", "8070BC", "2F5080", "FBEAF6", "6A4468", "A890DC BDAEE8", 0.9f),
        ("C8E8FC B01E34 DCEEFC E2413C", "1478DC", "FFFFFF 4C8CD0", "3C84BC", "1B6B66", "FFFFFF", "7A4E3C", "96BEEE B9D8F6", 0),
        ("BCEEE6 B01E34 D6F0EC E2413C", "22A6B4", "FAFFFC 58AEB4", "3A9494", "116A50", "FBFFFD", "6A4034", "8CCCD0 B4E0E0", 0),
        ("FFD4AC B01E34 FFEAE0 E8402E", "F48CAC", "FFF4DC E0908C", "C88488", "28666A", "FFF8F4", "6E3348", "C0A6E4 DCC8EC", 0.1f),
        ("5A7CC0 F2503C 2E4A86 FFD070", "1C2A6A", "90A8E0 30468C", "263C7C", "1B4460", "A4B8E8", "9A6A6C", "1E3158 284075", 1),
        ("3C4E9C F2503C 22376E FFC860", "101A4C", "7086CC 22326E", "1C2C66", "163852", "8C9EDC", "8E5E68", "172449 1E305F", 1),
        ("4A4E98 F2503C 263A72 FFE090", "141A4E", "7E8AD0 26346F", "202E6A", "184058", "98A4E0", "94646C", "19264B 213264", 1),
    ];

    public MountainsPaints()
    {
        Needles = Own("Needles", static look => look.Path);
        Cap = Own("Cap", static look => Color.Lerp(look.Ground, Color.White, 0.5f));
        Flake = Own("Flake", static look => Color.Lerp(look.Ground, Color.White, 0.7f), Shaders.Unlit);
        Drift = Own("Drift", static look => look.Ground * 1.22f);
        Lee = Own("Lee", static look => look.Ground * 0.87f);
        Cast = Own("Cast", static _ => Palette.Read("#8E62CC"));
        Hide = Own("Hide", static look => look.Path);
        Face = new(Shaders.Scenery, "Face");
        Coat = new(Shaders.Scenery, "Coat");
        Shade = new(Shaders.Scenery, "Shade");
        Horn = new(Shaders.Scenery, "Horn");
        Rock = Own("Rock", static look => Color.Lerp(look.Ground * 0.4f, look.Air, 0.3f));
        Wood = Own("Wood", static _ => Palette.Read("#7A4A34"));
        Ink = Own("Ink", static _ => Palette.Read("#2A1C28"));
        Gold = Own("Gold", static _ => Palette.Read("#FFC23C"));
        Red = Own("Red", static _ => Palette.Read("#E23A34"));
        Blue = Own("Blue", static _ => Palette.Read("#2C6CD8"));
        Window = new(Shaders.Unlit, "Window");
        Lamp = new(Shaders.ParticleAdditive, "Lamp light");
        Glow = new(Shaders.ParticleAdditive, "Glow");
        // Night ice is dark, so that the path stands out.
        Ice = Own("Ice", static look => IsNight(look) ? Color.Lerp(look.Ground, look.Air, 0.3f) : Color.Lerp(look.Air, Color.White, 0.3f));
        Depths = [.. new[] { "A8DCFF", "4C9CFF", "2464E0", "10349C" }.Select((ice, i) =>
            Own($"Depth {i + 1}", _ => Palette.Read("#" + ice)))];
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
        Sun = new(Shaders.Far, "Sun");
    }

    public Material Needles { get; }

    /// <summary>Fresh snow, for example on trees and roofs.</summary>
    public Material Cap { get; }

    /// <summary>Snowflakes.</summary>
    public Material Flake { get; }

    /// <summary>Snowflakes that can fade.</summary>
    public Material SoftFlake { get; } = new(Shaders.Particle, "Soft flake");

    /// <summary>Snow drifts, and snow around the lake.</summary>
    public Material Drift { get; }

    /// <summary>Shaded snow, such as ski tracks and the dark side of a drift.</summary>
    public Material Lee { get; }

    /// <summary>The violet shadows of elks on the evening snow.</summary>
    public Material Cast { get; }

    /// <summary>The fur of elks and calves.</summary>
    public Material Hide { get; }

    /// <summary>The great elk's face (`Face`), its body (`Coat`) and its shaded parts (`Shade`).</summary>
    public Material Face { get; }
    public Material Coat { get; }
    public Material Shade { get; }

    /// <summary>The antlers.</summary>
    public Material Horn { get; }

    public Material Rock { get; }
    public Material Wood { get; }

    /// <summary>Eyes, noses and hooves of the elks.</summary>
    public Material Ink { get; }

    /// <summary>Bells.</summary>
    public Material Gold { get; }

    /// <summary>Two colours (`Red`, `Blue`), for example of the slalom gates and of the ski lift's cabins.</summary>
    public Material Red { get; }
    public Material Blue { get; }

    /// <summary>Windows and lamps (`Window`), and the light around them (`Lamp`). Both are dark by day.</summary>
    public Material Window { get; }
    public Material Lamp { get; }

    /// <summary>The lights of the firs in the village.</summary>
    public Material Glow { get; }

    /// <summary>Northern lights, visible only at night.</summary>
    public Material North { get; } = new(Shaders.ParticleAdditive, "North") { Color = Color.Black };

    /// <summary>The ice of the lake, of the arches and of the crevasse.</summary>
    public Material Ice { get; }

    /// <summary>The layers of ice in the gorge, from top to bottom.</summary>
    public Material[] Depths { get; }

    /// <summary>The haze over the far edge of the snow.</summary>
    public Material Haze { get; }

    public Material Star { get; }
    public Material Sky { get; }

    /// <summary>Far mountains (`Peaks`, `PeakShade`), and the rows of hills in the valley in front of them (`Hills`).</summary>
    public Material Peaks { get; }
    public Material PeakShade { get; }
    public Material[] Hills { get; }

    public Material Sun { get; }

    /// <summary>The cloth of the far balloons in two colours (`Silk`, `Stripe`), lit by the fire inside at night.</summary>
    public Material Silk { get; } = new(Shaders.Far, "Silk");
    public Material Stripe { get; } = new(Shaders.Far, "Stripe");

    public IReadOnlyList<ColorSet> Phrases =>
        [.. Hours.Select(hour => Dress(hour.Look, hour.Top, hour.Peaks.Split(' '), hour.Hills, (Needles, hour.Needles), (Cap, hour.Cap), (Hide, hour.Hide),
            hour.Shadows.Split(' '), hour.Lamps))];

    /// <summary>The colours of the sunset on the slope, with glowing snow and violet shadows.</summary>
    public ColorSet Glowing => Dress("FF9A78 8E1430 FFC8B8 E8402E", "7446A6", ["FFE0A8", "C45C84"], "A84C84",
        (Needles, "2F3A78"), (Cap, "FFF0E4"), (Hide, "5A2A52"), ["9A68C6", "D898C8"], 0.2f);

    /// <summary>The colours of the blizzard, which hides sky and mountains.</summary>
    public ColorSet Blizzard
    {
        get
        {
            const string snow = "F6D8D8";
            Material[] hidden = [Silk, Stripe, Sun];
            var set = Dress($"{snow} 9C1830 FFECE6 E8402E", snow, [snow, snow], snow,
                (Needles, "6C6488"), (Cap, "FFF6F2"), (Hide, "7A5060"), ["DCC0D4", "F0D4D8"], 0.3f);
            set.matColors = [.. set.matColors.Select(look => hidden.Contains(look.Mat) ? look with { Col = Read(snow) } : look)];
            return set;
        }
    }

    public ElkFur Fur => new(Face, Hide, Coat, Shade, Horn, Cap, Ink, Path, Flake);

    /// <summary>The materials of an elk's shadow.</summary>
    public ElkFur Shadow => new(Cast, Cast, Cast, Cast, Cast, Cast, Cast, Cast, Cast);

    private ColorSet Dress(string look, string top, string[] peaks, string hills, (Material, string) needles, (Material, string) cap, (Material, string) hide,
        string[] shadows, float lamps)
    {
        var colors = FourColors.Read(look);
        var air = colors.Air;
        var isNight = IsNight(colors);
        var set = Look(look, needles, cap, hide, (Deep, shadows[0]), (Lee, shadows[1]));
        set.matColors =
        [
            .. set.matColors,
            Moods.Paint(Face, Color.Lerp(Read(hide.Item2), Read(cap.Item2), 0.3f)),
            Moods.Paint(Coat, (Read(hide.Item2) * 0.84f).WithAlpha(1)),
            Moods.Paint(Shade, (Read(hide.Item2) * 0.62f).WithAlpha(1)),
            Moods.Paint(Horn, Color.Lerp(Read(cap.Item2), Read(hide.Item2), isNight ? 0.5f : 0.15f)),
            Moods.Paint(Sky, air, Read(top)),
            Moods.Paint(Peaks, air, Read(peaks[0])),
            Moods.Paint(PeakShade, air, Read(peaks[1])),
            .. Hills.Select(row => Moods.Paint(row, air, Read(hills))),
            Moods.Paint(Sun, Color.Lerp(Read("FFF8E0"), air, 0.1f)),
            Moods.Paint(Silk, Color.Lerp(Read("E23A34"), Read("FF8648"), lamps)),
            Moods.Paint(Stripe, Color.Lerp(Read("FFF0DC"), Read("FFD488"), lamps)),
            Moods.Paint(Window, Color.Lerp(Read("5A7488"), Read("FFC85C"), lamps)),
            Moods.Paint(Lamp, new Color(0.85f, 0.5f, 0.16f) * lamps),
            Moods.Paint(North, lamps < 1 ? Color.Black : new(0.95f, 0.95f, 0.95f)),
            Moods.Paint(Star, new Color(0.85f, 0.9f, 1) * lamps),
        ];
        return set;
    }

    private static bool IsNight(FourColors look) => Contrast.Brightness(look.Ground) < 0.2f;

    private static Color Read(string color) => Palette.Read("#" + color);
}
