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
    public Material[] Surfaces => [Coat, Teal, Pink, Hide, Pink, Teal, Hide];
    private Material Teal { get; } = Solid("Teal", "#0C4844", "#2C9C8C");

    /// <summary>The two colours of the parasols.</summary>
    public Material Canvas { get; } = Solid("Canvas", "#A48478", "#FFF0D8");
    public Material Cloth { get; } = Solid("Cloth", "#7C1420", "#D83A30");

    /// <summary>The two colours of the parasols in the dark.</summary>
    public Material Dusk { get; } = Solid("Dusk", "#10183C", "#40549C");
    public Material Gloom { get; } = Solid("Gloom", "#0C1230", "#2A3A78");

    public Material Curtain { get; } = Solid("Curtain", "#3C0814", "#7C1424");

    /// <summary>The painted tin of the elephant (`Hide`), its seams (`Seam`), and the inside of his ears and the soles of his feet (`Pink`).</summary>
    public Material Hide { get; } = Solid("Hide", "#2E4C74", "#8FB8CC");
    public Material Seam { get; } = Solid("Seam", "#24405F", "#D8E0D4");
    public Material Pink { get; } = Solid("Pink", "#8C3430", "#E8806A");

    /// <summary>His red coat (`Coat`) and its braids (`Braid`).</summary>
    public Material Coat { get; } = Solid("Coat", "#7C1420", "#D83A30");
    public Material Braid { get; } = Solid("Braid", "#9C5C1C", "#F4CC70");

    /// <summary>The tuba (`Brass`), its parts in the dark (`Bronze`), and the inside of its bell (`Throat`).</summary>
    public Material Brass { get; } = Solid("Brass", "#94501C", "#EDB040");
    public Material Bronze { get; } = Solid("Bronze", "#3C1418", "#8C4424");
    public Material Throat { get; } = Solid("Throat", "#2C0C14", "#4C1820");

    /// <summary>The coils on which the elephant sleeps.</summary>
    public Material Steel { get; } = Solid("Steel", "#1C2850", "#6478A4");

    /// <summary>The pipe on which the line runs.</summary>
    public Material Pipe { get; } = Solid("Pipe", "#94501C", "#EDB040");

    /// <summary>The floor below the pipe, which carries the line and is invisible.</summary>
    public Material Air { get; } = new(Shaders.Sprite, "Air") { Color = Color.White.WithAlpha(0) };

    public Material Ivory { get; } = Solid("Ivory", "#A49088", "#FFF2DC");
    public Material Ink { get; } = Solid("Ink", "#0A0614", "#1E1228");

    /// <summary>The faces of the visitors.</summary>
    public Material Skin { get; } = Solid("Skin", "#A4604C", "#FFD4AC");

    /// <summary>Returns the look of one picture from the colours of its wall in the dark and in the light.</summary>
    public ColorSet Picture(string dark, string light) => Look($"{dark} 8A4A14 {dark} {light}");

    private static Material Solid(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", Palette.Read(bright));
        return material;
    }
}
