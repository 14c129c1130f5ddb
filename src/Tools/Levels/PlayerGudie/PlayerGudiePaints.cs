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
        Doodle = Own("Doodle", static look => Color.Lerp(look.Ground, Color.White, 0.5f));
        Line = Own("Line", static look => Color.Lerp(look.Air, Color.White, 0.9f), Shaders.Unlit);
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
        Hide = Own("Hide", "E8587C");
        Ivory = Own("Ivory", "FFFCF2");
        Swimmer = new(Hide, Own("Chest", "F58A9A"), Own("Snout", "FFD3C6"), Own("Blush", "FF8A9C"), Own("Gum", "B03A5C"), Ivory, Own("Nose", "3A1C3C"));
        Plan = Own("Plan", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Shallows = Own("Shallows", static look => Color.Lerp(look.Ground, look.Air, 0.3f));
        Shore = Own("Shore", static look => Color.Lerp(look.Ground, look.Air, 0.62f));
        Pencilled = Own("Pencilled", static look => Color.Lerp(look.Air, Color.White, 0.5f), Shaders.Far);
        Puff = Own("Puff", static look => Color.Lerp(look.Air, Color.White, 0.9f), Shaders.Far);
        Bow = [.. new[] { "F0604C", "FF9A3C", "FFD04F", "4FBE70", "46A0F0", "8A6CE0" }
            .Select((color, i) => Own($"Band {i + 1}", _ => Palette.Read("#" + color), Shaders.Far))];
    }

    /// <summary>The chalk outlines of the path, and of the star at the finish.</summary>
    public Material Chalk { get; }

    /// <summary>The thin outlines of most drawings that are not real.</summary>
    public Material Draft { get; }

    /// <summary>The thick outlines of the large figures.</summary>
    public Material Bold { get; }

    /// <summary>The squares that are printed on the paper.</summary>
    public Material Grid { get; }

    /// <summary>The outlines of the small drawings on the empty paper.</summary>
    public Material Doodle { get; }

    /// <summary>The chalk lines of the walrus.</summary>
    public Material Line { get; }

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

    public Material Hide { get; }
    public Material Ivory { get; }

    /// <summary>The materials of the walrus that swims on its back. Seen from above, the others would be too pale.</summary>
    public WalrusLook Swimmer { get; }

    /// <summary>The materials of the walrus, which no fog hides.</summary>
    public WalrusLook Walrus { get; } = new(Far("A02A58", "FF6C8C"), Far("C24C70", "FFA6AE"), Far("DC8C90", "FFE6DA"), Far("D85078", "FF8C9E"), Far("7C2048", "B83A60"),
        Far("B4B0D4", "FFFFFF"), Far("24102C", "5C3458"));

    /// <summary>The planned path, like a road on a map.</summary>
    public Material Plan { get; }

    /// <summary>The shallow water along a coast (`Shallows`), and its lighter part close to the shore (`Shore`).</summary>
    public Material Shallows { get; }
    public Material Shore { get; }

    /// <summary>The bands of the rainbow, from the outside (`Bow`), and the pencil lines in the sky (`Pencilled`).</summary>
    public IReadOnlyList<Material> Bow { get; }
    public Material Pencilled { get; }

    /// <summary>The clouds in the sky.</summary>
    public Material Puff { get; }

    /// <summary>The shadows on the paper.</summary>
    public Material Shade { get; } = new(Shaders.Particle, "Shade") { Color = new(0.02f, 0.2f, 0.36f, 0.34f) };

    /// <summary>The sun, the moon and the stars.</summary>
    public Material Dawn { get; } = new(Shaders.Far, "Dawn") { Color = Palette.Read("#FFE28A") };

    /// <summary>The eyes and mouths of the sun and the moon.</summary>
    public Material Lash { get; } = new(Shaders.Far, "Lash") { Color = Palette.Read("#8A3A4C") };

    /// <summary>The colours of the morning, at the beginning of scene 2.</summary>
    public ColorSet Morning => Sunlit("FFC09A EE6C20 2A58B4 FFB04A");

    /// <summary>The colours of the evening, around the finish.</summary>
    public ColorSet Evening => Sunlit("5E4CAE EE6C20 2A3590 FFB04A");

    /// <summary>The water that the beam of the lighthouse spreads, in two alternating colours (`Tide`, `Shoal`).</summary>
    public Material Tide { get; }
    public Material Shoal { get; }
    public Material Halo { get; } = new(Shaders.ParticleAdditive, "Halo") { Color = new(0.7f, 0.52f, 0.2f) };
    public Material Beam { get; } = new(Shaders.ParticleAdditive, "Beam") { Color = new(0.13f, 0.11f, 0.05f) };

    public IReadOnlyList<ColorSet> Scenes =>
    [
        Sunlit("4A86DC EE6C20 1A4A9C FFB04A"), Sunlit("5A9AE8 EE6C20 1C54AC FFB04A"),
        Sunlit("46A6CA EE6C20 13658A FFB04A", (Tide, "167490"), (Shoal, "1C8098")),
        Sunlit("C492CE E45C18 36409C FFB04A", (Meadow, "98DE62")),
        Sunlit("7FA0E8 E45C18 2450A4 FFB04A", (Meadow, "98DE62")), Sunlit("A8CCF4 EE6C20 265CAC FFB04A"),
    ];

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

    // Returns a material for distant objects, with a dark and a bright side.
    private static Material Far(string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, "Far " + bright) { Color = Palette.Read("#" + dark) };
        material.SetColor("_TopColor", Palette.Read("#" + bright));
        material.SetFloat("_Low", -0.45f);
        material.SetFloat("_High", 0.7f);
        return material;
    }

    private Material Own(string name, string color) => Own(name, _ => Palette.Read("#" + color));
}
