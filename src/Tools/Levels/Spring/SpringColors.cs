using Segno.Engine;
using Segno.Game;
using static Segno.Game.Palette;
using static Segno.Tools.Moods;

namespace Segno.Tools;

/// <summary>The materials of the garden, and their colours in each phrase of the song.</summary>
internal sealed class SpringColors
{
    private static readonly string[] BandColors = ["#FF5C7C", "#FF9C4A", "#FFE052", "#5FD68A", "#58A8F2"];

    public Material Path { get; } = CourseBuilder.Material("Ground");

    /// <summary>The ground (`Lawn`), its lighter patches (`Meadow`), and the shadows on it (`Shade`).</summary>
    public Material Lawn { get; } = new(Shaders.Scenery, "Lawn");
    public Material Meadow { get; } = new(Shaders.Scenery, "Meadow");
    public Material Shade { get; } = new(Shaders.Scenery, "Shade");

    public Material Leaf { get; } = new(Shaders.Scenery, "Leaf");

    /// <summary>The colours of flowers: strong petals (`Petal`), pale petals (`Pale`), and their centres (`Heart`).</summary>
    public Material Petal { get; } = new(Shaders.Scenery, "Petal");
    public Material Pale { get; } = new(Shaders.Scenery, "Pale");
    public Material Heart { get; } = new(Shaders.Scenery, "Heart");

    /// <summary>The sky, which fades into the mist on the horizon.</summary>
    public Material Sky { get; } = Daybreak.Sky("Sky", 0.1f);

    /// <summary>The hills on the horizon. Their colour fades into the mist towards the lower end.</summary>
    public Material Hills { get; } = Daybreak.Melting("Hills", -0.29f, -0.17f);

    /// <summary>The bands of the rainbow, from the outermost to the innermost.</summary>
    public IReadOnlyList<Material> Bands { get; } = [.. BandColors.Select((_, i) => Daybreak.Melting($"Band {i + 1}", -0.27f, -0.19f))];

    /// <summary>The two colours of flat shapes on the ground, such as huge blossoms and the strips below rows of tulips.</summary>
    public Material Row { get; } = new(Shaders.Scenery, "Row");
    public Material OtherRow { get; } = new(Shaders.Scenery, "Other row");

    /// <summary>The green and yellow of the caterpillar, which stay the same in every phrase.</summary>
    public Material Skin { get; } = new(Shaders.Scenery, "Skin") { Color = Read("#62C94E") };
    public Material Stripe { get; } = new(Shaders.Scenery, "Stripe") { Color = Read("#FFD43A") };

    /// <summary>The huge leaf that the caterpillar eats: its lit half, its other half, its veins and the dew on it.</summary>
    public Material LitLeaf { get; } = new(Shaders.Scenery, "Lit leaf") { Color = Read("#2C9256") };
    public Material DimLeaf { get; } = new(Shaders.Scenery, "Dim leaf") { Color = Read("#217C4C") };
    public Material Vein { get; } = new(Shaders.Scenery, "Vein") { Color = Read("#55B56A") };
    public Material Dew { get; } = new(Shaders.Scenery, "Dew") { Color = Read("#8FE0DC") };

    /// <summary>The rims and veins of the largest lily pads (`Rim`), and the brown heads of bulrushes (`Reed`).</summary>
    public Material Rim { get; } = new(Shaders.Scenery, "Rim") { Color = Read("#A6E27A") };
    public Material Reed { get; } = new(Shaders.Scenery, "Reed") { Color = Read("#8A4A2C") };

    /// <summary>The sun on the lawn: the two halves of its outer petals, its face with the shadow of the path, its cheeks and its tongue.</summary>
    public Material SunPetal { get; } = new(Shaders.Scenery, "Sun petal") { Color = Read("#FF6BA6") };
    public Material DimSunPetal { get; } = new(Shaders.Scenery, "Dim sun petal") { Color = Read("#F4528F") };
    public Material SunFace { get; } = new(Shaders.Scenery, "Sun face") { Color = Read("#FFCF3A") };
    public Material SunShade { get; } = new(Shaders.Scenery, "Sun shade") { Color = Read("#E8A02A") };
    public Material SunCheek { get; } = new(Shaders.Scenery, "Sun cheek") { Color = Read("#FF9C6A") };
    public Material SunTongue { get; } = new(Shaders.Scenery, "Sun tongue") { Color = Read("#FFB8C2") };

    /// <summary>
    /// Pink blossoms of two shades, for the flower below the maypole and for trees, and the shadow of the path on the petals of the sun.
    /// </summary>
    public Material Blush { get; } = new(Shaders.Scenery, "Blush") { Color = Read("#FFB4D2") };
    public Material DimBlush { get; } = new(Shaders.Scenery, "Dim blush") { Color = Read("#FF96BF") };
    public Material PetalShade { get; } = new(Shaders.Scenery, "Petal shade") { Color = Read("#C9A6CE") };

    /// <summary>Pink parts, such as the cheeks and feet of the caterpillar (`Cheeks`), and white parts, such as the whites of eyes (`White`).</summary>
    public Material Cheeks { get; } = new(Shaders.Scenery, "Cheeks") { Color = Read("#FF5C90") };
    public Material White { get; } = new(Shaders.Unlit, "White") { Color = Read("#FFFAF2") };

    /// <summary>Dark parts, such as the eyes and antennae of animals.</summary>
    public Material Ink { get; } = new(Shaders.Scenery, "Ink") { Color = Read("#3A1B33") };

    /// <summary>The caps of the mushrooms at the corners before they shine (`Unlit`), and the light on the ground below shining mushrooms (`Glow`).</summary>
    public Material Unlit { get; } = new(Shaders.Scenery, "Unlit") { Color = Read("#3F8FC8") };
    public Material Glow { get; } = new(Shaders.Flare, "Glow");

    public Sleeper Sleeper => new(FarStem, FarPetal, FarPale, FarFace, FarInk, FarWing);

    /// <summary>The flower from the horizon, as it looks from nearby at the end of the path.</summary>
    public Sleeper Host => new(Leaf, Plain("Host petal", "#FF6BA6"), Plain("Host pale", "#FFEEF4"), Plain("Host face", "#FFCF3A"), Ink, Wing);

    public Butterfly Butterfly => new(WingEdge, Wing, WingLight, Stripe);

    public Bumblebee Bumblebee => new(Ink, Stripe, WingLight, Cheeks, White, Ink);

    public Turtle Turtle => new(Leaf, Skin, Stripe, Cheeks, White, Ink);

    public Carp Carp => new(CarpScales, CarpPatches, CarpFins, Shade);

    public Maypole Maypole => new(White, Cheeks, Stripe, Ink, WingLight, [.. BandColors.Select((color, i) => Plain($"Ribbon {i + 1}", color))]);

    private Material WingEdge { get; } = new(Shaders.Scenery, "Wing edge") { Color = Read("#1B2468") };
    private Material Wing { get; } = new(Shaders.Scenery, "Wing") { Color = Read("#2F7BFF") };
    private Material WingLight { get; } = new(Shaders.Scenery, "Wing light") { Color = Read("#8FE4FF") };
    private Material CarpScales { get; } = new(Shaders.Scenery, "Carp scales");
    private Material CarpPatches { get; } = new(Shaders.Scenery, "Carp patches");
    private Material CarpFins { get; } = new(Shaders.Scenery, "Carp fins");
    private Material FarStem { get; } = Daybreak.Melting("Far stem", -0.29f, -0.2f);
    private Material FarPetal { get; } = Daybreak.Melting("Far petal", -0.29f, -0.2f);
    private Material FarPale { get; } = Daybreak.Melting("Far pale", -0.29f, -0.2f);
    private Material FarFace { get; } = Daybreak.Melting("Far face", -0.29f, -0.2f);
    private Material FarInk { get; } = Daybreak.Melting("Far ink", -0.29f, -0.2f);
    private Material FarWing { get; } = Daybreak.Melting("Far wing", -0.29f, -0.2f);

    /// <summary>The colours of each phrase.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Set(mist: "#5B6CB0", high: "#1B2468", lawn: "#12405F", meadow: "#1C5876", shade: "#0A2A44", path: "#F58AA4",
            leaf: "#2A9A78", petal: "#FF5F96", pale: "#F7B9CC", heart: "#FFD05A", dim: "#5FA0B0", light: 1,
            row: "#1C6472", other: "#175466"),
        Set(mist: "#F2A9B4", high: "#C86A9C", lawn: "#6A46A6", meadow: "#7C56BA", shade: "#46297C", path: "#FF9884",
            leaf: "#3CB47C", petal: "#FF4484", pale: "#FFD3E0", heart: "#FFCF3A", dim: "#6FB0A0",
            row: "#7E2F74", other: "#A23E7C"),
        Set(mist: "#A4E8C4", high: "#F8F2A0", lawn: "#127A74", meadow: "#239488", shade: "#0B5658", path: "#FF9A3E",
            leaf: "#62C456", petal: "#FF4F7E", pale: "#FFC8DA", heart: "#FFD43A", dim: "#80B8A0"),
        Set(mist: "#2BA5B4", high: "#0E7C94", lawn: "#0A7890", meadow: "#188DA2", shade: "#085C74", path: "#FF9079",
            leaf: "#5DCB74", petal: "#FF9CC4", pale: "#FFE3EE", heart: "#FFD84A", dim: "#70B8D0"),
        Set(mist: "#56459F", high: "#231458", lawn: "#35286F", meadow: "#433488", shade: "#251B55", path: "#BCA0F4",
            leaf: "#5C6FD0", petal: "#58E0DC", pale: "#D4CAFF", heart: "#FFE07A", dim: "#8080E0"),
        Set(mist: "#E0749F", high: "#8E3A9C", lawn: "#8C2F7C", meadow: "#A33F8C", shade: "#66205F", path: "#FF984A",
            leaf: "#C4DC4C", petal: "#FF7FB4", pale: "#FFDCEA", heart: "#FFE05A", dim: "#B080D0",
            row: "#C22C6A", other: "#6C2C96"),
        Set(mist: "#C6F2CC", high: "#4AA8EC", lawn: "#6CC552", meadow: "#82D262", shade: "#45993E", path: "#C5146C",
            leaf: "#3C9E3C", petal: "#FF4C9C", pale: "#FFE4EE", heart: "#FFC01F", dim: "#80B8A0",
            row: "#FFFDF6", other: "#EBDDF2"),
        Set(mist: "#FFDF80", high: "#FF9A4E", lawn: "#FFBE32", meadow: "#FFCE52", shade: "#DE941C", path: "#8C1E8E",
            leaf: "#78B82E", petal: "#FF4A7C", pale: "#FFF6E0", heart: "#F0701E", dim: "#E0A060",
            row: "#F7A524", other: "#FFD868"),
        Set(mist: "#A6E4C4", high: "#4CB4D8", lawn: "#2FA468", meadow: "#45B67C", shade: "#1E8054", path: "#AE1452",
            leaf: "#1F8A4C", petal: "#FF6FA8", pale: "#FFE6F0", heart: "#FFB020", dim: "#80C8A0",
            row: "#F7A8C8", other: "#FFC4DA"),
    ];

    /// <summary>The colours of the first warm light.</summary>
    public ColorSet Daylight =>
        Set(mist: "#FFD2A0", high: "#F58A8C", lawn: "#2E8A66", meadow: "#3E9E70", shade: "#1C6450", path: "#FF9A74",
            leaf: "#4CBC68", petal: "#FF4484", pale: "#FFE0DC", heart: "#FFCF3A", dim: "#80B8A0",
            row: "#8A3A64", other: "#AE4A64");

    /// <summary>The red colours of the second half of phrase 3.</summary>
    public ColorSet Poppies =>
        Set(mist: "#FFE3B0", high: "#FF9E7A", lawn: "#E4573C", meadow: "#EE7048", shade: "#A92F3C", path: "#5E1650",
            leaf: "#3F9A5C", petal: "#FFF3E4", pale: "#FFD0C0", heart: "#FFCF3A", dim: "#C08090",
            row: "#F2803C", other: "#FFB04E");

    /// <summary>The colours of the second half of the lake.</summary>
    public ColorSet Lagoon =>
        Set(mist: "#B4F4E0", high: "#4CC8D4", lawn: "#3CCDC4", meadow: "#62DDD0", shade: "#1C9AA2", path: "#B0205E",
            leaf: "#2AA45C", petal: "#FF5C9E", pale: "#FFF0F6", heart: "#FFC82E", dim: "#80D0D0");

    /// <summary>The colours of the second half of the rain.</summary>
    public ColorSet Lanterns =>
        Set(mist: "#3A78B4", high: "#0C2C62", lawn: "#123C68", meadow: "#1B4E80", shade: "#0B2A50", path: "#FF9C62",
            leaf: "#2F8C9C", petal: "#FFB52E", pale: "#FFF0C4", heart: "#FFE07A", dim: "#80A0D8");

    /// <summary>The colours for the avenue of cherry trees, with a blue meadow.</summary>
    public ColorSet Blossom =>
        Set(mist: "#FFE2E6", high: "#FF92B0", lawn: "#A2B2FA", meadow: "#BAC8FF", shade: "#6C7CD6", path: "#7A1A86",
            leaf: "#4CAA5C", petal: "#FFD23A", pale: "#FFFAF0", heart: "#F0801E", dim: "#B4A4DC",
            row: "#FFB4CC", other: "#FFD9E2");

    /// <summary>Colours shown for a moment between magenta and green, because a direct blend of these two would look muddy.</summary>
    public ColorSet Sunburst =>
        Set(mist: "#FFE79A", high: "#FF9A6A", lawn: "#F2A53C", meadow: "#F9B850", shade: "#C0602C", path: "#D83A56",
            leaf: "#A8C83C", petal: "#FF5C9C", pale: "#FFE2E4", heart: "#FFD23F", dim: "#D09080");

    private ColorSet Set(string mist, string high, string lawn, string meadow, string shade, string path,
        string leaf, string petal, string pale, string heart, string dim, float light = 0.92f, string? row = null, string? other = null)
    {
        var camera = Air(Read(mist), Read(dim), light: light);
        return new()
        {
            gameCameraColors = camera,
            menuCameraColors = camera,
            PercentTextsColor = Read(petal),
            matColors =
            [
                Paint(Path, path), Paint(Lawn, lawn), Paint(Meadow, meadow), Paint(Shade, shade),
                Paint(Row, row ?? lawn), Paint(OtherRow, other ?? lawn),
                Paint(Leaf, leaf), Paint(Petal, petal), Paint(Pale, pale), Paint(Heart, heart),
                Sunk(CarpScales, "#FFFFFF", 0.84f), Sunk(CarpPatches, "#FF5A2A", 0.9f), Sunk(CarpFins, "#FFFFFF", 0.5f),
                Far(FarStem, leaf, 0.8f), Far(FarPetal, petal, 0.85f), Far(FarPale, pale, 0.9f), Far(FarFace, "#FFCB45", 0.85f), Far(FarInk, "#4A2338", 0.9f),
                Far(FarWing, "#2E6BE6", 0.92f),
                .. Bands.Select((band, i) => Far(band, BandColors[i], 0.94f)),
                Moods.Paint(Sky, Read(mist), Read(high)),
                Moods.Paint(Hills, Read(mist), Color.Lerp(Read(mist), Read(meadow), 0.85f)),
            ],
        };

        // Returns a colour tinted by the water above it. `share` is the part of the colour that remains.
        ColorSet.MatColor Sunk(Material material, string color, float share) => Moods.Paint(material, Color.Lerp(Read(lawn), Read(color), share));

        ColorSet.MatColor Far(Material material, string color, float share) =>
            Moods.Paint(material, Read(mist), Color.Lerp(Read(mist), Read(color), share));
    }

    private static Material Plain(string name, string color) => new(Shaders.Unlit, name) { Color = Read(color) };

    private static ColorSet.MatColor Paint(Material material, string color) => Moods.Paint(material, Read(color));
}
