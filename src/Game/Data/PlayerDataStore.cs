namespace Segno.Game;

/// <summary>Keeps everything of the player that outlives the program.</summary>
public sealed class PlayerDataStore : Singleton<PlayerDataStore>;
