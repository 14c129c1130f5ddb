namespace Segno.Game;

/// <summary>Removes unwanted characters from texts.</summary>
public static class PMStringUtils
{
    private static readonly char[] whiteSpaces = [' ', '\n', '\t'];

    public static bool HasWhitespaces(string item) => item.IndexOfAny(whiteSpaces) >= 0;

    public static string RemoveWhitespaces(string text) => string.Concat(text.Split(whiteSpaces));

    /// <summary>
    /// Removes the characters of one set at the beginning, and those of another set at the end. An empty set removes nothing, unlike in <c>Trim</c>.
    /// </summary>
    public static string? TrimString(string? text, string trimCharsBeginning, string trimCharsEnd)
    {
        if (string.IsNullOrEmpty(text)) return text;
        var start = 0;
        while (start < text.Length && trimCharsBeginning.Contains(text[start])) start++;
        var end = text.Length;
        while (end > start && trimCharsEnd.Contains(text[end - 1])) end--;
        return text[start..end];
    }
}
