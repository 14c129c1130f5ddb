using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the mountains, and their colours from dawn to night.</summary>
internal sealed class MountainsPaints : Paints
{
    public MountainsPaints()
    {
        Ground.Shader = Shaders.Quilt;
        Needles = Own("Needles", static look => look.Path);
        Cap = Own("Cap", static look => Color.Lerp(look.Ground, Color.White, 0.5f));
        Flake = Own("Flake", static look => Color.Lerp(look.Ground, Color.White, 0.86f), Shaders.Unlit);
        Drift = Own("Drift", static look => look.Ground * 1.22f);
        Hide = Own("Hide", static look => look.Path);
        Face = new(Shaders.Scenery, "Face");
        Nose = new(Shaders.Scenery, "Nose");
        Coat = new(Shaders.Scenery, "Coat");
        Shade = new(Shaders.Scenery, "Shade");
        Wood = Own("Wood", static _ => Palette.Read("#7A4A34"));
        Eyes = Own("Eyes", static _ => Palette.Read("#2C1C38"));
        Yarn = Own("Yarn", static _ => Palette.Read("#FFF4F0"));
        Thread = Own("Thread", static look => Color.Lerp(look.Ground, Color.White, 0.8f), Shaders.Unlit);
        Sun = Own("Sun", static _ => Palette.Read("#FFC45C"), Shaders.Unlit);
        Gold = Own("Gold", static _ => Palette.Read("#E8A04C"), Shaders.Unlit);
        Water = Own("Water", static _ => Palette.Read("#8CDCFF"));
        Cold = Own("Cold", static _ => Palette.Read("#EC1C2C"), Shaders.Unlit);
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

    /// <summary>The antlers: amber, so that they stand out from the snow.</summary>
    public Material Antlers { get; } = new(Shaders.Scenery, "Antlers");

    /// <summary>The short fur of the elk's head.</summary>
    public Material Hide { get; }

    /// <summary>The drop below a nose.</summary>
    public Material Water { get; }

    /// <summary>The pattern on the scarf.</summary>
    public Material Yarn { get; }

    /// <summary>All white stitches.</summary>
    public Material Thread { get; }

    public Material Needles { get; }
    public Material Wood { get; }

    /// <summary>Fresh snow, for example on trees and roofs.</summary>
    public Material Cap { get; }

    /// <summary>Snowflakes, and clouds.</summary>
    public Material Flake { get; }

    /// <summary>Snow drifts, and snow around the lake.</summary>
    public Material Drift { get; }

    /// <summary>The ice of the lake.</summary>
    public Material Ice { get; }

    /// <summary>Windows and lamps, which are dark by day.</summary>
    public Material Window { get; }

    /// <summary>The light around windows and lamps.</summary>
    public Material Lamp { get; }

    /// <summary>The lights of the firs in the village, and the light of the red nose.</summary>
    public Material Glow { get; }

    /// <summary>Northern lights, visible only at night.</summary>
    public Material North { get; } = new(Shaders.ParticleAdditive, "North") { Color = Color.Black };

    public Material Sky { get; }
    public Material Sun { get; }
    public Material Star { get; }

    /// <summary>The haze over the far edge of the snow.</summary>
    public Material Haze { get; }

    /// <summary>The lit sides of far mountains.</summary>
    public Material Peaks { get; }

    /// <summary>The shaded sides of far mountains.</summary>
    public Material PeakShade { get; }

    /// <summary>The rows of hills in the valley, in front of the mountains.</summary>
    public Material[] Hills { get; }

    // Other parts of the elk.
    private Material Face { get; }
    private Material Nose { get; }
    private Material Coat { get; }
    private Material Shade { get; }
    private Material Eyes { get; }

    // The warm moon, the frozen moon, its red nose, and its stitches.
    private Material Moon { get; }
    private Material Frost { get; }
    private Material Cold { get; }
    private Material Gold { get; }

    /// <summary>The looks, and the bars at which they begin.</summary>
    public IEnumerable<(double Bar, ColorSet Look)> Looks => MountainsHour.All.Select(hour => (hour.Bar, Dress(hour)));

    public SleepingMoon Moonlight => new(Moon, Frost, Eyes, Lamp, Cold, Water, Yarn, Thread, Gold);

    public FeltFir Fir => new(Needles, Thread, Wood);

    public GreatElk Elk => new(Face, Nose, Hide, Coat, Shade, Antlers, Eyes, Path, Yarn, Thread);

    private ColorSet Dress(MountainsHour hour)
    {
        var (air, hide, peaks) = (FourColors.Read(hour.Look).Air, Read(hour.Hide), hour.Peaks.Split(' '));
        var set = Look(hour.Look, (Needles, hour.Needles), (Cap, hour.Cap), (Hide, hour.Hide), (Deep, hour.Shadow));
        set.matColors =
        [
            .. set.matColors,
            Moods.Paint(Face, Color.Lerp(hide, Read(hour.Cap), 0.3f)),
            Moods.Paint(Nose, Read(hour.Nose)),
            Moods.Paint(Coat, (hide * 0.84f).WithAlpha(1)),
            Moods.Paint(Shade, (hide * 0.62f).WithAlpha(1)),
            Moods.Paint(Antlers, Read(hour.Antlers)),
            Moods.Paint(Sky, air, Read(hour.Top)),
            Moods.Paint(Peaks, air, Read(peaks[0])),
            Moods.Paint(PeakShade, air, Read(peaks[1])),
            .. Hills.Select(row => Moods.Paint(row, air, Read(hour.Hills))),
            Moods.Paint(Window, Color.Lerp(Read("5A7488"), Read("FFC85C"), hour.Lamps)),
            Moods.Paint(Lamp, new Color(0.85f, 0.5f, 0.16f) * hour.Lamps),
            Moods.Paint(North, hour.IsNight ? new(0.95f, 0.95f, 0.95f) : Color.Black),
            Moods.Paint(Star, new Color(0.85f, 0.9f, 1) * hour.Lamps),
        ];
        return set;
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
