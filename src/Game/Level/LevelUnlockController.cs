namespace Segno.Game;

/// <summary>Decides which levels may be played.</summary>
public sealed class LevelUnlockController : Singleton<LevelUnlockController>;
