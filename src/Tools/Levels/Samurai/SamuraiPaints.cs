using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the ink level: paper, ink, red, the grey green of old copper, and the white of the line.</summary>
internal sealed class SamuraiPaints : Paints
{
    public const string PaperColor = "F4EAD7", InkColor = "17141C", RedColor = "E3371E", CopperColor = "86B0A6";

    public Material Paper { get; } = Fixed("Paper", PaperColor);
    public Material Ink { get; } = Fixed("Ink", InkColor);
    public Material Red { get; } = Fixed("Red", RedColor);
    public Material Copper { get; } = Fixed("Copper", CopperColor);
    public Material Line { get; } = Fixed("Line", "FFFFFF");

    /// <summary>Returns the drawings on the pages, or with `isNear`, drawings that stand beside the path.</summary>
    public InkFigures Figures(bool isNear) => isNear ? new(Near(Paper), Near(Ink), Near(Red), Near(Copper)) : new(Paper, Ink, Red, Copper);

    public ColorSet BlackPath => Look($"{PaperColor} {InkColor} {PaperColor} {RedColor}");
    public ColorSet RedPath => Look($"{InkColor} {RedColor} {InkColor} {PaperColor}");
    public ColorSet GreenPath => Look($"{PaperColor} 1C5B54 {PaperColor} {RedColor}");

    private static Material Near(Material paint) => new(Shaders.Unlit, "Near " + paint.Name) { Color = paint.Color };
}
