using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the desert, and their colours through a whole day.</summary>
internal sealed class DesertPaints : Paints
{
    // The colours of the level in each phrase of the song. `Look` contains those of the air, the path, the ground and the accent. `Stars` is the brightness
    // of the stars, from 0 to 1.
    private static readonly (string Look, string Top, string Sun, string Far, string Leaf, float Stars)[] Hours =
    [
        ("FFE9C8 9A2A1E F4C078 12868C", "2E9FD0", "FFFDF0", "D88450", "2C9A80", 0),
        ("FBD9A0 8A261E E8A450 12868C", "2486BC", "FFF6D0", "C06C3C", "2C9080", 0),
        ("FF9455 43143A CE5A34 FFC46B", "6A2A72", "FFE9A0", "96344A", "2F8C80", 0.25f),
        ("5A46A4 E89A5A 2B2A68 FFD98A", "0C0E34", "F4F0FF", "232058", "2FB8A0", 0.9f),
        ("E8663A F2A04A 561C42 FFD98A", "B02E48", "FFE6A8", "2E0E28", "5A7A70", 0),
        ("8A4E88 F0A070 5A4090 FFB07A", "1A1C52", "FFD8B0", "2E2054", "5A5A98", 0.8f),
        ("F0826C 6C1632 CC6A44 18808A", "5C3484", "FFE6A8", "8C2C50", "3C7C80", 0.15f),
        ("FFF3DA A8361E F0D09A 18808A", "4FB8E4", "FFFFF4", "E2B074", "3C9A80", 0),
    ];

    public DesertPaints()
    {
        Leaf = Own("Leaf", static look => look.Accent);
        Lake = Own("Lake", static look => Color.Lerp(look.Ground, new(0.2f, 0.62f, 0.78f), 0.45f));
        Pool = new(Shaders.Unlit, "Pool");
        Sky = Daybreak.Sky("Sky", 0.16f);
        Sky.SetFloat("_Low", -0.2f);
        Sun = Daybreak.Melting("Sun", -0.27f, -0.12f);
        Halo = Daybreak.Melting("Halo", -0.27f, -0.12f);
        Layers = Own("Layers", static look => Color.Lerp(look.Ground, look.Path, 0.42f));
        Lee = Own("Lee", static look => look.Ground * 0.86f);
        Shade = Own("Shade", static look => Color.Lerp(look.Ground * 0.7f, look.Path, 0.06f));
        Crest = Own("Crest", static look => Color.Lerp(look.Ground, Color.Lerp(look.Air, Color.White, 0.25f), 0.42f));
        Slope = Own("Slope", static look => Color.Lerp(look.Ground, look.Air, 0.16f));
        Bone = Own("Bone", static look => Color.Lerp(look.Air, Color.White, 0.5f));
        Marrow = Own("Marrow", static look => Color.Lerp(look.Air, look.Ground, 0.6f) * 0.86f);
        Giant = Own("Giant", static look => Color.Lerp(look.Ground, look.Path, 0.3f) * 0.92f);
        Guard = Own("Guard", static look => Color.Lerp(look.Ground * 0.55f, look.Path, 0.3f));
        Basalt = Own("Basalt", static look => Color.Lerp(look.Ground, look.Path, 0.4f));
        Dusk = Own("Dusk", static look => look.Ground * 0.58f);
        Star = new(Shaders.Flare, "Stars") { Color = Color.Black };
        Moon = Daybreak.Melting("Moon", -0.27f, -0.12f);
        Far = Daybreak.Melting("Far dunes", -0.34f, -0.16f);
        Mist = Own("Mist", static look => look.Air, Shaders.Unlit);
        King = new(Giant, Layers, Accent, Pale, Dark);
        GuardKing = King with { Stone = Guard, Cloth = Dusk };
        Colossus = King with { Stone = Basalt };
        Dust = [Daybreak.Melting("Dust 1", -0.34f, -0.05f), Daybreak.Melting("Dust 2", -0.34f, -0.1f)];
    }

    /// <summary>The material of plants and shores (`Leaf`), and the material of the water in pools (`Pool`).</summary>
    public Material Leaf { get; }
    public Material Pool { get; }

    /// <summary>The water of the lake at night.</summary>
    public Material Lake { get; }

    public Material Layers { get; }

    /// <summary>The layers of the gorge, the lowest first. The mist covers the lowest ones.</summary>
    public IReadOnlyList<Material> Gorge { get; } = [.. Enumerable.Range(1, 4).Select(static layer => new Material(Shaders.Scenery, $"Gorge {layer}"))];

    /// <summary>The materials of the shaded side of a dune, at its foot (`Lee`) and at its crest (`Shade`).</summary>
    public Material Lee { get; }
    public Material Shade { get; }

    /// <summary>The materials of the lit side of a dune, at its crest (`Crest`) and at its foot (`Slope`).</summary>
    public Material Crest { get; }
    public Material Slope { get; }

    /// <summary>Bones (`Bone`), and their shaded sides (`Marrow`).</summary>
    public Material Bone { get; }
    public Material Marrow { get; }

    /// <summary>The stone of most of the giant kings.</summary>
    public Material Giant { get; }

    /// <summary>The stone of the giant kings who stand in front of the low sun.</summary>
    public Material Guard { get; }

    /// <summary>The stone of the colossus.</summary>
    public Material Basalt { get; }

    /// <summary>The skin of the giant king in the storm (`Storm`), and the lit edge of his leg (`Embers`).</summary>
    public Material Storm { get; } = new(Shaders.Far, "Storm") { Color = Read("3A1230") };
    public Material Embers { get; } = new(Shaders.Far, "Embers") { Color = Read("B03C40") };

    /// <summary>The coats of the camels that rest around the fires.</summary>
    public Material Coat { get; } = new(Shaders.Scenery, "Coat") { Color = Read("F0B478") };

    /// <summary>The blankets of the camels that rest around a fire.</summary>
    public Material Blanket { get; } = new(Shaders.Scenery, "Blanket") { Color = Read("B8323C") };

    /// <summary>The lamps and fires of the camp (`Candle`), and their light on the sand (`Glow`).</summary>
    public Material Candle { get; } = new(Shaders.Unlit, "Candle") { Color = Read("FFD890") };
    public Material Glow { get; } = new(Shaders.ParticleAdditive, "Glow");

    /// <summary>The long shadows of the giant kings who stand in front of the low sun.</summary>
    public Material Dusk { get; }

    public Material Sky { get; }
    public Material Sun { get; }
    public Material Halo { get; }
    public Material Moon { get; }
    public Material Star { get; }

    /// <summary>Dunes and figures on the horizon.</summary>
    public Material Far { get; }

    /// <summary>The mist at the bottom of the gorge.</summary>
    public Material Mist { get; }

    /// <summary>The kings beside the path, those with spears, and the colossus.</summary>
    public DesertKingLook King { get; }
    public DesertKingLook GuardKing { get; }
    public DesertKingLook Colossus { get; }

    /// <summary>The king who carries sun and moon.</summary>
    public DesertKingLook FarKing { get; } = new(new(Shaders.FarSolid, "Far stone"), new(Shaders.FarSolid, "Far cloth"), new(Shaders.FarSolid, "Far trim"),
        new(Shaders.FarSolid, "Far eye"), new(Shaders.FarSolid, "Far dark"));

    /// <summary>The layers of the sandstorm on the horizon, the farthest first.</summary>
    public Material[] Dust { get; }

    /// <summary>The colours of the first light, before the sun rises.</summary>
    public ColorSet Dawn => Dress("E0627A F0A060 4E2460 FFC98A", "3A2C80", "FFE0C0", "54246A", "5A70A0", 0.4f);

    /// <summary>The colours of the three steps of the sunrise. With each step, the sun lights one more layer of the gorge, from the top down.</summary>
    public IReadOnlyList<ColorSet> Sunrise =>
    [
        Dress("F99C78 7C1A38 D87A48 18808A", "A84A8C", "FFEEB8", "A83E56", "3C8484", 0, 1),
        Dress("FFB686 8A1F3C E08850 18808A", "E4688C", "FFF4C4", "BC4A58", "3C8886", 0, 2),
        Dress("FFCB94 8A1F3C EE9458 18808A", "F58E8A", "FFF8D0", "C8545A", "3C8C88", 0, 3),
    ];

    public IReadOnlyList<ColorSet> Phrases =>
    [
        .. Hours.Select((hour, i) =>
            Dress(hour.Look, hour.Top, hour.Sun, hour.Far, hour.Leaf, hour.Stars, lit: i == Hours.Length - 1 ? Gorge.Count : 0)),
    ];

    // `lit` is the number of layers of the gorge that lie in the sunlight.
    private ColorSet Dress(string look, string top, string sun, string far, string leaf, float stars, int lit = 0)
    {
        var (air, set) = (FourColors.Read(look).Air, Look(look, (Leaf, leaf)));
        set.matColors =
        [
            .. set.matColors, .. Gorge.Select(PaintGorge),
            Moods.Paint(Sky, air, Read(top)), Moods.Paint(Sun, air, Read(sun)),
            Moods.Paint(Halo, air, Color.Lerp(air, Read(sun), 0.35f)),
            Moods.Paint(Moon, air, stars > 0 ? new(0.93f, 0.94f, 1) : Read(sun)), Moods.Paint(Far, air, Read(far)),
            .. PaintFarKing(),
            .. Dust.Select((dust, i) => Moods.Paint(dust, Color.Lerp(air, Read(far), 0.2f * i), Color.Lerp(Read(top), Read(far), 0.2f + 0.3f * i))),

            Moods.Paint(Star, new(0.9f * stars, 0.92f * stars, stars)), Moods.Paint(Pool, Color.Lerp(Read(leaf), new(0.6f, 1, 0.95f), 0.4f)),
        ];
        return set;

        ColorSet.MatColor PaintGorge(Material layer, int i)
        {
            var four = FourColors.Read(look);
            var stone = i >= Gorge.Count - lit
                ? Color.Lerp(Color.Lerp(four.Ground, Read(sun), 0.09f * i), four.Path, 0.2f - 0.06f * i)
                : Color.Lerp(four.Ground, four.Path, 0.7f - 0.1f * i) * 0.8f;
            return Moods.Paint(layer, Color.Lerp(stone, four.Air, 0.7f - 0.3f * i));
        }

        // The king is dark where he stands before the sun or the moon.
        ColorSet.MatColor[] PaintFarKing()
        {
            var (dark, light, accent) = (Read(far), Read(sun), FourColors.Read(look).Accent);
            return
            [
                Moods.Paint(FarKing.Stone, dark * 0.74f, Color.Lerp(dark, light, 0.34f)), Moods.Paint(FarKing.Cloth, dark * 0.56f, Color.Lerp(dark, light, 0.12f)),
                Moods.Paint(FarKing.Trim, Color.Lerp(dark, accent, 0.5f) * 0.8f, Color.Lerp(accent, light, 0.3f)), Moods.Paint(FarKing.Eye, light, light),
                Moods.Paint(FarKing.Dark, dark * 0.36f, dark * 0.4f),
            ];
        }
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
