using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the fair. The ground changes its colour from morning to night; all other inks stay the same.</summary>
internal sealed class ParkPaints : Paints
{
    private const string Red = "E3203A", Grey = "3A3A48";

    public ParkPaints()
    {
        Paper = Own("Paper", static look => look.Ground, Shaders.Far);
        Shade = Own("Shade", static look => Color.Lerp(look.Ground, look.Path, 0.16f), Shaders.Far);
        Hide = Own("Hide", static look => look.Accent, Shaders.Far);
        Rail = Own("Rail", static look => look.Path, Shaders.Far);
        White = Own("White", static _ => Color.White, Shaders.Far);
    }

    /// <summary>The colour of the ground. Lines in this colour look like cuts in the elephant.</summary>
    public Material Paper { get; }

    /// <summary>A slightly darker colour than the ground.</summary>
    public Material Shade { get; }

    /// <summary>The colours of the elephant (`Hide`), of the path and the rides (`Rail`), and of the mouse (`White`).</summary>
    public Material Hide { get; }
    public Material Rail { get; }
    public Material White { get; }

    /// <summary>The looks of the day, named by the colour of the ground.</summary>
    public ColorSet Yellow => Print("FFC61A");
    public ColorSet Pink => Print("FF9EA8");
    public ColorSet Orange => Print("FF9A6C");

    /// <summary>The look of the night, in which the lamps are yellow.</summary>
    public ColorSet Night => Print("17171F", "FFC61A");

    /// <summary>The look in which one sees only what is white.</summary>
    public ColorSet Blackout => Print("17171F", Red, "17171F");

    private ColorSet Print(string ground, string rail = Red, string hide = Grey) => Look($"{ground} {Red} {ground} {hide}", (Rail, rail));
}
