using System.Globalization;
using System.Numerics;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Reads the command line arguments of a tool.</summary>
internal static class Words
{
    /// <summary>Removes an option from the arguments and returns its value; null if the option is missing.</summary>
    public static string? Take(List<string> words, string option)
    {
        var place = words.IndexOf(option);
        if (place < 0) return null;
        if (place == words.Count - 1) throw new ToolException($"{option} needs a value.");
        var value = words[place + 1];
        words.RemoveRange(place, 2);
        return value;
    }

    /// <summary>Throws if an argument is unknown. Call this after all options have been taken.</summary>
    public static void Check(IEnumerable<string> words, params IEnumerable<string> known)
    {
        if (words.Except(known).FirstOrDefault() is { } word) throw Unknown(word, known);
    }

    public static T Member<T>(string word) where T : struct, Enum => TextList.Member<T>(word) ?? throw Unknown(word, Enum.GetNames<T>());

    public static bool IsNumber(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    public static float Number(string word) => Number<float>(word);

    public static T Number<T>(string word) where T : INumber<T> =>
        T.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new ToolException($"\"{word}\" is no number.");

    private static ToolException Unknown(string word, IEnumerable<string> known) =>
        new(word.StartsWith('-') || !known.Any() ? $"There is no option {word}; see --help." : $"There is no {word}. There are {string.Join(", ", known)}.");
}
