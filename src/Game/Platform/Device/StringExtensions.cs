/*
 * Drops empty pieces when splitting: "a,,b," gives "a" and "b".
 */
namespace Segno.Game;

/// <summary>Splits text.</summary>
public static class StringExtensions
{
    public static string[] SplitWithoutEmpty(this string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
}
