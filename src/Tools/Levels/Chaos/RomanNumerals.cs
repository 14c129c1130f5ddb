using Segno.Engine;

namespace Segno.Tools;

/// <summary>Flat Roman numerals in narrow letters. Each numeral begins at the left, and its lower edge is at the origin.</summary>
internal static class RomanNumerals
{
    // The height of the outlines.
    private const float Height = 10;

    private const float Gap = 0.5f, Layer = 0.01f;

    private const string One = "-1.5,10 1.5,10 1.5,9.3 0.95,9.3 0.95,0.7 1.5,0.7 1.5,0 -1.5,0 -1.5,0.7 -0.95,0.7 -0.95,9.3 -1.5,9.3";
    private const string Five = "-3.7,10 -0.5,10 -0.5,9.3 -1,9.3 0.35,3.2 1.75,9.3 1.3,9.3 1.3,10 3.7,10 3.7,9.3 3,9.3 0.9,0 -0.9,0 -3.1,9.3 -3.7,9.3";
    private const string Ten = "-3.5,10 -0.3,10 -0.3,9.3 -0.75,9.3 2.7,0.7 3.4,0.7 3.4,0 0,0 0,0.7 0.55,0.7 -2.9,9.3 -3.5,9.3";
    private const string TenBack = "0.9,10 3.4,10 3.4,9.3 2.75,9.3 -1.85,0.7 -1.2,0.7 -1.2,0 -3.4,0 -3.4,0.7 -2.9,0.7 1.7,9.3 0.9,9.3";

    /// <param name="narrow">The width of the letters as a share of their usual width.</param>
    public static void AddNumeral(this SceneObject part, string numeral, float height, Material ink, float narrow = 0.6f)
    {
        var (left, size) = (0f, height / Height);
        foreach (var letter in numeral)
        {
            var half = letter switch { 'I' => 1.5f, 'V' => 3.7f, _ => 3.5f };
            var middle = (left + half) * size * narrow;
            part.Board(letter switch { 'I' => One, 'V' => Five, _ => Ten }, new(middle, 0, 0), size * narrow, size, 0.001f, ink);
            if (letter == 'X') part.Board(TenBack, new(middle, 0, Layer), size * narrow, size, 0.001f, ink);
            left += 2 * half + Gap;
        }
    }
}
