/*
 * Writes an array as one line of text: 1 and 2 become "[1,2]", an empty array "[]", and null the
 * word "null".
 */
namespace Segno.Game;

/// <summary>Formats arrays as text for the log.</summary>
public static class ArrayExtensions
{
    public static string ToDetailedString(this int[]? array) => Describe(array);
    public static string ToDetailedString(this string[]? array) => Describe(array);

    private static string Describe<T>(T[]? array) => array is null ? "null" : $"[{string.Join(',', array)}]";
}
