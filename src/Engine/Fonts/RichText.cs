using System.Globalization;
using System.Text;

namespace Segno.Engine;

/// <summary>The style of a part of a text. If the colour is null, the colour of the whole text is used.</summary>
internal readonly record struct TextLook(float Size, bool IsBold, Color? Color);

/// <summary>A part of a text with a single style.</summary>
internal readonly record struct TextSpan(int Start, int Length, TextLook Look);

/// <summary>
/// Reads the tags <c>&lt;b&gt;</c>, <c>&lt;size=40&gt;</c> and <c>&lt;color=#RRGGBBAA&gt;</c>, which may be nested. Unknown tags are shown as text.
/// </summary>
internal static class RichText
{
    /// <summary>Returns the text. If `isRich` is true, its tags are removed. Fills `spans` with the styles, which cover the whole text.</summary>
    public static string Read(string marked, TextLook look, bool isRich, List<TextSpan> spans)
    {
        if (!isRich || !marked.Contains('<'))
        {
            spans.Add(new(0, marked.Length, look));
            return marked;
        }

        var plain = new StringBuilder(marked.Length);
        var open = new List<Mark>();
        var (present, start) = (look, 0);
        for (var i = 0; i < marked.Length; i++)
        {
            if (marked[i] == '<' && marked.IndexOf('>', i) is > 0 and var end && Apply(marked.AsSpan(i + 1, end - i - 1), open))
            {
                var next = open.Aggregate(look, static (before, mark) => mark.Change(before));
                if (plain.Length > start && next != present)
                {
                    spans.Add(new(start, plain.Length - start, present));
                    start = plain.Length;
                }

                present = next;
                i = end;
            }
            else
            {
                plain.Append(marked[i]);
            }
        }

        if (plain.Length > start || spans.Count == 0) spans.Add(new(start, plain.Length - start, present));
        return plain.ToString();
    }

    private static bool Apply(ReadOnlySpan<char> mark, List<Mark> open)
    {
        if (mark.StartsWith("/"))
        {
            var closed = mark[1..].ToString();
            var last = open.FindLastIndex(other => other.Name == closed);
            if (last < 0) return false;
            open.RemoveAt(last);
            return true;
        }

        if (mark is "b")
            open.Add(new("b", static look => look with { IsBold = true }));
        else if (mark.StartsWith("size=") && float.TryParse(mark[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0)
            open.Add(new("size", look => look with { Size = size }));
        else if (mark.StartsWith("color=") && Color.TryParse(mark[6..].Trim('"').ToString(), out var color))
            open.Add(new("color", look => look with { Color = color }));
        else
            return false;
        return true;
    }

    private readonly record struct Mark(string Name, Func<TextLook, TextLook> Change);
}
