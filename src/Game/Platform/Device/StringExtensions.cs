namespace Segno.Game;

/// <summary>Additional methods that split text.</summary>
public static class StringExtensions
{
    public static string[] SplitWithoutEmpty(this string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
}
