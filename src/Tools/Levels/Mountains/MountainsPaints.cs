using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The inks of the mountain level. The path is a scarf, which stays red on every page.</summary>
internal sealed class MountainsPaints : Paints
{
    private const string Red = "E2352B", White = "F6F3EB", Night = "17203F";

    // The colour of shadows on snow.
    private static readonly Color Shade = Palette.Read("#7FA6E8");

    public MountainsPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Scarf = Own("Scarf", static look => look.Path, Shaders.Far);
        Elk = Own("Elk", static look => look.Accent, Shaders.Far);
        Child = Own("Child", static look => look.Accent, Shaders.Far);
        Snow = Own("Snow", static look => look.Ground, Shaders.Far);
        Ridges = [.. new[] { 0.16f, 0.3f, 0.46f }.Select((strength, row) => Own($"Ridge {row}", look => Color.Lerp(look.Ground, Color.Lerp(look.Accent, Shade, 0.6f), strength), Shaders.Far))];
        Mark = Own("Mark", static look => look.Ground, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the page (`Page`), the path (`Scarf`) and the elk (`Elk`).</summary>
    public Material Page { get; }
    public Material Scarf { get; }
    public Material Elk { get; }

    /// <summary>The coat of the child.</summary>
    public Material Child { get; }

    /// <summary>The nearest ridge.</summary>
    public Material Snow { get; }

    /// <summary>Far ridges, the nearest and palest first.</summary>
    public Material[] Ridges { get; }

    /// <summary>Details on the elk, such as eyes, nostrils and the tongue.</summary>
    public Material Mark { get; }

    /// <summary>The colours of the pages, in the order of <see cref="MountainsCourse"/>.</summary>
    public IReadOnlyList<ColorSet> Pages =>
    [
        Print(White, Night, Night, White),
        Print(Night, White, White, Night),
        Print("F7A99C", "3B1239", "3B1239", White),
        Print("0C3A36", "F3E8CF", "F0A020", "0C3A36"),
        Print("FFC83A", "26153A", White, "FF9DB0"),
        Print("151A40", "7FB4E6", "FFC83A", White, "24306A"),
        Print(White, "8FB4E4", Night, "C6DCF5"),
        Print("0B3B4C", "FFC83A", "F6F3EB", "0B3B4C"),
        Print(White, Night, Night, White),
    ];

    /// <summary>The colours with which the elk puts out its tongue.</summary>
    public ColorSet Tongue => Print("BFE6EE", "26153A", "FFC83A", "FF8FA6");

    /// <summary>The colours with which the elk rises behind the ridge.</summary>
    public ColorSet Awake => Print("FF9F50", "3B1239", "FFC83A", White, "FFE0B0");

    /// <summary>The colours of the last phrase: the negative of the first page.</summary>
    public ColorSet End => Print(Night, White, "FFC83A", Night);

    private ColorSet Print(string page, string elk, string child, string mark, string? snow = null) =>
        Look($"{page} {Red} {page} {elk}", (Child, child), (Mark, mark), (Snow, snow ?? page));
}
