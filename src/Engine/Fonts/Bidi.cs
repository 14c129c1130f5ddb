using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Text in which scripts of both directions meet: keeps the order of reading, and tells the order of seeing.</summary>
internal static class Bidi
{
    /// <summary>
    /// The level of each character, and at each line break and behind the end that of the paragraph before: odd ones run to the left. Null for a
    /// text that runs to the right as a whole.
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

    /// <summary>Puts the letters of a line, given by their numbers in the order of reading, into the order in which they stand from left to right.</summary>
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
