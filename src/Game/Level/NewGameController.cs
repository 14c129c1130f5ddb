namespace Segno.Game;

/// <summary>Leads a new player through the first minutes.</summary>
public sealed class NewGameController : Singleton<NewGameController>;
