using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the fair. The air changes its colour during the day. Only the path, which is a strip of tickets, is yellow.</summary>
internal sealed class ParkPaints : Paints
{
    private const string Yellow = "F2A100", Petrol = "173A4A";

    public ParkPaints()
    {
        Paper = Own("Paper", static look => look.Air, Shaders.Far);
        Shade = Own("Shade", static look => Color.Lerp(look.Air, Overprint(look.Air), 0.5f), Shaders.Far);
        Cut = Own("Cut", static look => Color.Lerp(look.Air, Color.White, 0.45f), Shaders.Far);
        Hide = Own("Hide", static look => look.Ground, Shaders.Far);
        Rail = Own("Rail", static _ => Palette.Read("#E3203A"), Shaders.Far);
        Ticket = Own("Ticket", static look => look.Path, Shaders.Far);
        Glass = Own("Glass", static _ => Palette.Read("#9FD8EC"), Shaders.Far);
        White = Own("White", static _ => Color.White, Shaders.Far);
    }

    /// <summary>The colours of the air (`Paper`), and of the distant rides (`Shade`).</summary>
    public Material Paper { get; }
    public Material Shade { get; }

    /// <summary>The colour of the cuts in the elephant and around him, which is a pale tint of the air.</summary>
    public Material Cut { get; }

    /// <summary>The colours of the elephant (`Hide`), of the rides (`Rail`), of the tickets (`Ticket`), and of the mouse (`White`).</summary>
    public Material Hide { get; }
    public Material Rail { get; }
    public Material Ticket { get; }
    public Material White { get; }

    /// <summary>The colour of the mirror.</summary>
    public Material Glass { get; }

    /// <summary>The looks of the day.</summary>
    public ColorSet Morning => Print("BFE3C8");
    public ColorSet Noon => Print("8FD0EA");
    public ColorSet Afternoon => Print("F3EAD3");
    public ColorSet Evening => Print("C3B5EA");
    public ColorSet Night => Print("4A5FA8");

    // Returns the colour of an ink that is printed twice.
    private static Color Overprint(Color ink) => new(ink.R * ink.R, ink.G * ink.G, ink.B * ink.B);

    private ColorSet Print(string air) => Look($"{air} {Yellow} {Petrol} {Petrol}");
}
