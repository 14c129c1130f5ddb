using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the board game level, and their colours.</summary>
internal sealed class TheWarPaints : Paints
{
    public TheWarPaints()
    {
        Ivory = Own("Ivory", static look => Color.Lerp(look.Ground, Color.White, 0.8f));
        Slate = Own("Slate", static look => Color.Lerp(look.Ground, Color.Black, 0.45f));
        Plan = Own("Plan", static look => Color.Lerp(look.Ground, Color.White, 0.6f));
        Move = Own("Move", "2C6FC4");
        Snake = Own("Snake", "2E9E8C");
        Spots = Own("Spots", "F2944A");
        Gold = Own("Gold", "FFC41E");
        Shine = Own("Shine", "FFE47A");
        Ink = Own("Ink", "3A2408");
        White = Own("White", "FFFFFF");
        Felt = Own("Felt", "1E4C44");
        Quilt = Own("Quilt", "2A6258");
        Brass = Own("Brass", "D09A50");
        Skin = Own("Skin", "F2C6A4");
        Palm = Own("Palm", "F0AE84", Shaders.Far);
        Cuff = Own("Cuff", "2C6FC4", Shaders.Far);
        Table = Own("Table", "3A221C");
        Wood = Own("Wood", "A8683C");
        Crack = Own("Crack", static look => look.Ground * 0.3f);
        Puddle = Own("Puddle", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Coffee = Own("Coffee", "5A3018");
        Moon = Own("Moon", static look => Color.Lerp(look.Air, Color.White, 0.6f), Shaders.Far);
        Funnel = Own("Funnel", static look => Color.Lerp(look.Air, Color.White, 0.42f), Shaders.Far);
        Dust = Own("Dust", static look => Color.Lerp(look.Air, Color.White, 0.24f), Shaders.Far);
        Ray = Own("Ray", static look => Color.Lerp(look.Air, Color.White, 0.3f), Shaders.Far);
        Cloud = Daybreak.Melting("Cloud", -0.2f, 0.1f);
        Sky = Daybreak.Sky("Sky", 0.02f);
        Giant = Daybreak.Melting("Giant", -0.29f, -0.14f);
        Foe = Daybreak.Melting("Foe", -0.29f, -0.14f);
        Glove = Daybreak.Melting("Glove", -0.29f, -0.14f);
    }

    /// <summary>The chess pieces (`Ivory`, `Slate`). Red pieces use the accent colour.</summary>
    public Material Ivory { get; }
    public Material Slate { get; }

    /// <summary>Signs on the boards, for example the cyclone (`Plan`) and the arrows that show moves (`Move`).</summary>
    public Material Plan { get; }
    public Material Move { get; }

    /// <summary>The snakes of a board game (`Snake`, `Spots`), and the hands of the players (`Skin`).</summary>
    public Material Snake { get; }
    public Material Spots { get; }
    public Material Skin { get; }

    /// <summary>The hand that crowns the pawn (`Palm`), and its sleeve (`Cuff`).</summary>
    public Material Palm { get; }
    public Material Cuff { get; }

    /// <summary>The table under the boards (`Table`), the wood of their frames (`Wood`), and coffee (`Coffee`).</summary>
    public Material Table { get; }
    public Material Wood { get; }
    public Material Coffee { get; }

    /// <summary>The golden pawn (`Gold`, `Shine`), the whites of its eyes (`White`), and its pupils (`Ink`).</summary>
    public Material Gold { get; }
    public Material Shine { get; }
    public Material White { get; }
    public Material Ink { get; }

    /// <summary>The lining of the box (`Felt`) with its pattern (`Quilt`), and the edges of the box (`Brass`).</summary>
    public Material Felt { get; }
    public Material Quilt { get; }
    public Material Brass { get; }

    /// <summary>Sunlight that falls through a window onto the board.</summary>
    public Material Daylight { get; } = new(Shaders.Particle, "Daylight") { Color = new(1, 0.97f, 0.8f, 0.42f) };

    /// <summary>Shadows on the table, for example of counters, a cup or a hand.</summary>
    public Material Shadow { get; } = new(Shaders.Particle, "Shadow") { Color = new(0.08f, 0.06f, 0.16f, 0.42f) };

    /// <summary>The long shadows at sunset.</summary>
    public Material Dusk { get; } = new(Shaders.Particle, "Dusk") { Color = new(0.34f, 0.1f, 0.2f, 0.3f) };

    /// <summary>The moon (`Moon`) with its rays (`Ray`), and the whirlwind (`Funnel`, `Dust`).</summary>
    public Material Moon { get; }
    public Material Ray { get; }
    public Material Funnel { get; }
    public Material Dust { get; }
    public Material Flash { get; } = new(Shaders.Far, "Flash") { Color = Palette.Read("#FFF6E0") };

    /// <summary>The glow of lightning and of fire.</summary>
    public Material Glare { get; } = new(Shaders.ParticleAdditive, "Glare");

    /// <summary>Cracks in the board (`Crack`), and puddles of rain (`Puddle`).</summary>
    public Material Crack { get; }
    public Material Puddle { get; }

    /// <summary>The sky (`Sky`, `Cloud`), the giant pieces that play there (`Giant`, `Foe`), and the hand that moves them (`Glove`).</summary>
    public Material Sky { get; }
    public Material Cloud { get; }
    public Material Giant { get; }
    public Material Foe { get; }
    public Material Glove { get; }

    public ColorSet Calm => Dress("D8C8A8 A02026 F4E8CC B02A2A", "8CA0B0", (Rise, "D8C4A0"), (Ivory, "FFFBF0"), (Slate, "4A5260"));
    public ColorSet Field => Dress("D8DCC0 A01C2C A9C27E C8343A", "8CA0B0", (Rise, "5F9150"), (Plan, "FFF8DC"), (Ivory, "FFFBF0"), (Slate, "3C4A44"));
    public ColorSet Evening => Dress("D8B8E0 9C1838 DCD0F0 D83048", "5C4CA8", (Rise, "A890D4"), (Ivory, "FFFBF4"), (Slate, "3A2C60"));
    public ColorSet Forecast => Dress("F0B070 8A1C2C F4C880 C02C2C", "8CA0B0", (Rise, "E09C50"), (Ivory, "FFF6E4"), (Slate, "4A3240"));
    public ColorSet Front => Dress("4C9CB4 8A1C34 A0DCDC D8344C", "8CA0B0", (Rise, "5CAEBE"), (Ivory, "FFFFF4"), (Slate, "1E4858"));
    public ColorSet Squall => Dress("1A4260 FF7058 2E6884 FF5A44", "1C2438", (Rise, "1A4460"), (Plan, "D8F4F4"), (Ivory, "FFFFF4"), (Slate, "0E2836"));
    public ColorSet Storm => Dress("4A5C7C FF6A50 50628A FF5A44", "1C2438", (Rise, "2C364E"), (Ivory, "E8E4D8"), (Slate, "20283A"));
    public ColorSet Eye => Dress("F4BCA4 9C1838 E4C4C0 D42C40", "8C5A84", (Rise, "B98894"), (Ivory, "FFF8F0"), (Slate, "4A2C48"));
    public ColorSet Gale => Dress("3A6470 FF7058 3A6E7C FF5A44", "0E242C", (Rise, "20404A"), (Ivory, "E8F0E8"), (Slate, "14262C"));
    public ColorSet Silence => Dress("26304A E0503E 38466E FF4A4A", "0C0E1A", (Rise, "20263A"), (Ivory, "B8B8BC"), (Slate, "7480AC"), (Moon, "F4F0DC"));
    public ColorSet Battle => Dress("8C3C5C FF7A54 6C3E7C FF5040", "241430", (Rise, "32203E"), (Ivory, "F0E0D4"), (Slate, "1C1024"), (Moon, "FFC49A"));
    public ColorSet Clash => Dress("6C6890 FF7A54 2E5A80 FF5040", "1C2440", (Rise, "1C3A58"), (Ivory, "F4ECE0"), (Slate, "101C2E"), (Moon, "FFC49A"));
    public ColorSet Mate => Dress("E87848 FF7A3C 943048 FF5040", "58183C", (Rise, "48182E"), (Ivory, "FFF0DC"), (Slate, "280C1C"), (Moon, "FFD27A"));
    public ColorSet Peace => Dress("FFC46C F04C2C 5C4C84 FF5A40", "C8506C", (Rise, "3A2E5C"), (Ivory, "FFF0DC"), (Slate, "241A3C"), (Moon, "FFF4CC"));

    private Material Own(string name, string color, string shader = Shaders.Scenery) => Own(name, _ => Palette.Read("#" + color), shader);

    private ColorSet Dress(string colors, string top, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var look = FourColors.Read(colors);
        var set = Look(colors, others);
        var high = Palette.Read("#" + top);
        set.matColors =
        [
            .. set.matColors, Moods.Paint(Sky, look.Air, high), Moods.Paint(Cloud, Color.Lerp(high, look.Air, 0.5f), high * 0.8f),
            Moods.Paint(Giant, look.Air, high * 0.5f), Moods.Paint(Foe, look.Air, look.Accent * 0.8f),
            Moods.Paint(Glove, look.Air, Color.Lerp(look.Air, Color.White, 0.72f)),
        ];
        return set;
    }
}
