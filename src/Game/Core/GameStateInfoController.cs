namespace Segno.Game;

/// <summary>Tells listeners of moments inside a state, such as the start of a run.</summary>
public sealed class GameStateInfoController : Singleton<GameStateInfoController>;
