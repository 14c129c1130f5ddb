using System.Buffers;
using System.Text;

namespace Segno.Engine;

/// <summary>What decides about the glyphs of a text.</summary>
internal readonly record struct TextSource(string Content, Font Font, float Size, bool IsBold, bool IsRich);

/// <summary>A text as glyphs in one endless line per paragraph. Equal texts share one.</summary>
internal sealed class ShapedText
{
    private const int MostKept = 2000;

    private static readonly Dictionary<TextSource, ShapedText> Known = [];
    private static readonly List<TextSpan> Spans = [];

    private readonly List<Letter> letters = [];

    private ShapedText(TextSource source)
    {
        Size = source.Size;
        Spans.Clear();
        Plain = RichText.Read(source.Content.Replace("\r", "").Replace('\t', ' '), new(source.Size, source.IsBold, null), source.IsRich, Spans);
        foreach (var span in Spans) Shape(span, source.Font);
        BaseFace = source.IsBold ? source.Font.Bold : source.Font.Regular;

        var width = 0f;
        foreach (var letter in letters)
        {
            width = Plain[letter.Index] == '\n' ? 0 : width + letter.Advance;
            Width = Math.Max(Width, width);
        }
    }

    /// <summary>The characters without marks.</summary>
    public string Plain { get; }
    public float Size { get; }

    /// <summary>Width of the longest paragraph.</summary>
    public float Width { get; }
    public FontFace BaseFace { get; }
    public List<Letter> Letters => letters;

    public static ShapedText Of(TextSource source)
    {
        if (Known.TryGetValue(source, out var known)) return known;
        if (Known.Count >= MostKept) Known.Clear();
        return Known[source] = new(source);
    }

    public static void Reset() => Known.Clear();

    // Cuts a span where the face has to change, and at line breaks, which become letters without a glyph.
    private void Shape(TextSpan span, Font font)
    {
        var end = span.Start + span.Length;
        var start = span.Start;
        FontFace? present = null;
        for (var i = span.Start; i < end;)
        {
            if (Plain[i] == '\n')
            {
                Flush(i);
                letters.Add(new(present ?? Choose(font, span.Look, new('\n')), 0, i, 0, default, span.Look));
                start = ++i;
                continue;
            }

            if (Rune.DecodeFromUtf16(Plain.AsSpan(i, end - i), out var rune, out var length) != OperationStatus.Done) rune = Rune.ReplacementChar;
            if (present is null || !IsNeutral(rune))
            {
                var face = Choose(font, span.Look, rune);
                if (!ReferenceEquals(face, present)) Flush(i);
                present = face;
            }

            i += length;
        }

        Flush(end);

        void Flush(int to)
        {
            if (to > start) present!.Shape(Plain, start, to - start, span.Look, letters);
            start = to;
        }
    }

    private static FontFace Choose(Font font, TextLook look, Rune rune)
    {
        var own = look.IsBold ? font.Bold : font.Regular;
        if (IsNeutral(rune) || own.Has(rune)) return own;
        var other = look.IsBold ? Font.Fallback.Bold : Font.Fallback.Regular;
        return other.Has(rune) ? other : own;
    }

    // Blanks and invisible marks belong to the letters around them.
    private static bool IsNeutral(Rune rune) => Rune.IsWhiteSpace(rune) || Font.IsInvisible(rune);
}
