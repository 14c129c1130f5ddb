using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the mountain level. The path is a scarf, which stays red on every page.</summary>
internal sealed class MountainsPaints : Paints
{
    private const string Red = "E2352B", Snow = "F6F3EB", Night = "17203F";

    public MountainsPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Scarf = Own("Scarf", static look => look.Path, Shaders.Far);
        Elk = Own("Elk", static look => look.Accent, Shaders.Far);
        Child = Own("Child", static look => look.Accent, Shaders.Far);
        Mark = Own("Mark", static look => look.Ground, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`), the path (`Scarf`) and the elk (`Elk`).</summary>
    public Material Page { get; }
    public Material Scarf { get; }
    public Material Elk { get; }

    /// <summary>The coat of the child.</summary>
    public Material Child { get; }

    /// <summary>Details on the elk, such as eyes, nostrils and the tongue.</summary>
    public Material Mark { get; }

    /// <summary>The colours of the pages, in the order of <see cref="MountainsCourse"/>.</summary>
    public IReadOnlyList<ColorSet> Pages =>
    [
        Print(Snow, Night, Night, Snow),
        Print(Night, Snow, Snow, Night),
        Print("F7A99C", "3B1239", "3B1239", Snow),
        Print("0C3A36", "F3E8CF", "F0A020", "0C3A36"),
        Print("FFC83A", "26153A", "26153A", "FF9DB0"),
        Print("151A40", "7FB4E6", "FFC83A", Snow),
        Print(Snow, "8FB4E4", Night, "C6DCF5"),
        Print("0B3B4C", "FFC83A", "F6F3EB", "0B3B4C"),
        Print(Snow, Night, Night, Snow),
    ];

    /// <summary>The colours with which the elk puts out its tongue.</summary>
    public ColorSet Tongue => Print("BFE6EE", "26153A", "FFC83A", "FF8FA6");

    /// <summary>The colours with which the child hangs on the elk's tail.</summary>
    public ColorSet Tail => Print("FF9F50", "3B1239", Snow, "FFC83A");

    /// <summary>The colours of the last phrase: the negative of the first page.</summary>
    public ColorSet End => Print(Night, Snow, "FFC83A", Night);

    private ColorSet Print(string page, string elk, string child, string mark) => Look($"{page} {Red} {page} {elk}", (Child, child), (Mark, mark));
}
