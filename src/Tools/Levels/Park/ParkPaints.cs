using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the fair, and their colours in each picture. The elephant keeps his colours.</summary>
internal sealed class ParkPaints : Paints
{
    // The colours of all roads in order.
    private static readonly string[] RoadColors = ["#4C6FD8", "#2696BC", "#34A868", "#C98A0C", "#A05CCB", "#D83A6A", "#2696BC"];

    public ParkPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Surfaces = [.. RoadColors.Select((color, i) => Own($"Surface {i + 1}", _ => Palette.Read(color)))];
    }

    /// <summary>The paper behind the objects of a picture.</summary>
    public Material Page { get; }

    /// <summary>The surface of each road in order.</summary>
    public Material[] Surfaces { get; }

    /// <summary>The two colours of the parasols.</summary>
    public Material Canvas { get; } = Solid("Canvas", "#C4AEC6", "#FFF8EA");
    public Material Cloth { get; } = Solid("Cloth", "#A01C50", "#F2384E");

    /// <summary>The two colours of the parasols at night.</summary>
    public Material Dusk { get; } = Solid("Dusk", "#1E1258", "#4630A8");
    public Material Gloom { get; } = Solid("Gloom", "#180E4C", "#38248C");

    /// <summary>The skin of the elephant (`Hide`), and the inside of his ears and the soles of his feet (`Pink`).</summary>
    public Material Hide { get; } = Solid("Hide", "#2B4FB0", "#86B4FF");
    public Material Pink { get; } = Solid("Pink", "#D0668E", "#FFB9C8");

    /// <summary>The tuba (`Brass`), and the inside of its bell (`Throat`).</summary>
    public Material Brass { get; } = Solid("Brass", "#C86A14", "#FFDC5C");
    public Material Throat { get; } = Solid("Throat", "#4A1430", "#7C2A2C");

    public Material Ivory { get; } = Solid("Ivory", "#D8CCE0", "#FFFFFF");
    public Material Ink { get; } = Solid("Ink", "#1E1038", "#2C1A4C");

    /// <summary>The faces of the visitors.</summary>
    public Material Skin { get; } = Solid("Skin", "#D88C74", "#FFE0C4");

    /// <summary>Returns the look of one picture from the colours of its page and its path.</summary>
    public ColorSet Picture(string page, string path) => Look($"{page} {path} {page} F2384E");

    private static Material Solid(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", Palette.Read(bright));
        return material;
    }
}
