using System.Globalization;

namespace Segno.Game;

/// <summary>Reads the lists that stand in settings and tables, such as "3,5,10", "1|2|3" or "a; b".</summary>
public static class TextList
{
    /// <summary>Separators of any kind; where they part lists within a list, name the ones that are meant.</summary>
    public const string Separators = ",;|";

    /// <summary>Without blanks around them and without empty ones.</summary>
    public static string[] Words(string text, string separators = Separators) =>
        text.Split(separators.ToCharArray(), StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>An entry that is no number is null and keeps its place. A text without any entry gives an empty list.</summary>
    public static T?[] Numbers<T>(string text, string separators = Separators) where T : struct, INumber<T> =>
        text.Length == 0 ? [] : Array.ConvertAll(text.Split(separators.ToCharArray()), static entry => Read<T>(entry));

    /// <summary>The member of that name, in any case; a number is no name.</summary>
    public static T? Member<T>(string name) where T : struct, Enum =>
        Array.FindIndex(Enum.GetNames<T>(), member => member.Equals(name, StringComparison.OrdinalIgnoreCase)) is >= 0 and var i
            ? Enum.Parse<T>(Enum.GetNames<T>()[i])
            : null;

    private static T? Read<T>(string entry) where T : struct, INumber<T> =>
        T.TryParse(entry, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number : null;
}
