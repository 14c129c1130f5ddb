using System.Globalization;

namespace Segno.Game;

/// <summary>Reads lists of numbers such as "0,4.5,-1".</summary>
public static class NumberList
{
    /// <summary>Returns an empty array if the text is invalid or does not contain exactly `count` numbers.</summary>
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
