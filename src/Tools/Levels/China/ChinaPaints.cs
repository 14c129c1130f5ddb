using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the river town, and their colours in each phrase of the song.</summary>
internal sealed class ChinaPaints : Paints
{
    /// <summary>The colour of lantern light.</summary>
    public static readonly Color Warm = new(1, 0.62f, 0.22f, 0.5f);

    // The colours of each phrase. `Look` contains those of fog, path, ground and accent, and `Hills` those of the hills, the farthest first.
    private static readonly (string Look, string Top, string Hills, string Roof)[] Hours =
    [
        ("E08A6A E0402A 123C48 FFC04A", "3A3470", "B86A6C 7A4C66 40385A", "5E9C9C"),
        ("4CB090 E4442C 0C5246 FFC04A", "0A4048", "349078 247060 185648", "3A68A2"),
        ("9A5CA8 F8583C 402A72 FFC850", "241650", "664280 482E62 2E2048", "9078C4"),
        ("4C94C4 F86438 124C82 FFD870", "0A2850", "2E6494 1F4A74 133454", "62A8D4"),
        ("6A2430 EC9A30 2A0C16 FF6A40", "1A0610", "541C28 40141E 2C0E16", "B04A34"),
        ("FFE6B0 C8301C 6CC0A4 FFC850", "7CCCD0", "E4D0A0 B0D0B0 88C0A8", "2C7C90"),
        ("9A3E64 F0442C 26286A FFD870", "1E1448", "5A2A52 44244A 2E1C40", "7C84D4"),
        ("FFBE74 DC3C28 26346C FFE090", "5A4494", "E08C74 CC7C78 B46C7C", "90A8EC"),
    ];

    public ChinaPaints()
    {
        Roof = Own("Roof", static look => look.Ground * 2);
        Rock = Own("Rock", static look => Color.Lerp(look.Ground * 1.3f, look.Air, 0.16f));
        Walls = Own("Walls", static look => Color.Lerp(new(0.42f, 0.13f, 0.1f), look.Air, 0.12f));
        Gold = Own("Gold", static look => Color.Lerp(look.Accent, new(0.9f, 0.56f, 0.14f), 0.5f));
        Leaves = Own("Pine", static look => Color.Lerp(look.Ground, new(0.2f, 0.62f, 0.36f), 0.6f));
        Pads = Own("Pads", static look => Color.Lerp(look.Ground, new(0.16f, 0.5f, 0.3f), 0.28f));
        Wave = Own("Wave", static look => Color.Lerp(look.Ground, look.Air, 0.5f));
        Cloth = Own("Cloth", static look => look.Ground * (IsDay(look) ? 1.1f : 1.36f));
        Glint = Own("Glint", static look => look.Ground * (IsDay(look) ? 1.2f : 1.5f));
        Wood = Own("Wood", static look => Color.Lerp(new(0.24f, 0.14f, 0.12f), look.Ground, 0.3f));
        Shine = Own("Light of the way", static look => Color.Lerp(look.Air, look.Accent, 0.5f) * 0.34f, Shaders.ParticleAdditive);
        Cliff = Own("Cliff", static look => Color.Lerp(Color.Lerp(look.Ground * 1.7f, look.Air, 0.3f), new(0.6f, 0.5f, 0.46f), 0.25f));
        Fall = Own("Waterfall", static look => Color.Lerp(look.Air, Color.White, 0.45f));
        Foam = Own("Spray", static look => Color.Lerp(look.Air, Color.White, 0.75f));
        Sky = Daybreak.Sky("Sky", 0.16f);
        Golden = new(Scales, Matte("Gold rims", "FF9420"), Matte("Gold belly", "FFF0C0"), Mane, Matte("Gold tips", "FF8A2C"), Matte("Cream horns", "FFF4D8"),
            Lit("Green iris", "2FA84C"), Lit("Red tongue", "D8284A"));
        Porcelain = new(Matte("Porcelain", "F2F6FF"), Matte("Glaze", "7FB0F4"), Matte("Porcelain belly", "D4E6FF"), Matte("Cobalt", "1E4FD8"),
            Matte("Sky blue", "5AA8FF"), Scales, Lit("Amber iris", "FFB020"), Lit("Blue tongue", "2450C8"));
        Little = Golden with { Mane = Matte("White paper", "FFFFFF"), Tips = Mane };
        Hills = [Daybreak.Melting("Hills 1", -0.3f, -0.06f), Daybreak.Melting("Hills 2", -0.36f, -0.14f), Daybreak.Melting("Hills 3", -0.46f, -0.24f)];
    }

    /// <summary>The roofs, which are much lighter than the water so that the houses stand out against the river.</summary>
    public Material Roof { get; }
    public Material Rock { get; }
    public Material Cliff { get; }

    /// <summary>The water of waterfalls (`Fall`), and the spray at their foot (`Foam`).</summary>
    public Material Fall { get; }
    public Material Foam { get; }
    public Material Walls { get; }
    public Material Gold { get; }
    public Material Leaves { get; }
    public Material Wood { get; }

    public Material Pads { get; }

    /// <summary>The crests of waves, and splashes.</summary>
    public Material Wave { get; }

    /// <summary>The pattern of round waves on the river.</summary>
    public Material Cloth { get; }

    /// <summary>Strips of moonlight on the water, and the wake of boats.</summary>
    public Material Glint { get; }

    /// <summary>The light on the water that follows the line.</summary>
    public Material Shine { get; }

    /// <summary>The shadow of the great dragon.</summary>
    public Material Shadow { get; } = new(Shaders.Particle, "Shadow") { Color = new(0.02f, 0.05f, 0.1f, 0.5f) };
    public Material Sky { get; }
    public Material[] Hills { get; }

    // The following materials keep their own colour in every phrase.
    public Material Window { get; } = Lit("Window", "FFD27A");
    public Material Petals { get; } = Lit("Petals", "FF9CB4", Shaders.Diffuse);
    public Material Blossom { get; } = Lit("Blossom", "FF6C94", Shaders.Diffuse);
    public Material Bloom { get; } = Lit("Bloom", "FFC4CE", Shaders.Diffuse);
    public Material Paper { get; } = Lit("Paper", "FFA040");
    public Material Red { get; } = Lit("Red paper", "FF4A2C");
    public Material Moon { get; } = new(Shaders.Far, "Moon") { Color = Palette.Read("#FFE9B8") };
    public Material Glow { get; } = new(Shaders.ParticleAdditive, "Glow");
    public Material Scales { get; } = Lit("Scales", "FFC23C", Shaders.Diffuse);
    public Material Belly { get; } = Lit("Belly", "FFF0B8");

    /// <summary>The clothes of the rowers, which must differ from the red path and from the lanterns.</summary>
    public Material Shirts { get; } = Lit("Shirts", "1F8F96", Shaders.Diffuse);

    /// <summary>The colours of the flying paper carps, which are lit from within, so that the fog does not cover them.</summary>
    public Material FarGold { get; } = Lit("Far gold", "FFB83C", Shaders.Far);
    public Material FarRed { get; } = Lit("Far red", "F0472A", Shaders.Far);
    public Material FarCream { get; } = Lit("Far cream", "FFF0C4", Shaders.Far);

    /// <summary>The two great dragons. The golden one belongs to the dance of the song, and the porcelain one to the march.</summary>
    public DragonLook Golden { get; }
    public DragonLook Porcelain { get; }

    /// <summary>The small dragon that leads the line. Its white mane and fins stand out against the red path.</summary>
    public DragonLook Little { get; }

    public Material Pupil { get; } = Lit("Pupil", "1C1024");

    /// <summary>The eyes and teeth of animals, and the blades of oars.</summary>
    public Material Ivory { get; } = Lit("Ivory", "FFFBEA");
    public Material Mane { get; } = Lit("Mane", "F0341E", Shaders.Diffuse);

    /// <summary>Mainly sparks, such as those of rockets and firecrackers.</summary>
    public Material[] Fires { get; } = [Lit("Fire 1", "FFD060"), Lit("Fire 2", "FF6A4A"), Lit("Fire 3", "7AFFC8"), Lit("Fire 4", "FFF4D0")];

    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select(hour => Dress(hour.Look, hour.Top, hour.Hills.Split(' '), hour.Roof))];

    private static bool IsDay(FourColors look) => Contrast.Brightness(look.Ground) > 0.3f;

    private static Material Lit(string name, string color, string shader = Shaders.Unlit) => new(shader, name) { Color = Palette.Read("#" + color) };

    private static Material Matte(string name, string color) => Lit(name, color, Shaders.Diffuse);

    private ColorSet Dress(string colors, string top, string[] hills, string roof)
    {
        var air = FourColors.Read(colors).Air;
        var look = Look(colors, (Roof, roof));
        look.matColors =
        [
            .. look.matColors,
            Moods.Paint(Sky, air, Palette.Read("#" + top)),
            .. Hills.Select((row, i) => Moods.Paint(row, air, Palette.Read("#" + hills[i])))
        ];
        return look;
    }
}
