namespace Segno.Game;

/// <summary>Reads the names of states in settings.</summary>
public static class GameStateParser
{
    /// <summary>Returns the state with this name, or <see cref="GameState.LAUNCH"/> for an unknown name.</summary>
    public static GameState Parse(string? name) => Enum.TryParse<GameState>(name, ignoreCase: true, out var state) ? state : GameState.LAUNCH;
}
