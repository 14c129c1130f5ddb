using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the race. Pink belongs to the bull, and lemon to the bug. Each page has one colour.</summary>
internal sealed class RacePaints : Paints
{
    private const string Plum = "3B0B4B", Pink = "FF3377", Lemon = "FFE52E", Paper = "FFF1EC";

    public RacePaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        (Dark, Light, Dusk) = (Fixed("Dark print", Plum), Fixed("Light print", Paper), Fixed("Dusk", "5A2070"));
        (Rose, Amber) = (Fixed("Rose", "E01D63"), Fixed("Amber", "F2C70F"));
        (Bug, Bull) = (new(Fixed("Bug", Lemon), Dark, Light), new(Fixed("Bull", Pink), Dark, Light));
    }

    /// <summary>The colour of the page.</summary>
    public Material Page { get; }

    /// <summary>Dark and light print, the same on each page.</summary>
    public new Material Dark { get; }
    public Material Light { get; }

    /// <summary>The light of lamps on a dark page.</summary>
    public Material Dusk { get; }

    /// <summary>Darker tones of the bull's pink and of the bug's yellow.</summary>
    public Material Rose { get; }
    public Material Amber { get; }

    public CarPaints Bug { get; }
    public CarPaints Bull { get; }

    public ColorSet OnLight => Print(Paper, Plum);
    public ColorSet OnLemon => Print(Lemon, Plum);
    public ColorSet OnPink => Print(Pink, Plum);
    public ColorSet OnDark => Print(Plum, Pink);

    // The ground has the colour of the air, so that no horizon is visible.
    private ColorSet Print(string page, string path) => Look($"{page} {path} {page} {Pink}");

    private Material Fixed(string name, string color) => Own(name, _ => Palette.Read("#" + color), Shaders.Far);
}
