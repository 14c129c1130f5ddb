using Segno.Engine;
using Segno.Game;
using static Segno.Game.Palette;
using static Segno.Tools.Moods;

namespace Segno.Tools;

/// <summary>The materials of the paper landscape, and their colours from night to morning.</summary>
internal sealed class BeginningColors
{
    // The default colours of the blossoming land, from `Bloom` to `Night`.
    private const string Blossom = "#B8347E #942A78 #2B3690 #222874 #6A3AB8 #482A9C";

    public Material Path { get; } = CourseBuilder.Material("Ground");
    public Material Land { get; } = new(Shaders.Scenery, "Land");
    public Material Hill { get; } = new(Shaders.Scenery, "Hill");
    public Material Peak { get; } = new(Shaders.Scenery, "Peak");
    public Material Accent { get; } = new(Shaders.Scenery, "Accent");
    public Material Paper { get; } = new(Shaders.Scenery, "Paper");

    /// <summary>`Bloom` to `Night` are the colours of the lower side of the land, which is visible after the land has turned over.</summary>
    public Material Bloom { get; } = new(Shaders.Scenery, "Bloom");
    public Material Petal { get; } = new(Shaders.Scenery, "Petal");
    public Material Ember { get; } = new(Shaders.Scenery, "Ember");
    public Material Ash { get; } = new(Shaders.Scenery, "Ash");
    public Material Iris { get; } = new(Shaders.Scenery, "Iris");
    public Material Night { get; } = new(Shaders.Scenery, "Night");

    public Material Sky { get; } = Daybreak.Melting("Sky", -0.21f, 0.06f);
    public Material Sun { get; } = Daybreak.Melting("Sun", -0.26f, -0.08f);
    public Material Ray { get; } = Daybreak.Melting("Ray", -0.26f, 0.1f);
    public Material Mountain { get; } = Daybreak.Melting("Mountain", -0.33f, -0.16f);
    public Material Ridge { get; } = Daybreak.Melting("Ridge", -0.4f, -0.29f);

    /// <summary>The moon (`Moon`, `Crater`), its glow (`Shine`, `Halo`), and coloured paper, for example of lanterns (`Shade`, `Flame`).</summary>
    public Material Moon { get; } = Daybreak.Melting("Moon", -0.36f, -0.29f);
    public Material Crater { get; } = Daybreak.Melting("Crater", -0.36f, -0.29f);
    public Material Shine { get; } = Daybreak.Melting("Shine", -0.21f, 0.06f);
    public Material Halo { get; } = Daybreak.Melting("Halo", -0.21f, 0.06f);
    public Material Shade { get; } = new(Shaders.Far, "Lantern shade") { Color = Read("#F08A34") };
    public Material Amber { get; } = new(Shaders.Far, "Amber paper") { Color = Read("#FFB45E") };
    public Material Flame { get; } = new(Shaders.Far, "Lantern flame") { Color = Read("#FFE6A0") };

    /// <summary>The cranes on the horizon.</summary>
    public Material Sail { get; } = Daybreak.Melting("Sail", -0.35f, -0.29f);
    public Material Hull { get; } = Daybreak.Melting("Hull", -0.35f, -0.29f);

    /// <summary>Water (`Swell`) and foam (`Foam`), as in the wave that turns the land into a sea.</summary>
    public Material Swell { get; } = new(Shaders.Unlit, "Swell") { Color = Read("#2C93A6") };
    public Material Foam { get; } = new(Shaders.Unlit, "Foam") { Color = Read("#E9F7F0") };

    /// <summary>The shadows of the foxes.</summary>
    public Material Dusk { get; } = new(Shaders.Scenery, "Dusk") { Color = Read("#2C0F42") };

    /// <summary>The upper layer of the clouds below the path.</summary>
    public Material Cloud { get; } = new(Shaders.Unlit, "Cloud") { Color = Read("#FFFFFF") };

    /// <summary>Two shades of red paper (`Red`, `DarkRed`), as in the sheet that flies with the line and folds itself.</summary>
    public Material Red { get; } = new(Shaders.Scenery, "Red paper") { Color = Read("#EE4C5E") };
    public Material DarkRed { get; } = new(Shaders.Scenery, "Dark red paper") { Color = Read("#B42A50") };

    /// <summary>Two more shades of red paper. They are light enough for the dark path of phrase 9 to stand out above them.</summary>
    public Material Rose { get; } = new(Shaders.Scenery, "Rose paper") { Color = Read("#D43C56") };
    public Material Coral { get; } = new(Shaders.Scenery, "Coral paper") { Color = Read("#FF8A6C") };

    /// <summary>The red hill: its outer side (`HillPaper`), its inner side (`HillInside`), its eyes (`EyeWhite`, `Pupil`) and its tongue (`Tongue`).</summary>
    public Material HillPaper { get; } = Solid("Red hill", "#A3284C", "#FF5E66");
    public Material HillInside { get; } = Solid("Inside of the red hill", "#7E1C44", "#B42A50");
    public Material EyeWhite { get; } = Solid("Eye", "#E8DCE8", "#FFFFFF");
    public Material Pupil { get; } = Solid("Pupil", "#1C1030", "#2A1A44");
    public Material Tongue { get; } = new(Shaders.Scenery, "Tongue") { Color = Read("#FF86A8") };

    /// <summary>The distant blue hills beside the red one.</summary>
    public Material Range { get; } = new(Shaders.FarSolid, "Range");

    /// <summary>The hills that dance with the red one. They have the colours of the land through which the line has come.</summary>
    public IReadOnlyList<Material> Dancers { get; } =
    [
        Solid("Blue dancer", "#37338A", "#6C66D8"), Solid("Teal dancer", "#17707E", "#3FB8AC"),
        Solid("Orange dancer", "#D8602C", "#FF9A44"), Solid("Violet dancer", "#7A2E78", "#C45A9E"),
    ];

    /// <summary>The lights of the night: their glow, lanterns, and the flames of small lamps (`Star`).</summary>
    public Material Glow { get; } = new(Shaders.Sprite, "Glow");
    public Material Lantern { get; } = new(Shaders.Unlit, "Lantern") { Color = new(0.62f, 0.36f, 0.3f) };
    public Material LanternSide { get; } = new(Shaders.Unlit, "Lantern side") { Color = new(1, 0.66f, 0.3f) };
    public Material LanternDark { get; } = new(Shaders.Unlit, "Lantern in the dark") { Color = new(0.9f, 0.44f, 0.2f) };
    public Material Star { get; } = new(Shaders.Unlit, "Star") { Color = new(1, 0.86f, 0.6f) };

    /// <summary>The colour of candlelight.</summary>
    public Color Candle { get; } = new(1, 0.76f, 0.36f);

    public PaperThread Thread => new(Red, DarkRed, Accent);

    /// <summary>The colours of each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Set(mist: "#23215A", sky: "#0D0E2E", land: "#211F54", hill: "#37338A", peak: "#4A45A6",
            accent: "#F2A541", paper: "#8E8AD8", path: "#7F7AD9", sun: "#4A3F94", shade: "#8C8CFF", light: 1.25f, depth: 0.85f, isNight: true),
        Set(mist: "#4A2266", sky: "#1A1248", land: "#3A1F62", hill: "#6A2A6E", peak: "#8A3478",
            accent: "#FFB04A", paper: "#E6A8D0", path: "#9478F0", sun: "#7A4FB0", shade: "#B080E0", light: 1.18f, depth: 0.85f, isNight: true),
        Set(mist: "#E0706E", sky: "#3A1C74", land: "#4A286F", hill: "#8A3A80", peak: "#B4507E",
            accent: "#FFB45E", paper: "#F0BCD8", path: "#D062C8", sun: "#E0708C", shade: "#B080FF", light: 1.06f, depth: 0.75f),
        Set(mist: "#F58E7C", sky: "#6B3A8C", land: "#5B2A6E", hill: "#8A3C80", peak: "#B5507F",
            accent: "#FFC46B", paper: "#FFD9C2", path: "#F4786F", sun: "#FFE0A0", shade: "#B070D0", light: 1, depth: 0.75f),
        Set(mist: "#FFCDA8", sky: "#F0706E", land: "#17606E", hill: "#1F7C80", peak: "#2C8078",
            accent: "#F5B95E", paper: "#FFE3C4", path: "#FF8068", sun: "#FFF0B8", shade: "#6FA8C8", depth: 0.6f),
        Set(mist: "#9FD3CF", sky: "#4B8FA8", land: "#17708E", hill: "#2C98AC", peak: "#6FC6BE",
            accent: "#FFE08A", paper: "#F6EBDD", path: "#F78A72", sun: "#FFF3CF", shade: "#6FA0D0", depth: 0.55f),
        Set(mist: "#FFD8A8", sky: "#5FAFC0", land: "#6FC4C4", hill: "#57B0B8", peak: "#8AD6CB",
            accent: "#FFC24F", paper: "#FFF0DC", path: "#C93F5A", sun: "#FFF6CC", shade: "#80B8D8", depth: 0.5f),
        Set(mist: "#FFE3A0", sky: "#FFB45E", land: "#F5B04C", hill: "#F2964A", peak: "#FFC966",
            accent: "#E8506A", paper: "#FFF3DA", path: "#A92C66", sun: "#FFFBE0", shade: "#E89060", depth: 0.6f),
        Set(mist: "#D3EEFB", sky: "#4FAEEA", land: "#79C6EE", hill: "#5DB2E6", peak: "#A5DDF6",
            accent: "#FFC23F", paper: "#FFF6E6", path: "#4E1A72", sun: "#FFF3B8", shade: "#90B8F0", depth: 0.6f),
        Set(mist: "#E4F4F4", sky: "#6FC0EA", land: "#8ED2EC", hill: "#6FC0E2", peak: "#B8E6F2",
            accent: "#FFB42E", paper: "#FFF6E6", path: "#E8602C", sun: "#FFEFA0", shade: "#98C0F0", depth: 0.6f),
    ];

    /// <summary>The blossoming land with other colours, as if a kaleidoscope had turned.</summary>
    public ColorSet Kaleidoscope =>
        Set(mist: "#3A2A7E", sky: "#141A54", land: "#2A2A70", hill: "#6A2A6E", peak: "#8A3478",
            accent: "#FFB04A", paper: "#E6A8D0", path: "#AE92FA", sun: "#7A4FB0", shade: "#A090F0", light: 1.17f, depth: 0.85f, isNight: true,
            blossom: "#C4502E #A63A3C #4A2A92 #38207A #2470A0 #1C5088");

    /// <summary>The first sunlight on the hills.</summary>
    public ColorSet Sunrise =>
        Set(mist: "#FFC08C", sky: "#CC5478", land: "#7C2E70", hill: "#A64478", peak: "#D8687C",
            accent: "#FFCB70", paper: "#FFE4CC", path: "#FF9078", sun: "#FFEDB0", shade: "#C07CC0", light: 0.98f, depth: 0.7f);

    /// <summary>Colours shown for a moment between the sea and the warm morning.</summary>
    public ColorSet Glare =>
        Set(mist: "#FFE49C", sky: "#FFB870", land: "#FFC95C", hill: "#FFB050", peak: "#FFDC84",
            accent: "#F0605C", paper: "#FFF6E6", path: "#B42C5C", sun: "#FFFBE0", shade: "#E89868", depth: 0.6f);

    private ColorSet Set(string mist, string sky, string land, string hill, string peak,
        string accent, string paper, string path, string sun, string shade, float light = 0.92f, float depth = 1, bool isNight = false, string? blossom = null)
    {
        var camera = Air(Read(mist), Read(shade), light: light, depth: depth);
        return new()
        {
            gameCameraColors = camera,
            menuCameraColors = camera,
            PercentTextsColor = Read(accent),
            matColors =
            [
                Paint(Path, path), Paint(Land, land), Paint(Hill, hill), Paint(Peak, peak), Paint(Accent, accent),
                Paint(Paper, paper),
                .. new[] { Bloom, Petal, Ember, Ash, Iris, Night }.Zip((blossom ?? Blossom).Split(' '), Paint),
                Paint(Sky, mist, sky), Paint(Sun, mist, sun), Paint(Mountain, mist, peak), Paint(Ridge, mist, hill), Paint(Range, land, peak),
                Paint(Sail, mist, "#F0664E"), Paint(Hull, mist, "#B83C58"), PaintRay(),
                Paint(Moon, mist, isNight ? "#FFE9C0" : "#F4B898"), Paint(Crater, mist, isNight ? "#F2CFA8" : "#EAA48C"), PaintShine(Shine, 0.2f), PaintShine(Halo, 0.09f),
            ],
        };

        // The glow of the moon is slightly lighter than the sky behind it, and visible only at night.
        ColorSet.MatColor PaintShine(Material material, float strength) =>
            Moods.Paint(material, Read(mist), Color.Lerp(Read(sky), Read("#FFC8B0"), isNight ? strength : 0));

        // The colour of the rays lies between those of the sky and of the sun.
        ColorSet.MatColor PaintRay()
        {
            var look = Paint(Ray, mist, sky);
            look.materialProperties![0].colorValue = Color.Lerp(Read(sky), Read(sun), 0.35f);
            return look;
        }
    }

    private static Material Solid(string name, string shade, string light)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Read(shade) };
        material.SetColor("_TopColor", Read(light));
        return material;
    }

    private static ColorSet.MatColor Paint(Material material, string color) => Moods.Paint(material, Read(color));

    private static ColorSet.MatColor Paint(Material material, string mist, string high) => Moods.Paint(material, Read(mist), Read(high));
}
