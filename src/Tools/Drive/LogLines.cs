namespace Segno.Tools;

/// <summary>Classifies lines of the game's log.</summary>
internal static class LogLines
{
    /// <summary>Whether a line of the log reports a game state that has no screen.</summary>
    public static bool TellsOfMissingScreen(string line) => line.Contains("cannot be entered: there is no", StringComparison.Ordinal);

    public static bool TellsOfTrouble(string line, bool isFault) =>
        !TellsOfMissingScreen(line) && (isFault || line.StartsWith("error: ", StringComparison.Ordinal));
}
