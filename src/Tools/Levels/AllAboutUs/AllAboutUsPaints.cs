using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The two transparent inks of the AllAboutUs level, blue and yellow. Where one covers the other, the print is green.</summary>
internal sealed class AllAboutUsPaints : Paints
{
    private const string Azure = "1E8FEA", Brass = "FFC51E", Leaf = "1E8F1E", Cream = "FFF5E1", Night = "14213D";

    public AllAboutUsPaints()
    {
        Page = Own("Page", static look => look.Air, Shaders.Far);
        (Blue, Yellow) = (Print("Blue ink", Azure, Shaders.Ink), Print("Yellow ink", Brass, Shaders.Ink));
        (SolidBlue, SolidYellow, Green) = (Print("Blue", Azure), Print("Yellow", Brass), Print("Green", Leaf));
        (White, Black) = (Print("White", Cream), Print("Black", Night));
        Small = new(White, Black);
    }

    /// <summary>The colour of the page.</summary>
    public Material Page { get; }

    /// <summary>The transparent inks.</summary>
    public Material Blue { get; }
    public Material Yellow { get; }

    /// <summary>Opaque paints with the colours of the inks on white paper, and with the colour of both inks together.</summary>
    public Material SolidBlue { get; }
    public Material SolidYellow { get; }
    public Material Green { get; }

    /// <summary>The colours of the paper and of the path.</summary>
    public Material White { get; }
    public Material Black { get; }

    /// <summary>`White` and `Black` for the small parts of the piano and the trumpet.</summary>
    public PrintColors Small { get; }

    public ColorSet OnWhite => OnPage(Cream);
    public ColorSet OnGreen => OnPage(Leaf);

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet OnPage(string page) => Look($"{page} {Night} {page} {Brass}");

    private Material Print(string name, string color, string shader = Shaders.Far) => Own(name, _ => Palette.Read("#" + color), shader);
}
