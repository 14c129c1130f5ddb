using System.Numerics;

namespace Segno.Engine;

/// <summary>Breaks a text into lines.</summary>
internal sealed class TextLayout
{
    private const string Opening = "（「『【《〈〔";
    private const string Closing = "）」』】》〉〕、。，．・：；！？…ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ％";

    // The letters of Japanese particles. After any other single hiragana between two kanji, a compound word continues.
    private const string Particles = "のをがはにでともへや";

    // A line ends at the end of a phrase if the phrases fill at least this share of the line.
    private const float LeastPhrase = 0.3f;

    private const char FirstKana = '\u3041';
    private const char LastHiragana = '\u309F';
    private const char LastKana = '\u30FF';

    // French has a space before these punctuation marks. A line must not end at this space.
    private const string Hanging = "?!:;»";

    private readonly List<TextLine> lines = [];
    private int[] order = [];

    public ShapedText Text { get; private set; } = null!;

    /// <summary>A factor on all sizes of the text, for text that shrinks to fit.</summary>
    public float Scale { get; private set; } = 1;
    public List<TextLine> Lines => lines;
    public Vector2 Size { get; private set; }

    /// <summary>The number of layouts so far. Code that caches values of a layout uses this number to notice a new layout.</summary>
    public int Version { get; private set; }

    /// <summary>Breaks lines that exceed the width at spaces and hyphens, or where the script allows it. Never breaks a word elsewhere.</summary>
    public void Arrange(ShapedText text, float maxWidth, float scale, float lineSpacing)
    {
        Version++;
        (Text, Scale) = (text, scale);
        lines.Clear();
        maxWidth /= scale;
        var letters = text.Letters;
        if (text.IsMixed && order.Length < letters.Count) order = new int[letters.Count];
        var hasKana = text.Plain.AsSpan().ContainsAnyInRange(FirstKana, LastKana);
        var (first, width) = (0, 0f);
        var (breakAt, widthAtBreak, phraseEnd, widthAtPhraseEnd) = (-1, 0f, -1, 0f);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            var character = text.Plain[letter.Index];
            if (character == '\n')
            {
                AddLine(first, i);
                (first, width) = (i + 1, 0);
                continue;
            }

            while (!char.IsWhiteSpace(character) && width + letter.Advance > maxWidth && breakAt > first)
            {
                var (end, lineWidth) = phraseEnd > first && widthAtPhraseEnd > maxWidth * LeastPhrase ? (phraseEnd, widthAtPhraseEnd) : (breakAt, widthAtBreak);
                AddLine(first, end);
                (first, width, widthAtBreak) = (end, width - lineWidth, widthAtBreak - lineWidth);
            }

            width += letter.Advance;
            if (!IsBreakAfter(text.Plain, letter.Index) || hasKana && IsInWord(text.Plain, letter.Index)) continue;
            (breakAt, widthAtBreak) = (i + 1, width);
            if (!hasKana || IsPhraseEnd(text.Plain, letter.Index)) (phraseEnd, widthAtPhraseEnd) = (breakAt, widthAtBreak);
        }

        AddLine(first, letters.Count);
        Measure(lineSpacing);
    }

    /// <summary>Makes the lengths of the lines more equal, without adding a line.</summary>
    public void Balance(float lineSpacing)
    {
        var (text, count) = (Text, lines.Count);
        var (tooNarrow, wide) = (Size.X / 2, Size.X + 1);
        while (count > 1 && wide - tooNarrow > text.Size * Scale / 4)
        {
            var middle = (tooNarrow + wide) / 2;
            Arrange(text, middle, Scale, lineSpacing);
            if (lines.Count > count) tooNarrow = middle;
            else wide = middle;
        }

        Arrange(text, wide, Scale, lineSpacing);
    }

    /// <summary>Returns the index of a letter. `place` counts the letters as they are seen: line by line, each from left to right.</summary>
    public int LetterAt(int place) => Text.IsMixed ? order[place] : place;

    /// <summary>Removes the lines that end more than half a unit below the height. The first line always stays.</summary>
    public void Cut(float height)
    {
        while (lines.Count > 1 && lines[^1].Baseline + lines[^1].Descent > height + 0.5f) lines.RemoveAt(lines.Count - 1);
        Size = Size with { Y = lines[^1].Baseline + lines[^1].Descent };
    }

    // Adds a line. Its height comes from the text's own font, so that letters from fallback fonts do not change the distance of the lines.
    private void AddLine(int first, int end)
    {
        var text = Text;
        var visible = end;
        while (visible > first && char.IsWhiteSpace(text.Plain[text.Letters[visible - 1].Index])) visible--;
        var (width, hanging, size) = (0f, 0f, 0f);
        for (var i = first; i < end; i++)
        {
            var letter = text.Letters[i];
            if (i < visible) width += letter.Advance;
            else hanging += letter.Advance;
            size = Math.Max(size, letter.Look.Size);
        }

        if (end == first) size = text.Size;
        size *= Scale;
        var isFromRight = end > first && text.IsFromRight(text.Letters[first].Index);
        if (text.IsMixed) Order(first, visible, end, isFromRight);
        lines.Add(new(first, end, width * Scale, isFromRight ? hanging * Scale : 0,
            text.BaseFace.Ascent * size, text.BaseFace.Descent * size, text.BaseFace.LineGap * size, 0));
    }

    // Sorts the letters of a line from left to right. Spaces at the end of the line lie beyond its edge.
    private void Order(int first, int visible, int end, bool isFromRight)
    {
        var line = order.AsSpan(first, end - first);
        var blanks = end - visible;
        for (var i = 0; i < line.Length; i++) line[i] = !isFromRight ? first + i : i < blanks ? end - 1 - i : first + i - blanks;
        Bidi.Reorder(line.Slice(isFromRight ? blanks : 0, visible - first), Text.Letters);
    }

    private void Measure(float lineSpacing)
    {
        var (baseline, width) = (0f, 0f);
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            baseline += i == 0 ? line.Ascent : (lines[i - 1].Descent + lines[i - 1].Gap + line.Ascent) * lineSpacing;
            lines[i] = line with { Baseline = baseline };
            width = Math.Max(width, line.Width);
        }

        Size = new(width, baseline + lines[^1].Descent);
    }

    // Returns whether a line can end after this character. Chinese and Japanese have no spaces, so their lines can end between most characters.
    private static bool IsBreakAfter(string text, int index)
    {
        var character = text[index];
        if (char.IsWhiteSpace(character)) return character is not ('\u00A0' or '\u202F') && !(index + 1 < text.Length && Hanging.Contains(text[index + 1]));
        if (character is '-' or '\u200B') return true;
        return index + 1 < text.Length && text[index + 1] is var next && IsWide(character)
            && (IsWide(next) || IsHiragana(character) && char.IsAsciiDigit(next)) && !Opening.Contains(character)
            && !Closing.Contains(next);

        static bool IsWide(char character) => character is >= '\u3000' and <= '\u9FFF' or >= '\uFF00' and <= '\uFFEF';
    }

    // Returns whether a Japanese phrase ends here, where a line break looks best. Phrases end after some punctuation marks, or after a group of hiragana,
    // the letters of particles and endings. The letters お and ご can be polite prefixes, so no phrase ends after them.
    private static bool IsPhraseEnd(string text, int index) =>
        text[index] is ' ' or '\u200B' or '、' or '。' or '！' or '？' or '：' or '」'
        || IsHiragana(text[index]) && text[index] is not ('お' or 'ご') && !IsHiragana(text[index + 1]) && !IsInCompound(text, index)
        || Particles.Contains(text[index]) && text[index + 1] is 'お' or 'ご';

    // Returns whether a Japanese word continues after this character: a group of katakana or kanji, or the particle or
    // ending after such a group.
    private static bool IsInWord(string text, int index)
    {
        var (character, next) = (text[index], text[index + 1 < text.Length ? index + 1 : index]);
        return IsKatakana(character) && IsKatakana(next)
            || IsKanji(character) && IsKanji(next)
            || IsHiragana(next) && (IsKatakana(character) || IsKanji(character))
            || character is 'お' or 'ご'
            || IsInCompound(text, index);
    }

    // Returns whether this character is the hiragana inside a compound word, as in 受け取る.
    private static bool IsInCompound(string text, int index) =>
        index > 0 && index + 1 < text.Length && IsHiragana(text[index]) && !Particles.Contains(text[index])
            && IsKanji(text[index - 1]) && IsKanji(text[index + 1]);

    private static bool IsKatakana(char character) => character is > LastHiragana and <= LastKana;

    private static bool IsKanji(char character) => character is >= '\u3400' and <= '\u9FFF';

    private static bool IsHiragana(char character) => character is >= FirstKana and <= LastHiragana;
}

/// <summary>
/// A line of text. Lengths are in units. `Hanging` is the width of the spaces beyond its left edge. `Baseline` is the distance from the top of the
/// text.
/// </summary>
internal readonly record struct TextLine(int First, int End, float Width, float Hanging, float Ascent, float Descent, float Gap, float Baseline);
