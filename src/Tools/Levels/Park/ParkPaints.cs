using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the fair, and their colours in each phrase of the song.</summary>
internal sealed class ParkPaints : Paints
{
    // The colours of each phrase: air, path, ground and accent; top of the sky, hills, frames of the rides on the horizon, and lamps.
    private static readonly (string Look, string Top, string Hills, string Frame, string Lamp)[] Hours =
    [
        ("FFE6BE C2334C 8FD2AE D8324A", "8CD6D8", "A4D2B4", "FFF8EA", "FFF2D6"),
        ("E4F3E6 BE2E4A F6CF86 D8324A", "57BFD6", "86CDB4", "FFFFFF", "FFF2D6"),
        ("FFE6C4 B4245A 7FCDBE D8324A", "58B4DC", "8CCBC0", "FFFFFF", "FFF2D6"),
        ("FFC496 4E2276 F59C84 D8324A", "D8487C", "B8567E", "5C1C50", "FFE9A8"),
        ("9C6CE0 7A1248 B69CF0 D8324A", "6C48B4", "A05CA8", "FFF2DA", "8C4C80"),
        ("5E2C8C F2506A 241860 FFD070", "140A3C", "3E2478", "FFE6A8", "FFE08A"),
        ("A8488C F2506A 24165A FFD070", "1C0E4A", "4A2880", "FFE6A8", "7A4482"),
    ];

    public ParkPaints()
    {
        Canvas = Own("Canvas", static look => Cloth("#FFF6E4", look));
        Cherry = Own("Cherry", static look => Cloth("#D8324A", look));
        Mint = Own("Mint", static look => Cloth("#46BFA2", look));
        Brass = Own("Brass", static look => Cloth("#F0B03C", look));
        Dough = Own("Dough", static look => Cloth("#E8A85C", look));
        Glaze = Own("Glaze", static look => Cloth("#FF8CB4", look));
        Wood = Own("Wood", static look => Cloth("#8A4A30", look));
        Rim = Own("Rim", static look => Cloth("#FFC456", look), Shaders.Unlit);
        Rail = Own("Rail", static look => Cloth("#8A52C8", look));
        Neon = Own("Neon", static look => IsDark(look) ? Palette.Read("#F2606E") : Cloth("#D8324A", look), Shaders.Unlit);
        Glowing = Own("Glowing", static look => IsDark(look) ? Palette.Read("#FFE6A8") : Cloth("#FFF6E4", look), Shaders.Unlit);
        Inside = Own("Inside", static look => IsDark(look) ? Palette.Read("#FFB04A") : Palette.Read("#C87848"), Shaders.Unlit);
        Curl = Own("Curl", static look => Cloth("#2FA8C8", look));
        Rosy = Own("Rosy", static look => Cloth("#F7A0A0", look));
        Skin = Own("Skin", static look => Palette.Read(IsDark(look) ? "#F8C4A0" : "#FFE6CC"), Shaders.Unlit);
        Night = Own("Night", static _ => Palette.Read("#2A1030"));
        Icing = [.. new[] { ("#FFB8C4", "#3A2A8E"), ("#A8E4D4", "#1C4C8E"), ("#FFF4DC", "#3A50C8"), ("#C8B8F0", "#6440CC") }
            .Select((colors, i) => Own($"Icing {i + 1}", look => IsDark(look) ? Palette.Read(colors.Item2) : Cloth(colors.Item1, look)))];
        Lane = Own("Lane", static look => IsDark(look) ? Color.Lerp(look.Ground, look.Air, 0.22f) : Color.Lerp(look.Ground, Palette.Read("#FFF8E8"), 0.62f));
        Shine = Own("Shine", static look => IsDark(look) ? Color.Lerp(look.Ground, Palette.Read("#FF7A78"), 0.46f) : look.Ground);
        Shadow = Own("Shadow", static look => look.Ground * 0.8f);
        Roads = [.. RoadColors.Select((color, i) => Own($"Road {i + 1}", _ => Palette.Read(color)))];
        Surfaces = [.. new[] { "#E23E57", "#EA7A26", "#DDA014", "#34A868", "#2696BC", "#4C6FD8", "#A05CCB" }
            .Select((color, i) => Own($"Surface {i + 1}", _ => Palette.Read(color)))];
        Strips = [.. RoadColors.Select((color, i) => Own($"Strip {i + 1}", look => Strip(Palette.Read(color), look)))];
    }

    public static string[] RoadColors { get; } = ["#E23E57", "#F2873A", "#F6C83C", "#4FBF7C", "#35A8C8", "#4C6FD8", "#A05CCB"];

    public Material Canvas { get; }
    public Material Cherry { get; }
    public Material Mint { get; }
    public Material Brass { get; }
    public Material Wood { get; }

    /// <summary>The wheel through which the path leads, and the frames of rides at night.</summary>
    public Material Rim { get; }

    /// <summary>The rails of the roller coaster. The red runaway wheel stands out against them.</summary>
    public Material Rail { get; }

    /// <summary>The stripes of the runaway wheel and of the high hill, which shine at night.</summary>
    public Material Neon { get; }
    public Material Glowing { get; }

    /// <summary>The parts of stalls that lamps light up at night.</summary>
    public Material Inside { get; }

    /// <summary>The light of the stalls on the ground, at night.</summary>
    public Material Shine { get; }

    /// <summary>The lanes on the ground below the path, except between the two forks.</summary>
    public Material Lane { get; }

    /// <summary>Shadows on the ground. They are so light that the player does not take them for a path.</summary>
    public Material Shadow { get; }

    /// <summary>The colour of the road that the player chose last. The colour sets of the phrases do not change it.</summary>
    public Material Choice { get; } = new(Shaders.Scenery, "Choice") { Color = Palette.Read(RoadColors[0]) };

    /// <summary>The lamps along the path that take the colour of the chosen road.</summary>
    public Material ChosenLamp { get; } = new(Shaders.Unlit, "Chosen lamp") { Color = Palette.Read(RoadColors[0]) };

    /// <summary>The lanes between the two forks, in a lighter colour of the chosen road.</summary>
    public Material DayLane { get; } = new(Shaders.Scenery, "Day lane") { Color = ByDay(0) };

    /// <summary>
    /// For each road in order: its colour (`Roads`), the surface of its path, on which a white line stands out (`Surfaces`), and the ground along it
    /// (`Strips`).
    /// </summary>
    public Material[] Roads { get; }
    public Material[] Surfaces { get; }
    public Material[] Strips { get; }

    public Material Sky { get; } = Daybreak.Sky("Sky", 0.12f);

    /// <summary>The hills on the horizon. Their colour fades into the mist towards the lower end.</summary>
    public Material Hills { get; } = Daybreak.Melting("Hills", -0.29f, -0.12f);

    /// <summary>The frames (`Frame`) and the gondolas or riders (`Cabins`) of the rides on the horizon.</summary>
    public Material Frame { get; } = new(Shaders.Far, "Frame");
    public Material[] Cabins { get; } = [.. RoadColors.Select(static (color, i) =>
        new Material(Shaders.Far, $"Cabin {i + 1}") { Color = Palette.Read(color) })];

    /// <summary>The hair (`Curl`), the cheeks (`Rosy`) and the dark parts (`Night`) of the clown at the gate.</summary>
    public Material Curl { get; }
    public Material Rosy { get; }
    public Material Night { get; }

    /// <summary>The heads of the visitors.</summary>
    public Material Skin { get; }

    /// <summary>The dough of the doughnuts (`Dough`), and the glaze of the first one (`Glaze`).</summary>
    public Material Dough { get; }
    public Material Glaze { get; }

    /// <summary>The coloured sugar on the ground.</summary>
    public Material[] Icing { get; }

    /// <summary>The sun behind the big wheel on the horizon.</summary>
    public Material Sun { get; } = new(Shaders.Far, "Sun") { Color = Palette.Read("#FFD67A") };

    /// <summary>The moon (`Moon`), and its eyes and mouth (`Dusk`).</summary>
    public Material Moon { get; } = new(Shaders.Far, "Moon") { Color = Palette.Read("#FFF0C4") };
    public Material Dusk { get; } = new(Shaders.Far, "Dusk") { Color = Palette.Read("#3A1450") };

    public Material Lamp { get; } = new(Shaders.Unlit, "Lamp");

    /// <summary>The lights of rockets, one material for the colour of each road.</summary>
    public Material[] Fires { get; } = [.. RoadColors.Select(static (color, i) =>
        new Material(Shaders.Unlit, $"Fire {i + 1}") { Color = Color.Lerp(Palette.Read(color), Palette.Read("#FFF4D0"), 0.1f) })];

    /// <summary>The stripes of the distant runaway wheel (`FarRed`, `FarCream`), and its gondolas.</summary>
    public Material FarRed { get; } = Round("Far red", "B8284C", "F4586C");
    public Material FarCream { get; } = Round("Far cream", "F0BC8C", "FFF4D8");

    /// <summary>The bulbs of the distant wheel at night. They light up on the last note.</summary>
    public Material Bulb { get; } = new(Shaders.Far, "Bulb");
    public Material[] Globes { get; } = [.. RoadColors.Select(static (color, i) => Round($"Globe {i + 1}", (Palette.Read(color) * 0.7f).WithAlpha(1), Palette.Read(color)))];

    /// <summary>The cloth of distant balloons and rides, in two colours (`Silk`, `Stripe`).</summary>
    public Material Silk { get; } = new(Shaders.Far, "Silk") { Color = Palette.Read("#EE6A78") };
    public Material Stripe { get; } = new(Shaders.Far, "Stripe") { Color = Palette.Read("#FFF0DC") };

    /// <summary>The look on the last note of the song, which lights all lamps.</summary>
    public ColorSet Finale => Dress(Hours[^1] with { Lamp = "FFE9A8" }, isDim: false);

    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select((hour, i) => Dress(hour, isDim: i == Hours.Length - 1))];

    public static Color ColorOf(int road) => Palette.Read(RoadColors[road]);

    public static Color ByDay(int road) => Color.Lerp(ColorOf(road), Color.White, 0.4f);

    // `isDim` switches off everything that shines.
    private ColorSet Dress((string Look, string Top, string Hills, string Frame, string Lamp) hour, bool isDim)
    {
        var (look, air) = (isDim ? Look(hour.Look, (Glowing, "6E5096"), (Neon, "70306E"), (Rim, "6A4A88"), (Inside, "5E2C64"), (Shine, "2C1A60")) : Look(hour.Look),
            FourColors.Read(hour.Look).Air);
        look.matColors =
        [
            .. look.matColors, Moods.Paint(Sky, air, Read(hour.Top)), Moods.Paint(Hills, air, Read(hour.Hills)),
            Moods.Paint(Frame, Read(hour.Frame)), Moods.Paint(Lamp, Read(hour.Lamp)), Moods.Paint(Bulb, Read(hour.Lamp)),
        ];
        return look;

        static Color Read(string color) => Palette.Read("#" + color);
    }

    // Returns a material for distant bodies, from the colour of their dark side to that of the bright one.
    private static Material Round(string name, string dark, string bright) => Round(name, Palette.Read("#" + dark), Palette.Read("#" + bright));

    private static Material Round(string name, Color dark, Color bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = dark };
        material.SetColor("_TopColor", bright);
        return material;
    }

    private static bool IsDark(FourColors look) => Contrast.Brightness(look.Ground) < 0.1f;

    // At night, cloth takes on more of the air's colour.
    private static Color Cloth(string color, FourColors look) => Color.Lerp(Palette.Read(color), look.Air, IsDark(look) ? 0.1f : 0.04f);

    private static Color Strip(Color road, FourColors look) => IsDark(look) ? look.Ground : Color.Lerp(road, Color.White, 0.36f);
}
