using System.Numerics;

namespace Segno.Engine;

/// <summary>A shaped text broken into lines.</summary>
internal sealed class TextLayout
{
    private readonly List<TextLine> lines = [];

    public ShapedText Text { get; private set; } = null!;

    /// <summary>Factor on all sizes of the text.</summary>
    public float Scale { get; private set; } = 1;
    public List<TextLine> Lines => lines;
    public Vector2 Size { get; private set; }

    /// <summary>Grows with each new arrangement.</summary>
    public int Version { get; private set; }

    /// <summary>Breaks at blanks once a line passes the width. A word that is too long by itself stays whole and runs over.</summary>
    public void Arrange(ShapedText text, float maxWidth, float scale, float lineSpacing)
    {
        Version++;
        (Text, Scale) = (text, scale);
        lines.Clear();
        maxWidth /= scale;
        var letters = text.Letters;
        var (first, breakAt, width, widthAtBreak) = (0, -1, 0f, 0f);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            var character = text.Plain[letter.Index];
            if (character == '\n')
            {
                AddLine(first, i);
                (first, breakAt, width) = (i + 1, -1, 0);
                continue;
            }

            if (!char.IsWhiteSpace(character) && width + letter.Advance > maxWidth && breakAt > first)
            {
                AddLine(first, breakAt);
                (first, width, breakAt) = (breakAt, width - widthAtBreak, -1);
            }

            width += letter.Advance;
            if (IsBreakAfter(text.Plain, letter.Index)) (breakAt, widthAtBreak) = (i + 1, width);
        }

        AddLine(first, letters.Count);
        Measure(lineSpacing);
    }

    /// <summary>Drops the lines that end below the height, but never the first.</summary>
    public void Cut(float height)
    {
        while (lines.Count > 1 && lines[^1].Baseline + lines[^1].Descent > height + 0.5f) lines.RemoveAt(lines.Count - 1);
        Size = Size with { Y = lines[^1].Baseline + lines[^1].Descent };
    }

    // Letters stand in the order of the text. Where scripts of both directions meet, this is the place to put a line's runs into the order of reading.
    private void AddLine(int first, int end)
    {
        var text = Text;
        var visible = end;
        while (visible > first && char.IsWhiteSpace(text.Plain[text.Letters[visible - 1].Index])) visible--;
        var (width, ascent, descent, gap) = (0f, 0f, 0f, 0f);
        for (var i = first; i < end; i++)
        {
            var letter = text.Letters[i];
            if (i < visible) width += letter.Advance;
            ascent = Math.Max(ascent, letter.Face.Ascent * letter.Look.Size);
            descent = Math.Max(descent, letter.Face.Descent * letter.Look.Size);
            gap = Math.Max(gap, letter.Face.LineGap * letter.Look.Size);
        }

        if (end == first) (ascent, descent, gap) = (text.BaseFace.Ascent * text.Size, text.BaseFace.Descent * text.Size, text.BaseFace.LineGap * text.Size);
        lines.Add(new(first, end, width * Scale, ascent * Scale, descent * Scale, gap * Scale, 0));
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

    private static bool IsBreakAfter(string text, int index)
    {
        var character = text[index];
        return char.IsWhiteSpace(character) && character != '\u00A0' || character is '-' or '\u200B' || IsIdeograph(character) && index + 1 < text.Length && IsIdeograph(text[index + 1]);

        static bool IsIdeograph(char character) => character is >= '\u3040' and <= '\u9FFF';
    }
}

/// <summary>A line: its letters, and in units its width and its baseline from the top of the text.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Ascent, float Descent, float Gap, float Baseline);
