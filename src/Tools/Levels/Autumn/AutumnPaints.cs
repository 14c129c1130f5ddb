using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the autumn level, and their colours.</summary>
internal sealed class AutumnPaints : Paints
{
    public AutumnPaints()
    {
        Gold = Own("Gold", static look => Color.Lerp(look.Accent, Palette.Read("#FFC63A"), 0.7f));
        Amber = Own("Amber", static look => Color.Lerp(look.Accent, Palette.Read("#F0862A"), 0.7f));
        Rust = Own("Rust", static look => Color.Lerp(look.Accent, Palette.Read("#B8401E"), 0.75f));
        Pool = Own("Pool", static look => Color.Lerp(look.Air * look.Air, Palette.Read("#3F9CCB"), 0.25f));
        Bark = Own("Bark", static look => Color.Lerp(look.Air, Color.White, 0.6f));
        Corn = Own("Corn", static look => Color.Lerp(look.Ground, look.Air, 0.12f));
        Clover = Own("Clover", static look => look.Ground * 0.85f);
        Meadow = Own("Meadow", static look => look.Ground * 0.92f);
    }

    /// <summary>Materials for fields and other flat areas on the ground.</summary>
    public Material Corn { get; }
    public Material Clover { get; }
    public Material Meadow { get; }

    /// <summary>Materials for leaves, from the brightest to the darkest: `Gold`, `Amber`, `Rust`.</summary>
    public Material Gold { get; }
    public Material Amber { get; }
    public Material Rust { get; }

    /// <summary>The great stag by day. The fog does not cover him.</summary>
    public StagCoat Coat { get; } = new(Round("Hide", "8E3F2C", "CE7442"), Round("Mane", "4C2024", "86402C"), Round("Pale fur", "C89468", "FFEBC8"),
        Round("Horn", "2A161E", "5E3632"), new(Shaders.Far, "White of the eyes") { Color = Palette.Read("#FFF6E4") },
        Shades("Antler leaf", "#FFD04A", "#F9A62E", "#EE7A26", "#D24A1E"));

    /// <summary>The great stag as a dark figure before the moon.</summary>
    public StagCoat NightCoat => Coat with
    {
        Hide = Round("Night hide", "0C0E1C", "1C2440"), Mane = Round("Night mane", "0A0B16", "151A30"), Pale = Round("Pale night fur", "141A30", "3A4668"),
        Horn = Round("Night horn", "080912", "12162A"),
    };

    /// <summary>The branches that grow out of the path.</summary>
    public Material Bough { get; } = new(Shaders.Scenery, "Bough") { Color = Palette.Read("#7A4428") };

    /// <summary>A pale colour, for example for the bark of birches.</summary>
    public Material Bark { get; }

    /// <summary>The water of the puddles and of the river.</summary>
    public Material Pool { get; }

    /// <summary>The shadows of the windmills' sails, of drifting balloons and of the running stag.</summary>
    public Material Shadow { get; } = new(Shaders.Particle, "Shadow") { Color = Palette.Read("#5A2A12").WithAlpha(0.3f) };

    /// <summary>The streaks of the wind and of the rain.</summary>
    public Material Breath { get; } = new(Shaders.Particle, "Breath") { Color = Color.White.WithAlpha(0.5f) };

    /// <summary>The material of the sun, the moon and the dust in the evening light, which the fog does not cover.</summary>
    public Material Sun { get; } = new(Shaders.Far, "Sun") { Color = Palette.Read("#FFF4C8") };

    /// <summary>The red of the kite and of some balloons.</summary>
    public Material Kite { get; } = new(Shaders.Unlit, "Kite") { Color = Palette.Read("#E8281C") };

    /// <summary>Hot-air balloons in the dark (`NightSilk`, `NightStripe`), and the glow around lights (`Glow`).</summary>
    public Material NightSilk { get; } = new(Shaders.Far, "Night silk") { Color = Palette.Read("#3A4468") };
    public Material NightStripe { get; } = new(Shaders.Far, "Night stripe") { Color = Palette.Read("#46527A") };
    public Material Glow { get; } = new(Shaders.Flare, "Glow");
    public Material Pumpkin { get; } = new(Shaders.Scenery, "Pumpkin") { Color = Palette.Read("#F07A22") };

    /// <summary>The cows: their white fur, their muzzles, and their horns. Their patches have the colour `Cut`.</summary>
    public Material Milk { get; } = new(Shaders.Scenery, "Milk") { Color = Palette.Read("#FBF1E0") };
    public Material Horns { get; } = new(Shaders.Scenery, "Horns") { Color = Palette.Read("#D8B888") };
    public Material Muzzle { get; } = new(Shaders.Scenery, "Muzzle") { Color = Palette.Read("#F2A08C") };
    public Material Window { get; } = new(Shaders.Far, "Window") { Color = Palette.Read("#FFD878") };
    public Material Cut { get; } = new(Shaders.Unlit, "Cut") { Color = Palette.Read("#2A1420") };
    public static Color Flame => Palette.Read("#FF9A2E");
    public static Color Ember => Palette.Read("#F2542A");
    public static Color Light => Palette.Read("#FFE08A");

    /// <summary>Materials of distant objects, from `Hills` to `FarRoof`. Their colour fades into the mist towards the lower end.</summary>
    public Material Hills { get; } = Daybreak.Melting("Hills", -0.2f, -0.12f);
    public Material Cloud { get; } = Distant("Cloud");
    public Material FarGold { get; } = Distant("Far gold");
    public Material FarRust { get; } = Distant("Far rust");
    public Material FarPale { get; } = Distant("Far pale");
    public Material FarRoof { get; } = Distant("Far roof");
    public Material Gale { get; } = new(Shaders.Scenery, "Gale") { Color = Palette.Read("#4A2042") };
    public Material Gust { get; } = new(Shaders.Scenery, "Gust") { Color = Palette.Read("#6C3150") };

    /// <summary>The facets of the rain clouds (`Rain`) and of the clouds before the whirlwind (`Thunder`), from the darkest to the brightest.</summary>
    public IReadOnlyList<Material> Rain { get; } = Shades("Rain", "#3B455C", "#47526A", "#56627A", "#69758D");
    public IReadOnlyList<Material> Thunder { get; } = Shades("Thunder", "#3C2240", "#4E2A4C", "#653858", "#824C66");

    /// <summary>The distant farm: earth, walls in the shade and in the light, roof in the shade and in the light, trim, and trim in the shade.</summary>
    public IReadOnlyList<Material> Barn { get; } = Shades("Barn", "#B0662A", "#8A2C22", "#CC4426", "#E09A34", "#FFC85A", "#FFF0D8", "#E2B898");

    public Material Lightning { get; } = new(Shaders.Far, "Lightning") { Color = Palette.Read("#FFF6D0") };

    public IReadOnlyList<ColorSet> Phrases =>
    [
        Look("F8B890 E08E42 463E68 FFB84A"),
        Look("B4D0CC F0A04E 35606C FFB23E"),
        Look("C8ECD8 6A2018 7FA63C FFB93A", (Corn, "C8BC46"), (Clover, "4F9444")),
        Look("F6E2B0 7A2C1E F4C552 FFCB52", (Corn, "FBDB7E"), (Clover, "F4C552"), (Rise, "FBDB7E"), (Motif, "F4C552"), (Meadow, "B9BF4A")),
        Look("66749E A0B0D6 2A3350 E0703C"),
        Look("CDE9E6 1F3A5C DCA04C E8481E", (Corn, "EE8A3C")),
        Look("F0A880 E8A066 6A2036 FFC24A", (Pool, "4C2550")),
        Look("FFC45A 3A2038 C8501E FFDC6A"),
        Look("5A6C9A E0904C 2A3860 FFC86A"),
    ];

    /// <summary>The colours of the first frost.</summary>
    public ColorSet Frost => Look("FBDCC6 24405E 9CC4D2 F0862A", (Corn, "BFDCE4"));

    /// <summary>The darker colours of the avenue in the second half of its phrase.</summary>
    public ColorSet Dusk => Look("FF8F66 2A1838 A02C40 FFC85A");

    /// <summary>The dull yellow colours before the whirlwind comes.</summary>
    public ColorSet Warning => Look("E6C688 1F3A5C C98A2C E8481E", (Corn, "DE6A2A"), (Pool, "4E93AC"));

    /// <summary>The darker colours for the time when the whirlwind is nearest.</summary>
    public ColorSet Peril => Look("D07466 E8A468 6E2A4A FFC24A");

    private static Material[] Shades(string name, params IEnumerable<string> colors) =>
        [.. colors.Select(color => new Material(Shaders.Far, name) { Color = Palette.Read(color) })];

    // Returns a material for a body that the fog does not cover. Its colour goes from `dark` at the lower side to `bright` at the upper one.
    private static Material Round(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read("#" + dark) };
        material.SetColor("_TopColor", Palette.Read("#" + bright));
        return material;
    }

    private static Material Distant(string name) => Daybreak.Melting(name, -0.29f, -0.2f);

    private new ColorSet Look(string colors, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var (look, four) = (base.Look(colors, others), FourColors.Read(colors));
        look.matColors =
        [
            .. look.matColors, Far(Hills, Color.Lerp(four.Ground, four.Air, 0.35f)), Far(Cloud, Palette.Read("#414B62")),
            Far(FarGold, Palette.Read("#FFC040")), Far(FarRust, Palette.Read("#BC4422")),
            Far(FarPale, Palette.Read("#FFF0D8")), Far(FarRoof, Palette.Read("#6A2A2C")),
        ];
        return look;

        ColorSet.MatColor Far(Material material, Color color) => Moods.Paint(material, four.Air, Color.Lerp(four.Air, color, 0.9f));
    }
}
