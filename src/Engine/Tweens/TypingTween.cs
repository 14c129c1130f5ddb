using System.Globalization;

namespace Segno.Engine;

/// <summary>Shows a text character by character. Formatting tags always appear as a whole.</summary>
internal sealed class TypingTween(Component? owner, Text target, string text, float seconds) : Tween(owner, target, seconds)
{
    // The position in `text` after each character that does not belong to a formatting tag.
    private readonly List<int> ends = [];
    private int typed = -1;

    private protected override void ReadStart()
    {
        for (var i = 0; i < text.Length;)
        {
            var markEnd = target.IsRich && text[i] == '<' && i + 1 < text.Length && (text[i + 1] == '/' || char.IsAsciiLetter(text[i + 1]))
                ? text.IndexOf('>', i)
                : -1;
            i = markEnd > 0 ? markEnd + 1 : i + StringInfo.GetNextTextElementLength(text, i);
            if (markEnd < 0) ends.Add(i);
        }
    }

    private protected override void Write(float share, int rounds)
    {
        var count = Math.Clamp((int)(share * ends.Count), 0, ends.Count);
        if (count == typed) return;
        typed = count;
        target.Content = count == ends.Count ? text : count == 0 ? "" : text[..ends[count - 1]];
    }
}
