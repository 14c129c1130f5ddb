namespace Segno.Tools;

/// <summary>Meaning of the log's lines for scripts.</summary>
internal static class LogLines
{
    /// <summary>A way that leads nowhere, since the game has no such screen: no trouble as long as the player stays where he is.</summary>
    public static bool TellsOfMissingScreen(string line) => line.Contains("cannot be entered: there is no", StringComparison.Ordinal);

    public static bool TellsOfTrouble(string line, bool isFault) =>
        !TellsOfMissingScreen(line) && (isFault || line.StartsWith("error: ", StringComparison.Ordinal));
}
