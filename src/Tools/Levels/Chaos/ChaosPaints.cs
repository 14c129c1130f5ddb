using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the room, and their colours in each phrase of the song.</summary>
internal sealed class ChaosPaints : Paints
{
    public ChaosPaints()
    {
        Far = Own("Far", static look => Color.Lerp(look.Air, Color.White, 0.16f));
        Key = Own("Key", static look => Color.Lerp(look.Air, Color.White, 0.3f));
        Lit = Own("Lit", static look => Color.Lerp(look.Ground, look.Air, 0.7f) * 1.2f);
        Struck = Own("Struck", static look => Color.Lerp(look.Accent, Color.White, 0.4f));
        Face = Own("Face", static look => Color.Lerp(look.Air, Color.White, 0.8f));
        Numeral = Own("Numeral", static look => look.Ground * 0.7f);
        Brass = Own("Brass", static look => Color.Lerp(look.Accent * 0.8f, look.Ground, 0.25f));
        Gold = Own("Gold", static look => Color.Lerp(look.Accent, Color.White, 0.16f));
        Steel = Own("Steel", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Pillar = Own("Pillar", static look => Color.Lerp(look.Path * 0.7f, look.Ground, 0.4f));
        Glow = Own("Glow", static look => Color.Lerp(look.Ground, look.Path, 0.34f));
        Quiet = Plain("Quiet", static look => Color.Lerp(look.Air, look.Ground, 0.2f));
        Ray = Daybreak.Sky("Ray", 0.08f);
        Wood = Plain("Wood", static look => Color.Lerp(look.Path * 0.6f, look.Ground, 0.2f));
        Oak = Own("Oak", static look => Color.Lerp(look.Path * 0.72f, look.Ground, 0.14f));
        Rim = Plain("Rim", static look => Color.Lerp(look.Path * 0.6f, look.Ground, 0.2f));
        Cog = Plain("Cog", static look => Color.Lerp(look.Air, look.Ground, 0.5f));
        Dial = Plain("Dial", static look => Color.Lerp(look.Air, Color.White, 0.78f));
        Ink = Plain("Ink", static look => look.Ground * 0.7f);
        Glass = Plain("Glass", static look => Color.Lerp(look.Accent, Color.White, 0.3f));
        Wall = Daybreak.Sky("Wall", 0.08f);
        Stripe = Daybreak.Sky("Stripe", 0.08f);
    }

    public Material Far { get; }

    /// <summary>The colour that a small cube takes for a moment at each of its notes.</summary>
    public Material Key { get; }

    /// <summary>The lit faces of cubes.</summary>
    public Material Lit { get; }

    /// <summary>The colour in which the top of a large cube with a clock numeral lights up when the cube hops.</summary>
    public Material Struck { get; }

    /// <summary>Parts of the clocks on the ground, such as their faces.</summary>
    public Material Face { get; }
    public Material Numeral { get; }
    public Material Brass { get; }
    public Material Gold { get; }

    /// <summary>The pillars below the path where it climbs.</summary>
    public Material Pillar { get; }

    /// <summary>Wheels below the path.</summary>
    public Material Steel { get; }
    public Material Glow { get; }

    /// <summary>The large cogs behind the clock on the wall.</summary>
    public Material Quiet { get; }

    /// <summary>The lights that circle around the instruments.</summary>
    public Material Spark { get; } = new(Shaders.ParticleAdditive, "Spark");

    public Material Shadow { get; } = new(Shaders.Particle, "Shadow") { Color = new(0.1f, 0.05f, 0.2f, 0.18f) };

    /// <summary>The rays behind the clock case at the end.</summary>
    public Material Ray { get; }

    /// <summary>The wood of the furniture and the clock case.</summary>
    public Material Oak { get; }
    public Material Wood { get; }
    public Material Rim { get; }
    public Material Cog { get; }
    public Material Dial { get; }
    public Material Ink { get; }
    public Material Glass { get; }
    public Material Wall { get; }

    /// <summary>The heap of cubes at the far end of the floor, in two colours.</summary>
    public IReadOnlyList<Material> Heap { get; } = [new(Shaders.FarSolid, "Heap 0"), new(Shaders.FarSolid, "Heap 1")];

    /// <summary>The materials of the clocks with a face.</summary>
    public ClockPaints Clock { get; } = new(static name => new(Shaders.FarSolid, name));

    /// <summary>The stripes of the wallpaper.</summary>
    public Material Stripe { get; }

    // The colours of each phrase.
    public IReadOnlyList<ColorSet> Phrases => [.. Looks().Select(Paper)];

    /// <summary>The colours of the second phrase from bar 9 on.</summary>
    public ColorSet Violet => Paper(Look("8468B4 FF6630 46307C FFB060", (Brass, "4A2A5C"), (Rise, "3E2A70"), (Gold, "FFD29A")));
    public ColorSet Amber => Paper(Look("F8BC6C EE4668 264A80 FFE0A0", (Rise, "3C649E"), (Deep, "2E5288"), (Brass, "FFB468"), (Face, "2F5C98"), (Numeral, "FFE8D0")));

    /// <summary>The colours of the night in which the pieces of a great clock on the ground move back to their places.</summary>
    public ColorSet Night => Paper(Look("6A3A8E F0502E 1E1850 FFD08A", (Rise, "40348C"), (Face, "4838A4"), (Numeral, "FFF0DC"), (Brass, "FFB468")));

    /// <summary>The colours shortly before the room bursts.</summary>
    public ColorSet Alarm => Paper(Look("C04A6A FFA23C 5C1C42 FFC070", (Rise, "8C3860")));

    private IEnumerable<ColorSet> Looks() =>
    [
        Look("2A8A90 FF9038 125C64 FFB060"),
        Look("48AE90 FF8A34 1C7260 FFB060"),
        Look("2A6C9C FF8A30 123E66 FFB060", (Brass, "A8683A"), (Lit, "5AA0CC"), (Rise, "2E6CA2"), (Steel, "5696C4")),
        Look("1E5484 FF8A30 143A62 FFB060", (Lit, "4684B4"), (Rise, "1E4C7C")),
        Look("FFDCA0 0B5566 DC7430 1C9AA0", (Rise, "EA8A44"), (Deep, "A24C64"), (Wood, "F6D29C"), (Oak, "F6D29C"), (Brass, "F6B23C"), (Gold, "F8C468"), (Numeral, "8A3A4E")),
        Look("FFC88C 0A4A5E D2622C 18909C", (Rise, "E47C3C"), (Deep, "A04C66"), (Wood, "F4CC94"), (Oak, "F4CC94"), (Brass, "F6B23C"), (Gold, "F8C468"), (Numeral, "7E324A")),
        Look("F5907C FF5468 3A3480 FFD08A", (Rise, "5848A0"), (Face, "5442A8"), (Numeral, "FFE8D0"), (Lit, "7260C0")),
        Look("FFDDA0 FF7A38 1A6068 FFC860", (Rise, "2A7A80"), (Brass, "F0AC44")),
    ];

    // Adds the colours of the heap of cubes, the wall, its stripes and the rays.
    private ColorSet Paper(ColorSet look)
    {
        var air = look.gameCameraColors!.FogColor;
        var ground = ColorOf(Ground);
        look.matColors =
        [
            .. look.matColors,
            .. Heap.Select((heap, i) => Moods.Paint(heap, Color.Lerp(ground, air, 0.16f + 0.08f * i), Color.Lerp(ground, air, 0.42f + 0.12f * i))),
            Moods.Paint(Wall, air, Color.Lerp(air, Color.White, 0.25f)),
            Moods.Paint(Ray, Color.Lerp(air, Color.White, 0.4f), Color.Lerp(air, Color.White, 0.65f)),
            Moods.Paint(Stripe, Color.Lerp(air, Color.White, 0.08f), Color.Lerp(air, Color.White, 0.38f)),
            .. Clock.Colors(air, ground, ColorOf(Rim), ColorOf(Accent)),
        ];
        return look;

        Color ColorOf(Material paint) => look.matColors.First(color => color.Mat == paint).Col;
    }

    // Creates an unlit material that the fog does not cover.
    private Material Plain(string name, Func<FourColors, Color> follow)
    {
        var material = Own(name, follow);
        material.Shader = Shaders.Far;
        return material;
    }
}
