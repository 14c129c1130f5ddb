using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the fair, and their colours in each picture. The elephant keeps his colours.</summary>
internal sealed class ParkPaints : Paints
{
    public ParkPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Surfaces = [.. RoadColors.Select((color, i) => Own($"Surface {i + 1}", _ => Palette.Read(color)))];
    }

    public static string[] RoadColors { get; } = ["#E23E57", "#EA7A26", "#C98A0C", "#34A868", "#2696BC", "#4C6FD8", "#A05CCB"];

    /// <summary>The paper behind the objects of a picture.</summary>
    public Material Page { get; }

    /// <summary>The surface of each road in order.</summary>
    public Material[] Surfaces { get; }

    /// <summary>The two colours of the parasols.</summary>
    public Material Canvas { get; } = new(Shaders.FarSolid, "Canvas");
    public Material Cloth { get; } = new(Shaders.FarSolid, "Cloth");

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

    /// <summary>Returns the colours of one picture.</summary>
    /// <param name="colors">The colours of the page, of the path, and of the two kinds of stripes of the parasols.</param>
    public ColorSet Picture(string colors)
    {
        var parts = colors.Split(' ');
        var (page, path, cloth, canvas) = (parts[0], parts[1], parts[2], parts[3]);
        var look = Look($"{page} {path} {page} {cloth}");
        look.matColors = [.. look.matColors, Shade(Cloth, cloth), Shade(Canvas, canvas)];
        return look;

        // The dark sides take on some of the path's colour.
        ColorSet.MatColor Shade(Material material, string color) =>
            Moods.Paint(material, Color.Lerp(Palette.Read("#" + color), Palette.Read("#" + path), 0.32f), Palette.Read("#" + color));
    }

    private static Material Solid(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", Palette.Read(bright));
        return material;
    }
}
