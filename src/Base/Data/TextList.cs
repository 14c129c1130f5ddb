using System.Globalization;

namespace Segno.Game;

/// <summary>Reads lists from settings and tables, such as "3,5,10", "1|2|3" or "a; b".</summary>
public static class TextList
{
    /// <summary>The default separators. Pass only the separators you need if an entry can itself contain a list.</summary>
    public const string Separators = ",;|";

    /// <summary>Splits a text into trimmed words; empty entries are left out.</summary>
    public static string[] Words(string text, string separators = Separators) =>
        text.Split(separators.ToCharArray(), StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Reads a list of numbers. An entry that is no valid `T`, such as "1.5" for an integer, becomes null. An empty text returns an empty list.
    /// </summary>
    public static T?[] Numbers<T>(string text, string separators = Separators) where T : struct, INumber<T> =>
        text.Length == 0 ? [] : Array.ConvertAll(text.Split(separators.ToCharArray()), static entry => Read<T>(entry));

    /// <summary>Returns the enum member with this name, ignoring case, or null. Numbers are not accepted as names.</summary>
    public static T? Member<T>(string name) where T : struct, Enum =>
        Array.FindIndex(Enum.GetNames<T>(), member => member.Equals(name, StringComparison.OrdinalIgnoreCase)) is >= 0 and var i
            ? Enum.Parse<T>(Enum.GetNames<T>()[i])
            : null;

    private static T? Read<T>(string entry) where T : struct, INumber<T> =>
        T.TryParse(entry, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number : null;
}
