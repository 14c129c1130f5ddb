using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Converts text from reading order to visual order, for text with scripts that are written from right to left.</summary>
internal static class Bidi
{
    /// <summary>
    /// Returns the embedding level of each character; odd levels run to the left. Each line break has the level of its paragraph. An additional last entry
    /// has the level of the last paragraph. Returns null if no character of the text can cause right-to-left text.
    /// </summary>
    public static byte[]? FindLevels(string text)
    {
        if (!text.Any(BidiClasses.CanTurn)) return null;
        var levels = new byte[text.Length + 1];
        for (var start = 0; start <= text.Length;)
        {
            var end = text.IndexOf('\n', start) is >= 0 and var next ? next : text.Length;
            var paragraph = new BidiParagraph(text, start, end - start);
            paragraph.Levels.CopyTo(levels.AsSpan(start));
            levels[end] = paragraph.Level;
            start = end + 1;
        }

        return levels;
    }

    /// <summary>Sorts the letters of a line from left to right. `line` contains their indices in reading order.</summary>
    public static void Reorder(Span<int> line, List<Letter> letters)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        var highest = 0;
        foreach (var letter in line) highest = Math.Max(highest, all[letter].Level);
        for (var level = highest; level > 0; level--)
        {
            for (var start = 0; start < line.Length; start++)
            {
                var end = start;
                while (end < line.Length && all[line[end]].Level >= level) end++;
                line[start..end].Reverse();
                start = end;
            }
        }
    }
}
