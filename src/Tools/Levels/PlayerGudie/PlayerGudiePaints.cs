using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the drawing level, and their colours.</summary>
internal sealed class PlayerGudiePaints : Paints
{
    private readonly Dictionary<string, Material> crayons = [];

    public PlayerGudiePaints()
    {
        Chalk = Own("Chalk", static look => Color.Lerp(look.Air, Color.White, 0.88f));
        Chalk.Shader = Shaders.Wire;
        Chalk.SetFloat("_Width", 0.085f);
        Hatching = Own("Hatching", static look => Color.Lerp(look.Ground, Color.White, 0.14f + 0.3f * look.Ground.G));
        SkyHatching = Own("Sky hatching", static look => Color.Lerp(look.Air, Color.White, 0.12f + 0.4f * look.Air.G), Shaders.Far);
        Roof = Own("Roof", "F0604C");
        Sun = Own("Sun", "FFC94F");
        White = Own("White", "F4F7FF");
    }

    /// <summary>The chalk outlines of the path, and of the star at the finish.</summary>
    public Material Chalk { get; }

    /// <summary>The crayon strokes that cover the ground.</summary>
    public Material Hatching { get; }

    /// <summary>The crayon strokes that cover the sky.</summary>
    public Material SkyHatching { get; }

    /// <summary>The dark pencil of all outlines.</summary>
    public Material Outline => Crayon("2A2038");

    /// <summary>The paper inside an outline before the crayon colours it in.</summary>
    public Material BlankPaper => Crayon("FFFDF4");

    public Material Roof { get; }
    public Material Sun { get; }
    public Material White { get; }

    /// <summary>Returns the crayon or pencil of this colour. Neither light nor haze changes it.</summary>
    public Material Crayon(string color)
    {
        if (!crayons.TryGetValue(color, out var crayon)) crayons[color] = crayon = new(Shaders.Far, "Crayon " + color) { Color = Palette.Read("#" + color) };
        return crayon;
    }

    /// <summary>The papers, each with the bar in which it begins.</summary>
    public IReadOnlyList<(double Bar, ColorSet Look)> Papers =>
    [
        (1, Sunlit("3A7EE2 F0701E 1E50B4 FFB04A")),
        (6, Sunlit("FFD9B8 2E3A92 FFB98C FFB04A")),
        (10, Sunlit("A4ECE6 D8402C 62D0CA FFB04A")),
        (13, Sunlit("FFF0BE 2E3A92 FFDF8E FFB04A")),
        (16, Sunlit("D6F8E8 2E3A92 9CE6C8 FFB04A")),
        (21, Sunlit("8A60D8 EE5C20 5F3AAE FFB04A")),
        (26, Sunlit("26347A EE5C20 161E50 FFB04A")),
        (31, Sunlit("D6F1FF DC4416 A6DCFA FFB04A")),
    ];

    // Returns a look in warm sunlight. Sides in the shadow stay bright and take on the blue of the sky.
    private ColorSet Sunlit(string colors)
    {
        var look = Look(colors);
        look.gameCameraColors!.AmbientIntensity = 0.4f;
        look.gameCameraColors.AmbientColor = Palette.Read("#A8C0F0");
        look.gameCameraColors.LightIntensity = 0.84f;
        look.gameCameraColors.LightColor = Palette.Read("#FFF4DC");
        look.gameCameraColors.ShadowStrength = 0.78f;
        return look;
    }

    private Material Own(string name, string color) => Own(name, _ => Palette.Read("#" + color));
}
