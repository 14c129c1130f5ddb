using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the comic. The clock is violet, and everything that sounds is red.</summary>
internal sealed class ChaosPaints : Paints
{
    private const string Black = "170E30", Paper = "FFF4DE", Green = "B4E83A", Lilac = "BBA4FF", Violet = "6B3FE0", Crimson = "FF4A42";

    public ChaosPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        Dots = Own("Dots", static look => Color.Lerp(look.Air, Contrast.Brightness(look.Air) < 0.05f ? Palette.Read("#" + Violet) : look.Air * 0.6f, 0.3f), Shaders.Far);
    }

    /// <summary>The colour of the page, and of the dots that shade it.</summary>
    public Material Page { get; }
    public Material Dots { get; }

    public Material Ink { get; } = Fixed("Ink", Black);
    public Material Ivory { get; } = Fixed("Ivory", Paper);
    public Material Wood { get; } = Fixed("Wood", Violet);
    public Material WoodShade { get; } = Fixed("Shaded wood", "5430BE");
    public Material Lime { get; } = Fixed("Lime", Green);
    public Material PaleWood { get; } = Fixed("Pale wood", Lilac);

    /// <summary>The notes, the nose and the tongue.</summary>
    public Material Red { get; } = Fixed("Red", Crimson);
    public Material Throat { get; } = Fixed("Throat", "B31F4B");

    public ColorSet OnLime => Print(Green, Black);
    public ColorSet OnLilac => Print(Lilac, Black);
    public ColorSet OnIvory => Print(Paper, Black);
    public ColorSet OnWood => Print(Violet, Black);
    public ColorSet OnThroat => Print("B31F4B", Black);
    public ColorSet OnInk => Print(Black, Violet);

    /// <summary>A light and a dark page with a red path, which can cross ink.</summary>
    public ColorSet RedOnIvory => Print(Paper, "F0322E");
    public ColorSet RedOnInk => Print(Black, "F0322E");

    // The ground has the colour of the air, so that no horizon is visible.
    private ColorSet Print(string page, string path) => Look($"{page} {path} {page} {Crimson}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read("#" + color) };
}
