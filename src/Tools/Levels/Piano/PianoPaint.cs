using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What the piano is made of. Everything changes its colours together, with the phrases of the song.</summary>
internal sealed class PianoPaint
{
    //       air    path   white  black  struck echo   brass  felt   wood   string spot   beam
    private static readonly string[] Looks =
    [
        "07070F C82C38 2C2A46 0A0912 FFBE58 8C88D0 C8963C 5A1624 161424 6A6878 8A6838 302820",
        "0A1434 EA464C 26427A 0C1630 FFBE58 6C90D8 C8963C 6A1828 141E3C 8A93A8 3C4C80 202840",
        "062028 F05C42 20464F 08181E FFC860 5CA8B0 C8963C 6A2018 0E2C34 8AA8A8 306068 103038",
        "180C2C EA4A68 403260 120A20 FFB060 9070D8 C08A50 6A1838 22143A 9A8AB0 543C78 301848",
        "0A1614 EE5042 283F3A 0A1412 FFC860 B0C888 B88838 7A2420 20302A A88040 4C5038 202820",
        "0C1A38 82A8F0 243E72 0A1430 C4D8FF 88A8E8 7088B8 203C74 14264C 7C98CC 263C70 203060",
        "08222E 46B4D2 1E4858 081C2C FFCC70 88D0D8 7098A8 1C4868 103040 6CA0B4 1E4252 103848",
        "200C30 F0648C 503468 180A24 FFC0A0 C088D8 B07868 4C1238 2C1440 A888B8 604078 301848",
        "3A0A16 B4203C C49C88 26060C FFE090 E87048 E0A040 A01020 3C0A10 D8A050 704020 3C1808",
        "48160E A8184C DCBE98 2A0C08 FFE8A0 D89840 F0B850 A81018 40120A E0A850 704820 301C08",
        "5C1A24 98102E F4E8DC 22040C FFE8A0 E8704C F0B850 C01830 3C0818 E0A850 784028 3C140C",
        "0A1028 EE4A52 2A3A68 0C1228 FFD070 7090D8 E0A848 701828 141C3C A0A8C0 506098 303020",
    ];

    // Of a cold night, so that sides are not only darker.
    private static readonly Color Shade = new(0.62f, 0.62f, 1);

    public Material Path { get; } = CourseBuilder.Material("Ground");
    public Material White { get; } = new(Shaders.Diffuse, "White keys");
    public Material Black { get; } = new(Shaders.Diffuse, "Black keys");
    public Material Glow { get; } = new(Shaders.Diffuse, "Struck");

    /// <summary>What the accompaniment lights up in.</summary>
    public Material Echo { get; } = new(Shaders.Diffuse, "Echo");
    public Material Brass { get; } = new(Shaders.Diffuse, "Brass");
    public Material Felt { get; } = new(Shaders.Diffuse, "Felt");
    public Material Wood { get; } = new(Shaders.Diffuse, "Wood");
    public Material String { get; } = new(Shaders.Diffuse, "Strings");

    /// <summary>Light that falls onto things, from near and from far.</summary>
    public Material Spot { get; } = new(Shaders.ParticleAdditive, "Spotlight");
    public Material Beam { get; } = new(Shaders.ParticleAdditive, "Beams");

    // The same in every look.
    public Material Moon { get; } = new(Shaders.Unlit, "Moon") { Color = new(0.52f, 0.66f, 0.9f) };

    // The hall far behind, out of whose dark all of it rises.
    public Material Hall { get; } = Daybreak.Melting("Hall", -0.3f, 0.3f);
    public Material Curtain { get; } = Daybreak.Melting("Curtain", -0.36f, -0.14f);
    public Material Pipe { get; } = Daybreak.Melting("Pipes", -0.31f, -0.12f);
    public Material Window { get; } = Daybreak.Melting("Window", -0.3f, -0.16f);

    public Material Candle { get; } = new(Shaders.ParticleAdditive, "Candlelight") { Color = new(0.55f, 0.34f, 0.12f) };

    public KeyboardPaints Keyboard => new(White, Black, Glow, Echo, Brass, Felt, Wood, String);

    private Material[] All => [Path, White, Black, Glow, Echo, Brass, Felt, Wood, String, Spot, Beam];

    /// <summary>One for each phrase.</summary>
    public IEnumerable<ColorSet> Phrases => Looks.Select(Look);

    // From the colours of the air and of all materials, in the order above.
    private ColorSet Look(string colors)
    {
        var list = colors.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static color => Palette.Read("#" + color)).ToArray();
        if (list.Length != All.Length + 1) throw new ArgumentException($"A look has {All.Length + 1} colours, not {list.Length}.");
        var surroundings = Moods.Air(list[0], Shade, shine: 0.3f);
        return new()
        {
            MenuColorSetName = "Piano",
            SpritesColor = Color.White,
            PercentTextsColor = list[4],
            gameCameraColors = surroundings,
            menuCameraColors = surroundings,
            GradientMaterial = CourseBuilder.Material("GradientMaterial"),
            matColors = [.. All.Zip(list[1..], Moods.Paint), Far(Hall, list[2], 0.7f), Far(Curtain, list[1], 0.6f),
                Far(Pipe, list[6], 1), Far(Window, Color.Lerp(list[1], list[4], 0.35f), 0.85f)],
        };

        ColorSet.MatColor Far(Material material, Color color, float share) => Moods.Paint(material, list[0], Color.Lerp(list[0], color, share));
    }
}
