using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the piano level, and their colours in each phrase of the song.</summary>
internal sealed class PianoPaint(ConductorCues cues)
{
    // One row of colours for each phrase:
    //       air    path   white  black  struck echo   brass  felt   wood   string spot
    private static readonly string[] Looks =
    [
        "1E1736 F4505A 584EA4 0E0C1C FFBE58 9C98E0 E0A843 701C2D 561C38 C89858 8A6838",
        "101E49 FF5E58 2F55AF 0C1630 FFBE58 6C90D8 E0A843 841E32 1C2A54 D8A858 3C4C80",
        "0B2E39 FF7850 236A79 08181E FFC860 5CA8B0 E0A843 84281E 143E49 9FC1C1 306068",
        "2A1020 D01838 E4DEEA 0C0A14 FFB838 F0A0A8 E0A040 A01030 30101C D0A070 382428",
        "8C5428 0E5C4C F4DCB0 24140C FFF0A8 F8A860 5C3020 D42830 E4BC80 C08848 605030",
        "13264F F0A03C 3E6ADD 0A1430 C4D8FF 88A8E8 7D98CE 284B91 1C356A 8FAFEB 263C70",
        "0A4440 FF7E8C 126860 061C1C FFCC70 88E0C0 F0BC58 C83C50 0C5C52 F0CC80 1E5248",
        "1C1040 FF84AC 5A50C8 0C0A24 FFD070 A84898 E8A850 80245C 341A50 C19CD4 504078",
        "3A0A16 C4203E DCB494 26060C FFE090 E87048 E0A040 A01020 3C0A10 D8A050 704020",
        "1A0E3C FF5470 4038A0 0C0820 FFD060 F05C9C F0B850 8C1848 2A1450 D8A858 6C4870",
        "2C1656 E8284C FFF0DC 12061E FFE8A0 F07858 FFC050 B02048 241450 F0B850 784028",
        "341A66 E8284C FFF4E0 14081E FFE8A0 F08048 FFCC60 B82450 2A1860 FFD070 805030",
    ];

    // The colours while only the path and the line are lit.
    private const string Dark = "05040C FF7E8C 141028 04030A FFCC70 241E44 6C5024 1A0C20 0A0714 2A2444 6C5440";

    private static readonly Color Warm = Palette.Read("#FFC070");

    private static readonly Color Skins = Palette.Read("#F0B88C");

    // The tint of shaded sides, a cold blue.
    private static readonly Color Shaded = new(0.62f, 0.62f, 1);

    /// <summary>The moments at which the conductor's face and arms react.</summary>
    public ConductorCues Cues { get; } = cues;

    public Material Path { get; } = CourseBuilder.Material("Ground");
    public Material White { get; } = new(Shaders.Scenery, "White keys");
    public Material Black { get; } = new(Shaders.Scenery, "Black keys");
    public Material Glow { get; } = new(Shaders.Scenery, "Struck");

    /// <summary>The light of the keys that play the accompaniment.</summary>
    public Material Echo { get; } = new(Shaders.Scenery, "Echo");
    public Material Brass { get; } = new(Shaders.Scenery, "Brass");
    public Material Felt { get; } = new(Shaders.Scenery, "Felt");
    public Material Wood { get; } = new(Shaders.Scenery, "Wood");
    public Material String { get; } = new(Shaders.Scenery, "Strings");

    /// <summary>The light of the spotlight, of the moon, and of the stage at the finish.</summary>
    public Material Spot { get; } = new(Shaders.ParticleAdditive, "Spotlight");

    // The moon has the same colour in every phrase.
    public Material Moon { get; } = new(Shaders.Unlit, "Moon") { Color = new(0.52f, 0.66f, 0.9f) };

    // Materials from `Daybreak.Melting` fade into the mist towards their lower end.
    public Material Hall { get; } = Daybreak.Melting("Hall", -0.3f, 0.3f);
    public Material Curtain { get; } = Daybreak.Melting("Curtain", -0.36f, -0.14f);
    public Material Pipe { get; } = Daybreak.Melting("Pipes", -0.31f, -0.12f);
    public Material Window { get; } = Daybreak.Melting("Window", -0.3f, -0.16f);

    /// <summary>The wood of the rail in front of the orchestra. `Trim` is the brass on this rail.</summary>
    public Material Rail { get; } = Daybreak.Melting("Rail", -0.36f, -0.31f);
    public Material Trim { get; } = Daybreak.Melting("Trim", -0.36f, -0.31f);

    /// <summary>The light in the boxes of the guests.</summary>
    public Material Lamplight { get; } = Daybreak.Melting("Lamplight", -0.34f, -0.22f);

    public Material Limelight { get; } = Daybreak.Melting("Limelight", -0.33f, -0.12f);

    /// <summary>The moon behind the violinist, dark enough for his white hair.</summary>
    public Material Moonlight { get; } = Daybreak.Melting("Moonlight", -0.33f, -0.12f);

    public Conductor Conductor => new(Coat, Linen, Skin, Silk, Varnish, Ink, Cues);
    public Conductor Shadow => new(Shade, Shade, Shade, Shade, Shade, Shade, Cues, IsShadow: true);
    public Soloist Soloist => new(Conductor);

    /// <summary>The faces of the spectators.</summary>
    public Material Face { get; } = new(Shaders.Scenery, "Faces");
    public IReadOnlyList<Material> Clothes => [Felt, Brass, Echo, White, Wood];

    /// <summary>The skin of the figures near the path, such as the conductor's hands on the keys.</summary>
    public Material Hands { get; } = new(Shaders.Scenery, "Hands") { Color = Palette.Read("#FFC898") };

    /// <summary>The white hair of the trumpeters, and the skirts of the dancers.</summary>
    public Material Hair { get; } = new(Shaders.Scenery, "Hair");

    public Material Candle { get; } = new(Shaders.ParticleAdditive, "Candlelight") { Color = new(0.55f, 0.34f, 0.12f) };

    public KeyboardPaints Keyboard => new(White, Black, Glow, Echo, Brass, Felt, Wood, String);

    /// <summary>The rays around the window.</summary>
    public Material Ray { get; } = Daybreak.Melting("Rays", -0.3f, 0.2f);

    /// <summary>The lower side of the piano's lid.</summary>
    public Material Lid { get; } = Daybreak.Melting("Lid", -0.36f, -0.2f);

    public Material Coat { get; } = new(Shaders.FarSolid, "Tailcoat");

    /// <summary>The conductor's shadow, and the shade between the folds of the curtain.</summary>
    public Material Shade { get; } = Daybreak.Melting("Shadow", -0.34f, -0.22f);

    /// <summary>The gold of the large organ pipes beside the path.</summary>
    public Material Gilt { get; } = new(Shaders.FarSolid, "Gilt");

    /// <summary>The dark shapes of the guests in their boxes.</summary>
    public Material Guests { get; } = Daybreak.Melting("Guests", -0.34f, -0.22f);

    // The conductor's hair and gloves (`Linen`), his bow tie (`Silk`), his instruments (`Varnish`) and his pupils (`Ink`).
    private Material Linen { get; } = new(Shaders.FarSolid, "Linen");
    private Material Skin { get; } = new(Shaders.FarSolid, "Skin");
    private Material Silk { get; } = new(Shaders.FarSolid, "Silk");
    private Material Varnish { get; } = new(Shaders.FarSolid, "Varnish");
    private Material Ink { get; } = new(Shaders.FarSolid, "Ink");
    private Material[] All => [Path, White, Black, Glow, Echo, Brass, Felt, Wood, String, Spot];

    /// <summary>The colours of each phrase.</summary>
    public IEnumerable<ColorSet> Phrases => Looks.Select(look => Look(look));

    /// <summary>The colours of a moment in which only the path and the line are lit.</summary>
    public ColorSet Night => Look(Dark, light: 0.1f);

    // Builds a colour set from a row of `Looks`. The first colour of the row is that of the air (fog and background). `light` is the brightness of the hall.
    private ColorSet Look(string colors, float light = 1)
    {
        var list = colors.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static color => Palette.Read("#" + color)).ToArray();
        if (list.Length != All.Length + 1) throw new ArgumentException($"A look has {All.Length + 1} colours, not {list.Length}.");
        // In phrases with white keys, the hall is red and gold.
        var velvet = Contrast.Brightness(list[2]) > 0.3f ? Color.Lerp(list[7], list[6], 0.24f) : list[2];
        var surroundings = Moods.Air(list[0], Shaded, shine: 0.3f);
        return new()
        {
            MenuColorSetName = "Piano",
            SpritesColor = Color.White,
            PercentTextsColor = list[4],
            gameCameraColors = surroundings,
            menuCameraColors = surroundings,
            GradientMaterial = CourseBuilder.Material("GradientMaterial"),
            matColors = [.. All.Zip(list[1..], Moods.Paint), Moods.Paint(Face, Color.Lerp(Skins, list[0], 0.3f)),
                Moods.Paint(Hair, Color.Lerp(list[4], Color.White, 0.7f)), Far(Hall, velvet, 0.7f), Far(Curtain, list[1], 0.6f),
                Far(Pipe, list[6], 1), Far(Window, Color.Lerp(list[1], list[4], 0.35f), 0.85f), Far(Limelight, Color.Lerp(list[4], list[6], 0.5f), 0.78f),
                Far(Moonlight, list[6], 0.55f), Far(Lamplight, Color.Lerp(list[4], Warm, 0.5f), 0.85f),
                Far(Rail, Color.Lerp(list[7], list[3], 0.4f), 1), Far(Trim, list[6], 0.9f), Far(Lid, Color.Lerp(list[8], list[3], 0.7f), 1),
                Far(Ray, list[6], 0.45f), Far(Shade, list[1], 0.2f), Far(Guests, list[3], 1),
                Solid(Coat, "0C0A1E", "4A4584"), Solid(Linen, "A898C4", "FFFFFF"), Solid(Skin, "C47858", "FFD4AC"), Solid(Silk, "7C1028", "F03850"),
                Solid(Varnish, "6C2C14", "DC8844"), Solid(Ink, "080614", "181430"), Solid(Gilt, "803C10", "FFD870")],
        };

        // The air tints distant figures a little.
        ColorSet.MatColor Solid(Material material, string dark, string bright) =>
            Moods.Paint(material, Color.Lerp(list[0], Palette.Read("#" + dark), 0.8f * light), Color.Lerp(list[0], Palette.Read("#" + bright), 0.92f * light));

        ColorSet.MatColor Far(Material material, Color color, float share) => Moods.Paint(material, list[0], Color.Lerp(list[0], color, share * light));
    }
}
