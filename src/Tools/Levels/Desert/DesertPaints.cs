using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Bone, rust and ink: the colours of one whole day, and of the sky above it.</summary>
internal sealed class DesertPaints : Paints
{
    // Air, path, ground and accent; then the top of the sky, sun, far dunes, what grows, and how bright the stars are.
    private static readonly (string Look, string Top, string Sun, string Far, string Leaf, float Stars)[] Hours =
    [
        ("F8E8CC A83A1E EBCB94 1E8C8C", "4FB4D4", "FFFDF0", "DDAA6C", "3C9A80", 0),
        ("F6D8A0 96301E E2AC60 1E8C8C", "3594C0", "FFF6D0", "CC8848", "3C9080", 0),
        ("FF9455 43143A CE5A34 FFC46B", "6A2A72", "FFE9A0", "96344A", "2F8C80", 0.25f),
        ("5A46A4 E89A5A 2B2A68 FFD98A", "0C0E34", "F4F0FF", "232058", "2FB8A0", 0.9f),
        ("B0744C D8905A 40263C FFD98A", "5A3440", "F4F0FF", "6A4038", "5A7A70", 0),
        ("8A4E88 F0A070 3A2A62 FFB07A", "1A1C52", "FFD8B0", "2E2054", "5A5A98", 0.8f),
        ("FFCB94 8A1F3C EE9458 18808A", "F0708A", "FFF8D0", "C8545A", "3C8C88", 0),
        ("FFF3DA A8361E F0D09A 18808A", "4FB8E4", "FFFFF4", "E2B074", "3C9A80", 0),
    ];

    public DesertPaints()
    {
        Leaf = Own("Leaf", static look => look.Accent);
        Pool = new(Shaders.Unlit, "Pool");
        Sky = Daybreak.Sky("Sky", 0.16f);
        Sky.SetFloat("_Low", -0.2f);
        Sun = Daybreak.Melting("Sun", -0.27f, -0.12f);
        Star = new(Shaders.Flare, "Stars") { Color = Color.Black };
        Moon = Daybreak.Melting("Moon", -0.27f, -0.12f);
        Far = Daybreak.Melting("Far dunes", -0.34f, -0.16f);
    }

    /// <summary>What is green, where something grows.</summary>
    public Material Leaf { get; }
    public Material Pool { get; }

    public Material Sky { get; }
    public Material Sun { get; }
    public Material Moon { get; }
    public Material Star { get; }

    /// <summary>Dunes on the horizon and whoever walks over them.</summary>
    public Material Far { get; }

    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select(hour => Dress(hour.Look, hour.Top, hour.Sun, hour.Far, hour.Leaf, hour.Stars))];

    private ColorSet Dress(string look, string top, string sun, string far, string leaf, float stars)
    {
        var (air, set) = (FourColors.Read(look).Air, Look(look, (Leaf, leaf)));
        set.matColors =
        [
            .. set.matColors, Moods.Paint(Sky, air, Read(top)), Moods.Paint(Sun, air, Read(sun)), Moods.Paint(Moon, air, new(0.93f, 0.94f, 1)), Moods.Paint(Far,
                air, Read(far)),
            Moods.Paint(Star, new(0.9f * stars, 0.92f * stars, stars)), Moods.Paint(Pool, Color.Lerp(Read(leaf), new(0.6f, 1, 0.95f), 0.4f)),
        ];
        return set;
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
