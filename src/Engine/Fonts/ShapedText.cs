using System.Buffers;
using System.Text;

namespace Segno.Engine;

/// <summary>Everything that determines the glyphs of a text.</summary>
internal readonly record struct TextSource(string Content, Font Font, float Size, bool IsBold, bool IsRich)
{
    public string Language { get; } = Font.Language;
}

/// <summary>A text as glyphs in reading order, before it is broken into lines. Equal texts usually share an instance.</summary>
internal sealed class ShapedText
{
    private const int MaxKept = 2000;

    // The largest number of characters; the rest of a text is cut off. Longer texts would make a frame too slow.
    private const int MaxCharacters = 20_000;

    private static readonly Dictionary<TextSource, ShapedText> Known = [];
    private static readonly List<TextSpan> Spans = [];

    private readonly List<Letter> letters = [];
    private readonly byte[]? levels;

    private ShapedText(TextSource source)
    {
        Size = source.Size;
        Spans.Clear();
        var content = source.Content.Length > MaxCharacters ? source.Content[..MaxCharacters] : source.Content;
        Plain = RichText.Read(content.Replace("\r", "").Replace('\t', ' '), new(source.Size, source.IsBold, null), source.IsRich, Spans);
        levels = Bidi.FindLevels(Plain);
        foreach (var span in Spans) Shape(span, source);
        BaseFace = source.IsBold ? source.Font.Bold : source.Font.Regular;

        var width = 0f;
        foreach (var letter in letters)
        {
            width = Plain[letter.Index] == '\n' ? 0 : width + letter.Advance;
            Width = Math.Max(Width, width);
        }
    }

    /// <summary>The text to show. In rich text, tags are removed.</summary>
    public string Plain { get; }
    public float Size { get; }

    /// <summary>The width of the longest paragraph without wrapping.</summary>
    public float Width { get; }
    public FontFace BaseFace { get; }
    public List<Letter> Letters => letters;

    /// <summary>Whether the text can contain parts that run from right to left.</summary>
    public bool IsMixed => levels is not null;

    public static ShapedText Of(TextSource source)
    {
        if (Known.TryGetValue(source, out var known)) return known;
        if (Known.Count >= MaxKept) Known.Clear();
        return Known[source] = new(source);
    }

    public static void Reset() => Known.Clear();

    /// <summary>Returns whether the paragraph with this character is read from right to left.</summary>
    public bool IsFromRight(int index) => levels is not null && levels[Plain.IndexOf('\n', index) is >= 0 and var end ? end : Plain.Length] == 1;

    // Converts a span to glyphs. It is split where the font face or the direction changes, and at line breaks, which become letters without a glyph.
    private void Shape(TextSpan span, TextSource source)
    {
        var end = span.Start + span.Length;
        var start = span.Start;
        FontFace? present = null;
        for (var i = span.Start; i < end;)
        {
            if (Plain[i] == '\n')
            {
                Flush(i);
                letters.Add(new(present ?? source.Font.FaceFor(new('\n'), span.Look.IsBold), 0, i, 0, default, span.Look, 0));
                start = ++i;
                continue;
            }

            if (Rune.DecodeFromUtf16(Plain.AsSpan(i, end - i), out var rune, out var length) != OperationStatus.Done) rune = Rune.ReplacementChar;
            if (levels is not null && levels[i] != levels[start]) Flush(i);
            if (present is null || !Font.IsNeutral(rune))
            {
                var face = source.Font.FaceFor(rune, span.Look.IsBold);
                if (!ReferenceEquals(face, present)) Flush(i);
                present = face;
            }

            i += length;
        }

        Flush(end);

        void Flush(int to)
        {
            if (to > start) present!.Shape(new(Plain, start, to - start, span.Look, source.Language, levels?[start] ?? 0), letters);
            start = to;
        }
    }
}
