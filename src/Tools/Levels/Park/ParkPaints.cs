using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the theatre. The walls change their colours with each picture. All other objects are of painted metal or cloth.</summary>
internal sealed class ParkPaints : Paints
{
    public ParkPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Pool = Own("Pool", static look => look.Accent, Shaders.Far);
        Dim = Own("Dim", static look => Color.Lerp(look.Ground, look.Accent, 0.45f), Shaders.Far);
    }

    /// <summary>
    /// The dark wall (`Page`), the part of it in the spotlight (`Pool`), and the soft edge of the spotlight (`Dim`). Shadows are as dark as the wall.
    /// </summary>
    public Material Page { get; }
    public Material Pool { get; }
    public Material Dim { get; }

    /// <summary>The enamel of the side roads in order.</summary>
    public Material[] Surfaces { get; } =
    [
        Solid("Blue", "#101C5C", "#4C7CF0", 0.4f), Solid("Teal", "#06343C", "#26A6B4", 0.4f), Solid("Green", "#083C1C", "#3CB468", 0.4f),
        Solid("Violet", "#2C0E50", "#9C5CE0", 0.4f), Solid("Pink", "#4C0828", "#E84C84", 0.4f), Solid("Turquoise", "#06343C", "#26A6B4", 0.4f),
        Solid("Leaf", "#083C1C", "#3CB468", 0.4f),
    ];

    /// <summary>The two colours of the parasols.</summary>
    public Material Canvas { get; } = Solid("Canvas", "#8C6A80", "#FFF2DC");
    public Material Cloth { get; } = Solid("Cloth", "#5C0A24", "#E8283C");

    /// <summary>The two colours of the parasols in the dark.</summary>
    public Material Dusk { get; } = Solid("Dusk", "#16081C", "#5A1C3C");
    public Material Gloom { get; } = Solid("Gloom", "#10061A", "#3E1236");

    public Material Curtain { get; } = Solid("Curtain", "#1C0410", "#7A1024");

    /// <summary>The painted tin of the elephant (`Hide`), its seams (`Seam`), and the inside of his ears and the soles of his feet (`Pink`).</summary>
    public Material Hide { get; } = Solid("Hide", "#14245C", "#7FB2F4", 0.55f);
    public Material Seam { get; } = Solid("Seam", "#0C1238", "#C4D4EC", 0.6f);
    public Material Pink { get; } = Solid("Pink", "#7C1830", "#F26A5C", 0.3f);

    /// <summary>His red coat (`Coat`) and its braids (`Braid`).</summary>
    public Material Coat { get; } = Solid("Coat", "#4C0418", "#E42C34", 0.5f);
    public Material Braid { get; } = Solid("Braid", "#5C2C08", "#FFD468", 0.5f);

    /// <summary>The tuba (`Brass`), its parts in the dark (`Bronze`), and the inside of its bell (`Throat`).</summary>
    public Material Brass { get; } = Solid("Brass", "#4C1C08", "#F2AC30", 0.6f);
    public Material Bronze { get; } = Solid("Bronze", "#1C0810", "#7C3418", 0.3f);
    public Material Throat { get; } = Solid("Throat", "#12040C", "#3C1018");

    /// <summary>The coils on which the elephant sleeps.</summary>
    public Material Steel { get; } = Solid("Steel", "#0C0E24", "#8C98C4", 0.1f);

    /// <summary>The pipe on which the line runs.</summary>
    public Material Pipe { get; } = Solid("Pipe", "#5C2408", "#E0901C", 0.4f);

    /// <summary>The floor below the pipe, which carries the line and is invisible.</summary>
    public Material Air { get; } = new(Shaders.Sprite, "Air") { Color = Color.White.WithAlpha(0) };

    public Material Ivory { get; } = Solid("Ivory", "#8C7C90", "#FFF6E6", 0.3f);
    public Material Ink { get; } = Solid("Ink", "#0A0614", "#1E1228");

    /// <summary>The faces of the visitors.</summary>
    public Material Skin { get; } = Solid("Skin", "#7C3C34", "#FFD4AC");

    /// <summary>Returns the look of one picture from the colours of its wall in the dark and in the light.</summary>
    public ColorSet Picture(string dark, string light) => Look($"{dark} 8A4A14 {dark} {light}");

    private static Material Solid(string name, string dark, string bright, float shine = 0)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", Palette.Read(bright));
        material.SetFloat("_Shine", shine);
        return material;
    }
}
