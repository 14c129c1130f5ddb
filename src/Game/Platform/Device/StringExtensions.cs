namespace Segno.Game;

/// <summary>Adds to the language's own ways to cut a text into pieces.</summary>
public static class StringExtensions
{
    public static string[] SplitWithoutEmpty(this string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
}
