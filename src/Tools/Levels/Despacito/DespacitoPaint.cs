using Segno.Engine;
using Segno.Game;
using static Segno.Game.Palette;

namespace Segno.Tools;

/// <summary>The materials of the beach level, and their colours.</summary>
internal sealed class DespacitoPaint
{
    // The colours of the level in each phrase of the song. The columns are:
    //       air    path   sand   deep   sea    coral  teal   cream  dark   palm   high   sun    ring   far    swell
    private static readonly string[] Looks =
    [
        "FBD6CC D4452F F6D2B0 6C9CB8 4A8FB4 F0654A 12829A FFF2E4 1C3850 2C8A66 B8A4DA FFF0CC FFA48C D8A8C4 62A4C6",
        "B4ECE4 D4452F F9DDA0 E8CC94 0F9AA2 F0654A 0E8C96 FFF6E4 12404C 2C9A5A 5CC8D4 FFF4C8 FFC46A 98D6D0 22B0B2",
        "FFE0B8 D03A2A FFDCA8 FBD29C 0C8A96 F25C4A 0C8490 FFF2DC 173C4C 2F8E5C 5CC0C8 FFF0C0 FFC078 F2B890 1E9CA4",
        "FFC8A0 F08A68 1F7474 CDB488 08607A F0584C 0E7C8A FFEED8 14323F 2A7A5A 4AA0B0 FFE8B0 FFA870 D89888 1A859A",
        "0A4E84 FF7452 0E5A96 0F5C94 0C6A78 FF7A6A 1CA0A0 E8FFF0 062C48 2CB48A 1A7CB0 2C8C92 1C6C78 0E5486 0C6A78",
        "8A4468 EE9260 0C3A54 0A2C44 0C4058 E8485A 1490A0 FFE4C8 10243A 1C6860 1E1A46 FFE0A0 FF7A64 3E2456 14546C",
        "FFA48E 0C3C54 D4588A 9C3A70 D4588A 0C8C9A 16586A FFF0E0 241640 0E7C78 4C2C80 FFE2A8 FF7C66 9A3C7C E87898",
        "FFCF88 0C4254 F8A458 E87E48 FAA850 E84A58 12808A FFF6E4 123440 2C8A5A E8486E FFF6C8 FF9450 D8566C FFC068",
    ];

    public DespacitoPaint()
    {
        Sea.SetFloat("_EdgeDepth", 0.2f);
        Sea.SetFloat("_Relief", 1.2f);
        Beam.Color = Read("#0A4E84");
        Beam.SetColor("_TopColor", Read("#5CC8E4"));
    }

    // The tint of the ambient light.
    private static readonly Color Shade = Read("#9CC8DC");

    // The tint of the bright pattern that sunlight makes on the sea floor.
    private static readonly Color Light = Read("#4CC0E4");

    public Material Path { get; } = CourseBuilder.Material("Ground");
    public Material Sand { get; } = new(Shaders.Scenery, "Sand");

    /// <summary>The ripples in the sand of the beach.</summary>
    public Material Track { get; } = new(Shaders.Scenery, "Track");

    /// <summary>The sea bed, except where the line dives.</summary>
    public Material Deep { get; } = new(Shaders.Scenery, "Deep");
    public Material Sea { get; } = new(Shaders.Water, "Sea") { Color = new(1, 1, 1, SeaClearness) };

    /// <summary>The bands of waves on the sea.</summary>
    public Material Swell { get; } = new(Shaders.Diffuse, "Swell");

    /// <summary>The sea floor where the line dives: a bright plane (`Bottom`) with dark cells (`Cell`).</summary>
    public Material Bottom { get; } = new(Shaders.Scenery, "Bottom");
    public Material Cell { get; } = new(Shaders.Scenery, "Cell");

    /// <summary>The rock of the reef (`Rock`), and the sunlight that falls through the water (`Beam`).</summary>
    public Material Rock { get; } = new(Shaders.Scenery, "Rock") { Color = Read("#3A4E9C") };
    public Material Beam { get; } = Daybreak.Melting("Beam", -0.24f, 0.16f);

    /// <summary>The water through which the camera dives and surfaces.</summary>
    public Material Clear { get; } = new(Shaders.Sprite, "Clear") { Color = Read("#2C9CC8").WithAlpha(0.35f) };

    /// <summary>The dry sea bed: ripples in the sand (`Ripple`) and puddles (`Pool`).</summary>
    public Material Ripple { get; } = new(Shaders.Scenery, "Ripple");
    public Material Pool { get; } = new(Shaders.Scenery, "Pool");

    /// <summary>The foam of the sea: white (`Crest`) and pale turquoise (`Spray`).</summary>
    public Material Crest { get; } = new(Shaders.Unlit, "Crest") { Color = Read("#FFFDF4") };
    public Material Spray { get; } = new(Shaders.Unlit, "Spray") { Color = Read("#BDEBE6") };

    public Material Foam { get; } = new(Shaders.Sprite, "Foam");
    public Material Coral { get; } = new(Shaders.Scenery, "Coral");
    public Material Teal { get; } = new(Shaders.Scenery, "Teal");
    public Material Cream { get; } = new(Shaders.Scenery, "Cream");
    public Material Dark { get; } = new(Shaders.Scenery, "Dark");
    public Material Palm { get; } = new(Shaders.Scenery, "Palm");

    // The sky and distant objects. Their colours fade into the mist over the sea.
    public Material Sky { get; } = Daybreak.Sky("Sky", 0.05f);
    public Material Sun { get; } = Daybreak.Melting("Sun", -0.3f, -0.16f);
    public Material Ring { get; } = Daybreak.Melting("Ring", -0.3f, -0.16f);
    public Material Far { get; } = Daybreak.Melting("Far", -0.34f, -0.16f);

    /// <summary>The whale on the horizon: its body (`FarWhale`), the light along its back (`FarRidge`), and its lower jaw (`FarJaw`).</summary>
    public Material FarWhale { get; } = new(Shaders.FarSolid, "Far whale");
    public Material FarRidge { get; } = new(Shaders.FarSolid, "Far ridge");
    public Material FarJaw { get; } = new(Shaders.FarSolid, "Far jaw");

    /// <summary>The pupil of the whale on the horizon.</summary>
    public Material FarPupil { get; } = new(Shaders.Far, "Far pupil") { Color = Read("#241020") };

    /// <summary>The whale by day (`WhaleSkin`), and with the light of the sun in its belly (`NightSkin`).</summary>
    public WhaleSkin WhaleSkin => new(Dark, Cream, Coral, Throat);
    public WhaleSkin NightSkin => new(NightBack, NightBelly, Ember, Throat);

    private Material NightBack { get; } = Solid("Night back", "#0E6E80", "#3CD8CC");
    private Material NightBelly { get; } = Solid("Night belly", "#8CE8DC", "#D8FFF4");

    /// <summary>The wet sand of the sandcastle (`Wall`), and the skin of the octopus.</summary>
    public Material Wall { get; } = new(Shaders.Scenery, "Wall");
    public Material Octopus { get; } = Solid("Octopus", "#8A2A5C", "#FF8A74");

    /// <summary>The sun in the belly of the whale: its bright rings (`Yolk`) and its red ones (`Ember`).</summary>
    public Material Yolk { get; } = new(Shaders.Far, "Yolk") { Color = Read("#FFE9A8") };
    public Material Ember { get; } = new(Shaders.Far, "Ember") { Color = Read("#FF9450") };

    /// <summary>The moon, and the pale rings and eyes of the whale on the horizon.</summary>
    public Material FarBelly { get; } = Daybreak.Melting("Far belly", -0.3f, -0.2f);

    /// <summary>The lit walls of the small houses on the water.</summary>
    public Material Lamp { get; } = new(Shaders.Unlit, "Lamp") { Color = Read("#FFE2A0") };

    /// <summary>The whale at the finish: its throat and pupils (`Throat`), and the middle of its tongue (`Gum`).</summary>
    public Material Throat { get; } = new(Shaders.Scenery, "Throat") { Color = Read("#2A1024") };
    public Material Gum { get; } = new(Shaders.Scenery, "Gum") { Color = Read("#F8788A") };

    /// <summary>The glow around the small houses and the jellyfish.</summary>
    public Material Glow { get; } = new(Shaders.ParticleAdditive, "Glow") { Color = new(0.62f, 0.34f, 0.14f) };

    /// <summary>The jellyfish: their bells (`Bell`), the rings on the bells (`BellRing`), and their arms (`Arms`).</summary>
    public Material Bell { get; } = new(Shaders.Far, "Bell") { Color = Read("#D8FBEA") };
    public Material BellRing { get; } = new(Shaders.Far, "Bell ring") { Color = Read("#2FC4C0") };
    public Material Arms { get; } = new(Shaders.Far, "Arms") { Color = Read("#FF9CA8") };

    /// <summary>The rings of light that spread over the water and the sea floor.</summary>
    public Material Sound { get; } = new(Shaders.Sprite, "Sound") { Color = Read("#8CF0E4").WithAlpha(0.9f) };

    /// <summary>The rings of light that spread over the water at sunrise.</summary>
    public Material Glare { get; } = new(Shaders.Sprite, "Glare") { Color = Read("#FFF4D8").WithAlpha(0.95f) };

    /// <summary>The musical notes at the corners after they have lit up.</summary>
    public Material Shine { get; } = new(Shaders.Unlit, "Shine");

    public HutPaints Hut => new(Coral, Teal, Cream, Coral, Dark);
    public HutPaints OtherHut => new(Teal, Coral, Cream, Teal, Dark);

    public IEnumerable<ColorSet> Phrases => Looks.Select(Look);

    /// <summary>The colours of the evening before the dive.</summary>
    public ColorSet Evening => Look("FFD0A4 6E1746 2C9C9C CDB488 128C96 F0584C 0E7C8A FFEED8 2A1840 2A7A5A F2748C FFF6CC FF8A62 C8607C 46C4B8");

    /// <summary>The colours of the deep while hardly anything but the whale shines.</summary>
    public ColorSet Darkness => Look("041A3C FF7452 052648 04203E 062C40 8A3A50 0C4A58 5C8890 021428 0C4A48 062244 0C3C50 0A3044 042040 062C40");

    /// <summary>The colours in the middle of the sunrise.</summary>
    public ColorSet Morning => Look("FFC27A 0C4254 E8604C C04448 E8604C 0C8C9A 16586A FFF4DC 2C1834 0E7C78 F0506A FFF2B8 FF8A58 C2405C F67C58");

    private const float SeaClearness = 0.86f;

    private static Material Solid(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Read(dark) };
        material.SetColor("_TopColor", Read(bright));
        return material;
    }

    private ColorSet Look(string colors)
    {
        var list = colors.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static color => Read("#" + color)).ToArray();
        var air = Moods.Air(list[0], Color.Lerp(Shade, list[0], 0.4f), shine: 0.3f, depth: 0.7f);
        Material[] plain = [Path, Sand, Deep, Sea, Coral, Teal, Cream, Dark, Palm];
        var paints = plain.Select((material, i) => Moods.Paint(material, material == Sea ? list[i + 1].WithAlpha(SeaClearness) : list[i + 1]));
        Material[] melting = [Sky, Sun, Ring, Far];
        return new()
        {
            gameCameraColors = air, menuCameraColors = air, PercentTextsColor = list[5], SpritesColor = Color.White,
            matColors =
            [
                .. paints, Moods.Paint(Swell, list[14]), Moods.Paint(Track, (list[2] * 0.9f).WithAlpha(1)), Moods.Paint(Wall, Color.Lerp(list[2], list[5], 0.2f)),
                Moods.Paint(Bottom, Color.Lerp(list[2], Light, 0.5f)), Moods.Paint(Cell, list[2]), Moods.Paint(Ripple, Color.Lerp(list[3], list[5], 0.3f)),
                Moods.Paint(Pool, Color.Lerp(list[10], Color.White, 0.16f)), .. melting.Select((material, i) => Moods.Paint(material, list[0], list[i + 10])),
                Moods.Paint(FarWhale, Color.Lerp(list[8], Color.Black, 0.15f), Color.Lerp(list[8], list[6], 0.5f)),
                Moods.Paint(FarRidge, Color.Lerp(list[8], list[6], 0.45f), Color.Lerp(list[8], list[6], 0.85f)),
                Moods.Paint(FarJaw, Color.Lerp(list[7], list[12], 0.4f), list[7]), Moods.Paint(FarBelly, list[0], list[7]),
            ],
        };
    }
}
