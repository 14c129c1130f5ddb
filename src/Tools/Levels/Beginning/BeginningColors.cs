using Segno.Engine;
using Segno.Game;
using static Segno.Game.Palette;
using static Segno.Tools.Moods;

namespace Segno.Tools;

/// <summary>The materials of the paper landscape, and their colours from night to morning.</summary>
internal sealed class BeginningColors
{
    // The default colours of the blossoming land, from `Bloom` to `Night`.
    private const string Blossom = "#8A3AA4 #7C3298 #5A34A8 #4E2C9C #7038AC #6430A0";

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

    /// <summary>Water (`Swell`) and foam (`Foam`), as in the wave that turns the land into a sea.</summary>
    public Material Swell { get; } = new(Shaders.Unlit, "Swell") { Color = Read("#2C93A6") };
    public Material Foam { get; } = new(Shaders.Unlit, "Foam") { Color = Read("#E9F7F0") };

    /// <summary>The shadow of the fox.</summary>
    public Material Dusk { get; } = new(Shaders.Scenery, "Dusk") { Color = Read("#2C0F42") };

    /// <summary>The upper layer of the clouds below the path.</summary>
    public Material Cloud { get; } = new(Shaders.Unlit, "Cloud") { Color = Read("#FAC8D6") };

    /// <summary>Two shades of red paper.</summary>
    public Material Red { get; } = new(Shaders.Scenery, "Red paper") { Color = Read("#FF5664") };
    public Material DarkRed { get; } = new(Shaders.Scenery, "Dark red paper") { Color = Read("#B42A50") };

    /// <summary>Two lighter shades of red paper.</summary>
    public Material Rose { get; } = new(Shaders.Scenery, "Rose paper") { Color = Read("#E8445A") };
    public Material Coral { get; } = new(Shaders.Scenery, "Coral paper") { Color = Read("#FF8A6C") };

    /// <summary>The white side of the red paper, and the same in the shade (`Back`, `BackShade`), and golden paper.</summary>
    public Material Back { get; } = new(Shaders.Scenery, "White paper") { Color = Read("#FFFFFF") };
    public Material BackShade { get; } = new(Shaders.Scenery, "White paper in the shade") { Color = Read("#D9DCF4") };
    public Material Gold { get; } = new(Shaders.Scenery, "Gold paper") { Color = Read("#FFB52E") };

    public FlatCrane RedCrane => new(Red, DarkRed);

    /// <summary>The colours of each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Set(mist: "#4C7CD8", sky: "#20308E", land: "#10606E", hill: "#178088", peak: "#34AAA6",
            accent: "#F2A541", paper: "#A8D8E8", path: "#A88CF8", sun: "#4A3F94", shade: "#70B0F0", isNight: true),
        Set(mist: "#4A2266", sky: "#1A1248", land: "#3A1F62", hill: "#6A2A6E", peak: "#8A3478",
            accent: "#FFB04A", paper: "#E6A8D0", path: "#9478F0", sun: "#7A4FB0", shade: "#B080E0", isNight: true),
        Set(mist: "#B45C9C", sky: "#3A2484", land: "#4A286F", hill: "#8A3A80", peak: "#B4507E",
            accent: "#FFB45E", paper: "#F0BCD8", path: "#D062C8", sun: "#E0708C", shade: "#B080FF"),
        Set(mist: "#FFC0A0", sky: "#8A66D0", land: "#5B2A6E", hill: "#8A3C80", peak: "#B5507F",
            accent: "#FFC46B", paper: "#FFD9C2", path: "#F4786F", sun: "#FFE0A0", shade: "#B070D0"),
        Set(mist: "#FFF2C4", sky: "#FFD27A", land: "#17606E", hill: "#1F7C80", peak: "#2C8078",
            accent: "#F5B95E", paper: "#FFE3C4", path: "#FF8068", sun: "#FFF0B8", shade: "#6FA8C8"),
        Set(mist: "#9FD3CF", sky: "#4B8FA8", land: "#17708E", hill: "#2C98AC", peak: "#6FC6BE",
            accent: "#FFE08A", paper: "#F6EBDD", path: "#F78A72", sun: "#FFF3CF", shade: "#6FA0D0"),
        Set(mist: "#FFD8A8", sky: "#5FAFC0", land: "#6FC4C4", hill: "#57B0B8", peak: "#8AD6CB",
            accent: "#FFC24F", paper: "#FFF0DC", path: "#C93F5A", sun: "#FFF6CC", shade: "#80B8D8", depth: 0.75f),
        Set(mist: "#FFE3A0", sky: "#FFB45E", land: "#F5B04C", hill: "#F2964A", peak: "#FFC966",
            accent: "#E8506A", paper: "#FFF3DA", path: "#A92C66", sun: "#FFFBE0", shade: "#E89060", depth: 0.6f),
        Set(mist: "#A4DAF8", sky: "#3E96E4", land: "#3C94E0", hill: "#2E80CC", peak: "#7CC2F2",
            accent: "#FFC23F", paper: "#FFF6E6", path: "#4E1A72", sun: "#FFF3B8", shade: "#90B8F0", depth: 0.6f),
        Set(mist: "#3F9CEC", sky: "#1A4CC8", land: "#1B8C50", hill: "#157A4C", peak: "#3CB86A",
            accent: "#FFB42E", paper: "#FFF6E6", path: "#FF9A38", sun: "#5FA8F4", shade: "#98C0F0", depth: 0.6f),
    ];

    /// <summary>Other colours of the blossoming land.</summary>
    public ColorSet Kaleidoscope =>
        Set(mist: "#3A2A7E", sky: "#141A54", land: "#2A2A70", hill: "#6A2A6E", peak: "#8A3478",
            accent: "#FFB04A", paper: "#E6A8D0", path: "#AE92FA", sun: "#7A4FB0", shade: "#A090F0", isNight: true,
            blossom: "#2A6CB0 #245EA2 #3448A4 #2E4098 #2878B4 #2268A4");

    /// <summary>The first sunlight on the hills.</summary>
    public ColorSet Sunrise =>
        Set(mist: "#FFD8A8", sky: "#B08CE4", land: "#7C2E70", hill: "#A64478", peak: "#D8687C",
            accent: "#FFCB70", paper: "#FFE4CC", path: "#FF9078", sun: "#FFEDB0", shade: "#C07CC0");

    /// <summary>Colours shown for a moment between the sea and the warm morning.</summary>
    public ColorSet Glare =>
        Set(mist: "#FFE49C", sky: "#FFB870", land: "#FFC95C", hill: "#FFB050", peak: "#FFDC84",
            accent: "#F0605C", paper: "#FFF6E6", path: "#B42C5C", sun: "#FFFBE0", shade: "#E89868", depth: 0.6f);

    private ColorSet Set(string mist, string sky, string land, string hill, string peak,
        string accent, string paper, string path, string sun, string shade, float depth = 1, bool isNight = false, string? blossom = null)
    {
        var camera = Air(Read(mist), Read(shade), depth: depth);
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
                Paint(Sky, mist, sky), Paint(Sun, mist, sun), Paint(Mountain, mist, peak), Paint(Ridge, mist, hill),
                PaintRay(),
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

    private static ColorSet.MatColor Paint(Material material, string color) => Moods.Paint(material, Read(color));

    private static ColorSet.MatColor Paint(Material material, string mist, string high) => Moods.Paint(material, Read(mist), Read(high));
}
