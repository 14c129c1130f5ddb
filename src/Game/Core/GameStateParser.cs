namespace Segno.Game;

/// <summary>Reads the names of states in settings.</summary>
public static class GameStateParser
{
    /// <summary><see cref="GameState.LAUNCH"/> for anything that names no state.</summary>
    public static GameState Parse(string? name) => Enum.TryParse<GameState>(name, ignoreCase: true, out var state) ? state : GameState.LAUNCH;
}
