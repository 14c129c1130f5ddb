using System.Globalization;
using System.Text;

namespace Segno.Engine;

/// <summary>A typeface. Missing characters are taken from the fallback "Arial.ttf", and then from fonts for certain scripts.</summary>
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

    /// <summary>The font of all texts for which none is set.</summary>
    public static Font Default
    {
        get => chosen ??= Resources.Load<Font>(DefaultPath) ?? Fallback;
        set => chosen = value;
    }

    /// <summary>The language of all texts as an IETF tag. Some Chinese characters look different in Japanese and Korean.</summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            IsRightToLeft = CultureInfo.GetCultureInfo(value).TextInfo.IsRightToLeft;
        }
    } = "en";

    /// <summary>Whether the language is written from right to left.</summary>
    public static bool IsRightToLeft { get; private set; }

    internal static Font Fallback => fallback ??= Resources.Load<Font>(FallbackPath) ?? new(FontFace.Blank);

    // The bold face has its own file. If that is missing, the regular face is drawn thicker.
    internal FontFace Bold => bold ??= (Resources.ReadFile($"fonts/{Name}-Bold", Endings) is { } file ? FontFace.Read(file) : null) ?? regular.Fatter();

    internal FontFace Regular => regular;

    /// <summary>Returns whether this font itself has every character of the text that needs a glyph.</summary>
    public bool HasAll(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            if (!IsInvisible(rune) && !regular.Has(rune)) return false;
        return true;
    }

    /// <summary>Returns the face that draws a character: this font's own face, or that of a fallback font if this font lacks the character.</summary>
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

    /// <summary>Reads a font file. Returns null if the file is no font.</summary>
    internal static Font? Decode(byte[] file) => FontFace.Read(file) is { } face ? new(face) : null;

    internal static void Reset()
    {
        chosen = fallback = null;
        scripts = new Font?[ScriptPaths.Length];
        Language = "en";
        ShapedText.Reset();
        GlyphAtlas.Reset();
    }

    /// <summary>Returns whether the character can use any font. This is true for spaces and invisible characters.</summary>
    internal static bool IsNeutral(Rune rune) => Rune.IsWhiteSpace(rune) || IsInvisible(rune);

    /// <summary>Returns whether the character needs no glyph, like line breaks and direction marks.</summary>
    internal static bool IsInvisible(Rune rune) => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format;
}
