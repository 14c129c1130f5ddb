using System.Globalization;
using System.Text;

namespace Segno.Engine;

/// <summary>A typeface; characters that it lacks come from the fallback "Arial.ttf", and scripts that this lacks too from fonts of their own.</summary>
public sealed class Font
{
    private const string DefaultPath = "fonts/Manrope";
    private const string FallbackPath = "Arial.ttf";
    private static readonly string[] Endings = [".ttf", ".otf"];

    private static readonly string[] ScriptPaths = ["fonts/NotoSansCJK", "fonts/NotoSansArabic", "fonts/NotoSansHebrew"];

    private static Font? chosen;
    private static Font? fallback;
    private static Font?[] scripts = [];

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

    /// <summary>The language of the texts as an IETF tag: Han characters have a form of their own in each.</summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            IsRightToLeft = CultureInfo.GetCultureInfo(value).TextInfo.IsRightToLeft;
        }
    } = "en";

    /// <summary>Whether that language is written from the right.</summary>
    public static bool IsRightToLeft { get; private set; }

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

    /// <summary>The face that draws a character: this font's own, or the first that has it.</summary>
    internal FontFace FaceFor(Rune rune, bool isBold)
    {
        var own = Of(this);
        if (IsNeutral(rune) || own.Has(rune)) return own;
        if (Of(Fallback).Has(rune)) return Of(Fallback);
        for (var i = 0; i < scripts.Length; i++)
            if ((scripts[i] ??= Resources.Load<Font>(ScriptPaths[i])) is { } script && Of(script).Has(rune)) return Of(script);
        return own;

        FontFace Of(Font font) => isBold ? font.Bold : font.Regular;
    }

    /// <summary>Reads a TrueType or OpenType file; null when it is neither.</summary>
    internal static Font? Decode(byte[] file) => FontFace.Read(file) is { } face ? new(face) : null;

    internal static void Reset()
    {
        chosen = fallback = null;
        scripts = new Font?[ScriptPaths.Length];
        Language = "en";
        ShapedText.Reset();
        GlyphAtlas.Reset();
    }

    /// <summary>Blanks and invisible marks belong to the letters around them.</summary>
    internal static bool IsNeutral(Rune rune) => Rune.IsWhiteSpace(rune) || IsInvisible(rune);

    /// <summary>Line breaks, direction marks and the like, which no face needs to draw.</summary>
    internal static bool IsInvisible(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format;
}
