namespace Segno.Tools;

/// <summary>Classifies lines of the log for scripts.</summary>
internal static class LogLines
{
    /// <summary>
    /// Whether the line reports a screen that the game does not have. This is no error as long as the player stays on the present screen.
    /// </summary>
    public static bool TellsOfMissingScreen(string line) => line.Contains("cannot be entered: there is no", StringComparison.Ordinal);

    public static bool TellsOfTrouble(string line, bool isFault) =>
        !TellsOfMissingScreen(line) && (isFault || line.StartsWith("error: ", StringComparison.Ordinal));
}
