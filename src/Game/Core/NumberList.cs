using System.Globalization;

namespace Segno.Game;

/// <summary>Reads lists of numbers from a text. Scene files and animation clips pass them in the form "0,4.5,-1".</summary>
public static class NumberList
{
    /// <summary>Reads exactly `count` numbers. Returns an empty array if the text is invalid or contains another number of them.</summary>
    public static float[] Read(string text, int count)
    {
        var pieces = text.Split(',');
        var numbers = new float[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
        {
            if (float.TryParse(pieces[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]) && float.IsFinite(numbers[i])) continue;
            Log.Error($"\"{text}\" is no list of numbers");
            return [];
        }

        return numbers.Length == count ? numbers : [];
    }
}
