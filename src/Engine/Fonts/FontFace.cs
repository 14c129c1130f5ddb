using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Segno.Engine;

/// <summary>
/// One weight of a typeface. It converts text to glyphs and returns their outlines. Heights such as <see cref="CapHeight"/> are shares of the font size.
/// </summary>
internal sealed class FontFace
{
    // The width of all letters if the font file is missing, as a share of the font size. It allows tests of layouts without font files.
    private const float BlankAdvance = 0.5f;

    private static readonly HarfBuzzSharp.Buffer Shaping = new();

    private readonly SKTypeface? typeface;
    private readonly SKFont? characters;
    private readonly HarfBuzzSharp.Font? shaper;
    private readonly float unit;
    private readonly bool isFat;

    private FontFace(SKTypeface? typeface, HarfBuzzSharp.Font? shaper, bool isFat)
    {
        this.typeface = typeface;
        this.shaper = shaper;
        this.isFat = isFat;
        if (typeface is null) return;
        unit = 1f / typeface.UnitsPerEm;
        characters = new(typeface, typeface.UnitsPerEm);
        var metrics = characters.Metrics;
        Ascent = -metrics.Ascent * unit;
        Descent = metrics.Descent * unit;
        LineGap = metrics.Leading * unit;
        if (metrics.CapHeight > 0) CapHeight = metrics.CapHeight * unit;
    }

    public static FontFace Blank { get; } = new(null, null, false);

    public float Ascent { get; } = 0.95f;
    public float Descent { get; } = 0.25f;
    public float LineGap { get; }
    public float CapHeight { get; } = 0.7f;
    public float LineHeight => Ascent + Descent + LineGap;

    /// <summary>Reads a font file. Returns null if the file is no font.</summary>
    public static FontFace? Read(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        if (SKTypeface.FromData(data) is not { GlyphCount: > 0, UnitsPerEm: > 0 } typeface) return null;
        using var blob = CopyToBlob(file);
        using var face = new Face(blob, 0);
        var shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        shaper.SetFunctionsOpenType();
        return new(typeface, shaper, false);
    }

    public FontFace Fatter() => new(typeface, shaper, true);

    public bool Has(Rune rune) => characters is not null && characters.GetGlyph(rune.Value) != 0;

    /// <summary>Adds the glyphs of a run to `into`, in reading order.</summary>
    public void Shape(TextRun run, List<Letter> into)
    {
        var (look, isFromRight) = (run.Look, run.Level % 2 == 1);
        if (shaper is null)
        {
            for (var i = run.Start; i < run.Start + run.Length; i++) into.Add(new(this, 0, i, BlankAdvance * look.Size, default, look, run.Level));
            return;
        }

        Shaping.Reset();
        Shaping.AddUtf16(run.Text, run.Start, run.Length);
        Shaping.Language = new(run.Language);
        Shaping.GuessSegmentProperties();
        Shaping.Direction = isFromRight ? Direction.RightToLeft : Direction.LeftToRight;
        shaper.Shape(Shaping);
        var glyphs = Shaping.GetGlyphInfoSpan();
        var places = Shaping.GetGlyphPositionSpan();
        var scale = unit * look.Size;
        for (var n = 0; n < glyphs.Length; n++)
        {
            // HarfBuzz, the library that arranges the glyphs, returns them from left to right. So text that runs to the left is read backwards.
            var i = isFromRight ? glyphs.Length - 1 - n : n;
            into.Add(new(this, (ushort)glyphs[i].Codepoint, (int)glyphs[i].Cluster, places[i].XAdvance * scale,
                new Vector2(places[i].XOffset, places[i].YOffset) * scale, look, run.Level));
        }
    }

    /// <summary>Returns the outline of a glyph at this font size in pixels, with y pointing down. Returns null if the glyph is empty.</summary>
    public SKPath? Outline(ushort glyph, float pixels)
    {
        if (typeface is null) return null;
        using var font = new SKFont(typeface, pixels) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true, Embolden = isFat };
        var path = font.GetGlyphPath(glyph);
        if (path is { IsEmpty: false }) return path;
        path?.Dispose();
        return null;
    }

    // Copies the file into memory that HarfBuzz owns. `Blob.FromStream` would keep a pointer to memory that the garbage collector can move.
    private static unsafe Blob CopyToBlob(byte[] file)
    {
        fixed (byte* start = file) return new((nint)start, file.Length, MemoryMode.Duplicate);
    }
}

/// <summary>A part of a text with one font face, one style and one direction.</summary>
internal readonly record struct TextRun(string Text, int Start, int Length, TextLook Look, string Language, byte Level);

/// <summary>A glyph of a text. Lengths are in interface units, or in world units for a <see cref="TextMesh"/>.</summary>
/// <param name="Face">The face that draws the glyph.</param>
/// <param name="Glyph">The number of the glyph in the face.</param>
/// <param name="Index">The index of its character in the text.</param>
/// <param name="Advance">The distance to the next glyph.</param>
/// <param name="Offset">The offset of the glyph from the pen position.</param>
/// <param name="Look">The size, the weight and the colour.</param>
/// <param name="Level">The embedding level; odd levels run to the left.</param>
internal readonly record struct Letter(FontFace Face, ushort Glyph, int Index, float Advance, Vector2 Offset, TextLook Look, byte Level);
