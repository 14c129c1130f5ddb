using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the drawing level, and their colours.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    public PlayerGudiePaints()
    {
        Chalk = Own("Chalk", static look => Color.Lerp(look.Air, Color.White, 0.88f));
        Chalk.Shader = Shaders.Wire;
        Chalk.SetFloat("_Width", 0.085f);
        Draft = Own("Draft", static look => Color.Lerp(look.Air, Color.White, 0.3f));
        Draft.Shader = Shaders.Wire;
        Draft.SetFloat("_Width", 0.055f);
        Bold = Own("Bold", static look => Color.Lerp(look.Air, Color.White, 0.7f));
        Bold.Shader = Shaders.Wire;
        Bold.SetFloat("_Width", 0.09f);
        Grid = Own("Grid", static look => Color.Lerp(look.Ground, look.Air, 0.34f));
        Wall = Own("Wall", "D2DCFA");
        Roof = Own("Roof", "F0604C");
        Leaf = Own("Leaf", "3CBE7C");
        Meadow = Own("Meadow", "8CD455");
        Stroke = Own("Stroke", "A2E26E");
        Rock = Own("Rock", "A99AF0");
        Highland = Own("Highland", "5CB45A");
        Sand = Own("Sand", "FFEBB0");
        Water = Own("Water", "4FA0E0");
        Wood = Own("Wood", "7A5A6A");
        Sun = Own("Sun", "FFC94F");
        Tide = Own("Tide", static look => look.Ground);
        Shoal = Own("Shoal", static look => Color.Lerp(look.Ground, look.Air, 0.07f));
        White = Own("White", "F4F7FF");
        Coat = Own("Coat", "252A52");
        Carrot = Own("Carrot", "FF8A2A");
        Plan = Own("Plan", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Shallows = Own("Shallows", static look => Color.Lerp(look.Ground, look.Air, 0.3f));
        Shore = Own("Shore", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Pencilled = Own("Pencilled", static look => Color.Lerp(look.Air, Color.White, 0.5f), Shaders.Far);
        Puff = Own("Puff", static look => Color.Lerp(look.Air, Color.White, 0.9f), Shaders.Far);
    }

    /// <summary>The chalk outlines of the path, and of the star at the finish.</summary>
    public Material Chalk { get; }

    /// <summary>The thin outlines of most drawings that are not real.</summary>
    public Material Draft { get; }

    /// <summary>The thick outlines of the large figures.</summary>
    public Material Bold { get; }

    /// <summary>The squares that are printed on the paper.</summary>
    public Material Grid { get; }

    public Material Wall { get; }
    public Material Roof { get; }
    public Material Leaf { get; }
    public Material Meadow { get; }

    /// <summary>The strokes with which a meadow is coloured in.</summary>
    public Material Stroke { get; }

    public Material Rock { get; }
    public Material Highland { get; }
    public Material Sand { get; }
    public Material Water { get; }
    public Material Wood { get; }
    public Material Sun { get; }
    public Material White { get; }

    /// <summary>The back and the wings of the penguin.</summary>
    public Material Coat { get; }

    public Material Carrot { get; }

    /// <summary>The planned path, like a road on a map.</summary>
    public Material Plan { get; }

    /// <summary>The shallow water along a coast (`Shallows`), and its lighter part close to the shore (`Shore`).</summary>
    public Material Shallows { get; }
    public Material Shore { get; }

    /// <summary>The pencil lines in the sky.</summary>
    public Material Pencilled { get; }

    /// <summary>The clouds in the sky.</summary>
    public Material Puff { get; }

    /// <summary>The shadows on the paper.</summary>
    public Material Shade { get; } = new(Shaders.Particle, "Shade") { Color = new(0.02f, 0.2f, 0.36f, 0.34f) };

    /// <summary>The stars and the key in the sky.</summary>
    public Material Dawn { get; } = new(Shaders.Far, "Dawn") { Color = Palette.Read("#FFE28A") };

    /// <summary>The edge of the key in the sky.</summary>
    public Material Gilt { get; } = new(Shaders.Far, "Gilt") { Color = Palette.Read("#E08A30") };

    /// <summary>The water that the beam of the lighthouse spreads, in two alternating colours (`Tide`, `Shoal`).</summary>
    public Material Tide { get; }
    public Material Shoal { get; }
    public Material Beam { get; } = new(Shaders.ParticleAdditive, "Beam") { Color = new(0.13f, 0.11f, 0.05f) };

    /// <summary>The papers, each with the bar in which it begins. Each paper has its own crayons for the islands and for what grows on them.</summary>
    public IReadOnlyList<(double Bar, ColorSet Look)> Papers =>
    [
        // Blue paper with white chalk.
        (1, Paper("4A86DC EE6C20 1A4A9C FFB04A", "A6C6F6 CDE0FF F4F8FF E2ECFF 7EA4E4")),
        // Peach paper with green crayons.
        (6, Paper("FFE0C4 2E3A92 F7A87C FFB04A", "2FA890 62C8B0 FFF0DC 148070 E88058", (Draft, "B4563C"), (Bold, "8C3A2E"), (Dark, "2A2038"))),
        // Yellow paper with blue crayons.
        (11, Paper("FFF2BE D8402C F8CC4C FFB04A", "3F86DC 7AB0F0 FFF8DC 2458B0 E89C38", (Draft, "B07A20"), (Bold, "8A5A14"), (Dark, "2A2038"))),
        // A nautical chart.
        (13.5, Paper("46A6CA EE6C20 13658A FFB04A", "F2D898 FFEBBC FFF6DC 3CBE7C E8B070")),
        // Mint paper, on which the lighthouse spreads dark water.
        (16, Paper("E2FAEC E0452E 7FDABA FFB04A", "FFF4D0 FFFFFF FFFFFF 1E9078 4FB89C",
            (Tide, "2E9C98"), (Shoal, "38A8A2"), (Draft, "2E8C7C"), (Bold, "1E6C60"), (Dark, "2A2038"))),
        // Violet paper with lilac crayons.
        (21, Paper("D8A0DC E45C18 5A36A4 FFB04A", "D4B0FA E8D0FF FFF0FF A060D8 8A60D0")),
        // Black paper with bright crayons.
        (26, Paper("2E86AC EE5C20 12183E FFB04A", "0C6060 147672 C8FFF4 38D0A0 4A50B8")),
        // All crayons.
        (31, Sunlit("FFBFA6 EE6C20 2C55B0 FFB04A")),
    ];

    // `crayons` are the colours of meadows, their strokes, beaches, leaves and rocks.
    private ColorSet Paper(string colors, string crayons, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var read = crayons.Split(' ');
        return Sunlit(colors, [(Meadow, read[0]), (Stroke, read[1]), (Sand, read[2]), (Leaf, read[3]), (Rock, read[4]), .. others]);
    }

    // Returns a look in warm sunlight. Sides in the shadow stay bright and take on the blue of the sky.
    private ColorSet Sunlit(string colors, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var look = Look(colors, others);
        look.gameCameraColors!.AmbientIntensity = 0.4f;
        look.gameCameraColors.AmbientColor = Palette.Read("#A8C0F0");
        look.gameCameraColors.LightIntensity = 0.84f;
        look.gameCameraColors.LightColor = Palette.Read("#FFF4DC");
        look.gameCameraColors.ShadowStrength = 0.78f;
        return look;
    }

    private Material Own(string name, string color) => Own(name, _ => Palette.Read("#" + color));
}
