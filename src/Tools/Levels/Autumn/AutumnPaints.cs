using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the autumn level. The page and the land change with the song. The cow and its wool keep their colours.</summary>
internal sealed class AutumnPaints : Paints
{
    private const string PathColor = "A63A1E";

    public AutumnPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Field = new(Own("Field", static look => look.Accent * 1.05f, Shaders.Far),
            Own("Gaps in the field", static look => look.Accent * 0.93f, Shaders.Far));
    }

    public Material Page { get; }

    /// <summary>The wool of the land.</summary>
    public Wool Field { get; }

    /// <summary>The wool of the cow.</summary>
    public Wool Rust { get; } = new(Fixed("Rust wool", "CC6034"), Fixed("Shaded rust wool", "8A3018"));

    /// <summary>The colour of the path, for loose ends of the thread.</summary>
    public Material Thread { get; } = Fixed("Thread", PathColor);

    /// <summary>The wool of the patterns.</summary>
    public Wool Ivory { get; } = new(Fixed("Ivory wool", "F4EAD6"), Fixed("Shaded ivory wool", "8A3018"));

    /// <summary>The wool of a single sock.</summary>
    public Wool Yellow { get; } = new(Fixed("Yellow wool", "F2BE2E"), Fixed("Shaded yellow wool", "A8701A"));

    /// <summary>The colour of the line, for its way behind the finish.</summary>
    public Material Line { get; } = Fixed("Line", "FFFFFF");

    /// <summary>The wool that the line becomes.</summary>
    public Wool White { get; } = new(Fixed("White wool", "FFFFFF"), Fixed("Shaded white wool", "A8701A"));

    public Material Skin { get; } = Fixed("Skin", "EDB3A4");
    public Material SkinShade { get; } = Fixed("Shaded skin", "D08C80");
    public Material Hair { get; } = Fixed("Hair", "7A4A50");
    public Material Udder { get; } = Fixed("Udder", "E88F86");
    public Material Muzzle { get; } = Fixed("Muzzle", "F8D3C6");
    public Material Blush { get; } = Fixed("Blush", "DC6A5C");
    public Material Nostril { get; } = Fixed("Nostril", "A85A54");
    public Material Horn { get; } = Fixed("Horn", "F4EAD6");
    public Material Ink { get; } = Fixed("Ink", "2B1C20");

    public Material Bark { get; } = Fixed("Bark", "8E6248");

    /// <summary>The colours of the page, the path and the land, in the order of the song.</summary>
    public IReadOnlyList<ColorSet> Looks =>
    [
        OnPage("9DB2B8", "98A065"),
        OnPage("86ADB0", "98A065"),
        OnPage("A8BFC0", "D6AE52"),
        OnPage("22313B", "2D3E49"),
        OnPage("A9B678", "D5D9B4"),
        OnPage("8FA9B5", "C9B48A"),
        OnPage("EBC25A", "98A065"),
        OnPage("B7C6CA", "98A065"),
        OnPage("7F9A8C", "98A065"),
        OnPage("6C9A9E", "98A065"),
    ];

    // The air has the colour of the page, so that no horizon is visible.
    private ColorSet OnPage(string page, string land) => Look($"{page} {PathColor} {page} {land}");
}
