namespace Segno.Game;

/// <summary>Keeps the state of the game: which screens are open and which came before.</summary>
public sealed class GameController : Singleton<GameController>;
