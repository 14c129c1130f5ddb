using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the crystal level. For most of the level, the rock is brighter near the line. The crystals flash when the line turns.</summary>
internal sealed class CrystalPaints : Paints
{
    // The colours of each phrase. `Look` has the colours of the air, the path, the ground and the accent.
    private static readonly Scheme[] Schemes =
    [
        new("4C96F0 56B4F8 24307C 9AE8FF", "1A2C98", "3C78DC", "101448", "2434A4", "7C3C88"),
        new("1E2870 50B0F0 263488 9AE8FF", "1C30A4", "4080E4", "10164C", "2838B0", "84408C"),
        new("A868E4 B498FC 34246C E0B0FF", "4C249C", "9454D8", "1C0E4C", "4C2CA4", "2C5098"),
        new("E48CD8 F4963C 2A2E84 A8E4FF", "5034A8", "A060D0", "18104C", "3040B4", "A04080"),
        new("0B3848 48C4CC 0C3444 7AFFE0", "0C6070", "1CA0A0", "04202C", "0E747C", "5C3C90"),
        new("B8F4D8 0E4C6C 2CB49C FFE89C", "5CD8C0", "8CE8CC", "2C9C94", "148890", "8C5034", Shaders.Caustic),
        new("3CA4E8 F47CA8 0C2258 FFB4E8", "124C98", "2478C8", "041034", "1C54A8", "80306C", Shaders.Caustic),
        new("F0985C B4B0F4 262456 FFB040", "84304C", "C86454", "301848", "2E2478", "80441C"),
        new("8C2C58 F89C64 742442 FFE08C", "FFC468", "E4604C", "3C0C34", "481440", "6C3C80", Shaders.Diffuse),
        new("FFDC9C A83A20 58A07A FFC83C", "62C0F0", "8CC8A0", "5CA888", "F08444", "805020", Shaders.Diffuse),
    ];

    private static readonly Color Kitten = Read("FF9458");

    public CrystalPaints()
    {
        foreach (var material in new[] { Ground, Rise, Stone })
        {
            material.Shader = Shaders.ColorPoint;
            material.SetFloat("_Darkness", 0.66f);
            material.SetColor("_CausticColor", new(0.05f, 0.22f, 0.24f));
            material.SetFloat("_CausticScale", 0.16f);
        }

        Vein = Own("Vein", static look => look.Ground * 1.35f);
        Vein.Shader = Shaders.Scanning;
        Vein.SetColor("_ScanColor", new(0.6f, 0.91f, 1));
        Flash = Own("Flash", static look => look.Accent * 0.45f);
        Flash.Shader = Shaders.ParticleAdditive;
        Shaft = Own("Shaft", static look => look.Accent * 0.16f);
        Shaft.Shader = Shaders.ParticleAdditive;
        Glimmer = Own("Glimmer", static look => look.Accent * 0.3f);
        Glimmer.Shader = Shaders.ParticleAdditive;
        Breath = Own("Breath", static look => look.Accent * 0.8f, Shaders.ParticleAdditive);
        Mist = Own("Mist", static look => look.Air, Shaders.Particle);
        Edge = new(Shaders.Flare, "Edge");
        Agate = [.. Enumerable.Range(0, 5).Select(static band => new Material(Shaders.FarSolid, $"Agate {band}"))];
        Depths = Daybreak.Sky("Depths", 0);
        Walls = [.. Enumerable.Range(0, 4).Select(static row => Daybreak.Melting($"Wall {row}", -0.26f, -0.05f - 0.05f * row))];
        // The upright faces of crystals differ little in brightness, so the gradient is steep.
        foreach (var gem in Gems)
        {
            gem.SetFloat("_Low", 0);
            gem.SetFloat("_High", 0.62f);
        }

        Fur = new(Shaders.FarSolid, "Fur");
        Belly = new(Shaders.FarSolid, "Belly");
        Rim = Daybreak.Melting("Rim", -0.9f, -0.8f);
        Paw = new(Shaders.FarSolid, "Paw");
        Day = Daybreak.Sky("Day", 0);
        (Day.Color, var high) = (Read("FFDC9C"), Read("62C0F0"));
        Day.SetColor("_TopColor", high);
        Hills = [Daybreak.Melting("Far hills", -0.3f, -0.16f), Daybreak.Melting("Hills", -0.3f, -0.16f)];
        foreach (var (hills, color) in Hills.Zip(["7CB8C0", "5CA888"]))
        {
            hills.Color = Read("FFDC9C");
            hills.SetColor("_TopColor", Read(color));
        }
    }

    /// <summary>Rock with a moving band of light.</summary>
    public Material Vein { get; }

    /// <summary>The light of the crystals in two colours (`Flash`, `Glimmer`). It flashes at each turn of the line.</summary>
    public Material Flash { get; }
    public Material Glimmer { get; }

    /// <summary>The edges of the rock, which flash at each turn of the line.</summary>
    public Material Edge { get; }

    /// <summary>The materials that flash at each turn, with their alpha at rest and the alpha that they lose in each frame.</summary>
    public IReadOnlyList<(Material Material, float AtRest, float Step)> Flashing => [(Flash, 0.24f, 0.02f), (Glimmer, 0.24f, 0.02f), (Edge, 0.16f, 0.01f)];

    /// <summary>The folds of rock in the large cut stones.</summary>
    public IReadOnlyList<Material> Agate { get; }

    /// <summary>The iris in the middle of the large cut stones, from the outer ring to the inner one.</summary>
    public IReadOnlyList<Material> Hearts { get; } =
        [Round("Heart 0", "3C1410", "7C3410"), Round("Heart 1", "7A3412", "A85414"), Round("Heart 2", "A85010", "C87C1C")];

    /// <summary>The first daylight on the floor of the cave (`Beam`), its rays (`Ray`), and the shadow of the great cat in this light (`Dusk`).</summary>
    public Material Beam { get; } = new(Shaders.Scenery, "Beam") { Color = Read("8C2C48") };
    public Material Ray { get; } = new(Shaders.Scenery, "Ray") { Color = Read("A83C4C") };
    public Material Dusk { get; } = new(Shaders.Scenery, "Dusk") { Color = Read("501A38") };

    /// <summary>The colours into which crystals split the sunlight.</summary>
    public IReadOnlyList<Material> Spectrum { get; } =
        [.. new Color[] { new(0.42f, 0.06f, 0.2f), new(0.42f, 0.2f, 0), new(0.3f, 0.34f, 0.04f), new(0, 0.34f, 0.26f), new(0.08f, 0.12f, 0.5f) }
            .Select(static (color, i) => new Material(Shaders.ParticleAdditive, $"Spectrum {i}") { Color = color })];

    /// <summary>The cut stones on the floor.</summary>
    public Material Pebble { get; } = new(Shaders.FarSolid, "Pebble");

    /// <summary>The mist at the far end of the floor.</summary>
    public Material Mist { get; }

    /// <summary>The far end of the hall (`Depths`), and its walls from far to near (`Walls`).</summary>
    public Material Depths { get; }
    public IReadOnlyList<Material> Walls { get; }

    /// <summary>The great cat's fur (`Fur`), its muzzle and the insides of its ears (`Belly`), and its paws (`Paw`).</summary>
    public Material Fur { get; }
    public Material Belly { get; }
    public Material Paw { get; }

    /// <summary>The colours of the great cat, which change with each phrase.</summary>
    public CatCoat Coat => new(Fur, Belly, Sleeve, Eye);

    /// <summary>The colours of the cat that swims in the lake.</summary>
    public CatCoat Swimmer { get; } = new(Round("Swimmer", "B8501C", "FF9440"), Round("Swimmer's muzzle", "E09868", "FFDCB0"), Round("Swimmer's stripes", "742C14", "A8461C"),
        new(Shaders.Far, "Swimmer's eyes") { Color = Read("FFD23A") });

    /// <summary>The crystals that lean together above the path.</summary>
    public Material Gate { get; } = Round("Gate", "5C98D8", "DCF6FF");

    /// <summary>The stones on which the great cat lies.</summary>
    public Material Bed { get; } = new(Shaders.FarSolid, "Bed");

    /// <summary>The shadows of the cats and the plants on the ground.</summary>
    public Material Shadow { get; } = new(Shaders.Interface, "Shadow");

    /// <summary>The closed eyes and the whiskers of the great cat.</summary>
    public Material Rim { get; }
    public Material Eye { get; } = new(Shaders.Far, "Eye");
    public Material Pupil { get; } = new(Shaders.Far, "Pupil") { Color = new(0.04f, 0.03f, 0.1f) };
    public Material Gleam { get; } = new(Shaders.Far, "Gleam") { Color = Color.White };

    /// <summary>The edge of the bubble at the nose of the great cat while it sleeps.</summary>
    public Material Breath { get; }

    /// <summary>The fur of the young cats (`Young`), and its pale parts (`Bib`).</summary>
    public Material Young { get; } = new(Shaders.FarSolid, "Young");
    public Material Bib { get; } = new(Shaders.FarSolid, "Bib");
    public Material Wool { get; } = new(Shaders.Scenery, "Wool") { Color = Read("E83C6C") };
    public Material Iris { get; } = new(Shaders.Far, "Iris");

    /// <summary>The fur of the kittens on the back of the great cat.</summary>
    public Material Rider { get; } = new(Shaders.FarSolid, "Rider");

    /// <summary>The cat that sleeps in the lake: its fur (`Ginger`, `Russet`, `Peach`), and its nose, its pads and the insides of its ears (`Rose`).</summary>
    public Material Ginger { get; } = Round("Ginger", "54201C", "94492A");
    public Material Russet { get; } = Round("Russet", "401410", "5C2018");
    public Material Peach { get; } = Round("Peach", "8C4828", "A8704C");
    public Material Rose { get; } = Round("Rose", "A04850", "A86460");

    /// <summary>The rim of bright water around the cat that sleeps in the lake.</summary>
    public Material Shallow { get; } = new(Shaders.Scenery, "Shallow") { Color = Read("3CC4B8") };

    /// <summary>The paw that reaches for the line (`Mitt`), and its arm (`Sleeve`). Bats have both materials, and the great cat's stripes have `Sleeve`.</summary>
    public Material Mitt { get; } = new(Shaders.FarSolid, "Mitt");
    public Material Sleeve { get; } = new(Shaders.FarSolid, "Sleeve");

    /// <summary>Solid crystals in two colours, whose faces are bright on the upper left side.</summary>
    public IReadOnlyList<Material> Gems { get; } = [new(Shaders.FarSolid, "Gem 0"), new(Shaders.FarSolid, "Gem 1")];

    /// <summary>The fish of the lake, and their fins.</summary>
    public Material Scales { get; } = new(Shaders.FarSolid, "Scales");
    public Material Fins { get; } = new(Shaders.FarSolid, "Fins");

    /// <summary>The jellyfish of the lake.</summary>
    public Material Bell { get; } = new(Shaders.ParticleAdditive, "Bell") { Color = new(0.62f, 0.2f, 0.42f) };
    public Material Thread { get; } = new(Shaders.ParticleAdditive, "Thread") { Color = new(0.5f, 0.26f, 0.46f) };

    /// <summary>The daylight (`Day`), the sun (`Sun`) and the hills (`Hills`) outside the cave.</summary>
    public Material Day { get; }
    public Material Sun { get; } = new(Shaders.Far, "Sun") { Color = new(1, 0.94f, 0.72f) };
    public IReadOnlyList<Material> Hills { get; }

    /// <summary>The colours of the rainbow above the meadow, from the outer band to the inner one.</summary>
    public IReadOnlyList<Material> Rainbow { get; } = [.. new[] { "F88C84", "FFB878", "FFE08C", "A4DCA0", "84C8F0", "B8A4EC" }
        .Select(static (color, band) => new Material(Shaders.Far, $"Rainbow {band}") { Color = Read(color) })];

    /// <summary>The meadow outside the cave: sunlight on the grass (`Glade`), bushes (`Leaf`), blossoming trees (`Blooms`) and their trunks (`Bark`).</summary>
    public Material Glade { get; } = new(Shaders.Scenery, "Glade") { Color = Read("78B880") };
    public Material Leaf { get; } = Round("Leaf", "2C6C5C", "7CC47C");
    public IReadOnlyList<Material> Blooms { get; } = [Round("Bloom 0", "C86C54", "FFC890"), Round("Bloom 1", "C88438", "FFD868")];
    public Material Bark { get; } = Round("Bark", "5C2C24", "9C5C3C");

    /// <summary>Faint light, such as the shafts that fall in from above.</summary>
    public Material Shaft { get; }

    /// <summary>
    /// Returns a material for the ring of light where a drop or a paw lands, in the colour of a phrase. A fading ring keeps its colour when the next
    /// phrase begins.
    /// </summary>
    public Material Ring(int phrase) => new(Shaders.ParticleAdditive, $"Ring {phrase}") { Color = FourColors.Read(Schemes[phrase - 1].Look).Accent * 0.95f };

    public IReadOnlyList<ColorSet> Phrases => [.. Schemes.Select(scheme => scheme.Rock is { } rock ? Drawn(Dress(scheme), rock) : Dress(scheme))];

    private ColorSet Dress(Scheme scheme)
    {
        var (look, set) = (FourColors.Read(scheme.Look), Dim(Look(scheme.Look, (Glimmer, scheme.Other))));
        var (far, near, fur) = (Read(scheme.Far), Read(scheme.Near), Read(scheme.Fur));
        var (pale, young) = (Color.Lerp(look.Accent, Color.White, 0.5f), Color.Lerp(Kitten, fur, 0.2f));
        set.matColors =
        [
            .. set.matColors, Moods.Paint(Depths, look.Air, Read(scheme.Depths)), Moods.Paint(Edge, look.Accent * 0.8f), Moods.Paint(Eye, look.Accent),
            .. Walls.Select((wall, row) => Moods.Paint(wall, look.Air, Color.Lerp(far, near, 0.27f * row))),
            .. Agate.Zip([look.Ground * 0.5f, look.Ground * 0.9f, Color.Lerp(look.Ground, Read(scheme.Other), 0.6f), Color.Lerp(look.Ground, near, 0.4f),
                Color.Lerp(look.Ground, look.Accent, 0.34f)], static (band, color) => Moods.Paint(band, color * 0.22f, color * 0.86f)),
            Moods.Paint(Pebble, look.Ground * 0.9f, Color.Lerp(look.Ground, far, 0.7f)),
            Coat(Young, young * 0.92f), Coat(Bib, Color.Lerp(young, pale, 0.7f) * 0.92f), Coat(Rider, young),
            Coat(Scales, Read("9454C4")), Coat(Fins, Read("F0B0DC")),
            Moods.Paint(Iris, pale),
            Moods.Paint(Fur, fur * 0.42f, Color.Lerp(fur, look.Path, 0.34f)), Moods.Paint(Belly, fur * 0.8f, Color.Lerp(fur, pale, 0.62f)),
            Moods.Paint(Mitt, fur * 0.6f, Color.Lerp(fur, pale, 0.5f) * 0.72f), Moods.Paint(Sleeve, fur * 0.3f, fur * 0.62f),
            Moods.Paint(Gems[0], Color.Lerp(far, near, 0.4f), Color.Lerp(near, look.Accent, 0.9f)),
            Moods.Paint(Gems[1], Read(scheme.Other) * 0.9f, Color.Lerp(Read(scheme.Other) * 1.6f, Color.White, 0.16f)),
            Moods.Paint(Paw, fur * 0.7f, Color.Lerp(fur, pale, 0.7f)),
            Moods.Paint(Shadow, (look.Ground * 0.25f).WithAlpha(0.85f)), Moods.Paint(Bed, Color.Lerp(look.Ground, near, 0.14f), Color.Lerp(look.Ground, near, 0.6f)),
            Moods.Paint(Rim, look.Air, Color.Lerp(fur, pale, 0.8f)),
        ];
        foreach (ref var paint in set.matColors.AsSpan())
            foreach (var (material, rest, _) in Flashing)
                if (paint.Mat == material) paint.Col = paint.Col.WithAlpha(rest);
        return set;

        // The dark sides of the small animals contain the colour of the great cat's fur.
        ColorSet.MatColor Coat(Material coat, Color color) => Moods.Paint(coat, Color.Lerp(color * 0.5f, fur * 0.5f, 0.4f), Color.Lerp(color, look.Path, 0.1f));
    }

    // Gives the rock another shader, with which the rock is no longer brighter near the line.
    private static ColorSet Drawn(ColorSet look, string shader)
    {
        foreach (ref var paint in look.matColors.AsSpan())
            if (paint.shader == Shaders.ColorPoint) paint.shader = shader;
        return look;
    }

    // Lights everything evenly from all sides, because the main light is off.
    private static ColorSet Dim(ColorSet look)
    {
        (look.gameCameraColors!.AmbientIntensity, look.gameCameraColors.AmbientColor) = (1.08f, new(0.95f, 0.97f, 1));
        return look;
    }

    // Returns the material of a solid object with these colours on its dark and on its bright side.
    private static Material Round(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Read(dark) };
        material.SetColor("_TopColor", Read(bright));
        return material;
    }

    private static Color Read(string color) => Palette.Read("#" + color);

    // `Rock` is the shader of the rock, or null if the rock is brighter near the line.
    private sealed record Scheme(string Look, string Depths, string Far, string Near, string Fur, string Other, string? Rock = null);
}
