using System.Globalization;
using System.Text;

namespace Segno.Engine;

/// <summary>A typeface; characters that it lacks come from the fallback "Arial.ttf".</summary>
public sealed class Font
{
    private const string DefaultPath = "fonts/Manrope";
    private const string FallbackPath = "Arial.ttf";
    private static readonly string[] Endings = [".ttf", ".otf"];

    private static Font? chosen;
    private static Font? fallback;

    private readonly FontFace regular;
    private FontFace? bold;

    private Font(FontFace regular) => this.regular = regular;

    public string Name { get; internal set; } = "";

    /// <summary>Used where no font is set.</summary>
    public static Font Default
    {
        get => chosen ??= Resources.Load<Font>(DefaultPath) ?? Fallback;
        set => chosen = value;
    }

    internal static Font Fallback => fallback ??= Resources.Load<Font>(FallbackPath) ?? new(FontFace.Blank);

    // A bold face lies beside the regular one; without it the regular one is made fatter.
    internal FontFace Bold => bold ??= (Resources.ReadFile($"fonts/{Name}-Bold", Endings) is { } file ? FontFace.Read(file) : null) ?? regular.Fatter();

    internal FontFace Regular => regular;

    /// <summary>Whether the face itself has every character of the text.</summary>
    public bool HasAll(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            if (!IsInvisible(rune) && !regular.Has(rune)) return false;
        return true;
    }

    /// <summary>Reads a TrueType or OpenType file; null when it is neither.</summary>
    internal static Font? Decode(byte[] file) => FontFace.Read(file) is { } face ? new(face) : null;

    internal static void Reset()
    {
        chosen = fallback = null;
        ShapedText.Reset();
        GlyphAtlas.Reset();
    }

    /// <summary>Line breaks, direction marks and the like, which no face needs to draw.</summary>
    internal static bool IsInvisible(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format;
}
