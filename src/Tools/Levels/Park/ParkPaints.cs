using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the fair. The ground changes its colour during the day; all other inks stay the same.</summary>
internal sealed class ParkPaints : Paints
{
    private const string Red = "E3203A", Amber = "FFB400", Petrol = "173A4A";

    public ParkPaints()
    {
        Paper = Own("Paper", static look => look.Ground, Shaders.Far);
        Shade = Own("Shade", static look => Color.Lerp(look.Ground, Overprint(look.Ground), 0.5f), Shaders.Far);
        Cut = Own("Cut", static look => Color.Lerp(look.Ground, Color.White, 0.45f), Shaders.Far);
        Rim = Own("Rim", static look => look.Ground, Shaders.Far);
        Hide = Own("Hide", static look => look.Accent, Shaders.Far);
        Rail = Own("Rail", static _ => Palette.Read("#" + Amber), Shaders.Far);
        White = Own("White", static _ => Color.White, Shaders.Far);
    }

    /// <summary>The colours of the air (`Paper`), and of the floor and the distant rides (`Shade`).</summary>
    public Material Paper { get; }
    public Material Shade { get; }

    /// <summary>The colour of the cuts in the elephant (`Cut`), which is a pale tint of the air, and of the cut around him (`Rim`).</summary>
    public Material Cut { get; }
    public Material Rim { get; }

    /// <summary>The colours of the elephant (`Hide`), of the rides (`Rail`), and of the mouse (`White`).</summary>
    public Material Hide { get; }
    public Material Rail { get; }
    public Material White { get; }

    /// <summary>The looks of the day, named by the colour of the air.</summary>
    public ColorSet Sky => Print("86CDEB");
    public ColorSet Pistachio => Print("BEDC86");
    public ColorSet Rose => Print("F9B3BC");

    /// <summary>The look of the night, in which one sees only the cuts of the elephant.</summary>
    public ColorSet Night => Print(Petrol, (Cut, "FFE3A3"), (Rim, "FFE3A3"));

    // Returns the colour of an ink that is printed twice.
    private static Color Overprint(Color ink) => new(ink.R * ink.R, ink.G * ink.G, ink.B * ink.B);

    private ColorSet Print(string ground, params ReadOnlySpan<(Material, string)> others) => Look($"{ground} {Red} {ground} {Petrol}", others);
}
