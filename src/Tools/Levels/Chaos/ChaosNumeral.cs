using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The Roman numerals of the clocks. Each is one flat shape with serifs, so a dial needs few objects.</summary>
internal static class ChaosNumeral
{
    // The height of a letter, and the widths of its thick and thin strokes.
    private const float Height = 8, Thick = 1.5f, Thin = 0.9f;

    // Half the width of a serif, and its height.
    private const float Serif = 1.15f, SerifHeight = 0.6f;

    private static readonly string[] Numerals = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];

    /// <summary>Returns the name of the shape of an hour, 0 to 11; hour 0 is twelve. The numeral is 8 units high, lies flat and is read from -z.</summary>
    public static string Shape(int hour)
    {
        var text = Numerals[hour];
        var left = -text.Sum(WidthOf) / 2;
        var sheets = new List<string>();
        foreach (var letter in text)
        {
            var middle = left + WidthOf(letter) / 2;
            left += WidthOf(letter);
            sheets.AddRange(Strokes(letter, middle));
        }

        return "Sheets " + string.Join('|', sheets);
    }

    /// <summary>Adds a numeral that lies flat. Its strokes are `size` units wide, and its height is eight times that.</summary>
    public static void AddTo(SceneObject place, int hour, float size, Material ink)
    {
        // The numeral lies a little above the surface, because both would flicker at the same height.
        const float above = 0.06f;
        place.Solid(Shape(hour), new(0, above, 0), new(size, 1, size), ink);
    }

    private static float WidthOf(char letter) => letter == 'I' ? 2.9f : 5.8f;

    private static IEnumerable<string> Strokes(char letter, float x)
    {
        const float wide = 1.9f, foot = 0.25f;
        if (letter == 'I') return [Stroke(x, x, Thick), EndOf(x, 1), EndOf(x, -1)];
        if (letter == 'V') return [Stroke(x - foot, x - wide, Thick), Stroke(x + foot, x + wide, Thin), EndOf(x - wide, 1), EndOf(x + wide, 1)];
        return
        [
            Stroke(x + wide, x - wide, Thick), Stroke(x - wide, x + wide, Thin),
            EndOf(x - wide, 1), EndOf(x + wide, 1), EndOf(x - wide, -1), EndOf(x + wide, -1),
        ];
    }

    // Returns a stroke from the foot of a letter to its top.
    private static string Stroke(float low, float high, float width) => Quad((low - width / 2, -Height / 2), (low + width / 2, -Height / 2),
        (high + width / 2, Height / 2), (high - width / 2, Height / 2));

    // Returns the serif at the top (1) or at the foot (-1) of a stroke.
    private static string EndOf(float x, int side)
    {
        var (low, high) = (side * Height / 2 - (side > 0 ? SerifHeight : 0), side * Height / 2 + (side > 0 ? 0 : SerifHeight));
        return Quad((x - Serif, low), (x + Serif, low), (x + Serif, high), (x - Serif, high));
    }

    private static string Quad(params ReadOnlySpan<(float X, float Y)> corners)
    {
        var text = new List<string>();
        foreach (var (x, y) in corners) text.Add(FormattableString.Invariant($"{x:0.##},{y:0.##}"));
        return string.Join(' ', text);
    }
}
